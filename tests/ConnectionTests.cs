/*
 * Runs NetConnectionTcp against a TestServer on the same machine, with a Listener in place of the
 * game. Bytes arrive on their own while the test waits, but messages reach the Listener only
 * through line.Update, which Until calls again and again. The Listener keeps messages, log lines,
 * and one entry in Lost for each line that failed or broke. The tests cut, flood and starve the
 * line and check these records.
 */
using System.Diagnostics;
using Orvelund.Net;
using Xunit;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>A line to a server that is honest, gone, or lies. The game's frame never waits for it.</summary>
public sealed class ConnectionTests : IDisposable
{
    const string Ping = "02 00000000 04 00000000";
    static readonly byte[] ping = Hex(Ping);

    readonly TestServer server = new();
    readonly Listener game = new();
    readonly NetClient client;
    readonly NetConnectionTcp line;

    public ConnectionTests()
    {
        client = new(game);
        client.SetPackMsg(true);
        line = new(client, game);
    }
    public void Dispose() { line.Disconnect(); server.Dispose(); }

    /// <summary>
    /// Gives up after 20 seconds and shows the log. Done is asked before each Update, so its answer
    /// covers the frame before.
    /// </summary>
    void Until(Func<bool> done)
    {
        for (var watch = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 20, "waited in vain: " + string.Join(" | ", game.Lines));
            line.Update();
        }
    }

    void Connect()
    {
        line.ConnectServer("127.0.0.1", server.Port, null);
        // The client may count as connected before the server has taken the visitor in, so both
        // are awaited.
        Until(() => line.PropNetState == NETSTATE.ns_Connected && server.Visits > 0);
    }
    bool IsOver => line.PropNetState == NETSTATE.ns_DisConnected;

    [Fact]
    public void What_is_said_before_the_line_is_open_goes_out_first()
    {
        server.Answers["2/4"] = _ => server.Say(Ping, Ping);
        server.Cipher = new Des();
        client.SetDesKey(new byte[8]);
        client.IsEncryptSend = true;
        var calls = new List<bool>();
        // Sent before any ConnectServer, this is dropped: the server hears only the two messages
        // sent while connecting.
        line.SendMsg([1]);                                 // to nobody
        line.ConnectServer("localhost", server.Port, calls.Add);
        Assert.Equal((NETSTATE.ns_Connecting, false), (line.PropNetState, line.IsConnected()));
        line.SendMsg(client.GetSendPack([.. ping]));
        line.SendMsg(client.GetSendPack(Hex("02 00000000 06 00000000")));
        Until(() => game.Messages.Count == 2 && server.Heard.Count == 2);
        Assert.Equal([4, 6], server.Heard.Select(message => message[5]));
        Assert.Equal([true], calls);
        line.Disconnect();
        // After a Disconnect of one's own the state stays ns_Connected, so only IsConnected tells
        // that the line is closed.
        Assert.Equal((NETSTATE.ns_Connected, false), (line.PropNetState, line.IsConnected()));
    }

    [Fact]
    public void Messages_are_spread_over_frames_and_wait_for_a_scene()
    {
        Connect();
        server.SayRaw(Packet([.. Enumerable.Repeat(Message(ping), 450).SelectMany(m => m)]));
        // Waits without Update, so that the whole load is queued before the first frame.
        for (int i = 0; i < 1000 && line.m_msgQueue.GetSize() < 450; i++) Thread.Sleep(5);
        var counts = new List<int>();
        for (int i = 0; i < 3; i++) { line.Update(); counts.Add(game.Messages.Count); }
        // One Update hands over at most 200 messages.
        Assert.Equal([200, 400, 450], counts);
        Assert.Equal(450u, client.GetPopCommandCount());
        client.ResetPopCommandCount();
        Assert.Equal(0u, client.GetPopCommandCount());

        game.Handle = message => { if (message[5] == 6) game.IsLoading = true; if (message[5] == 5) throw new InvalidDataException("too short"); };
        server.Say(Ping, "02 00000000 06 00000000", Ping, "02 00000000 05 00000000", Ping);
        // 450 and two more: the message of kind 6 sets IsLoading, and those behind it stay in the
        // queue.
        Until(() => game.Messages.Count == 452);
        game.IsLoading = false;
        line.Update();
        // The ping makes 453 and the broken message 454, as it is recorded before it throws. The
        // last ping waits for the next Update.
        Assert.Equal(454, game.Messages.Count);            // a broken one ends the frame, not the conversation
        line.Update();
        Assert.Equal(455, game.Messages.Count);
        Assert.Single(game.Lines, text => text.StartsWith("except") && text.Contains("2/5"));
    }

    [Fact]
    public void Whoever_is_not_there_is_told_once_and_may_be_tried_again()
    {
        // The port is read while the server lives, and then nobody listens there.
        int port = server.Port;
        server.Dispose();
        var calls = new List<bool>();
        // The first failure calls ConnectServer from inside the callback, so a new try must be
        // possible at that point.
        line.ConnectServer("127.0.0.1", port, isConnected => { calls.Add(isConnected); if (calls.Count == 1) line.ConnectServer("127.0.0.1", port, calls.Add); });
        Until(() => calls.Count == 2);
        Assert.Equal([false, false], calls);
        Assert.True(IsOver);

        line.ConnectServer(new string('x', 300), port, calls.Add);               // no such name
        Until(() => game.Lines.Any(text => text.StartsWith("error DNS")) && line.PropNetState != NETSTATE.ns_Connecting);
        // A name that can't be found ends the try without calling back, yet Lost gets its entry.
        Assert.True(IsOver && calls.Count == 2);
        Assert.Equal([false, false, false], game.Lost);
    }

    [Fact]
    public void A_line_that_is_to_try_again_does()
    {
        Connect();
        // The next Update sees this state and connects anew, which the server counts as a second
        // visit.
        line.PropNetState = NETSTATE.ns_reTry;
        Until(() => line.PropNetState == NETSTATE.ns_Connected && server.Visits == 2);
        Assert.True(line.IsConnected());
    }

    [Fact]
    public void A_line_that_breaks_at_any_byte_delivers_what_was_whole()
    {
        byte[] all = Packet([.. Message(ping), .. Message([.. ping, .. new byte[9]])]);
        for (int n = 0; n <= all.Length; n++)
        {
            game.Messages.Clear();
            int visits = server.Visits;
            line.ConnectServer("127.0.0.1", server.Port, null);
            Until(() => line.PropNetState == NETSTATE.ns_Connected && server.Visits > visits);
            if (n > 0) server.SayRaw(all[..n]);
            server.HangUp();
            Until(() => IsOver);
            // The first message is whole after 18 bytes: 4 for the packet's length, 4 for its own,
            // 10 of ping. The second is whole only with the last byte.
            Assert.Equal(n == all.Length ? 2 : n >= 4 + 4 + ping.Length ? 1 : 0, game.Messages.Count);
            // Lost tells whether the broken line had delivered any message.
            Assert.Equal(game.Messages.Count > 0, game.Lost.Last());             // half a word is none
        }
        Assert.All(game.Lines, text => Assert.StartsWith("debug", text));
    }

    /// <summary>
    /// Lengths come lowest byte first. The first packet promises 16,777,215 bytes, and the message
    /// in the second promises 65,535 where 10 follow. The third has 4 bytes where 16 are due.
    /// </summary>
    public static readonly TheoryData<string, string> Lies = new()
    {
        { "a packet that never ends", "FFFFFF00 0A000000" + Ping },
        { "a message that never ends", "0E000000 FFFF0000" + Ping },
        { "half a block", "10000080 01020304" },
        { "not a word", "" }
    };
    [Theory, MemberData(nameof(Lies))]
    public void Silence_where_more_was_due_ends_the_line(string lie, string bytes)
    {
        line.Patience = 150;
        Connect();
        // This asks for an answer, so in the last case plain silence is enough to end the line.
        line.SendMsg(client.GetSendPack([.. ping]));
        if (bytes != "") server.SayRaw(Hex(bytes));
        Until(() => IsOver);
        Assert.True(game.Lines.Count(text => text.StartsWith("except")) == 1, lie);
        Assert.False(line.IsConnected());
    }

    [Fact]
    public void Silence_between_messages_is_peace()
    {
        line.Patience = 100;
        Connect();
        server.Say(Ping);
        // At least 300 ms of quiet, three times the patience, but with no answer or rest of a
        // message due.
        for (int i = 0; i < 30; i++) { line.Update(); Thread.Sleep(10); }
        Assert.True(line.IsConnected());
    }

    [Fact]
    public void A_flood_makes_the_server_wait_and_not_the_player()
    {
        Connect();
        // Each bomb unpacks to 256 KiB, so 400 of them make 100 MiB.
        byte[] bomb = Packet(Message(new byte[1 << 18], zip: true)), many = Packet([.. Enumerable.Repeat(Message(ping), 10_000).SelectMany(m => m)]);
        // On a thread of its own, because sending blocks once the client stops reading.
        var flood = new Thread(() => { for (int i = 0; i < 400; i++) server.SayRaw(bomb); server.SayRaw(many); });
        flood.Start();
        for (int i = 0; i < 1000 && line.m_msgQueue.GetSize() < 16; i++) Thread.Sleep(5);
        Thread.Sleep(50);
        // Sixteen bombs weigh 4 MiB; around there the line stops taking in more until the game has
        // read some.
        Assert.InRange(line.m_msgQueue.GetWeight(), 4 << 20, 5 << 20);           // 100 MB would like to come in
        var (heard, frame, most) = (0, 0, 0);              // messages, and the bytes that the game has to read in a frame
        game.Handle = message => { heard++; frame += message.Length; game.Messages.Clear(); };
        // Frame holds the bytes handled since the last question, which is one Update. It is set
        // back to 0 here, and the largest is kept.
        Until(() => { (most, frame) = (Math.Max(most, frame), 0); return heard == 10_400; });
        flood.Join();
        // One frame hands over at least a whole bomb and at most the weight of two, however much
        // is waiting.
        Assert.InRange(most, 1 << 18, 1 << 19);
    }
}
