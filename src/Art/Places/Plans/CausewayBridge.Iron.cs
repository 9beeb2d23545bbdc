/*
 * Builds the ironwork above the causeway, and the water with its ships below it. AddPortal is
 * called once for each pier; AddCables then spans the gaps between the portals, and so relies on
 * the same Portal, Span and PortalHeight and on the towers' x of 9.2. AddCatwalks goes by the
 * posts instead of the piers. AddWater sets the surface at one level, from which ships, lamps and
 * breakwater take their heights, and ends with the harbour light.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class CausewayBridge
{
    /// <summary>Two lattice towers and a truss between them, over the road.</summary>
    private static void AddPortal(PlaceKit kit, float z, int pier)
    {
        // The towers' distance from the middle of the road. AddCables and AddLights write the same
        // 9.2 themselves, so a change here must be made there too.
        const float x = 9.2f,
            half = 0.55f;
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // Four legs, one at each corner of a square 1.1 wide.
            foreach ((float a, float b) in ((float, float)[])[(-half, -half), (-half, half), (half, -half), (half, half)])
            {
                kit.Iron.AddBox(new Vector3(x * side + a, PortalHeight / 2f, z + b), new Vector3(0.2f, PortalHeight, 0.2f), iron);
            }

            for (int panel = 0; panel < 5; panel++)
            {
                // Five panels of 1.84 make up the height of 9.2.
                float low = panel * PortalHeight / 5f,
                    high = low + PortalHeight / 5f;
                // The offset serves twice: as z for the crossed pair on the faces across the road,
                // and as x for the single diagonal on the faces along it.
                foreach (float face in (ReadOnlySpan<float>)[-half, half])
                {
                    kit.Painted.AddBar(new Vector3(x * side - half, low, z + face), new Vector3(x * side + half, high, z + face), 0.07f, iron);
                    kit.Painted.AddBar(new Vector3(x * side + half, low, z + face), new Vector3(x * side - half, high, z + face), 0.07f, iron);
                    kit.Painted.AddBar(new Vector3(x * side + face, low, z - half), new Vector3(x * side + face, high, z + half), 0.07f, iron);
                }
            }

            kit.Concrete.AddBox(new Vector3(x * side, 0.45f, z), new Vector3(1.7f, 0.9f, 1.7f), new Vector3(0.58f));
            // One solid block for the whole lattice, a little wider than its legs, so nothing
            // passes between the bars.
            kit.AddCollider(new Vector3(x * side, PortalHeight / 2f, z), new Vector3(1.4f, PortalHeight, 1.4f), kind: SolidKind.Iron);
            kit.Iron.AddBox(new Vector3(x * side, PortalHeight + 0.2f, z), new Vector3(1.7f, 0.3f, 1.7f), iron);
            kit.Iron.AddBox(new Vector3(x * side, PortalHeight + 0.7f, z), new Vector3(0.5f, 0.9f, 0.5f), iron);

            // A brace from each tower to the truss, like a broad arch.
            kit.Iron.AddBar(new Vector3((x - half) * side, 5f, z), new Vector3((x - 3.6f) * side, 7.3f, z), 0.22f, iron);
        }

        foreach (float y in (ReadOnlySpan<float>)[7.3f, 8.9f])
        {
            kit.Iron.AddBox(new Vector3(0f, y, z), new Vector3(x * 2f, 0.24f, 0.5f), iron);
        }

        for (int i = 0; i < 10; i++)
        {
            // Ten bars of 1.84 from -9.2 to 9.2. Even ones rise and odd ones fall, so each begins
            // where the last ended; the ends at 7.4 and 8.8 vanish inside the two beams.
            float left = -x + i * x / 5f,
                right = left + x / 5f;
            kit.Painted.AddBar(new Vector3(left, i % 2 == 0 ? 7.4f : 8.8f, z), new Vector3(right, i % 2 == 0 ? 8.8f : 7.4f, z), 0.12f, iron);
        }

        // Populate passes 0 to 4; piers 3 and 4 get the empty text and so neither board nor
        // hangers.
        string told = pier switch
        {
            0 => "CAUSEWAY CLOSED",
            1 => "TURN BACK",
            2 => "NO ONE LEAVES",
            _ => "",
        };
        if (told != "")
        {
            // Turned to 180 and set before the truss, so it is read by whoever comes from the
            // town, as the first three posts look.
            kit.Add(
                Signs.Painted(told, new SKColor(214, 206, 178), new SKColor(118, 26, 22)),
                new Vector3(0f, 6.55f, z - 0.1f),
                180f,
                1f * Signs.AspectOf(told),
                1f,
                askew: pier == 1 ? 4f : -1.5f,
                back: new(0.14f, 0.12f, 0.11f)
            );
            kit.Painted.AddBar(new Vector3(-2.6f, 7f, z), new Vector3(-2.6f, 7.3f, z), 0.04f, iron);
            kit.Painted.AddBar(new Vector3(2.6f, 7f, z), new Vector3(2.6f, 7.3f, z), 0.04f, iron);
        }
    }

    /// <summary>
    /// They hang from tower to tower, over the roofs of the houses in the bays. The deck hangs from them between the bays; there it
    /// rests on the piers.
    /// </summary>
    private static void AddCables(PlaceKit kit)
    {
        // 10.2, which is inside the caps of the towers; they reach up to 10.35.
        const float Top = PortalHeight + 1f,
            Sag = 1.9f;
        Vector3 steel = new(0.20f, 0.22f, 0.22f);
        foreach (float side in (ReadOnlySpan<float>)[-9.2f, 9.2f])
        {
            // The end of the deck holds the first tower.
            kit.Painted.AddBar(new Vector3(side, 0.8f, Start), new Vector3(side, Top, Portal), 0.16f, steel);
            // The anchor block reaches from -8.2, below the water, to 1.0, and so swallows the
            // cable's lower end at 0.8.
            kit.Concrete.AddBox(new Vector3(side, -3.6f, Start), new Vector3(1.4f, 9.2f, 2.6f), new Vector3(0.56f, 0.59f, 0.56f));
        }

        // Five portals have four gaps between them.
        for (int pier = 0; pier < 4; pier++)
        {
            float from = Portal + pier * Span;
            foreach (float side in (ReadOnlySpan<float>)[-9.2f, 9.2f])
            {
                // One of them came down.
                bool isTorn = pier == 1 && side > 0f;
                Vector3 last = new(side, Top, from);
                for (int i = 1; i <= 10; i++)
                {
                    // A parabola that is 0 at both towers and 1 halfway, where the cable hangs at
                    // 10.2 - 1.9 = 8.3.
                    float share = i / 10f,
                        sag = 4f * share * (1f - share);
                    Vector3 next = new(side, Top - sag * Sag, from + share * Span);
                    // The torn cable keeps its first three pieces. The loop still runs on, but
                    // draws nothing more.
                    if (!isTorn || i < 4)
                    {
                        kit.Painted.AddBar(last, next, 0.16f, steel);
                        // The remainder is the signed distance to the nearest bay's middle, from
                        // -9 to 9. At z 33.2 it is 16.7 - 18 = -1.3, inside a bay, so no hanger;
                        // at 22.4 it is 5.9, just outside, so one is drawn. An ordinary % would
                        // give 16.7 for the first and hang a rod over the houses.
                        if (MathF.Abs(MathF.IEEERemainder(next.Z - FirstBay, Span)) > BayHalf)
                        {
                            // To the girder, whose foot the edge of the deck hides.
                            kit.Painted.AddBar(next, next with { Y = -0.5f }, 0.045f, steel);
                        }
                    }

                    last = next;
                }

                if (isTorn)
                {
                    Vector3 ground = new(side - 1.1f, 0.17f, from + 7.5f);
                    // Takes up where the third piece ended: share 0.3 gives a sag of 0.84 and z =
                    // from + 5.4. If the limit of 4 above changes, both numbers must follow.
                    kit.Painted.AddBar(new Vector3(side, Top - 0.84f * Sag, from + 5.4f), ground, 0.16f, steel);
                    kit.Painted.AddBar(ground, new Vector3(side - 5f, 0.06f, from + 10.5f), 0.16f, steel);
                }
            }
        }
    }

    /// <summary>Inspection gangways over the road, one above each post; zombies hang below them.</summary>
    private void AddCatwalks(PlaceKit kit)
    {
        const float Half = 6.1f; // As wide as the road: houses stand beside it.
        foreach (Post post in Advance)
        {
            // The collider is 0.16 thick, so raising its middle by 0.08 puts its underside exactly
            // at CeilingHeight. Only the posts of Advance are served; the one that looks back
            // stands under the third's catwalk.
            float high = CeilingHeight + 0.08f,
                near = post.Z - 2.2f,
                far = post.Z + 2.6f,
                middle = (near + far) / 2f;
            kit.Iron.AddBox(new Vector3(0f, high, middle), new Vector3(Half * 2f + 0.4f, 0.07f, far - near), iron * 0.9f);
            kit.AddCollider(new Vector3(0f, high, middle), new Vector3(Half * 2f + 0.4f, 0.16f, far - near), kind: SolidKind.Ceiling);
            foreach (float z in (ReadOnlySpan<float>)[near, far])
            {
                kit.Iron.AddBox(new Vector3(0f, high + 0.04f, z), new Vector3(Half * 2f + 0.4f, 0.26f, 0.12f), iron);
                // Not solid, unlike the floor of the gangway, so the rail stops nothing.
                Railing.Build(kit, new Vector3(-Half, high, z), new Vector3(Half, high, z), iron * 0.9f, isSolid: false);
                foreach (float x in (ReadOnlySpan<float>)[-Half, Half])
                {
                    kit.Iron.AddBox(new Vector3(x, high / 2f, z), new Vector3(0.18f, high, 0.18f), iron);
                }
            }
        }
    }

    private static void AddWater(PlaceKit kit)
    {
        const float low = -7.5f;
        kit[Surface.Water].AddFace(new Vector3(-170f, low, -60f), new Vector3(340f, 0f, 0f), new Vector3(0f, 0f, 260f), new Vector3(0.42f, 0.50f, 0.50f));
        // One height, and a test that says yes at every point: there is water wherever it is asked
        // for.
        kit.Water = (low, static _ => true);
        kit.Add(Ships.Boat, new Vector3(-22f, low, 25f), 28f, roll: 9f);
        kit.Add(Ships.Boat, new Vector3(21f, low, 34f), 200f);
        kit.Add(Ships.Boat, new Vector3(-24f, low, 58f), 95f, roll: -14f);
        kit.Add(Ships.Schooner, new Vector3(-18.5f, low, 1f), 6f, roll: 3f);
        kit.Add(Ships.Schooner, new Vector3(19.6f, low, 24f), 186f);
        kit.Add(Ships.Schooner, new Vector3(-20f, low, 42f), 172f, roll: -9f);
        // One lamp for each schooner, in the same order and 3 or 4 lower in z. They are placed by
        // hand, so a ship that moves leaves its lamp behind.
        foreach ((float x, float z) in ((float, float)[])[(-18.5f, -2f), (19.6f, 21f), (-20f, 38f)])
        {
            kit.AddLight(new Vector3(x, low + 6f, z), new Vector3(3.4f, 1.6f, 0.6f), 2.4f);
        }

        kit.Concrete.AddBox(new Vector3(-52f, low + 1f, 70f), new Vector3(5f, 4f, 60f), new Vector3(0.4f));
        // The breakwater is 4 high around low + 1, so its top is at low + 3; it begins at z 40,
        // and the light stands 2 in from there.
        AddHarbourLight(kit, new Vector3(-52f, low + 3f, 42f));
    }

    /// <summary>At the end of the breakwater. Its glass shines little: a bright one would still hang in fog that hides the tower.</summary>
    private static void AddHarbourLight(PlaceKit kit, Vector3 foot)
    {
        Vector3 At(float height) => foot + Vector3.UnitY * height;
        Vector3 stone = new(0.5f);
        // Each part starts where the one below ends: 4.8, then 4.8 + 5.4 = 10.2, 10.5 and 12. The
        // light at 11.25 is in the middle of the glass, so a change of one height moves the rest.
        Drum.Add(kit.Concrete, foot, 1.7f, 4.8f, stone);
        Drum.Add(kit.Concrete, At(4.8f), 1.35f, 5.4f, stone);
        Drum.Add(kit.Concrete, At(10.2f), 1.9f, 0.3f, stone);
        Drum.Add(kit[Surface.LitGlass], At(10.5f), 0.75f, 1.5f, new Vector3(0.62f, 0.30f, 0.16f));
        Drum.AddCone(kit.Painted, At(12f), 1.1f, 1.1f, new Vector3(0.30f, 0.12f, 0.10f));
        kit.AddLight(At(11.25f), new Vector3(7f, 3f, 1.4f), 9f);
    }
}
