/*
 * Lays out the biolab as a plan: its posts, the doorways they share with the rooms, its light and
 * sound, and the order in which it is built. Each post is a position passed through its own
 * method, which fills in where enemies arrive, mostly by way of Indoors. Populate makes a hatch
 * for each post first, because the floors need the pits, then builds the rooms and the lift, and
 * last sets a tube and an autoclave at the entries. The helpers at the end hang ceilings, lamps
 * and pipes, and measure heights from a floor at zero.
 */
using System.Numerics;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Under the fever hospital: the dispensary, the round culture room with its tanks, and the cold store, into which the goods
/// lift comes down. There is no sky here; the light is the amber of night lamps, the green of the tanks and the blue of frost.
/// </summary>
public sealed partial class Biolab : PlacePlan
{
    /// <summary>
    /// Low is the ceiling height that lamps, ribs, ducts and the crawlers' route are all measured
    /// from, so changing it moves them together.
    /// </summary>
    private const float Low = 3.9f,
        High = 9.4f;

    private static readonly Vector3 steel = new(0.42f, 0.47f, 0.48f);

    private static readonly Doorway wards = new(-9.5f, 17f, 180f, GateKind.DoubleDoor),
        stores = new(9.5f, 17f, 180f, GateKind.Shutter);
    /// <summary>
    /// These two, animals and showers stand on a circle of radius 16 around (0, 38): 11.3 to each
    /// side is 16 at 45 degrees. A doorway moved off it leaves the round wall.
    /// </summary>
    private static readonly Doorway isolation = new(-11.3f, 49.3f, 135f, GateKind.DoubleDoor),
        furnace = new(11.3f, 49.3f, 225f) { Width = 4f, Height = 3.2f };
    private static readonly Doorway animals = new(-16f, 38f, 90f, GateKind.Bars),
        showers = new(-11.3f, 26.7f, 45f) { Width = 4f, Height = 3.2f };
    /// <summary>
    /// Both lie on x = 22, 7 to either side of the line z = 38 on which the lift stands.
    /// </summary>
    private static readonly Doorway blood = new(22f, 31f, 90f, GateKind.Shutter),
        morgue = new(22f, 45f, 90f, GateKind.DoubleDoor);
    private static readonly LiftCar lift = new(40f, 38f, 270f);

    public override string Name => "Biolab";

    /// <summary>The last is in the lift. Its doors are shut between waves, so no walk may lead to it or from it.</summary>
    public override Post[] Posts =>
        [Dispensary(new(0f, 0f, 0f)), Tanks(new(-6f, 31f, 8f) { Turn = 62f }), Cages(new(7f, 41f, 232f)), Lift(new(42.45f, 38f, 270f))];

    public override float CeilingHeight => Low;

    /// <summary>Never reaches the rooms; it stands for the ceiling lamps on what moves.</summary>
    public override Vector3 Moonlight => new(0.2f, -0.9f, 0.3f);

    public override Color MoonColor => new(0.50f, 0.66f, 0.56f);

    public override Vector3 ReflectionPosition => new(0f, 1.3f, 33f);

    public override float ReflectionRadius => 18f;

    public override (float Distance, float Bearing)[] TankSpots => [(14f, -11f), (15.5f, 11f), (19f, 2f)];

    /// <summary>
    /// Keeps x and z of the usual path but puts each point at 3.68, just under the ribs, whose
    /// lower edge is at 3.74.
    /// </summary>
    public override Vector3[] CrawlPath(Post post, float bearing) => [.. base.CrawlPath(post, bearing).Select(point => point with { Y = Low - 0.22f })];

    /// <summary>
    /// Caps the height at 3.0 and leaves lower points alone: 3.4 becomes 3.0, while 1.5 stays.
    /// </summary>
    public override Vector3[] FlightPath(Post post, float bearing) =>
        [.. base.FlightPath(post, bearing).Select(point => point with { Y = MathF.Min(point.Y, Low - 0.9f) })];

    public override string Ambience => PlaceSounds.Ward;

    public override SoundRoom Room => Rooms.Tunnel;

