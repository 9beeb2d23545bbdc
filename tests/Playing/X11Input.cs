/*
 * Drives the game's window from outside through a connection to the X server: it injects mouse and
 * keyboard events, plays the part of a window manager and reads pixels back from the screen. The
 * connection is opened with the object and closed by Dispose, and every method in between needs
 * it. Methods that send requests end in a flush, as Xlib would otherwise keep them in its buffer.
 * Windows are not looked up by title: those that act on the game's window take every direct child
 * of the root.
 */
using System.Runtime.InteropServices;
using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>Injects input through X11's XTEST extension: the game cannot tell it from a real mouse and keyboard.</summary>
internal sealed partial class X11Input : IDisposable
{
    private const int ClientMessage = 33;
    private const uint CoreKeyboard = 0x100;
    /// <summary>
    /// XKB has eight keymap components, one bit each. Taking the geometry's bit 0x20 from 0xFF
    /// leaves 0xDF, which fits the null that SetLayout passes for the geometry.
    /// </summary>
    private const uint AllButGeometry = 0xDF;

    /// <summary>
    /// Set before the constructor's body runs, so the check there already sees the result; Xlib
    /// gives 0 when it cannot connect.
    /// </summary>
    private readonly nint display = OpenDisplay(VirtualScreen.Name);

    public X11Input()
    {
        if (display == 0)
        {
            throw new InvalidOperationException("There is no display.");
        }
    }

    public void Dispose() => _ = CloseDisplay(display);

    /// <summary>Pixels from the upper left corner of the screen.</summary>
    public void MoveTo(int x, int y)
    {
        // Screen -1 means the screen that the pointer is on, and a delay of 0 sends the event at
        // once.
        _ = Motion(display, -1, x, y, 0);
        _ = Flush(display);
    }

    /// <summary>
    /// Only one half of a click: the button stays down until a second call with false.
    /// </summary>
    public void SetButton(bool down)
    {
        _ = Button(display, 1, down ? 1 : 0, 0);
        _ = Flush(display);
    }

    /// <summary>
    /// The key goes by its X name, such as "Escape". The name is turned into a keysym, and that
    /// into the code of the physical key that carries it, since XTEST presses keys and not
    /// characters.
    /// </summary>
    public void SetKey(string key, bool down)
    {
        _ = PressKey(display, KeyCode(display, StringToKeysym(key)), down ? 1 : 0, 0);
        _ = Flush(display);
    }

    /// <summary>Loads keyboard layouts as a desktop's settings do, and switches to one of them.</summary>
    /// <param name="layouts">As XKB names them, such as "us+fr:2".</param>
    public void SetLayout(string layouts, uint active)
    {
        // The order is fixed by XKB: keymap, keycodes, types, compatibility, symbols, geometry.
        // With "us+fr:2" the symbols become "pc+us+fr:2+inet(evdev)".
        string?[] keymap = [null, "evdev+aliases(qwerty)", "complete", "complete", $"pc+{layouts}+inet(evdev)", null];
        // Xlib expects a struct of six string pointers, and an array of six pointers has the same
        // layout. A null string becomes a null pointer.
        nint[] parts = Array.ConvertAll(keymap, Marshal.StringToCoTaskMemUTF8);
        bool isLoaded = LoadKeymap(display, CoreKeyboard, parts, AllButGeometry, AllButGeometry, 1) != 0;
        // Freed before the result is looked at, so that the exception leaves no strings behind.
        Array.ForEach(parts, Marshal.FreeCoTaskMem);
        if (!isLoaded)
        {
            throw new InvalidOperationException($"The keyboard layouts {layouts} cannot be loaded.");
        }

        // Layouts count from 0 here but from 1 in the names: with "us+fr:2", the French one is 1.
        _ = LockLayout(display, CoreKeyboard, active);
        _ = Flush(display);
    }

    /// <summary>Sends WM_DELETE_WINDOW, as the close button does. False when there is none.</summary>
    public bool CloseWindow()
    {
        List<nint> windows = Windows();
        foreach (nint window in windows)
        {
            var message = new XClientMessageEvent
            {
                Type = ClientMessage,
                Display = display,
                Window = window,
                Format = 32,
                MessageType = Atom(display, "WM_PROTOCOLS", 0),
                Protocol = Atom(display, "WM_DELETE_WINDOW", 0),
            };
            // With an empty event mask, X delivers the event to the client that created the
            // window, whatever events it has selected.
            _ = SendEvent(display, window, 0, 0, ref message);
        }

        _ = Flush(display);
        // Says that there was a window to ask, not that it has closed.
        return windows.Count > 0;
    }

    /// <summary>Moves the window into the corner of the screen and gives it another size.</summary>
    public void Resize(int width, int height)
    {
        Windows().ForEach(window => _ = MoveResizeWindow(display, window, 0, 0, (uint)width, (uint)height));
        _ = Flush(display);
    }

    /// <summary>Gives keyboard focus to the window under the pointer, or to none.</summary>
    public void Focus(bool game)
    {
        nint root = RootWindow(display);
        // Of the results only the root's child under the pointer is used, so the pointer has to be
        // over the game's window first. Without a child there the result is 0, and setting the
        // focus to that makes X drop keyboard input.
        _ = QueryPointer(display, root, out _, out nint window, out _, out _, out _, out _, out _);
        // Taking the focus from the game means giving it to the root window.
        _ = SetFocus(display, game ? window : root, 1, 0);
        _ = Flush(display);
    }

