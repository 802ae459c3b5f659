/*
 * Turns raw messages from a server into calls on the game systems they concern. NetSystem hands
 * the bytes to HandleCommond, which looks up family and number in the table and runs the entry
 * found there. Entries made with On unpack the bytes into a message object and pass it to a
 * handler; those made with Reads unpack it and do no more. Handlers reach the systems through
 * their Instance only when a message arrives, so the table itself holds no system.
 */
using Orvelund.Net;
using static Orvelund.Net.ChatClientCmd;
using static Orvelund.Net.CopyClientCmd;
using static Orvelund.Net.LoginClientCmd;
using static Orvelund.Net.MailAuctionClientCmd;
using static Orvelund.Net.MapScreenClientCmd;
using static Orvelund.Net.MoveUserCmd;
using static Orvelund.Net.PropertyClientCmd;
using static Orvelund.Net.QuestClientCmd;
using static Orvelund.Net.SelectClientCmd;
using static Orvelund.Net.SkillUpClientCmd;
using static Orvelund.Net.TimerClientCmd;
using static Orvelund.Net.TradeClientCmd;
using static Orvelund.Net.UserDataClientCmd;
using static Orvelund.Net.UserMagicClientCmd;

namespace Orvelund.Game;

/// <summary>What the messages of a server mean to the game. Those that are not in the table mean nothing.</summary>
public static class NetCmdHandle
{
    /// <summary>
    /// Each pair of family and number may stand here once: a second entry with the same key makes
    /// the constructor throw, and no message could be handled after that. A login success counts
    /// only while packets are off, because ConnectGateServer turns them on; repeated on the gate's
    /// line it therefore starts no second connection. The entry for number 255 is built by hand: it
    /// ignores the body and only asks for the quests.
    /// </summary>
    static readonly Dictionary<(byte Family, byte Number), Action<byte[]>> table = new(
    [
        // 1: how a player comes in
        On<stServerReturnLoginFailedClientCmd>(cmd => SDKManager.Instance.GetCurUseSDK().OnGateLoginRes(cmd)),
        // a line that knows packets leads to a gate already
        On<stServerReturnLoginSuccessClientCmd>(cmd => { if (!NetSystem.Instance.IsPackMsg()) NetAutoConnect.Instance.ConnectGateServer(cmd); }),
        On<stLoginZoneListClientCmd>(cmd => UIGameLoginSystem.Instance.HandleZoneListCmd(cmd)),

        // 2: the time
        On<stGameTimeTimerClientCmd>(cmd => TimeSystem.Instance.SetServerGameTime((uint)cmd.mGameSecTime)),
        Reads<stZeroTimerClientCmd>(),

        // 3: the player
        Reads<stSetTiliDataClientCmd>(),
        On<stRoleRenameClientCmd>(cmd => { if (cmd.ret == 1) EventDispatcher.TriggerEvent(EventEnum.MainUserDataChaged); }),
        Reads<stMapScreenSizeDataClientCmd>(),
        On<stUserPlatformDataClientCmd>(cmd => OpenFunctionSystem.Instance.HandlerOpenFuncCmd(cmd)),
        On<stUserEquipStrengthenClientCmd>(cmd => EquipSystem.Instance.ParseEquipStrengthenClientCmd(cmd)),
        new((DefineClientCmd.DATA_CLIENT_CMD, 255), _ => NetSystem.Instance.SendCmd(new stReqQuestInfoQuestClientCmd())),

        // 4: what the player owns
        Reads<stRemoveObjectPropertyClientCmd>(),
        Reads<stRefCountObjectPropertyClientCmd>(),
        Reads<stWearEquipPropertyClientCmd>(),
        Reads<stAddUserSkillPropertyClientCmd>(),
        Reads<stSelectReturnStatesPropertyClientCmd>(),
        Reads<stAddObjectMPropertyClientCmd>(),
        Reads<stAddObjectListMPropertyClientCmd>(),

        // 5: what a map shows
        On<stAddMapObjectMapScreenClientCmd>(cmd => InitObjectSystem.Instance.HandleAddInitObjectCmd(cmd)),
        On<stRemoveMapObjectMapScreenUserCmd>(cmd => InitObjectSystem.Instance.HandleRemoveInitObjectCmd(cmd)),
        On<stUpdateMapObjectMapScreenClientCmd>(cmd => InitObjectSystem.Instance.HandleUpdatenitObjectCmd(cmd)),
        Reads<stMapDataMapScreenMobileClientCmd>(),
        On<stBatchRemoveSceneObjMapScreenClientCmd>(cmd => InitObjectSystem.Instance.HandleBatchRemoveInitObjectCmd(cmd)),
        Reads<stSetStateMapScreenClientCmd>(),
        Reads<stClearStateMapScreenClientCmd>(),
        Reads<stAddUserAndPosMapScreenStateMobileClientCmd>(),
        Reads<stChangeMapUserPosMapScreenClientCmd>(),
        Reads<stUserChangeAttributeMapScreenClientCmd>(),
        On<stAddMapZoneDynClientCmd>(cmd => InitObjectSystem.Instance.HandleAddTrapObjCmd(cmd)),
        On<stRemoveMapZoneDynClientCmd>(cmd => InitObjectSystem.Instance.HandleRemoveTrapObjectCmd(cmd)),
        On<stUpdateZoneDynClientCmd>(cmd => InitObjectSystem.Instance.HandleUpdateTrapObjectCmd(cmd)),
        Reads<stNpcEventExecClientCmd>(),
        Reads<stNpcEventFinishClientCmd>(),
        Reads<stCaveDataStatClientCmd>(),

        // 6: who walks where
        Reads<stUserMoveMoveClientCmd>(),
        Reads<stCollideMoveClientCmd>(),
        Reads<stNpcMoveMoveClientCmd>(),
        Reads<stChangeStateMoveClientCmd>(),

        // 8: better skills
        Reads<stSendSkillupS2CCmd>(),
        Reads<stUpgradeSkillupRetS2CCmd>(),

        // 14: what is said
        On<stChannelChatClientCmd>(_Hear),
        Reads<stRefreshBossClientCmd>(),
        On<stMessageNoticeClientCmd>(cmd => ChatSystem.Instance.HandleMessageNoticeData(cmd)),

        // 17: awards and trade
        On<stGiveAwardTradeClientCmd>(_ => EventDispatcher.TriggerEvent(EventEnum.EventAvaliableAwardChanged)),
        Reads<stAwardListTradeClientCmd>(),
        Reads<stBoxListTradeClientCmd>(),
        Reads<stGetQuestAwardClientCmd>(),
        On<stQuestAwardListClientCmd>(_ => EventDispatcher.TriggerEvent(EventEnum.TaskDataChanged)),
        Reads<stMobileVisitNpcTradeClientCmd>(),

        // 18: fights
        Reads<stMagicBossClientCmd>(),
        Reads<stRTMagicClientCmd>(),
        Reads<stBackOffMagicClientCmd>(),
        Reads<stObtainExpClientCmd>(),
        Reads<stNpcDeathClientCmd>(),
        Reads<stObjectHpMpPopClientCmd>(),
        Reads<stRTMagicPosClientCmd>(),
        Reads<stExploitClientCmd>(),
        Reads<stBuyTiliClientCmd>(),
        Reads<stMagicStartClientCmd>(),
        Reads<stFightTankChassisHPClient>(),
        Reads<stFightAttrClient>(),
        Reads<stUserSkillCDClient>(),
        Reads<stDelSkillOBjClientCmd>(),
        Reads<stFightAttrNineClient>(),
        Reads<stDelCdMagicClientCmd>(),
        Reads<stMagicEndClientCmd>(),
        Reads<stAttackMagicEndClientCmd>(),

        // 23: tasks
        On<stQuestVarsClientCmd>(cmd => TaskSystem.Instance.HandlerUpdateTaskVarChangeCmd(cmd)),
        On<stQuestListClientCmd>(cmd => TaskSystem.Instance.HanderTaskListCmd(cmd)),

        // 24: which character
        On<stUserInfoClientCmd>(_EnterWithFirst),
        Reads<stCheckNameSelectClientCmd>(),

        // 35: mail
        Reads<stAddListMailClientCmd>(),
        Reads<stContentMailClientCmd>(),
        Reads<stRemoveItemMailClientCmd>(),
        Reads<stDelMailClientCmd>(),

        // 51: dungeons
        Reads<stIntoCopyClientCmd>(),
        On<stActivityInfoClientCmd>(_ => EventDispatcher.TriggerEvent(EventEnum.TaskDataChanged)),
        Reads<stNpcLostObjectClientCmd>()
    ]);

