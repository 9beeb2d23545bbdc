using Raylib_cs;

namespace SableFen.Engine;

/// <summary>The menu bar, the Dock and the title bar, which Raylib does not tell. Cocoa counts upwards from the main screen's foot.</summary>
internal static unsafe class MacWindow
{
    private const nuint HideDock = 1 << 1,
        HideMenuBar = 1 << 3;

    /// <summary>
    /// Menu bar and Dock lie above every window of an ordinary level, also above one that fills the screen. While the game has the
    /// focus, the system puts them away.
    /// </summary>
    public static void CoverDesktop(bool isCovered)
    {
        nint application = ObjectiveC.Get(ObjectiveC.Class("NSApplication"), "sharedApplication"),
            selector = ObjectiveC.Selector("setPresentationOptions:");
        ((delegate* unmanaged<nint, nint, nuint, void>)ObjectiveC.Implementation(ObjectiveC.ClassOf(application), selector))(
            application,
            selector,
            isCovered ? HideDock | HideMenuBar : 0
        );
    }

    /// <summary>Null without a screen. A hidden window is on none yet, and will open on the main one.</summary>
    public static WindowRoom? Room()
    {
        nint window = (nint)Raylib.GetWindowHandle();
        nint screen = ObjectiveC.Get(window, "screen");
        if (screen == 0)
        {
            screen = ObjectiveC.Get(ObjectiveC.Class("NSScreen"), "mainScreen");
        }

        if (screen == 0)
        {
            return null;
        }

        nint visible = ObjectiveC.Selector("visibleFrame");
        nint inside = ObjectiveC.Selector("contentRectForFrameRect:");
        var free = ((delegate* unmanaged<nint, nint, Box>)ObjectiveC.Implementation(ObjectiveC.ClassOf(screen), visible))(
            screen,
            visible
        );
        var room = ((delegate* unmanaged<nint, nint, Box, Box>)ObjectiveC.Implementation(ObjectiveC.ClassOf(window), inside))(
            window,
            inside,
            free
        );
        int top = Raylib.GetMonitorHeight(0) - (int)(room.Y + room.Height);
        return new WindowRoom((int)room.X, top, (int)room.Width, (int)room.Height);
    }

    private readonly record struct Box(double X, double Y, double Width, double Height);
}
