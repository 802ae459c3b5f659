using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Somebody talks to the player, page by page.</summary>
public sealed class UINpcDialogSystem : UISystemBase<UINpcDialogCtrl>
{
    public static UINpcDialogSystem Instance => App.Current.Single<UINpcDialogSystem>();

    public UINpcDialogSystem() : base("NewUserGuide:UINpcDialog") => mIsNeedOpenUISound = false;
}
