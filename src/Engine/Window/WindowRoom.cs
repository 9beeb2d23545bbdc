using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// Where a window's picture may lie on its monitor: beside the system's panels, with the title bar and the borders around it.
/// In the window library's units, which are pixels but for macOS.
/// </summary>
public readonly record struct WindowRoom(int Left, int Top, int Width, int Height)
{
    /// <summary>For the window that is open.</summary>
    internal static WindowRoom OfWindow() =>
        OperatingSystem.IsWindows() ? WindowsDesktop.Room() ?? OfMonitor()
        : OperatingSystem.IsMacOS() ? MacWindow.Room() ?? OfMonitor()
        : X11Desktop.Room(OfMonitor());

    /// <summary>In the middle, and no larger than the room unless the window would get too small.</summary>
    public WindowRoom Fit(int width, int height)
    {
        width = Math.Max(WindowSettings.MinWidth, Math.Min(width, Width));
        height = Math.Max(WindowSettings.MinHeight, Math.Min(height, Height));
        return new WindowRoom(Left + (Width - width) / 2, Top + (Height - height) / 2, width, height);
    }

    private static WindowRoom OfMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        var corner = Raylib.GetMonitorPosition(monitor);
        return new WindowRoom((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
    }
}
