/*
 * Builds five shields to be held in front of the body, out of boards, bars and small fittings.
 * Design gives them one middle and one half size, a painter with their colours and a stain, and a
 * function that returns their sculptures. In those functions Planks lays the boards and Bars nails
 * battens, hinges or frames over them. On turns offsets from the middle into positions, with
 * larger z nearer the front, so the z values decide what lies on top of what.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Equipment;

/// <summary>What the dead tore off boats and houses to hold before them. All are of one size: whoever shoots must not have to know them.</summary>
public static class HatchCovers
{
    /// <summary>
    /// The painter looks colours up by MaterialId, so Trousers can stand for wood here. The aliases
    /// must stay distinct, also from Brass and Stripe, or a later entry in Design's table would
    /// replace an earlier one.
    /// </summary>
    private const MaterialId Wood = MaterialId.Trousers,
        Painted = MaterialId.CarPaint,
        Iron = MaterialId.Steel,
        Rope = MaterialId.Strap;

    private static readonly Vector3 middle = new(0, -0.12f, 0.090f);
    private static readonly Vector2 half = new(0.315f, 0.43f);

    private static readonly Dye driftwood = Dye.Of(0.46f, 0.36f, 0.24f) with { Gloss = 0.12f, Stripes = 0.02f, Second = new Vector3(0.23f, 0.17f, 0.11f) },
        tarred = Dye.Of(0.20f, 0.17f, 0.15f) with { Gloss = 0.25f, Stripes = 0.02f, Second = new Vector3(0.12f, 0.10f, 0.09f) },
        silvered = Dye.Of(0.52f, 0.50f, 0.45f) with { Gloss = 0.1f, Stripes = 0.02f, Second = new Vector3(0.33f, 0.31f, 0.27f) };

    /// <summary>
    /// Must stay below middle, half and the dyes: static initialisers run from top to bottom, and
    /// higher up this would read them before they are set.
    /// </summary>
    public static IReadOnlyList<ShieldDesign> All { get; } =
    [
        Design("HatchCover", driftwood, Flaking(0.36f, 0.49f, 0.47f), new(-0.12f, 0.10f), 0.16f, Hatch),
        Design("Door", tarred, Flaking(0.17f, 0.30f, 0.19f), new(0.16f, -0.30f), 0.15f, Door),
        Design("FerrySign", driftwood, Flaking(0.68f, 0.64f, 0.53f), new(-0.20f, -0.40f), 0.13f, Sign, "FERRY"),
        Design("ShedDoor", silvered, Flaking(0.47f, 0.17f, 0.11f), new(0.08f, 0.16f), 0.12f, ShedDoor),
        Design("Shutter", silvered, Flaking(0.62f, 0.48f, 0.22f), new(0.02f, -0.16f), 0.19f, Shutter),
    ];

    private static Dye Flaking(float r, float g, float b) => Dye.Of(r, g, b) with { Gloss = 0.2f, Stripes = 0.03f, Second = new Vector3(0.30f, 0.24f, 0.17f) };

    /// <summary>
    /// The stain is not relative to the middle, as positions given to On are: the hatch's 0.10 lies
    /// 0.22 above a middle at -0.12. Its z of 0.10 is close to the front of the boards, at about
    /// 0.1025.
    /// </summary>
    private static ShieldDesign Design(string name, Dye wood, Dye paint, Vector2 stain, float soaked, Func<Sculpture[]> pieces, string lettering = "") =>
        new(
            name,
            middle,
            half,
            new EquipmentPainter(
                new Dictionary<MaterialId, Dye>
                {
                    [Wood] = wood,
                    [Painted] = paint,
                    [Iron] = Dye.Of(0.42f, 0.30f, 0.21f) with { Gloss = 0.35f },
                    [MaterialId.Brass] = Dye.Of(0.58f, 0.44f, 0.18f) with { Gloss = 0.6f },
                    [MaterialId.Stripe] = Dye.Of(0.24f, 0.07f, 0.06f) with { Gloss = 0.2f },
                    [Rope] = Dye.Of(0.62f, 0.54f, 0.38f),
                },
                new Stain(new Vector3(stain, 0.10f), soaked)
            ),
            _ => pieces()
        )
        {
            Lettering = lettering,
        };

    /// <summary>Off a boat: two battens and a loop of rope.</summary>
    private static Sculpture[] Hatch()
    {
        Sculpture battens = Bars((new(-0.30f, 0.27f), new(0.30f, 0.29f), Wood), (new(-0.30f, -0.24f), new(0.30f, -0.26f), Wood));
        var rope = new Sculpture { Displacement = p => MathF.Sin((p.X + p.Y) * 420) * 0.0012f };
        for (int i = 0; i < 10; i++)
        {
            rope.Add(new RoundCone(Loop(i), Loop(i + 1), 0.0105f, 0.0105f), Rope, 0.004f);
        }

        return [Planks(5, i => i is 1 or 2), battens, rope];
    }

    /// <summary>Somebody's front door, sawn off below the letter box.</summary>
    private static Sculpture[] Door()
    {
        Sculpture brace = Bars(
            (new(-0.29f, 0.33f), new(0.29f, 0.33f), Painted),
            (new(-0.25f, -0.24f), new(0.25f, 0.27f), Painted),
            (new(-0.29f, -0.30f), new(0.29f, -0.30f), Painted)
        );
        var brass = new Sculpture();
        Vector3 knob = On(0.235f, -0.03f);
        brass.Add(new RoundCylinder(knob, knob + new Vector3(0, 0, 0.012f), 0.036f, 0.004f), MaterialId.Brass);
        brass.Add(new Ellipsoid(knob + new Vector3(0, 0, 0.045f), new(0.027f, 0.027f, 0.022f)), MaterialId.Brass, 0.010f);
        brass.Add(new RoundBox(On(-0.13f, 0.17f, 0.018f), new(0.085f, 0.027f, 0.007f), 0.004f), MaterialId.Brass, 0.001f);
        // The slot starts at 0.018 and the plate's front is at 0.025, so it goes 0.007 deep and
        // shows iron at the bottom without piercing the plate.
        brass.Carve(new RoundBox(On(-0.13f, 0.17f, 0.028f), new(0.062f, 0.009f, 0.010f), 0.002f), Iron, 0.001f);
        return [Planks(4, static _ => true), brace, brass];
    }

    /// <summary>Boards that lie, on two posts.</summary>
    private static Sculpture[] Sign() =>
        [
            Planks(4, static i => i != 0, isLevel: true),
            Bars((new(-0.275f, -0.40f), new(-0.275f, 0.41f), Wood), (new(0.275f, -0.41f), new(0.275f, 0.39f), Wood)),
        ];

    /// <summary>Narrow boards, of which one is broken, on iron hinges, with a ring to pull at.</summary>
    private static Sculpture[] ShedDoor()
    {
        Sculpture hinges = Bars((new(-0.31f, 0.24f), new(0.17f, 0.24f), Iron), (new(-0.31f, -0.27f), new(0.17f, -0.27f), Iron));
        var ring = new Sculpture();
        // Link 12 comes round to link 0, so the last cone closes the ring. The count must match
        // the 12 that Ring divides by.
        for (int i = 0; i < 12; i++)
        {
            ring.Add(new RoundCone(Ring(i), Ring(i + 1), 0.0085f, 0.0085f), Iron, 0.003f);
        }

        return [Planks(7, static i => i is not (1 or 4), broken: 5), hinges, ring];
    }

    /// <summary>Slats in a frame. One has been pulled out.</summary>
    private static Sculpture[] Shutter()
    {
        Sculpture frame = Planks(1, static _ => false); // A thin back: nobody is hit through it.
        // The board is 0.025 thick and this takes all in front of -0.004, which leaves a back of
        // 0.0085 inside a rim about 0.07 wide.
        frame.Carve(new RoundBox(On(0, 0, 0.012f), new(0.245f, 0.36f, 0.016f), 0.002f), Wood, 0.001f);
        Sculpture sides = Bars(
            (new(-0.28f, -0.43f), new(-0.28f, 0.43f), Painted),
            (new(0.28f, -0.43f), new(0.28f, 0.43f), Painted),
            (new(-0.24f, 0.395f), new(0.24f, 0.395f), Painted),
            (new(-0.24f, 0.01f), new(0.24f, 0.01f), Painted),
            (new(-0.24f, -0.395f), new(0.24f, -0.395f), Painted)
        );
        var slats = new Sculpture();
        Quaternion tilted = Quaternion.CreateFromAxisAngle(Vector3.UnitX, 0.6f);
        for (int i = 0; i < 12; i++)
        {
            // Slats are 0.054 apart, with 0.045 more between the sixth and seventh to pass the
            // middle rail at 0.01: they go from -0.055 to 0.044. The one left out, 8, would be at
            // 0.152.
            float height = (i < 6 ? -0.325f : -0.280f) + i * 0.054f;
            if (i != 8)
            {
                slats.Add(new RoundBox(On(0, height, 0.014f), new(0.245f, 0.024f, 0.005f), 0.002f, tilted), Painted, 0.0005f);
            }
        }

        return [frame, sides, slats];
    }

    private static Vector3 On(float x, float y, float z = 0.016f) => middle + new Vector3(x, y, z);

    /// <summary>
    /// Lays boards side by side over the full size. Everything is worked out as across and along
    /// the boards, and only swapped into x and y for level ones when the box is placed.
    /// </summary>
    private static Sculpture Planks(int number, Func<int, bool> isPainted, bool isLevel = false, int broken = -1)
    {
        // Noise runs slowly along the boards and fast across them, 4 against 60, which stretches
        // it into grain. It has to turn with the boards.
        Vector3 grain = isLevel ? new(4, 60, 60) : new(60, 4, 60);
        var planks = new Sculpture { Displacement = p => (Noise.At(p * grain) - 0.5f) * 0.005f };
        (float across, float along) = isLevel ? (half.Y, half.X) : (half.X, half.Y);
        float width = across * 2 / number;
        for (int i = 0; i < number; i++)
        {
            float missing = Noise.At(new Vector3(i * 7.7f, 3, 1)) * (isLevel ? 0.03f : 0.06f) + (i == broken ? 0.15f : 0f);
            // Shifting by half of what is missing and shortening by the same half keeps one end at
            // -along and takes the whole loss from the other: the top of upright boards, the
            // positive x end of level ones. With 0.20 missing from a half length of 0.43, a board
            // runs from -0.43 to 0.23.
            var place = new Vector2((i + 0.5f) * width - across, -missing * 0.5f);
            // Taking 0.0035 off either side leaves a gap of 0.007 between neighbours.
            var size = new Vector2(width * 0.5f - 0.0035f, along - missing * 0.5f);
            planks.Add(
                new RoundBox(
                    isLevel ? On(place.Y, place.X, i % 2 * 0.004f) : On(place.X, place.Y, i % 2 * 0.004f),
                    isLevel ? new(size.Y, size.X, 0.0125f) : new(size, 0.0125f),
                    0.004f
                ),
                isPainted(i) ? Painted : Wood,
                0.0005f
            );
        }

        return planks;
    }

    /// <summary>Nailed across the boards.</summary>
    private static Sculpture Bars(params ReadOnlySpan<(Vector2 From, Vector2 To, MaterialId Of)> bars)
    {
        var sculpture = new Sculpture();
        foreach ((Vector2 from, Vector2 to, MaterialId material) in bars)
        {
            // From and To must differ, because the nails' offset is divided by this length.
            Vector2 way = to - from;
            bool isIron = material == Iron;
            Quaternion slant = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
            Vector2 centre = (from + to) * 0.5f;
            sculpture.Add(
                new RoundBox(On(centre.X, centre.Y, 0.022f), new(way.Length() * 0.5f, isIron ? 0.021f : 0.036f, isIron ? 0.009f : 0.011f), 0.004f, slant),
                material,
                0.001f
            );
            for (int i = 0; i < 5; i++)
            {
                // Nails sit at 0.1, 0.3, 0.5, 0.7 and 0.9 of the bar, in a zigzag. The vector (-y,
                // x) is square to the bar and as long as it, so dividing by the length leaves
                // 0.012 to one side for even nails and to the other for odd ones.
                Vector2 nail = Vector2.Lerp(from, to, (i + 0.5f) / 5) + new Vector2(-way.Y, way.X) * ((i % 2 - 0.5f) * 0.024f / way.Length());
                sculpture.Add(new Ellipsoid(On(nail.X, nail.Y, 0.034f), new(0.0095f, 0.0095f, 0.005f)), Iron, 0.0005f);
            }
        }

        return sculpture;
    }

    /// <summary>It hangs between two holes, as rope does.</summary>
    private static Vector3 Loop(int knot)
    {
        // Goes from -1 at knot 0 to 1 at knot 10. The fourth power makes a flat bottom and steep
        // ends: height is 0.040 at the ends and -0.075 in the middle. Depth drops from 0.034 to
        // 0.014 at the ends, where rope of radius 0.0105 sinks into boards whose front is near
        // 0.0125.
        float along = knot / 5f - 1;
        return On(along * 0.115f, 0.115f * (along * along * along * along) - 0.075f, 0.034f - along * along * 0.020f);
    }

    private static Vector3 Ring(int link)
    {
        (float sin, float cos) = MathF.SinCos(link * MathF.Tau / 12);
        return On(0.235f + sin * 0.042f, -0.03f + cos * 0.042f, 0.030f);
    }
}