    public override BattleTheme Theme => BattleTheme.Hospital;

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.15f, 0.17f, 0.21f),
            GroundLight = new Color(0.12f, 0.14f, 0.14f),
            RimLight = new Color(0.28f, 0.52f, 0.30f),
            SkyLow = new Color(0.026f, 0.052f, 0.036f),
            SkyHigh = new Color(0.012f, 0.022f, 0.020f),
            Flashlight = new Color(0.95f, 0.92f, 0.84f),
            FogDensity = 0.016f,
            Exposure = 1.15f,
            Bloom = 0.7f,
        };

    public override void Populate(PlaceKit kit)
    {
        // Posts builds a new array on each read, with its entries worked out anew. The pits come
        // in the order of the posts and must exist before the floors that are given them.
        Pit[] hatches = [.. Posts.Select(post => Hatch.Add(kit, post))];
        // Spans x -22 to 46 and z -5 to 57, with its top at y = 0, level with the floors; a room
        // added beyond that needs more ground.
        kit.AddCollider(new Vector3(12f, -0.5f, 26f), new Vector3(68f, 1f, 62f), kind: SolidKind.Ground);
        AddDispensary(kit, hatches);
        AddCultureRoom(kit, hatches);
        AddColdStore(kit, hatches);
        AddLift(kit);
        foreach (Post post in Posts)
        {
            // The tube goes where the Window entry is and the autoclave 1.4 behind the Stack
            // entry, so both follow when Indoors is given other coordinates.
            Vector3 tube = post.PositionOf(post.Entries.Window);
            kit.Tubes.Add(tube);
            kit.AddBounceLight(tube + Vector3.UnitY * 1.4f, new Vector3(0.4f, 1.9f, 0.9f));
            kit.Add(LabProps.Autoclave, post.Behind(post.Entries.Stack, 1.4f), post.Facing(post.Entries.Stack));
        }
    }

    /// <summary>
    /// Arguments are map coordinates, not distances from the post. The street entry at z 25 lies 3
    /// beyond the end of the neck, and the lanes come from the doorways themselves.
    /// </summary>
    private static Post Dispensary(Post post) =>
        post with
        {
            Entries = Indoors(post, street: (0f, 25f), hatch: (0.8f, 13f), tube: (-4.6f, 12f), autoclave: (4.4f, 11.4f), thrower: (-2.2f, 20f)) with
            {
                LeftLane = wards.EntryFor(post),
                RightLane = stores.EntryFor(post),
            },
        };

    /// <summary>
    /// Enemies from the street start at (13.1, 51.1), about 2.5 behind the furnace doorway at
    /// (11.3, 49.3). The right lane has no doorway to ask, so its point and size are given here.
    /// </summary>
    private static Post Tanks(Post post) =>
        post with
        {
            Entries = Indoors(post, street: (13.1f, 51.1f), hatch: (-4.6f, 47f), tube: (-11.6f, 42.6f), autoclave: (11f, 43.4f), thrower: (7.5f, 48.5f)) with
            {
                LeftLane = isolation.EntryFor(post),
                RightLane = post.EntryAt(18.5f, 38f, size: 1.6f),
            },
        };

    /// <summary>
    /// The left lane starts at (0, 19), inside the neck of the dispensary, and the street behind
    /// the showers. Left and right are as seen from the post, which looks along bearing 232.
    /// </summary>
    private static Post Cages(Post post) =>
        post with
        {
            Entries = Indoors(
                post,
                street: (-13.1f, 24.9f),
                hatch: (-3.4f, 34.6f),
                tube: (-11.5f, 33.5f),
                autoclave: (-1.6f, 28.6f),
                thrower: (-8.6f, 26.6f)
            ) with
            {
                LeftLane = post.EntryAt(0f, 19f, size: 1.6f),
                RightLane = animals.EntryFor(post),
            },
        };

    /// <summary>
    /// This post looks toward lower x, so left is the lower z: blood at 31, morgue at 45.
    /// </summary>
    private static Post Lift(Post post) =>
        post with
        {
            Entries = Indoors(post, street: (17f, 38f), hatch: (28f, 39.5f), tube: (31f, 31f), autoclave: (31f, 44.7f), thrower: (21f, 36.4f)) with
            {
                LeftLane = blood.EntryFor(post),
                RightLane = morgue.EntryFor(post),
            },
        };

    /// <summary>A tube stands for the window and an autoclave for the stack.</summary>
    private static SpawnEntries Indoors(
        Post post,
        (float X, float Z) street,
        (float X, float Z) hatch,
        (float X, float Z) tube,
        (float X, float Z) autoclave,
        (float X, float Z) thrower
    ) =>
        new()
        {
            Street = post.EntryAt(street.X, street.Z) with { Size = new Vector2(2.8f, 1f) },
            Hatch = post.EntryAt(hatch.X, hatch.Z, Arrival.Hatch),
            Window = post.EntryAt(tube.X, tube.Z),
            Stack = post.EntryAt(autoclave.X, autoclave.Z, Arrival.Pipe),
            Thrower = post.EntryAt(thrower.X, thrower.Z, size: 1f) with { Throws = true },
            Gate = post.EntryAt(street.X, street.Z, size: 0.5f),
            RouteBearings = [-16f, 16f],
            RouteLength = 17f,
        };

    /// <summary>A low ceiling with a rib every few metres, all above the crawlers' route.</summary>
    private static void AddCeiling(PlaceKit kit, Vector2 low, Vector2 high, Vector3 tint)
    {
        var room = new Site(kit);
        // Starts at the far edge and runs back toward lower z, the reverse of a floor, so that the
        // face looks down.
        kit[Surface.Plate].AddFace(new Vector3(low.X, Low, high.Y), Vector3.UnitX * (high.X - low.X), Vector3.UnitZ * (low.Y - high.Y), tint);
        room.Collider((low.X, high.X), (Low, Low + 0.3f), (low.Y, high.Y), SolidKind.Ceiling);
        // The first rib stands 2.5 in and none within 1 of the far end: from -3 to 22 that gives
        // -0.5, 4.5, 9.5, 14.5 and 19.5.
        for (float z = low.Y + 2.5f; z < high.Y - 1f; z += 5f)
        {
            room.Box(Surface.Painted, (low.X, high.X), (Low - 0.16f, Low), (z - 0.15f, z + 0.15f), tint * 0.7f);
        }
    }

    private static void AddStripLight(Site at, Vector3 light, bool fails = false)
    {
        // The site must stand on the floor, since the heights below count down from Low.
        at.Box(Surface.Painted, (-0.85f, 0.85f), (Low - 0.1f, Low), (-0.24f, 0.24f), steel);
        // Lights go far above 1, so the tube takes only the hue, brightened by the root: amber
        // (4.6, 3, 1.35) becomes about (0.90, 0.73, 0.49).
        at.Box(
            fails ? Surface.LitGlass : Surface.Glow,
            (-0.75f, 0.75f),
            (Low - 0.14f, Low - 0.1f),
            (-0.09f, 0.09f),
            Vector3.SquareRoot(Vector3.Normalize(light))
        );
        // Set below the fitting. A second light, a sixth as strong and at 2.4, stands for what the
        // room throws back.
        at.Kit.AddLight(at.At(0f, Low - 0.3f, 0f), light, halo: 0f, shinesDown: true, flickers: fails);
        at.Kit.AddBounceLight(at.At(0f, Low - 1.5f, 0f), light * 0.16f);
    }

    /// <summary>Three pipes along a wall, on brackets.</summary>
    private static void AddPipes(Site wall, float half, float y)
    {
        wall.Pipe(Surface.Painted, new(-half, y, 0.3f), new(half, y, 0.3f), 0.17f, new Vector3(0.62f, 0.64f, 0.60f));
        wall.Pipe(Surface.Painted, new(-half, y + 0.12f, 0.68f), new(half, y + 0.12f, 0.68f), 0.09f, new Vector3(0.70f, 0.24f, 0.16f));
        wall.Pipe(Surface.Painted, new(-half, y + 0.12f, 0.94f), new(half, y + 0.12f, 0.94f), 0.07f, new Vector3(0.80f, 0.66f, 0.20f));
        // Counted from the left end: with half = 10 there are seven brackets, from -8.8 to 9.2.
        for (float x = -half + 1.2f; x < half; x += 3f)
        {
            wall.Box(Surface.Painted, (x, x + 0.08f), (y - 0.2f, y + 0.28f), (0f, 0.52f), steel * 0.6f);
        }
    }
}
