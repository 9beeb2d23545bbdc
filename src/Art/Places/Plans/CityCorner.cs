/*
 * Describes one place to the engine: where the player's posts are, who comes at them from where,
 * how light and air look, and what is built. The properties make their values anew on each read
 * and keep no state. Populate does the building, in one pass over the kit it is given. Posts,
 * entries and scenery share the same coordinates, with the lane along Z around X 0 and the market
 * beyond Z 8.6, so moving a post or a house means checking what stands near it.
 */
using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Fish Lane opens on the corner of the old town's market. The harbour tram ran into the barricade here on the third night;
/// since then the lane is held from behind it.
/// </summary>
public sealed partial class CityCorner : PlacePlan
{
    /// <summary>
    /// Distance from the middle of the lane to the house fronts on either side. The pavements end
    /// here and the hanging signs start here, but the kerbs and the notices have their own numbers
    /// and must be changed by hand.
    /// </summary>
    private const float LaneSide = 7.6f;

    public override string Name => "CityCorner";

    /// <summary>
    /// The three posts of Advance, then a fourth on the third one's spot, turned to 214 degrees to
    /// look back. Builders rely on this order: AddTram takes the first two and then index 2, and
    /// the hurdle goes to index 0.
    /// </summary>
    public override Post[] Posts => [.. Advance, LookingBack(Advance[2] with { Yaw = 214f })];

    /// <summary>The posts on the way into the market. Each has its shelter, hatch, window and stack built for it.</summary>
    private static Post[] Advance =>
        [
            new(0f, 0f, 0f)
            {
                // The Entries on the right is this class's own property; the one on the left
                // belongs to the post. This post moves its left lane from bearing -38 to -49, and
                // it alone sends its right lane over the hurdle.
                Entries = Entries with { LeftLane = Entries.LeftLane with { Distance = 16f, Bearing = -49f }, RightLane = PastTheHurdle },
                Features = [ButcherStands.Usual, StevedoreStands.Usual, new QueenRoot(), BetweenTheShelters],
            },
            new(5f, 12f, 335f) { Entries = Entries },
            new(4.5f, 25f, 310f) { Entries = Entries },
        ];

    /// <summary>The left lane comes round a corner. It begins close behind it: who looks there must not wait long for somebody.</summary>
    private static SpawnEntries Entries => SpawnEntries.Usual with { LeftLane = new(15.5f, -38f, new Vector2(1.2f)) };

    /// <summary>The shelters of the next posts stand on the usual second route.</summary>
    private static TrollRoutes BetweenTheShelters => new() { Second = [new(0f, 0f, 32f), new(2.5f, 0f, 20f), new(1.9f, 0f, 9f), new(0f, 0f, -2.4f)] };

    /// <summary>Every second walker vaults it.</summary>
    private static SpawnEntry PastTheHurdle => SpawnEntries.Usual.RightLane with { WayPoints = [new(16.5f, 39f, Leap.Fence), new(19f, 38f)] };

    /// <summary>
    /// About 1.05 long, so code that needs a unit vector has to normalize it.
    /// </summary>
    public override Vector3 Moonlight => new(0.30f, -0.52f, -0.86f);

    /// <summary>
    /// Holds strength as well as hue, which is why blue may go above 1.
    /// </summary>
    public override Color MoonColor => new(0.62f, 0.92f, 1.30f);

