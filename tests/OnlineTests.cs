/*
 * Runs the game's net code against two small servers of its own, one for the login and one for the
 * gate. A test either goes through the login server, whose reply names the gate, or calls Enter,
 * which unpacks that reply by hand and connects at once. From then on the game's calls are checked
 * by what the gate has heard, and the game's state by what the gate was told to say. Messages are
 * written as hex: group, four bytes of stamp, kind, four more bytes, then the body from byte 10.
 * Waiting has to serve the net between steps, because the servers work in their own time.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Orvelund.Net;
using Xunit;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>The game beside its servers, from the login to the line that breaks.</summary>
public sealed class OnlineTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object of this class for each test, so no test finds messages or answers
    /// of another; Dispose closes both servers after it.
    /// </summary>
    readonly TestServer login = new(isGate: false), gate = new();
    public void Dispose() { login.Dispose(); gate.Dispose(); }

    static App Begin(App app)
    {
        // Start and step of the message stamps, fixed so that the stamps can be foretold; they are
        // in place before SysInitial sets up the net.
        app.Prefs.Set(NetAutoConnect.cProtoKey, 256);
        app.Prefs.Set(NetSystem.cProtoKeyStep, 16);
        NetSystem.Instance.SysInitial();
        return app;
    }
    /// <summary>
    /// Serves the net by hand after the app has stepped. The pause gives the server's side time to
    /// work, or the wait could use up its steps too soon.
    /// </summary>
    static void Until(App app, Func<bool> done) => app.Until(done, each: () => { NetSystem.Instance.SysUpdate(); Thread.Sleep(1); });

    /// <summary>
    /// The body ends with the gate's address, its port in two bytes and the key. The key has to be
    /// the one that OpenGate sets, or the gate cannot read what it hears.
    /// </summary>
    string Reply => "01 00000000 04 00000000 07000000 09000000" + Text("127.0.0.1", 64) + Convert.ToHexString(BitConverter.GetBytes((ushort)gate.Port)) + "133457799BBCDFF1";

    /// <summary>The gate remembers the key, and answers the logon with the player's only character.</summary>
    void OpenGate()
    {
        gate.Cipher = new Des();
        gate.Cipher.setDes(Hex("133457799BBCDFF1"));
        gate.Answers["1/5"] = _ => gate.Say("18 00000000 01 00000000 04000000" + Text("Ada", 33) + "010201 0500 0A000000" + Text("Quay", 33) + "0300 04000000" + Text("North", 33) + "0000");
    }
    void Enter()
    {
        // The gate needs its key and its answer before the game connects, since the first messages
        // follow at once.
        OpenGate();
        var reply = new LoginClientCmd.stServerReturnLoginSuccessClientCmd();
        reply.UnPack(Hex(Reply));
        NetAutoConnect.Instance.ConnectGateServer(reply);
    }

    [Fact]
    public void A_potion_is_asked_for_and_a_second_has_to_wait()
    {
        using var app = Begin(Captain.WithScreens());
        Enter();
        // The entry takes five messages, so whatever a test asks for starts at the sixth; hence
        // Skip(5) further down.
        Until(app, () => gate.Heard.Count == 5);
        var bag = BagSystem.Instance;
        bag.AddItem(ItemManager.Instance.GetItemById(2001)!, 3);
        uint stack = bag.GetItemRealID(2001);
        void Drink()
        {
            UITipSystem.Instance.ShowTipForItem(stack, 2001, 3);
            app.Wait(0.5);
            app.Tap("EvtItemUse");
        }
        Drink();
        // A potion that is drunk closes the tip and starts the cool-down for health, not the one
        // for mana.
        Assert.True(bag.IsHpInCD() && !bag.IsMpInCD() && !UITipSystem.Instance.IsUIOpend());
        Drink();
        // The second potion is held back: the tip stays open, and the gate hears nothing. The list
        // below proves it, with one 4/7 and then the sale.
        Assert.True(UITipSystem.Instance.IsUIOpend());
        app.Tap("EvtItemSale");
        Until(app, () => gate.Heard.Count == 7);
        Assert.Equal(["4/7", "17/12"], gate.Heard.Skip(5).Select(message => $"{message[0]}/{message[5]}"));
        Assert.Equal(3u, bag.GetItemCountById(2001));      // until the server says otherwise
        // 610 steps are a little over ten seconds at sixty a second, enough for the cool-down to
        // run out.
        for (int i = 0; i < 610; i++) { app.Step(); bag.SysUpdate(); }
        Assert.False(bag.IsHpInCD());
    }

    [Fact]
    public void What_the_player_wants_is_asked_of_the_server()
    {
        using var app = Begin(Captain.WithScreens());
        Enter();
        Until(app, () => gate.Heard.Count == 5);
        // The quest has to be known before the links are tried, since quests that nobody knows are
        // not asked for.
        TextDataSystem.Instance._LoadQuestData("test", """<quests><quest id="7" name="901"><event key="visit" id="9" name=""/></quest></quests>""");
        foreach (var link in (string[])["ql='3:7:1;'", "wl='3:7:1;'", "nothing"]) TaskHelper.ParseAddr(link);                 // only the first leads to a quest
        // The middle number of a link is the quest: '2:7:5;' is sent as quest 7 with 2 and 5. The
        // short form "4,7" gives the quest last, and an empty link sends nothing.
        foreach (var link in (string[])["'2:7:5;'", "4,7", ""]) TaskHelper.SendQl(link);
        foreach (uint quest in (uint[])[7, 8]) TaskSystem.Instance.TalkNpcFinishCmd(quest);                                   // nobody knows the second
        EquipSystem.Instance.SendEquipStrengthenCmd(EEquipType.Head);
        UnionSystem.Instance.UpdatestReqApply();
        var bag = BagSystem.Instance;
        bag.AddItem(ItemManager.Instance.GetItemById(3002)!, 1);
        uint mine = bag.GetItemRealID(3002);
        foreach (var button in (string[])["EvtEquipWear", "EvtEquipSale"])
        {
            // Each button closes the tip, so it is shown again for the next one.
            UITipSystem.Instance.ShowTipForEquip(mine, 3002, ETipEquipPosition.InBag);
            app.Wait(0.5);
            app.Tap(button);
            app.Wait(0.5);
            Assert.False(UITipSystem.Instance.IsUIOpend());
        }
        Until(app, () => gate.Heard.Count == 13);
        // Trimming also takes zeros that belong to a message, which is why the expected numbers
        // that stand last are trimmed as well.
        var asked = gate.Heard.Skip(5).Select(message => $"{message[0]}/{message[5]} {Convert.ToHexString(message.AsSpan(10)).TrimEnd('0')}");         // ciphers fill their blocks
        Assert.Equal(["23/31 07000000010300000001", "23/31 07000000010200000005", "23/31 070000000104", "23/31 070000000009", "3/75 06", "21/34 ",
            $"4/11 {Number(mine).TrimEnd('0')}", $"17/12 {Number(mine)}01"], asked);
    }

    [Fact]
    public void A_server_hears_who_reaches_for_a_thing_and_who_steps_on_a_trap()
    {
        using var app = Begin(Captain.WithScreens());
        Enter();
        Until(app, () => gate.Heard.Count == 5);
        var fighter = FightRules.Fighter(101);
        MainSceneSystem.Instance.UseScene(new FightScene());
        MainSceneSystem.Instance.AddNewChar(fighter);
        var things = InitObjectSystem.Instance;
        things.HandleAddInitObjectCmd(new() { num = 1, data = [new() { dwMapObjectTempID = 6, dwObjectID = 11001 }] });
        things.GetInitObjectById(6)!.OnWidgetTap();        // whoever is there reaches for it
        things.HandleAddTrapObjCmd(new() { num = 1, data = [new() { zoneDynTempId = 7, zoneDynDataId = 21001, x = 500 }] });
        // The trap is at 500 hundredths, so x is 5. Four positions lead to two messages, 1 for
        // stepping in and 2 for stepping out: the change is told, not each position.
        foreach (float x in (float[])[3, 4.5f, 5, 6]) { fighter.PropPosition = new(x, 0, 0); things.SysUpdate(); }
        Until(app, () => gate.Heard.Count == 8);
        Assert.Equal(["4/8 010006", "5/98 0107", "5/98 0207"], gate.Heard.Skip(5).Select(message => $"{message[0]}/{message[5]} {Convert.ToHexString(message.AsSpan(10)).TrimEnd('0')}"));
    }

    [Fact]
    public void A_player_comes_in_through_the_login_server_and_the_gate()
    {
        using var app = Begin(Stage.Empty());
        var net = NetSystem.Instance;
        // The login reply sends the game straight on to the gate, so the gate must be ready before
        // the login is asked.
        OpenGate();
        gate.Answers["24/3"] = _ => gate.Say("02 00000000 01 00000000 00E1F50500000000", "03 00000000 FF 00000000");
        login.Answers["1/13"] = _ => login.Say(Reply);
        net.ConnectServer("127.0.0.1", (ushort)login.Port);
        net.SendCmd(new TimerClientCmd.stPingTimeTimerClientCmd());               // not here
        net.SendCmd(new LoginClientCmd.stSessionKeyLoginClientCmd { mStrName = "ada" });
        Until(app, () => !login.Heard.IsEmpty);
        // The login server hears the session key alone, and its stamp is still 0.
        Assert.Equal(Hex("01 00000000 0D"), login.Heard.Single()[..6]);

        Until(app, () => gate.Heard.Count == 5);
        Assert.Equal(["1/1", "1/5", "2/3", "24/3", "23/13"], gate.Heard.Select(message => $"{message[0]}/{message[5]}"));
        // A stamp is the start, plus a step for each message, plus a running count: 256 + 16 + 1
        // is 273, and 256 + 32 + 2 is 290.
        Assert.Equal([0u, 273, 290, 307, 324], gate.Heard.Select(message => BitConverter.ToUInt32(message, 1)));      // the version is not stamped
        // The two numbers of the login reply come back in the other order, 9 before 7.
        Assert.Equal(Hex("09000000 07000000" + Text("7", 32) + "0000 0000 02"), gate.Heard.ElementAt(1)[10..]);
        // The gate's time 00E1F505 has its lowest byte first and reads as 100,000,000.
        Assert.Equal((100_000_000u, EGameState.Run), (TimeSystem.Instance.GetLastConfirmTimer(), GameStateManager.Instance.GetGameState()));

        Enter();                                           // again, and nothing of the first time is left
        Until(app, () => gate.Heard.Count == 10);
        // Start and steps begin anew, but the count has reached 5: 256 + 16 + 5 is 277.
        Assert.Equal([0u, 277], gate.Heard.Skip(5).Take(2).Select(message => BitConverter.ToUInt32(message, 1)));      // only the count goes on
        net.DisConnect(ENetConnectType.MainConnection);
        Assert.False(net.IsConnected());
        net.SysFinalize();
        Assert.False(net.IsConnected());
    }

    [Fact]
    public void Who_loses_the_gate_is_told_once_and_finds_the_way_back()
    {
        using var app = Begin(Stage.Login());
        Enter();
        Until(app, () => gate.Heard.Count == 4);
        gate.HangUp();
        Until(app, () => UIMessageBoxSystem.Instance.State == EUIState.Open);
        // The notice is already open, and asking again must not line up a second one: after the
        // answer and another second no box may be there.
        NetAutoConnect.Instance.PopDisconnectMsg();
        app.Wait(0.5);
        Assert.Equal(TableHelper.GetTextByYYBID(920), app.Keep.Find<UIMessageBoxCtrl>()!.LabelMessage.Words);
        app.Tap("EvtDoubleConfirm");
        app.Wait(1);
        Assert.False(UIMessageBoxSystem.Instance.IsUIOpend());
        Assert.False(NetSystem.Instance.IsConnected());

        NetAutoConnect.Instance.PopDisconnectMsg();        // a notice that nobody has to answer any more
        app.Wait(0.5);
        NetAutoConnect.Instance.CloseDisconnectMsg();
        Assert.False(UIMessageBoxSystem.Instance.IsUIOpend());
        // After a notice was closed unanswered, a new one can still open; quitting is the other
        // way out of it.
        NetAutoConnect.Instance.PopDisconnectMsg();
        Assert.True(UIMessageBoxSystem.Instance.IsUIOpend());
        NetAutoConnect.Instance._QuitGameCallback();
        Assert.True(app.Quit);
    }

    /// <summary>A thing on the floor of a room, as a server tells of it.</summary>
    static string Thing(uint id, uint what, Room room, float x, uint taken = 0) =>
        Number(id) + Number(what) + Place(room.PropPosition + new Vector3(x, 0.2f, 0)) + "00000000 01000000 00000000 0000" + Number(taken);
    /// <summary>Hundredths from the upper left corner of the ship.</summary>
    static string Place(Vector3 at)
    {
        // Measured to the right and downwards, so y changes its sign: 2.5 right of the corner and
        // 1.5 below it are sent as 250 and 150. A point above or to the left of the corner cannot
        // be sent, as the numbers have no sign.
        at -= ConstructionSystem.Instance.GetConstructionGrid()!.TopLeftPosition;
        return Number((uint)(at.X * 100)) + Number((uint)(at.Y * -100));
    }

    [Fact]
    public void A_server_brings_things_news_and_quests_and_the_game_goes_on_without_it()
    {
        using var app = Stage.Ship(save: Voyage.Full);
        Play(app, _ => { });
    }

    /// <param name="show">names what can be seen at the moment</param>
    internal void Play(App app, Action<string> show)
    {
        // One long story in which each part needs the one before: login, things in a room, the
        // chest, the lamp, news and a quest, then the loss of the gate. Here the steps of the app
        // serve the net themselves, so the wait only pauses.
        void Until(Func<bool> done) => app.Until(done, each: () => Thread.Sleep(1));
        OpenGate();
        login.Answers["1/13"] = _ => login.Say(Reply);
        NetAutoConnect.Instance.ConnectLoginServer("127.0.0.1", (ushort)login.Port, "ada");
        Until(() => gate.Heard.Any(message => message[0] == 24));

        var things = InitObjectSystem.Instance;
        var room = MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Geothermal)!.Find(room => room.MergeLevel > 1)!;
        // Held back until the game asks for the chest with 4/8: the chest is sent again, now
        // taken, and with it a lamp as number 2.
        string[] opened = ["05 00000000 17 00000000" + Thing(1, 11001, room, 0.2f, taken: 1), "05 00000000 14 00000000 00 0100" + Thing(2, 1003, room, 1.1f)];
        gate.Answers["4/8"] = _ => gate.Say(opened);
        gate.Say("05 00000000 14 00000000 00 0200" + Thing(1, 11001, room, 0.2f) + Thing(1, 13001, room, 0),            // two of one number: the first counts
            "05 00000000 60 00000000 0100 03000000 09520000 00" + Place(MainSceneSystem.Instance.GetAllDwellerActor()![0].PropPosition) + "00000000");
        Until(() => things.GetAllInitObject().Count == 2 && gate.Heard.Any(message => message[0] == 5));
        Assert.Equal(Hex("01 03000000"), gate.Heard.First(message => message[0] == 5)[10..15]);          // somebody stands in the trap
        app.Wait(0.5);
        show("chest");
        var chest = (InitObjectChest)things.GetInitObjectById(1)!;
        Assert.False(chest.IsOpen);
        GameViewSystem.Instance.CurrentState.OnTap(chest.PropEngineObj!.PropSceneObject!.Get<WidgetReference>()!);
        Until(() => things.GetAllDropObject().Count == 1);
        app.Wait(0.4);
        show("open");
        Assert.True(chest.IsOpen);
        var lamp = things.GetAllDropObject()[0];
        var from = lamp.PropPosition;
        lamp.DealInteractive(MainSceneSystem.Instance.GetAllDwellerActor()![0].PropTempID);
        gate.Say("05 00000000 15 00000000 02000000 4D000000");
        // The lamp flies first and leaves the list later, so the flight can be caught between the
        // two waits.
        Until(() => lamp.PropPosition != from);
        show("flies");
        Until(() => things.GetAllDropObject().Count == 0);

        gate.Say("0E 00000000 32 00000000 00 0600 01 19000000 00000000 00000000",
            "0E 00000000 01 00000000 0606 00000000 00000000 00000000" + Text("", 32) + "0000 00 00000000 00 00 1800" + Text("High tide at the quay :) ", 24),
            "17 00000000 02 00000000 65000000 00 02" + Text("lamps", 32) + Text("2", 128) + Text("state", 32) + Text("1", 128));
        Until(() => app.Keep.Find<UIPopTextItemCtrl>() != null);
        app.Wait(1);
        show("news");
        // The message brings "2" as the state of quest 101; the total of 3 is not in it and comes
        // from the game's own data.
        Assert.Equal(("2", "3"), (TaskSystem.Instance.GetTaskByID(101)!.TaskStrNow, TaskSystem.Instance.GetTaskByID(101)!.TaskStrTotal));
        TaskSystem.Instance.GetAward(101);
        Until(() => gate.Heard.Last()[0] == 23);
        Assert.Equal(Hex("65000000 01 02000000 00"), gate.Heard.Last()[10..20]);

        gate.HangUp();
        Until(() => UIMessageBoxSystem.Instance.State == EUIState.Open);
        app.Wait(0.5);
        show("lost");
        app.Tap("EvtDoubleConfirm");
        // The answer to the notice leads back to the login, and from there the game comes home
        // without a server. What the server had brought is gone by then.
        app.Until(() => app.Keep.Below("EvtSingleLoginBtn") is { ActiveInTree: true });
        app.Wait(1);
        app.Tap("EvtSingleLoginBtn");
        app.UntilHome();
        app.Wait(1);
        show("goes_on");
        Assert.Empty(things.GetAllInitObject());
    }

    [Fact]
    public void Messages_reach_whom_they_mean()
    {
        using var app = Begin(Stage.Empty());
        var heard = new List<EventEnum>();
        foreach (var what in new[] { EventEnum.MainUserDataChaged, EventEnum.TaskDataChanged, EventEnum.EventAvaliableAwardChanged }) EventDispatcher.AddEventListener(what, _ => heard.Add(what));
        string rename = "03 00000000 07 00000000 0100";
        NetCmdHandle.HandleCommond(Hex(rename + "00" + Text("Ada", 32)));
        Assert.Empty(heard);
        // The byte after the number tells whether the rename took place: with 0 the name is not
        // passed on, with 1 listeners hear of it.
        NetCmdHandle.HandleCommond(Hex(rename + "01" + Text("Ada", 32)));
        Assert.Equal([EventEnum.MainUserDataChaged], heard);
        // A message cut short before the name throws instead of filling in an empty one.
        Assert.Throws<ArgumentOutOfRangeException>(() => NetCmdHandle.HandleCommond(Hex(rename + "01")));
        NetCmdHandle.HandleCommond(Hex("19 00000000 01"));           // nobody listens to friends yet
        // Five bytes end before the kind at byte 5, so this is passed over without an exception.
        NetCmdHandle.HandleCommond(Hex("03 00000000"));
        NetCmdHandle.HandleCommond(Hex("06 00000000 28 00000000 01000000 02"));             // read, and nobody needs it
        Assert.Single(heard);
        foreach (var news in (string[])["11 00000000 1E 00000000 0100 01", "11 00000000 26 00000000 0000", "33 00000000 05 00000000 0000"]) NetCmdHandle.HandleCommond(Hex(news));
        Assert.Equal([EventEnum.EventAvaliableAwardChanged, EventEnum.TaskDataChanged, EventEnum.TaskDataChanged], heard.Skip(1));
    }

    /// <summary>
    /// Square brackets turn round so that they are not taken for markup, an @ gets a space before
    /// it so that it does not start a reference, and a line break or a zero character becomes one
    /// space.
    /// </summary>
    [Theory]
    [InlineData("[ff0000]Pay[-]", "(ff0000)Pay(-)")]
    [InlineData("@901", " @901")]
    [InlineData("a\nb\0", "a b ")]
    public void Words_of_a_server_stay_words(string words, string plain) => Assert.Equal(plain, PlainText.Of(words));
}
