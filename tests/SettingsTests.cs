/*
 * Checks the saved settings, the making and filtering of names, the reading of shops and the
 * settings screen. The first three work on the systems directly, with small texts in place of the
 * game's data, while the last one taps through a running ship and then looks at preferences, sound
 * and labels. Settings live in SaveDataSystem and take effect on shared state such as
 * AllCommonData.CurLanguage, so a test has to create its App before it starts or reads them. A
 * second App on the same folder plays the part of the next start.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class SettingsTests
{
    /// <summary>
    /// SysInitial reads what the current app has saved, so this is called after an App is made, and
    /// again after a second one.
    /// </summary>
    static SaveDataSystem Begin() { SaveDataSystem.Instance.SysInitial(); return SaveDataSystem.Instance; }

    [Fact]
    public void A_first_start_keeps_ten_settings_and_a_change_holds_for_the_next()
    {
        var host = new Host();
        using var app = new App(host);
        var settings = Begin();
        // The last setting is empty, which is why the expected text ends with a space.
        Assert.Equal("2 1 1 TRUE ", string.Join(" ", settings.GetTargetSaveValue("SaveData_Language"), settings.GetTargetSaveValue("SaveData_Music"), settings.GetTargetSaveValue("SaveData_Sound"),
            settings.GetTargetSaveValue("SaveData_FirstInSDK"), settings.GetTargetSaveValue("SaveData_FirstLoginName")));
        // The first call answers true and turns the setting over, so the second one answers false.
        // The order within the tuple matters.
        Assert.Equal((true, false, true), (settings.IsFirstInSDKAndChange(), settings.IsFirstInSDKAndChange(), settings.IsAlwaysStartMovie()));
        settings.SaveTargetValue("SaveData_Language", "1");
        Assert.Equal(ELanguageType.Lan_Chinese, AllCommonData.CurLanguage);
        settings.SaveTargetValue("SaveData_Language", "7");                      // kept, but no language
        Assert.Equal(ELanguageType.Lan_Chinese, AllCommonData.CurLanguage);
        settings.SaveTargetValue("SaveData_Language", "1");

        // A name that was never registered is not stored. It is logged and reads back as empty.
        var said = Stage.Told();
        settings.SaveTargetValue("SaveData_Colour", "red");
        Assert.Equal("", settings.GetTargetSaveValue("SaveData_Colour"));
        Assert.Contains(said, line => line.Contains("待存储的数据没有存在队列中： SaveData_Colour"));

        // Sets another language first, so that Chinese can only come back from the saved value 1
        // when the settings begin again.
        AllCommonData.CurLanguage = ELanguageType.Lan_English;
        new App(new Captain.Disk(host.SavedFolder));
        Assert.Equal((false, ELanguageType.Lan_Chinese), (Begin().IsFirstInSDKAndChange(), AllCommonData.CurLanguage));
    }

    [Fact]
    public void Names_lose_forbidden_words_and_are_made_of_parts()
    {
        using var app = Stage.Empty();
        var texts = TextDataSystem.Instance;
        Assert.Equal(("xabcx", ""), (TextDataSystem.CheckForbidWord("xabcx"), texts.GetUseRandomName()));        // before anything is loaded
        // Both kinds of line end separate words, and blank lines are no words. The longest match
        // wins: with ab alone, xabcx would become x**cx. Case counts, so Ab stays.
        texts._LoadForbidWordData("", "ab\r\nabc\n\n");
        Assert.Equal(("x***x", "****", "Ab"), (TextDataSystem.CheckForbidWord("xabcx"), TextDataSystem.CheckForbidWord("abab"), TextDataSystem.CheckForbidWord("Ab")));
        // Index 1 holds first parts and index 2 last parts, with semicolons between alternatives.
        // Only the entries of country 2 may turn up in the names below.
        texts._LoadRandomNameData("", """<RandName><!-- two languages --><n country="1" index="1" value="海"/><n country="2" index="1" value="Ada;Bo"/><n country="2" index="2" value="Berg"/><n country="3" index="2" value="No"/></RandName>""");
        var names = Enumerable.Range(0, 4000).Select(_ => texts.GetUseRandomName()).ToList();
        Assert.All(names, name => Assert.Matches("^(Ada|Bo)Berg(_?[1-9][0-9]{0,2})?$", name));
        // Half of the 4000 names should have no number and about 35 percent an underscore, so 2000
        // and 1400 are expected. The spread is about 30 names either way, so a margin of 150
        // hardly ever fails by chance.
        Assert.InRange(names.Count(name => name.EndsWith("Berg")), 1850, 2150);
        Assert.InRange(names.Count(name => name.Contains('_')), 1250, 1550);
        // A second list of words is ignored once one is loaded, so Berg is not starred out,
        // neither alone nor in a name.
        texts._LoadForbidWordData("", "Berg");
        texts._LoadRandomNameData("Names.bytes", "<RandName>");                  // the first files count
        Assert.Equal("Berg", TextDataSystem.CheckForbidWord("Berg"));
        Assert.Contains("Berg", texts.GetUseRandomName());
        // Without any parts only the optional number is left of a name.
        texts.ClearRandomNameData();
        Assert.Matches("^(_?[0-9]+)?$", texts.GetUseRandomName());

        // With a new app nothing is loaded yet. An empty text keeps it so and the name is exactly
        // empty, while a damaged one leaves names that may be a bare number.
        new App(new Host());
        TextDataSystem.Instance._LoadRandomNameData("Names.bytes", "");
        Assert.Equal("", TextDataSystem.Instance.GetUseRandomName());
        TextDataSystem.Instance._LoadRandomNameData("Names.bytes", "<RandName>");                  // damaged: the game goes on
        Assert.Matches("^(_?[0-9]+)?$", TextDataSystem.Instance.GetUseRandomName());
    }

    [Fact]
    public void Shops_are_read_for_whoever_asks()
    {
        var shops = new ShopXmlData();
        var file = System.Xml.Linq.XDocument.Parse("""
            <info>
              <shop id="7" tip="901" freshtime="60" off="x" offtime="12:00" displaymoney="2"/>
              <shop id="100"><itemInfo id="1" itemID="9" num="9"/><other id="3"/><itemInfo id="2" itemID="1001" gold="5"/></shop>
              <shop id="none"/>
            </info>
            """);
        // This general entry fills neither list. Shops and main items each have a loader of their
        // own, and both can read the same document.
        shops.LoadFromXmlData(file.ToString());
        Assert.Equal((0, 0), (shops.GetConfigCount(), shops.GetMainConfigCount()));
        shops.LoadShopXml(file);
        shops.LoadMainItemXml(file);
        // The shop whose id is no number is dropped. A missing or unreadable number becomes 0, as
        // with off="x", and a missing time becomes an empty text.
        Assert.Equal([(7u, 901u, 60u, 0u, "12:00", 2u), (100u, 0u, 0u, 0u, "", 0u)], shops.GetShopConfig().Select(shop => (shop.ShopType, shop.ShopNameYuYanBaoId, shop.FreshTime, shop.Off, shop.OffTime, shop.DisplayMoney)));
        // Of the children of shop 100 only the second itemInfo comes through. Its missing num and
        // diamond price read as 0.
        var item = Assert.Single(shops.GetMainItemConfig());
        Assert.Equal((100u, 2u, 1001u, 0u, 5u, 0u), (item.mShopType, item.mShopItemId, item.mItemID, item.mNum, item.mGoldPrice, item.mDiamondPrice));
        shops.ClearShopConfig();
        shops.ClearMainItemConfig();
        Assert.Equal((0, 0), (shops.GetConfigCount(), shops.GetMainConfigCount()));
    }

    [Fact]
    public void The_player_turns_off_the_music_and_reads_another_language_at_once()
    {
        using var app = Stage.Ship();
        app.Wait(1);
        app.Tap("EvtPlayer");
        app.Wait(0.5);
        // Looks at the voices themselves rather than at the setting, so it proves that the sound
        // really stops.
        bool HasMusic() => app.Voices.All.Any(voice => voice.Playing && voice.Chosen == app.Voices.Music);
        Assert.True(HasMusic());
        app.Tap("ToggleMusic");
        app.Tap("EvtLanguage");
        app.Wait(0.5);
        Assert.False(HasMusic());
        Assert.Equal(("2", "1"), (app.Prefs.Get("SaveData_Music"), app.Prefs.Get("SaveData_Sound")));
        Assert.Equal("发电室", TableHelper.GetRoomDataRecord(201)!.RoomName);
        // Taken while the screen is open: the field shows what is being typed, and the area gives
        // the place to touch on the slider.
        var (name, volume) = (app.Keep.Below("InputName")!.Get<Field>()!, app.Keep.Below("SliderSound")!.Get<Slider>()!.Area);
        app.Tap("InputName");
        app.Type("Nobody");
        app.Escape();                                      // ends the typing, not the screen
        app.Step();
        Assert.Equal(("Captain3790", "Captain3790"), (name.Words, MainDataManager.Instance.UserName));
        app.Tap("InputName");
        app.Type(" Wren ");
        // Touching elsewhere ends the typing and keeps the name, without its outer spaces. The
        // touch is at the middle of the slider, hence 50.
        app.Touch((volume.X + volume.Width / 2, volume.Y + 5));
        app.Tap("ToggleFull");
        Assert.Equal(("Wren", "Wren", "50", true), (MainDataManager.Instance.UserName, app.Keep.Below("LabelPlayerName")!.Get<Text>()!.Words, app.Prefs.Get("SaveData_SoundVolume"), app.Host.Full));
        // Half of the slider gives a quarter of the gain, as 0.5 squared does, so the two are not
        // proportional.
        Assert.Equal(0.25f, app.Voices.Sounds.Gain, 0.01f);
        MainDataManager.Instance.SetUserName("@901");      // would be one of our own texts
        Assert.Equal(" @901", MainDataManager.Instance.UserName);
        app.Tap("EvtCommonClose");
        app.Wait(0.5);
        Assert.False(UISettingSystem.Instance.IsUIOpend());
    }
}
