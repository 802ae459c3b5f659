/*
 * Tests NetClient without a socket, and the Des cipher beneath it. GetSendPack turns a message
 * into a packet whose fourth byte carries the marks for compressed and enciphered, while Receive
 * pushes bytes in and collects the messages that come out. The client keeps unfinished bytes, keys
 * and modes between calls, so the order of steps within a test matters. Message and Packet from
 * TestServer build the other side of the line.
 */
using Orvelund.Net;
using Xunit;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>Messages become the bytes on the line, and whatever comes from there becomes messages or nothing.</summary>
public class FramingTests
{
    readonly Listener listener = new();
    readonly NetClient client;
    public FramingTests() => client = new(listener);

    /// <summary>
    /// Ten bytes of head come before the fields: family, a stamp of four bytes, number and four
    /// zeros. The stamp is 1, 2, 3, 4 so that a test can see the client overwrite it.
    /// </summary>
    static byte[] Head(int family, int number, int fields = 0) => [(byte)family, 1, 2, 3, 4, (byte)number, 0, 0, 0, 0, .. new byte[fields]];

    /// <summary>
    /// Each round takes up data, empties the queue of messages and then reports the round as done.
    /// What is left of a broken-off message waits in the client for the next call.
    /// </summary>
    List<byte[]> Receive(byte[] bytes)
    {
        var messages = new List<byte[]>();
        client.OnRecvData(bytes);
        while (client.DealDataFromNetStream())
        {
            while (client.GetMsgPackFromNetStream() is { } message) messages.Add(message);
            client.OnDealedDataFromNetStream();
        }
        return messages;
    }

    [Theory]
    [InlineData("133457799BBCDFF1", "0123456789ABCDEF", "85E813540F0AB405")]
    [InlineData("0E329232EA6D0D73", "8787878787878787", "0000000000000000")]
    [InlineData("0123456789ABCDEF", "4E6F772069732074", "3FA40E8A984D4815")]
    [InlineData("0101010101010101", "95F8A5E5DD31D900", "8000000000000000")]               // weak keys work like any other
    [InlineData("0000000000000000", "95F8A5E5DD31D900", "8000000000000000")]
    [InlineData("8001010101010101", "0000000000000000", "95A8D72813DAA94D")]
    public void The_cipher_is_the_one_of_the_standard(string key, string plain, string secret)
    {
        var des = new Des();
        // The ninth key byte must make no difference, and the 7 and 8 around the block show that
        // bytes outside it are left alone.
        des.setDes([.. Hex(key), 99]);
        byte[] block = [7, .. Hex(plain), 8];
        des.encrypt(block, 1);
        Assert.Equal([7, .. Hex(secret), 8], block);
        des.decrypt(block, 1);
        Assert.Equal([7, .. Hex(plain), 8], block);
        Assert.Throws<ArgumentOutOfRangeException>(() => des.setDes([1, 2, 3]));
    }

    [Fact]
    public void Packets_that_leave()
    {
        Assert.Equal(Hex("0A000000 18 00000000 04 00000000"), client.GetSendPack(Head(24, 4)));                 // no stamp yet, whatever was there
        // With 26 fields the message has 36 bytes, hex 24, and still goes out as it is. At 37 the
        // mark 0x40 is set, and the body begins with 0x78, the usual first byte of zlib data.
        Assert.Equal(Hex("24000000"), client.GetSendPack(Head(24, 4, 26))[..4]);
        byte[] longer = client.GetSendPack(Head(24, 4, 27));
        Assert.Equal((longer.Length - 4, 0x40, 0x78), (longer[0], longer[3], longer[4]));    // one byte more is compressed

        client.ProtoKeyStep = 0x10;
        client.SetProtoKey(0x100);
        // With a key of 0x100 and a step of 0x10 the stamps are 0x111 and 0x122, low byte first.
        // The three packets sent before the key was set are not in the count of 2.
        Assert.Equal(Hex("0A000000 18 11010000 04 00000000"), client.GetSendPack(Head(24, 4)));
        Assert.Equal(Hex("0A000000 18 22010000 04 00000000"), client.GetSendPack(Head(24, 4)));
        Assert.Equal(2u, client.GetSendPackCount());

        client.ClearAll();
        client.IsEncryptSend = true;
        // Ten bytes are filled up with zeros to 16, two blocks of the cipher, and the length in
        // front includes the filling.
        Assert.Equal(Hex("10000080 18 00000000 04 00000000 000000000000"), client.GetSendPack(Head(24, 4)));         // without a key only the form is kept
        client.SetDesKey(Hex("133457799BBCDFF1"));
        // Eight bytes already fill a block, so nothing is added. Deciphered, bytes 1 to 4 are
        // zero, because the stamp was written before enciphering.
        byte[] secret = client.GetSendPack([.. Hex("0123456789ABCDEF")]);
        Assert.Equal(Hex("08000080"), secret[..4]);
        var des = new Des();
        des.setDes(Hex("133457799BBCDFF1"));
        des.decrypt(secret, 4);
        Assert.Equal(Hex("01 00000000 ABCDEF"), secret[4..]);
    }

