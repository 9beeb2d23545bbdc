/*
 * Describes the yard as a place to fight in: four posts with the entries the dead come by, the
 * light and sound around them, and Populate, which builds the scenery into a kit. Populate adds
 * the hatches before the ground, because their pits shape the terrain. It then gives each post a
 * canopy, a cabin and a container, and last sets down the main line, the turntable and the dock.
 * The ground and the things on it read the same static fields for the pit, the tracks and the
 * crossings, which keeps them in step.
 */
using System.Numerics;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The goods yard in the first snow: the main line under its signal gantry, the turntable before the roundhouse, and the
/// loading dock. The dead come from every side.
/// </summary>
public sealed partial class Railyard : PlacePlan
{
    /// <summary>
    /// The terrain, the water, the ground colliders and the turntable all work from this radius.
    /// The corner slabs in AddGround and some sizes in AddTurntable are fixed numbers that suit 6,
    /// so they must be checked when it changes.
    /// </summary>
    private const float PitRadius = 6f,
        PitWater = -0.3f;

    /// <summary>
    /// The second number is the yard's z, although Vector2 calls it Y.
    /// </summary>
    private static readonly Vector2 pit = new(35f, 30f);

    /// <summary>Where its tracks lie, from west to east.</summary>
    private static readonly float[] mainLine = [-13f, -8.2f, -2.2f, 2.2f, 9.6f];

    /// <summary>Where boards cross the main line, along it.</summary>
    private static readonly float[] crossings = [8f, 37f];

    private static readonly Vector3 steel = new(0.26f, 0.28f, 0.32f),
        sooty = new(0.66f, 0.52f, 0.48f),
        floodlight = new(14f, 8.6f, 3.4f);

    /// <summary>
    /// These carry no entries yet. Posts copies each one with its own, since EntryAt has to be
    /// called on a post that already exists. EntryAt takes a point in the yard, while an entry made
    /// with new takes a distance and a bearing from the post: the first post's Stack at -125
    /// degrees is the 235 of the turn button.
    /// </summary>
    private static readonly Post points = new(0f, 0f, 0f) { Turn = Post.AllRound },
        gantry = new(0f, 30f, 0f) { Turn = Post.AllRound },
        turntable = new(19f, 30f, 90f) { Turn = Post.AllRound },
        dock = new(33f, 4f, 180f) { Turn = Post.AllRound, Height = 1f };

    public override string Name => "Railyard";

    /// <summary>The turn button leads to 0, 106, 180 and 235 degrees here, so that is where the first post's entries lie.</summary>
    public override Post[] Posts =>
        [
            points with
            {
                Entries = new()
                {
                    LeftLane = points.EntryAt(-10f, 19f, size: 1.4f),
                    RightLane = new(24f, 106f, new Vector2(1.6f)),
                    Hatch = points.EntryAt(0f, 15f, Arrival.Hatch),
                    Window = points.EntryAt(5.6f, 15f, Arrival.Window),
                    Stack = new(16f, -125f, new Vector2(1.2f, 0.1f), Arrival.Container),
                    Thrower = new(24f, -8f, Vector2.One) { Throws = true },
                    Gate = new(32f, 180f, new Vector2(0.5f)),
                },
            },
            gantry with
            {
                Entries = new()
                {
                    LeftLane = gantry.EntryAt(-10f, 49f, size: 1.4f),
                    RightLane = gantry.EntryAt(13f, 47f, size: 1.6f),
                    Hatch = gantry.EntryAt(0f, 45f, Arrival.Hatch),
                    Window = gantry.EntryAt(-5.4f, 48f, Arrival.Window),
                    Stack = gantry.EntryAt(5.6f, 45f, Arrival.Container),
                    Thrower = new(24f, 6f, Vector2.One) { Throws = true },
                },
            },
            turntable with
            {
                Entries = new()
                {
                    LeftLane = turntable.EntryAt(39f, 40.5f, size: 1.6f),
                    RightLane = turntable.EntryAt(39f, 20.5f, size: 1.6f),
                    Hatch = turntable.EntryAt(32f, 38f, Arrival.Hatch),
                    Window = turntable.EntryAt(31f, 19.5f, Arrival.Window),
                    Stack = turntable.EntryAt(30f, 41.5f, Arrival.Container),
                    Thrower = new(24f, -12f, Vector2.One) { Throws = true },
                    Gate = new(29f, 0f, new Vector2(0.5f)),
                },
            },
            dock with
            {
                Entries = new()
                {
                    LeftLane = new(21f, -36f, new Vector2(1.6f)),
                    RightLane = SpawnEntries.Usual.RightLane with { WayPoints = [new(16.5f, 39f, Leap.Fence), new(19f, 38f)] },
                    Window = new(16f, -20f, new Vector2(0.1f), Arrival.Window),
                    Stack = new(16f, 22f, new Vector2(1.2f, 0.1f), Arrival.Container),
                    Thrower = new(24f, -6f, Vector2.One) { Throws = true },
                },
            },
        ];

    public override float StandGridStep => 0.6f;

