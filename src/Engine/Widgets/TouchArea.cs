using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Lets its object be touched. The topmost one under the pointer takes the touch, so one over the whole window blocks
/// everything behind it. All components of the object can answer by name as well: OnClick, OnPress(bool), OnDrag(Vector2), OnHover(bool).
/// </summary>
public sealed class TouchArea : Component
{
    /// <summary>Of its own when set, else that of the object's widget.</summary>
    public Vector2? Size { get; set; }

    /// <summary>The middle of an own size, from the object's place.</summary>
    public Vector2 Centre { get; set; }

    /// <summary>Pressed and released on the same object.</summary>
    public event Action? Clicked;

    /// <summary>True when the finger comes down, false when it leaves or is lifted.</summary>
    public event Action<bool>? Pressed;

    /// <summary>By how many units the finger moved; also in the frame in which it is lifted. Whoever listens keeps the scroll view behind from moving.</summary>
    public event Action<Vector2>? Dragged;

    public Area Bounds
    {
        get
        {
            if (Size is { } own)
            {
                return new Area(Centre.X, Centre.Y, own.X, own.Y);
            }

            return Object.Get<Widget>() is { } widget ? widget.LocalRect : default;
        }
    }

    internal bool TakesDrags => Dragged != null;

    internal bool IsHit(Vector2 point, Matrix3x2 transform)
    {
        if (!Matrix3x2.Invert(transform, out Matrix3x2 back) || MathF.Abs(transform.GetDeterminant()) < 1e-5f)
        {
            return false;
        }

        Vector2 own = Vector2.Transform(point, back);
        return Bounds.Contains(own.X, own.Y);
    }

    private void OnClick() => Clicked?.Invoke();

    private void OnPress(bool down) => Pressed?.Invoke(down);

    private void OnDrag(Vector2 moved) => Dragged?.Invoke(moved);
}
