using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Tells the hand's movements from the jump of the pointer when the window takes it to its middle, gives it back or changes its size.
/// </summary>
public sealed class PointerJump
{
    /// <summary>Of the way from the window's middle to its edge.</summary>
    private const float Outside = 0.9f;

    private bool isDue,
        isFirstMovement;
    private Vector2 window;

    /// <summary>The next frame's movement is not the hand's.</summary>
    public void Expect() => isDue = true;

    /// <summary>What the hand moved in this frame.</summary>
    /// <param name="moved">What the window tells, in the same unit as its size.</param>
    public Vector2 LeaveOut(Vector2 moved, Vector2 size, bool isFocused)
    {
        bool isMovedByWindow = isDue || window != size || !isFocused;

        // That the pointer had been outside, the window may learn only from its next message, and that may be a click much later.
        Vector2 way = Vector2.Abs(moved) / (size / 2f);
        bool isFromOutside = isFirstMovement && MathF.Max(way.X, way.Y) > Outside;
        isFirstMovement = isMovedByWindow || (isFirstMovement && moved == Vector2.Zero);
        isDue = window != size;
        window = size;
        return isMovedByWindow || isFromOutside ? Vector2.Zero : moved;
    }
}
