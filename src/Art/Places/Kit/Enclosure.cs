using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>Walls around a room or a yard, with a plinth of another surface and gaps where doorways stand.</summary>
internal sealed record Enclosure(Surface Surface, Vector3 Tint, float Height)
{
    private const float Thick = 0.6f;

    public Surface PlinthSurface { get; init; } = Surface.Concrete;
    public Vector3 PlinthTint { get; init; } = new(0.5f);
    public float PlinthHeight { get; init; } = 1f;
    public IReadOnlyList<Doorway> Doorways { get; init; } = [];

    /// <summary>From corner to corner, clockwise as seen from above. Repeat the first corner to close the room.</summary>
    /// <returns>For each wall a frame in the middle of its foot that looks into the room, and half its length.</returns>
    public (Site Wall, float Half)[] Build(PlaceKit kit, params Vector2[] corners) => [.. corners.Zip(corners.Skip(1), (from, to) => AddWall(kit, from, to))];

    private (Site, float) AddWall(PlaceKit kit, Vector2 from, Vector2 to)
    {
        Vector2 middle = (from + to) / 2f,
            along = to - from;
        var wall = new Site(kit, new(middle.X, 0f, middle.Y), float.RadiansToDegrees(MathF.Atan2(along.X, along.Y)) + 90f);
        float half = along.Length() / 2f,
            x = -half;
        IEnumerable<(Doorway Door, Vector3 At)> gaps = Doorways
            .Select(door => (Door: door, At: Vector3.Transform(new Vector3(door.X, 0f, door.Z) - wall.Origin, Quaternion.Inverse(wall.Rotation))))
            .Where(gap => MathF.Abs(gap.At.Z) < 0.1f && MathF.Abs(gap.At.X) < half)
            .OrderBy(gap => gap.At.X);
        foreach ((Doorway door, Vector3 at) in gaps)
        {
            AddPiece(wall, x, at.X - door.Width / 2f, 0f);
            x = at.X + door.Width / 2f;
            AddPiece(wall, x - door.Width, x, door.Height);
        }

        AddPiece(wall, x, half, 0f);
        return (wall, half);
    }

    private void AddPiece(Site wall, float left, float right, float low)
    {
        if (low >= Height)
        {
            return;
        }

        if (low == 0f)
        {
            wall.Panel(PlinthSurface, left, right, 0f, PlinthHeight, 0f, PlinthTint);
            wall.Box(Surface.Painted, (left, right), (PlinthHeight - 0.05f, PlinthHeight + 0.07f), (0f, 0.05f), PlinthTint * 0.7f);
        }

        wall.Panel(Surface, left, right, MathF.Max(low, PlinthHeight), Height, 0f, Tint);
        wall.Collider((left, right), (low, Height), (-Thick, 0f));
    }
}