    /// <summary>A message that is too short for its fields throws, and reaches nobody.</summary>
    static KeyValuePair<(byte, byte), Action<byte[]>> On<T>(Action<T> handle) where T : stNullClientCmd, new()
    {
        // Made only to read its key, so the constructor of T must already have set gsCmd and
        // gsParam.
        var head = new T();
        return new((head.gsCmd, head.gsParam), message =>
        {
            // A new object for each message, so a handler may keep it without the next message
            // writing over its fields.
            var cmd = new T();
            // Nothing here catches what UnPack or the handler throws; it goes up through
            // HandleCommond to the caller.
            cmd.UnPack(message);
            handle(cmd);
        });
    }
    /// <summary>
    /// The fields are still read, so a message that is too short throws here as well, whereas one
    /// that is missing from the table is passed over in silence.
    /// </summary>
    static KeyValuePair<(byte, byte), Action<byte[]>> Reads<T>() where T : stNullClientCmd, new() => On<T>(static _ => { });
    public static void HandleCommond(byte[] message)
    {
        // Bytes 0 and 5 make up the key, so six bytes are the least that can be looked up; a
        // message of five is logged and dropped.
        if (message.Length < 6) { LoggerHelper.Error("消息包数据长度stUserViewChangeClientCmd过小"); return; }
        // The handler runs to its end before this returns, so a login success closes the old line
        // and asks for the gate's within this very call.
        if (table.TryGetValue((message[0], message[5]), out var handle)) handle(message);
    }

