/*
 * Checks the wire format of the messages against a small model of the server. Filled puts values
 * into a message along Wire.Steps, Serve and Served write the received fields as a server would,
 * and the client's UnPack reads those bytes back. Pack gives what the client says itself, which is
 * compared directly where Mirrored finds both directions alike. Messages that read by hand,
 * copies, flags and small calculations are tried with fixed bytes and numbers. The tests draw from
 * one random generator, so the values depend on what was filled before.
 */
using Orvelund.Net;
using Xunit;
using static Orvelund.Net.CardClinetCmd;
using static Orvelund.Net.ChatClientCmd;
using static Orvelund.Net.CopyClientCmd;
using static Orvelund.Net.DevelopmentClinetCmd;
using static Orvelund.Net.ItemClientCmd;
using static Orvelund.Net.MailAuctionClientCmd;
using static Orvelund.Net.MapScreenClientCmd;
using static Orvelund.Net.PaiHangClientCmd;
using static Orvelund.Net.PropertyClientCmd;
using static Orvelund.Net.QuestClientCmd;
using static Orvelund.Net.RelationClientCmd;
using static Orvelund.Net.TradeClientCmd;
using static Orvelund.Net.UnionClientCmd;
using static Orvelund.Net.UserDataClientCmd;
using static Orvelund.Net.UserMagicClientCmd;
using static Orvelund.Tests.TestServer;
using static Orvelund.Tests.WireTests;

namespace Orvelund.Tests;

/// <summary>Every message that there is, as both sides speak it.</summary>
public class FamilyTests
{
    /// <summary>
    /// The fixed seed makes the same order of calls give the same values, so that a failure can be
    /// repeated.
    /// </summary>
    static readonly Random dice = new(1);

    /// <summary>
    /// Gives a value that differs from the default of its type, since a field that was skipped in
    /// reading would otherwise look right. Numbers stay within 1 to 99 and so fit even a signed
    /// byte; an enum gets 1 to 199, whether or not a name exists for it.
    /// </summary>
    static object Some(Type type, int wide)
    {
        if (type == typeof(string)) return new string('x', dice.Next(1, wide + 1));
        if (typeof(WireRecord).IsAssignableFrom(type)) return Filled((WireRecord)Activator.CreateInstance(type)!);
        if (type == typeof(bool)) return true;
        return type.IsEnum ? Enum.ToObject(type, dice.Next(1, 200)) : Convert.ChangeType(dice.Next(1, 100), type);
    }

    /// <summary>Three of everything that is counted, something in every other field.</summary>
    static T Filled<T>(T of) where T : WireRecord
    {
        // The type is asked of the object, not taken from T, because nested records arrive here as
        // plain WireRecord.
        var steps = Wire.Steps(of.GetType());
        foreach (var step in steps)
        {
            var type = step.Field.FieldType;
            // A field that counts another one must agree with it: it gets 3, converted to its own
            // type, and the list that it counts is made with 3 places below. A counted text gets
            // at most 3 characters.
            if (steps.Any(other => other.Count == step.Field)) step.Field.SetValue(of, Convert.ChangeType(3, type));
            else if (!type.IsArray) step.Field.SetValue(of, Some(type, step.Count == null ? step.Wide : 3));
            else
            {
                // A list without a count has a fixed length, which is taken from the array that
                // the constructor has made.
                var list = Array.CreateInstance(type.GetElementType()!, step.Count == null ? ((Array)step.Field.GetValue(of)!).Length : 3);
                Assert.True(list.Length > 0, $"{of.GetType().Name}.{step.Field.Name} is neither counted nor made with its length");
                for (int i = 0; i < list.Length; i++) list.SetValue(Some(type.GetElementType()!, step.Wide), i);
                step.Field.SetValue(of, list);
            }
        }
        return of;
    }