    /// <summary>Sets WM_STATE as a window manager does when it minimises the window or brings it back.</summary>
    public void Minimise(bool minimised)
    {
        const int Normal = 1,
            Iconic = 3;
        nint state = Atom(display, "WM_STATE", 0);
        // The property holds two values, the state and the icon's window, of which there is none.
        // Xlib takes items of format 32 as C longs, hence an array of nint even on 64 bits.
        Windows()
            .ForEach(window => _ = ChangeProperty(display, window, state, state, 32, 0, [minimised ? Iconic : Normal, 0], 2));
        _ = Flush(display);
    }

    /// <summary>Is there anything bright on the whole screen?</summary>
    public bool IsAnythingDrawn() => CountBright(0, 0, 1280, 720) > 0;

    /// <summary>How many pixels of a part of the screen are bright.</summary>
    public unsafe int CountBright(int x, int y, int width, int height)
    {
        // All planes, as whole pixels. The result is memory of Xlib's, which this method has to
        // free.
        XImage* image = GetImage(display, RootWindow(display), x, y, (uint)width, (uint)height, nuint.MaxValue, 2);
        if (image == null)
        {
            // A part that cannot be read counts as dark.
            return 0;
        }

        int count = 0;
        // Takes each pixel as 32 bits, with no gap between the rows.
        foreach (uint pixel in new Span<uint>(image->Pixels, width * height))
        {
            // Green alone is the measure, and must be above 96 of 255: 0xFF8000 counts with its
            // green of 128, while pure red, 0xFF0000, does not.
            count += (pixel >> 8 & 0xFF) > 0x60 ? 1 : 0;
        }

        // The pixels are a block of their own, and have to go first because their address is in
        // the struct.
        _ = Free((nint)image->Pixels);
        _ = Free((nint)image);
        return count;
    }

    private unsafe List<nint> Windows()
    {
        // Null and 0 stand for failure too: if the query sets neither, the list is simply empty.
        nint* found = null;
        uint count = 0;
        _ = QueryTree(display, RootWindow(display), out _, out _, &found, &count);
        // Copied into a managed list, since Xlib's array is freed right after.
        List<nint> windows = [.. new Span<nint>(found, (int)count)];
        if (found != null)
        {
            _ = Free((nint)found);
        }

        return windows;
    }

    /// <summary>
    /// For a null name, Xlib takes the display from the DISPLAY variable.
    /// </summary>
    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenDisplay(string? name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbGetKeyboardByName")]
    private static partial nint LoadKeymap(nint display, uint device, nint[] names, uint want, uint need, int load);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbLockGroup")]
    private static partial int LockLayout(nint display, uint device, uint layout);

    [LibraryImport("libX11.so.6", EntryPoint = "XChangeProperty")]
    private static partial int ChangeProperty(
        nint display,
        nint window,
        nint property,
        nint type,
        int format,
        int mode,
        nint[] data,
        int count
    );

    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")]
    private static partial int Flush(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(nint memory);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootWindow(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryTree")]
    private static unsafe partial int QueryTree(
        nint display,
        nint window,
        out nint root,
        out nint parent,
        nint** children,
        uint* count
    );

    [LibraryImport("libX11.so.6", EntryPoint = "XGetImage")]
    private static unsafe partial XImage* GetImage(
        nint display,
        nint window,
        int x,
        int y,
        uint width,
        uint height,
        nuint planes,
        int format
    );

    [LibraryImport("libX11.so.6", EntryPoint = "XMoveResizeWindow")]
    private static partial int MoveResizeWindow(nint display, nint window, int x, int y, uint width, uint height);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    private static partial int QueryPointer(
        nint display,
        nint window,
        out nint root,
        out nint child,
        out int rootX,
        out int rootY,
        out int x,
        out int y,
        out uint keys
    );

    [LibraryImport("libX11.so.6", EntryPoint = "XSetInputFocus")]
    private static partial int SetFocus(nint display, nint window, int revertTo, nint time);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Atom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int SendEvent(nint display, nint window, int propagate, nint mask, ref XClientMessageEvent message);

    [LibraryImport("libX11.so.6", EntryPoint = "XStringToKeysym", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint StringToKeysym(string name);

    [LibraryImport("libX11.so.6", EntryPoint = "XKeysymToKeycode")]
    private static partial byte KeyCode(nint display, nint key);

    [LibraryImport("libXtst.so.6", EntryPoint = "XTestFakeMotionEvent")]
    private static partial int Motion(nint display, int number, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6", EntryPoint = "XTestFakeButtonEvent")]
    private static partial int Button(nint display, uint button, int down, nuint delay);

    [LibraryImport("libXtst.so.6", EntryPoint = "XTestFakeKeyEvent")]
    private static partial int PressKey(nint display, uint code, int down, nuint delay);

    /// <summary>Padded to the size of the XEvent union, which Xlib reads whole.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct XClientMessageEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nint Window;
        public nint MessageType;
        public int Format;
        /// <summary>
        /// The first of the five longs that a client message carries; the others fall into the
        /// padding.
        /// </summary>
        public nint Protocol;
    }

    /// <summary>The leading fields of Xlib's XImage.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private unsafe struct XImage
    {
        public int Width,
            Height,
            Offset,
            Format;
        /// <summary>
        /// Follows four ints, at byte 16, and so is aligned without a gap. Nothing after it is
        /// read, so the rest of Xlib's struct is left out.
        /// </summary>
        public uint* Pixels;
    }
}
