namespace Orvelund.Game;

public enum enumGmCommand
{
    eGmCommandGod, eGmCommandKiller, eGmCommandGetGold, eGmCommandGetMoney, eGmCommandGetEquip, eGmAddSkillPoint, eGmCommandResetXML,
    eGmCommandEnterXinShou, eGmCommandEnterScene001, eGmCommandEnterScene002, eGmCommandEnterScene003, eGmCommandEnterScene004, eGmCommandLeaveScene,
    eGmCommandKillme, eGmCommandGradeUpOne, eGmCommandGradeUp, eGmCommandGameOver, eGmCommandGetObj, eGmCommandSceneObj, eGmCommandAddFightBox,
    eGmCommandSetItemSkill, eGmCommandTestReport, eGmCommandOpenShadow, eGmCommandCloseShadow, eGmCommandResetQD, eGmCommandFakeSeason
}

/// <summary>What stands on the buttons of the panel, and what they do.</summary>
public static class GMDefine
{
    const int cFirstText = 85420;

    /// <summary>By the number of the command.</summary>
    public static readonly string[] mCommandStr = [.. Enum.GetValues<enumGmCommand>().Select(id => $"@{cFirstText + (int)id}")];

    /// <summary>
    /// Those that the console knows too, as it knows them.
    /// Where nothing is said a server would have to answer, or this ship has nothing of the kind.
    /// </summary>
    public static readonly Dictionary<enumGmCommand, string> Lines = new()
    {
        [enumGmCommand.eGmCommandKiller] = "win",
        [enumGmCommand.eGmCommandGetGold] = "give 404 1000",
        [enumGmCommand.eGmCommandGetMoney] = "give 405 100",
        [enumGmCommand.eGmCommandEnterScene001] = "goto 101",
        [enumGmCommand.eGmCommandEnterScene002] = "goto 111",
        [enumGmCommand.eGmCommandEnterScene003] = "goto 201",
        [enumGmCommand.eGmCommandEnterScene004] = "workshop",
        [enumGmCommand.eGmCommandLeaveScene] = "goto 10"
    };

    /// <summary>Orders that go into the line first, so that somebody can finish them.</summary>
    public static readonly Dictionary<enumGmCommand, string> Drafts = new()
    {
        [enumGmCommand.eGmCommandGetEquip] = "//fetch type=201",
        [enumGmCommand.eGmCommandGetObj] = "//fetch id=0 num=1000",
        [enumGmCommand.eGmCommandSceneObj] = "//test flag=12 id=101"
    };

    /// <summary>Whether this game can do something about it.</summary>
    public static bool IsKnown(enumGmCommand command) =>
        Lines.ContainsKey(command) || Drafts.ContainsKey(command) || command is enumGmCommand.eGmCommandOpenShadow or enumGmCommand.eGmCommandCloseShadow;
}
