using Orvelund.Engine;

namespace Orvelund.Window;

/// <summary>The way to real servers.</summary>
public static class Http
{
    static readonly HttpClient client = new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(15) }) { Timeout = Timeout.InfiniteTimeSpan };       // a large file may take its time

    public static async Task<byte[]> Ask(Request request)
    {
        using var question = new HttpRequestMessage(request.Form == null ? HttpMethod.Get : HttpMethod.Post, request.Address);
        if (request.Form != null) question.Content = new FormUrlEncodedContent(request.Form);
        using var answer = await client.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, request.End);
        answer.EnsureSuccessStatusCode();
        using var body = await answer.Content.ReadAsStreamAsync(request.End);
        using var all = new MemoryStream();
        var piece = new byte[64 << 10];
        for (int count; (count = await body.ReadAsync(piece, request.End)) > 0; request.Received = all.Length) all.Write(piece, 0, count);
        return all.ToArray();
    }
}
