namespace Orvelund.Net;

/// <summary>The game behind the protocol. Every thread writes to its log; the rest is asked for where the connection is updated.</summary>
public interface INetGame
{
    void HandleCommond(byte[] message);
    /// <summary>A scene is loading: messages wait, for nothing is there yet that could answer them.</summary>
    bool IsInSceneLoading();
    /// <summary>A line is over that nobody here has closed.</summary>
    /// <param name="wasHeard">or else the other side never said a whole word</param>
    void LineLost(bool wasHeard);

    void Debug(string text);
    void Info(string text);
    void Error(string text);
    void Except(Exception error, string text);
}
