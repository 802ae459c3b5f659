using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Those who wait at a place stand here side by side.</summary>
public sealed class UIFightEnemyShow : CBaseUICtrl
{
    const float cWidth = 384;                              // for all of them

    public UIFighterEnemyHeadItem[] Enemy = [];

    /// <param name="click">of all of them; else each tells who it is</param>
    public void Init(RecordMapData map, Action<Button>? click = null)
    {
        var roles = map.GetEnemies().ToList();
        for (int i = 0; i < Enemy.Length; i++)
        {
            Enemy[i].Node.Active = i < roles.Count;
            if (i < roles.Count) Enemy[i].Init(roles[i], Math.Min(128, cWidth / roles.Count), click);
        }
    }
}

/// <summary>Somebody who waits in a fight.</summary>
public sealed class UIFighterEnemyHeadItem : CBaseUICtrl
{
    public Button EvtEnemyItem = null!;
    public Box TexEnemyIcon = null!;
    public Text LabelEnemyName = null!;

    public void Init(RecordRoleInfo role, float width, Action<Button>? click)
    {
        Node.Get<Box>()!.Width = width;
        LabelEnemyName.Fit = width - 8;
        SetUITexBySys(TexEnemyIcon, EUITexType.HeroIcon, role.RoleImg);
        LabelEnemyName.Words = role.RoleName;
        EvtEnemyItem.Click = click ?? (_ => UITipSystem.Instance.ShowTipForMonster(role.RoleID));
    }
}
