/*
 * Registers OnWireEvent as the connection's converter for button presses, which Xlib calls to turn
 * an event from the wire into its own form. Presses of the three main buttons are queued in
 * MousePresses; the former converter, kept in convert, then does the actual conversion.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>Chains into Xlib's conversion of ButtonPress on the window's own connection.</summary>
internal static unsafe partial class X11Presses
{
    private const int ButtonPress = 4;

    // Offsets in the protocol's 32-byte event.
    private const int Detail = 1;
    private const int EventX = 24;
    private const int EventY = 26;

    private static delegate* unmanaged[Cdecl]<nint, nint, byte*, int> convert;

    public static void Watch()
    {
        // Without a display nothing is registered, and the queues just pass the polled state
        // through.
        if (X11Desktop.OfWindow() is not 0 and var display)
        {
            convert = SetWireToEvent(display, ButtonPress, &OnWireEvent);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnWireEvent(nint display, nint converted, byte* wire)
    {
        // X numbers them left, middle, right; the wheel's notches follow.
        if (wire[Detail] is >= 1 and <= 3)
        {
            // Subtracting one would not do: X has 2 for middle and 3 for right, PointerButton has
            // Right before Middle.
            PointerButton button = wire[Detail] switch
            {
                1 => PointerButton.Left,
                2 => PointerButton.Middle,
                _ => PointerButton.Right,
            };
            MousePresses.Of(button).Add(new Vector2(*(short*)(wire + EventX), *(short*)(wire + EventY)));
        }

        // Its result tells Xlib whether to put the converted event in its queue.
        return convert(display, converted, wire);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged[Cdecl]<nint, nint, byte*, int> SetWireToEvent(
        nint display,
        int eventNumber,
        delegate* unmanaged[Cdecl]<nint, nint, byte*, int> procedure
    );
}
