/*
 * Lays out the harbour level: its bounds, its light and sound, the three posts to defend with
 * their spawn entries, and the ground they stand on. Quay, Berth and Steps each take a bare post
 * and return a copy with its entries filled in. Populate then adds the hatches, lays the quay
 * around them, adds the scenery and finally dresses each post with a canopy, a booth at its window
 * and a container at its stack. The bounds and doorways declared here are shared by the builders
 * and the entries, so one change moves both.
 */
using System.Numerics;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The landing stage of the Rock at sunrise, the end of the campaign: an open quay between the warehouse and the supply ship,
/// under the great crane, with the chapel on its terrace behind. The middle of the yard is kept clear.
/// </summary>
public sealed partial class Harbour : PlacePlan
{
    /// <summary>
    /// The yard's edges on the ground plane, x for East and West and z for North and South, then
    /// two heights: the water below the paving at 0 and the chapel's terrace above it.
    /// </summary>
    private const float East = 21f,
        North = 44f,
        West = -25f,
        South = -36f,
        Sea = -2.4f,
        Terrace = 3.3f;

    private static readonly Vector3 sandstone = new(0.86f, 0.78f, 0.68f),
        lamp = new(3.6f, 2.3f, 1f);

    /// <summary>
    /// Each doorway serves as the source of a lane through EntryFor, so moving one also moves where
    /// that lane begins.
    /// </summary>
    private static readonly Doorway bond = new(-13.5f, 19f, 180f, GateKind.Shutter);
    private static readonly Doorway crypt = new(West, -28f, 90f, GateKind.WireGate),
        vestry = new(West, -12f, 90f, GateKind.DoubleDoor);

    public override string Name => "Harbour";

    /// <summary>Towards the crane, towards the ship, towards the chapel.</summary>
    public override Post[] Posts =>
        [Quay(new(0f, 0f, 0f) { Features = [StevedoreStands.Usual] }), Berth(new(-3f, -9f, 78f) { Turn = 55f }), Steps(new(-7.4f, -20f, 270f))];

    public override float CeilingHeight => 3.6f;

    /// <summary>
    /// The moon's slot carries the sunrise here: a warm colour, and a direction that drops 0.17 for
    /// about 0.99 across, some 10 degrees above the horizon.
    /// </summary>
    public override Vector3 Moonlight => new(-0.50f, -0.17f, -0.85f);

    public override Color MoonColor => new(2.3f, 1.4f, 0.7f);

    public override Vector3 ReflectionPosition => new(2f, 1.3f, 6f);

    public override float ReflectionRadius => 24f;

    public override string Ambience => PlaceSounds.Water;

    public override SoundRoom Room => Rooms.Yard;

