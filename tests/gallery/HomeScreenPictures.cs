/*
 * Opens the screens over the home ship one after another and saves them. The first test mostly
 * taps named widgets, and its taps lead from one screen to the next. The second opens screens
 * through their systems, for a certain crew member or room, and closes most of them before the
 * next. A wait stands between opening and saving, so that the picture is not taken on the first
 * frame.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>The screens over the home ship, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class HomeScreenPictures
{
    [Fact]
    public void Main_interface_and_rooms()
    {
        using var app = Stage.Ship(Stage.Window());
        app.Wait(1);
        app.Save("UIMainInterface");
        app.Tap("EvtRes1");
        app.Wait(0.5);
        app.Save("UIMainInterface_store");
        app.Tap("EvtBuildingList");
        app.Wait(0.5);
        app.Save("UIMainInterface_builders");
        app.Tap("EvtConstructBtn");
        app.Wait(0.5);
        app.Save("UIConstructList");
        // This needs the list opened by the tap on EvtConstructBtn; choosing its first room leads
        // to the picture of the places.
        app.Tap(UIConstrctListSystem.Instance.GetFirstRoomItem()!);
        app.Wait(1);
        app.Save("UIConstructList_places");
        UIConstrctListSystem.Instance.CloseUI();
        UISettingSystem.Instance.OpenUI();
        app.Wait(0.5);
        app.Save("UISetting");
    }

    [Theory, InlineData(1280, 720, ELanguageType.Lan_English), InlineData(1024, 768, ELanguageType.Lan_Chinese)]
    public void Crew(int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), Voyage.Full, language);
        string end = width == 1280 ? "" : "_chinese_1024";
        UIDwellerListSystem.Instance.OpenUI();
        app.Wait(1);
        app.Save("UICharacterList" + end);
        UIDwellerListSystem.Instance.CloseUI();
        UIDwellerInfoSystem.Instance.OpenUIbyDweller(MainSceneSystem.Instance.GetDwellerByRoleID(302));
        app.Wait(1);
        app.Save("UICharacter" + end);
        // The skill item is tapped while the character screen is still open, so this has to stay
        // before CloseUI.
        app.Tap("EvtDwellerSkillItem");
        app.Wait(0.5);
        app.Save("UICharacter_skill" + end);
        UIDwellerInfoSystem.Instance.CloseUI();

        var lesson = new DwellerLesson(MainSceneSystem.Instance.GetDwellerByRoleID(302)!, EUpgradeTarget.Role);
        UIDwellerUpgradeSystem.Instance.OpenUI(lesson);
        app.Wait(1);
        app.Save("UISpecialUpgrade" + end);
        UIDwellerUpgradeSystem.Instance.CloseUI();
        // The with expression copies the lesson with another target and leaves the first one as it
        // was, so the same person is shown for the active skill.
        UIDwellerUpgradeSystem.Instance.OpenUI(lesson with { Target = EUpgradeTarget.ActiveSkill });
        app.Wait(1);
        app.Save("UISpecialUpgrade_skill" + end);
        UIDwellerUpgradeSystem.Instance.CloseUI();
        UIRoomUpgradeSystem.Instance.OpenUIbyRoom(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0]);
        app.Wait(1);
        app.Save("UIHouseUpgrade" + end);
        UIRoomUpgradeSystem.Instance.CloseUI();
        UIDwellerSettingSystem.Instance.OpenUI();
        app.Wait(1);
        app.Save("UICharacterSettings" + end);
        UIDwellerSettingSystem.Instance.CloseUI();
        UIRoomInfoSystem.Instance.OpenUIbyRoom(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0]);
        app.Wait(1);
        app.Save("UIHouseInfo" + end);
        // The handler is called directly with null instead of through a tap, so a first worker
        // with a click handler must exist in this kitchen.
        UIRoomInfoSystem.Instance.GetFirstWorker()!.Click!(null!);
        app.Wait(1);
        app.Save("UIHouseInfo_crew" + end);
        UIRoomInfoSystem.Instance.CloseUI();
        UIRoomStateSystem.Instance.OpenUIbyRoom(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Library)![0], true);
        app.Wait(1);
        app.Save("UIHouseStates" + end);
        // The state screen is not closed in between: it is opened again for another room, with the
        // flag turned to false.
        UIRoomStateSystem.Instance.OpenUIbyRoom(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Kitchen)![0], false);
        app.Wait(0.5);
        app.Save("UIHouseStates_goods" + end);
    }
}
