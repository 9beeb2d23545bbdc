using System.Numerics;

namespace SableFen.Art.Sculpting;

/// <summary>
/// A cloth on level ground and over what lies there. It is a membrane with a weight: pulled taut between what holds it up, and sagging to the
/// ground everywhere else. Solid below, so that no edge of it can stand free.
/// </summary>
public sealed record Drape : Shape
{
    private const float Cell = 0.025f;

    /// <summary>How sharply it bends down to the ground, as its second derivative per metre.</summary>
    private const float Weight = 9f;

    private const int Rounds = 400;

    /// <summary>Metres. The hem lies in a roll: what is lower would vanish in the dark that is drawn at the foot of things.</summary>
    private const float Hem = 0.045f;

    /// <summary>Metres: of a fold at the hem, and by how much that winds.</summary>
    private const float FoldHeight = 0.045f,
        Winding = 0.13f;

    /// <summary>A height is no distance: the steeper the cloth, the nearer is its surface.</summary>
    private const float Steepness = 0.6f;

    private readonly Vector2 halfSize;
    private readonly float[,] heights;

    /// <param name="halfSize">Along x and z.</param>
    public Drape(Vector2 halfSize, params Ellipsoid[] under)
    {
        this.halfSize = halfSize;
        int across = (int)(halfSize.X * 2f / Cell) + 1,
            along = (int)(halfSize.Y * 2f / Cell) + 1;
        float[,] floor = new float[across, along];
        for (int x = 0; x < across; x++)
        {
            for (int z = 0; z < along; z++)
            {
                floor[x, z] = under.Max(thing => TopOf(thing, new Vector2(x, z) * Cell - halfSize));
            }
        }

        heights = (float[,])floor.Clone();
        for (int round = 0; round < Rounds; round++)
        {
            for (int x = 1; x < across - 1; x++)
            {
                for (int z = 1; z < along - 1; z++)
                {
                    float taut = (heights[x - 1, z] + heights[x + 1, z] + heights[x, z - 1] + heights[x, z + 1]) / 4f;
                    heights[x, z] = MathF.Max(floor[x, z], taut - Weight * Cell * Cell / 4f);
                }
            }
        }
    }

    public override float Distance(Vector3 p)
    {
        var at = new Vector2(p.X, p.Z);
        Vector2 share = Vector2.Abs(at) / halfSize,
            beyond = Vector2.Abs(at) - halfSize + new Vector2(Winding * Noise.Fbm(new Vector3(at.X, 0f, at.Y) * 3.5f));
        float outside = Vector2.Max(beyond, Vector2.Zero).Length() + MathF.Min(MathF.Max(beyond.X, beyond.Y), 0f),
            above = (p.Y - MathF.Max(Hem, HeightAt(at)) - FoldAt(at, share)) * Steepness;
        var rounded = Vector2.Max(new Vector2(outside, above) + new Vector2(Hem), Vector2.Zero);
        return rounded.Length() + MathF.Min(MathF.Max(outside, above) + Hem, 0f) - Hem;
    }

    /// <summary>The height of a thing's upper side above the ground; 0 beside it.</summary>
    private static float TopOf(Ellipsoid thing, Vector2 at)
    {
        Vector2 away = (at - new Vector2(thing.Centre.X, thing.Centre.Z)) / new Vector2(thing.Radii.X, thing.Radii.Z);
        float rest = 1f - away.LengthSquared();
        return rest <= 0f ? 0f : MathF.Max(0f, thing.Centre.Y + thing.Radii.Y * MathF.Sqrt(rest));
    }

    /// <summary>Folds run from what holds the cloth up to its nearest edge, and grow on the way.</summary>
    private static float FoldAt(Vector2 at, Vector2 share)
    {
        float toEnds = Math.Clamp((share.Y - share.X) * 3f + 0.5f, 0f, 1f),
            fold = float.Lerp(Noise.At(new Vector3(at.X * 2.5f, 0f, at.Y * 11f)), Noise.At(new Vector3(at.X * 11f, 5f, at.Y * 2.5f)), toEnds),
            loose = MathF.Max(share.X, share.Y);
        return FoldHeight * fold * fold * loose;
    }

    private float HeightAt(Vector2 at)
    {
        Vector2 place = Vector2.Clamp((at + halfSize) / Cell, Vector2.Zero, new Vector2(heights.GetLength(0) - 1.01f, heights.GetLength(1) - 1.01f));
        (int x, int z) = ((int)place.X, (int)place.Y);
        (float u, float v) = (place.X - x, place.Y - z);
        return float.Lerp(float.Lerp(heights[x, z], heights[x + 1, z], u), float.Lerp(heights[x, z + 1], heights[x + 1, z + 1], u), v);
    }
}
