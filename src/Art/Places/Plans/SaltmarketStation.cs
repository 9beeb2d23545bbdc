/*
 * Describes a battle place with four posts and builds its scenery. Posts gives the positions and
 * the entries through which things arrive, the other overrides give light, sound and the paths
 * along which attackers crawl or fly, and Populate turns it all into geometry. Populate makes the
 * hatch pits first, passes them to the row, the underpass and the shed, and then dresses the
 * entries of each post. The crawl rails are drawn from CrawlPath itself, so the iron follows the
 * route.
 */
using System.Numerics;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>
/// The station under the Saltmarket: the brick vault of Butchers' Row, a low tiled underpass, and the glazed shed in which
/// the last trains still stand. A generator keeps the lamps alive.
/// </summary>
public sealed partial class SaltmarketStation : PlacePlan
{
    /// <summary>Metres from the middle of a view to the hanging rails.</summary>
    private const float RailOffset = 2.9f;

    /// <summary>
    /// The first four are surface tints that stay below 1 in every channel, though callers scale
    /// them up, as iron * 1.8f does. The last is the colour of a lamp and goes well above 1.
    /// </summary>
    private static readonly Vector3 brick = new(0.66f, 0.60f, 0.56f),
        cream = new(0.92f, 0.86f, 0.70f),
        oxblood = new(0.50f, 0.22f, 0.19f),
        iron = new(0.22f, 0.34f, 0.30f),
        sodium = new(4.2f, 2.9f, 1.4f);

    /// <summary>
    /// Only the places and angles. Posts adds the entries to copies, and it calls EntryAt on these
    /// bare values, so they must be complete without entries.
    /// </summary>
    private static readonly Post row = new(0f, 0f, 0f),
        underpass = new(-13f, 41f, 90f) { Turn = -70f },
        concourse = new(35f, 44f, 0f),
        platform = new(37f, 73f, 350f);

    public override string Name => "SaltmarketStation";

    /// <summary>
    /// Every read builds a new array, so Populate keeps one copy. The order matters, because
    /// AddBooth picks a booth by index. EntryAt takes station coordinates, as with (40, 95) for the
    /// platform at (37, 73), so moving a post does not carry those spots along; Thrower and Street
    /// are built directly, without that conversion.
    /// </summary>
    public override Post[] Posts =>
        [
            row with
            {
                Features = [ButcherStands.Usual],
                Entries = new()
                {
                    LeftLane = row.EntryAt(-10.6f, 16.5f, size: 1.2f),
                    RightLane = row.EntryAt(10.6f, 21.5f, size: 1.2f),
                    Window = row.EntryAt(-4.8f, 19f, Arrival.Window),
                    Stack = row.EntryAt(5.9f, 12.5f, Arrival.Container),
                    Thrower = new(25f, -3f, Vector2.One) { Throws = true },
                    RouteBearings = [-7f, 7f],
                },
            },
            underpass with
            {
                Entries = new()
                {
                    LeftLane = underpass.EntryAt(-6.5f, 60f, size: 1.6f),
                    RightLane = underpass.EntryAt(2f, 31f, size: 1.4f),
                    Hatch = underpass.EntryAt(2f, 42f, Arrival.Hatch),
                    Window = underpass.EntryAt(1.5f, 46f, Arrival.Window),
                    Stack = underpass.EntryAt(3f, 38.2f),
                    Thrower = new(24f, 3f, Vector2.One) { Throws = true },
                    RouteBearings = [-5f, 5f],
                },
            },
            concourse with
            {
                Features = [ButcherStands.Usual],
                Entries = new()
                {
                    LeftLane = concourse.EntryAt(LeftTrack + 0.2f, 61f),
                    RightLane = concourse.EntryAt(RightTrack - 0.2f, 63f),
                    Window = concourse.EntryAt(31.8f, 63.5f, Arrival.Window),
                    Stack = concourse.EntryAt(38.8f, 64.5f, Arrival.Container),
                    Thrower = new(24f, 0f, Vector2.One) { Throws = true },
                    Street = new(26f, 0f, new Vector2(2.4f, 1.5f)),
                    RouteBearings = [-7f, 7f],
                },
            },
            platform with
            {
                Entries = new()
                {
                    LeftLane = platform.EntryAt(LeftTrack + 0.2f, 90f),
                    RightLane = platform.EntryAt(40f, 95f, size: 1.2f),
                    Window = platform.EntryAt(39.4f, 87f, Arrival.Window),
                    Stack = platform.EntryAt(30.6f, 85f),
                    Hatch = platform.EntryAt(34.6f, 88f, Arrival.Hatch),
                    Thrower = new(24f, -3f, Vector2.One) { Throws = true },
                    RouteBearings = [-7f, 7f],
                },
            },
        ];

