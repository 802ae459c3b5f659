/*
 * Connects a stand's pane and duty buttons to CreateRoleModelSystem: it shows that system's
 * picture, asks for duty 1 at the start and for another at each click, and calls DestroyShowMDuty
 * when it goes.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Who stands for each of the three duties, on the stage of the <see cref="CreateRoleModelSystem"/>.</summary>
public sealed class DutyStand : Stand
{
    protected override void OnStart()
    {
        var ctrl = Widgets.Get<DutyCtrl>()!;
        ctrl.Picture.Image = CreateRoleModelSystem.Instance.Picture;
        for (int i = 0; i < ctrl.BtnDuty.Length; i++)
        {
            // Duties count from 1. The copy matters: handlers that used i would all see its value
            // after the loop.
            int duty = i + 1;
            ctrl.BtnDuty[i].Click = _ => CreateRoleModelSystem.Instance.ShowRoleByDuty(duty);
        }
        CreateRoleModelSystem.Instance.ShowRoleByDuty(1);
    }
    protected override void OnDestroy()
    {
        CreateRoleModelSystem.Instance.DestroyShowMDuty();
        base.OnDestroy();
    }
}

public sealed class DutyCtrl : Holder
{
    public Pane Picture = null!;
    public Button[] BtnDuty = [];
}