    /// <summary>What a server writes, which is what the client reads.</summary>
    static void Serve(ByteBuffer to, object from)
    {
        // Walks the steps in wire order, leaves out what the client only sends, and goes down into
        // records and lists of records; plain fields are left to Wire.Write. No header is written
        // here.
        foreach (var step in Wire.Steps(from.GetType()))
            if (!step.Received) continue;
            else if (step.Field.GetValue(from) is WireRecord record) Serve(to, record);
            else if (step.Field.GetValue(from) is WireRecord[] list) foreach (var one in list) Serve(to, one);
            else Wire.Write(to, from, step);
    }
    /// <summary>
    /// Puts the ten bytes of the header before the body: command, four zero bytes, parameter, four
    /// zero bytes. The command is therefore at index 0 and the parameter at index 5.
    /// </summary>
    static byte[] Served(stNullClientCmd message)
    {
        var to = new ByteBuffer();
        to.WriteByte(message.gsCmd);
        to.WriteUInt(0);
        to.WriteByte(message.gsParam);
        to.WriteUInt(0);
        Serve(to, message);
        return to.ToBytes()!;
    }

    /// <summary>Nothing that is sent differs from what is read.</summary>
    static bool Mirrored(Type type) => !typeof(WireRecord).IsAssignableFrom(type)
        || Wire.Steps(type).All(step => step.Sent == step.Received && Mirrored(step.Field.FieldType.GetElementType() ?? step.Field.FieldType));

    /// <summary>
    /// Takes each sealed message type of the assembly, so a new message is tested without being
    /// listed here.
    /// </summary>
    [Fact]
    public void Every_message_reads_what_a_server_writes_and_says_its_own_in_the_same_order()
    {
        var numbers = new Dictionary<(byte, byte), string>();
        foreach (var type in typeof(Wire).Assembly.GetTypes().Where(type => type.IsSealed && type.IsSubclassOf(typeof(stNullClientCmd))))
        {
            stNullClientCmd New() => (stNullClientCmd)Activator.CreateInstance(type)!;
            var message = Filled(New());
            // TryAdd fails when a pair of command and parameter is taken already; 14 and 11 is the
            // one pair that may occur again.
            if (!numbers.TryAdd((message.gsCmd, message.gsParam), type.Name)) Assert.Equal((14, 11), (message.gsCmd, message.gsParam));
            message.Pack();
            var said = message.GetDataBytes()!;
            Assert.Equal((message.gsCmd, message.gsParam), (said[0], said[5]));
            if (type.GetMethod("UnPackData")!.DeclaringType != typeof(WireRecord)) continue;         // reads by hand, see below

            var served = Served(message);
            // A fresh message reads the bytes and is served again. Equal bytes mean that the
            // received fields came through; fields that are only sent are not compared here.
            var read = New();
            read.UnPack(served);
            Assert.True(served.SequenceEqual(Served(read)), type.Name);
            // One byte less must end in an exception, which also shows that the reader needs the
            // message up to its last byte.
            Assert.Throws<ArgumentOutOfRangeException>(() => New().UnPack(served[..^1]));
            // Only without one-sided fields, at any depth, can the client's own bytes equal those
            // of the server.
            if (Mirrored(type)) Assert.True(served.SequenceEqual(said), type.Name);
        }
        // Guards the loop itself: if the reflection found too few types, everything above would
        // pass without having tested much.
        Assert.InRange(numbers.Count, 500, 600);
    }

