/*
 * Fills the causeway with what stands on it: the jammed cars, the soldiers' barricades, luggage
 * and paper, the buildings and containers at the entries, and the lamps, rain and mist. AddQueue
 * places its things by hand and then calls AddLuggage, which scatters by a fixed seed.
 * AddEntrances works from the posts' own entries, so what it builds follows when a post moves.
 * AddLights goes by posts for the rain, by piers for the red lamps and by a fixed step for the
 * lanterns.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

public sealed partial class CausewayBridge
{
    /// <summary>Cars that wanted to leave, bumper to bumper, and the soldiers' line.</summary>
    private static void AddQueue(PlaceKit kit)
    {
        // Things on the road stand at y 0. The bodies and barrels beyond x 6 are on the side
        // walks, which lie 0.1 higher.
        kit.Add(StreetProps.Cars[2], new Vector3(-6.1f, 0f, 5.2f), 12f);
        kit.Add(StreetProps.Cars[1], new Vector3(6.3f, 0f, 9.4f), 166f);
        kit.Add(StreetProps.Cars[2], new Vector3(4.1f, 0f, 28.6f), 208f);
        kit.Add(StreetProps.Cars[0], new Vector3(-3.6f, 0f, 28f), 352f);
        kit.Add(StreetProps.Cars[3], new Vector3(4.5f, 0f, 40f), 150f);
        kit.Add(StreetProps.Cars[1], new Vector3(-3.9f, 0f, 45.6f), 12f);
        kit.Add(Vans.Lorry, new Vector3(-4.7f, 0f, 65.4f), 10f);
        kit.Add(Vans.Lorry, new Vector3(4.3f, 0f, 57f), 186f);
        kit.Add(StreetProps.Cars[0], new Vector3(-3.8f, 0f, 72f), 4f);
        kit.Add(StreetProps.Cars[3], new Vector3(3.8f, 0f, 74f), 178f);
        kit.Barriers.Add(new Blockade(new Vector3(-9.3f, 0.1f, 12.35f), 96f));
        kit.Add(StreetProps.Sandbags, new Vector3(-3.3f, 0f, 2.0f), 22f);
        kit.Add(StreetProps.Sandbags, new Vector3(3.5f, 0f, 1.8f), 334f);
        kit.Add(StreetProps.RoadBlock, new Vector3(5.4f, 0f, 4.2f), 276f);
        kit.Add(StreetProps.RoadBlock, new Vector3(-5.4f, 0f, 20.4f), 12f);
        kit.Add(StreetProps.RoadBlock, new Vector3(6.2f, 0f, 24.6f), 284f);
        kit.Add(StreetProps.RoadBlock, new Vector3(-5.8f, 0f, 38.6f), 8f);
        kit.Add(StreetProps.CoveredBody, new Vector3(-6.9f, 0.1f, 4.4f), 8f);
        kit.Add(StreetProps.OtherCoveredBody, new Vector3(-7f, 0.1f, 7f), 355f);
        kit.Add(StreetProps.CoveredBody, new Vector3(7f, 0.1f, 24f), 176f);
        kit.Add(StreetProps.Barrel, new Vector3(6.9f, 0.1f, 5.8f), 0f);
        // A fire has no tie to its barrel but the same x and z, here and below, so the two must be
        // moved as a pair.
        kit.Fires.Add(new Vector3(6.9f, 0.92f, 5.8f));
        kit.Add(StreetProps.Barrel, new Vector3(-6.9f, 0.1f, 31f), 0f);
        kit.Fires.Add(new Vector3(-6.9f, 0.92f, 31f));
        // Under the car at the same spot, which therefore looks burnt out.
        kit.AddStain(StainKind.Blast, 4.5f, 40f, 6f);
        foreach (
            (float x, float z, float size) in ((float, float, float)[])
                [(1.6f, 7f, 1.3f), (-1.7f, 11f, 1.7f), (2.2f, 17f, 1.2f), (-1.4f, 25f, 1.6f), (1.8f, 31f, 1.4f), (-2f, 44f, 1.7f), (1.5f, 50f, 1.3f)]
        )
        {
            kit.AddBloodStain(x, z, size);
        }

        AddLuggage(kit);
    }

    /// <summary>What people dropped when they ran, where nobody comes along: the seed is one that leaves the ways free.</summary>
    private static void AddLuggage(PlaceKit kit)
    {
        // The sequence is the layout. One draw more or less, or two in another order, moves every
        // case after it, and the ways would have to be checked again.
        var random = new Random(366630);
        Vector3[] leathers = [new(0.42f, 0.28f, 0.18f), new(0.20f, 0.26f, 0.30f), new(0.50f, 0.42f, 0.30f), new(0.40f, 0.14f, 0.12f)];
        for (int i = 0; i < 26; i++)
        {
            // Cases lie at z 5 to 69 and at x 3.4 to 5.6 on either side. The draw of 0 or 1
            // becomes -1 or 1, which leaves the middle of the road empty.
            float z = 5f + random.NextSingle() * 64f,
                side = random.Next(2) * 2f - 1f,
                x = side * (3.4f + random.NextSingle() * 2.2f);
            // Seven of the 26 stand on edge: 0, 4, 8 and so on up to 24.
            bool stands = i % 4 == 0;
            Quaternion rotation = Angles.ToRotation(stands ? 90f : 0f, random.NextSingle() * 360f);
            // The height of the middle depends on the pose: standing, half of 0.42 is 0.21; lying,
            // half of 0.19 is about 0.1. Either way the case rests on the road.
            Vector3 colour = leathers[random.Next(4)],
                at = new(x, stands ? 0.21f : 0.1f, z),
                size = new(0.62f, 0.19f, 0.42f);
            kit.Painted.AddBox(at, size, colour, rotation);
            foreach (float strap in (ReadOnlySpan<float>)[-0.18f, 0.18f])
            {
                // Straps are 6 and 3 percent larger than the case, so they stand out from its
                // sides. Their offset is turned with the case, or they would stay behind when it
                // is tilted.
                kit.Painted.AddBox(
                    at + Vector3.Transform(new Vector3(strap, 0f, 0f), rotation),
                    size * new Vector3(0.06f, 1.06f, 1.03f),
                    colour * 0.5f,
                    rotation
                );
            }

            kit.Painted.AddBox(at + Vector3.Transform(new Vector3(0f, 0f, -0.24f), rotation), new Vector3(0.16f, 0.03f, 0.05f), colour * 0.4f, rotation);
        }

        // Drawn after the cases, so the number of sheets can change without moving luggage. They
        // lie 0.012 up, clear of the road's surface.
        for (int i = 0; i < 60; i++)
        {
            var at = new Vector3((random.NextSingle() - 0.5f) * 11f, 0.012f, random.NextSingle() * 60f);
            Litter.AddPaper(new Site(kit, at, random.NextSingle() * 360f), new Vector3(0.70f, 0.70f, 0.64f));
        }
    }

    private void AddEntrances(PlaceKit kit)
    {
        // The sill gives x and z; only the height is replaced.
        TollTower.Build(kit, Posts[0].SillOf(Posts[0].Entries.Window) with { Y = 0.05f }, Posts[0].Facing(Posts[0].Entries.Window), "TOLL", barrier: 1f);
        WheelHouse.Build(
            kit,
            Posts[2].SillOf(Posts[2].Entries.Window) with
            {
                Y = 0.05f,
            },
            Posts[2].Facing(Posts[2].Entries.Window),
            "HARBOUR WATCH",
            new(0.20f, 0.30f, 0.38f)
        );
        float facing = Posts[1].Facing(Posts[1].Entries.Window);
        // From the tram's origin to the torn opening in its side, turned by the same angle as the
        // tram. Subtracting it from the sill puts the opening, not the tram's middle, at the
        // window.
        Vector3 torn = Vector3.Transform(new Vector3(Tram.Width / 2f, 0f, -0.56f), Angles.ToRotation(0f, facing - 90f));
        kit.Add(Tram.Bus, Posts[1].SillOf(Posts[1].Entries.Window) - torn, facing - 90f, roll: 1f);
        Vector3[] paints = [new(0.62f, 0.30f, 0.18f), new(0.52f, 0.46f, 0.26f), new(0.24f, 0.42f, 0.46f)];
        // Counts over Advance but reads Posts, which works because Posts begins with the same
        // three. A further post in Advance would also need a colour in paints, or the index runs
        // out.
        for (int i = 0; i < Advance.Length; i++)
        {
            Post post = Posts[i];
            Container.Build(kit, post.RimOf(post.Entries.Stack) with { Y = 0.05f }, post.Facing(post.Entries.Stack), Surface.Iron, paints[i]);
            if (i != 1)
            {
                Crates.AddStack(kit, post.Behind(post.Entries.Stack, 3.5f) with { Y = 0.1f }, post.Facing(post.Entries.Stack), 5 + i);
            }
        }
    }

    private void AddLights(PlaceKit kit)
    {
        foreach (Post post in Advance)
        {
            // Centred 10.5 ahead of the post, beyond its catwalk, which ends at 2.6.
            kit.Rains.Add((new Vector3(post.X, 0f, post.Z + 10.5f), new Vector2(18f, 14f)));
        }

        for (int i = 0; i < 9; i++)
        {
            // Beside the houses and containers of the bays, not before them.
            float z = 0.9f + i * 9f;
            bool isLeftDark = i is 2 or 5,
                isRightDark = i is 1 or 6;
            kit.Add(isLeftDark ? BridgeProps.DarkLantern : BridgeProps.Lantern, new Vector3(-7.7f, 0.1f, z), 0f, roll: isLeftDark ? 5f : 0f);
            // Every second lantern on the right stands 0.4 further on, so the two rows don't match
            // exactly.
            kit.Add(isRightDark ? BridgeProps.DarkLantern : BridgeProps.Lantern, new Vector3(7.7f, 0.1f, z + (i % 2) * 0.4f), 0f);
        }

        // Red lights on the towers, for ships that do not come.
        for (int pier = 0; pier < 4; pier++)
        {
            foreach (float side in (ReadOnlySpan<float>)[-9.2f, 9.2f])
            {
                // The lamp is at 10.5, just above the tower's cap at 10.35, and its light 0.05
                // higher. The last of the five portals gets none.
                SignalLamp.Add(kit, new Vector3(side, PortalHeight + 1.3f, Portal + pier * Span), new Vector3(1f, 0.16f, 0.10f));
                kit.AddLight(new Vector3(side, PortalHeight + 1.35f, Portal + pier * Span), new Vector3(2.6f, 0.25f, 0.15f), 2.2f);
            }
        }

        // The soldiers' searchlight still burns on the second pier.
        kit.Beams.Add(new Beam(new Vector3(-8.6f, 9.6f, 56f), new Vector3(3f, 0.5f, 26f), 0.3f, 5f, new Vector3(0.80f, 0.95f, 1f)));
        kit.AddLight(new Vector3(2f, 5f, 28f), new Vector3(5f, 6f, 6.4f), 0f, shinesDown: true);
        foreach (
            (float x, float z, float size) in ((float, float, float)[])
                [(-12f, 26f, 11f), (13f, 32f, 12f), (0f, 36f, 12f), (-9f, 48f, 13f), (8f, 60f, 14f), (14f, 12f, 9f), (0f, 74f, 15f)]
        )
        {
            kit.Mists.Add((new Vector3(x, 1f, z), size));
        }
    }
}
