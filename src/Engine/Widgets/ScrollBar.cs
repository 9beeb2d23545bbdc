using System.Numerics;

namespace SableFen.Engine;

/// <summary>Shows how far a view is scrolled, and scrolls it when dragged. Hides its knob when all is in view.</summary>
public sealed class ScrollBar : Component
{
    private const float ShortestKnob = 24f;

    private float share = 1f;
    private Vector2 shownFor;

    public ScrollView? View { get; set; }

    public Widget? Knob { get; set; }

    /// <summary>0 at the beginning, 1 at the end.</summary>
    public float Value
    {
        get => View.OrNone()?.Value ?? 0f;
        set
        {
            if (View.OrNone() is { } view)
            {
                view.Value = value;
            }
        }
    }

    protected internal override void Created() => Object.GetOrAdd<TouchArea>().Dragged += Drag;

    /// <summary>The track takes its new size after the view has told its own.</summary>
    protected internal override void LateStep()
    {
        if (Object.Get<Widget>() is { } track && track.Size != shownFor)
        {
            Show(Value, share);
        }
    }

    /// <param name="value">Where the view stands, 0 to 1.</param>
    /// <param name="seen">How much of the whole is in view.</param>
    internal void Show(float value, float seen)
    {
        share = seen;
        if (Knob.OrNone() is not { } knob || Object.Get<Widget>() is not { } track)
        {
            return;
        }

        shownFor = track.Size;
        knob.Object.Active = seen < 0.999f;
        Area bounds = track.LocalRect;
        bool horizontal = View is { IsHorizontal: true };
        float length = KnobLength(horizontal ? bounds.Width : bounds.Height);
        float free = (horizontal ? bounds.Width : bounds.Height) - length;
        knob.Rect = horizontal ? bounds.LeftPart(length).Move(free * value, 0f) : bounds.TopPart(length).Move(0f, -free * value);
    }

    private void Drag(Vector2 moved)
    {
        if (View.OrNone() is { } view && Object.Get<Widget>() is { } track)
        {
            float length = view.IsHorizontal ? track.Width : track.Height;
            float free = length - KnobLength(length);
            if (free > 0f)
            {
                view.Value += (view.IsHorizontal ? moved.X : -moved.Y) / free;
            }
        }
    }

    private float KnobLength(float track) => Math.Min(track, Math.Max(ShortestKnob, track * share));
}