    /// <summary>
    /// Also the height of the crawl paths and of the footbridge deck, not only of the underpass
    /// ceiling. The halls are higher: the rail hangers there reach up to 13.5. The tube fixtures in
    /// the underpass use plain numbers that end at 3.9 and would not follow a change here.
    /// </summary>
    public override float CeilingHeight => 3.9f;

    public override float StandGridStep => 0.8f;

    public override (float Distance, float Bearing)[] TankSpots => [(13f, -9f), (18f, 4f), (11f, 7f)];

    /// <summary>What little of it comes through the gratings.</summary>
    public override Vector3 Moonlight => new(0.2f, -0.9f, 0.35f);

    public override Color MoonColor => new(0.20f, 0.17f, 0.14f);

    public override Vector3 ReflectionPosition => new(0f, 1.3f, 9f);

    public override string Ambience => PlaceSounds.Vault;

    public override SoundRoom Room => Rooms.Hall;

    public override BattleTheme Theme => BattleTheme.Saltmarket;

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.17f, 0.17f, 0.18f),
            GroundLight = new Color(0.15f, 0.12f, 0.10f),
            RimLight = new Color(0.55f, 0.38f, 0.20f),
            SkyLow = new Color(0.070f, 0.048f, 0.030f),
            SkyHigh = new Color(0.030f, 0.022f, 0.016f),
            Flashlight = new Color(0.80f, 0.80f, 0.78f),
            FogDensity = 0.022f,
            Exposure = 1.15f,
            Bloom = 0.6f,
        };

    /// <summary>Level, along the rails for hooks and luggage that hang in the halls.</summary>
    public override Vector3[] CrawlPath(Post post, float bearing)
    {
        // Only the sign of the bearing counts, not its size: -7 and 7 give mirrored paths, and 0
        // would put the whole path on the middle line. The offset turns with the post's Yaw; Turn
        // plays no part.
        Vector3 At(float aside, float ahead) =>
            post.Position + Vector3.Transform(new Vector3(MathF.Sign(bearing) * aside, CeilingHeight, ahead), Angles.ToRotation(0f, post.Yaw));
        // Runs from far to near. The first three points share one offset and so lie on a straight
        // line, which AddCrawlRails relies on; the last swings in towards the post.
        return [At(RailOffset, post.Entries.RouteLength), At(RailOffset, 15f), At(RailOffset, 6f), At(1.1f, 2.3f)];
    }

    /// <summary>
    /// Distances shrink towards the post while the height dips, rises and dips again. The heights
    /// stay below CeilingHeight, so the path also fits under the underpass ceiling.
    /// </summary>
    public override Vector3[] FlightPath(Post post, float bearing) =>
        [Over(post, post.Entries.RouteLength, bearing, 3.2f), Over(post, 16f, bearing, 2.6f), Over(post, 8f, bearing, 3f), Over(post, 2.5f, bearing, 2f)];

    public override void Populate(PlaceKit kit)
    {
        var site = new Site(kit);
        Post[] posts = Posts;
        // Must come before the three halls, since their builders receive the pits. There is one
        // result per post, in the order of Posts.
        Pit[] hatches = [.. posts.Select(post => Hatch.Add(kit, post))];
        AddRow(site, hatches);
        AddUnderpass(site, hatches);
        AddShed(site, hatches);

        foreach ((int i, Post post) in posts.Index())
        {
            SpawnEntries entries = post.Entries;
            AddBooth(kit, i, post.SillOf(entries.Window), post.Facing(entries.Window));
            // The row and the concourse mark their stack as a container. The underpass and the
            // platform do not, so they get a brine tube with a green light beside it.
            if (entries.Stack.Arrival == Arrival.Container)
            {
                Container.Build(kit, post.RimOf(entries.Stack), post.Facing(entries.Stack), Surface.Iron, new Vector3(0.50f, 0.56f, 0.52f));
            }
            else
            {
                // The eel sellers kept their stock alive in brine.
                kit.Tubes.Add(post.PositionOf(entries.Stack));
                kit.AddLight(post.Behind(entries.Stack, -0.9f) + Vector3.UnitY * 0.7f, new Vector3(0.5f, 1.8f, 1.1f), halo: 0f);
            }

            // The underpass is the post that sets a Turn, -70, and so it gets no rails. CrawlPath
            // can still be asked for a path there.
            if (post.Turn == 0f)
            {
                AddCrawlRails(site, post);
            }
        }
    }

    private static void AddBooth(PlaceKit kit, int post, Vector3 sill, float facing)
    {
        // The numbers are positions in Posts: 0 is the row and 2 the concourse. The default serves
        // 1, the underpass, as the ticket window, and 3, the platform, as the porters' office with
        // luggage. Inserting a post earlier in the array would shift them all.
        switch (post)
        {
            case 0:
                CaskStall.Build(kit, sill, facing, "SALT BEEF");
                break;
            case 2:
                DomedKiosk.Build(kit, sill, facing, "NEWS & TOBACCO", oxblood);
                break;
            default:
                TicketOffice.Build(kit, sill, facing, post == 1 ? "TICKETS" : "PORTERS", post == 1 ? oxblood : seaGreen, hasLuggage: post == 3);
                break;
        }
    }

    /// <summary>
    /// The flat position's Y becomes the world's z, and the height is used as given, not added to
    /// that of the post. The pattern matches whatever At returns and only names the result, so the
    /// default branch is not reached.
    /// </summary>
    private static Vector3 Over(Post post, float distance, float bearing, float height) =>
        post.At(distance, bearing) is var at ? new Vector3(at.X, height, at.Y) : default;

    private static Texture Enamel(string text) => Signs.Painted(text, new SKColor(236, 226, 196), new SKColor(24, 44, 84));

    private void AddCrawlRails(Site site, Post post)
    {
        foreach (float bearing in post.Entries.RouteBearings)
        {
            Vector3[] path = CrawlPath(post, bearing);
            Vector3 over = Vector3.UnitY * 0.06f;
            // Skips path[1], which lies on the line from path[0] to path[2]. If CrawlPath bent at
            // that point, this bar would leave the route. The bars sit 0.06 above the path.
            site.Bar(Surface.Painted, path[0] + over, path[2] + over, 0.09f, iron * 1.6f, 0.12f);
            site.Bar(Surface.Painted, path[2] + over, path[3] + over, 0.09f, iron * 1.6f, 0.12f);
            // Hangers go to the first three points only; the end nearest the post has none.
            foreach (Vector3 hanger in path[..3])
            {
                site.Bar(Surface.Painted, hanger, hanger with { Y = 13.5f }, 0.03f, iron);
            }
        }
    }

    /// <summary>An iron footbridge across a hall, over a post.</summary>
    private void AddFootbridge(Site site, float halfWidth)
    {
        // The underside is level with CeilingHeight and the deck is 0.2 thick. The site's origin
        // has to be the post itself, with the deck reaching 2.4 behind it and 2.9 ahead.
        site.Block(Surface.Iron, (-halfWidth, halfWidth), (CeilingHeight, CeilingHeight + 0.2f), (-2.4f, 2.9f), iron * 1.8f, SolidKind.Ceiling);
        foreach (float z in (ReadOnlySpan<float>)[-2.4f, 2.9f])
        {
            site.Lattice(new(-halfWidth, CeilingHeight + 0.1f, z), new(halfWidth, CeilingHeight + 0.1f, z), Vector3.UnitY * 1.2f, iron);
        }

        site.Lamp(-2.6f, 3.4f, 1.6f, sodium * 0.45f, 0.5f);
    }
}
