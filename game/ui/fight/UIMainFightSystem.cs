using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Skills and speed during a fight.</summary>
public sealed class UIMainFightSystem : UISystemBase<UIMainFightCtrl>
{
    public static UIMainFightSystem Instance => App.Current.Single<UIMainFightSystem>();

    public UIMainFightSystem() : base("MainFight:UIMainFight") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;

    /// <summary>The window with the skills of the team.</summary>
    public void SetRoleInfoWndVisible(bool isVisible) { }
    /// <summary>Both sides begin: the skills, and the stored choices of speed and automatic fighting.</summary>
    public void RealEnterFightShow() { }
}
