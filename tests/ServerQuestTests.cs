/*
 * Feeds quest messages and quest data to a running game and checks what the task system and the
 * text data make of them. Most server traffic is built as hex by Say and goes through
 * NetCmdHandle, so decoding, storing and notifying are tested together, while quest and rank files
 * are handed straight to TextDataSystem. Both ends meet in singletons, so a test loads its
 * descriptions before it sends the messages that refer to them. The app in the field has to exist
 * before those singletons are used, and it is disposed after the test.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>Quests that a server drives, and the data that describe them.</summary>
public sealed class ServerQuestTests : IDisposable
{
    readonly App app = Captain.Reads();
    static TaskSystem Tasks => TaskSystem.Instance;
    public void Dispose() => app.Dispose();

    /// <summary>
    /// Quest 7 has two described steps. Only the first has a counter, which names the variable
    /// lamps and the total 3. Event 9 has no branches.
    /// </summary>
    const string quests = """
        <quests>
         <quest id="7" name="901" pic="Lamp">
          <!-- more than one line each -->
          <description>
           <clientinfo text="916" totalnum="3" clientreward="401-5" goto="map=3"/>
           <clienttarget state="1" text="Light them ql='1:7:0;'#(lit:lamps)/3'"/>
           <clienttarget state="2" text="ql='2:7:0;'"/>
          </description>
          <event key="get" id="4" name="">
           <embranchment id="1"><actions/></embranchment>
           <embranchment id="2"><actions><menu><getAward ql="1,1"/><getAward ql="12,7"/></menu></actions></embranchment>
          </event>
          <event key="visit" id="9" name=""/>
         </quest>
        </quests>
        """;

    /// <summary>Variables as a server writes them: kind 0 of a quest, 1 of the player, 3 of everybody.</summary>
    static void Say(int quest, int kind, params (string Name, string Value)[] vars) => NetCmdHandle.HandleCommond(Hex(
        $"17 00000000 02 00000000 {Convert.ToHexString(BitConverter.GetBytes(quest))} {kind:X2} {vars.Length:X2}" + string.Concat(vars.Select(v => Text(v.Name, 32) + Text(v.Value, 128)))));

    [Fact]
    public void A_quest_shows_its_step_and_how_far_it_is()
    {
        TextDataSystem.Instance._LoadQuestData("test", quests);
        int told = 0;
        EventDispatcher.AddEventListener(EventEnum.TaskDataChanged, _ => told++);
        // The little-endian count 2 is followed by quests 7 and 8. Quest 8 has no description, yet
        // it must still be known further down, with an empty title.
        NetCmdHandle.HandleCommond(Hex("17 00000000 1E 00000000 00000000 0200 0700 00000000 0800 00000000"));
        Say(7, 0, ("lamps", "2"), ("state", "1"));
        var task = Tasks.GetTaskByID(7)!;
        Assert.Equal((1, "2", "3", "401-5", "map=3", TableHelper.GetTextByYYBID(916)), (task.TaskState, task.TaskStrNow, task.TaskStrTotal, task.TaskAward, task.TaskGoto, task.TaskDes));
        Assert.Same(task, Tasks.GetMainTaskInfo());

        Say(7, 0, ("state", "2"));                         // a step without anything to count; what was counted stays known
        Assert.Equal(("ql='2:7:0;'", "0", "2"), (task.TaskqlText, task.TaskStrNow, task.GetValue("lamps")));
        Say(7, 0, ("state", "5"));                         // nobody describes this step
        Assert.Equal(("ql='2:7:0;'", 5), (task.TaskqlText, task.TaskState));
        Say(7, 0, ("state", "-3"));
        Assert.True(task.bIsFinish() && !task.TaskShow);
        Say(99, 0, ("state", "1"));                        // neither known nor described
        Assert.Null(Tasks.GetTaskByID(99));
        // Six messages have gone in and five notifications came out, so at least one message
        // raised none.
        Assert.Equal(5, told);
        // The state is already -3, and an update that changes nothing reports false.
        Assert.False(task.UpdateTaskData("state", "-3"));
        Assert.Equal(("", "-3"), (Tasks.GetTaskByID(8)!.TaskTitle, task.getTaskState()));
        Tasks.RemoveTaskMap(7);
        Assert.Null(Tasks.GetTaskByID(7));
    }

    [Fact]
    public void Players_and_servers_have_variables_of_their_own()
    {
        // The value is a field of bits. Byte 1 holds 4, which is bit 2 of that byte, so 8 + 2 = 10
        // is set and 11 is not. The field is 128 bytes long, which makes 1024 the first number
        // past its end.
        Say(0, 1, ("all_var", "\0\u0004"), ("coins", "12"));
        // Kind 2 must reach neither the player, whose coins stay 12, nor everybody, where coins
        // stay 0.
        Say(0, 2, ("coins", "99"));
        Say(0, 3, ("tide", "3"));
        Assert.Equal((12, 3, 0), (Tasks.GetPersonValue("coins"), Tasks.GetGlobalValue("tide"), Tasks.GetGlobalValue("coins")));
        Assert.Equal([true, false, false], new ushort[] { 10, 11, 1024 }.Select(Tasks.GetAllValValue));
        Tasks.ClearPersonVar();
        Assert.False(Tasks.IsAllValValueExist() || Tasks.GetAllValValue(10));
    }

    [Fact]
    public void Files_of_quests_add_up_and_the_first_of_two_stays()
    {
        var data = TextDataSystem.Instance;
        Assert.NotNull(data.GetQuestElementXmlData(101));                        // those that the game brings
        data._LoadQuestData("test", quests);
        data._LoadQuestData("test", quests.Replace("Lamp", "Other"));
        // Broken XML must neither throw nor cost the quests already loaded.
        data._LoadQuestData("test", "<quests><quest");
        Assert.Equal("Lamp", data.GetQuestElementXmlData(7)!.mPic);
        Assert.Equal("12,7", data.GetQuestElementXmlData(7)!.mQuestEventList[0].mQEmbranchment[1].mQActions[0].mQMenu[0].strql);
        // The language changes after loading, so a name that was fixed while loading would fail
        // here.
        AllCommonData.CurLanguage = ELanguageType.Lan_Chinese;
        TableManager.Instance.ReadTexts();
        Assert.Equal(TableHelper.GetTextByYYBID(901), data.GetQuestElementXmlData(7)!.mName);

        data._LoadQuestData("test", "");
        data.mQuestXmlData!.ClearAllQuests();
        Assert.Null(data.GetQuestElementXmlData(7));

        var ranks = data.mRankData!;                       // those that the game brings
        // Ranks are already loaded, so this second document must not replace the object.
        data._LoadRankData("test", "<info/>");
        Assert.Same(ranks, data.mRankData);
        ranks.LoadFromXmlData("""<info><paihang type="2" tip="t" openday="1"><paiming num="1"><itemInfo itemID="405" num="3"/></paiming><!-- --><paiming num="2-9"/></paihang></info>""");
        var places = ranks.GetRankConfig(2)!.PaiMingList;
        // A place without items gets an empty list, not null, and the comment between the places
        // is passed over.
        Assert.Equal(("1", 3u, 0), (places[0].PaiMingNumStr, places[0].RankPaiMingItemList[0].PaiMingItemNum, places[1].RankPaiMingItemList.Count));
        data.ClearRankData();
        Assert.Equal(0, ranks.GetRankCount());
    }

    /// <summary>
    /// A link runs from ql or wl up to its closing quote. Without that quote there is no link, and
    /// other quoted attributes such as img are skipped.
    /// </summary>
    [Theory]
    [InlineData("go ql='3:7:1;' now", "ql='3:7:1;'")]
    [InlineData("img='a' and wl='b'", "wl='b'")]
    [InlineData("ql='3:7", "")]
    [InlineData("nothing", "")]
    public void Links_are_found_in_texts(string text, string link) => Assert.Equal(link, TaskHelper.ParseTaskLink(text));
}
