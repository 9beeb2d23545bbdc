/*
 * Fills the loft with sails, flags, goods and lamps, placed straight in room coordinates. Cloth is
 * made of single triangles whose corners come from small local functions of a seam or knot number;
 * neighbours ask for the same number, so they share corners and leave no gaps. What burns, blocks
 * or shines is added apart from what is drawn: the lit barrel has its own fire, the bench its
 * collider and each lamp its light, and these must be moved together.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class SailLoft
{
    private static readonly Vector3 canvas = new(0.80f, 0.74f, 0.60f),
        tanned = new(0.56f, 0.24f, 0.15f);

    /// <summary>Sails hung up to dry, and signal flags between the trusses.</summary>
    private static void AddSails(PlaceKit kit)
    {
        AddSail(kit, new Vector3(-9f, 5.2f, 16f), 4.6f, 4.2f, canvas);
        AddSail(kit, new Vector3(3.6f, 5.2f, 19.2f), 4.4f, 4.4f, tanned);
        AddSail(kit, new Vector3(5.6f, 5.2f, 12f), 3.6f, 2.2f, canvas);
        Vector3[] colours = [new(0.7f, 0.14f, 0.1f), new(0.8f, 0.66f, 0.16f), new(0.14f, 0.26f, 0.56f), new(0.8f)];
        // The line hangs in a parabola: the sag is zero at knots 0 and 16 and greatest at 8, where
        // 0.012 * 8 * 8 = 0.77 takes it from 5.2 down to 4.43.
        Vector3 At(int knot) => new(-8f + knot, 5.2f - 0.012f * knot * (16 - knot), 8f + knot / 4f);
        // Each span carries one flag on its first 0.6, so a gap stays before the next. The point
        // hangs 0.6 below the middle of that stretch.
        for (int knot = 0; knot < 16; knot++)
        {
            kit.Painted.AddBar(At(knot), At(knot + 1), 0.02f, wood);
            Vector3 from = At(knot),
                to = Vector3.Lerp(from, At(knot + 1), 0.6f);
            kit.Painted.AddTriangle(to, from, (from + to) / 2f - Vector3.UnitY * 0.6f, colours[knot % colours.Length]);
        }
    }

    /// <summary>Cloths side by side, in folds, each shorter than the last.</summary>
    private static void AddSail(PlaceKit kit, Vector3 left, float width, float drop, Vector3 tint)
    {
        const int Cloths = 12;
        // Gives the upper end of a seam. Odd seams stand 0.16 further along z, and that zigzag
        // makes the folds.
        Vector3 At(int seam) => left + new Vector3(width * seam / Cloths, 0f, seam % 2 * 0.16f);
        kit.Timber.AddBar(left - Vector3.UnitX * 0.3f, left + Vector3.UnitX * (width + 0.3f), 0.14f, wood);
        for (int cloth = 0; cloth < Cloths; cloth++)
        {
            // The hem climbs from the full drop at seam 0 to 0.45 of it at seam 12. The first
            // sail, with a drop of 4.2 from 5.2, hangs to 1 above the floor on the left and to
            // 3.31 on the right.
            Vector3 Hem(int seam) => At(seam) - Vector3.UnitY * (drop * (1f - 0.55f * seam / Cloths));
            Vector3 shade = tint * (cloth % 2 == 0 ? 1f : 0.84f);
            // Two triangles make one cloth, split from its lower right corner to its upper left.
            kit.Painted.AddTriangle(Hem(cloth), Hem(cloth + 1), At(cloth), shade);
            kit.Painted.AddTriangle(Hem(cloth + 1), At(cloth + 1), At(cloth), shade);
        }
    }

    private static void AddStores(PlaceKit kit)
    {
        Crates.AddStack(kit, new Vector3(-7.6f, 0f, 17.6f), 160f, 4);
        Crates.AddStack(kit, new Vector3(8.2f, 0f, 7.4f), 265f, 9);
        Crates.AddStack(kit, new Vector3(-3.9f, 0f, 18.6f), 185f, 12);
        kit.Add(StreetProps.Sandbags, new Vector3(-2.7f, 0f, 2.9f), 20f);
        kit.Add(StreetProps.Sandbags, new Vector3(2.9f, 0f, 3f), 338f);
        kit.Add(StreetProps.Barrel, new Vector3(-6.4f, 0f, 8f), 20f);
        kit.Fires.Add(new Vector3(-6.4f, 0.82f, 8f));
        kit.Add(StreetProps.Barrel, new Vector3(3.2f, 0f, 18.8f), 70f);
        kit.Add(StreetProps.Barrel, new Vector3(3.9f, 0f, 18.5f), 10f);
        kit.Add(StreetProps.CoveredBody, new Vector3(5.4f, 0f, 6.6f), 30f);

        // The sailmakers' bench, bolts of canvas on end behind it, and coils of rope.
        var bench = new Vector3(-8.7f, 0f, 11f);
        kit.Timber.AddBox(bench + Vector3.UnitY * 0.86f, new Vector3(1.2f, 0.1f, 4.4f), wood * 1.3f);
        // One box from the floor up to 0.9 covers top and legs together, so the space under the
        // bench is closed too.
        kit.AddCollider(bench + Vector3.UnitY * 0.45f, new Vector3(1.2f, 0.9f, 4.4f));
        // One pass adds a leg, a cloth on the bench, an upright bolt and a coil of rope, as there
        // are four of each.
        for (int i = 0; i < 4; i++)
        {
            // The remainder picks the side and the integer division i / 2 the end: 0 to 3 give x
            // and z of (-0.5, -2), (0.5, -2), (-0.5, 2) and (0.5, 2).
            kit.Timber.AddBox(bench + new Vector3(i % 2 - 0.5f, 0.42f, i / 2 * 4f - 2f), new Vector3(0.1f, 0.84f, 0.1f), wood);
            kit.Painted.AddBox(
                bench + new Vector3(0f, 0.98f, i - 1.5f),
                new Vector3(0.8f, 0.08f + i % 3 * 0.08f, 0.6f),
                i == 2 ? tanned : canvas,
                Angles.ToRotation(0f, i * 13f)
            );
            Drum.Add(kit.Painted, new Vector3(-9.2f + i % 2 * 0.5f, 0f, 13.8f + i * 0.4f), 0.22f, 1.6f + i % 3 * 0.3f, i == 1 ? tanned : canvas);
            // Coils 0.07 thick are stacked 0.08 apart, so their faces do not coincide; the
            // changing radius and small shift keep the pile uneven.
            Drum.Add(kit.Painted, new Vector3(4.9f + i * 0.02f, i * 0.08f, 4.9f), 0.5f - i % 2 * 0.05f, 0.07f, wood * 1.2f, 12);
        }

        // The half turn makes the sign on the wall at Front look back into the room.
        kit.Add(
            Signs.Painted("HARBOUR WATCH", new SKColor(226, 214, 184), new SKColor(30, 52, 54)),
            new Vector3(0f, 3.2f, Front - 0.16f),
            180f,
            3.7f,
            0.5f,
            glow: 0.2f
        );
        kit.Add(Signs.Notice("ROSTER", new SKColor(40, 50, 60)), new Vector3(2.7f, 1.8f, Front - 0.03f), 180f, 0.6f, 0.84f, askew: 3f);
    }

    private static void AddLights(PlaceKit kit)
    {
        // These four hang on a cord that ends 0.2 below WallHeight, while the two lower lamps
        // after them get none.
        foreach (Vector3 lamp in (ReadOnlySpan<Vector3>)[new(-3.5f, 4f, 8f), new(3.5f, 4f, 8f), new(-2.5f, 4f, 16f), new(3f, 4f, 16f)])
        {
            kit.Painted.AddBar(lamp, lamp with { Y = WallHeight - 0.2f }, 0.025f, new Vector3(0.15f));
            AddLamp(kit, lamp, new Vector3(3.6f, 2.9f, 2f));
        }

        AddLamp(kit, new Vector3(-7.6f, 2.85f, -1f), new Vector3(2f, 1.5f, 0.9f));
        AddLamp(kit, new Vector3(6.2f, 2.85f, -1f), new Vector3(2f, 1.5f, 0.9f));
        // Nothing is drawn for these four: they add light without a lamp to show for it.
        kit.AddBounceLight(new Vector3(0f, 2.4f, 1.5f), new Vector3(1.2f, 0.85f, 0.5f));
        kit.AddBounceLight(new Vector3(0f, 4.6f, 12f), new Vector3(0.9f, 1f, 1.1f));
        kit.AddBounceLight(new Vector3(-7f, 2.6f, 13f), new Vector3(0.9f, 1.3f, 1.8f));
        kit.AddBounceLight(new Vector3(6f, 2.6f, 10.5f), new Vector3(1.6f, 1.2f, 0.8f));
    }

    private static void AddLamp(PlaceKit kit, Vector3 place, Vector3 light)
    {
        // The place is the rim of the shade, which rises 0.3 from it. The glowing cone has a
        // negative height and points down 0.16, and the light sits at 0.18, just below that tip
        // and outside both cones.
        Drum.AddCone(kit.Painted, place, 0.42f, 0.3f, new Vector3(0.16f, 0.30f, 0.26f), 10);
        Drum.AddCone(kit[Surface.Glow], place, 0.2f, -0.16f, new Vector3(1f, 0.78f, 0.46f));
        kit.AddLight(place - Vector3.UnitY * 0.18f, light, 1.1f, shinesDown: true);
    }
}
