using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>
/// A quadratic Bézier curve in millimetres from the head's centre. The shade under it is painted, and lasts at any distance;
/// the hair on it has the colour of all hair.
/// </summary>
internal readonly record struct Brow(Vector2 From, Vector2 Via, Vector2 To)
{
    public string Path => FormattableString.Invariant($"M{From.X} {From.Y} Q{Via.X} {Via.Y} {To.X} {To.Y}");

    public static Brow Of(Expression expression) =>
        expression switch
        {
            Expression.Snarl => new(new(6, 4), new(26, 13), new(54, 25)),
            Expression.Scream => new(new(9, 20), new(28, 35), new(54, 22)),
            Expression.Sorrow => new(new(8, 25), new(28, 21), new(53, 5)),
            Expression.Blank => new(new(11, 14), new(30, 19), new(52, 12)),
            _ => new(new(8, 9), new(28, 22), new(52, 14)),
        };

    /// <summary>Both brows, on the skin.</summary>
    public IEnumerable<Shell> Hairs(IDistanceField head, float thickness)
    {
        const float Lift = 0.0028f;
        Brow brow = this;
        return ((float[])[1, -1]).Select(side =>
            Shell.Strip(
                MaterialId.Hair,
                7,
                t => head.FrontAt(brow.On(t, side)) + Vector3.UnitZ * Lift,
                t => Vector3.UnitY * (thickness * (0.55f + 0.45f * MathF.Sin((0.25f + t * 0.75f) * MathF.PI))),
                0.85f
            )
        );
    }

    private Vector2 On(float t, float side)
    {
        Vector2 p = Vector2.Lerp(Vector2.Lerp(From, Via, t), Vector2.Lerp(Via, To, t), t) / 1000;
        Vector3 place = HeadShapes.At(p.X * side, p.Y, 0);
        return new(place.X, place.Y);
    }
}