    public override (float Distance, float Bearing)[] TankSpots => [(9f, -14f), (24f, 6f), (9f, 15f)];

    public override Vector3 Moonlight => new(-0.62f, -0.50f, -0.60f);

    public override Color MoonColor => new(0.46f, 0.52f, 0.92f);

    public override SoundRoom Room => Rooms.Yard;

    public override BattleTheme Theme => BattleTheme.Railyard;

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.14f, 0.15f, 0.26f),
            GroundLight = new Color(0.15f, 0.15f, 0.21f),
            RimLight = new Color(0.40f, 0.42f, 0.72f),
            SkyLow = new Color(0.105f, 0.095f, 0.165f),
            SkyHigh = new Color(0.014f, 0.016f, 0.055f),
            HorizonGlow = new Color(0.22f, 0.08f, 0.09f),
            Flashlight = new Color(0.60f, 0.58f, 0.52f),
            FogDensity = 0.018f,
            Haze = 0.3f,
            Exposure = 1.1f,
            HasNightSky = true,
            SkyPattern = Patterns.Detail,
            Bloom = 0.2f, // Snow is nearly white as it is: more would fill the shadows on it.
        };

    public override void Populate(PlaceKit kit)
    {
        var site = new Site(kit);
        // Posts builds a new array on each read, so it is read once. Its order counts below: index
        // 3 is the dock, and cabins holds one name for each index.
        Post[] posts = Posts;
        Hurdle.AddAll(kit, posts[3]);
        // Hatch.Add returns the pit its hatch needs, and the terrain takes these pits as input, so
        // the hatches cannot come after the ground.
        AddGround(site, [.. posts.Select(post => Hatch.Add(kit, post, isLidBehind: true))]);
        string[] cabins = ["LAMP ROOM", "PERMANENT WAY", "SHED MASTER", "WEIGH OFFICE"];
        foreach ((int i, Post post) in posts.Index())
        {
            // The cabin is built at the sill of the Window entry and the container at the rim of
            // the Stack entry, which ties the scenery to where the dead appear. A new post
            // therefore has to set both.
            SpawnEntries entries = post.Entries;
            AddCanopy(new Site(kit, post.Position, post.Yaw));
            (Vector3 sill, float facing) = (post.SillOf(entries.Window), post.Facing(entries.Window));
            if (i % 2 == 0)
            {
                SignalBox.Build(kit, sill, facing, cabins[i], sooty);
            }
            else
            {
                GroundedVan.Build(kit, sill, facing, cabins[i], i == 1 ? new(0.50f, 0.24f, 0.17f) : new(0.30f, 0.38f, 0.36f));
            }

            Container.Build(kit, post.RimOf(entries.Stack), post.Facing(entries.Stack), Surface.Iron, new Vector3(0.56f, 0.34f, 0.24f));
        }

        AddMainLine(site);
        // The quarter turn lays the bridge along the yard's x: the approach track comes from the
        // west, x = 14 to 28, and the stalls fan out to the east.
        AddTurntable(site.Within(pit.X, 0f, pit.Y, 90f));
        // AddDock measures from the ground and adds dock.Height itself, so the post's own Y is
        // taken out first.
        AddDock(new Site(kit, dock.Position with { Y = 0f }, dock.Yaw));
    }

    /// <summary>A roof on two masts, which stand where none of the four views looks.</summary>
    private void AddCanopy(Site site)
    {
        site.Block(Surface.Iron, (-3.2f, 3.2f), (CeilingHeight, CeilingHeight + 0.16f), (-1.2f, 2.75f), steel * 2f, SolidKind.Ceiling);
        site.Box(Surface.Snow, (-3.25f, 3.25f), (CeilingHeight + 0.16f, CeilingHeight + 0.3f), (-1.25f, 2.8f), Vector3.One);
        // A mast 3.2 to the side and about 2 ahead stands some 58 degrees off the front, which for
        // the first post falls between the views at 0 and 106, or between 235 and 360 on the other
        // side.
        foreach (float x in (ReadOnlySpan<float>)[-3.2f, 3.2f])
        {
            site.Block(Surface.Painted, (x - 0.08f, x + 0.08f), (0f, CeilingHeight), (1.9f, 2.06f), steel, SolidKind.Iron);
            site.Bar(Surface.Painted, new(x, CeilingHeight - 0.6f, 2f), new(x, CeilingHeight, 1.3f), 0.09f, steel);
        }

        site.Lamp(-2.6f, CeilingHeight - 0.3f, 2f, new Vector3(1.6f, 1f, 0.45f), 0.3f);
    }

    /// <summary>The snow's tint, darker here and there.</summary>
    private static Vector3 SnowAt(Vector3 place) => new(0.56f + 0.24f * Sculpting.Noise.At(place * 0.3f));

    private static void AddGround(Site site, Pit[] hatches)
    {
        // Each track gives the two edges of its bed, ten x values in all.
        float[] seams = [.. mainLine.SelectMany(x => (float[])[x - TrackBed.Width / 2f, x + TrackBed.Width / 2f])];

        // Boards darken the ground beside them as far as it has no vertex: here as far as on the tracks.
        IEnumerable<Pit> rims = crossings
            .SelectMany(z => (float[])[.. Track.RowsBeside(z, -1), .. Track.RowsBeside(z + CrossingDepth, 1)])
            .Select(z => new Vector2(-36f, z))
            .Select(end => new Pit(end, end));
        // The floor drops inside radius 5.7, a little short of the pit's edge, so the turntable's
        // slabs, from 5.5 to 7.1, cover the break. Each rim is a Pit whose corners are one point:
        // it cuts no area and only brings in its z, while its x, -36, is the terrain's own edge.
        // SnowAt goes by place in the yard, so ground, tracks and walls agree in tint where they
        // meet.
        Terrain.Add(
            site.Kit[Surface.Snow],
            new(-36f, -52f),
            new(68f, 84f),
            at => Vector2.Distance(at, pit) < PitRadius - 0.3f ? -1.4f : 0f,
            SnowAt,
            [.. hatches, .. rims],
            seams
        );

        // Ground all around the pit, and none in it but water.
        site.Kit.Water = (PitWater, static at => Vector2.Distance(at, pit) < PitRadius);
        // Four slabs leave a square hole, x from 29 to 41 and z from 24 to 36. The third and
        // fourth reach 1 further to either side, so they overlap the first two and leave no seam.
        site.Collider((-24f, pit.X - PitRadius), (-1f, 0f), (-38f, 70f), SolidKind.Ground);
        site.Collider((pit.X + PitRadius, 56f), (-1f, 0f), (-38f, 70f), SolidKind.Ground);
        site.Collider((pit.X - PitRadius - 1f, pit.X + PitRadius + 1f), (-1f, 0f), (-38f, pit.Y - PitRadius), SolidKind.Ground);
        site.Collider((pit.X - PitRadius - 1f, pit.X + PitRadius + 1f), (-1f, 0f), (pit.Y + PitRadius, 70f), SolidKind.Ground);
        // Slabs turned by 45 degrees fill the corners of the square and make the hole an octagon
        // around the circle. Its side is 2 * 6 * tan(22.5) = 4.97, which a width of 5 covers, and
        // their far edge at 8.5 reaches the square's corner at 8.49.
        for (int corner = 0; corner < 4; corner++)
        {
            site.Within(pit.X, 0f, pit.Y, 45f + corner * 90f).Collider((-2.5f, 2.5f), (-1f, 0f), (PitRadius, PitRadius + 2.5f), SolidKind.Ground);
        }

        // The walls stand 1 inside the terrain's edges and are turned so that local -z looks into
        // the yard. The 16 is the middle of the terrain along both x and z.
        foreach (
            Site wall in (ReadOnlySpan<Site>)
                [site.Within(-35f, 0f, 16f, -90f), site.Within(67f, 0f, 16f, 90f), site.Within(16f, 0f, -51f, 180f), site.Within(16f, 0f, 83f)]
        )
        {
            AddBoundary(wall);
        }
    }

    /// <summary>An old wall around the yard, mended bay by bay: it ends the view, and must not end it in one straight line.</summary>
    private static void AddBoundary(Site wall)
    {
        const float Bay = 8.5f,
            Pier = 0.42f;
        // 16 bays of 8.5 make 136, the terrain's full length along z. Keep the count even: Bays /
        // 2 is an integer division, and an odd count would set the wall off centre.
        const int Bays = 16;
        for (int i = 0; i <= Bays; i++)
        {
            // A hash of the pier, the wall's yaw and the number of the draw gives the same wall on
            // every build, yet lets walls, bays and draws differ from each other.
            float Chance(int what) => Sculpting.Noise.Hash(i, (int)wall.Yaw, what);
            float x = (i - Bays / 2) * Bay,
                top = 2.5f + Chance(1) * 0.9f,
                cap = top + 0.35f + Chance(2) * 0.3f,
                snow = Chance(3) * 0.24f - 0.04f;
            Vector3 brick = sooty * (0.56f + Chance(4) * 0.2f),
                white = SnowAt(wall.At(x, 0f, 0f));
            wall.Box(Surface.Brick, (x - Pier, x + Pier), (0f, cap), (-0.3f, 0.3f), brick * 1.15f);
            wall.Box(Surface.Snow, (x - Pier - 0.1f, x + Pier + 0.1f), (cap, cap + 0.16f), (-0.4f, 0.4f), white);
            // Sixteen bays need seventeen piers, so the last pass adds its pier and no bay.
            if (i == Bays)
            {
                continue;
            }

            wall.Face(Surface.Brick, new(x, 0f, 0f), Vector3.UnitX * Bay, Vector3.UnitY * top, brick);
            // Snow lies only where the draw is above 0.25, since 0.25 * 0.24 - 0.04 = 0.02. A draw
            // near zero would make the height negative and turn the box upside down.
            if (snow > 0.02f)
            {
                wall.Box(Surface.Snow, (x + Pier, x + Bay - Pier), (top, top + snow), (-0.12f, 0.3f), white);
            }
        }
    }
}
