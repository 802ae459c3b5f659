/*
 * Opens pop-ups, tips and small screens one after another in a running game and saves a picture of
 * each, in two window sizes and two languages. Nothing is asserted, so the pictures have to be
 * looked at. All stations share one app, and each must close what it opened, or it would lie over
 * the next picture.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What pops up over the ship and its screens, and the small screens for rooms and goods.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class PopupPictures
{
    [Theory]
    [InlineData("", 1280, 720, "2")]
    [InlineData("_1024_chinese", 1024, 768, "1")]
    [InlineData("_chinese", 1280, 720, "1")]
    [InlineData("_1024", 1024, 768, "2")]
    public void Popups(string name, int width, int height, string language)
    {
        var host = Stage.Window(width, height);
        // The language has to be in the settings file before the ship is started with this host.
        // The suffix in name keeps the four runs from writing over each other's pictures.
        File.WriteAllText(Path.Combine(host.SavedFolder, "settings.json"), $"{{\"{SaveDataSystem.cSettingLanguage}\":\"{language}\"}}");
        using var app = Stage.Ship(host, Voyage.Late);
        static string Text(uint id) => TableHelper.GetTextByYYBID(id);
        // Opens, waits, saves, closes and waits again; close is the name of the button that is
        // tapped.
        void Station(string what, Action open, string close)
        {
            open();
            app.Wait(0.5);
            app.Save(what + name);
            app.Tap(close);
            app.Wait(0.5);
        }
        var (boxes, tips) = (UIMessageBoxSystem.Instance, UITipSystem.Instance);

        foreach (uint id in (uint[])[11711, 11420, 10503]) UIFloatTextSystem.AddPopupTextYYBID(id);
        app.Wait(1.5);
        app.Save("UIFloatText" + name);
        Station("UIMessageBox", () => boxes.AddPopMsgBox_SingleBtn(Text(60001), Text(901)), "EvtSingleConfirm");
        Station("UIMessageBox_double", () => boxes.AddPopMsgBox_DoubleBtn_JustConfirm(Text(11906), Text(901), null), "EvtDoubleConfirm");
        Station("UIMessageBox_cost", () => boxes.AddPopMsgBox_DoubleBtn_Cost(1, "1240", "405", Text(11102), null), "EvtDoubleCancel");

        Station("UIItemTip", () => tips.ShowTipForItem(0, 1003, 120), "EvtTipClose");
        Station("UIMonsterTip", () => tips.ShowTipForMonster(303), "EvtTipClose");
        Station("UISpecialTip", () => tips.ShowTipForSkill(11, 1), "EvtTipClose");
        Station("UITextTip", () => tips.ShowTipForText(default, Text(60001)), "EvtTipClose");
        UITaskSystem.Instance.OpenUI();
        app.Wait(0.5);
        Station("UIBoxTip", () => tips.ShowTipForBox(25), "EvtTipClose");
        UITaskSystem.Instance.CloseUI();

        // Gives each item a different amount: 1001 gets 7 + 1 * 331 = 338, 1006 gets 1993.
        for (uint id = 1001; id <= 1006; id++) BagSystem.Instance.AddItem(ItemManager.Instance.GetItemById(id)!, 7 + id % 100 * 331);
        UIBagSystem.Instance.OpenUI();
        app.Wait(0.5);
        // Calls the click of the fourth item directly. The tap then closes only its tip, so the
        // open bag can be saved right after.
        Station("UIBag", () => app.Keep.Find<UIBagCtrl>()!.GridItem.Node.Children[3].Get<UICommonItemCtrl>()!.EvtCommonItem.Click!(null!), "EvtTipClose");
        app.Save("UIBag_open" + name);
        UIBagSystem.Instance.CloseUI();

        var galley = (KitchenRoom)Voyage.At(1, 5);
        galley.ProductValue = 184;
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(galley);
        app.Wait(0.45);
        app.Save("UIResGetAni" + name);
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(null);
        // A share of the window instead of fixed pixels, so the dweller hangs at the same spot in
        // both sizes: 640, 324 in the wide one.
        app.Input.Pointer = new(width * 0.5f, height * 0.45f);
        GameViewSystem.Instance.SwitchToAssignDwellerView(Voyage.Dweller(301));
        app.Wait(0.5);
        app.Save("UIDragDweller" + name);
        GameViewSystem.Instance.SwitchToVaultView();

        GameViewSystem.Instance.SwitchToReconstrcutView();
        app.Wait(1);
        // Nothing needs opening here, and the button that ends this station is the one that starts
        // splitting. The next station pictures that state, so the two cannot change places.
        Station("UIReconsitution", () => { }, "EvtSeparateBtn");
        Station("UIReconsitution_split", () => { }, "EvtExitSeparate");
    }
}