    /// <summary>
    /// The first table counts bodies without a header, as Serve writes them; the second counts
    /// whole messages as the client sends them, so an empty one has 10 bytes.
    /// </summary>
    [Fact]
    public void Messages_are_as_long_as_both_sides_have_agreed()
    {
        (string What, int Bytes, WireRecord Of)[] read =
        [
            ("a card", 69, new stCardInfo()), ("what a card can do", 226, new stCardStateData()), ("an item", 36, new t_MObject()), ("a variable", 160, new Var()),
            ("an activity", 47, new stNewActiveInfo()), ("a mail in the list", 79, new stMailListInfo()), ("a friend", 48, new stRelation()),
            ("two runs of a sweep", 2 + 1 + 1 + 138, new stRetSaoDangCopyClientCmd { num = 2, info = [new(), new()] }),
            ("two opponents", 1 + 2 * (4 + 32 + 2 + 2 + 5 * 69 + 24 + 2 + 4), new stUserPKListClientCmd { num = 2, info = [new(), new()] })
        ];
        // The sums follow the fields: one opponent has 4 + 32 + 2 + 2 + 345 + 24 + 2 + 4 = 415
        // bytes, so two of them with their count have 831.
        foreach (var (what, bytes, of) in read)
        {
            var to = new ByteBuffer();
            Serve(to, Whole(of));
            Assert.True(bytes == to.ToBytes()!.Length, $"{what}: {to.ToBytes()!.Length}");
        }
        (int Bytes, stNullClientCmd Of)[] sent =
        [
            (10, new stDevelopmentClinetCmd()), (10, new stReqApplyListClientCmd()), (10, new stSendMailClientCmd { mText = "lost" }), (10, new stPickUpItemPropertyClientCmd()),
            (10, new stReqUnionNameListClientCmd()), (12, new stCopyFailCopyClientCmd()), (14, new stReqQuestInfoQuestClientCmd()), (14, new stUserVisionListClientCmd { size = 3 }),
            (16, new stPickUpItemPropertyClientCmd { num = 1, info = [7] }), (17, new stVisitNpcTradeClientCmd()), (25, new stBuyObjectNpcTradeUserCmd()),
            (34, new stReqPaiHangClientCmd { num = 5 }), (43, new stActiveCodeTradeClientCmd()), (56, new stAttackMagicClientCmd()), (57, new stRelationStatusClientCmd()),
            (58, new stWearEquipPropertyClientCmd()), (68, new stAttackMagicClientCmd { num = 2, dwTempIDList = [new(), new()] })
        ];
        // Hex gives two characters for a byte, hence the doubling. A vision list without a list
        // has 14 bytes although its size is set to 3: the header and tempid, with no count.
        foreach (var (bytes, of) in sent) Assert.True(bytes * 2 == Hex(of).Length, $"{of.GetType().Name}: {Hex(of).Length / 2}");
    }

    /// <summary>Its lists of records hold records.</summary>
    static WireRecord Whole(WireRecord of)
    {
        // A new array of records holds nulls, which Serve could not walk through. The gaps are
        // filled in place and at every depth; a list that is null itself stays so.
        foreach (var step in Wire.Steps(of.GetType()))
            if (step.Field.GetValue(of) is WireRecord[] list)
                for (int i = 0; i < list.Length; i++) list[i] = Whole(list[i] ?? (WireRecord)Activator.CreateInstance(step.Field.FieldType.GetElementType()!)!);
        return of;
    }

