using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Skills and speed during a fight.</summary>
public sealed class UIMainFightSystem : UISystemBase<UIMainFightCtrl>
{
    public static UIMainFightSystem Instance => App.Current.Single<UIMainFightSystem>();

    public UIMainFightSystem() : base("MainFight:UIMainFight") => mIsNeedRecordOpenState = mIsNeedOpenUISound = false;
}
