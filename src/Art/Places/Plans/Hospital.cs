/*
 * Describes the hospital as a place to fight in: its posts, light, sound and crawl path, and the
 * geometry that Populate adds to the kit step by step. The ground comes first, with a hatch for
 * each post, then the ambulance bay, the front and the ward, and last the furnishings, stains and
 * lights. The constants at the top tie these steps together, for bay, front and ward meet at z =
 * Front. CeilingHeight is shared as well: the bay is built up to it and the crawl path hangs just
 * below it.
 */
using System.Numerics;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The fever hospital: an ambulance bay under a long roof, and behind the doors the great ward. The current still comes
/// from somewhere; half of the tubes are lit, and nobody turned them off.
/// </summary>
public sealed partial class Hospital : PlacePlan
{
    /// <summary>
    /// The ward measures 36 by 44, and its middle lies at x = 4.5, not at 0. Several colliders and
    /// beams carry that 4.5, or the 44 of the middle in z, as plain numbers.
    /// </summary>
    private const float Front = 22f,
        Back = 66f,
        Left = -13.5f,
        Right = 22.5f,
        WardHeight = 6.4f;
    /// <summary>
    /// The doorway is 13.8 wide around x = 1.5. It must stay inside Left and Right, since the inner
    /// front wall is laid from each of them to the doorway.
    /// </summary>
    private const float DoorLeft = -5.4f,
        DoorRight = 8.4f,
        DoorHeight = 4.5f;

    private static readonly Vector3 wall = new(0.70f, 0.77f, 0.72f);

    /// <summary>The usual hatch would open at the feet of whoever stands at the next post: nobody could strike him from the front.</summary>
    private static readonly SpawnEntries besideNextPost = SpawnEntries.Usual with { Hatch = SpawnEntries.Usual.Hatch with { Bearing = -8f } };

    public override string Name => "Hospital";

    /// <summary>
    /// The last post has no successor whose place a hatch could spoil, so it sets no entries of its
    /// own. Each read builds a new array, so changing an element of a returned one does not reach
    /// the next reader.
    /// </summary>
    public override Post[] Posts =>
        [new(0f, 0f, 0f) { Entries = besideNextPost, Features = [new TrollRoutes()] }, new(3f, 14f, 0f) { Entries = besideNextPost }, new(6f, 28f, 0f)];

    public override Vector3 Moonlight => new(0.16f, -0.72f, -0.66f);

    public override Color MoonColor => new(0.66f, 0.90f, 1.20f);

    /// <summary>
    /// The underside of the bay. Its beams hang down to 3.9 - 0.08 - 0.11 = 3.71, and the crawl
    /// path below runs at 3.68, so making the beams deeper means lowering the path too.
    /// </summary>
    public override float CeilingHeight => 3.9f;

    public override Vector3 ReflectionPosition => new(1f, 1.3f, 9f);

    /// <summary>Level, under the beams: the usual path would lie on top of the canopy, where nobody sees or hits a crawler.</summary>
    public override Vector3[] CrawlPath(Post post, float bearing) =>
        [.. base.CrawlPath(post, bearing).Select(point => point with { Y = CeilingHeight - 0.22f })];

    public override string Ambience => PlaceSounds.Ward;

    public override SoundRoom Room => Rooms.Ward;

