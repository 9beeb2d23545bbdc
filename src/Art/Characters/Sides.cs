namespace SableFen.Art.Characters;

public enum Side
{
    Left,
    Right,
}

public static class Sides
{
    public static readonly Side[] Both = [Side.Left, Side.Right];

    /// <summary>The game's space is left-handed: x grows to the right.</summary>
    public static float Sign(this Side side) => side == Side.Right ? 1 : -1;

    public static Side Other(this Side side) => side == Side.Right ? Side.Left : Side.Right;
}
