using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Somebody's head, or a free place in a room. Heads can be carried from list to list: see <see cref="DwellerDragItem"/>.</summary>
public sealed class UIDwellerHeadItem : CBaseUICtrl, IFrame
{
    public const string cTemplate = "CommonPrefabs:UIHouseHeroItem";

    public Button EvtDwellerHeadItem = null!;
    public Box TexDwellerHeadQuality = null!, TexDwellerHeadIcon = null!, SpriteResCapacityIcon = null!, SpriteBest = null!;
    public Node SpriteAtBest = null!, SpritePicked = null!;              // a star for who works where they shine; the place that is about to change
    public Text LabelDwellerLevel = null!, LabelDwellerName = null!, LabelPosition = null!;
    public Bar SliderTraining = null!;

    const uint cOnBreak = 88280;
    bool? mIsOut;                                          // as the words below say

    public DwellerActor? Dweller { get; private set; }
    public Room? Room { get; private set; }
    public int ItemIndex { get; private set; }
    public Room? Shown { get; private set; }               // whose screen it is on; nothing on lists of the whole ship

    /// <param name="room">whose place it is, counted by the index from 1; nothing on lists of people</param>
    /// <param name="shown">tells what they would make in this room, and where they work instead</param>
    public void Init(DwellerActor? dweller, Room? room, int index, Room? shown)
    {
        (Dweller, Room, ItemIndex, Shown) = (dweller, room, index, shown);
        TexDwellerHeadIcon.Node.Active = dweller != null;
        LabelDwellerName.Words = dweller?.PropRoleInfoRecord.RoleName ?? "";
        mIsOut = null;
        SpriteBest.Node.Active = dweller != null;
        if (dweller != null)
        {
            SpriteBest.Picture = App.Assets.Get<Sprite>(dweller.BestGoods.Icon);
            SpriteAtBest.Active = dweller.BestGoods == dweller.WorkingRoom?.Kind?.Makes;
            Node.Add<DwellerDragItem>(drag => drag.RoleID = dweller.RoleID);
            var role = dweller.PropRoleInfoRecord;
            SetUITexBySys(TexDwellerHeadQuality, EUITexType.HeroLittleIcon, role.RoleQuality.ToString());
            SetUITexBySys(TexDwellerHeadIcon, EUITexType.HeroLittleIcon, role.RoleHeadIcon);
            if (shown is not ProductionRoom maker)
                LabelDwellerLevel.Words = room != null && DwellerLesson.IsAwaited(dweller) ? "@" + DwellerLesson.cNoLesson
                    : UITools.LevelWords(dweller.GetCurLevel());
            else (SpriteResCapacityIcon.Picture, LabelDwellerLevel.Words) =
                (App.Assets.Get<Sprite>(maker.Goods.Icon), UITools.HourWords(dweller.PropAttrContainer.GetAttrFloatValue(maker.Goods.Rate)));
        }
        OnFrame();
    }

    /// <summary>Follows what changes while the list is open: how far a lesson is, and whether they are out of their room.</summary>
    public void OnFrame()
    {
        bool learns = Dweller?.IsUpgrading() == true;
        SliderTraining.Node.Active = learns;
        LabelDwellerLevel.Node.Active = Dweller != null && !learns;
        SpriteResCapacityIcon.Node.Active = Dweller != null && !learns && Shown is ProductionRoom;
        bool isOut = Shown != null && Dweller is { IsOnWalk: true };
        if (isOut != mIsOut) LabelPosition.Words = _Place((mIsOut = isOut).Value);
        if (learns) SliderTraining.Value = Math.Min(1, (float)Dweller!.GetUpgradeUseTime() / Math.Max(1, Dweller.GetUpgradeTotalTime()));
    }

    /// <summary>Where else they work; or that they'll be back in a moment, for the room may look empty.</summary>
    string _Place(bool isOut) =>
        Shown == null || Dweller?.WorkingRoom is not { } own ? "" : own != Shown ? own.GetRecordRoom.RoomName : isOut ? "@" + cOnBreak : "";
}
