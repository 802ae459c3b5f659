/*
 * Registers a reader for each server file by its name, keeps the ranking and the quests that they
 * yield, and has the quest texts read again on _ReadServerTexts.
 */
namespace Orvelund.Game;

// What servers speak of by number only: their quests, and what the places of their ranking lists bring.
partial class TextDataSystem
{
    public const string cRankFileName = "PaiHangAward.bytes", cQuestBaseFileName = "new-quests.bytes", cQuestWarFileName = "new-wars.bytes", cQuestEventsFileName = "new-events.bytes";

    public RankXmlData? mRankData { get; private set; }
    public QuestXmlData? mQuestXmlData { get; private set; }

    public QuestElement? GetQuestElementXmlData(uint questId) => mQuestXmlData?.GetQuestElement(questId);
    public void ClearRankData() => mRankData?.ClearAllRankData();

    /// <summary>
    /// Both are dropped before the readers are registered; otherwise _LoadRankData would keep the
    /// old ranking and _LoadQuestData would go on from the old quests.
    /// </summary>
    partial void _AddServerFiles(Dictionary<string, Action<string, string>> files)
    {
        (mRankData, mQuestXmlData) = (null, null);
        files[cRankFileName] = _LoadRankData;
        foreach (var quests in (string[])[cQuestBaseFileName, cQuestWarFileName, cQuestEventsFileName]) files[quests] = _LoadQuestData;
    }
    partial void _ReadServerTexts() => mQuestXmlData?.ReloadAllQuestText();

    /// <summary>
    /// Once a ranking is there, a further call doesn't even parse its text.
    /// </summary>
    public void _LoadRankData(string fileName, string text) => mRankData ??= _Parse<RankXmlData>("排行榜数据加载", fileName, data => data.LoadFromXmlData(text), text);
    /// <summary>
    /// Hands over the quests so far, since three files share this reader.
    /// </summary>
    public void _LoadQuestData(string fileName, string text) =>
        mQuestXmlData = _Parse("任务数据加载", fileName, data => data.LoadFromXmlData(text), text, mQuestXmlData);
}
