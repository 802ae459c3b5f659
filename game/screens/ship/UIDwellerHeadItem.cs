using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Somebody's head, or a free place in a room. Heads can be carried from list to list: see <see cref="DwellerDragItem"/>.</summary>
public sealed class UIDwellerHeadItem : CBaseUICtrl
{
    public Button EvtDwellerHeadItem = null!;
    public Box TexDwellerHeadQuality = null!, TexDwellerHeadIcon = null!, SpriteResCapacityIcon = null!;
    public Text LabelDwellerLevel = null!, LabelDwellerName = null!;
    public Bar SliderTraining = null!;

    public DwellerActor? Dweller { get; private set; }
    public Room? Room { get; private set; }                // whose place it is; nothing on lists of people
    public int ItemIndex { get; private set; }             // the place, from 1

    /// <param name="produces">shows what they would make in this room; else their level</param>
    public void Init(DwellerActor? dweller, Room? room, int index, Room? produces, string? name)
    {
        (Dweller, Room, ItemIndex) = (dweller, room, index);
        TexDwellerHeadIcon.Node.Active = dweller != null;
        LabelDwellerName.Words = name ?? "";
        SpriteResCapacityIcon.Node.Active = dweller != null && produces is ProductionRoom;
        if (dweller == null)
        {
            LabelDwellerLevel.Words = "";
            SliderTraining.Node.Active = false;
            return;
        }
        Node.Add<DwellerDragItem>(drag => drag.RoleID = dweller.RoleID);
        var role = dweller.PropRoleInfoRecord;
        UITextureManager.SetUITex(EUITexType.HeroLittleIcon, role.RoleQuality.ToString(), TexDwellerHeadQuality);
        UITextureManager.SetUITex(EUITexType.HeroLittleIcon, role.RoleHeadIcon, TexDwellerHeadIcon);
        if (produces is not ProductionRoom maker) LabelDwellerLevel.Words = TableHelper.GetTextByYYBID(10203) + dweller.GetCurLevel();
        else (SpriteResCapacityIcon.Picture, LabelDwellerLevel.Words) =
            (App.Assets.Get<Sprite>(maker.Goods.Icon), Math.Round(dweller.PropAttrContainer.GetAttrFloatValue(maker.GetRoomSpecialState())).ToString());
        Refresh();
    }

    /// <summary>A lesson moves its bar.</summary>
    public void Refresh()
    {
        if (Dweller == null) return;
        SliderTraining.Node.Active = Dweller.IsInState(ECharacterState.Upgrading);
        if (SliderTraining.Node.Active) SliderTraining.Value = Math.Min(1, (float)Dweller.GetUpgradeUseTime() / Math.Max(1, Dweller.GetUpgradeTotalTime()));
    }
}
