/*
 * Holds the widgets of the crew list and of its rows. A row fills itself from a dweller in Init,
 * which can be called again to refresh it, and leaves its button without a handler.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

public sealed class UIDwellerListCtrl : CBaseDlgCtrl
{
    public Button EvtCommonBackBtn = null!;
    public Grid GridDwellerList = null!;
}

/// <summary>One member of the crew on the list.</summary>
public sealed class UIDwellerListItem : CBaseUICtrl
{
    public Button EvtDwellerListItem = null!;
    public Box TexDwellerQuality = null!, TexDwellerIcon = null!, SpriteDwellerDuty = null!;
    public Text LabelDwellerLevel = null!, LabelDwellerName = null!, LabelDwellerPosition = null!, LabelDwellerDesc = null!;

    public void Init(DwellerActor dweller)
    {
        var role = dweller.PropRoleInfoRecord;
        UITextureManager.SetUITex(EUITexType.HeroIcon, role.RoleQuality.ToString(), TexDwellerQuality);
        UITextureManager.SetUITex(EUITexType.HeroIcon, role.RoleHeadIcon, TexDwellerIcon);
        // For a duty without an icon the picture stays as it was.
        if (DutyIcon(role) is { } duty) SpriteDwellerDuty.Picture = App.Assets.Get<Sprite>(duty);
        LabelDwellerName.Words = role.RoleName;
        LabelDwellerLevel.Words = TableHelper.GetTextByYYBID(10203) + dweller.GetCurLevel();
        // Whoever has no working room gets an empty position.
        LabelDwellerPosition.Words = dweller.WorkingRoom?.GetRecordRoom.RoomName ?? "";
        LabelDwellerDesc.Words = role.RoleDes;
    }

    /// <summary>
    /// Turns the duty number into a sprite name; null stands for duties that have no icon here.
    /// </summary>
    static string? DutyIcon(RecordRoleInfo role) => (ERoleDuty)role.RoleDuty switch { ERoleDuty.Tank => "Type_Tank", ERoleDuty.Assist => "Type_Treat", ERoleDuty.DamageCore => "Type_DPS", _ => null };
}
