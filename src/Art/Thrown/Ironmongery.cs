/*
 * Models a cleaver, an anchor, a chain and a container as hard-surface parts in centimetres. Every
 * public mesh pairs a cache-style name with a function that runs one Make method and passes the
 * part through Bake, where the factor 0.01 brings it to metres. Outlines are strings of "along,up"
 * points with optional corner radii, and a second outline after a bar is the opening inside the
 * first. Anchor and container are laid out with their width along z, then yawed a quarter turn so
 * that it ends along x. The container also carries a name plate whose letters are built stroke by
 * stroke.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Thrown;

/// <summary>What bosses swing and hurl, modelled in centimetres.</summary>
public static class Ironmongery
{
    /// <summary>Metres of one length of <see cref="Chain"/>.</summary>
    public const float ChainLength = 1.92f;

    /// <summary>Of the plate on the container, along it.</summary>
    private const float PlateMiddle = -60;

    /// <summary>
    /// Follows the outer frame in MakeContainer: 135 cm to either side along, 85 cm up and down,
    /// about 80 cm across. Change the two together.
    /// </summary>
    public static readonly Vector3 ContainerSize = new(2.7f, 1.7f, 1.6f);

    private static readonly Finish iron = new(new(0.27f, 0.27f, 0.28f), 0.5f, 0.4f, 1, GrainSize: 90);

    /// <summary>Its grip at the origin, its blade ahead, its edge down.</summary>
    public static Mesh Cleaver { get; } = new("ironmongery/cleaver", () => Bake(MakeCleaver(), 8, 0.35f));

    /// <summary>Round its middle, the ring on top.</summary>
    public static Mesh Anchor { get; } = new("ironmongery/anchor", () => Bake(MakeAnchor(), 16, 0.8f));

    /// <summary>From the origin along z.</summary>
    public static Mesh Chain { get; } = new("ironmongery/chain", () => Bake(MakeChain(), 40, 0.8f));

    /// <summary>Round its middle, its long side along x.</summary>
    public static Mesh Container { get; } = new("ironmongery/container", () => Bake(MakeContainer(), 26, 0.6f));

    /// <summary>
    /// Rust comes in patches: noise under 1/3 gives none, noise over 0.75 gives the full amount,
    /// and 0.5 gives 0.4 of it. The rust argument caps the wear, so the cleaver stays under 0.35
    /// where the others reach 0.8.
    /// </summary>
    private static MeshData Bake(Part model, float detail, float rust) =>
        MeshBaker.Bake(model, new Weathering(0.01f) { Detail = detail, Wear = p => Math.Clamp(Noise.Fbm(p * 0.035f) * 2.4f - 0.8f, 0, 1) * rust });

    private static Part MakeCleaver()
    {
        Finish blood = new(new(0.27f, 0.04f, 0.035f), 0, 0.7f, 0);
        Part blade = Slab(
            Finish.Steel with
            {
                Metal = 0.5f,
                Color = new(0.6f),
            },
            2.6f,
            "14,6 104,10r5 108,-36r3 70,-37 66,-31 62,-37 22,-33r6 22,-4 14,-4 | 90,2r3 97,2r3 97,-5r3 90,-5r3",
            0.9f
        );
        // The blood slab is 9 wide against the blade's 2.6, so its colour lands on both faces. The
        // two pins, at -18 and 12, are longer than the handle is thick and show on either side.
        return Group(
            blade.Paint(Slab(blood, 9, "30,-45 34,-25r4 46,-27r4 54,-14r4 62,-24r4 78,-12r5 86,-23r4 115,-17 115,-45", 0)),
            Slab(Finish.Walnut, 6.5f, "-24,5r2 16,5 16,-5 -16,-4r6 -25,-9r2", 2f),
            Pin(Finish.Brass, 1.3f, 7.2f, -18, 0, 0.2f).Repeat(2, z: 30)
        );
    }

    /// <summary>
    /// The flukes are mirrored by hand, with the points listed in reverse so that both outlines run
    /// the same way round. Iron bands of radius 9.5 sit over the wooden stock of radius 8, at equal
    /// distances from the middle.
    /// </summary>
    private static Part MakeAnchor() =>
        Group(
                Slab(iron, 15, "-7,96 7,96 10,-82 -10,-82", 3),
                Slab(iron, 17, "0,-112r6 52,-92r40 84,-34 70,-32 44,-74r34 0,-82r6 -44,-74r34 -70,-32 -84,-34 -52,-92r40", 3),
                Slab(iron, 24, "88,-4 92,-56 74,-44 52,-46", 3),
                Slab(iron, 24, "-88,-4 -52,-46 -74,-44 -92,-56", 3),
                Rod(Finish.Walnut, 8, (-52, 52), 68, 2),
                Rod(iron, 9.5f, (-42, -35), 68, 1).Repeat(2, z: 77),
                Slab(iron, 6, "-17,92r15 17,92r15 17,126r15 -17,126r15 | -10,99r9 10,99r9 10,119r9 -10,119r9", 2)
            )
            .Yaw(90);

    private static Part MakeChain()
    {
        // A link runs from -4 to 28, which is 32 long, yet links follow each other every 24, so
        // neighbours reach 8 into one another.
        Part link = Slab(iron, 4.5f, "-4,-10r9 28,-10r9 28,10r9 -4,10r9 | 1,-5r4 23,-5r4 23,5r4 1,5r4", 1.4f);
        // Every second link is rolled a quarter turn, which makes a pair the repeating unit. Four
        // pairs of 48 give 192 cm, the value of ChainLength; lengths laid end to end at that
        // distance continue the pattern.
        return Group(link, link.Roll(90).Move(z: 24)).Repeat(4, z: 48);
    }

    private static Part MakeContainer()
    {
        Finish paint = new(new(0.60f, 0.22f, 0.10f), 0, 0.35f, 1, GrainSize: 160);
        Finish frame = paint with { Color = paint.Color * 0.7f };
        // Ribs stand 5 proud of the walls on each side, and eleven steps of 22.4 put the last at
        // 106 to 118, mirroring the first. The plate, 158 wide, still clears the ribs at 156.
        return Group(
                Box(paint, 146, (-130, 130), (-79, 79), 1),
                Box(paint, 156, (-118, -106), (-74, 74), 3).Repeat(11, z: 22.4f),
                Box(frame, 12, (-135, 135), (-85, -73), 1.5f).Pair(74).Repeat(2, y: 158),
                Box(frame, 13, (-135, -122), (-85, 85), 1.5f).Pair(74).Repeat(2, z: 257),
                Box(frame, 150, (-135, -124), (-85, -73), 1.5f).Repeat(2, y: 158).Repeat(2, z: 259),
                Post(Finish.Steel, 2, 133, (-76, 76), 0).Pair(14).Repeat(2, z: -266),
                Post(Finish.Steel, 2, 133, (-76, 76), 0).Pair(46).Repeat(2, z: -266),
                MakePlate()
            )
            .Yaw(90);
    }

    /// <summary>The ship that it came with, on both sides.</summary>
    private static Part MakePlate()
    {
        Part[] name = [.. Stencils("MARY", 44), .. Stencils("ELLEN", 26)];
        // The second set of strokes is turned half round about the plate's own middle, so it lands
        // on the opposite face, still on the plate and readable from that side.
        return Box(Finish.WhitePaint, 158, (PlateMiddle - 40, PlateMiddle + 40), (16, 54), 0.5f)
            .Paint([.. name, .. name.Select(stroke => stroke.Yaw(180, z: PlateMiddle))]);
    }

    private static IEnumerable<Part> Stencils(string text, float middle)
    {
        const float Unit = 3.1f,
            HalfWidth = 0.38f * Unit;
        Finish ink = Finish.WhitePaint with { Color = new(0.09f, 0.12f, 0.17f) };
        // The advance after the last letter holds one unit of gap, which is taken off before
        // halving, so the visible word is centred on the plate.
        Vector2 start = new(PlateMiddle - (text.Length * StrokeLetters.Advance - 1) * Unit / 2, middle - 2 * Unit);
        foreach ((Vector2 from, Vector2 to) in StrokeLetters.LinesOf(text))
        {
            // Both ends are lengthened by half the stroke's width, which closes the corners where
            // strokes meet. A stroke needs two different ends, since normalizing a zero vector
            // gives NaN.
            Vector2 along = Vector2.Normalize(to - from) * HalfWidth,
                across = new(-along.Y, along.X),
                tail = start + from * Unit - along,
                head = start + to * Unit + along;
            // Commas separate the coordinates here, so the numbers must be written with the
            // invariant culture; a decimal comma would break the outline.
            string outline = string.Join(
                ' ',
                new[] { tail - across, tail + across, head + across, head - across }.Select(p => FormattableString.Invariant($"{p.X:0.##},{p.Y:0.##}"))
            );
            // Centred on the plate's face at 79, the stroke reaches from 74 to 84 and colours this
            // side only.
            yield return Slab(ink, 10, outline, 0).Move(x: 79);
        }
    }
}
