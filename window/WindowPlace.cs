using System.Globalization;
using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Orvelund.Window;

/// <summary>Size and place of the window: as the player left them, or at first a good part of the monitor; and full screen.</summary>
/// <param name="file">none: nothing is kept</param>
sealed class WindowPlace(string? file)
{
    const int MinWidth = 800, MinHeight = 500;
    const int Bars = 100;                                  // what the window's title and the system's own bar take of a monitor's height, at most
    int[]? free;                                           // x, y, width and height, when it is neither full nor maximized

    public bool Full
    {
        get => IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (value == Full) return;
            if (value) Note();
            ToggleBorderlessWindowed();
            ClearWindowState(ConfigFlags.TopmostWindow);   // other windows may come in front
        }
    }

    public void Restore()
    {
        SetWindowMinSize(MinWidth, MinHeight);
        var words = file != null && File.Exists(file) ? File.ReadAllText(file).Split(' ') : [];
        if (words.Length == 5 && Array.TrueForAll(words[..4], word => int.TryParse(word, NumberStyles.Integer, CultureInfo.InvariantCulture, out _)))
            free = Array.ConvertAll(words[..4], word => int.Parse(word, CultureInfo.InvariantCulture));
        bool tight = false;
        if (free is not [var x, var y, >= MinWidth and var width, >= MinHeight and var height] || !IsSeen(x, y, width))
        {
            (x, y, width, height) = First();
            tight = height + Bars > GetMonitorHeight(GetCurrentMonitor());
        }
        free = [x, y, width, height];
        SetWindowSize(width, height);
        SetWindowPosition(x, y);
        if (words is [.., "full"]) Full = true;
        else if (tight || words is [.., "maximized"]) MaximizeWindow();
    }

    /// <summary>A monitor may have gone since: the upper edge, by which one moves a window, must lie on one.</summary>
    static bool IsSeen(int x, int y, int width)
    {
        for (int i = 0; i < GetMonitorCount(); i++)
        {
            Vector2 at = GetMonitorPosition(i), middle = new(x + width / 2, y);
            if (middle.X >= at.X && middle.Y >= at.Y && middle.X < at.X + GetMonitorWidth(i) && middle.Y < at.Y + GetMonitorHeight(i) - Bars) return true;
        }
        return false;
    }

    static (int, int, int, int) First()
    {
        int monitor = GetCurrentMonitor(), width = GetMonitorWidth(monitor), height = GetMonitorHeight(monitor);
        var at = GetMonitorPosition(monitor);
        float whole = Math.Min(width / 1280f, height / 720f), scale = Math.Min(whole, Math.Max(1, 0.8f * whole));        // a small one is filled
        if (scale <= 0) scale = 1;                         // there is no monitor
        return ((int)(at.X + (width - 1280 * scale) / 2), (int)(at.Y + (height - 720 * scale) / 2), (int)(1280 * scale), (int)(720 * scale));
    }

    void Note()
    {
        if (Full || IsWindowMaximized() || IsWindowMinimized()) return;
        var at = GetWindowPosition();
        free = [(int)at.X, (int)at.Y, GetScreenWidth(), GetScreenHeight()];
    }

    public void Save()
    {
        Note();
        if (file == null || free == null) return;
        var text = string.Join(' ', free) + (Full ? " full" : IsWindowMaximized() ? " maximized" : " free");
        try { File.WriteAllText(file, text); } catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }        // then it opens as at first
    }
}
