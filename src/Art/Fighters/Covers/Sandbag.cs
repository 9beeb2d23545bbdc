/*
 * Sculpts the sandbag wall, whole or broken, for the cover in QuayCovers. Wall lays six rows of
 * four and three bags in turn, the lower three rows two deep, and overlaps the bags so that no
 * gaps open between them. Both looks come from one loop and one fixed seed, so what is left of the
 * broken wall matches the whole one.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>A breastwork of sandbags, two deep below.</summary>
internal static class Sandbag
{
    public static readonly Bounds Bounds = new(new(-1.25f, -0.03f, -0.55f), new(1.25f, 1.30f, 0.85f));

    public static Sculpture Wall(bool isWhole)
    {
        var random = new Random(11);
        var wall = new Sculpture { Displacement = p => (Noise.Fbm(p * 11f) - 0.5f) * 0.022f };
        for (int row = 0; row < 6; row++)
        for (int depth = 0; depth < (row < 3 ? 2 : 1); depth++)
        {
            int count = row % 2 == 0 ? 4 : 3;
            for (int i = 0; i < count; i++)
            {
                // Drawn before the test for missing bags, so that a skipped bag uses up its
                // numbers too and the others lie alike in both looks.
                float x = (i - (count - 1) / 2f) * 0.57f,
                    turn = (random.NextSingle() - 0.5f) * 0.2f,
                    lean = (random.NextSingle() - 0.5f) * 0.12f,
                    z = row < 3 ? depth * 0.34f - 0.17f : (random.NextSingle() - 0.5f) * 0.06f;
                // The gap widens upwards around x = 0.15: row 3 loses its middle bag (0.15 <
                // 0.30), row 4 its two inner ones (limit 0.52), and row 5 all three (limit 0.74).
                bool isGone = !isWhole && row > 2 && MathF.Abs(x - 0.15f) < 0.30f + (row - 3) * 0.22f;
                if (isGone)
                {
                    continue;
                }

                wall.Add(
                    new RoundBox(new(x, 0.10f + row * 0.190f, z), new(0.30f, 0.112f, 0.205f), 0.10f, Quaternion.CreateFromYawPitchRoll(turn, 0, lean)),
                    MaterialId.Coat,
                    0.012f
                );
            }
        }

        if (!isWhole)
        {
            // What ran out of the torn ones, and two that fell.
            wall.Add(new Ellipsoid(new(0.15f, 0.02f, 0.40f), new(0.55f, 0.12f, 0.20f)), MaterialId.Coat, 0.03f);
            // Fills the bottom of the gap: row 2 ends at about 0.59, where row 3 lost its bag.
            wall.Add(new Ellipsoid(new(0.15f, 0.57f, 0.02f), new(0.34f, 0.10f, 0.20f)), MaterialId.Coat, 0.05f);
            wall.Add(
                new RoundBox(new(-0.45f, 0.10f, 0.44f), new(0.27f, 0.07f, 0.17f), 0.07f, Quaternion.CreateFromYawPitchRoll(0.7f, 0, 0)),
                MaterialId.Coat,
                0.012f
            );
            wall.Add(
                new RoundBox(new(0.80f, 0.11f, 0.46f), new(0.29f, 0.09f, 0.18f), 0.09f, Quaternion.CreateFromYawPitchRoll(-0.5f, 0.1f, 0)),
                MaterialId.Coat,
                0.012f
            );
        }

        return wall;
    }
}
