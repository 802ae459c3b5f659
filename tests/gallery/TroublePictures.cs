/*
 * Brings about failures on purpose and saves what the player is told: a save that can't be
 * written, an account file that can't be read, and missing game files. The first two tamper with
 * the database files in the app's cache folder once the ship is running, and the third reports the
 * failure directly.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class TroublePictures
{
    [Theory]
    [InlineData("trouble_disk", 1280, 720, ELanguageType.Lan_English)]
    [InlineData("trouble_disk_chinese", 1024, 640, ELanguageType.Lan_Chinese)]
    public void The_disk_is_full(string name, int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), language: language);
        // A directory that holds the name with ".new" keeps a file of that name from being
        // created. The energy added next changes the account, so there is something to save.
        foreach (var save in Directory.GetFiles(app.Host.CacheFolder, "database*.db")) Directory.CreateDirectory(save + ".new");         // in the way
        MainDataManager.Instance.AddEnergy(1);
        app.Wait(1.5);
        app.Save(name);
        SDKManager.Instance.GetCurUseSDK().SDKGameExit();
        app.Wait(0.5);
        app.Save(name + "_leave");
    }

    [Fact]
    public void The_log_cannot_be_read()
    {
        using var app = Stage.Ship(Stage.Window());
        var save = Directory.GetFiles(app.Host.CacheFolder, "database*.db").Single();
        // A lone brace is not complete JSON, so reading the account fails.
        File.WriteAllText(save, "{");
        SDKManager.Instance.GetCurUseSDK().OpenAccount("");
        // The account's name is what follows "database" in the file name: database7.db gives "7".
        SDKManager.Instance.GetCurUseSDK().OpenAccount(Path.GetFileNameWithoutExtension(save)["database".Length..]);
        app.Wait(0.5);
        app.Save("trouble_page");
    }

    [Fact]
    public void Files_are_missing()
    {
        using var app = Stage.Login(Stage.Window());
        app.GiveUp(Launch.cMissingFiles);
        app.Save("trouble_files");
    }
}
