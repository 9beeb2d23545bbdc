using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Merges a button's press events with its polled state, so that every press is seen down for a frame and up for a frame, at
/// the place where it happened, however short it was.
/// </summary>
public sealed class ClickQueue
{
    /// <summary>Whoever hammers on the button during a long frame does not want every click played back.</summary>
    private const int MostWaiting = 2;

    private readonly Queue<Vector2> presses = new();
    private bool isOverAlready;

    public bool IsDown { get; private set; }

    /// <summary>Where the pointer counts as being in this frame; null for where it is.</summary>
    public Vector2? Position { get; private set; }

    public void Add(Vector2 position)
    {
        lock (presses)
        {
            if (presses.Count < MostWaiting)
            {
                presses.Enqueue(position);
            }
        }
    }

    public void BeginFrame(bool isHeld)
    {
        lock (presses)
        {
            if (IsDown && (isOverAlready || presses.Count > 0))
            {
                Position = isOverAlready ? Position : null;
                IsDown = isOverAlready = false;
            }
            else if (presses.TryDequeue(out Vector2 position))
            {
                Position = position;
                IsDown = true;
                isOverAlready = !isHeld || presses.Count > 0;
            }
            else
            {
                Position = null;
                IsDown = isHeld;
            }
        }
    }
}
