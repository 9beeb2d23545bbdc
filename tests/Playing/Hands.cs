/*
 * Drives a game window through X11 from outside, over a display connection of its own. The
 * constructor needs that connection, each method works through it and Dispose closes it, so
 * nothing may be called afterwards. Pointer, button and keys go through the XTest extension;
 * closing, resizing and focus are requests on windows found below the root window. Xlib collects
 * requests in a buffer, so the acting methods end with Flush. They don't wait for the game to
 * respond: the caller must let it play frames, as PlayedGame does.
 */
using System.Runtime.InteropServices;
using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>A player's hands at the window system itself: the game cannot tell them from a real mouse and keyboard.</summary>
internal sealed partial class Hands : IDisposable
{
    private const int ClientMessage = 33;

    /// <summary>
    /// The connection to the display, not a monitor. XOpenDisplay gives 0 when it can't connect,
    /// and the constructor turns that into a failed test before any other call could use the null
    /// pointer.
    /// </summary>
    private readonly nint screen = OpenDisplay(VirtualScreen.Name);

    public Hands() => Assert.NotEqual(0, screen);

    public void Dispose() => _ = CloseDisplay(screen);

    /// <summary>Pixels from the upper left corner of the screen.</summary>
    public void MoveTo(int x, int y)
    {
        // -1 means the screen that the pointer is on already, and the last 0 is no delay.
        _ = Motion(screen, -1, x, y, 0);
        _ = Flush(screen);
    }

    /// <summary>
    /// Button 1 is the left one. Press and release are separate calls, so that the caller can play
    /// frames between them; a press without its release leaves the button held down.
    /// </summary>
    public void Press(bool down)
    {
        _ = Button(screen, 1, down ? 1 : 0, 0);
        _ = Flush(screen);
    }

    /// <summary>
    /// Takes an X11 key name, such as "Escape" or "q", and turns it first into a key symbol and
    /// then into the code of a physical key. No modifier is sent along, so a capital letter doesn't
    /// bring Shift with it.
    /// </summary>
    public void Strike(string key, bool down)
    {
        _ = PressKey(screen, KeyCode(screen, KeyNamed(key)), down ? 1 : 0, 0);
        _ = Flush(screen);
    }

    /// <summary>Clicks the cross of the window that stands open. False when there is none.</summary>
    public bool CloseWindow()
    {
        List<nint> windows = Windows();
        // Each direct child of the root window gets the request, so a second program on the same
        // display would be asked as well.
        foreach (nint window in windows)
        {
            // Format 32 says that the data are 32-bit items, the first of which is the wish to
            // close. It is a request, not a kill: the program can still save and end by itself.
            // The 0 for Atom creates a name that isn't known yet.
            var message = new WindowMessage
            {
                Type = ClientMessage, Screen = screen, Window = window, Format = 32,
                Kind = Atom(screen, "WM_PROTOCOLS", 0), Wish = Atom(screen, "WM_DELETE_WINDOW", 0),
            };
            _ = SendEvent(screen, window, 0, 0, ref message);
        }

        _ = Flush(screen);
        // True means that there was a window to ask, not that it has closed.
        return windows.Count > 0;
    }

    /// <summary>Moves the window into the corner of the screen and gives it another size.</summary>
    public void Resize(int width, int height)
    {
        Windows().ForEach(window => _ = PlaceWindow(screen, window, 0, 0, (uint)width, (uint)height));
        _ = Flush(screen);
    }

    /// <summary>Gives the keys to the window under the pointer, or to none.</summary>
    public void Focus(bool game)
    {
        // The pointer must rest on the game's window before it is given the keys, because the
        // child of the root under the pointer is what gets them. For false the root itself takes
        // them. In SetFocus, 1 returns the focus to the pointer's root if the window goes away,
        // and 0 is the current time.
        nint root = RootWindow(screen);
        _ = QueryPointer(screen, root, out _, out nint window, out _, out _, out _, out _, out _);
        _ = SetFocus(screen, game ? window : root, 1, 0);
        _ = Flush(screen);
    }

