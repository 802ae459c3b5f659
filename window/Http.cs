/*
 * Fetches a request's answer whole, measures how long an address takes to reply, and tells whether
 * the machine is online only by way of a mobile network. Failures reach the caller as exceptions.
 */
using System.Net.NetworkInformation;
using Orvelund.Engine;

namespace Orvelund.Window;

/// <summary>The way to real servers.</summary>
public static class Http
{
    static readonly HttpClient client = new(new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(15) }) { Timeout = Timeout.InfiniteTimeSpan };       // a large file may take its time

    static readonly TimeSpan silence = TimeSpan.FromSeconds(90);         // then nobody is there any more

    public static async Task<byte[]> Ask(Request request)
    {
        using var question = new HttpRequestMessage(request.Form == null ? HttpMethod.Get : HttpMethod.Post, request.Address);
        if (request.Form != null) question.Content = new FormUrlEncodedContent(request.Form);
        using var end = CancellationTokenSource.CreateLinkedTokenSource(request.End);
        // The clock starts anew with each piece that arrives: a file may take ten minutes, but not
        // stay quiet for 90 seconds. The request's own End cancels through the same token.
        end.CancelAfter(silence);
        // Without ResponseHeadersRead the client would buffer the whole body first, and Received
        // would only move at the end.
        using var answer = await client.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, end.Token);
        if (!answer.IsSuccessStatusCode) throw new HttpRequestException($"{(int)answer.StatusCode} {answer.ReasonPhrase}");
        using var body = await answer.Content.ReadAsStreamAsync(end.Token);
        using var all = new MemoryStream();
        var piece = new byte[64 << 10];
        for (int count; (count = await body.ReadAsync(piece, end.Token)) > 0; request.Received = all.Length)
        {
            end.CancelAfter(silence);
            all.Write(piece, 0, count);
        }
        return all.ToArray();
    }

    public static async Task<int> Ping(string address)
    {
        using var ping = new Ping();
        var reply = await ping.SendPingAsync(address, TimeSpan.FromSeconds(5));
        // Any other status, such as a timeout, becomes an IOException.
        return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : throw new IOException(reply.Status.ToString());
    }

    /// <summary>The only way out leads through a telephone network.</summary>
    public static bool IsMetered
    {
        get
        {
            var ways = NetworkInterface.GetAllNetworkInterfaces().Where(way => way.OperationalStatus == OperationalStatus.Up && way.GetIPProperties().GatewayAddresses.Count > 0).ToList();
            // TrueForAll also holds for an empty list, so without the count a machine with no way
            // out would pass as metered.
            return ways.Count > 0 && ways.TrueForAll(way => way.NetworkInterfaceType is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2);
        }
    }
}
