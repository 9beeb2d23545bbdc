using System.Numerics;

namespace SableFen.Engine;

/// <summary>A knob on a line. Its value runs from 0 to 1; it tells its first value once when it starts.</summary>
public sealed class Slider : Component
{
    private float value;

    public event Action<float>? Changed;

    public float Value
    {
        get => value;
        set
        {
            float next = Math.Clamp(Steps > 1 ? MathF.Round(value * (Steps - 1)) / (Steps - 1) : value, 0f, 1f);
            if (next != this.value)
            {
                this.value = next;
                Show();
                Changed?.Invoke(next);
            }
        }
    }

    /// <summary>So many places it can stand at; 0 for any.</summary>
    public int Steps { get; set; }

    public bool IsVertical { get; set; }

    /// <summary>Moves along the line.</summary>
    public Widget? Knob { get; set; }

    /// <summary>Covers the line up to the knob.</summary>
    public Widget? Filling { get; set; }

    protected internal override void Created()
    {
        TouchArea touch = Object.GetOrAdd<TouchArea>();
        touch.Dragged += _ => Follow();
        touch.Pressed += down =>
        {
            if (down)
            {
                Follow();
            }
        };
        Show();
    }

    protected internal override void Started() => Changed?.Invoke(value);

    /// <summary>Puts knob and filling where the value is.</summary>
    public void Show()
    {
        if (Object.Get<Widget>() is not { } line)
        {
            return;
        }

        Area bounds = line.LocalRect;
        if (Knob.OrNone() is { } knob)
        {
            knob.Object.LocalPosition = IsVertical
                ? new Vector3(bounds.X, bounds.Bottom + bounds.Height * value, 0f)
                : new Vector3(bounds.Left + bounds.Width * value, bounds.Y, 0f);
        }

        if (Filling.OrNone() is { } filling)
        {
            filling.Rect = IsVertical
                ? bounds.BottomPart(bounds.Height * value).Centre(filling.Width, bounds.Height * value)
                : bounds.LeftPart(bounds.Width * value).Centre(bounds.Width * value, filling.Height);
        }
    }

    private void Follow()
    {
        if (Object.Get<Widget>() is { } line)
        {
            Vector3 place = Object.ToLocal(new Vector3(Pointer.Position / Display.UnitsPerMetre, Object.Position.Z));
            Area bounds = line.LocalRect;
            Value = IsVertical ? (place.Y - bounds.Bottom) / bounds.Height : (place.X - bounds.Left) / bounds.Width;
        }
    }
}
