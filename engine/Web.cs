using System.Text;

namespace Orvelund.Engine;

/// <summary>One question to a server, and its answer. A routine can wait for it.</summary>
public sealed class Request : Pending
{
    internal Request(string address, IEnumerable<KeyValuePair<string, string>>? form, Action<Request>? then) =>
        (Address, Form, Then) = (address, form?.ToArray(), then);
    internal readonly Action<Request>? Then;
    internal Task<byte[]> Answer = null!;
    readonly CancellationTokenSource end = new();

    public readonly string Address;
    /// <summary>Goes along as fields of a form; without any the server is only asked for what lies there.</summary>
    public readonly KeyValuePair<string, string>[]? Form;
    public CancellationToken End => end.Token;

    long received;
    /// <summary>Bytes that have arrived so far.</summary>
    public long Received { get => Volatile.Read(ref received); set => Volatile.Write(ref received, value); }
    /// <summary>Empty when all went well, and until the end.</summary>
    public string Error { get; internal set; } = "";
    public byte[] Content { get; internal set; } = [];
    public string Text => Encoding.UTF8.GetString(Content);

    /// <summary>Ends it with an error in one of the next frames.</summary>
    public void Cancel() => end.Cancel();
}

/// <summary>Asks servers while the game runs on. Answers call back in a later frame, each as soon as it is whole.</summary>
public sealed class Web
{
    readonly Host host;
    readonly List<Request> open = [];
    internal Web(Host host) => this.host = host;

    public Request Get(string address, Action<Request>? then = null) => Ask(new(address, null, then));
    public Request Post(string address, IEnumerable<KeyValuePair<string, string>> form, Action<Request>? then = null) => Ask(new(address, form, then));

    Request Ask(Request request)
    {
        request.Answer = Task.Run(() => host.Ask(request));
        if (host.Patient) Task.WaitAny(request.Answer);
        open.Add(request);
        return request;
    }

    internal void Deliver()
    {
        for (int i = 0; i < open.Count; i++)
        {
            if (!open[i].Answer.IsCompleted) continue;
            var request = open[i];
            open.RemoveAt(i--);
            if (request.Answer.IsCompletedSuccessfully) request.Content = request.Answer.Result;
            else request.Error = request.Answer.Exception?.InnerException!.Message ?? "it was called off";
            request.Done = true;
            try { request.Then?.Invoke(request); } catch (Exception e) { Log.Error(e); }
        }
    }

    internal void Close() { foreach (var request in open) request.Cancel(); }
}
