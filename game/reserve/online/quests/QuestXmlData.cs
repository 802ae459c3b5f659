/*
 * Reads quests from XML into objects and keeps them by number. LoadFromXmlData walks the tree from
 * the top, one small loader for each kind of element, and adds each finished quest to the
 * dictionary. Names and descriptions come as text numbers; LoadText turns them into words, once
 * after loading and again through ReloadAllQuestText. Words and Number read attributes and also
 * serve RankXmlData.
 */
using System.Xml.Linq;

namespace Orvelund.Game;

/// <summary>What the quests of a server are about. Several files add up; of two quests with one number the first stays.</summary>
public sealed class QuestXmlData
{
    readonly Dictionary<uint, QuestElement> mQuestDataDic = [];

    /// <summary>
    /// Null for a number that no loaded file has.
    /// </summary>
    public QuestElement? GetQuestElement(uint questId) => mQuestDataDic.GetValueOrDefault(questId);
    /// <summary>
    /// Loading only adds, so a changed version of a known quest takes effect only when this was
    /// called before.
    /// </summary>
    public void ClearAllQuests() => mQuestDataDic.Clear();
    /// <summary>The language has changed.</summary>
    public void ReloadAllQuestText() { foreach (var quest in mQuestDataDic.Values) quest.LoadText(); }

    public void LoadFromXmlData(string text)
    {
        // The root has to be "quests", otherwise this throws. Quests from earlier files stay,
        // since nothing has been touched yet.
        var quests = XDocument.Parse(text).Element("quests") ?? throw new InvalidDataException("it has no quests");
        foreach (var node in quests.Elements("quest"))
        {
            var quest = new QuestElement { mId = Number(node, "id"), mNameYYBID = Number(node, "name"), mPic = Words(node, "pic") };
            // Elements looks only at direct children of that name and keeps their order; other
            // elements are passed over silently.
            quest.mQDescriptionList.AddRange(node.Elements("description").Select(_LoadQuestDescription));
            quest.mQuestEventList.AddRange(node.Elements("event").Select(_LoadQuestEvent));
            // Texts are looked up only for a quest that was taken in. If a second file brings
            // number 7 again, the first 7 stays untouched and the log gets a warning.
            if (mQuestDataDic.TryAdd(quest.mId, quest)) quest.LoadText(); else LoggerHelper.Warning("任务表格数据中有重复的任务ID：" + quest.mId);
        }
    }

    static QDescription _LoadQuestDescription(XElement node) => new()
    {
        mQClientInfoList = [.. node.Elements("clientinfo").Select(_LoadQuestInfo)],
        mQClientTargetList = [.. node.Elements("clienttarget").Select(_LoadQuestTarget)]
    };
    /// <summary>
    /// Only the number of the text is read here; text itself stays empty until LoadText runs.
    /// </summary>
    static QClientInfo _LoadQuestInfo(XElement node) => new()
    {
        textYYBID = Number(node, "text"),
        totalNum = Number(node, "totalnum"),
        strAward = Words(node, "clientreward"),
        active = Number(node, "active", isOptional: true),
        strGoto = Words(node, "goto")
    };
    /// <summary>
    /// fontweight, level and color are not read from the file and keep their defaults 1, 0 and "".
    /// </summary>
    static QClientTarget _LoadQuestTarget(XElement node) => new() { state = Signed(node, "state", isOptional: true), text = Words(node, "text") };
    static QuestEvent _LoadQuestEvent(XElement node) => new()
    {
        key = Words(node, "key"),
        id = Signed(node, "id"),
        name = Words(node, "name"),
        mQEmbranchment = [.. node.Elements("embranchment").Select(_LoadQuestEmbranchment)]
    };
    static QEmbranchment _LoadQuestEmbranchment(XElement node) => new()
    {
        id = Signed(node, "id"),
        acitve = Signed(node, "active", isOptional: true),
        mQActions = [.. node.Elements("actions").Select(_LoadQuestEmbranchmentAction)]
    };
    static QActions _LoadQuestEmbranchmentAction(XElement node) => new() { mQMenu = [.. node.Elements("menu").Select(_LoadQuestEmbranchmentActionMenu)] };
    /// <summary>
    /// When a menu has several getAward elements the last one counts; without any, strql is empty.
    /// </summary>
    static QMenu _LoadQuestEmbranchmentActionMenu(XElement node) =>
        new() { strql = node.Elements("getAward").LastOrDefault() is { } award ? Words(award, "ql") : "" };

    /// <summary>
    /// A missing attribute and an empty one both give "", so callers can't tell them apart.
    /// </summary>
    internal static string Words(XElement node, string name) => (string?)node.Attribute(name) ?? "";
    /// <summary>
    /// A missing attribute goes to ConvertTools as null, together with isOptional, which marks the
    /// attributes a file may leave out.
    /// </summary>
    internal static uint Number(XElement node, string name, bool isOptional = false) => ConvertTools.StrToUint((string?)node.Attribute(name), isOptional);
    static int Signed(XElement node, string name, bool isOptional = false) => ConvertTools.StrToInt((string?)node.Attribute(name), isOptional);
}

public sealed class QuestElement
{
    /// <summary>
    /// The number of the name is kept next to the name so that the text can be looked up again in
    /// another language.
    /// </summary>
    public uint mId, mNameYYBID;
    public string mName = "", mPic = "";
    public readonly List<QDescription> mQDescriptionList = [];
    public readonly List<QuestEvent> mQuestEventList = [];

    /// <summary>
    /// Passes down through the descriptions to each QClientInfo. Targets and events hold their
    /// words straight from the file and are not refreshed, so a new field with a text number has to
    /// be added to this chain.
    /// </summary>
    public void LoadText()
    {
        mName = TableHelper.GetTextByYYBID(mNameYYBID);
        foreach (var description in mQDescriptionList) description.LoadText();
    }
}

/// <summary>What the player reads of a quest.</summary>
public sealed class QDescription
{
    public List<QClientInfo> mQClientInfoList = [];
    public List<QClientTarget> mQClientTargetList = [];          // a step for each state of the quest
    public void LoadText() { foreach (var info in mQClientInfoList) info.LoadText(); }
}
public sealed class QClientInfo
{
    public uint textYYBID, totalNum, active;
    public string text = "", strAward = "", strGoto = "";
    public void LoadText() => text = TableHelper.GetTextByYYBID(textYYBID);
}
public sealed class QClientTarget
{
    public int state, fontweight = 1, level;
    public string text = "", color = "";
}

/// <summary>What the player can do about a quest: each branch has its actions, each action its menus.</summary>
public sealed class QuestEvent
{
    public string key = "", name = "";
    public int id;
    public List<QEmbranchment> mQEmbranchment = [];
}
public sealed class QEmbranchment { public int id, acitve; public List<QActions> mQActions = []; }
public sealed class QActions { public List<QMenu> mQMenu = []; }
public sealed class QMenu
{
    public uint mOpenFlag;
    public string strql = "";                              // event and quest, as the server wants to hear them
    /// <summary>
    /// The loader leaves both lists null, so they need a check before use.
    /// </summary>
    public List<uint>? mParams;
    public List<string>? mParamStrs;
}
