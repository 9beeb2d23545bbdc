/*
 * Defines the burning prison as a place: its posts, light, sound and atmosphere, and the order in
 * which its parts are built. Populate adds the hatches first, then the yard and the block, and
 * last the booth and, where needed, the container of each post. Yard, Corner and Block fill in
 * where a post's opponents enter, using the same static doorways that the walls are built from, so
 * that entries and openings stay in step. The order of Posts matters: the first two stand in the
 * yard, the rest in the block.
 */
using System.Numerics;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The prison on the Rock, burning: an exercise yard between granite wings under a red sky, with ash coming down, and behind
/// its great arch the three tiers of block C.
/// </summary>
public sealed partial class Prison : PlacePlan
{
    private static readonly Vector3 granite = new(0.58f, 0.60f, 0.64f),
        iron = new(0.26f, 0.27f, 0.29f);
    /// <summary>
    /// These are light colours, well above 1 on purpose of strength; callers scale them, as in
    /// blaze * 0.4f, and do not change the hue.
    /// </summary>
    private static readonly Vector3 flood = new(5.2f, 6.2f, 7.4f),
        blaze = new(9f, 3f, 0.7f);

    /// <summary>
    /// A doorway is given by x, z and the yaw it faces. Both wing gates lie on the slanting walls,
    /// where x and z add up to 31 on the right and the left mirrors it.
    /// </summary>
    private static readonly Doorway wingB = new(-12.5f, 18.5f, 135f, GateKind.Bars),
        wingD = new(12.5f, 18.5f, 225f, GateKind.WireGate);
    private static readonly Doorway kennels = new(20f, -9f, 270f, GateKind.WireGate),
        workshop = new(1f, -27f, 0f, GateKind.Shutter);
    private static readonly Doorway gatehouse = new(15f, -22f, 315f) { Width = 4.6f, Height = 4.4f };
    /// <summary>
    /// BlockFront is a constant, so this initialiser does not depend on the order in which the
    /// static fields of the partial class are set.
    /// </summary>
    private static readonly Doorway arch = new(0f, BlockFront, 180f)
    {
        Width = 6.4f,
        Height = 6f,
        HasRoom = false,
    };

    public override string Name => "Prison";

    /// <summary>Two in the yard, two in the block.</summary>
    public override Post[] Posts =>
        [
            Yard(new(0f, 0f, 0f) { Features = [new TrollRoutes()] }),
            Corner(new(1f, -8.5f, 112f) { Turn = 62f }),
            Block(new(0f, 36f, 0f), 1f),
            Block(new(1.5f, 69f, 184f), -1f),
        ];

    /// <summary>
    /// This is 3.5, the underside of the landings and of the bridges over the block's posts.
    /// </summary>
    public override float CeilingHeight => Tier - 0.2f;

    public override Vector3 Moonlight => new(-0.62f, -0.50f, -0.60f);

    public override Color MoonColor => new(1.25f, 0.52f, 0.30f);

    public override Vector3 ReflectionPosition => new(0f, 1.3f, 8f);

    public override float ReflectionRadius => 18f;

    public override SoundRoom Room => Rooms.Court;

