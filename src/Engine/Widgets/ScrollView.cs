using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// A window onto something larger. What scrolls hangs below <see cref="Content"/>, laid out from the upper left.
/// Scrolls by drag or wheel, with inertia and elastic overscroll.
/// </summary>
public sealed class ScrollView : Panel
{
    private const float WheelStep = 70f;
    private const float Friction = 5f;
    private const float Spring = 14f;

    private SceneObject? content;
    private Vector2 offset;
    private Vector2 maxOffset;
    private Vector2 speed;
    private Vector2? goal;
    private bool dragged;

    public bool IsHorizontal { get; set; }

    /// <summary>Off: neither finger nor wheel moves it; code still does.</summary>
    public bool CanDrag { get; set; } = true;

    public ScrollBar? Bar { get; set; }

    public SceneObject Content
    {
        get
        {
            if (!content.Exists())
            {
                content = new SceneObject("Content", Object);
                content.Add<Widget>(bounds => bounds.Rect = LocalRect);
            }

            return content;
        }
    }

    /// <summary>How far it is scrolled, in units from the beginning.</summary>
    public float Offset
    {
        get => Along(offset);
        set
        {
            goal = null;
            speed = Vector2.Zero;
            Move(Across(Math.Clamp(value, 0f, MaxOffset)));
        }
    }

    /// <summary>How far it can be scrolled.</summary>
    public float MaxOffset => Along(maxOffset);

    /// <summary>0 at the beginning, 1 at the end.</summary>
    public float Value
    {
        get => MaxOffset <= 0f ? 0f : Math.Clamp(Offset / MaxOffset, 0f, 1f);
        set => Offset = value * MaxOffset;
    }

    /// <summary>Takes in what has changed below the content, and goes back to the beginning.</summary>
    public void Reset()
    {
        Measure();
        Offset = 0f;
    }

    /// <summary>Glides to a place.</summary>
    public void ScrollTo(float place) => goal = Across(Math.Clamp(place, 0f, MaxOffset));

    /// <summary>Finds out how large the content is now. Grids below it ask for this themselves.</summary>
    public void Measure()
    {
        Area bounds = LocalRect;
        float end = IsHorizontal ? bounds.Right : bounds.Bottom;
        float farthest = end;
        foreach (SceneObject child in Content.Children)
        {
            farthest = Farthest(child, Vector2.Zero, Vector2.One, farthest);
        }

        maxOffset = Across(Math.Max(0f, IsHorizontal ? farthest - end : end - farthest));
        if (Offset > MaxOffset)
        {
            Offset = MaxOffset;
        }

        ShowBar();
    }

    protected internal override void Created()
    {
        Clips = true;
        Object.GetOrAdd<TouchArea>();
    }

    protected internal override void Started() => Measure();

    protected override void OnResized()
    {
        if (content.Exists())
        {
            Measure();
        }
    }

    protected internal override void Step()
    {
        if (dragged)
        {
            return;
        }

        float time = Clock.RealDelta;
        Vector2 inside = Vector2.Clamp(offset, Vector2.Zero, maxOffset);
        if ((goal ?? (inside == offset ? null : inside)) is { } place)
        {
            speed = Vector2.Zero;
            Vector2 next = Vector2.Lerp(offset, place, 1f - MathF.Exp(-Spring * time));
            bool there = Vector2.Distance(next, place) < 0.3f;
            goal = there ? null : goal;
            Move(there ? place : next);
        }
        else if (speed.LengthSquared() > 25f)
        {
            Move(offset + speed * time);
            speed *= MathF.Exp(-Friction * time);
        }
    }

    internal void Drag(Vector2 moved)
    {
        if (!CanDrag)
        {
            return;
        }

        dragged = true;
        goal = null;
        Vector2 step = Across(IsHorizontal ? -moved.X : moved.Y);
        bool outside = Vector2.Clamp(offset, Vector2.Zero, maxOffset) != offset;
        Move(offset + step * (outside ? 0.4f : 1f));
        speed = Vector2.Lerp(speed, step / Math.Max(Clock.RealDelta, 0.001f), 0.5f);
    }

    internal void EndDrag()
    {
        dragged = false;
    }

    internal void Scroll(float notches)
    {
        if (CanDrag)
        {
            float from = goal is { } place ? Along(place) : Offset;
            ScrollTo(from - notches * WheelStep);
        }
    }

    private void Move(Vector2 place)
    {
        offset = place;
        Vector3 home = new(LocalRect.X, LocalRect.Y, 0f);
        Content.LocalPosition = home + (IsHorizontal ? new Vector3(-offset.X, 0f, 0f) : new Vector3(0f, offset.Y, 0f));
        ShowBar();
    }

    private void ShowBar()
    {
        if (Bar.OrNone() is { } bar)
        {
            float bounds = IsHorizontal ? Width : Height;
            bar.Show(Value, bounds / (bounds + MaxOffset));
        }
    }

    /// <param name="scale">Of the objects above it. Its own may be a tween that makes it appear.</param>
    private float Farthest(SceneObject node, Vector2 place, Vector2 scale, float farthest)
    {
        if (!node.Active)
        {
            return farthest;
        }

        place += new Vector2(node.LocalPosition.X, node.LocalPosition.Y) * scale;
        if (node.Get<Widget>() is { Width: > 0f } widget && node.Get<Grid>() == null) // A grid's cells go on past its rect.
        {
            Area bounds = widget.LocalRect;
            return IsHorizontal
                ? Math.Max(farthest, place.X + bounds.Right * scale.X)
                : Math.Min(farthest, place.Y + bounds.Bottom * scale.Y);
        }

        scale *= new Vector2(node.LocalScale.X, node.LocalScale.Y);
        foreach (SceneObject child in node.Children)
        {
            farthest = Farthest(child, place, scale, farthest);
        }

        return farthest;
    }

    private float Along(Vector2 value) => IsHorizontal ? value.X : value.Y;

    private Vector2 Across(float value) => IsHorizontal ? new Vector2(value, 0f) : new Vector2(0f, value);
}
