using Orvelund.Engine;
using static Orvelund.Net.ChatClientCmd;

namespace Orvelund.Game;

/// <summary>What other players and the server say: the last lines of each kind, and short notices of what happens to other ships.</summary>
public sealed class ChatSystem : GameSystemBase
{
    public static ChatSystem Instance => App.Current.Single<ChatSystem>();

    public const int MAX_CHAT_NUM = 50;

    readonly List<stChannelChatClientCmd> mAllListData = [], mWorldListData = [], mSystemListData = [];

    // Lines are as their writers wrote them: whoever shows one asks PlainText first.
    public List<stChannelChatClientCmd> LoadAllChatData() => mAllListData;
    public List<stChannelChatClientCmd> LoadWorldChatData() => mWorldListData;
    public List<stChannelChatClientCmd> LoadSystemChatData() => mSystemListData;

    public void HandleChatData(stChannelChatClientCmd line)
    {
        var kind = (enumChatType)line.mdwType;
        if (kind is not (enumChatType.CHAT_TYPE_SYSTEM or enumChatType.CHAT_TYPE_WORLD)) return;
        _Add(mAllListData, line);
        _Add(kind == enumChatType.CHAT_TYPE_SYSTEM ? mSystemListData : mWorldListData, line);
    }
    static void _Add(List<stChannelChatClientCmd> list, stChannelChatClientCmd line)
    {
        if (list.Count >= MAX_CHAT_NUM) list.RemoveAt(0);
        list.Add(line);
    }

    /// <summary>Tells what has happened to another ship. Kinds of news that have no text here are left out.</summary>
    public void HandleMessageNoticeData(stMessageNoticeClientCmd notice)
    {
        if (notice.param is not [var ship, ..]) return;
        string text = (notice.type, notice.operation) switch
        {
            (2, 1) => TableHelper.GetTextByYYBID(3042, ship),
            (2, 2) => TableHelper.GetTextByYYBID(3043, ship),
            (3, 1) => TableHelper.GetTextByYYBID(3044, ship),
            (3, 2) => TableHelper.GetTextByYYBID(3045, ship),
            (5, 1) => TableHelper.GetTextByYYBID(3048, ship),
            (5, 2) => TableHelper.GetTextByYYBID(3049, ship),
            (6, 1) => TableHelper.GetTextByYYBID(3050, ship),
            (6, 2) => TableHelper.GetTextByYYBID(3051, ship),
            _ => ""
        };
        UIFloatTextSystem.AddPopupText(text);
    }
}
