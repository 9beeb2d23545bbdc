/*
 * Raises a single cliff from 34 tilted stone blocks, tallest in the middle, and roughens them with
 * noise. Cliff holds both halves of the recipe: Shape builds the rock and Paint colours each point
 * of it.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Bare rock, to close a horizon.</summary>
public static class Crags
{
    /// <summary>Some 36 metres across and 22 high, with turf on its ledges.</summary>
    public static readonly Prop Cliff = new("cliff", new Bounds(new(-22f, -1f, -19f), new(22f, 27f, 19f)), 0.5f, Shape, Paint, 0.12f);

    private static Sculpture Shape()
    {
        var random = new Random(5);
        var rock = new Sculpture { Displacement = p => (Noise.Fbm(p * new Vector3(0.35f, 0.8f, 0.35f)) - 0.5f) * 1.4f };
        for (int i = 0; i < 34; i++)
        {
            // Steps of 2.4 radians with a square-root radius spread the blocks evenly, without
            // rows. The first is 20 to 23 high, the last about 5 to 8.
            float angle = i * 2.4f,
                share = MathF.Sqrt(i / 34f),
                high = 23f - share * 15f - random.NextSingle() * 3f;
            var centre = new Vector3(MathF.Cos(angle) * share * 15f, high / 2f, MathF.Sin(angle) * share * 12f);
            var tilt = Quaternion.CreateFromYawPitchRoll(random.NextSingle() * 3f, 0.08f, random.NextSingle() * 0.2f - 0.1f);
            rock.Add(new RoundBox(centre, new Vector3(3.2f, high / 2f, 2.8f), 0.4f, tilt), MaterialId.Stone, 0.4f);
        }

        return rock;
    }

    private static Paint Paint(SurfacePoint point)
    {
        Vector3 stone = new Vector3(0.44f, 0.41f, 0.39f) * (0.55f + Noise.Fbm(point.Position * new Vector3(0.2f, 1.2f, 0.2f)) * 0.8f);
        // Turf depends on how level the rock is: none up to a normal Y of 0.4, full cover from
        // about 0.73.
        return new Paint(Vector3.Lerp(stone, new Vector3(0.26f, 0.32f, 0.16f), Math.Clamp(point.Normal.Y * 3f - 1.2f, 0f, 1f)), Gloss: 0.05f);
    }
}
