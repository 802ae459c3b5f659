using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>On the login screen: what time it is, and buttons that take the game to another channel and its servers.</summary>
public sealed class LoginButtonMono : Component, IFrame
{
    static readonly PlatformType[] sChannels = [PlatformType.eCommon, PlatformType.eCommon_Brannoc, PlatformType.eCommon_LinShi];

    LoginButtonCtrl? mCtrl;
    /// <summary>As it stands there, to the second.</summary>
    DateTime mCurDataTime;

    /// <summary>Adds the buttons where there is something to choose, and for developers.</summary>
    public static void AddLoginButtonMono(Node obj) { if (PluginSetting.IsNeedSelectServer() || App.Current.Host.Dev) obj.Add<LoginButtonMono>(); }

    public void OnFrame()
    {
        if (CGameRoot.Instance == null || UIGameLoginSystem.Instance.State != EUIState.Open) { mCtrl?.Node.Destroy(); mCtrl = null; return; }
        if (mCtrl == null) _Show();
        var now = new DateTime(App.Clock.Utc.Ticks / TimeSpan.TicksPerSecond * TimeSpan.TicksPerSecond, DateTimeKind.Utc);
        if (now == mCurDataTime) return;
        mCurDataTime = now;
        mCtrl!.LabelWorldTime.Words = TableHelper.GetTextByYYBID(84520, now);
        mCtrl.LabelLocalTime.Words = TableHelper.GetTextByYYBID(84521, now.ToLocalTime());
    }

    void _Show()
    {
        var root = UIManagerSystem.Instance.sUIRoot;
        mCtrl = App.Assets.Need<Template>("LoginButtons").Spawn(root).Get<LoginButtonCtrl>()!;
        root.Find<UIGameLoginCtrl>()!.Node.SetParent(root, Keep.Local);  // its questions stand in front
        mCurDataTime = default;
        for (int i = 0; i < sChannels.Length; i++)
        {
            var channel = sChannels[i];
            mCtrl.EvtChannel[i].Click = _ => PluginSetting.SwitchCurPlatform(channel);
        }
    }
}

public sealed class LoginButtonCtrl : CBaseDlgCtrl
{
    public Text LabelWorldTime = null!, LabelLocalTime = null!;
    public Button[] EvtChannel = [];
}
