/*
 * Fits a plate booth with key boards, bars and a lamp. The boards are built up in layers by z:
 * dark panel at the wall, keys just before it, grille at 0.12. The upper cage starts at
 * Booth.High, and its rail and corner poles share the height 3.36.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>The cage in which a wing's keys were kept: riveted plate below, bars and mesh above, and a red lamp that still turns.</summary>
internal static class KeyCage
{
    private static readonly Vector3 plate = new(0.30f, 0.40f, 0.46f),
        bars = new(0.16f, 0.19f, 0.22f);

    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name)
    {
        Site house = Booth.Build(kit, sill, facing, Surface.Plate, plate, new(0.4f), new(3.6f, 2.2f, 1f));
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            house.Box(Surface.Painted, (side * 1.14f, side * 1.72f), (0.95f, 2.2f), (0f, 0.02f), new(0.07f, 0.08f, 0.09f));
            for (int i = 0; i < 12; i++)
            {
                // Twelve keys hang in three columns and four rows, the row coming from
                // whole-number division. Key 7 is column 1, row 2: x 1.42 times side, y 1.45.
                float x = side * (1.22f + i % 3 * 0.2f),
                    y = 2.05f - i / 3 * 0.3f;
                house.Box(Surface.Painted, (x - 0.03f, x + 0.03f), (y - 0.14f, y), (0.03f, 0.05f), new(0.82f, 0.66f, 0.3f));
            }

            house.Grille(side * 1.1f, side * 1.78f, 0.9f, 2.25f, 0.12f, 0.14f, bars);
        }

        house.Grille(-1.9f, 1.9f, Booth.High, 3.35f, 0.05f, 0.16f, bars);
        house.Bar(Surface.Painted, new(-1.95f, 3.36f, 0.05f), new(1.95f, 3.36f, 0.05f), 0.08f, bars);
        foreach (float x in (ReadOnlySpan<float>)[-1.9f, 1.9f])
        {
            // These poles run from the ground to the top rail and are given as iron, unlike the
            // bars, which name no solid kind.
            house.Pole(Surface.Painted, new(x, 0f, 0.05f), new(x, 3.36f, 0.05f), 0.12f, bars, SolidKind.Iron);
        }

        SignalLamp.Add(kit, house.At(0f, 2.87f, 0f), new(1f, 0.16f, 0.08f));
        kit.AddBounceLight(house.At(0f, 2.9f, 1.2f), new(2.8f, 0.5f, 0.3f));
        house.AddName(name, new SKColor(236, 220, 176), new SKColor(92, 26, 22));
    }
}
