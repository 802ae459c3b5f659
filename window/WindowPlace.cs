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
    int[] free = [];                                       // x, y, width and height, when it is neither full nor maximized

    public bool Full
    {
        get => IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (value == Full) return;
            if (value) Note();
            if (OperatingSystem.IsMacOS()) Mac.HideBars(value);
            ToggleBorderlessWindowed();
            ClearWindowState(ConfigFlags.TopmostWindow);   // other windows may come in front
        }
    }

    /// <summary>Beats a second of the monitor on which it stands; 0 when that tells none, or is just being switched off: raylib would crash.</summary>
    public int Hertz =>
        GetMonitorCount() > 0 && GetCurrentMonitor() is var monitor && GetMonitorWidth(monitor) > 0 ? GetMonitorRefreshRate(monitor) : 0;

    public void Restore()
    {
        SetWindowMinSize(MinWidth, MinHeight);
        string[] words = [];
        try { if (file != null) words = File.ReadAllText(file).Split(' '); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }                 // then it opens as at first
        free = [.. words.SkipLast(1).Select(static word => int.TryParse(word, out int number) ? number : 0)];
        bool tight = false;
        if (!Fits())
        {
            free = First();
            tight = free[3] + Bars > GetMonitorHeight(GetCurrentMonitor());
        }
        SetWindowSize(free[2], free[3]);
        SetWindowPosition(free[0], free[1]);
        if (words is [.., "full"]) Full = true;
        else if (tight || words is [.., "maximized"]) MaximizeWindow();
    }

    /// <summary>A monitor may have gone since: one must be large enough, and hold the upper edge, by which one moves a window.</summary>
    bool Fits()
    {
        if (free is not [var x, var y, >= MinWidth and var width, >= MinHeight and var height]) return false;
        for (int i = 0; i < GetMonitorCount(); i++)
        {
            Vector2 place = new Vector2(x + width / 2, y) - GetMonitorPosition(i), size = new(GetMonitorWidth(i), GetMonitorHeight(i));
            if (place.X >= 0 && place.Y >= 0 && place.X < size.X && place.Y < size.Y - Bars && width <= size.X && height <= size.Y) return true;
        }
        return false;
    }

    static int[] First()
    {
        int monitor = GetCurrentMonitor(), width = GetMonitorWidth(monitor), height = GetMonitorHeight(monitor);
        var at = GetMonitorPosition(monitor);
        float whole = Math.Min(width / 1280f, height / 720f), scale = Math.Min(whole, Math.Max(1, 0.8f * whole));        // a small one is filled
        if (scale <= 0) scale = 1;                         // there is no monitor
        return [(int)(at.X + (width - 1280 * scale) / 2), (int)(at.Y + (height - 720 * scale) / 2), (int)(1280 * scale), (int)(720 * scale)];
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
        if (file == null) return;
        var text = string.Join(' ', free) + (Full ? " full" : IsWindowMaximized() ? " maximized" : " free");
        try { File.WriteAllText(file, text); } catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }        // then it opens as at first
    }
}
