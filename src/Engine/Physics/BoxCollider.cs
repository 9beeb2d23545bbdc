using System.Numerics;

namespace SableFen.Engine;

/// <summary>A box that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>Metres: more than anything is pressed into it.</summary>
    private const float Overlap = 0.5f;

    private Vector3 size = Vector3.One;

    /// <summary>Full edges, before the object's scale.</summary>
    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            ShapeChanged();
        }
    }

    /// <summary>
    /// Shafts from top to bottom, in metres along its own x and z from its middle. Only free bodies find them: for rays and for whoever
    /// walks, the box is whole. They and its size are fixed from the first free body on.
    /// </summary>
    public IReadOnlyList<(Vector2 Low, Vector2 High)> Holes { get; set; } = [];

    internal override IReadOnlyList<RoundedBox> Solids
    {
        get
        {
            if (Holes.Count == 0)
            {
                return base.Solids;
            }

            Vector3 half = Shape.HalfExtents;
            List<(Vector2 Low, Vector2 High)> left = [(new(-half.X, -half.Z), new(half.X, half.Z))];
            foreach ((Vector2 Low, Vector2 High) hole in Holes)
            {
                left = [.. left.SelectMany(part => Around(part, hole))];
            }

            return [.. left.Select(part => Upright(part.Low, part.High, half.Y))];
        }
    }

    private static RoundedBox Upright(Vector2 low, Vector2 high, float halfHeight)
    {
        Vector2 middle = (low + high) / 2f,
            half = (high - low) / 2f;
        return new(new(middle.X, 0f, middle.Y), Quaternion.Identity, new(half.X, halfHeight, half.Y), 0f);
    }

    /// <summary>
    /// What a hole leaves of a part: a strip on each of its sides. They overlap, or whatever is pressed into the seam between two would be
    /// pushed to and fro by them, and never out.
    /// </summary>
    private static IEnumerable<(Vector2 Low, Vector2 High)> Around(
        (Vector2 Low, Vector2 High) part,
        (Vector2 Low, Vector2 High) hole
    )
    {
        Vector2 low = Vector2.Clamp(hole.Low, part.Low, part.High),
            high = Vector2.Clamp(hole.High, part.Low, part.High);
        if (low.X >= high.X || low.Y >= high.Y)
        {
            return [part];
        }

        float from = MathF.Max(part.Low.Y, low.Y - Overlap),
            to = MathF.Min(part.High.Y, high.Y + Overlap);
        (Vector2 Low, Vector2 High)[] sides =
        [
            (part.Low, part.High with { Y = low.Y }),
            (part.Low with { Y = high.Y }, part.High),
            (part.Low with { Y = from }, new(low.X, to)),
            (new(high.X, from), part.High with { Y = to }),
        ];
        return sides.Where(static side => side.Low.X < side.High.X && side.Low.Y < side.High.Y);
    }

    private protected override RoundedBox MakeShape() =>
        new(Object.ToWorldPoint(Centre), Object.Rotation, Vector3.Abs(Object.Scale * size) * 0.5f, 0f);
}
