/*
 * Asks Windows where the picture of the open window may lie, and shows error messages that need no
 * window. Room takes the monitor's work area, which leaves out the taskbar, and makes it smaller
 * by the thickness of the window's frame on each side. The frame is measured as the distance
 * between the outer rectangle and the picture inside it, so the window must already exist.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>The taskbar and the window's frame, which Raylib does not tell, and messages without a window.</summary>
internal static unsafe partial class WindowsDesktop
{
    private const uint Nearest = 2;
    private const uint ErrorIcon = 0x10;

    /// <summary>Null while Windows does not answer.</summary>
    public static WindowRoom? Room()
    {
        nint window = (nint)Raylib.GetWindowHandle();
        // Windows fills the structure only if its first field already holds its size, here 40
        // bytes.
        var monitor = new Monitor(sizeof(Monitor), default, default, 0);
        // Starts as the picture's own corner (0, 0), which ToScreen turns into a place on the
        // screen.
        Corner picture = default;
        // These calls return 0 on failure. One failure is enough for null, and WindowRoom then
        // takes the whole monitor.
        if (
            MonitorInfo(MonitorOf(window, Nearest), ref monitor) == 0
            || Outside(window, out Box outside) == 0
            || Inside(window, out Box inside) == 0
            || ToScreen(window, ref picture) == 0
        )
        {
            return null;
        }

        // Example: a window from (100, 100) to (916, 639) with an 800 by 500 picture at (108, 131)
        // has 8 at the left, right and bottom and 31 at the top. A work area of 1920 by 1040 at
        // (0, 0) then leaves 1904 by 1001 at (8, 31).
        int left = monitor.Work.Left + picture.X - outside.Left;
        int top = monitor.Work.Top + picture.Y - outside.Top;
        int right = monitor.Work.Right - (outside.Right - picture.X - inside.Right);
        int bottom = monitor.Work.Bottom - (outside.Bottom - picture.Y - inside.Bottom);
        return new WindowRoom(left, top, right - left, bottom - top);
    }

    /// <summary>Waits for the player, who sees no console.</summary>
    public static void ShowError(string text) => _ = MessageBox(0, text, "Sable Fen", ErrorIcon);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint style);

    [LibraryImport("user32.dll", EntryPoint = "MonitorFromWindow")]
    private static partial nint MonitorOf(nint window, uint otherwise);

    [LibraryImport("user32.dll", EntryPoint = "GetMonitorInfoW")]
    private static partial int MonitorInfo(nint monitor, ref Monitor info);

    [LibraryImport("user32.dll", EntryPoint = "GetWindowRect")]
    private static partial int Outside(nint window, out Box box);

    /// <summary>Counted from its own upper left corner.</summary>
    [LibraryImport("user32.dll", EntryPoint = "GetClientRect")]
    private static partial int Inside(nint window, out Box box);

    [LibraryImport("user32.dll", EntryPoint = "ClientToScreen")]
    private static partial int ToScreen(nint window, ref Corner corner);

    private readonly record struct Corner(int X, int Y);

    private readonly record struct Box(int Left, int Top, int Right, int Bottom);

    /// <summary>
    /// Order and types of the fields must stay as Windows lays them out, since it writes straight
    /// into them.
    /// </summary>
    private readonly record struct Monitor(int Size, Box Whole, Box Work, uint Flags);
}
