/*
 * Trims a tiled booth with an arch, pilasters and a cornice, then sets one of two loads on the
 * cornice. The shared parts and the name come first, because the luggage branch returns early.
 * What follows that branch therefore belongs to the globes alone.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A station office of glazed tiles: an arch with brass over the hatch, a cornice, and on it what the office was for.</summary>
internal static class TicketOffice
{
    private static readonly Vector3 cream = new(0.92f, 0.86f, 0.70f),
        brass = new(0.80f, 0.60f, 0.26f);

    /// <param name="hasLuggage">What was never collected is piled up on it; else it bears a lit globe at each corner.</param>
    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, Vector3 tiles, bool hasLuggage)
    {
        Site house = Booth.Build(kit, sill, facing, Surface.Tiles, tiles, brass, new(3.4f, 2.3f, 1.1f));
        house.Box(Surface.Tiles, (-1.82f, 1.82f), (0f, 0.5f), (-Booth.Deep, 0.04f), tiles * 0.6f);
        for (int i = 0; i < 12; i++)
        {
            // Half an ellipse about height 2.12: part 0 is at x -1.12, part 6 at the crown of
            // 2.62, part 12 at x 1.12. The brass jambs below are centred on the same 1.12 and stop
            // at 2.12, so they meet its ends.
            Vector3 Arch(int part) => new(-MathF.Cos(part * MathF.PI / 12f) * 1.12f, 2.12f + MathF.Sin(part * MathF.PI / 12f) * 0.5f, 0.05f);
            house.Bar(Surface.Painted, Arch(i), Arch(i + 1), 0.09f, brass);
        }

        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            house.Box(Surface.Painted, (side * 1.08f, side * 1.16f), (0.9f, 2.12f), (0f, 0.08f), brass);
            house.Box(Surface.Tiles, (side * 1.58f, side * 1.92f), (0f, Booth.High), (-0.2f, 0.14f), cream);
        }

        house.Box(Surface.Concrete, (-2.05f, 2.05f), (Booth.High, Booth.High + 0.2f), (-2.75f, 0.3f), cream);
        house.Box(Surface.Glow, (-1.5f, 1.5f), (Booth.High - 0.05f, Booth.High), (0.17f, 0.23f), new(1f, 0.76f, 0.44f));
        kit.AddBounceLight(house.At(0f, 2.2f, 1.4f), new(3.2f, 2.2f, 1.1f));
        house.AddName(name, new SKColor(240, 222, 170), new SKColor(24, 44, 84), 0.36f, 3.08f, 0.26f);
        if (hasLuggage)
        {
            // Seeded by the length of the name, so a given name gets the same pile at each build;
            // names of equal length share one.
            var random = new Random(name.Length);
            for (int i = 0; i < 9; i++)
            {
                // Five cases lie below and four above. Case 7 is column 2 of the upper layer: x 0,
                // raised by 0.42. Width is drawn before colour, and swapping the draws would
                // change the piles.
                float x = -1.5f + i % 5 * 0.75f,
                    low = Booth.High + 0.2f + i / 5 * 0.42f,
                    wide = 0.3f + random.NextSingle() * 0.08f;
                Vector3 leather = Vector3.Lerp(new(0.42f, 0.24f, 0.13f), new(0.20f, 0.30f, 0.28f), random.NextSingle());
                house.Box(Surface.Painted, (x - wide, x + wide), (low, low + 0.4f), (-0.9f, -0.4f), leather);
                // The strap stands 0.01 proud of the case at top, front and back; flush faces
                // would hide it.
                house.Box(Surface.Painted, (x - wide * 0.5f, x - wide * 0.3f), (low, low + 0.41f), (-0.91f, -0.39f), leather * 0.5f);
            }

            return;
        }

        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // The globe rests at 2.98, the top of its brass foot.
            Drum.Add(kit[Surface.Glow], house.At(side * 1.75f, 2.98f, 0.05f), 0.15f, 0.28f, new(1f, 0.84f, 0.58f));
            house.Box(Surface.Painted, (side * 1.75f - 0.08f, side * 1.75f + 0.08f), (2.9f, 2.98f), (-0.03f, 0.13f), brass);
        }
    }
}
