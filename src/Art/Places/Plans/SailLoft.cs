/*
 * Builds a timber-roofed hall by handing boxes, bars, faces, colliders and light shafts to a
 * PlaceKit, and supplies the settings that go with it: one post, the moon, sky and fog. Populate
 * is the way in and calls a helper for each part of the hall. The helpers share their measures
 * through the constants at the top. The post is at the origin, with x across the hall and z along
 * it from Back to Front. What is drawn and what is solid are added by separate calls, so a part
 * that is moved or resized needs both changed.
 */
using System.Numerics;
using SableFen.Art.Sound.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The old sail loft, where the watch sleeps and drills. It stands in for the player's own room in AR battles: one bare
/// floor, which zombies step onto out of portals.
/// </summary>
public sealed partial class SailLoft : PlacePlan
{
    /// <summary>
    /// The floor is 20 wide and 24 long, and its middle lies at z 8, not at the post. The length
    /// has to stay a whole number of bays, here six of 4, or the last window would run past the
    /// pier at Front.
    /// </summary>
    private const float Side = 10f,
        Back = -4f,
        Front = 20f,
        WallHeight = 5.6f,
        Ridge = 8.6f,
        Bay = 4f;

    private static readonly Vector3 wood = new(0.56f, 0.44f, 0.32f),
        brick = new(0.62f, 0.62f, 0.62f);

    public override string Name => "SailLoft";

    /// <summary>
    /// Built anew at each read, so changing a returned array does not change the plan.
    /// </summary>
    public override Post[] Posts =>
        [
            new(0f, 0f, 0f)
            {
                Turn = Post.AllRound,
                Entries = new SpawnEntries
                {
                    Street = Spot(14f, 0f),
                    LeftLane = Spot(12f, -30f),
                    RightLane = Spot(12f, 30f),
                    Hatch = Spot(13f, 11f),
                    Window = Spot(14f, -20f),
                    Stack = Spot(14f, 21f),
                    Thrower = Spot(13f, -11f) with { Throws = true },
                    Gate = Spot(16.5f, 4f),
                    RouteLength = 16f,
                },
            },
        ];

    /// <summary>
    /// Falls towards +x, down and towards -z. The light shafts in AddWalls repeat this slant as a
    /// fixed offset, so turn both together.
    /// </summary>
    public override Vector3 Moonlight => new(0.72f, -0.60f, -0.34f);

    public override Color MoonColor => new(0.66f, 0.92f, 1.30f);

