using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What lies over the ship, and what its flags and rows lead to.</summary>
public class ShipScreenTests
{
    static MainDataManager Data => MainDataManager.Instance;
    static void Tap(App app, Box what) { app.Tap(what); app.Wait(0.6); }
    static string Told(App app) => app.Keep.Find<UIPopTextItemCtrl>()?.LabelText.Words ?? "";

    /// <summary>The next builder wants a better bridge, and then grit.</summary>
    [Fact]
    public void A_builder_is_hired_and_the_list_leads_to_the_work()
    {
        using var app = Stage.Ship(save: account => { Voyage.Late(account); (account.MainData.BuildingList, account.MainData.EnergyNum) = (1, 30); });
        app.Wait(1);
        void Hire(bool agree)
        {
            app.Tap("EvtAddBuildingList");
            app.Wait(0.6);
            Assert.Equal(agree, UIMessageBoxSystem.Instance.IsUIOpend());
            if (agree) { app.Tap(UIMessageBoxSystem.Instance.GetComfirmBtn()!); app.Wait(0.6); }
        }
        Hire(agree: false);
        Assert.Contains(TableHelper.GetRoomNameByType(ERoomType.Overseer), Told(app));
        app.Wait(4);
        MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Overseer)![0].RoomLevel = 2;
        Hire(agree: true);
        Assert.Equal((TableHelper.GetTextByYYBID(11419), 1u, 30u), (Told(app), Data.BuildingList, Data.EnergyNum));
        Data.AddEnergy(20);
        Hire(agree: true);
        Assert.Equal((2u, 10u, "2/2"), (Data.BuildingList, Data.EnergyNum, app.Keep.Below("LabelBuildingListValue")!.Get<Text>()!.Words));

        var kitchen = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0];
        kitchen.StartUpgrade();
        app.Wait(0.5);
        Assert.Equal("1/2", app.Keep.Below("LabelBuildingListValue")!.Get<Text>()!.Words);
        app.Tap("EvtBuildingList");
        app.Wait(0.5);
        var list = app.Keep.Below("WidgetBuildingListTip")!;
        Assert.Equal(["@11411", "@11412"], list.Below("TableBuildingListTip")!.Children.Select(row => row.Get<UIBuildingUpgradeLabel>()?.LabelBuildingUpgrade.Words).OfType<string>());
        Tap(app, list.Find<UIBuildingUpgradeItem>()!.EvtBuildingUpgrade);
        Assert.False(list.Active);                         // the next click anywhere closes it
        Assert.Same(kitchen, MainSceneSystem.Instance.GetCurHomeScene()!.GetCurSelectedRoom());
    }

    [Fact]
    public void The_crew_is_leafed_through_and_tells_what_it_has_learned()
    {
        using var app = Stage.Ship(save: Voyage.Late);
        var roles = Data.GetHasRoleData();
        string Name(int i) => TableHelper.GetRoleInfoRecord(roles[(i + roles.Count) % roles.Count])!.RoleName;
        UIDwellerInfoSystem.Instance.OpenUIbyDweller(Voyage.Dweller(roles[0]));
        app.Wait(1);
        var ui = app.Keep.Find<UIDwellerInfoCtrl>()!;
        foreach (var (button, who) in new[] { (ui.EvtTurnLeft, -1), (ui.EvtTurnRight, 0), (ui.EvtTurnRight, 1) })          // round and round
        {
            Tap(app, button);
            Assert.Equal(Name(who), ui.LabelRoleName.Words);
        }

        UIDwellerSkillItem Skill(int i) => ui.GridSpecial.Node.Children[i].Get<UIDwellerSkillItem>()!;
        int drill = ui.GridSpecial.Node.Children.Length - 2;             // the two drills come last
        Tap(app, Skill(0).EvtDwellerSkillItem);
        Assert.Equal((Skill(0).LabelSkillName.Words, true, 0), (ui.LabelTipName.Words, ui.LabelTipDesc.Words != "", ui.GridTipProp.Node.Children.Length));
        UIDwellerInfoSystem.Instance.GoBack();             // first the words, then the screen
        Assert.False(Skill(0).SpriteSkillSelected.Active);
        Touches.Click(Skill(drill).EvtDwellerSkillItem);   // while they are still leaving
        app.Wait(0.6);
        Assert.Equal((true, 7), (ui.TweenTip.Node.Active, ui.GridTipProp.Node.Children.Length));
        Tap(app, ui.EvtTipClose);
        Assert.Equal((false, EUIState.Open), (ui.TweenTip.Node.Active, UIDwellerInfoSystem.Instance.State));
    }
}