    /// <summary>What the server says to everybody runs through the picture; other lines of its own and those to the whole world are kept.</summary>
    static void _Hear(stChannelChatClientCmd line)
    {
        var (kind, about) = ((enumChatType)line.mdwType, (enumSysInfoType)line.mdwSysInfoType);
        // Has to come first: the next branch takes any system line, so a scrolling one would end
        // up in the chat. Lines of other channels fit neither branch and are dropped.
        if (kind == enumChatType.CHAT_TYPE_SYSTEM && about == enumSysInfoType.INFO_TYPE_SCROLL) UIFloatTextSystem.Instance.HandleSysChatCmd(line);
        else if (kind is enumChatType.CHAT_TYPE_SYSTEM or enumChatType.CHAT_TYPE_WORLD) ChatSystem.Instance.HandleChatData(line);
    }

    /// <summary>
    /// Answers the list of characters at once; nothing in it is read, and the select message gets
    /// no field but mAsOrClient.
    /// </summary>
    static void _EnterWithFirst(stUserInfoClientCmd cmd)
    {
        LoggerHelper.Debug("返回角色列表");
        TimeSystem.Instance.ConfirmGameTime();
        NetSystem.Instance.SendCmd(new stLoginSelectClientCmd { mAsOrClient = 2 });
        // Set straight after the request, without waiting for the server's answer.
        GameStateManager.Instance.SetGameState(EGameState.Run);
    }
}
