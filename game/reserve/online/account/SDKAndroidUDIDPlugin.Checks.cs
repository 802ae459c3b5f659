/*
 * Asks the operations server two yes-or-no questions before the login screen appears.
 * _AskWhetherOpen runs the switch check first; only its open callback starts the address check,
 * and only that one's open callback shows the single login. Both go through _Check, which posts
 * the package name, waits for the reply and then runs one of the two callbacks it was given. Each
 * closed callback puts up a message whose button quits the app.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

// A server that says whether the game is open yet, and open to this address.
partial class SDKAndroidUDIDPlugin
{
    /// <summary>The setting that names it, as "https://10.0.0.5".</summary>
    public const string cOperationsServer = "Net_OperationsServer";

    /// <summary>
    /// The checks are nested because _Check is a coroutine: Run returns before the reply is there,
    /// so whatever depends on an answer has to stand in its callback. Moved behind the Run call,
    /// the login would show before the server had spoken.
    /// </summary>
    partial void _AskWhetherOpen() => Run(_Check("/ot_switch.php", "判断游戏开放", () =>
    {
        LoggerHelper.Debug("游戏开关判断成功！");
        Run(_Check("/ot_ip.php", "判断游戏IP限制", UIGameLoginSystem.Instance.ShowSingleLoginUI,
            () => UIMessageBoxSystem.Instance.AddPopMsgBox_SingleBtn(_Soon, _Leave, _ => App.Quit = true)));
    }, () =>
    {
        LoggerHelper.Debug("游戏开关判断错误！");
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(_Soon, _Leave, _ => App.Quit = true);
    }));

    static string _Soon => TableHelper.GetTextByYYBID(84507);
    static string _Leave => TableHelper.GetTextByYYBID(84508);

    static IEnumerator<Wait> _Check(string path, string name, Action open, Action closed)
    {
        var request = LogicTools.SendHttpPost(App.Current.Prefs.Get(cOperationsServer) + path, [new("p", PluginSetting.GetPackageName())]);
        yield return request;
        if (request.Error != "") LoggerHelper.Error($"{name},WWW错误：{request.Error}");
        else LoggerHelper.Info($"{name}返回值：{request.Text}");
        // The text has to match exactly. A request that failed counts as closed, just like "fail";
        // any other text runs neither callback and is only seen in the log.
        if (request.Error == "" && request.Text == "success") open();
        else if (request.Error != "" || request.Text == "fail") closed();
    }
}
