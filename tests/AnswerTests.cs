/*
 * Opens the screens of a ship from a late save one after another and searches each for buttons
 * that look raised but do nothing. Look opens a screen, lets it settle for half a second, walks
 * the active nodes and closes it again. Finds are collected in silent, which must be empty at the
 * end, so one run names them all.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>What looks as if it could be clicked does something, if only that it says what it is.</summary>
public class AnswerTests
{
    readonly SortedSet<string> silent = [];
    App app = null!;

    [Fact]
    public void Whatever_is_raised_answers_a_click()
    {
        // The field shares the app with Look, while the using variable disposes it at the end.
        using var ship = app = Stage.Ship(save: Voyage.Late);
        app.Wait(1.5);
        // Items and a finished map come before the first screen is opened, since Look sees only
        // what is shown at that moment.
        BagSystem.Instance.AddItem(ItemManager.Instance.GetItemById(1001)!, 7);
        MainDataManager.Instance.OnExploreMapFinish(101, true);
        var dweller = MainSceneSystem.Instance.GetAllDwellerActor()![0];
        Look(null, () => { });
        foreach (var screen in (UISystemBase[])[UITaskSystem.Instance, UIDwellerListSystem.Instance, UIDwellerSettingSystem.Instance, UIBagSystem.Instance, UISettingSystem.Instance, UIExploreAlarmSystem.Instance, UIExploreWorldSystem.Instance, UIConstrctListSystem.Instance])
            Look(screen, screen.OpenUI);
        Look(UIExploreMapSystem.Instance, () => UIExploreMapSystem.Instance.OpenUIbyWorldId(1));
        Look(UIFighterSelectSystem.Instance, () => UIFighterSelectSystem.Instance.OpenUIByMap(TableHelper.GetMapDataRecord(102)));
        Look(UIDwellerInfoSystem.Instance, () => UIDwellerInfoSystem.Instance.OpenUIbyDweller(dweller));
        // One room of each type is enough. Upgrades and lessons are opened only for rooms that
        // have them.
        foreach (var room in MainSceneSystem.Instance.GetAllRoomsList()!.DistinctBy(room => room.RoomType).ToArray())
        {
            Look(UIRoomStateSystem.Instance, () => UIRoomStateSystem.Instance.OpenUIbyRoom(room, true));
            Look(UIRoomInfoSystem.Instance, () => UIRoomInfoSystem.Instance.OpenUIbyRoom(room));
            if (room.Kind is { IsPlain: false } && !room.IsMaxLevel()) Look(UIRoomUpgradeSystem.Instance, () => UIRoomUpgradeSystem.Instance.OpenUIbyRoom(room));
            if (room.Kind is not { Teaches.Length: > 0 }) continue;
            foreach (var lesson in DwellerLesson.All(room, dweller).ToArray()) Look(UIDwellerUpgradeSystem.Instance, () => UIDwellerUpgradeSystem.Instance.OpenUI(lesson));
        }
        Assert.Empty(silent);
    }

    /// <summary>
    /// Without a screen the ship itself is searched, and nothing is closed afterwards.
    /// </summary>
    void Look(UISystemBase? screen, Action open)
    {
        open();
        app.Wait(0.5);
        Walk(app.Keep);
        screen?.CloseUI();

        void Walk(Node node)
        {
            // An inactive node hides its whole branch, so its children aren't visited either.
            if (!node.Active) return;
            // Raised means a picture with a pressed form, or the card. Buttons that are off, react
            // to Press or lie in something that can be dragged are left out.
            if (node.Get<Button>() is { Picture: { } picture, Press: null, Off: false } button && button is not (Toggle or Slider or Field)
                && (picture.Down != null || picture == app.Assets.Get<Sprite>("card")) && (button.Click ?? button.SelfClick) == null && node.Above<DragItem>() == null)
                silent.Add($"{screen?.GetType().Name}: {node.Name}");
            foreach (var child in node.Children) Walk(child);
        }
    }
}
