using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the makers' tools write. It lies beside the player's saves, in a folder for each tool.</summary>
public static class MadeFile
{
    /// <summary>The old file stays until the new one is whole. Either way a line on the screen says what has become of it.</summary>
    /// <returns>whether it is written</returns>
    public static bool Write(string folder, string name, byte[] content)
    {
        var path = $"{App.Current.Host.SavedFolder}/{folder}/{name}".Replace('\\', '/');
        try
        {
            new SafeFile(path).Put(content);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path}: {e.Message}");
            UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(85232, path));
            return false;
        }
        UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(85231, path));
        return true;
    }
}
