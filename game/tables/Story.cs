namespace Orvelund.Game;

/// <summary>A task of a chapter; the one of type 1 is the chapter itself.</summary>
public sealed class RecordQuest : RecordBase
{
    public string QuestName = "";
    public uint QuestID, ChapterID, QuestNameYYBID;
    public string QuestTarget = "";
    public uint QuestTargetYYBID, QuestType;
    public string QuestCondition = "";                     // numbers joined by "-"; the type says what they mean
    public int NextQuestID, OpenFunction;                  // not used: a chapter shows all its tasks at once
    public string QuestAward = "";                         // "item-count;…"

    public override void LoadYYBText()
    {
        Translate(ref QuestName, QuestNameYYBID);
        Translate(ref QuestTarget, QuestTargetYYBID);
    }

    /// <summary>What is to be done. A place itself knows the level that it asks for.</summary>
    public string GetTarget() =>
        QuestType != (uint)ETaskType.ExploreMap ? QuestTarget : string.Format(QuestTarget, TableHelper.GetMapDataRecord(GetCondition()[0])?.NeedLevel);
    public uint[] GetCondition() => ConvertTools.StrToNumbers(QuestCondition, '-');
    public List<ItemReward> GetAward() => ItemReward.Read(QuestAward);
}

public sealed class TableQuest() : UniqueTable<RecordQuest, uint>("Quest", row => row.QuestID)
{
    public List<RecordQuest> AllQuestRecord => Rows;
}

/// <summary>A step in which the game shows a newcomer what to do.</summary>
public sealed class RecordNewUserGuide : RecordBase
{
    public uint GuideID;
    public uint SaveStepID;                                // where it goes on after the game was closed here
    public byte GuideType;
    public string GuideTypeParam = "";
    public uint DelayTime;                                 // milliseconds
    public uint ArrowType, GuideCondition;
    public string GuideConditionParam = "", GuideTextDes = "";
    public uint GuideTextDesID;

    public override void LoadYYBText() => Translate(ref GuideTextDes, GuideTextDesID);
}

public sealed class TableNewUserGuide() : UniqueTable<RecordNewUserGuide, uint>("NewUserGuide", row => row.GuideID)
{
    public List<RecordNewUserGuide> AllNewUserGuideRecord => Rows;
}

/// <summary>A line of a talk.</summary>
public sealed class RecordNpcDialog : RecordBase
{
    public uint DialogID, RoleID;
    public string DialogMsg = "";
    public uint DialogMsgID;
    public uint IncludeRoleID;                             // 1 when the line has a place for the captain's name

    public override void LoadYYBText() => Translate(ref DialogMsg, DialogMsgID);
}

public sealed class TableNpcDialog() : ListTable<RecordNpcDialog>("NpcDialog", row => row.DialogID)
{
    public List<RecordNpcDialog> AllNpcDialogRecord => Rows;

    /// <summary>The first line that this one says, else the first of the talk.</summary>
    public RecordNpcDialog? FindRecord(uint dialogID, uint roleID) =>
        Find(dialogID) is { } lines ? lines.Find(line => line.RoleID == roleID) ?? lines[0] : null;
}

/// <summary>A moment of a scene that is played: somebody walks or speaks.</summary>
public sealed class RecordMovie : RecordBase
{
    public uint MovieID;
    public uint MovieType;                                 // 1 walks, 2 speaks
    public int StartPos, EndPos;                           // places of the scene, counted from 1
    public uint DialogRoleID;
    public int DialogTime;                                 // milliseconds; 0 is two seconds
    public uint DialogYYBID;
    public uint EffectID;                                  // flies about the great stray, or about who speaks
    public string DialogMsg = "";

    public override void LoadYYBText() => Translate(ref DialogMsg, DialogYYBID);
}

public sealed class TableMovieScript() : ListTable<RecordMovie>("MovieScript", row => row.MovieID)
{
    public List<RecordMovie> AllMovieScriptRecord => Rows;
    public List<RecordMovie>? FindMovieList(uint moveID) => Find(moveID);
}

/// <summary>What the crew says stands beside who says it, in both languages.</summary>
public abstract class RecordSaid : RecordBase
{
    protected static string _Said(string chinese, string english) => AllCommonData.CurLanguage == ELanguageType.Lan_Chinese ? chinese : english;
}

/// <summary>A word between two people who meet on board.</summary>
public sealed class RecordSmallTalk : RecordSaid
{
    public uint TalkID;
    public string AskChinese = "", AskEnglish = "", AnswerChinese = "", AnswerEnglish = "";

    public string Ask => _Said(AskChinese, AskEnglish);
    public string Answer => _Said(AnswerChinese, AnswerEnglish);
}

/// <summary>What one of the crew has to say in the morning.</summary>
public sealed class RecordMorningWord : RecordSaid
{
    public uint WordID, RoleID;
    // what must have happened, and fills the blank: Power, Food, Water, Metal, Room, Lesson, Newcomer or Visitors; nothing for any day
    public string About = "";
    public string Chinese = "", English = "";

    public string Words => _Said(Chinese, English);
}

public sealed class TableMorningWord() : UniqueTable<RecordMorningWord, uint>("MorningWord", row => row.WordID)
{
    public List<RecordMorningWord> AllMorningWordRecord => Rows;
}

public sealed class TableSmallTalk() : UniqueTable<RecordSmallTalk, uint>("SmallTalk", row => row.TalkID)
{
    public List<RecordSmallTalk> AllSmallTalkRecord => Rows;
}
