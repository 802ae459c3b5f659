using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The team that has fought stands here, one on each box.</summary>
public sealed class UIFightTeamShow : CBaseUICtrl
{
    public Box[] TexHero = [];
    public bool Glad;                                      // the template says so

    protected override void OnStart()
    {
        var team = MainDataManager.Instance.GetFightRoleData();
        for (int i = 0; i < TexHero.Length; i++)
        {
            TexHero[i].Node.Active = i < team.Count;
            if (i < team.Count && TableHelper.GetRoleInfoRecord(team[i]) is { } role)
                SetUITexBySys(TexHero[i], EUITexType.HeroIcon, Glad && !_HasFallen(role.RoleID) ? $"Glad_{role.RoleID}" : role.RoleImg);
        }
    }

    /// <summary>Whether somebody fell in the fight that has just ended: he doesn't cheer with the others.</summary>
    static bool _HasFallen(uint role) =>
        MainSceneSystem.Instance.GetCurFightScene()?.SimpleMainTeam?.SavedAllMembers.Any(one => one.RoleID == role && one.IsDead()) == true;
}
