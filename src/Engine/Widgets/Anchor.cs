using System.Numerics;

namespace SableFen.Engine;

public enum Side
{
    Centre,
    Left,
    Right,
    Top,
    Bottom,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight,
}

/// <summary>Keeps its object at an edge or corner of the screen, whatever its parents' sizes are.</summary>
public sealed class Anchor : Component
{
    public Side Side { get; set; }

    /// <summary>Units from that edge or corner.</summary>
    public Vector2 Offset { get; set; }

    protected internal override void Enabled()
    {
        Display.Resized += Apply;
        Apply();
    }

    protected internal override void Disabled() => Display.Resized -= Apply;

    /// <summary>Puts it there again after something has moved it.</summary>
    public void Apply()
    {
        Vector2 place = Display.Size / 2f * DirectionOf(Side) + Offset;
        Object.Position = new Vector3(place / Display.UnitsPerMetre, Object.Position.Z);
    }

    private static Vector2 DirectionOf(Side side) =>
        side switch
        {
            Side.Left => new Vector2(-1f, 0f),
            Side.Right => new Vector2(1f, 0f),
            Side.Top => new Vector2(0f, 1f),
            Side.Bottom => new Vector2(0f, -1f),
            Side.TopLeft => new Vector2(-1f, 1f),
            Side.TopRight => new Vector2(1f, 1f),
            Side.BottomLeft => new Vector2(-1f, -1f),
            Side.BottomRight => new Vector2(1f, -1f),
            _ => Vector2.Zero,
        };
}
