/*
 * Compares packed messages with written-out hex and reads such hex back into messages. The first
 * tests cover ByteBuffer, on which the layouts rest: low byte first, texts in fields of fixed
 * width. Hex packs a message and returns its bytes, and Read unpacks one from hex, with spaces
 * allowed for legibility. A message starts with ten bytes: the command, four bytes, the parameter
 * and a time of four bytes.
 */
using Orvelund.Net;
using Xunit;
using static Orvelund.Net.CRCClientCmd;
using static Orvelund.Net.LoginClientCmd;
using static Orvelund.Net.SelectClientCmd;
using static Orvelund.Net.TimerClientCmd;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>Messages are exactly the bytes that the other side expects.</summary>
public class WireTests
{
    internal static string Hex(stNullClientCmd message) { message.Pack(); return Convert.ToHexString(message.GetDataBytes()!); }
    /// <summary>
    /// TestServer.Hex needs its class name here, because this class's own Hex hides the imported
    /// one.
    /// </summary>
    internal static T Read<T>(string hex) where T : stNullClientCmd, new() { var message = new T(); message.UnPack(TestServer.Hex(hex)); return message; }

    [Fact]
    public void Numbers_travel_with_their_lowest_byte_first_and_texts_fill_their_field()
    {
        var to = new ByteBuffer();
        // 258 is 0x0102 and so travels as 02 01 00 00.
        to.WriteUInt(258);
        to.WriteShort(-2);
        to.WriteLong(-1);
        to.WriteFloat(1);
        to.WriteString("abc", 8);
        // The two letters take six bytes in UTF-8. The refused write must leave nothing behind, as
        // the comparison below shows.
        Assert.Throws<ArgumentException>(() => to.WriteString("灯塔", 5));       // never half a letter
        string all = "02010000 FEFF FFFFFFFFFFFFFFFF 0000803F 6162630000000000";
        Assert.Equal(TestServer.Hex(all), to.ToBytes());

        // A field of five bytes with a zero after "ab", a field of three bytes filled to the end
        // by one letter, and a single last byte.
        var from = new ByteBuffer(TestServer.Hex(all + "6162006364 E781AF 07"));
        Assert.Equal((258u, -2, ulong.MaxValue, 1f, "abc"), (from.ReadUInt(), from.ReadShort(), from.ReadULong(), from.ReadFloat(), from.ReadString(8)));
        Assert.Equal(("ab", "灯"), (from.ReadString(5), from.ReadString(3)));                // what lies behind the end of a text, and one without an end
        // One byte is left and two are wanted: the read throws without moving on, so the 7 can
        // still be read.
        Assert.Throws<ArgumentOutOfRangeException>(() => from.ReadUShort());
        Assert.Throws<ArgumentOutOfRangeException>(() => from.ReadBytes(-1));
        Assert.Equal(7, from.ReadByte());                  // those reads took nothing
        from.Close();
        Assert.Throws<InvalidOperationException>(() => from.ReadByte());
        // A buffer made for writing cannot be read, just as a closed one cannot.
        Assert.Throws<InvalidOperationException>(() => to.ReadByte());
    }

    [Fact]
    public void Wide_numbers_and_bytes_without_a_buffer()
    {
        var to = new ByteBuffer();
        to.WriteDouble(-0.5);
        // The second and third number exceed 32 bits; the narrowing reads keep the low half, which
        // is 7.
        foreach (long v in (long[])[-3, 0x1_0000_0007, 0x1_0000_0007]) to.WriteLong(v);
        var from = new ByteBuffer(to.ToBytes());
        Assert.Equal((-0.5, -3L, 7, 7u), (from.ReadDouble(), from.ReadLong(), from.ReadLongAsInt(), from.ReadULongAsUint()));
        Assert.Null(from.ToBytes());                       // who reads has written nothing

        byte[] field = [1, 2, 3, 4, 5, 6];
        // Writes four bytes in place from index 1 and returns the same array; the 1 before and the
        // 6 behind stay.
        Assert.Same(field, ByteBuffer.UintToBytes(258, field, 1));
        Assert.Equal(TestServer.Hex("01 02010000 06"), field);
        Assert.Equal(258u, ByteBuffer.BytesToUint(field, 1));
        // The 2 is a count: the third source byte is not copied.
        ByteBuffer.ArrayCopy([9, 8, 7], field, 2);
        Assert.Equal(TestServer.Hex("0908"), field[..2]);
        Assert.Equal([0], ByteBuffer.CreateByteArray(1)!);
        Assert.Null(ByteBuffer.CreateByteArray(0));

        var key = new List<byte> { 5 };
        // Replaces the old key 5 with the first two bytes given. The third byte of field below is
        // still the 01 left by UintToBytes.
        NetClient.Client_SetKey(key, [1, 2, 3], 2);
        NetClient.Client_GetKey(key, field, 0);
        Assert.Equal(TestServer.Hex("0102 01"), field[..3]);
    }