    public override BattleTheme Theme => BattleTheme.Prison;

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.25f, 0.19f, 0.21f),
            GroundLight = new Color(0.12f, 0.085f, 0.075f),
            RimLight = new Color(0.70f, 0.34f, 0.20f),
            SkyLow = new Color(0.215f, 0.058f, 0.030f),
            SkyHigh = new Color(0.036f, 0.012f, 0.018f),
            HorizonGlow = new Color(0.40f, 0.14f, 0.03f),
            Flashlight = new Color(0.95f, 0.92f, 0.84f),
            FogDensity = 0.014f,
            Exposure = 1.15f,
            HasNightSky = true,
            Skyline = 0f,
            SkyPattern = Patterns.Detail,
            Bloom = 0.6f,
        };

    public override void Populate(PlaceKit kit)
    {
        // The hatches come first because both floors need the pits, to leave them open, and the
        // painted circle in the yard asks the kit for them.
        Pit[] hatches = [.. Posts.Select(post => Hatch.Add(kit, post))];
        // One slab with its top at y = 0 lies under yard and block alike: x from -22 to 26 and z
        // from -33 to 79.
        kit.AddCollider(new Vector3(2f, -0.5f, 23f), new Vector3(48f, 1f, 112f), kind: SolidKind.Ground);
        AddYard(kit, hatches);
        AddBlock(kit, hatches);
        // The names are picked by post index, so there must be at least as many as there are
        // posts.
        string[] booths = ["GUARD POST", "VISITORS", "WARDER", "TURNKEY"];
        foreach ((int index, Post post) in Posts.Index())
        {
            (Vector3 sill, float facing) = (post.SillOf(post.Entries.Window), post.Facing(post.Entries.Window));
            if (index < 2)
            {
                GuardPost.Build(kit, sill, facing, booths[index], index == 0 ? 140f : 60f);
            }
            else
            {
                KeyCage.Build(kit, sill, facing, booths[index]);
            }

            // This holds for the two yard posts; in the block the stack arrives as a Drop and
            // needs neither container nor canopy.
            if (post.Entries.Stack.Arrival == Arrival.Container)
            {
                Container.Build(kit, post.RimOf(post.Entries.Stack), post.Facing(post.Entries.Stack), Surface.Iron, new Vector3(0.36f, 0.46f, 0.56f));
                Canopy.Build(kit, post, CeilingHeight, dado);
            }
        }
    }

    /// <summary>
    /// Positions for EntryAt are world x and z, and the post turns them into an entry of its own.
    /// Entries not named here keep their values from SpawnEntries.Usual.
    /// </summary>
    private static Post Yard(Post post) =>
        post with
        {
            Entries = SpawnEntries.Usual with
            {
                LeftLane = wingB.EntryFor(post),
                RightLane = wingD.EntryFor(post),
                Window = post.EntryAt(-6.2f, 15.2f, Arrival.Window),
                Stack = post.EntryAt(6.6f, 15.4f, Arrival.Container),
                RouteBearings = [-17f, 17f],
            },
        };

    /// <summary>
    /// Unlike Yard, this starts from a new set of entries and not from the usual one. Street and
    /// Gate share the gatehouse, with a wider area for Street.
    /// </summary>
    private static Post Corner(Post post) =>
        post with
        {
            Entries = new()
            {
                Street = gatehouse.EntryFor(post) with { Size = new Vector2(3.4f, 1f) },
                LeftLane = kennels.EntryFor(post),
                RightLane = workshop.EntryFor(post),
                Hatch = post.EntryAt(13.5f, -15.5f, Arrival.Hatch),
                Window = post.EntryAt(14.4f, -5.8f, Arrival.Window),
                Stack = post.EntryAt(6.4f, -22.4f, Arrival.Container),
                Thrower = post.EntryAt(17.6f, -14.6f, size: 1f) with { Throws = true },
                Gate = gatehouse.EntryFor(post),
                RouteBearings = [-12f, 25f],
                RouteLength = 19f,
            },
        };

    /// <summary>The lanes begin in open cells beyond the grille that halves the block; the stack is a fall from the gallery.</summary>
    /// <param name="way">1 for a post that looks north, -1 for south.</param>
    private static Post Block(Post post, float way)
    {
        // Coordinates count from the centre of the block, and way = -1 turns them by half a
        // circle, so one table serves both posts. The left lane (-10.5, 3) becomes world (-10.5,
        // 55.5) for the post looking north and (10.5, 49.5) for the other, each the middle of an
        // open cell.
        SpawnEntry Entry(float x, float z, Arrival arrival = Arrival.Walk, float size = 0.1f) => post.EntryAt(x * way, Middle + z * way, arrival, size);
        return post with
        {
            Entries = new()
            {
                Street = Entry(0f, 8f) with { Size = new Vector2(3f, 1.5f) },
                LeftLane = Entry(-10.5f, 3f, size: 0.9f),
                RightLane = Entry(10.5f, 3f, size: 0.9f),
                Hatch = Entry(1.9f, -3f, Arrival.Hatch),
                Window = Entry(-5.7f, -7.6f, Arrival.Window),
                Stack = Entry(6.6f, -4.5f, Arrival.Drop),
                Thrower = Entry(-0.8f, 4f, size: 1f) with { Throws = true },
                Gate = Entry(0f, 12f, size: 0.5f),
                RouteBearings = [-14f, 14f],
                RouteLength = 15f,
            },
        };
    }

    /// <summary>A deep barred window; some have the fire behind them.</summary>
    private static void AddWindow(Site wall, float x, float y, bool burns)
    {
        // Fire swaps the dark pane for lit glass, darkens the lintel as if by soot, and halves the
        // tint of the bars so that they stand out against the glow; without fire the bars are
        // brightened to show against the dark.
        wall.Panel(
            burns ? Surface.LitGlass : Surface.Painted,
            x - 0.5f,
            x + 0.5f,
            y,
            y + 1.4f,
            0.02f,
            burns ? new Vector3(1f, 0.56f, 0.18f) : new Vector3(0.09f)
        );
        wall.Box(Surface.Concrete, (x - 0.7f, x + 0.7f), (y - 0.18f, y), (0f, 0.2f), granite);
        wall.Box(Surface.Concrete, (x - 0.7f, x + 0.7f), (y + 1.4f, y + 1.7f), (0f, 0.12f), granite * (burns ? 0.4f : 1f));
        wall.Grille(x - 0.5f, x + 0.5f, y, y + 1.4f, 0.08f, 0.25f, burns ? iron * 0.5f : iron * 1.5f);
    }
}
