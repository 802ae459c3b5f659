using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using Orvelund.Net;

namespace Orvelund.Tests;

/// <summary>
/// A game server on this machine. It speaks from the other side of the wire and writes every byte itself, so that a mistake of the client's writer shows.
/// Messages are hexadecimal: family, key, number, time, then the fields. <see cref="Answers"/> says what follows upon what.
/// </summary>
sealed class TestServer : IDisposable
{
    readonly TcpListener listener = TcpListener.Create(0);               // of both kinds: "localhost" is ::1 on many machines
    readonly Thread thread;
    readonly bool isGate;
    volatile TcpClient? line;
    volatile bool isOver;

    /// <summary>What the client said, whole messages, in their order.</summary>
    public readonly ConcurrentQueue<byte[]> Heard = [];
    /// <summary>By the name of a message, "1/5": what the server does about it, on its own thread.</summary>
    public readonly ConcurrentDictionary<string, Action<byte[]>> Answers = [];
    /// <summary>Gates encipher with this once it is set.</summary>
    public Des? Cipher;
    /// <summary>How often somebody came.</summary>
    public int Visits;

    /// <param name="isGate">gates put messages into packets, login servers do not</param>
    public TestServer(bool isGate = true)
    {
        this.isGate = isGate;
        listener.Start();
        thread = new Thread(Serve) { IsBackground = true };
        thread.Start();
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    void Serve()
    {
        while (!isOver)
        {
            try
            {
                line = listener.AcceptTcpClient();
                Interlocked.Increment(ref Visits);
                using var stream = line.GetStream();
                while (Listen(stream) is { } message)
                {
                    Heard.Enqueue(message);
                    if (Answers.TryGetValue($"{message[0]}/{message[5]}", out var answer)) answer(message);
                }
            }
            catch (Exception e) when (e is IOException or SocketException or InvalidOperationException) { }      // the client has hung up, or the test did
        }
    }

    byte[]? Listen(NetworkStream stream)
    {
        var word = new byte[4];
        if (stream.ReadAtLeast(word, 4, throwOnEndOfStream: false) < 4) return null;
        uint head = BinaryPrimitives.ReadUInt32LittleEndian(word);
        var body = new byte[head & 0xFFFFFF];
        stream.ReadExactly(body);
        if (head >> 31 == 1) Cipher?.decrypt(body, 0, body.Length);
        if ((head >> 30 & 1) == 0) return body;
        var message = new MemoryStream();
        new ZLibStream(new MemoryStream(body), CompressionMode.Decompress).CopyTo(message);
        return message.ToArray();
    }

    /// <summary>All messages in one packet.</summary>
    public void Say(params string[] messages) => SayRaw(isGate ? Packet([.. messages.SelectMany(m => Message(Hex(m)))], Cipher) : [.. messages.SelectMany(m => Message(Hex(m), own: 4))]);
    public void SayRaw(byte[] bytes) => line!.GetStream().Write(bytes);
    public void HangUp() => line!.Close();

    public static byte[] Hex(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
    public static string Number(uint number) => Convert.ToHexString(BitConverter.GetBytes(number));
    /// <summary>A text in its field.</summary>
    public static string Text(string text, int wide) => Convert.ToHexString(System.Text.Encoding.UTF8.GetBytes(text)).PadRight(wide * 2, '0');

    /// <param name="own">a login server counts the length itself too</param>
    public static byte[] Message(byte[] message, int own = 0, bool zip = false)
    {
        var body = message;
        if (zip)
        {
            var packed = new MemoryStream();
            using (var stream = new ZLibStream(packed, CompressionMode.Compress)) stream.Write(message);
            body = packed.ToArray();
        }
        return [.. BitConverter.GetBytes((uint)(body.Length + own) | (zip ? 1u << 30 : 0)), .. body];
    }

    public static byte[] Packet(byte[] content, Des? cipher = null)
    {
        if (cipher == null) return [.. BitConverter.GetBytes(content.Length), .. content];
        var blocks = new byte[(content.Length + 7) / 8 * 8];
        content.CopyTo(blocks, 0);
        cipher.encrypt(blocks, 0, blocks.Length);
        return [.. BitConverter.GetBytes((uint)blocks.Length | 1u << 31), .. blocks];
    }

    public void Dispose()
    {
        isOver = true;
        listener.Stop();
        line?.Close();
        thread.Join(5000);
    }
}
