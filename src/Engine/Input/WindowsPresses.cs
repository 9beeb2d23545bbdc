/*
 * Puts OnMessage in the place of the window's procedure and keeps the former one in next. Every
 * message goes on to that one, and a button press is queued in MousePresses first.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Subclasses the window: its messages pass through here on their way to the window library.</summary>
internal static unsafe partial class WindowsPresses
{
    private const int Procedure = -4;
    private const uint LeftDown = 0x201;
    private const uint RightDown = 0x204;
    private const uint MiddleDown = 0x207;

    private static nint next;

    public static void Watch() =>
        next = SetPointer(
            (nint)Raylib.GetWindowHandle(),
            Procedure,
            (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&OnMessage
        );

    [UnmanagedCallersOnly]
    private static nint OnMessage(nint window, uint message, nint state, nint place)
    {
        PointerButton? button = message switch
        {
            LeftDown => PointerButton.Left,
            RightDown => PointerButton.Right,
            MiddleDown => PointerButton.Middle,
            _ => null,
        };
        // With place 0x00320064 the press is at x 100, y 50. The casts to short keep the sign, so
        // a low word of 0xFFFF gives -1 rather than 65535.
        if (button is { } pressed)
        {
            // Two signed words: x is the lower one.
            MousePresses.Of(pressed).Add(new Vector2((short)place, (short)(place >> 16)));
        }

        // The former procedure's result is returned as the answer to Windows; without this call
        // the window library would receive no messages.
        return Call(next, window, message, state, place);
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetPointer(nint window, int index, nint value);

    [LibraryImport("user32.dll", EntryPoint = "CallWindowProcW")]
    private static partial nint Call(nint procedure, nint window, uint message, nint state, nint place);
}