    public override BattleTheme Theme => BattleTheme.Hospital;

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.120f, 0.180f, 0.195f),
            GroundLight = new Color(0.075f, 0.095f, 0.090f),
            RimLight = new Color(0.30f, 0.46f, 0.50f),
            SkyLow = new Color(0.052f, 0.085f, 0.100f),
            SkyHigh = new Color(0.010f, 0.020f, 0.034f),
            HorizonGlow = new Color(0.05f, 0.10f, 0.09f),
            Flashlight = new Color(0.95f, 0.92f, 0.84f),
            FogDensity = 0.020f,
            Exposure = 1.15f,
            HasNightSky = true,
            SkyPattern = Patterns.Detail,
            Bloom = 0.6f,
        };

    public override void Populate(PlaceKit kit)
    {
        AddGround(kit);
        AddBay(kit);
        AddFront(kit);
        AddWard(kit);
        AddAmbulances(kit);
        AddEntrances(kit);
        AddBeds(kit);
        AddStains(kit);
        AddLights(kit);
    }

    private void AddGround(PlaceKit kit)
    {
        // Filling an array runs Hatch.Add exactly once per post. Left as a lazy query, it would
        // add the hatches again with each pass over it. Both floors get all of the pits, so it
        // does not matter on which side of Front a hatch falls.
        Pit[] hatches = [.. Posts.Select(post => Hatch.Add(kit, post))];
        kit[Surface.Road].AddFloor(new Vector2(-24f, -14f), new Vector2(26f, Front), 0f, new Vector3(0.64f, 0.67f, 0.70f), hatches);
        // Lies 0.02 above the level of the road.
        kit[Surface.WardFloor].AddFloor(new Vector2(Left, Front), new Vector2(Right, Back), 0.02f, new Vector3(0.72f, 0.78f, 0.74f), hatches);
        // One slab under road and ward, with its top at 0. It spans x from -26 to 28 and z from
        // -16 to 68, 2 beyond the road's outer edges and the ward's far end.
        kit.AddCollider(new Vector3(1f, -0.5f, 26f), new Vector3(54f, 1f, 84f), kind: SolidKind.Ground);

        // Where the ambulances turn.
        foreach (float x in (ReadOnlySpan<float>)[-8.6f, -12.4f, 10.6f, 14.4f])
        {
            // Raised by 0.004 so that the paint does not fight with the road for the same plane.
            kit.Painted.AddFace(new Vector3(x, 0.004f, 2f), new Vector3(0.12f, 0f, 0f), new Vector3(0f, 0f, 8f), new Vector3(0.70f, 0.68f, 0.30f));
        }

        AddFence(kit, new Vector3(-24f, 0f, -14f), new Vector3(-24f, 0f, Front));
        AddFence(kit, new Vector3(26f, 0f, -14f), new Vector3(26f, 0f, Front));
        // Centred on x = 1 and 50 wide, the house runs from -24 to 26 and so closes the yard
        // between the two fences.
        new House(new Vector2(1f, -14f), 0f, 50f, 2, 4) { Ground = 0f, Roof = Roof.Flat }.Build(kit);
    }

    /// <summary>
    /// Works only for a fence along z on level ground at 0: the boxes are not turned, and the bars
    /// take their x from one end and a fixed height. The start must have the smaller z, or the loop
    /// sets no bars.
    /// </summary>
    private static void AddFence(PlaceKit kit, Vector3 from, Vector3 to)
    {
        Vector3 middle = (from + to) / 2f;
        float length = (to - from).Length();
        kit.Brick.AddBox(middle + Vector3.UnitY * 0.6f, new Vector3(0.4f, 1.2f, length), new Vector3(0.66f));
        kit.Concrete.AddBox(middle + Vector3.UnitY * 1.25f, new Vector3(0.55f, 0.12f, length), new Vector3(0.6f));
        for (float z = from.Z; z < to.Z; z += 0.34f)
        {
            kit.Painted.AddBox(new Vector3(from.X, 2f, z), new Vector3(0.035f, 1.5f, 0.035f), new Vector3(0.16f));
        }

        kit.Painted.AddBox(middle + Vector3.UnitY * 2.5f, new Vector3(0.05f, 0.05f, length), new Vector3(0.16f));
        kit.AddCollider(middle + Vector3.UnitY * 1.5f, new Vector3(0.4f, 3f, length));
    }

    /// <summary>The roof over the drive, on two rows of columns.</summary>
    private void AddBay(PlaceKit kit)
    {
        const float left = -4.7f,
            right = 6.3f,
            near = -4f;
        float high = CeilingHeight,
            middle = (near + Front) / 2f;
        Vector3 white = new(0.66f, 0.70f, 0.68f);
        kit.Concrete.AddBox(new Vector3((left + right) / 2f, high + 0.22f, middle), new Vector3(right - left, 0.4f, Front - near), white);
        kit.Painted.AddBox(new Vector3(left, high + 0.25f, middle), new Vector3(0.12f, 0.62f, Front - near), new Vector3(0.50f, 0.12f, 0.10f));
        kit.Painted.AddBox(new Vector3(right, high + 0.25f, middle), new Vector3(0.12f, 0.62f, Front - near), new Vector3(0.50f, 0.12f, 0.10f));
        kit.AddCollider(new Vector3((left + right) / 2f, high + 0.22f, middle), new Vector3(right - left, 0.44f, Front - near), kind: SolidKind.Ceiling);
        // Beams come at z = -3.5, 1.4 and on to 21, six in all, the last just short of the front.
        // Each rests on a pair of columns.
        for (float z = near + 0.5f; z < Front; z += 4.9f)
        {
            kit.Concrete.AddBox(new Vector3((left + right) / 2f, high - 0.08f, z), new Vector3(right - left, 0.22f, 0.26f), white * 0.9f);
            foreach (float x in (ReadOnlySpan<float>)[left + 0.35f, right - 0.35f])
            {
                kit[Surface.Tiles].AddBox(new Vector3(x, high / 2f, z), new Vector3(0.36f, high, 0.36f), white);
                // A little wider than the column that is drawn, 0.38 against 0.36.
                kit.AddCollider(new Vector3(x, high / 2f, z), new Vector3(0.38f, high, 0.38f));
            }
        }
    }
}
