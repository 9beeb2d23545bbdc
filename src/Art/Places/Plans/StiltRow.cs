/*
 * Lays out a marsh in two steps: overrides supply its four posts, light, air and sound, and
 * Populate then builds the scenery from those posts. Posts adds spawn entries to the static posts,
 * and Populate walks that array to give each one a hatch, a shelter, a hut at its Window entry and
 * a pipe or a bin at its Stack entry. The village, the chapel and the cuttings follow after the
 * loop. The order of Posts matters throughout, because Populate picks a post, the trade signs and
 * the hull colours by index.
 */
using System.Numerics;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Where the fever began: huts on piles along a bank of mud, a chapel at its end, and the peat cuttings to the east.
/// All around lie reeds and black water, and the mist never lifts.
/// </summary>
public sealed partial class StiltRow : PlacePlan
{
    /// <summary>
    /// Bare positions without entries. Posts copies them using "with", so these stay unchanged, and
    /// Populate can still read the position and yaw of the cuttings from here.
    /// </summary>
    private static readonly Post landing = new(0f, 0f, 0f),
        lane = new(1f, 27f, 5f) { Turn = 70f },
        chapelSteps = new(-3f, 58f, 275f) { Height = 1.2f },
        cuttings = new(20f, -2f, 105f);

    public override string Name => "StiltRow";

    /// <summary>
    /// Builds a new array at each read, in the order landing, lane, chapelSteps, cuttings. Every
    /// post sets both Window and Stack, because Populate places a hut at the one and a pipe or
    /// container at the other. Entries that a post leaves out keep whatever SpawnEntries starts
    /// with.
    /// </summary>
    public override Post[] Posts =>
        [
            landing with
            {
                Features = [new QueenRoot()],
                Entries = new()
                {
                    Street = new(23f, 0f, new Vector2(4f, 1.5f)),
                    LeftLane = new(22f, -40f, new Vector2(1.6f)),
                    RightLane = new(22f, 42f, new Vector2(1.6f)),
                    Hatch = new(17f, 12f, new Vector2(0.1f), Arrival.Hatch) { Throws = true },
                    Window = new(16f, -25f, new Vector2(0.1f), Arrival.Window),
                    Stack = new(16f, 28f, new Vector2(0.1f), Arrival.Pipe),
                    Thrower = new(23f, -10f, Vector2.One) { Throws = true },
                    Gate = new(22f, 0f, new Vector2(0.5f)),
                },
            },
            lane with
            {
                Entries = new()
                {
                    Street = new(24f, 0f, new Vector2(4f, 1.5f)),
                    LeftLane = new(21f, -44f, new Vector2(1.6f)),
                    RightLane = new(22f, 70f, new Vector2(1.6f)),
                    Window = new(15f, 24f, new Vector2(0.1f), Arrival.Window),
                    Stack = new(15f, -24f, new Vector2(1.2f, 0.1f), Arrival.Container),
                    Thrower = new(22f, -8f, Vector2.One) { Throws = true },
                    Gate = new(25f, 3f, new Vector2(0.5f)),
                },
            },
            chapelSteps with
            {
                Entries = new() { Stack = new(16f, 24f, new Vector2(0.1f), Arrival.Pipe), Window = new(16f, -24f, new Vector2(0.1f), Arrival.Window) },
            },
            cuttings with
            {
                Entries = new()
                {
                    RightLane = SpawnEntries.Usual.RightLane with { WayPoints = [new(16.5f, 39f, Leap.Fence), new(19f, 38f)] },
                    Window = new(16f, 24f, new Vector2(0.1f), Arrival.Window),
                    Stack = new(16f, -24f, new Vector2(1.2f, 0.1f), Arrival.Container),
                },
            },
        ];

    public override float StandGridStep => 0.6f;

    public override (float Distance, float Bearing)[] TankSpots => [(14f, -10f), (18f, 4f), (11f, 9f)];

    public override Vector3 Moonlight => new(-0.45f, -0.42f, -0.78f);

    public override Color MoonColor => new(0.62f, 0.80f, 0.66f);

    public override float ReflectionRadius => 18f;

    public override string Ambience => PlaceSounds.Water;

    public override SoundRoom Room => Rooms.Fen;

    public override BattleTheme Theme => BattleTheme.Fen;

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.22f, 0.30f, 0.21f),
            GroundLight = new Color(0.09f, 0.11f, 0.07f),
            RimLight = new Color(0.40f, 0.58f, 0.34f),
            SkyLow = new Color(0.080f, 0.122f, 0.090f),
            SkyHigh = new Color(0.018f, 0.042f, 0.036f),
            HorizonGlow = new Color(0.08f, 0.10f, 0.03f),
            Flashlight = new Color(0.95f, 0.90f, 0.78f),
            FogDensity = 0.025f,
            Haze = 0.6f,
            Exposure = 1.15f,
            HasNightSky = true,
            SkyPattern = Patterns.Detail,
            Bloom = 0.6f,
        };

    public override void Populate(PlaceKit kit)
    {
        var site = new Site(kit);
        Post[] posts = Posts;
        // Index 3 is the cuttings, the post whose RightLane leaps a fence on its way in.
        // Reordering Posts would put the hurdle at the wrong post.
        Hurdle.AddAll(kit, posts[3]);
        var banks = new MudBanks(posts);
        // The spread runs Hatch.Add for each post before Build is called, so the banks receive the
        // finished hatches in the same order as the posts.
        banks.Build(kit, [.. posts.Select(post => Hatch.Add(kit, post))]);
        // Signs and hull colours are matched to posts by index: the landing gets the first of
        // each, the cuttings the fourth. A fifth post without a fifth sign and colour would throw
        // an index error in the loop.
        string[] trades = ["SMOKED EEL", "BAIT & TWINE", "FERRY", "TURF OFFICE"];
        Vector3[] hulls = [new(0.28f, 0.46f, 0.46f), new(0.58f, 0.26f, 0.17f), new(0.70f, 0.66f, 0.52f), new(0.32f, 0.42f, 0.24f)];
        foreach ((int i, Post post) in posts.Index())
        {
            SpawnEntries entries = post.Entries;
            Shelter.Build(kit, post, CeilingHeight);
            HullHut.Build(kit, post.SillOf(entries.Window), post.Facing(entries.Window), trades[i], hulls[i]);
            // The landing and the chapel steps have a pipe here. The lane and the cuttings take
            // the other branch and get a timber bin, set by the point below its front rim.
            if (entries.Stack.Arrival == Arrival.Pipe)
            {
                kit.Add(FenProps.Outfall, post.Behind(entries.Stack, FenProps.PipeMouth), post.Facing(entries.Stack));
            }
            else
            {
                Container.Build(kit, post.RimOf(entries.Stack), post.Facing(entries.Stack), Surface.Timber, new Vector3(0.46f, 0.42f, 0.34f));
            }

            // Mist lies to alternating sides, at bearing -30 for posts 0 and 2 and at 30 for posts
            // 1 and 3. The point is on the ground plane, so its Y becomes the world's Z below.
            Vector2 mist = post.At(19f, i % 2 == 0 ? -30f : 30f);
            kit.Mists.Add((new Vector3(mist.X, 0.8f, mist.Y), 8f));
        }

        AddVillage(site);
        AddChapel(site);
        // This site starts at the cuttings post and turns with its yaw, so positions given to it
        // are relative to that post, unlike those of the site shared by the village and the
        // chapel.
        AddCuttings(new Site(kit, cuttings.Position, cuttings.Yaw));
    }
}