    /// <summary>Is there anything bright on the whole screen?</summary>
    public unsafe bool SeesPicture()
    {
        const int Width = 1280, Height = 720;
        // Asks for all colour planes, in the form (2) that stores whole pixels one after another.
        // The rectangle must lie within the root window, or X11 refuses it.
        ScreenPicture* picture = TakePicture(screen, RootWindow(screen), 0, 0, Width, Height, nuint.MaxValue, 2);
        if (picture == null)
        {
            return false;
        }

        bool isBright = false;
        var pixels = new Span<uint>(picture->Pixels, Width * Height);
        // Every seventh pixel is enough, at most 131,658 of 921,600, and the first bright one ends
        // the search.
        for (int i = 0; i < pixels.Length && !isBright; i += 7)
        {
            // Looks at bits 8 to 15 only, green in the usual layout. 0x203040 gives 0x30 and is
            // dark; 0x208040 gives 0x80, above 0x60, and is bright.
            isBright = (pixels[i] >> 8 & 0xFF) > 0x60;
        }

        // The pixels and their description are separate allocations. The pixels go first, since
        // their address is read from the description.
        _ = Free((nint)picture->Pixels);
        _ = Free((nint)picture);
        return isBright;
    }

    /// <summary>
    /// Lists the root's direct children. Xlib allocates the array, so it is copied into a managed
    /// list before it is freed. Without children the pointer stays null and the list is empty.
    /// </summary>
    private unsafe List<nint> Windows()
    {
        nint* found = null;
        uint count = 0;
        _ = QueryTree(screen, RootWindow(screen), out _, out _, &found, &count);
        List<nint> windows = [.. new Span<nint>(found, (int)count)];
        if (found != null)
        {
            _ = Free((nint)found);
        }

        return windows;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenDisplay(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint screen);

    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")]
    private static partial int Flush(nint screen);

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(nint memory);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootWindow(nint screen);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryTree")]
    private static unsafe partial int QueryTree(nint screen, nint window, out nint root, out nint parent, nint** children, uint* count);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetImage")]
    private static unsafe partial ScreenPicture* TakePicture(nint screen, nint window, int x, int y, uint width, uint height, nuint planes, int form);

    [LibraryImport("libX11.so.6", EntryPoint = "XMoveResizeWindow")]
    private static partial int PlaceWindow(nint screen, nint window, int x, int y, uint width, uint height);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    private static partial int QueryPointer(nint screen, nint window, out nint root, out nint child, out int rootX, out int rootY, out int x, out int y, out uint keys);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetInputFocus")]
    private static partial int SetFocus(nint screen, nint window, int whenGone, nint time);

    /// <summary>
    /// Xlib's truth values are C ints, which is why onlyKnown, propagate and down are int and not
    /// bool.
    /// </summary>
    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Atom(nint screen, string name, int onlyKnown);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int SendEvent(nint screen, nint window, int propagate, nint mask, ref WindowMessage message);

    [LibraryImport("libX11.so.6", EntryPoint = "XStringToKeysym", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint KeyNamed(string name);

    [LibraryImport("libX11.so.6", EntryPoint = "XKeysymToKeycode")]
    private static partial byte KeyCode(nint screen, nint key);

    [LibraryImport("libXtst.so.6", EntryPoint = "XTestFakeMotionEvent")]
    private static partial int Motion(nint screen, int number, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6", EntryPoint = "XTestFakeButtonEvent")]
    private static partial int Button(nint screen, uint button, int down, nuint delay);

    [LibraryImport("libXtst.so.6", EntryPoint = "XTestFakeKeyEvent")]
    private static partial int PressKey(nint screen, uint code, int down, nuint delay);

    /// <summary>The window system's message to one window. It reads as many bytes as its largest event has.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct WindowMessage
    {
        /// <summary>
        /// The order and widths must match Xlib's client message. On a 64-bit system Serial starts
        /// at byte 8, after padding, and Wish at byte 56.
        /// </summary>
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Screen;
        public nint Window;
        public nint Kind;
        public int Format;
        public nint Wish;
    }

    /// <summary>The beginning of what the window system says about a picture.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private unsafe struct ScreenPicture
    {
        /// <summary>
        /// Only read through the pointer that Xlib returns. The real structure is longer, so never
        /// create or copy one to hand back.
        /// </summary>
        public int Width, Height, Offset, Form;
        public uint* Pixels;
    }
}
