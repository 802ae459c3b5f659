/*
 * Ties the guide dialog to its prefab path, with state recording and opening sound switched off;
 * ShowGuideByID passes control to NewGuideSystem.EndGuide, whatever the id.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Shows a new player where to tap.</summary>
public sealed class UINewUserGuideSystem : UISystemBase<UINewUserGuideCtrl>
{
    public static UINewUserGuideSystem Instance => App.Current.Single<UINewUserGuideSystem>();

    public UINewUserGuideSystem() : base("NewUserGuide:UINewUserGuide") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    public void ShowGuideByID(uint guideID) => NewGuideSystem.Instance.EndGuide();
    public void ShowArrowForFightSkill(Node? obj) { }
    public void HideArrowForFightSkill() { }
}
