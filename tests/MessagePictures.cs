/*
 * Takes pictures of the notices and of the three kinds of message box, for two window sizes in two
 * languages each. It compares nothing itself; the name given with each case keeps its pictures
 * apart.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

[Collection("alone"), Trait("Category", "Pictures")]
public class MessagePictures
{
    [Theory]
    [InlineData("", 1280, 720, "2")]
    [InlineData("_chinese", 1280, 720, "1")]
    [InlineData("_1024", 1024, 768, "2")]
    [InlineData("_1024_chinese", 1024, 768, "1")]
    public void Questions_and_notices(string name, int width, int height, string language)
    {
        var host = Stage.Window(width, height);
        // The language has to be in the settings before the ship starts, since it is read from
        // there.
        File.WriteAllText(Path.Combine(host.SavedFolder, "settings.json"), $"{{\"{SaveDataSystem.cSettingLanguage}\":\"{language}\"}}");
        using var app = Stage.Ship(host);
        static string Text(uint id) => TableHelper.GetTextByYYBID(id);
        app.Wait(2);
        foreach (uint id in (uint[])[11711, 11420, 10503]) UIFloatTextSystem.AddPopupTextYYBID(id);
        app.Wait(1.5);
        app.Save("UIFloatText" + name);
        UIMessageBoxSystem.Instance.AddPopMsgBox_SingleBtn(Text(60001), Text(901));
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_JustConfirm(Text(11906), Text(901), null);
        UIMessageBoxSystem.Instance.AddPopMsgBox_DoubleBtn_Cost(1, "1240", "405", Text(11102), null);
        // The newest box is on top, so they come in the reverse order of adding. Each is closed to
        // bring up the next.
        foreach (var kind in (string[])["cost", "double", "single"])
        {
            app.Wait(0.5);
            app.Save($"UIMessageBox_{kind}{name}");
            app.Tap("EvtWindClose");
        }
    }
}