    [Fact]
    public void Packets_that_arrive()
    {
        var (first, second, large) = (Head(2, 4), Head(2, 5, 4), Head(5, 20, 5000));
        Assert.Equal([first, second], Receive([.. Message(first, own: 4), .. Message(second, own: 4)]));           // a login server sends messages alone

        client.SetPackMsg(true);
        byte[] both = [.. Message(first), .. Message(large, zip: true), .. Message(second)];
        Assert.Equal([first, large, second], Receive(Packet(both)));
        // The cut at 20 falls into the second message, and an empty packet comes before the rest;
        // neither may lose the bytes that wait.
        Assert.Equal([first, large, second], Receive([.. Packet(both[..20]), .. Packet([]), .. Packet(both[20..])]));

        var des = new Des();
        des.setDes(Hex("133457799BBCDFF1"));
        client.SetDesKey(Hex("133457799BBCDFF1"));
        // Each message has four bytes of length in front, so the two take 28 + more bytes. From 28
        // to 35 the filling of the last block goes through every size from 0 to 7.
        for (int more = 0; more < 8; more++)               // however much of the last block nobody needs
        {
            byte[] other = Head(3, more, more), secret = Packet([.. Message(first), .. Message(other)], des);
            Assert.Equal([first, other, second], Receive([.. secret, .. Packet(Message(second))]));
            Assert.Equal([first, other], secret.Chunk(5).SelectMany(Receive));                // a drop at a time
        }
        Assert.Equal((false, false, false), (client.IsHasPart(), client.IsHasRecvData(), client.IsHasDataNotToMsg()));
        Assert.Empty(Receive(Packet(Message(second)[..^1])));            // its last byte is still on the way
        Assert.Equal((true, true, true), (client.IsHasPart(), client.IsHasRecvData(), client.IsHasDataNotToMsg()));
        Assert.DoesNotContain(listener.Lines, line => line.StartsWith("except"));
    }

    /// <summary>A zero at the end of an enciphered packet fills up its last block, or begins the length of a message of 256 bytes.</summary>
    [Theory]
    [InlineData(10, 15)]
    [InlineData(10, 16)]
    [InlineData(256, 15)]
    [InlineData(256, 16)]
    public void A_zero_between_two_packets_is_taken_for_what_it_is(int size, int cut)
    {
        var des = new Des();
        des.setDes(Hex("133457799BBCDFF1"));
        client.SetDesKey(Hex("133457799BBCDFF1"));
        client.SetPackMsg(true);
        byte[] first = Head(2, 4, 1), second = Head(2, 5, size - 10), both = [.. Message(first), .. Message(second), .. Message(first)];
        // The first message takes 15 bytes. Cut there, a zero fills the block; cut at 16, the last
        // byte is the first of the next length, 10 or 0. For a message of 256 bytes both cuts look
        // the same, so the client can tell them apart only by the packet that follows.
        Assert.Equal([first], Receive(Packet(both[..cut], des)));
        Assert.Equal((size, cut) == (10, 16), client.IsHasPart());           // nobody is blamed for a zero
        Assert.Equal([second, first], Receive(Packet(both[cut..], des)));
    }

    [Fact]
    public void A_message_that_swells_or_is_broken_is_dropped_alone()
    {
        client.SetPackMsg(true);
        var good = Message(Head(2, 4));
        byte[] bomb = Message(new byte[50 << 20], zip: true), broken = Message(Head(2, 5, 100), zip: true);
        broken[8] ^= 0xFF;
        Assert.Single(Receive([.. Packet(broken), .. Packet(good)]));
        Assert.Single(listener.Lines, line => line.StartsWith("except"));
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Single(Receive(Packet([.. bomb, .. good])));
        // The bomb swells to 50 MiB, so staying below 8 MiB shows that it was not unpacked whole.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 8 << 20);
        // One broken message is forgiven, but a long run of them ends in an exception well before
        // the 200th, as the limit on logged lines shows.
        Assert.Throws<InvalidDataException>(() => { for (int i = 0; i < 200; i++) Receive(Packet(broken)); });            // it does not get better
        Assert.InRange(listener.Lines.Count, 2, 110);
    }
}
