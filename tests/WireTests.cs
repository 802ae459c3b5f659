using Orvelund.Net;
using Xunit;
using static Orvelund.Net.LoginClientCmd;

namespace Orvelund.Tests;

/// <summary>Messages are exactly the bytes that the other side expects.</summary>
public class WireTests
{
    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
    static string Hex(stNullClientCmd message) { message.Pack(); return Convert.ToHexString(message.GetDataBytes()!); }

    [Fact]
    public void A_described_message_writes_and_reads_its_fields_in_order()
    {
        Assert.Equal("01000000000100000000CF070000", Hex(new stUserVerifyVerClientCmd()));
        string zone = "0700 " + "426179".PadRight(64, '0') + "312E32".PadRight(64, '0');
        var list = new stLoginZoneListClientCmd();
        list.UnPack(Bytes("01 00000000 11 E8030000 05000000 0100" + zone));
        Assert.Equal((17, 1000u, 5u), (list.gsParam, list.dwTimestamp, list.mVersion));
        Assert.Equal((7, "Bay", "1.2"), (list.mZoneList![0].mZoneID, list.mZoneList[0].mZoneName, list.mZoneList[0].mZoneIPAddr));
        Assert.Null(list.GetDataBytes());

        var none = new stLoginZoneListClientCmd();
        none.UnPack(Bytes("01 00000000 11 E8030000 05000000 0000"));
        Assert.Null(none.mZoneList);
        Assert.Throws<ArgumentOutOfRangeException>(() => none.UnPack(Bytes("01 00000000 11 E8030000 05000000 FFFF" + zone)));      // promises more than comes
    }
}
