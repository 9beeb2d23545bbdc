/*
 * Furnishes the street: the buildings and cargo at the enemies' entrances, the wrecks, stalls and
 * barricades, and the lanterns and neon signs. AddEntrances reads its places from the first post,
 * so it follows the spawn entries, whereas the other methods use fixed coordinates that have to
 * fit the houses and gates built elsewhere in the class. AddLights hands each shop sign to
 * AddNeon, which works out size, bracket and glow from the text, the colour and a point on the
 * wall.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

public abstract partial class LanternQuarter
{
    private void AddEntrances(PlaceKit kit)
    {
        // Only the first post is read, as for the hatch in the ground, so further posts would get
        // no scenery of their own here.
        Post post = Posts[0];
        Shelter.Build(kit, post, CeilingHeight);
        DumplingHouse.Build(kit, post.SillOf(post.Entries.Window), post.Facing(post.Entries.Window), "DUMPLINGS", Lacquer);
        // The container stands where the stack entry says and the crates 3.5 behind it. Moving
        // that entry moves both, and nothing here checks what else stands there.
        Container.Build(kit, post.RimOf(post.Entries.Stack), post.Facing(post.Entries.Stack), Surface.Timber, new Vector3(0.40f, 0.50f, 0.42f));
        Crates.AddStack(kit, post.Behind(post.Entries.Stack, 3.5f), post.Facing(post.Entries.Stack), 7);
    }

    /// <summary>It keeps to the kerbs: the middle of the street is the field of fire.</summary>
    private static void AddWreckage(PlaceKit kit)
    {
        kit.Add(StreetProps.Cars[1], new Vector3(-6.2f, 0f, 15f), 8f);
        kit.Add(StreetProps.Cars[3], new Vector3(6.1f, 0f, 62.5f), 196f);
        kit.Add(Vans.Lorry, new Vector3(-14.4f, 0f, 38f), 6f);
        kit.Add(StreetProps.Cars[2], new Vector3(2.6f, 0f, 37.6f), 28f);
        // Shares its coordinates with the wrecked car above, so the two have to be moved together.
        kit.AddStain(StainKind.Blast, 2.6f, 37.6f, 6f);
        Stall.Build(kit, new Vector3(6.3f, 0f, 14f), 262f, new Vector3(0.56f, 0.14f, 0.10f));
        Stall.Build(kit, new Vector3(6.5f, 0f, 18.4f), 274f, new Vector3(0.60f, 0.44f, 0.12f));
        Stall.Build(kit, new Vector3(-6.3f, 0f, 61.6f), 84f, new Vector3(0.16f, 0.38f, 0.34f));
        Stall.Build(kit, new Vector3(-6.5f, 0f, 57.2f), 95f, new Vector3(0.56f, 0.14f, 0.10f));
        Stall.Build(kit, new Vector3(14.6f, 0f, 38f), 268f, new Vector3(0.56f, 0.14f, 0.10f));
        Crates.AddStack(kit, new Vector3(7f, 0f, 67.4f), 260f, 3);
        Crates.AddStack(kit, new Vector3(-6.6f, 0f, 9.6f), 80f, 5);
        foreach ((float x, float z, float yaw) in new[] { (-3.9f, 11.6f, 14f), (4.2f, 10.8f, 160f), (3.9f, 65f, 10f), (-4.1f, 65.4f, 170f) })
        {
            kit.Add(StreetProps.RoadBlock, new Vector3(x, 0f, z), yaw);
        }

        foreach (Vector3 barrel in (ReadOnlySpan<Vector3>)[new(-3.6f, 0f, 19.5f), new(3.8f, 0f, 57f), new(-3.2f, 0f, 42f)])
        {
            // The turn is taken from the position to make the barrels differ: 19.5 * 20 = 390
            // degrees, which is 30, then 60 and 120 for the others.
            kit.Add(StreetProps.Barrel, barrel, barrel.Z * 20f);
            kit.Fires.Add(barrel + Vector3.UnitY * 0.82f);
            kit.AddStain(StainKind.Soot, barrel.X, barrel.Z, 1.8f);
        }

        kit.Add(StreetProps.Rubble[0], new Vector3(-7.4f, 0f, 21.1f), 54f);
        kit.Add(StreetProps.Rubble[1], new Vector3(7.7f, 0f, 53.8f), 146f);
        kit.Add(StreetProps.CoveredBody, new Vector3(4f, 0f, 13.4f), 64f);
        kit.Add(StreetProps.CoveredBody, new Vector3(-3.8f, 0f, 63.6f), 110f);
        for (int i = 0; i < 12; i++)
        {
            // A fixed scatter without a random generator. The remainder runs from 0 to 8, so x
            // stays between -4 and 4, and z ends at 63.7. For i = 10, 370 % 9 = 1 gives x = -3, z
            // = 59 and a size of 1.6.
            kit.AddBloodStain(i * 37 % 9 - 4f, 12f + i * 4.7f, 1.2f + i % 3 * 0.4f);
        }

        kit.Mists.Add((new Vector3(-8f, 0.8f, 38f), 12f));
        kit.Mists.Add((new Vector3(16f, 0f, 66f), 16f));
    }

    private static void AddLights(PlaceKit kit)
    {
        // The last one hangs over the name on the gate.
        foreach ((float z, float high) in (ReadOnlySpan<(float, float)>)[(12f, 8.9f), (18f, 8.9f), (54f, 9.5f)])
        {
            // Hung askew, with the far end 1.5 further along the street. The last argument is a
            // different number for each string in this method.
            PaperLanterns.String(kit, new Vector3(-StreetSide, high, z), new Vector3(StreetSide, high, z + 1.5f), (int)z);
        }

        foreach (float z in (ReadOnlySpan<float>)[60f, 65f])
        {
            // The houses on this side end at z = 58, so past them a mast has to hold the string.
            // It is 9.1 high and the string is tied at 8.9.
            kit.Timber.AddBar(new Vector3(StreetSide - 0.4f, 0f, z), new Vector3(StreetSide - 0.4f, 9.1f, z), 0.2f, new Vector3(0.5f, 0.4f, 0.3f));
            PaperLanterns.String(kit, new Vector3(-StreetSide, 8.9f, z - 1f), new Vector3(StreetSide - 0.4f, 8.9f, z), (int)z);
        }

        // Runs along the square from one gate to the other. The 8.1 and 6.2 are the place and
        // height of the gates' outer pillars, and SquareNear - 1 and SquareFar + 1 are where the
        // gates stand; they must change together.
        PaperLanterns.String(kit, new Vector3(-8.1f, 6.2f, SquareNear - 1f), new Vector3(-8.1f, 6.2f, SquareFar + 1f), 1);
        PaperLanterns.String(kit, new Vector3(8.1f, 6.2f, SquareNear - 1f), new Vector3(8.1f, 6.2f, SquareFar + 1f), 2);
        kit.Add(StreetProps.LampPost, new Vector3(-6.6f, 0f, 33f), 90f);
        kit.Add(StreetProps.LampPost, new Vector3(6.6f, 0f, 44f), 270f);
        AddNeon(kit, "TEA", new SKColor(70, 255, 150), new Vector3(-StreetSide, 5.4f, 15f));
        AddNeon(kit, "NOODLES", new SKColor(255, 70, 70), new Vector3(StreetSide, 5.3f, 20f));
        AddNeon(kit, "HERBS", new SKColor(255, 180, 60), new Vector3(-StreetSide, 5.3f, 57f));
        AddNeon(kit, "BATHS", new SKColor(70, 190, 255), new Vector3(StreetSide, 5.3f, 55f));
    }

    /// <summary>On a bracket across the view, to be read from both ends of the street.</summary>
    private static void AddNeon(PlaceKit kit, string text, SKColor color, Vector3 wall)
    {
        const float Height = 0.7f;
        float width = Height * Signs.AspectOf(text);
        // Points from the wall to the middle of the street, so wall.X must not be 0: there would
        // be no direction, and the sign would collapse onto its bracket. At x = -9 it is +x.
        Vector3 outwards = Vector3.UnitX * -MathF.Sign(wall.X),
            middle = wall + outwards * (0.6f + width / 2f),
            above = Vector3.UnitY * (Height / 2f + 0.04f);
        // The sign begins 0.6 from the wall and ends at 0.6 + width, so the bracket reaches 0.1
        // beyond it.
        kit.Painted.AddBar(wall + above, wall + above + outwards * (0.7f + width), 0.07f, new Vector3(0.16f));
        // Two panels back to back, 0.06 apart, so that the text reads the right way round from
        // either end and the two do not share a plane.
        kit.Add(Signs.Neon(text, color), middle - Vector3.UnitZ * 0.03f, 180f, width, Height, 1.6f);
        kit.Add(Signs.Neon(text, color), middle + Vector3.UnitZ * 0.03f, 0f, width, Height, 1.6f);
        // Brings the colour's bytes to a range of 0 to 1 and then raises them by 2.4: 255, 70, 70
        // becomes about 2.4, 0.66, 0.66.
        kit.AddBounceLight(middle - Vector3.UnitY * 0.8f, new Vector3(color.Red, color.Green, color.Blue) / 255f * 2.4f);
    }
}
