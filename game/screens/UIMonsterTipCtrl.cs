/*
 * Fills a panel with a role's name, description and two pictures, all read from one record.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Tells who waits in a fight.</summary>
public sealed class UIMonsterTipCtrl : CBaseUICtrl
{
    public Text LabelMonsterName = null!, LabelMonsterDescribe = null!;
    public Box TexMonsterIcon = null!, TexMonsterQuality = null!;

    public void InitMonsterData(RecordRoleInfo role)
    {
        (LabelMonsterName.Words, LabelMonsterDescribe.Words) = (role.RoleName, role.RoleDes);
        SetUITexBySys(TexMonsterIcon, EUITexType.HeroLittleIcon, role.RoleHeadIcon);
        // The quality, written as text, names a picture of the same type as the head icon.
        SetUITexBySys(TexMonsterQuality, EUITexType.HeroLittleIcon, role.RoleQuality.ToString());
    }
}
