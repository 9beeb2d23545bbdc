/*
 * Holds the measures of the causeway, its posts and its weather, and builds the deck and the bays.
 * The plan repeats along z: a bay and a portal every Span, and the first three posts at the same
 * distance. Populate lays the deck first, then a portal and a bay for each of five piers, then
 * calls the methods that furnish them. All of these share the constants at the top, but some
 * numbers derived from them are written out, so a change of measure has to be followed through.
 */
using System.Numerics;
using SableFen.Art.Sound.Places;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The iron causeway over the harbour mouth, in fog. Everyone wanted to leave on the last evening; the queue still stands
/// where the soldiers stopped it. Every pier has a bay with stairs down to the water, and things come up those stairs.
/// </summary>
public sealed partial class CausewayBridge : PlacePlan
{
    /// <summary>
    /// Span is the distance from pier to pier and also from post to post. The road reaches to
    /// RoadSide, the walks from there to Side, and the bays on to BayOuter.
    /// </summary>
    private const float Span = 18f,
        Side = 8.3f,
        RoadSide = 6f,
        BayOuter = 15.8f,
        Start = -12f,
        End = 96f,
        FirstBay = 16.5f;
    /// <summary>
    /// The first bay is 16.5 give or take 5.7, from 10.8 to 22.2, so its portal at 20.6 stands
    /// within it, near the far end.
    /// </summary>
    private const float Portal = 20.6f,
        PortalHeight = 9.2f,
        BayHalf = 5.7f;

    private static readonly Vector3 iron = new(0.36f, 0.43f, 0.40f);

    public override string Name => "CausewayBridge";

    /// <summary>
    /// The three of Advance must come first and in order: AddEntrances takes them by index.
    /// </summary>
    public override Post[] Posts => [.. Advance, LookingBack(new(-1.5f, Span * 2f, 180f))];

    /// <summary>The posts on the way out of town. Each has its catwalk, hatch, window and stack built for it.</summary>
    private static Post[] Advance =>
        [new(0f, 0f, 0f) { Entries = SpawnEntries.Usual with { Street = PastTheHurdle, Gate = BelowTheCatwalk } }, new(0f, Span, 0f), new(0f, Span * 2f, 0f)];

    /// <summary>Who jumps in here comes off the edge of the third post's catwalk.</summary>
    private static SpawnEntry BelowTheCatwalk => SpawnEntries.Usual.Gate with { Distance = 29.6f, Size = new(0.5f, 0.1f) };

    /// <summary>The crowd fans out over the road, and every fourth vaults it.</summary>
    private static SpawnEntry PastTheHurdle =>
        SpawnEntries.Usual.Street with
        {
            WayPoints = [new(12f, -14f, Leap.Fence), new(9f, -4f), new(9f, 7f), new(9f, 18f)],
        };

    /// <summary>
    /// Also the underside of the catwalks, which are built up from this value.
    /// </summary>
    public override float CeilingHeight => 3.7f;

    public override Vector3 Moonlight => new(-0.12f, -0.42f, -0.90f);

    public override Color MoonColor => new(0.62f, 0.80f, 0.84f);

    public override Vector3 ReflectionPosition => new(0f, 1.2f, 10f);

    public override float ReflectionRadius => 14f;

    public override string Ambience => PlaceSounds.Rain;

