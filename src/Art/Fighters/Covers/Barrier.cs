/*
 * Sculpts a concrete road block, whole or shot up, for the concrete cover in QuayCovers. Make
 * overlaps three stone boxes and gives them slots and stripes; for the broken look it then bites
 * pieces off the top and adds bars and rubble. The order matters, as the bites must cut the
 * finished block and its stripes, while the bars must stand in the bites uncut.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>A block of poured concrete with a broad foot, as put across roads; shot at, its steel shows.</summary>
internal static class Barrier
{
    /// <summary>
    /// Both looks share this box, so it has to hold the rubble too: a stone lies up to 0.52 from
    /// the middle and measures up to 0.10 to either side, which makes the 0.62.
    /// </summary>
    public static readonly Bounds Bounds = new(new(-1.35f, -0.02f, -0.62f), new(1.35f, 1.28f, 0.62f));

    public static Sculpture Make(bool isWhole)
    {
        var block = new Sculpture { Displacement = p => (Noise.Fbm(p * 9f) - 0.5f) * 0.016f };
        block.Add(new RoundBox(new(0, 0.12f, 0), new(1.18f, 0.13f, 0.28f), 0.03f), MaterialId.Stone, 0.05f);
        block.Add(new RoundBox(new(0, 0.34f, 0), new(1.18f, 0.18f, 0.21f), 0.03f), MaterialId.Stone, 0.14f);
        block.Add(new RoundBox(new(0, 0.78f, 0), new(1.18f, 0.37f, 0.13f), 0.03f), MaterialId.Stone, 0.12f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            block.Carve(new RoundBox(new(0.65f * side, 0.05f, 0), new(0.16f, 0.07f, 0.6f), 0.02f), MaterialId.Rubber, 0.02f);
        }

        for (int i = -2; i <= 2; i++)
        {
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                block.Add(
                    new RoundBox(new(i * 0.40f, 0.88f, 0.128f * side), new(0.060f, 0.19f, 0.012f), 0.006f, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.7f)),
                    MaterialId.Stripe,
                    0.004f
                );
            }
        }

        if (!isWhole)
        {
            // The bite's lowest point, before tearing, is 1.17 - 0.27 = 0.90. The bars below start
            // at 0.80, so their feet stay rooted in concrete.
            block.Carve(new Torn(new Ellipsoid(new(0.25f, 1.17f, 0), new(0.52f, 0.27f, 0.3f)), 0.07f, 9), MaterialId.Stone, 0.015f);
            block.Carve(new Torn(new Ellipsoid(new(-0.95f, 1.12f, 0.05f), new(0.34f, 0.24f, 0.3f)), 0.06f, 9), MaterialId.Stone, 0.015f);
            foreach ((float x, float lean) in ((float, float)[])[(0.02f, -0.03f), (0.24f, 0.05f), (0.47f, -0.02f), (-0.88f, 0.04f)])
            {
                block.Add(new RoundCone(new(x, 0.80f, 0), new(x + lean, 1.10f, lean * 1.4f), 0.011f, 0.011f), MaterialId.Steel, 0.004f);
            }

            // The fixed seed gives the same rubble on each call. One more draw inside the loop
            // would move the stones after it.
            var random = new Random(4);
            for (int i = 0; i < 11; i++)
            {
                var size = new Vector3(0.05f + random.NextSingle() * 0.09f, 0.04f + random.NextSingle() * 0.05f, 0.05f + random.NextSingle() * 0.05f);
                var place = new Vector3((random.NextSingle() - 0.45f) * 1.9f, size.Y * 0.7f, (i % 2 == 0 ? 1 : -1) * (0.36f + random.NextSingle() * 0.16f));
                block.Add(new RoundBox(place, size, 0.012f, Quaternion.CreateFromYawPitchRoll(random.NextSingle() * 3, 0.2f, 0.2f)), MaterialId.Stone, 0.006f);
            }
        }

        return block;
    }
}
