/*
 * Records the messages, lost lines and log entries that the protocol reports, so a test can look
 * at them later; Handle can add a reaction to a message, and IsLoading sets what the protocol is
 * told about scene loading.
 */
using System.Collections.Concurrent;
using Orvelund.Net;

namespace Orvelund.Tests;

/// <summary>Stands behind the protocol in place of the game: it keeps what it hears.</summary>
sealed class Listener : INetGame
{
    public readonly ConcurrentQueue<string> Lines = [];
    public readonly List<byte[]> Messages = [];
    public readonly List<bool> Lost = [];
    public Action<byte[]>? Handle;
    public bool IsLoading;

    /// <summary>
    /// Kept first, so the message is in the list even when Handle throws.
    /// </summary>
    public void HandleCommond(byte[] message) { Messages.Add(message); Handle?.Invoke(message); }
    public bool IsInSceneLoading() => IsLoading;
    public void LineLost(bool wasHeard) => Lost.Add(wasHeard);
    public void Debug(string text) => Lines.Enqueue("debug " + text);
    public void Info(string text) => Lines.Enqueue("info " + text);
    public void Error(string text) => Lines.Enqueue("error " + text);
    public void Except(Exception error, string text) => Lines.Enqueue($"except {text} {error.Message}");
}