    /// <summary>
    /// Blue leads in the sky and rim colours, as it does in MoonColor. The horizon glow is turned
    /// the other way, with red 0.20 against blue 0.030, and stands out for it.
    /// </summary>
    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.13f, 0.20f, 0.27f),
            GroundLight = new Color(0.080f, 0.070f, 0.075f),
            RimLight = new Color(0.30f, 0.48f, 0.62f),
            SkyLow = new Color(0.070f, 0.115f, 0.135f),
            SkyHigh = new Color(0.010f, 0.024f, 0.046f),
            HorizonGlow = new Color(0.20f, 0.085f, 0.030f),
            Flashlight = new Color(0.95f, 0.92f, 0.84f),
            FogDensity = 0.026f,
            Exposure = 1.15f,
            HasNightSky = true,
            SkyPattern = Patterns.Detail,
            Bloom = 0.55f,
        };

    /// <summary>From the market back into the lane, over the ground of the other posts.</summary>
    private static Post LookingBack(Post post) =>
        post.Borrowing(street: new(0f, 3f), left: new(9f, 10.5f), right: Advance[0].At(21f, -38f), hatchOf: Advance[0]);

    public override void Populate(PlaceKit kit)
    {
        AddGround(kit);
        AddHouses(kit);
        AddTram(kit);
        AddStacks(kit);
        AddBarricade(kit);
        // Only the first post has a right lane with a leap in its way points, so the hurdles are
        // built for it alone. Without them its walkers would vault over nothing.
        Hurdle.AddAll(kit, Posts[0]);
        AddOverhead(kit);
        AddLights(kit);
    }

    private void AddGround(PlaceKit kit)
    {
        // Hatch.Add puts things into the kit and also returns the pit, so it must run once for
        // each post. Filling an array here sees to that; a lazy query handed to both floors could
        // run twice.
        Pit[] hatches = [.. Advance.Select(post => Hatch.Add(kit, post))];
        // Market and lane meet at Z 8.6. Both floors get the full list of pits, since the first
        // post stands in the lane and the other two in the market.
        kit[Surface.Cobble].AddFloor(new Vector2(-20f, 8.6f), new Vector2(27f, 52f), 0f, new Vector3(0.78f, 0.79f, 0.82f), hatches);
        kit[Surface.Cobble].AddFloor(new Vector2(-4.4f, -10f), new Vector2(4.4f, 8.6f), 0f, new Vector3(0.78f, 0.79f, 0.82f), hatches);
        // Two more pieces carry the cobbles round the north-west corner, under the Ropewalk
        // houses. No post stands there, so they take no pits.
        kit[Surface.Cobble].AddFloor(new Vector2(-40f, 52f), new Vector2(0f, 70f), 0f, new Vector3(0.72f));
        kit[Surface.Cobble].AddFloor(new Vector2(-40f, 38f), new Vector2(-20f, 52f), 0f, new Vector3(0.72f));
        // One slab bears all the cobbles: 1 thick around Y -0.5, its top is at 0, and it reaches
        // from X -45 to 35 and Z -12 to 72.
        kit.AddCollider(new Vector3(-5f, -0.5f, 30f), new Vector3(80f, 1f, 84f), kind: SolidKind.Ground);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // A floor is given from its lower corner, and on the left that is the wall side: -7.6
            // to -4.4 there, 4.4 to 7.6 on the right.
            float low = MathF.Min(4.4f * side, LaneSide * side);
            kit.Concrete.AddFloor(new Vector2(low, -10f), new Vector2(low + LaneSide - 4.4f, 8.6f), 0.14f, new Vector3(0.74f, 0.73f, 0.72f));
            // The kerb's top is at 0.065 + 0.085 = 0.15, a hair above the pavement, so the two
            // surfaces do not flicker.
            kit.Concrete.AddBox(new Vector3(4.4f * side, 0.065f, -0.7f), new Vector3(0.24f, 0.17f, 18.6f), new Vector3(0.80f, 0.80f, 0.78f));
            kit.Concrete.AddBox(new Vector3(6f * side, 0.065f, 8.6f), new Vector3(3.3f, 0.17f, 0.24f), new Vector3(0.80f, 0.80f, 0.78f));
            // Centred on Y 0 and 0.28 high, so its top is the pavement's 0.14.
            kit.AddCollider(new Vector3(6f * side, 0f, -0.7f), new Vector3(3.2f, 0.28f, 18.6f), kind: SolidKind.Ground);
        }

        AddLitter(kit);

        // The rails of the harbour line come out of the west street and turn into the lane.
        for (int i = 0; i < 14; i++)
        {
            // Each of the 14 pieces is straight and starts where the last one ended. The cross
            // product with the up axis gives the level direction square to the piece; at 0.72 to
            // either side, the rails lie 1.44 apart.
            Vector3 from = Rail(i / 14f),
                to = Rail((i + 1f) / 14f),
                across = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, to - from)) * 0.72f;
            AddRail(kit, from + across, to + across, across / 0.72f);
            AddRail(kit, from - across, to - across, across / 0.72f);
        }
    }

    /// <summary>Flush with the cobbles. The groove is a wire: as a face it would be narrower than a pixel.</summary>
    private static void AddRail(PlaceKit kit, Vector3 from, Vector3 to, Vector3 across)
    {
        // Needs across at length 1, as the width of 0.09 is measured along it. The caller divides
        // by 0.72 for that reason.
        kit[Surface.Rail].AddFace(from - across * 0.045f, across * 0.09f, to - from, new Vector3(0.56f));
        // Near one edge of the rail and 0.012 above its face, so the face does not hide the wire.
        Vector3 groove = across * 0.04f + Vector3.UnitY * 0.012f;
        kit.Iron.Wires.Add(new Wire(from + groove, to + groove, 0.006f, new Color(0.13f, 0.12f, 0.13f)));
    }

    /// <summary>Papers, broken boxes and the straw that fish was packed in.</summary>
    private static void AddLitter(PlaceKit kit)
    {
        // The fixed seed lays the same litter each time. One more draw in the loop would shift all
        // that follows it.
        var random = new Random(31);
        for (int i = 0; i < 130; i++)
        {
            var at = new Vector3(-18f + random.NextSingle() * 31f, 0.016f, 6f + random.NextSingle() * 42f);
            Quaternion rotation = Angles.ToRotation(2f, random.NextSingle() * 360f, 2f);
            // Every fifth piece is a plank, 26 of the 130, and the rest are sheets of paper.
            if (i % 5 == 0)
            {
                var plank = new Vector3(0.9f + random.NextSingle() * 0.5f, 0.03f, 0.12f);
                kit.Painted.AddBox(at, plank, new Vector3(0.50f, 0.40f, 0.28f), rotation);
                // Planks are also listed as wooden solids, with the same place, size and turn as
                // the drawn box. Paper is only drawn.
                kit.LyingThings.Add(new Solid(at, plank, rotation, SolidKind.Wood));
            }
            else
            {
                kit.Painted.AddSheet(at, new Vector2(0.21f, 0.29f), new Vector3(0.72f, 0.71f, 0.64f) * (0.7f + random.NextSingle() * 0.3f), rotation);
            }
        }
    }

    /// <summary>
    /// A point on the track's curve for a share from 0, in the west street, to 1, at the back of
    /// the lane. The curve is pulled towards the bend without touching it: a share of 0.5 gives X
    /// -5.65, Z 14.75. The result lies 0.01 above the cobbles.
    /// </summary>
    private static Vector3 Rail(float share)
    {
        var from = new Vector2(-19f, 28f);
        var bend = new Vector2(-1.5f, 20f);
        var to = new Vector2(-0.6f, -9f);
        Vector2 place = Vector2.Lerp(Vector2.Lerp(from, bend, share), Vector2.Lerp(bend, to, share), share);
        return new Vector3(place.X, 0.01f, place.Y);
    }

    private static void AddHouses(PlaceKit kit)
    {
        // The point is the middle of a front, followed by its yaw and width, and neighbours are
        // meant to touch. On the west side 12.6 + 4.1 = 16.7, just where the next begins with 20.6
        // - 3.9. A new width therefore means moving the houses beside it. The last number differs
        // for each house.
        foreach (
            House house in (ReadOnlySpan<House>)
                [
                    // The lane itself.
                    new(new(-LaneSide, -4.8f), 90f, 8.8f, 2, 3) { Surface = Surface.Plaster, Roof = Roof.Flat },
                    new(new(-LaneSide, 4.1f), 90f, 9f, 2, 4) { Roof = Roof.Eaves, HasRightFront = true },
                    new(new(LaneSide, -4.6f), 270f, 9.2f, 3, 5) { Roof = Roof.Flat },
                    new(new(LaneSide, 4.3f), 270f, 8.6f, 2, 6)
                    {
                        Surface = Surface.Plaster,
                        Roof = Roof.Eaves,
                        HasLeftFront = true,
                    },
                    new(new(0f, -10f), 0f, 15.2f, 3, 7),
                    // East side of the market, with the lane to the smokehouses.
                    new(new(18f, 11.8f), 270f, 6.2f, 2, 8)
                    {
                        Ground = 0f,
                        Roof = Roof.Steps,
                        HasLeftFront = true,
                    },
                    new(new(27f, 18f), 270f, 7f, 2, 9) { Ground = 0f },
                    new(new(14.8f, 25f), 270f, 7.6f, 3, 10)
                    {
                        Ground = 0f,
                        Roof = Roof.Steps,
                        Surface = Surface.Plaster,
                        HasRightFront = true,
                    },
                    new(new(14.8f, 32.5f), 270f, 7.4f, 2, 11) { Ground = 0f },
                    new(new(14.8f, 40.2f), 270f, 8f, 3, 12) { Ground = 0f, Roof = Roof.Steps },
                    new(new(14.8f, 48.2f), 270f, 8f, 2, 13) { Ground = 0f, Surface = Surface.Plaster },
                    // North side.
                    new(new(9.6f, 51.5f), 180f, 7.6f, 3, 14) { Ground = 0f, Roof = Roof.Steps },
                    new(new(2.4f, 51.5f), 180f, 6.8f, 2, 15) { Ground = 0f, Surface = Surface.Plaster },
                    new(new(-4.6f, 51.5f), 180f, 7.2f, 3, 16)
                    {
                        Ground = 0f,
                        Roof = Roof.Steps,
                        Surface = Surface.Plaster,
                    },
                    new(new(-12.7f, 51.5f), 180f, 9f, 2, 17) { Ground = 0f, HasLeftFront = true },
                    // Ropewalk, which leaves to the north-west.
                    new(new(-21.4f, 54.6f), 220f, 8f, 3, 18) { Ground = 0f, Roof = Roof.Steps },
                    new(new(-27.6f, 59.8f), 220f, 8f, 2, 19) { Ground = 0f },
                    new(new(-25.2f, 42.6f), 40f, 9f, 2, 20) { Ground = 0f, HasRightFront = true },
                    new(new(-32.2f, 48.5f), 40f, 9f, 3, 21) { Ground = 0f, Roof = Roof.Steps },
                    // West side.
                    new(new(-19.8f, 12.6f), 90f, 8.2f, 3, 23)
                    {
                        Ground = 0f,
                        Roof = Roof.Steps,
                        Surface = Surface.Plaster,
                    },
                    new(new(-19.8f, 20.6f), 90f, 7.8f, 2, 24) { Ground = 0f },
                    new(new(-19.8f, 28.4f), 90f, 7.8f, 3, 25) { Ground = 0f, Roof = Roof.Steps },
                    new(new(-19.8f, 35.6f), 90f, 6.6f, 2, 26) { Ground = 0f, Surface = Surface.Plaster },
                ]
        )
        {
            house.Build(kit);
        }

        // Stands on the far cobbles, past the end of the Ropewalk houses.
        ClockTower.Build(kit, new Vector2(-37.4f, 60.2f), 130f);
    }
}
