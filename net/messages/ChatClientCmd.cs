/*
 * Describes the messages for chat, teams and channels, and the numbers that classify a chat line.
 * A message class passes its number to stChatClientCmd, which adds the family number
 * CHAT_CLIENT_CMD. The classes are plain field lists except stChannelChatClientCmd, which packs
 * and unpacks by hand because its order differs by direction and its text has a length in front. A
 * stYuYanBaoVarsClientCmd can hand its type bytes to such a chat line through CopyData. The enums
 * at the end name numbers, while the message fields are plain integers, so comparing them takes a
 * cast.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

/// <summary>Family 14: what is said, and who plays together.</summary>
public static class ChatClientCmd
{
    public sealed class stGetItemList { public uint mId, mNum; }
    public sealed class stTeamMemberData;
    public sealed class stTeamMemberPositionClientCmd;

    /// <summary>
    /// Passes the family number and the message number on to stNullClientCmd. The 0 used when no
    /// number is given belongs to no message declared here.
    /// </summary>
    public class stChatClientCmd(byte number = 0) : stNullClientCmd(CHAT_CLIENT_CMD, number);

    public const byte ALL_CHAT_USERCMD_CLIENT = 1;
    /// <summary>A line that somebody says.</summary>
    [Received]
    public sealed class stChannelChatClientCmd() : stChatClientCmd(ALL_CHAT_USERCMD_CLIENT)
    {
        /// <summary>
        /// The second byte starts at 1, which is INFO_TYPE_SYS in enumSysInfoType; mdwType starts
        /// at 0, which enumChatType does not name, so a sender has to set it.
        /// </summary>
        public byte mdwType, mdwSysInfoType = 1;
        public uint mdwFromID, mdwToID, mdwChatTime;
        /// <summary>
        /// The size has to agree with the one PackData gives to WriteString, since that method does
        /// not look at this attribute.
        /// </summary>
        [Wide(NAME_SIZE_MAX)] public string mStrName = "";
        /// <summary>
        /// The declared order is the incoming one, which base.UnPackData follows. The picture must
        /// therefore stay ahead of mSex here, although PackData writes it later.
        /// </summary>
        public stUserHead mPicID = new();
        public byte mSex;
        public uint mCurScore;
        public byte mCurgrade, mViplevel;
        /// <summary>
        /// Left out of the base pass and read by UnPackData itself, because its size is not fixed
        /// but stands in the buffer just ahead of the text.
        /// </summary>
        [Held] public string mStrChat = "";

        public override void UnPackData(ByteBuffer buffer)
        {
            // Must run first: it moves the buffer past the fields above, and only then does the
            // next read hit the length of the text.
            base.UnPackData(buffer);
            // The inner ReadShort runs first and gives the number of UTF-8 bytes, not of
            // characters: "né" is 2 characters but 3 bytes.
            mStrChat = ByteBuffer.Utf8BytesToString(buffer.ReadBytes(buffer.ReadShort()));
        }

        // What is sent has the picture behind the score, what comes has it before the sex.
        public override void PackData(ByteBuffer buffer)
        {
            // base.PackData is not called, as it would follow the declared order. A field added to
            // this class must therefore also be written here by hand, at the place the receiver
            // expects it.
            buffer.WriteByte(mdwType);
            buffer.WriteByte(mdwSysInfoType);
            // Writes three uints, 12 bytes, in the order sender, receiver, time; the order inside
            // the brackets is the order in the buffer.
            foreach (uint v in (uint[])[mdwFromID, mdwToID, mdwChatTime]) buffer.WriteUInt(v);
            buffer.WriteString(mStrName, NAME_SIZE_MAX);
            buffer.WriteByte(mSex);
            buffer.WriteUInt(mCurScore);
            // The picture writes its own fields, so a change to stUserHead.PackData also changes
            // this message.
            mPicID.PackData(buffer);
            buffer.WriteByte(mCurgrade);
            buffer.WriteByte(mViplevel);
            // Encoded before anything is written about it, because the length that goes first is
            // the length in bytes.
            var line = ByteBuffer.Utf8StrToBytes(mStrChat);
            // The length has to fit a signed short. With checked, more than 32767 bytes throws an
            // OverflowException; without it, 40000 would be written as -25536. A text of 10922
            // three-byte characters makes 32766 bytes and still fits, one more does not. When it
            // throws, the fields before it are already in the buffer.
            buffer.WriteShort(checked((short)line.Length));
            buffer.WriteBytes(line);
        }

        /// <summary>
        /// Lets a language-table message be handled as a chat line. The table number mYuyanbao and
        /// the values in mVarvalue are not turned into text here, so the caller still has to fill
        /// mStrChat.
        /// </summary>
        public void CopyData(stYuYanBaoVarsClientCmd other)
        {
            CopyNullData(other);
            (mdwType, mdwSysInfoType) = (other.mdwType, other.mdwSysInfoType);
        }
    }

    public const byte REMOVE_TEAM_USERCMD_CLIENT = 2, ADD_TEAMMEMBER_USERCMD_CLIENT = 3, REMOVE_TEAMMEMBER_USERCMD_CLIENT = 4;
    public sealed class stRemoveTeamClientCmd() : stChatClientCmd(REMOVE_TEAM_USERCMD_CLIENT);
    public sealed class stAddTeamMemberClientCmd() : stChatClientCmd(ADD_TEAMMEMBER_USERCMD_CLIENT);
    public sealed class stRemoveTeamMemberClientCmd() : stChatClientCmd(REMOVE_TEAMMEMBER_USERCMD_CLIENT) { public uint dwTeamID, userid; }

    public const byte REQUEST_TEAM_USERCMD_CLIENT = 5;
    public sealed class stRequestTeamClientCmd() : stChatClientCmd(REQUEST_TEAM_USERCMD_CLIENT);

    public const byte ANSWER_TEAM_USERCMD_CLIENT = 6;
    public sealed class stAnswerTeamClientCmd() : stChatClientCmd(ANSWER_TEAM_USERCMD_CLIENT)
    {
        public uint dwRequestUserID, dwAnswerUserID;
        /// <summary>
        /// The two bytes start differently, byAgree at 0 and applyOrInvite at 1, so a message made
        /// for the other applyOrInvite case must set that field explicitly.
        /// </summary>
        public byte byAgree, applyOrInvite = 1;
    }

    public const byte CREATE_CHANNEL_USERCMD_CLIENT = 7;
    public sealed class stCreateChannelClientCmd() : stChatClientCmd(CREATE_CHANNEL_USERCMD_CLIENT)
    {
        public uint dwChannelID, dwClientID;
        public string name = "", name2 = "";
    }

    public const byte INVITE_CHANNEL_USERCMD_CLIENT = 8;
    public sealed class stInvite_ChannelClientCmd() : stChatClientCmd(INVITE_CHANNEL_USERCMD_CLIENT)
    {
        public uint dwChannelID;
        public string name = "";
        public uint dwCharType;
    }

    public const byte JOIN_CHANNEL_USERCMD_CLIENT = 9;
    public sealed class stJoin_ChannelClientCmd() : stChatClientCmd(JOIN_CHANNEL_USERCMD_CLIENT)
    {
        public uint dwChannelID;
        public string name = "";
    }

    public const byte LEAVE_CHANNEL_USERCMD_CLIENT = 10, REQUEST_TEAMMEMBER_POSITION_CLIENT = 11, RETURN_TEAMMEMBER_POSITION_CLIENT = 11;
    public sealed class stLeave_ChannelClientCmd() : stChatClientCmd(LEAVE_CHANNEL_USERCMD_CLIENT);
    public sealed class stRequestTeamMemberPositionClientCmd() : stChatClientCmd(REQUEST_TEAMMEMBER_POSITION_CLIENT);
    public sealed class stReturnTeamMemberPositionClientCmd() : stChatClientCmd(RETURN_TEAMMEMBER_POSITION_CLIENT);

    public const byte QUESTION_OBJECT_CLIENT = 12, RETURN_QUESTION_OBJECT_CLINET = 13, TEAMMEMBER_OFFLINE_CLIENT = 14;
    public sealed class stQuestionObjectClientCmd() : stChatClientCmd(QUESTION_OBJECT_CLIENT);
    public sealed class stReturnQuestionObjectClientCmd() : stChatClientCmd(RETURN_QUESTION_OBJECT_CLINET);
    public sealed class stTeamMemberOfflineClientCmd() : stChatClientCmd(TEAMMEMBER_OFFLINE_CLIENT);

    public const byte AUTO_REPLY_CLIENT = 15, GET_ITEM_LIST_CLIENT = 16;
    public sealed class stAutoReplyClientCmd() : stChatClientCmd(AUTO_REPLY_CLIENT);
    public sealed class stGetItemListClientCmd() : stChatClientCmd(GET_ITEM_LIST_CLIENT);

    public const byte FRESH_TEAMMEMBER_CLIENT = 19;
    public sealed class stFreshTeamMemberClientCmd() : stChatClientCmd(FRESH_TEAMMEMBER_CLIENT)
    {
        public uint userid, dwMaxHealth, dwHealth, curCard, cardLevel;
        /// <summary>
        /// dwMaxMp and dwMp are ushort in spite of the prefix they share with the uint health
        /// fields, so they end at 65535.
        /// </summary>
        public ushort level, dwMaxMp, dwMp;
    }

    public const byte DIRTY_USER_CLIENT = 20;
    public sealed class stDirtyUserClientCmd() : stChatClientCmd(DIRTY_USER_CLIENT) { public byte type; }

    public const byte REQUEST_COUNTRY_HELP_CLIENT = 23;
    [Sent, Received]
    public sealed class stRequestCountryHelpClientCmd() : stChatClientCmd(REQUEST_COUNTRY_HELP_CLIENT)
    {
        /// <summary>
        /// The size NAME_SIZE_MAX is part of the layout: mX and mY come after the name, so another
        /// size would move them.
        /// </summary>
        [Wide(NAME_SIZE_MAX)] public string mMapName = "";
        public ushort mX, mY;
    }

    public const byte KILL_FOREIGNER_CLIENT = 24;
    public sealed class stKillForeignerClientCmd() : stChatClientCmd(KILL_FOREIGNER_CLIENT);

    public const byte REFRESH_BOSS_CLIENT = 25;
    [Sent, Received]
    public sealed class stRefreshBossClientCmd() : stChatClientCmd(REFRESH_BOSS_CLIENT)
    {
        public uint mNpcid;
        public byte mCountry;
        [Wide(NAME_SIZE_MAX)] public string mMapName = "";
        /// <summary>
        /// A byte, so 255 is the largest time that can be carried.
        /// </summary>
        public byte mTime;
    }

    public const byte KILL_BOSS_CLIENT = 26, REQUEST_CHANGE_TEAM_LEADER_CLIENT = 27, SET_AUTOINTOTEAM_CLIENT = 28, RANDOM_SPEAK_CLIENT = 29;
    public sealed class stKillBossClientCmd() : stChatClientCmd(KILL_BOSS_CLIENT);
    public sealed class stRequestChangeTeamLeaderClientCmd() : stChatClientCmd(REQUEST_CHANGE_TEAM_LEADER_CLIENT) { public uint newLeaderUserID; }
    /// <summary>
    /// Starts at 1, so a new message switches the setting on unless the caller writes 0.
    /// </summary>
    public sealed class stSetAutoIntoTeamClientCmd() : stChatClientCmd(SET_AUTOINTOTEAM_CLIENT) { public byte autoIntoTeam = 1; }
    public sealed class stRandomSpeakTeamClientCmd() : stChatClientCmd(RANDOM_SPEAK_CLIENT);

    public const byte REQUESTBRIEFUSERINFO_CLIENT = 30, RETURNBRIEFUSERINFO_CLIENT = 31, REQUESTUNIONINFO_CLIENT = 32;
    public sealed class stRequestBriefUserInfoClientCmd() : stChatClientCmd(REQUESTBRIEFUSERINFO_CLIENT) { public uint mytempid, tempid; }
    public sealed class stReturnBriefUserInfoClientCmd() : stChatClientCmd(RETURNBRIEFUSERINFO_CLIENT);
    public sealed class stRequestUnionInfoClientCmd() : stChatClientCmd(REQUESTUNIONINFO_CLIENT) { public uint unionid; }

    public const byte RETURNUNIONINFO_CLIENT = 33, CREATENEWTEAM_CLIENT = 34, TEAMMEMBER_ONLINE_CLIENT = 35, SERVER_COUNT_DOWN_CLIENT = 36;
    public sealed class stReturnUnionInfoClientCmd() : stChatClientCmd(RETURNUNIONINFO_CLIENT);
    public sealed class stCreateNewTeamClientCmd() : stChatClientCmd(CREATENEWTEAM_CLIENT);
    public sealed class stTeamMemberOnlineClientCmd() : stChatClientCmd(TEAMMEMBER_ONLINE_CLIENT) { public uint userid; }
    /// <summary>
    /// content may be null and starts that way, unlike the counted lists that start as [], so test
    /// it before walking it.
    /// </summary>
    public sealed class stServerCountDownClientCmd() : stChatClientCmd(SERVER_COUNT_DOWN_CLIENT) { public uint delay; public string[]? content; }

    public const byte YUYANBAO_VARS_CLIENT = 37;
    /// <summary>A line of the language table with what fills its gaps.</summary>
    [Received]
    public sealed class stYuYanBaoVarsClientCmd() : stChatClientCmd(YUYANBAO_VARS_CLIENT)
    {
        /// <summary>
        /// The same types as in stChannelChatClientCmd, so CopyData there needs no casts. The
        /// second byte starts at 0 here, not 1, and CopyData overwrites the 1 with whatever this
        /// message holds.
        /// </summary>
        public byte mdwType, mdwSysInfoType;
        public ushort mYuyanbao;
        public byte mCount;
        /// <summary>
        /// The two attributes work together: Counted takes the number of strings from mCount, Wide
        /// gives the size of a single string. As mCount is a byte, there can be at most 255 values.
        /// </summary>
        [Counted(nameof(mCount)), Wide(NAME_SIZE_MAX)] public string[] mVarvalue = [];
    }

    public const byte TEAM_SHORTCUT_CMD_CLIENT = 38;
    [Sent, Received]
    public sealed class stTeamShortcutCmdClientCmd() : stChatClientCmd(TEAM_SHORTCUT_CMD_CLIENT)
    {
        public byte enumType;
        public uint tempId;
    }

    public const byte MESSAGE_NOTICE_CLIENT = 50;
    [Received]
    public sealed class stMessageNoticeClientCmd() : stChatClientCmd(MESSAGE_NOTICE_CLIENT)
    {
        public byte src;
        /// <summary>
        /// Signed, and placed between two single bytes, so the fields are not aligned to even
        /// offsets when written one after another.
        /// </summary>
        public short type;
        public byte operation;
        /// <summary>
        /// Three slots are there whatever the type is; those left alone stay 0, so a 0 does not
        /// show whether a value was given.
        /// </summary>
        public uint[] param = new uint[3];
    }

    public enum enumChatType
    {
        /// <summary>
        /// Counting starts at 1, so a zeroed type byte matches no name. The other members count on
        /// from there, and a name put in the middle would shift the later ones away from the
        /// numbers the other end uses.
        /// </summary>
        CHAT_TYPE_PRIVATE = 1, CHAT_TYPE_NINE, CHAT_TYPE_TEAM, CHAT_TYPE_FRIEND, CHAT_TYPE_GM, CHAT_TYPE_SYSTEM, CHAT_TYPE_UNION,
        /// <summary>
        /// Goes on from CHAT_TYPE_POP = 8 to CHAT_TYPE_COPY = 13; CHAT_TYPE_MAX is 14, one past the
        /// last kind, and serves as a bound.
        /// </summary>
        CHAT_TYPE_POP, CHAT_TYPE_COUNTRY, CHAT_TYPE_NPC, CHAT_TYPE_WORLD, CHAT_TYPE_COLORWORLD, CHAT_TYPE_COPY, CHAT_TYPE_MAX
    }

    public enum enumSysInfoType
    {
        /// <summary>
        /// Runs from 1 to INFO_TYPE_MIDDLE = 8, with INFO_TYPE_MAX = 9 as the bound. INFO_TYPE_SYS
        /// is the value a new stChannelChatClientCmd starts with.
        /// </summary>
        INFO_TYPE_SYS = 1, INFO_TYPE_GAME, INFO_TYPE_FAIL, INFO_TYPE_MSG, INFO_TYPE_KING, INFO_TYPE_SCROLL, INFO_TYPE_LAREN,
        INFO_TYPE_MIDDLE, INFO_TYPE_MAX
    }

    /// <summary>
    /// The values run from 1 to SPEAKFAST = 5. 0 has no name here, so a default ChatError is not
    /// one of these errors.
    /// </summary>
    public enum ChatError { FORBIDTALK = 1, LEVELNOENOUGH, LEVELLESS15, TIMEDELAY20, SPEAKFAST }
}
