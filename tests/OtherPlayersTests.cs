/*
 * Feeds the client server messages written as hex and checks what the chat, notice, function,
 * equipment, friend and union systems make of them. A message goes through
 * NetCmdHandle.HandleCommond to its system, and the test then reads that system, the events it
 * raised or the label on the screen; where no message is needed, the system's own methods are
 * called. The systems are reached through a static Instance, so tests share them by name and count
 * on finding them empty. xUnit makes a new object for each test, which gives it an App of its own
 * that Dispose ends afterwards.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Orvelund.Net;
using Xunit;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>What a server tells about the world outside the ship, and what it lets the player wear and use.</summary>
public sealed class OtherPlayersTests : IDisposable
{
    readonly App app = Captain.WithScreens();
    public void Dispose() => app.Dispose();

    static void Line(int kind, int about, string words) =>
        NetCmdHandle.HandleCommond(Hex($"0E 00000000 01 00000000 {kind:X2}{about:X2} 01000000 00000000 00000000" + Text("Bo", 32) + $"0000 01 00000000 00 00 {words.Length:X2}00" + Text(words, words.Length)));

    [Fact]
    public void The_last_fifty_lines_of_each_kind_are_kept()
    {
        var chat = ChatSystem.Instance;
        for (int i = 0; i <= 50; i++) Line(11, 1, "line " + i);
        Line(6, 5, "[ff0000]tide");
        Line(3, 1, "among friends");
        Assert.Equal((50, 50, 1), (chat.LoadAllChatData().Count, chat.LoadWorldChatData().Count, chat.LoadSystemChatData().Count));
        Assert.Equal(("line 2", "line 1"), (chat.LoadAllChatData()[0].mStrChat, chat.LoadWorldChatData()[0].mStrChat));
    }

    [Fact]
    public void What_the_server_says_to_everybody_runs_through_as_plain_words()
    {
        Line(6, 6, "[ff0000]@901 tide");
        app.Until(() => app.Keep.Find<UIFloatTextCtrl>() is { ParentSysChat.Active: true });
        Assert.Equal("(ff0000)@901 tide", app.Keep.Find<UIFloatTextCtrl>()!.LabelSysChatText.Words);
        Assert.Empty(ChatSystem.Instance.LoadAllChatData());
    }

    [Theory]
    [InlineData(3, 2, 3045)]
    [InlineData(6, 1, 3050)]
    [InlineData(4, 1, 0)]
    [InlineData(3, 3, 0)]
    public void Notices_name_a_ship(short kind, byte what, uint text)
    {
        ChatSystem.Instance.HandleMessageNoticeData(new() { type = kind, operation = what, param = [] });               // names none
        NetCmdHandle.HandleCommond(Hex($"0E 00000000 32 00000000 00 {kind:X2}00 {what:X2} 19000000 00000000 00000000"));
        app.Wait(1);
        // Hex 19 is 25, which takes the place of {0}. A text of 0 means that no notice may appear,
        // neither from this message nor from the call with an empty param.
        Assert.Equal(text == 0 ? null : TableHelper.GetTextByYYBID(text).Replace("{0}", "25"), app.Keep.Find<UIPopTextItemCtrl>()?.LabelText.Words);
    }

    [Fact]
    public void Functions_are_only_ever_unlocked()
    {
        var heard = new List<EventEnum>();
        foreach (var what in new[] { EventEnum.OpenFuncInitFinish, EventEnum.OpenFuncChanged }) EventDispatcher.AddEventListener(what, _ => heard.Add(what));
        NetCmdHandle.HandleCommond(Hex("03 00000000 35 00000000 00 05000000 00000000"));
        // This message brings 8 and 2 where the first brought 5 and 0. No bit comes twice, so what
        // the first one opened stays open only if the bits are added and not replaced.
        NetCmdHandle.HandleCommond(Hex("03 00000000 35 00000000 01 08000000 02000000"));
        var open = OpenFunctionSystem.Instance;
        Assert.Equal([EventEnum.OpenFuncInitFinish, EventEnum.OpenFuncChanged], heard);
        // A question about several functions is answered yes if one of them is open: AutoPick
        // together with OFFLine passes, though OFFLine alone does not.
        Assert.True(open.IsOpenFunc(EOpenFuncOne.EquipStrengthen) && open.IsOpenFunc(EOpenFuncOne.AutoPick | EOpenFuncOne.OFFLine) && open.IsOpenFunc(EOpenFuncTwo.CrossServerPK));
        Assert.False(open.IsOpenFunc(EOpenFuncOne.OFFLine) || open.IsOpenFunc(EOpenFuncTwo.ErYuan));
        open.ClearSysData();
        Assert.False(open.IsOpenFunc(EOpenFuncOne.AutoPick));
    }

    [Fact]
    public void Equipment_is_worn_where_its_kind_says()
    {
        var told = new List<(EventEnum, object?, object?)>();
        foreach (var what in new[] { EventEnum.MainUserEquipAddChanged, EventEnum.MainUserEquipRemoveChanged, EventEnum.MainUserStrengthenLevelChanged })
            EventDispatcher.AddEventListener(what, e => told.Add((what, e.GetParam1(), e.GetParam2())));
        TableManager.sTableItemEquipment.AllItemEquipmentRecord.Add(new() { TableID = 3999, ItemType = 3006, ItemPrice = 4, ItemName = "Sou'wester" });
        // The new record must be in the table before the items are built from it, or number 3999
        // would be unknown when it is put on.
        ItemManager.Instance.InitAllItemData(new GameEvent(0));
        var worn = EquipSystem.Instance;
        worn.AddEquip(new() { qwThisID = 77, dwObjectID = 3999, equipScore = 12 });
        worn.AddEquip(new() { qwThisID = 78, dwObjectID = 1001 });               // screws
        Assert.Equal((EEquipType.Head, true, false, false), (worn.GetEquipTypeById(77), worn.IsEquipWear(EEquipType.Head), worn.IsEquipWear(EEquipType.None), worn.IsEquipWear(EEquipType.Shoes)));
        Assert.Equal(("Sou'wester", 12u, true), (worn.GetEquipByType(EEquipType.Head)!.strName, worn.GetEquipById(77)!.equipScore, worn.GetEquipById(77)!.canSell));
        worn.RemoveEquip(77);
        // The second removal finds nothing and raises no event, as the list of events at the end
        // shows. Neither do the screws, nor the clearing of the system.
        worn.RemoveEquip(77);
        worn.AddEquip(new() { qwThisID = 79, dwObjectID = 3999 });
        worn.ClearSysData();
        Assert.False(worn.IsEquipWear(EEquipType.Head));
        // A second number of 0 raises no event, the 3 that follows does.
        NetCmdHandle.HandleCommond(Hex("03 00000000 4B 00000000 01000000 00000000"));
        NetCmdHandle.HandleCommond(Hex("03 00000000 4B 00000000 01000000 03000000"));
        Assert.Equal([(EventEnum.MainUserEquipAddChanged, EEquipType.Head, null), (EventEnum.MainUserEquipRemoveChanged, EEquipType.Head, null), (EventEnum.MainUserEquipAddChanged, EEquipType.Head, null), (EventEnum.MainUserStrengthenLevelChanged, 1u, 3u)], told);
    }

    [Fact]
    public void Friends_are_found_by_their_number()
    {
        var society = SocietySystem.Instance;
        society.mFriendListData.AddRange([new() { id = 5, name = "Ada" }, new() { id = 6, name = "Bo" }, new() { id = 6, name = "Cato" }]);
        // Two friends share number 6: the search for the friend gives the later one, Cato, but the
        // index is that of the earlier. An unknown number gives index 0, the same as the first
        // friend, so only CheckIsMyFriend tells them apart.
        Assert.Equal(("Cato", 1, 0, true, false), (society.GetFriendByid(6)!.name, society.GetFriendIndex(6), society.GetFriendIndex(9), society.CheckIsMyFriend(5), society.CheckIsMyFriend(9)));
        society.FRIEND_NUM_SIZE = 3;
        Assert.True(society.CheckMyFriendNumFull() && !society.IsHasApply());

        UnionSystem.Instance.InitUnionList(null);
        var page = new UnionClientCmd.stRtnUnionInfoListClientCmd { list = [new() { name = "Tide" }, new() { name = "Quay" }] };
        UnionSystem.Instance.InitUnionList(page);
        // Pages are appended without a look for duplicates, so the same page twice gives four
        // unions; null before it adds nothing.
        UnionSystem.Instance.InitUnionList(page);
        Assert.Equal(["Tide", "Quay", "Tide", "Quay"], UnionSystem.Instance.mUnionListData.Select(union => union.name));
    }
}