    /// <summary>
    /// These messages have their own reading or writing, so the bytes are spelled out by hand.
    /// Numbers have their lowest byte first: 0100 in two bytes is 1.
    /// </summary>
    [Fact]
    public void Some_messages_tell_in_their_own_way_what_comes()
    {
        // The 04 after the count of one chooses what the entries are: mpd is filled and mnd stays
        // null.
        var map = Read<stMapDataMapScreenMobileClientCmd>("05 00000000 39 00000000 0100 04" + "07000000" + Text("Rex", 32) + "01 09000000" + Text("Ada", 32) + "02");
        Assert.Equal(("Rex", "Ada", 2), (map.mpd![0].name, map.mpd[0].masterName, map.mpd[0].pet_type));
        Assert.Null(map.mnd);
        Assert.Equal(2, Read<stMapDataMapScreenMobileClientCmd>("05 00000000 39 00000000 0200 03").mdih.size);               // things bring nothing more

        // Read and said in different orders: 0405, the picture, comes before the sex when read but
        // after the score when sent. The length before the text counts bytes, so this single
        // character has 3.
        var chat = Read<stChannelChatClientCmd>("0E 00000000 01 00000000 0B 01 01000000 02000000 03000000" + Text("Ada", 32) + "0405 01 09000000 06 07 0300 E781AF");
        Assert.Equal((4, 5, 1, 9u, 6, 7, "灯"), (chat.mPicID.head, chat.mPicID.frame, chat.mSex, chat.mCurScore, chat.mCurgrade, chat.mViplevel, chat.mStrChat));
        Assert.Equal("0E000000000100000000" + "0B01" + "010000000200000003000000" + Text("Ada", 32) + "01" + "09000000" + "0405" + "0607" + "0300E781AF", Hex(chat));
        // The 55 zero bytes stand for the fixed fields before the text; the length that follows
        // promises far more than is there.
        Assert.Throws<ArgumentOutOfRangeException>(() => Read<stChannelChatClientCmd>("0E 00000000 01 00000000" + Text("", 55) + "FFFF"));

        // Item and number come in pairs on the wire but are kept in two arrays, so the fifth pair
        // lands at index 4 of both. The byte 02 already counts as true.
        var mail = Read<stContentMailClientCmd>("23 00000000 08 00000000 01000000" + Text("Hi", 32) + "02" + Text("", 256) + Text("", 9) + string.Concat(Enumerable.Range(1, 5).Select(i => $"0{i}00 0{i}000000")));
        Assert.Equal((true, 5, 5u), (mail.mAccessory, mail.mItem[4], mail.mNum[4]));

        // The zero bytes fill the fields before the count of the list. FFFF as count means no list
        // at all, while 0100 brings one entry, whose id follows twelve bytes later.
        string way = "03 00000000 1C 00000000" + Text("", 8 + 32 + 2 + 32 + 8 + 4 + 6 + 4 + 2);
        Assert.Null(Read<stMapScreenSizeDataClientCmd>(way + "FFFF" + Text("", 12)).npc_list);
        Assert.Equal(9u, Read<stMapScreenSizeDataClientCmd>(way + "0100" + Text("", 12) + "09000000 00000000 00000000 01").npc_list![0].id);
        // Here the count is 0x8000 with four bytes behind it, and that must throw instead of
        // passing for an empty list.
        Assert.Throws<ArgumentOutOfRangeException>(() => Read<stNpcEventFinishClientCmd>("05 00000000 79 00000000 0080 00000000"));

        // The count is taken from the list when writing, since size is not set here; it has two
        // bytes in this message and one in the next.
        Assert.Equal("05000000000A00000000" + "07000000" + "0200" + "0100000002000000", Hex(new stUserVisionListClientCmd { tempid = 7, list = [1, 2] }));
        Assert.Equal("15000000001D00000000" + "02" + "0100000002000000", Hex(new stReqUnionNameListClientCmd { dwUnionID = [1, 2] }));
        Assert.Throws<InvalidOperationException>(() => Hex(new stInteractClientCmd { mNum = 2, mUserid = [1] }));           // promises more than it has
        Assert.Throws<NotSupportedException>(() => Hex(new stMobileFightCardListClientCmd()));                              // empty places in a full team
    }

