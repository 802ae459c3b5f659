using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Orvelund.Engine;
using Orvelund.Window;

namespace Orvelund.Tests;

/// <summary>A web server on this machine: it hands out a folder, and answers forms as a test lays it down.</summary>
sealed class WebServer : IDisposable
{
    readonly HttpListener listener;
    int open;

    public readonly string Address;
    public readonly string Folder = Directory.CreateTempSubdirectory("orvelund-server-").FullName;
    /// <summary>By the last part of an address: what it gives instead of the file. Nothing is "404".</summary>
    public readonly ConcurrentDictionary<string, Func<string, byte[]?>> Answers = [];
    /// <summary>What was asked for, with the fields of its form.</summary>
    public readonly ConcurrentQueue<string> Heard = [];
    /// <summary>The most that were on their way at a time.</summary>
    public int Most;
    public int Delay;                                      // milliseconds that each answer takes

    public WebServer()
    {
        (listener, Address) = Listen();
        _ = Serve();
    }

    /// <summary>On a port that the system names as free. Another process may still be quicker to take it, so it tries again.</summary>
    public static (HttpListener, string) Listen()
    {
        for (var tries = 1; ; tries++)
        {
            using var free = new TcpListener(IPAddress.Loopback, 0);
            free.Start();
            var address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
            free.Stop();
            var listener = new HttpListener { Prefixes = { address } };
            try { listener.Start(); return (listener, address); }
            catch (HttpListenerException) when (tries < 20) { }
        }
    }

    async Task Serve()
    {
        try { while (true) _ = Answer(await listener.GetContextAsync()); }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException) { }
    }

    async Task Answer(HttpListenerContext one)
    {
        Most = Math.Max(Most, Interlocked.Increment(ref open));
        var (path, form) = (one.Request.Url!.AbsolutePath, new StreamReader(one.Request.InputStream).ReadToEnd());
        Heard.Enqueue($"{path[1..]} {WebUtility.UrlDecode(form)}".TrimEnd());
        if (Delay > 0) await Task.Delay(Delay);
        var answer = Answers.TryGetValue(Path.GetFileName(path), out var own) ? own(form) : File.Exists(Folder + path) ? File.ReadAllBytes(Folder + path) : null;
        Interlocked.Decrement(ref open);
        try
        {
            if (answer == null) one.Response.StatusCode = 404; else one.Response.OutputStream.Write(answer);
            one.Response.Close();
        }
        catch (Exception e) when (e is HttpListenerException or IOException) { }         // the game has hung up
    }

    public void Says(string name, string text) => Answers[name] = _ => Encoding.UTF8.GetBytes(text);

    public void Dispose()
    {
        listener.Close();
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>A game without a window that asks real servers. Its folder stays for the next game.</summary>
    public sealed class Guest(string folder) : Host
    {
        public bool Metered;
        public string Page = "";
        public override string SavedFolder => folder;
        public override bool Patient => false;
        public override bool IsMetered => Metered;
        public override void Browse(string page) => Page = page;
        public override Task<byte[]> Ask(Request request) => Http.Ask(request);
        public override Task<int> Ping(string address) => address == "127.0.0.1" ? Task.FromResult(12) : new TaskCompletionSource<int>().Task;
        public override double Next(Input input) { Thread.Sleep(1); return base.Next(input); }
    }
}
