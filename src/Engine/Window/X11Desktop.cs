using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>The display that Linux may lack, and what the window manager has told of itself on its root window.</summary>
internal static unsafe partial class X11Desktop
{
    private const nint Cardinal = 6;

    /// <summary>A frame's size is known only once it is drawn. Few title bars are higher than this.</summary>
    private const int TitleBar = 40;

    /// <summary>
    /// A connection to the display, 0 if there is none: Raylib would crash the process. It must last until Raylib has its own,
    /// because a server may start anew, and refuse everybody meanwhile, when its last client leaves.
    /// </summary>
    public static nint Connect()
    {
        try
        {
            return OpenDisplay(0);
        }
        catch (DllNotFoundException)
        {
            return 0;
        }
    }

    public static void Disconnect(nint display) => _ = CloseDisplay(display);

    /// <summary>The window's own connection, on the thread that draws; 0 without a window.</summary>
    public static nint OfWindow() => NativeLibrary.TryLoad("libGL.so.1", out _) ? CurrentDisplay() : 0;

    /// <summary>All of the monitor without a window manager: then nothing stands beside the window or around it.</summary>
    public static WindowRoom Room(WindowRoom monitor)
    {
        nint display = OpenDisplay(0);
        nint* area = null;
        nint atom = Atom(display, "_NET_WORKAREA", 0);
        int outcome = Property(display, Root(display), atom, 0, 4, 0, Cardinal, out _, out _, out nint count, out _, ref area);

        // Left, top, width and height of the first workspace over all monitors, each as wide as a pointer.
        if (outcome == 0 && count == 4)
        {
            int left = Math.Max(monitor.Left, (int)area[0]);
            int top = Math.Max(monitor.Top, (int)area[1]) + TitleBar;
            int right = Math.Min(monitor.Left + monitor.Width, (int)(area[0] + area[2]));
            int bottom = Math.Min(monitor.Top + monitor.Height, (int)(area[1] + area[3]));
            monitor = new WindowRoom(left, top, right - left, bottom - top);
        }

        if (area != null)
        {
            _ = Free(area);
        }

        _ = CloseDisplay(display);
        return monitor;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint Root(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Atom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowProperty")]
    private static partial int Property(
        nint display,
        nint window,
        nint property,
        nint offset,
        nint length,
        int delete,
        nint askedType,
        out nint type,
        out int format,
        out nint count,
        out nint bytesLeft,
        ref nint* value
    );

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(void* data);
}