    /// <summary>
    /// A copy must have its own lists and records, or a change in one message would show up in the
    /// other.
    /// </summary>
    [Fact]
    public void Copies_share_nothing()
    {
        var blow = Filled(new stAttackMagicClientCmd());
        var copy = new stAttackMagicClientCmd();
        copy.CopyData(blow, false);
        // Without the list, the count must be 0 as well; a copied count of 3 would promise entries
        // that are not there.
        Assert.Equal((blow.keeptime, 0), (copy.keeptime, copy.num));
        Assert.Null(copy.dwTempIDList);
        copy.CopyData(blow, true);
        Assert.Equal(Hex(blow), Hex(copy));
        // If both held the same record, this would change both, and their bytes would still be
        // equal.
        copy.dwTempIDList![0].byDirect++;
        Assert.NotEqual(Hex(blow), Hex(copy));
        copy.ClearData();
        Assert.Equal(Hex(new stAttackMagicClientCmd()), Hex(copy));

        var somebody = Filled(new stMapUserMobileDataPos());
        // Filled gives numbers up to 99, so 500 can only be the twin's own value: CopyData leaves
        // mp alone.
        var twin = new stMapUserMobileDataPos { mp = 500 };
        twin.CopyData(somebody);
        Assert.Equal((somebody.username, somebody.gunDirect, 500u), (twin.username, twin.gunDirect, twin.mp));
        Assert.Equal(somebody.tankAttribute, twin.tankAttribute);
        Assert.NotSame(somebody.tankAttribute, twin.tankAttribute);

        // PackData writes a body without a header, so this also works for records that are no
        // messages.
        static string Bytes(WireRecord of) { var to = new ByteBuffer(); of.PackData(to); return Convert.ToHexString(to.ToBytes()!); }
        static void Same<T>(Action<T, T> copyTo) where T : WireRecord, new()
        {
            var (from, into) = (Filled(new T()), new T());
            copyTo(from, into);
            Assert.Equal(Bytes(from), Bytes(into));
        }
        Same<stCardInfo>((from, into) => into.CopyData(from));
        Same<stCardStateData>((from, into) => into.CopyData(from));
        Same<stMapUserSculpt>((from, into) => into.CopyData(from));
        var member = Filled(new stCopyTeamInfo());
        member.ResetData();
        Assert.Equal(Bytes(new stCopyTeamInfo()), Bytes(member));
        var line = new stChannelChatClientCmd { mStrChat = "hello" };
        // Copying from another kind of message takes over its parameter and its two numbers but
        // keeps the text.
        line.CopyData(new stYuYanBaoVarsClientCmd { mdwType = 6, mdwSysInfoType = 5 });
        Assert.Equal((37, 6, 5, "hello"), (line.gsParam, line.mdwType, line.mdwSysInfoType, line.mStrChat));
    }

    [Fact]
    public void Quests_keep_1024_flags_and_know_their_events_by_name()
    {
        var flags = new Var();
        // Flag n is bit n % 8 of byte n / 8: 9 is bit 1 of byte 1, value 2, and 1023 is bit 7 of
        // byte 127, value 128. 1024 lies behind the last byte and is ignored.
        foreach (ushort flag in (ushort[])[0, 9, 1023, 1024]) setAllVar(flags.bvalue, flag);
        Assert.Equal([0, 9, 1023], Enumerable.Range(0, 1100).Where(flag => isSetAllVar(flags.bvalue, (ushort)flag)));
        Assert.Equal((1, 2, 128), (flags.bvalue[0], flags.bvalue[1], flags.bvalue[127]));
        // Names are matched with their case, so "Kill" gives 0 just like an empty name.
        Assert.Equal([eQuestEvent.eQuestEvent_kill, eQuestEvent.eQuestEvent_drop, eQuestEvent.eQuestEvent_timeOver, eQuestEvent.eQuestEvent_quest, 0, 0],
            ((string[])["kill", "drop", "time_over", "quest", "Kill", ""]).Select(eventKeyByName));
    }

    [Fact]
    public void Some_know_what_their_numbers_mean()
    {
        Assert.Equal([2, 3, 5], Enumerable.Range(0, 13).Where(luck => new stRTMagicClientCmd { byLuck = (byte)luck }.IsCri()));
        Assert.Equal([1], Enumerable.Range(0, 3).Where(result => new stPKUserLog { result = (byte)result }.IsWin()));
        // The total is five times the power in 32 bits: 858993459 gives exactly the highest value,
        // and one more wraps round to 4.
        Assert.Equal([uint.MaxValue, 4], ((uint[])[uint.MaxValue / 5, uint.MaxValue / 5 + 1]).Select(power => new stYuanInfo { power = power }.GetTotalPower()));
        // A location that nobody has set answers with the highest values, not with 0.
        Assert.Equal((uint.MaxValue, ushort.MaxValue), (new stObjectLocation().tab(), new stObjectLocation().xpos()));
    }
}
