/*
 * Swaps three mouse-down methods of the content view's class for functions of its own. Each one
 * puts the press into the button's queue in MousePresses, then calls the method it displaced, so
 * that the window library still receives the event. Watch must have stored those displaced methods
 * for the calls to go on.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Stands before the methods with which the window library's view receives presses.</summary>
internal static unsafe class MacPresses
{
    private const int MiddleButton = 2;

    private static delegate* unmanaged<nint, nint, nint, void> left,
        right,
        other;

    public static void Watch()
    {
        // The methods belong to the class, so that the next window's view has them already.
        nint view = ObjectiveC.Get((nint)Raylib.GetWindowHandle(), "contentView");
        // A second replacement would take our own function for the displaced one, and a press
        // would then call itself without end.
        if (view != 0 && left == null)
        {
            left = StandBefore(view, "mouseDown:", &OnLeft);
            right = StandBefore(view, "rightMouseDown:", &OnRight);
            other = StandBefore(view, "otherMouseDown:", &OnOther);
        }
    }

    private static delegate* unmanaged<nint, nint, nint, void> StandBefore(
        nint view,
        string method,
        delegate* unmanaged<nint, nint, nint, void> own
    ) =>
        (delegate* unmanaged<nint, nint, nint, void>)
            ObjectiveC.Replace(ObjectiveC.Method(ObjectiveC.ClassOf(view), ObjectiveC.Selector(method)), (nint)own);

    [UnmanagedCallersOnly]
    private static void OnLeft(nint view, nint selector, nint press)
    {
        Add(PointerButton.Left, press);
        left(view, selector, press);
    }

    [UnmanagedCallersOnly]
    private static void OnRight(nint view, nint selector, nint press)
    {
        Add(PointerButton.Right, press);
        right(view, selector, press);
    }

    [UnmanagedCallersOnly]
    private static void OnOther(nint view, nint selector, nint press)
    {
        // This method serves further buttons too; they are passed on without being queued.
        if (ObjectiveC.Get(press, "buttonNumber") == MiddleButton)
        {
            Add(PointerButton.Middle, press);
        }

        other(view, selector, press);
    }

    /// <summary>Cocoa counts from the window's lower left corner.</summary>
    private static void Add(PointerButton button, nint press)
    {
        nint selector = ObjectiveC.Selector("locationInWindow");
        nint method = ObjectiveC.Implementation(ObjectiveC.ClassOf(press), selector);
        // The method is called through a typed pointer because it returns a structure of two
        // doubles by value.
        Corner place = ((delegate* unmanaged<nint, nint, Corner>)method)(press, selector);
        // Flips y to count from the top: in a window 600 high, a press at 580 becomes 20.
        MousePresses.Of(button).Add(new Vector2((float)place.X, Raylib.GetScreenHeight() - (float)place.Y));
    }

    /// <summary>
    /// Mirrors Cocoa's point in memory, so the order and type of the fields matter.
    /// </summary>
    private readonly record struct Corner(double X, double Y);
}