    public override SoundRoom Room => Rooms.Fen;

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.165f, 0.215f, 0.220f),
            GroundLight = new Color(0.070f, 0.080f, 0.078f),
            RimLight = new Color(0.34f, 0.46f, 0.46f),
            SkyLow = new Color(0.100f, 0.140f, 0.138f),
            SkyHigh = new Color(0.026f, 0.040f, 0.044f),
            HorizonGlow = new Color(0.12f, 0.13f, 0.10f),
            Flashlight = new Color(0.95f, 0.92f, 0.84f),
            FogDensity = 0.036f,
            Haze = 0.85f,
            Exposure = 1.15f,
            HasNightSky = true,
            SkyPattern = Patterns.Detail,
            Bloom = 0.6f,
        };

    /// <summary>From the far end back to the town, over the ground of the other posts.</summary>
    private static Post LookingBack(Post post) =>
        post.Borrowing(street: new(0f, 10f), left: Advance[0].At(21f, 38f), right: Advance[0].At(21f, -38f), hatchOf: Advance[0]);

    public override void Populate(PlaceKit kit)
    {
        AddDeck(kit);
        // Five piers, with bays from 16.5 to 88.5 and portals from 20.6 to 92.6, all short of End.
        for (int pier = 0; pier < 5; pier++)
        {
            AddPortal(kit, Portal + pier * Span, pier);
            AddBays(kit, FirstBay + pier * Span);
        }

        AddCables(kit);
        AddQueue(kit);
        Hurdle.AddAll(kit, Posts[0]);
        AddCatwalks(kit);
        AddEntrances(kit);
        AddLights(kit);
        AddWater(kit);
    }

    private void AddDeck(PlaceKit kit)
    {
        // Before the road, because the floor needs the pits.
        Pit[] hatches = [.. Advance.Select(post => Hatch.Add(kit, post))];
        Vector3 tar = new(0.74f, 0.77f, 0.78f),
            stone = new(0.66f, 0.68f, 0.66f);
        kit[Surface.Road].AddFloor(new Vector2(-RoadSide, Start), new Vector2(RoadSide, End), 0f, tar, hatches);
        // Reaches over the full width of 16.6, walks included, with its top at y = 0. The walks
        // get their own collider below, whose top is at 0.1, level with their boards.
        kit.AddCollider(new Vector3(0f, -0.5f, (Start + End) / 2f), new Vector3(Side * 2f, 1f, End - Start), kind: SolidKind.Ground);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // A floor is given its lower corner first. On the left that is the outer edge, -8.3,
            // and on the right the inner one, 6.
            float low = MathF.Min(RoadSide * side, Side * side);
            kit.Timber.AddFloor(new Vector2(low, Start), new Vector2(low + Side - RoadSide, End), 0.10f, stone);
            kit.Concrete.AddBox(new Vector3(RoadSide * side, 0.05f, (Start + End) / 2f), new Vector3(0.2f, 0.14f, End - Start), stone * 1.1f);
            kit.Iron.AddBox(new Vector3(Side * side, -0.55f, (Start + End) / 2f), new Vector3(0.4f, 1.3f, End - Start), iron * 0.9f);
            kit.AddCollider(
                new Vector3((RoadSide + Side) / 2f * side, 0f, (Start + End) / 2f),
                new Vector3(Side - RoadSide, 0.2f, End - Start),
                kind: SolidKind.Ground
            );
            for (int pier = -1; pier < 5; pier++)
            {
                // The railing runs only between bays. 22.2 and 10.8 are FirstBay plus and minus
                // BayHalf, written out. Pier -1 gives the stretch from Start to 10.8, pier 0 the
                // one from 22.2 to 28.8, and pier 4 would end at 100.8 but is cut at End.
                float from = pier < 0 ? Start : 22.2f + pier * Span,
                    to = 10.8f + (pier + 1) * Span;
                Railing.Build(kit, new Vector3(Side * side, 0.1f, from), new Vector3(Side * side, 0.1f, MathF.Min(to, End)), iron);
            }
        }

        for (float z = Start + 2f; z < End; z += 4.4f)
        {
            // Strokes 2 long with gaps of 2.4, lifted by 0.004 so that they don't flicker against
            // the road.
            kit.Painted.AddFace(new Vector3(-0.07f, 0.004f, z), new Vector3(0.14f, 0f, 0f), new Vector3(0f, 0f, 2f), new Vector3(0.72f, 0.71f, 0.62f));
        }

        foreach (float z in (ReadOnlySpan<float>)[Start, End])
        {
            // Walls across both ends of the deck, with nothing drawn for them.
            kit.AddCollider(new Vector3(0f, 2f, z), new Vector3(Side * 2f, 4f, 0.6f));
        }
    }

    /// <summary>A platform to each side of a pier, with a gate to the stairs.</summary>
    private static void AddBays(PlaceKit kit, float middle)
    {
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            float inner = Side * side,
                outer = BayOuter * side,
                width = BayOuter - Side;
            // The side is a factor, so on the left outer is less than inner; Min and Max put the
            // corners back in order.
            kit[Surface.Cobble]
                .AddFloor(
                    new Vector2(MathF.Min(inner, outer), middle - BayHalf),
                    new Vector2(MathF.Max(inner, outer), middle + BayHalf),
                    0.10f,
                    new Vector3(0.74f)
                );
            // Its top is at 0.1, level with the cobbles and the walk. The 11.4 is twice BayHalf.
            kit.AddCollider(new Vector3((inner + outer) / 2f, -0.4f, middle), new Vector3(width, 1f, 11.4f), kind: SolidKind.Ground);
            foreach (float end in (ReadOnlySpan<float>)[-1f, 1f])
            {
                AddParapet(kit, new Vector3(inner, 0.1f, middle + end * 5.6f), new Vector3(outer, 0.1f, middle + end * 5.6f));
                // Stops 1.3 from the middle on either side, which leaves an opening of 2.6 for the
                // stairs, framed by the two posts.
                AddParapet(kit, new Vector3(outer, 0.1f, middle + end * 5.6f), new Vector3(outer, 0.1f, middle + end * 1.3f));
                kit.Concrete.AddBox(new Vector3(outer, 1.1f, middle + end * 1.4f), new Vector3(0.6f, 2.2f, 0.6f), new Vector3(0.62f));
                kit.Concrete.AddBox(new Vector3(outer, 2.28f, middle + end * 1.4f), new Vector3(0.8f, 0.2f, 0.8f), new Vector3(0.66f));
            }

            kit.Concrete.AddBox(new Vector3((inner + outer) / 2f, -4.5f, middle), new Vector3(width, 8.6f, 11f), new Vector3(0.50f, 0.53f, 0.50f));
            // Closes that opening to whatever collides with it: 3 wide and 3 high, just outside
            // the parapet.
            kit.AddCollider(new Vector3(outer + 0.3f * side, 1.5f, middle), new Vector3(0.6f, 3f, 3f));
        }
    }

    private static void AddParapet(PlaceKit kit, Vector3 from, Vector3 to)
    {
        // The size comes from the differences in x and z, so a run must follow one of the axes; a
        // slanting one would become a broad block. From 8.3 to 15.8 in x it is 7.9 by 0.4: the
        // extra 0.4 gives the thickness and lets two runs overlap at a corner.
        Vector3 direction = to - from,
            size = new(MathF.Abs(direction.X) + 0.4f, 1f, MathF.Abs(direction.Z) + 0.4f),
            middle = (from + to) / 2f + new Vector3(0f, 0.5f, 0f);
        kit.Concrete.AddBox(middle, size, new Vector3(0.56f, 0.59f, 0.56f));
        // The coping overhangs by 0.07 all round and sinks 0.01 into the wall, so no gap shows. It
        // has no collider of its own.
        kit.Concrete.AddBox(middle + new Vector3(0f, 0.56f, 0f), size with { Y = 0.14f } + new Vector3(0.14f, 0f, 0.14f), new Vector3(0.64f));
        kit.AddCollider(middle, size);
    }
}