    public override BattleTheme Theme => BattleTheme.Prison;

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.36f, 0.43f, 0.60f),
            GroundLight = new Color(0.28f, 0.23f, 0.22f),
            RimLight = new Color(0.80f, 0.58f, 0.40f),
            FillLight = new Color(0.55f, 0.52f, 0.48f),
            SkyLow = new Color(0.46f, 0.28f, 0.25f),
            SkyHigh = new Color(0.06f, 0.14f, 0.32f),
            HorizonGlow = new Color(0.50f, 0.20f, 0.02f),
            Flashlight = new Color(0.30f, 0.29f, 0.27f),
            FogDensity = 0.006f,
            Exposure = 1.05f,
            HasNightSky = true,
            Skyline = 0.22f,
            SkyPattern = Patterns.Detail,
            Bloom = 0.45f,
        };

    public override void Populate(PlaceKit kit)
    {
        var yard = new Site(kit);
        // The hatches come first because the floors need their pits when they are laid.
        AddQuay(yard, [.. Posts.Select(post => Hatch.Add(kit, post))]);
        AddWarehouse(kit);
        AddCrane(yard.Within(2f, 0f, 37f));
        AddCargo(yard);
        AddSea(yard);
        AddChapel(yard.Within(West, 0f, -20f, 90f));
        // One name for each post, in the order of Posts; a fourth post would run past the end and
        // throw.
        string[] booths = ["TALLY CLERK", "CUSTOMS", "CANDLES"];
        foreach ((int index, Post post) in Posts.Index())
        {
            Canopy.Build(kit, post, CeilingHeight, paints[3]);
            (Vector3 sill, float facing) = (post.SillOf(post.Entries.Window), post.Facing(post.Entries.Window));
            // The first two posts get a wheel house, the third a shrine, to suit the chapel it
            // faces.
            if (index < 2)
            {
                WheelHouse.Build(kit, sill, facing, booths[index], index == 0 ? new(0.68f, 0.18f, 0.11f) : new(0.16f, 0.30f, 0.44f));
            }
            else
            {
                CandleShrine.Build(kit, sill, facing, booths[index]);
            }

            Container.Build(
                kit,
                post.RimOf(post.Entries.Stack),
                post.Facing(post.Entries.Stack),
                index == 2 ? Surface.Timber : Surface.Iron,
                paints[index + 1]
            );
        }
    }

    /// <summary>
    /// Starts from the usual entries and replaces some, so those not named here keep their usual
    /// values. Berth and Steps start from a new set and must name all they need.
    /// </summary>
    private static Post Quay(Post post) =>
        post with
        {
            Entries = SpawnEntries.Usual with
            {
                LeftLane = bond.EntryFor(post),
                RightLane = post.EntryAt(13.4f, 20f, size: 1.6f),
                Window = post.EntryAt(-6.4f, 15.4f, Arrival.Window),
                Stack = post.EntryAt(7f, 16f, Arrival.Container),
                RouteBearings = [-16f, 20f],
            },
        };

    /// <summary>
    /// Street and Gate share one spot, 2.4 short of the quay's edge, on the side where the ship
    /// lies.
    /// </summary>
    private static Post Berth(Post post) =>
        post with
        {
            Entries = new()
            {
                Street = post.EntryAt(18.6f, -5f) with { Size = new Vector2(3.4f, 1f) },
                LeftLane = post.EntryAt(15.5f, 6.5f, size: 1.6f),
                RightLane = post.EntryAt(12f, -26f, size: 1.6f),
                Hatch = post.EntryAt(11.5f, -8.5f, Arrival.Hatch),
                Window = post.EntryAt(13.6f, -16.4f, Arrival.Window),
                Stack = post.EntryAt(13.6f, 0.2f, Arrival.Container),
                Thrower = post.EntryAt(18.4f, -11f, size: 1f) with { Throws = true },
                Gate = post.EntryAt(18.6f, -5f, size: 0.5f),
                RouteLength = 21f,
            },
        };

    /// <summary>The street comes down the steps from the chapel's door.</summary>
    private static Post Steps(Post post) =>
        post with
        {
            Entries = new()
            {
                Street = post.EntryAt(-33f, -20f) with { Size = new Vector2(4f, 1f), Height = Terrace },
                LeftLane = crypt.EntryFor(post),
                RightLane = vestry.EntryFor(post),
                Hatch = post.EntryAt(-20f, -18f, Arrival.Hatch),
                Window = post.EntryAt(-19.8f, -28.9f, Arrival.Window),
                Stack = post.EntryAt(-19.8f, -11.2f, Arrival.Container),
                Thrower = post.EntryAt(-23.4f, -24f, size: 1f) with { Throws = true },
                Gate = post.EntryAt(-23.4f, -20f, size: 0.5f),
                RouteBearings = [-14f, 14f],
                RouteLength = 20f,
            },
        };

    private static void AddQuay(Site yard, Pit[] hatches)
    {
        PlaceKit kit = yard.Kit;
        // The four floors meet without overlapping and leave out the warehouse's corner. Only this
        // one and the road are given the hatches, so a hatch moved on to the concrete strips would
        // be ignored by their floors.
        kit[Surface.Cobble].AddFloor(new Vector2(West, South), new Vector2(-10f, 19f), 0f, new Vector3(0.90f, 0.86f, 0.82f), hatches);
        kit[Surface.Road].AddFloor(new Vector2(-10f, South), new Vector2(East - 4f, North - 4f), 0f, new Vector3(0.76f, 0.77f, 0.80f), hatches);
        kit.Concrete.AddFloor(new Vector2(East - 4f, South), new Vector2(East, North), 0f, sandstone);
        kit.Concrete.AddFloor(new Vector2(-10f, North - 4f), new Vector2(East - 4f, North), 0f, sandstone);
        // A single slab with its top at 0 carries all the paving, and the warehouse's corner too.
        yard.Collider((West - 5f, East), (-1f, 0f), (South, North), SolidKind.Ground);
        yard.Box(Surface.Painted, (East - 0.3f, East), (0f, 0.22f), (South, North), new Vector3(0.92f, 0.74f, 0.2f));
        yard.Box(Surface.Painted, (-10f, East), (0f, 0.22f), (North - 0.3f, North), new Vector3(0.92f, 0.74f, 0.2f));
        // Gives z = -31, -20, -9, 2, 13, 24 and 35. AddSea ties the ship's ropes at three of
        // these.
        for (float z = South + 5f; z < North; z += 11f)
        {
            yard.Add(HarbourProps.Bollard, East - 0.9f, 0f, z);
        }

        // The crane's rails, and the bays that cargo was meant to stand in.
        foreach (float x in (ReadOnlySpan<float>)[-8f, 12f])
        {
            yard.Bar(Surface.Painted, new(x, -0.04f, 2f), new(x, -0.04f, North - 1f), 0.14f, new Vector3(0.4f));
        }

        // Dashes 1.9 long with gaps of 1.1, 22 to a line, lifted 0.005 so that they do not flicker
        // against the road.
        for (float z = -30f; z < 36f; z += 3f)
        {
            foreach (float x in (ReadOnlySpan<float>)[-3.4f, 4.2f])
            {
                kit.Painted.AddFace(new Vector3(x, 0.005f, z), Vector3.UnitX * 0.16f, Vector3.UnitZ * 1.9f, new Vector3(1f, 0.84f, 0.3f));
            }
        }

        Litter.Scatter(kit, new Vector2(-22f, -32f), new Vector2(18f, 30f), 150);
        foreach (
            (float x, float z) in (ReadOnlySpan<(float, float)>)
                [(1f, 7f), (-2f, 12f), (3f, 20f), (6f, -7f), (14f, -6f), (-12f, -21f), (-17f, -19.4f), (-22f, -21f)]
        )
        {
            kit.AddBloodStain(x, z, 1.5f);
        }
    }
}
