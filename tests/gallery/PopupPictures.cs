/*
 * Opens the ship's messages, tips and small screens one after another and saves each in a wide and
 * a narrower window. Station handles whatever opens and closes by a button, and Save does the
 * resizing. All of it runs in one app, so each screen must be closed again before the next is
 * opened, and changes to goods and rooms stay for what follows.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What pops up over the ship and its screens, and the small screens for rooms and goods, in two windows.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class PopupPictures
{
    [Theory, InlineData(ELanguageType.Lan_English, ""), InlineData(ELanguageType.Lan_Chinese, "_chinese")]
    public void Popups(ELanguageType language, string name)
    {
        var host = Stage.Window();
        using var app = Stage.Ship(host, Voyage.Late, language);
        static string Text(uint id) => TableHelper.GetTextByYYBID(id);
        // Gives two files per call, such as UIBag_chinese and UIBag_1024_chinese. Twelve frames
        // pass after the resize so that the layout can follow, and the window goes back to 1280 by
        // 720 for the next caller.
        void Save(string what)
        {
            app.Save(what + name);
            host.Resize(1024, 768);
            for (int i = 0; i < 12; i++) app.Step(app.Host.Next(app.Input));
            app.Save(what + "_1024" + name);
            host.Resize(1280, 720);
            app.Step(app.Host.Next(app.Input));
        }
        // The close argument names the button that ends the station; it has to be on screen once
        // open has run.
        void Station(string what, Action open, string close)
        {
            open();
            app.Wait(0.5);
            Save(what);
            app.Tap(close);
            app.Wait(0.5);
        }
        var (boxes, tips, home) = (UIMessageBoxSystem.Instance, UITipSystem.Instance, MainSceneSystem.Instance.GetCurHomeScene()!);

        foreach (uint id in (uint[])[11711, 11420, 10503]) UIFloatTextSystem.AddPopupTextYYBID(id);
        app.Wait(1.5);
        Save("UIFloatText");
        Station("UIMessageBox", () => boxes.AddPopMsgBox_SingleBtn(Text(60001), Text(901)), "EvtSingleConfirm");
        Station("UIMessageBox_double", () => boxes.AddPopMsgBox_DoubleBtn_JustConfirm(Text(11906), Text(901), null), "EvtDoubleConfirm");
        Station("UIMessageBox_cost", () => boxes.AddPopMsgBox_DoubleBtn_Cost(1, "1240", "405", Text(11102), null), "EvtDoubleCancel");

        Station("UIItemTip", () => tips.ShowTipForItem(0, 1003, 120), "EvtTipClose");
        Station("UIMonsterTip", () => tips.ShowTipForMonster(303), "EvtTipClose");
        Station("UISpecialTip", () => tips.ShowTipForSkill(11, 1), "EvtTipClose");
        Station("UITextTip", () => tips.ShowTipForText(default, Text(60001)), "EvtTipClose");
        // The box tip is photographed over the task screen, which therefore stays open until the
        // tip is closed.
        UITaskSystem.Instance.OpenUI();
        app.Wait(0.5);
        Station("UIBoxTip", () => tips.ShowTipForBox(25), "EvtTipClose");
        UITaskSystem.Instance.CloseUI();

        // The amounts differ per item to show numbers of several lengths: 1001 gives 7 + 1 * 331 =
        // 338, and 1006 gives 1993.
        for (uint id = 1001; id <= 1006; id++) BagSystem.Instance.AddItem(ItemManager.Instance.GetItemById(id)!, 7 + id % 100 * 331);
        UIBagSystem.Instance.OpenUI();
        app.Wait(0.5);
        // Calls the item's click handler directly, without a pointer; the tip it opens is what
        // EvtTipClose shuts.
        Station("UIBag", () => app.Keep.Find<UIBagCtrl>()!.LoopItem.Node.Children[3].Get<UIBagItemCtrl>()!.EvtBagItem.Click!(null!), "EvtTipClose");
        UIBagSystem.Instance.CloseUI();

        var galley = (KitchenRoom)Voyage.At(1, 5);
        MainDataManager.Instance.SubResFood(1000);
        // The galley gets its product and its icon before it is selected, and the picture is taken
        // 0.45 seconds later, while the goods are still on their way.
        galley.ProductValue = 184;
        galley.InitRoomProduceIcon();
        home.SetCurSelectedRoom(galley);
        app.Wait(0.45);
        Save("UIResGetAni");
        home.SetCurSelectedRoom(null);
        app.Wait(0.5);
        // The pointer is placed beside a room before the view changes, since the dragged dweller
        // is drawn where the pointer is.
        app.Input.Pointer = Stage.Pixel(Voyage.At(2, 3).GetGridElementCenter()) + new System.Numerics.Vector2(0, 40);
        GameViewSystem.Instance.SwitchToAssignDwellerView(Voyage.Dweller(301));
        app.Wait(0.5);
        Save("UIDragDweller");
        GameViewSystem.Instance.SwitchToVaultView();

        GameViewSystem.Instance.SwitchToReconstrcutView();
        app.Wait(1);
        // Nothing needs opening, as the view is there already. The button that ends this station
        // brings up the split state, which the next station photographs, so the two must stay in
        // this order.
        Station("UIReconsitution", () => { }, "EvtSeparateBtn");
        Station("UIReconsitution_split", () => { }, "EvtExitSeparate");
    }
}
