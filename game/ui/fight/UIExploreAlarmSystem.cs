/*
 * Ties the prefab name of the alarm window to UIExploreAlarmCtrl; other code reaches the screen
 * through Instance.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Where invaders have been seen.</summary>
public sealed class UIExploreAlarmSystem : UISystemBase<UIExploreAlarmCtrl>
{
    public static UIExploreAlarmSystem Instance => App.Current.Single<UIExploreAlarmSystem>();

    public UIExploreAlarmSystem() : base("DuplicateMapAct:UIDuplicateMapAlarm") { }

    public void RefreshAlarmMapInfo() { }
}