    [Fact]
    public void Each_packing_tells_its_own_time()
    {
        uint now = 1000;
        // Asked anew at each Pack, so packing one message twice gives 1000 (E8 03) and then 2000
        // (D0 07), with nothing appended.
        stNullClientCmd.Elapsed = () => now;
        var message = new stPingTimeTimerClientCmd();
        Assert.Equal("0200000000" + "04" + "E8030000", Hex(message));
        now = 2000;
        Assert.Equal("0200000000" + "04" + "D0070000", Hex(message));
    }

    [Fact]
    public void What_a_client_says_on_its_way_in()
    {
        Assert.Equal("01000000000100000000" + "CF070000", Hex(new stUserVerifyVerClientCmd()));
        // The temporary id goes before the user id; the order of the bytes is not that of the
        // initializer.
        Assert.Equal("01000000000500000000" + "09000000" + "07000000" + Text("7", 32) + "0100" + "0200" + "02",
            Hex(new stPasswdLogonClientCmd { mdwUserID = 7, mLoginTempID = 9, mStrName = "7", mZone = 1, mSeq = 2, mAsOrClient = 2 }));
        // The list has an entry, yet a count of zero is sent: the client tells just its version.
        Assert.Equal("01000000001100000000" + "05000000" + "0000", Hex(new stLoginZoneListClientCmd { mVersion = 5, mZoneList = [new()] }));
        Assert.Equal("18000000000300000000" + "02" + "00000000" + Text("", 7) + "00" + Text("", 32), Hex(new stLoginSelectClientCmd { mAsOrClient = 2 }));
        Assert.Equal("18000000000200000000" + Text("Ada", 32) + "01" + "02" + "0300" + "01",
            Hex(new stCreateSelectClientCmd { mStrUserName = "Ada", mProfession = 1, mCharType = 2, mCountry = 3, mSex = 1 }));
        Assert.Equal("02000000000300000000" + "00000000" + "0D00000000000000", Hex(new stUserGameTimeTimerClientCmd { mGameSecTime = 13 }));
        // The money does not travel; the message is its ten leading bytes and nothing more.
        Assert.Equal("01000000000E00000000", Hex(new stReqPlatformPayLoginClientCmd { mMoney = 3 }));
        Assert.Equal(10 + 2 + 4 + 2 + 1024, Hex(new stUserBugCommitClientCmd()).Length / 2);
    }

    [Fact]
    public void What_servers_answer()
    {
        // One zone is 66 bytes: a number of two and two texts of 32.
        string zone = "0700" + Text("Bay", 32) + Text("1.2", 32);
        var list = Read<stLoginZoneListClientCmd>("01 00000000 11 E8030000 05000000 0100" + zone);
        Assert.Equal((17, 1000u, 5u), (list.gsParam, list.dwTimestamp, list.mVersion));
        Assert.Equal((7, "Bay", "1.2"), (list.mZoneList![0].mZoneID, list.mZoneList[0].mZoneName, list.mZoneList[0].mZoneIPAddr));
        Assert.Null(list.GetDataBytes());
        // No zones give null, whereas the list of countries below comes back empty; callers must
        // treat the two differently.
        Assert.Null(Read<stLoginZoneListClientCmd>("01 00000000 11 E8030000 05000000 0000").mZoneList);
        Assert.Throws<ArgumentOutOfRangeException>(() => Read<stLoginZoneListClientCmd>("01 00000000 11 E8030000 05000000 FFFF" + zone));      // promises more than comes

        // The address fills all 64 bytes without a closing zero, and 5C 1E is 0x1E5C, port 7772.
        var way = Read<stServerReturnLoginSuccessClientCmd>("01 00000000 04 00000000 07000000 09000000" + Text(new string('1', 64), 64) + "5C1E 0102030405060708");
        Assert.Equal((7u, 9u, new string('1', 64), 7772), (way.mdwUserID, way.mLoginTempID, way.mStrIP, way.mPort));
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8], way.mKey);

        // Names take 33 bytes here, not 32. After the person come a length of two bytes and as
        // many bytes of data.
        var people = Read<stUserInfoClientCmd>("18 00000000 01 00000000" + "04000000" + Text("Ada", 33) + "010201 0500 0A000000" + Text("Quay", 33) + "0300 04000000" + Text("North", 33) + "0200 AABB");
        var ada = people.mCharInfo[0];
        Assert.Equal((4u, "Ada", 5, 10u, "Quay", 3, 4u, "North"), (ada.mId, ada.mName, ada.mLevel, ada.mMapid, ada.mMapName, ada.mCountry, ada.mBitmask, ada.mCountryName));
        Assert.Equal([0xAA, 0xBB], people.mData);

        Assert.Empty(Read<stCountryInfoClientCmd>("01 00000000 0C 00000000 0000").mCountryinfo);
        Assert.Equal("North", Read<stCountryInfoClientCmd>("01 00000000 0C 00000000 0100 01000000 0101" + Text("North", 32)).mCountryinfo[0].mStrName);
        Assert.Equal(13ul, Read<stGameTimeTimerClientCmd>("02 00000000 01 00000000 0D00000000000000").mGameSecTime);
        // The body stops after one byte; a message cut short must throw rather than be half read.
        Assert.Throws<ArgumentOutOfRangeException>(() => Read<stServerReturnLoginFailedClientCmd>("01 00000000 03 00000000 04"));
    }
}