    public override SoundRoom Room => Rooms.Loft;

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.16f, 0.18f, 0.21f),
            GroundLight = new Color(0.12f, 0.095f, 0.075f),
            RimLight = new Color(0.32f, 0.46f, 0.58f),
            SkyLow = new Color(0.070f, 0.105f, 0.135f),
            SkyHigh = new Color(0.012f, 0.026f, 0.050f),
            HorizonGlow = new Color(0.08f, 0.09f, 0.10f),
            Flashlight = new Color(0.95f, 0.92f, 0.84f),
            FogDensity = 0.018f,
            Exposure = 1.15f,
            HasNightSky = true,
            SkyPattern = Patterns.Detail,
            Bloom = 0.55f,
        };

    public override void Populate(PlaceKit kit)
    {
        AddFloor(kit);
        AddWalls(kit);
        AddRoof(kit);
        AddGallery(kit);
        AddQuarters(kit);
        AddSails(kit);
        HalfBuiltBoat.Add(kit, new Vector3(7.7f, 0.7f, 14.5f));
        AddStores(kit);
        AddLights(kit);
    }

    private static SpawnEntry Spot(float distance, float bearing) => new(distance, bearing, new Vector2(0.1f));

    /// <summary>Boards, and on them the chalk lines of the last sail that was laid out here.</summary>
    private static void AddFloor(PlaceKit kit)
    {
        kit.Timber.AddFloor(new Vector2(-Side, Back), new Vector2(Side, Front), 0f, new Vector3(0.50f, 0.50f, 0.50f));
        // A slab 1 deep with its centre at -0.5, which puts its upper face at 0, level with the
        // boards.
        kit.AddCollider(new Vector3(0f, -0.5f, (Front + Back) / 2f), new Vector3(2f * Side, 1f, Front - Back), kind: SolidKind.Ground);
        void Chalk(Vector3 from, Vector3 to) => kit.Painted.AddBar(from, to, 0.05f, new Vector3(0.8f, 0.8f, 0.74f), 0.008f);
        // The height of 0.004 lifts the lines just off the boards, so that the two do not flicker
        // in one plane.
        Vector3 tack = new(-4.5f, 0.004f, 4f),
            clew = new(4.5f, 0.004f, 4.5f),
            head = new(-2.5f, 0.004f, 16f);
        Chalk(tack, clew);
        Chalk(clew, head);
        for (int seam = 0; seam < 6; seam++)
        {
            // Seam 0 runs from tack to head and so closes the triangle. The others lie parallel to
            // it and shrink towards the clew: seam 3 joins the halfway points, (0, 4.25) and (1,
            // 10.25) in x and z.
            Chalk(Vector3.Lerp(tack, clew, seam / 6f), Vector3.Lerp(head, clew, seam / 6f));
        }

        kit.AddBloodStain(1.8f, 7f, 1.3f);
        kit.AddBloodStain(-3.2f, 11f, 1.6f);
        kit.AddStain(StainKind.Soot, -6.4f, 8f, 2.4f);
    }

    /// <summary>Piers with tall windows between them; the moon comes in from the left.</summary>
    private static void AddWalls(PlaceKit kit)
    {
        const float Sill = 1.9f,
            Lintel = 4.7f,
            Glass = 2.2f;
        foreach (float x in (ReadOnlySpan<float>)[-Side - 0.2f, Side + 0.2f])
        {
            // Each turn adds the pier at the start of a bay and the window after it; the pier that
            // ends the row follows the loop. A bay of 4 is 1.8 of pier, centred on z, and 2.2 of
            // window, so they meet without a gap.
            for (float z = Back; z < Front; z += Bay)
            {
                float middle = z + Bay / 2f;
                AddMasonry(kit, new Vector3(x, WallHeight / 2f, z), new Vector3(0.7f, WallHeight, Bay - Glass));
                AddMasonry(kit, new Vector3(x, Sill / 2f, middle), new Vector3(0.4f, Sill, Glass));
                AddMasonry(kit, new Vector3(x, (Lintel + WallHeight) / 2f, middle), new Vector3(0.4f, WallHeight - Lintel, Glass));
                AddBars(kit, new Vector3(x, Sill, middle - Glass / 2f), Vector3.UnitZ * Glass, Vector3.UnitY * (Lintel - Sill));
                if (x < 0f && z > 0f)
                {
                    var window = new Vector3(x, 3.4f, middle);
                    // Follows Moonlight from the window down to the floor: 3.4 / 0.60 is about
                    // 5.67, and that times (0.72, -0.60, -0.34) gives about (4.1, -3.4, -1.9).
                    kit.Beams.Add(new Beam(window, window + new Vector3(4.1f, -3.4f, -1.9f), 1.7f, 2.3f, new Vector3(0.07f, 0.11f, 0.16f)));
                }
            }

            AddMasonry(kit, new Vector3(x, WallHeight / 2f, Front), new Vector3(0.7f, WallHeight, Bay - Glass));
        }

        // Plain rectangles up to the ridge, so they also fill the gables under the slopes. Their
        // centres lie half a thickness outside, which puts the inner faces on Back and Front.
        AddMasonry(kit, new Vector3(0f, Ridge / 2f, Back - 0.2f), new Vector3(2f * Side, Ridge, 0.4f));
        AddMasonry(kit, new Vector3(0f, Ridge / 2f, Front + 0.2f), new Vector3(2f * Side, Ridge, 0.4f));

        // The hoist door, barred, under a fanlight.
        foreach (float leaf in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // The leaves and their crossed bars get no colliders, since the unbroken end wall
            // stands right behind them.
            kit.Timber.AddBox(new Vector3(leaf * 1.02f, 1.8f, Front - 0.08f), new Vector3(2f, 3.6f, 0.12f), new Vector3(0.30f, 0.46f, 0.42f));
            kit.Timber.AddBar(new Vector3(leaf * 2.2f, 0.7f, Front - 0.22f), new Vector3(-leaf * 2.2f, 2.7f, Front - 0.22f), 0.2f, wood * 1.3f);
        }

        kit[Surface.Glow].AddBox(new Vector3(0f, 6.5f, Front - 0.02f), new Vector3(3f, 1.3f, 0.04f), new Vector3(0.12f, 0.22f, 0.32f));
        AddBars(kit, new Vector3(-1.5f, 5.85f, Front - 0.08f), Vector3.UnitX * 3f, Vector3.UnitY * 1.3f);
    }

    private static void AddMasonry(PlaceKit kit, Vector3 centre, Vector3 size)
    {
        kit.Brick.AddBox(centre, size, brick);
        kit.AddCollider(centre, size);
    }

    private static void AddBars(PlaceKit kit, Vector3 corner, Vector3 along, Vector3 up)
    {
        const int Panes = 4;
        // One more bar than panes each way, so that the first and the last make the frame.
        for (int bar = 0; bar <= Panes; bar++)
        {
            // Without the cast, whole-number division would give 0 for each bar but the last.
            float share = (float)bar / Panes;
            kit.Painted.AddBar(corner + along * share, corner + along * share + up, 0.06f, new Vector3(0.18f));
            kit.Painted.AddBar(corner + up * share, corner + up * share + along, 0.06f, new Vector3(0.18f));
        }
    }

    private static void AddRoof(PlaceKit kit)
    {
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // The left slope starts at Back and the right one at Front, running the other way.
            // Along cross rise then points upwards for both, so they are wound alike as seen from
            // the floor.
            Vector3 eaves = new(side * (Side + 0.4f), WallHeight, side < 0f ? Back : Front),
                rise = new(-side * (Side + 0.4f), Ridge - WallHeight, 0f);
            kit.Timber.AddFace(eaves, Vector3.UnitZ * (-side * (Front - Back)), rise, wood * 0.8f);
            for (float z = Back + Bay; z < Front; z += Bay)
            {
                Vector3 foot = new(side * Side, WallHeight - 0.2f, z),
                    middle = foot with { X = 0f };
                kit.Timber.AddBar(foot, middle, 0.3f, wood);
                kit.Timber.AddBar(foot, middle with { Y = Ridge - 0.2f }, 0.26f, wood);
                // The strut meets the middle of the rafter: halfway between 5.4 and 8.4 is 6.9,
                // the mean of wall and ridge less the same 0.2.
                kit.Timber.AddBar(middle, new Vector3(side * Side / 2f, (WallHeight + Ridge) / 2f - 0.2f, z), 0.18f, wood);
                kit.Timber.AddBar(foot - Vector3.UnitY * 1.5f, foot with { X = side * (Side - 1.8f) }, 0.2f, wood);
            }
        }

        // One level slab, from 8.45 to 8.75, is the solid for both slopes, so a new WallHeight
        // tilts the boards but does not move it.
        kit.AddCollider(new Vector3(0f, Ridge, (Front + Back) / 2f), new Vector3(2f * Side, 0.3f, Front - Back));
    }

    /// <summary>A storage floor over the post.</summary>
    private void AddGallery(PlaceKit kit)
    {
        const float Edge = 2.75f;
        // Adding half the thickness puts the underside at CeilingHeight, where the two posts end.
        // The floor covers z -4 to 2.75 and so lies over the origin.
        Vector3 centre = new(0f, CeilingHeight + 0.12f, (Edge + Back) / 2f),
            size = new(2f * Side, 0.24f, Edge - Back);
        kit.Timber.AddBox(centre, size, wood);
        kit.AddCollider(centre, size, kind: SolidKind.Ceiling);
        foreach (float x in (ReadOnlySpan<float>)[-4.6f, 4.6f])
        {
            Vector3 foot = new(x, 0f, Edge - 0.15f);
            kit.Timber.AddPost(foot, CeilingHeight, 0.26f, wood);
            kit.AddCollider(new Vector3(x, CeilingHeight / 2f, Edge - 0.15f), new Vector3(0.26f, CeilingHeight, 0.26f));
        }
    }
}
