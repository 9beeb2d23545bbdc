namespace SableFen.Engine;

/// <summary>
/// Whatever is measured is shown as lit segments, like the level meter of a radio.
/// A second value shows what an upgrade or reward would add.
/// </summary>
public sealed class Meter : Widget
{
    /// <summary>0 to 1.</summary>
    public float Value { get; set; }

    /// <summary>0 to 1, from the same end; shows where it lies above the value.</summary>
    public float Preview { get; set; }

    public Color PreviewColor { get; set; } = Color.White;

    public Color DarkColor { get; set; } = new(0.3f, 0.36f, 0.33f, 0.45f);

    /// <summary>So many segments; 0 for as many as find room.</summary>
    public int Segments { get; set; }

    /// <summary>Width of a segment with its gap, when their number is free.</summary>
    public float Pitch { get; set; } = 6f;

    public float Gap { get; set; } = 1.6f;

    protected internal override void Draw(UiRenderer renderer)
    {
        Area bounds = LocalRect;
        int count = Segments > 0 ? Segments : Math.Max(1, (int)MathF.Round(bounds.Width / Pitch));
        float pitch = (bounds.Width + (Segments > 0 ? Gap : 0f)) / count;
        int lit = LitOf(Value, count);
        int preview = LitOf(Preview, count);

        for (int i = 0; i < count; i++)
        {
            float left = bounds.Left + i * pitch;
            renderer.Flat(
                Area.Edges(left, bounds.Top, left + pitch - Gap, bounds.Bottom),
                i < lit ? Color
                    : i < preview ? PreviewColor
                    : DarkColor
            );
        }
    }

    /// <summary>A little is never shown as nothing, nor nearly all as all.</summary>
    private static int LitOf(float value, int count)
    {
        int lit = (int)MathF.Round(Math.Clamp(value, 0f, 1f) * count);
        return value > 0f && lit == 0 ? 1
            : value < 1f && lit == count && count > 1 ? count - 1
            : lit;
    }
}
