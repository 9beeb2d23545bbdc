/*
 * Builds a cookshop round a lacquered shop booth. Posts, beam and sign go through the booth's
 * site, whereas the swept roof, lanterns and steamers go to their own builders with points from
 * house.At. The roof also needs the facing, since a point alone carries no turn.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A cookshop under a swept roof on red posts, with steamers on its counter and lanterns at its eaves.</summary>
internal static class DumplingHouse
{
    private static readonly Vector3 bamboo = new(0.74f, 0.58f, 0.34f);

    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, Vector3 lacquer)
    {
        Site house = Booth.Build(kit, sill, facing, Surface.Timber, lacquer * 0.8f, light: new(4.2f, 2.2f, 0.8f), isShop: true);
        SweptRoof.Build(kit, house.At(0f, 3.25f, -1f), new(5.6f, 1.5f, 4.6f), facing);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            house.Pipe(Surface.Painted, new(side * 2.25f, 0f, 0.7f), new(side * 2.25f, 3.3f, 0.7f), 0.11f, lacquer * 1.4f);
            PaperLanterns.Hang(kit, house.At(side * 1.5f, 3.2f, 1.05f), 0.24f);
            // The stacks differ on purpose of the sign: side -1 gives 5 tiers and side 1 gives 3.
            for (int tier = 0; tier < 4 - (int)side; tier++)
            {
                // Tiers climb by 0.15, and the odd ones take 0.8 of the colour so that they can be
                // told apart.
                Drum.Add(kit.Timber, house.At(side * 0.82f, 0.9f + tier * 0.15f, 0.12f), 0.23f, 0.13f, bamboo * (1f - tier % 2 * 0.2f), 10);
            }
        }

        house.Box(Surface.Painted, (-2.35f, 2.35f), (3.05f, 3.2f), (0.62f, 0.78f), lacquer * 1.2f);
        house.Neon(name, new(0f, 2.62f, 0.08f), 0.42f, new SKColor(255, 120, 60));
        kit.AddBounceLight(house.At(0f, 2.6f, 1.8f), new(3.4f, 1.4f, 0.6f));
    }
}
