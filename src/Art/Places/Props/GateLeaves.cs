/*
 * Defines the leaves that doorways and the lift move, each a prop in centimetres, and gathers them
 * in one array. What matters most to code that moves them is where each has its origin: the door
 * at its hinge, the wire gate, the bars and the lift door at the middle of their width near the
 * foot, and the shutter at its very centre. Shifting the parts of a leaf therefore changes how it
 * swings or slides.
 */
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>The moving parts of doorways and of the lift.</summary>
public static class GateLeaves
{
    /// <summary>
    /// Shared by the bars and the shutter, so a new colour shows on both.
    /// </summary>
    private static readonly Finish galvanised = new(new(0.46f, 0.48f, 0.49f), 0.5f, 0.4f, 1, GrainSize: 200);
    private static readonly Finish wrought = new(new(0.25f, 0.26f, 0.26f), 0.2f, 0.3f, 0, GrainSize: 200);
    /// <summary>
    /// The warning paint of the door, the bars, the shutter and the lift door; the wire gate has
    /// none.
    /// </summary>
    private static readonly Finish yellow = Lacquer(new(0.74f, 0.56f, 0.12f));

    /// <summary>Half a doorway wide, with its hinge at x = 0. The glass is long gone.</summary>
    public static readonly Prop Door = new(
        "gate-door",
        () => [Bar(Lacquer(new(0.56f, 0.60f, 0.54f)), (-3, 3), "1,2 128,2 128,247 1,247|20,108r9 110,108r9 110,222r9 20,222r9")],
        () =>
            [
                Box(Chrome, 116, (-3.8f, 3.8f), (8, 38), 0).Move(64),
                Box(yellow, 126, (-3.4f, 3.4f), (72, 84), 0).Move(64),
                Box(Chrome, 100, (-8, 8), (94, 99)).Move(66),
                Post(Iron, 3.5f, 0, (24, 44)).Repeat(3, y: 90),
            ],
        Abandoned(0.3f)
    );

    /// <summary>Few bars, and dark: once felled it lies edge-on to the player, where fine ones in pale paint flicker.</summary>
    public static readonly Prop WireGate = new(
        "gate-wire",
        () =>
            [
                Bar(wrought, (-3, 3), "-126,5 126,5 126,244 -126,244|-119,12 119,12 119,237 -119,237"),
                Box(wrought, 5, (-2, 2), (10, 240), 0).Move(-90).Repeat(7, x: 30),
                Plate(wrought, 240, (64, 71), 0).Repeat(3, y: 56),
                Plate(Red, 64, (74, 106), 2.5f),
            ],
        () => [Wire(wrought, 2.5f, "-120,12,0 120,236,0"), Plate(Enamel, 48, (86, 94), 3), Box(Iron, 14, (-6, 6), (112, 134)).Move(116)],
        Abandoned(0.1f)
    );

    /// <summary>
    /// Fifteen posts, 16 apart, run from x = -112 to 112, evenly about the middle. The three rails
    /// start at heights of 3, 120 and 237, and the uprights at 126 close the frame to a width of
    /// 260.
    /// </summary>
    public static readonly Prop Bars = new(
        "gate-bars",
        () =>
            [
                Post(galvanised, 2.4f, 0, (4, 246), 0).Move(-112).Repeat(15, x: 16),
                Box(yellow, 258, (-3.5f, 3.5f), (3, 13)).Repeat(3, y: 117),
                Box(yellow, 8, (-4, 4), (3, 248)).Pair(126),
            ],
        () => [Box(Iron, 30, (-6, 6), (106, 146), 1.5f).Move(-106), Rod(Iron, 7, (-5, 5), 246).Pair(90)],
        Abandoned(0.5f)
    );

    /// <summary>Its origin is in its middle, about which it rattles. Slats above and below, a grille at eye height.</summary>
    public static readonly Prop Shutter = new(
        "gate-shutter",
        () =>
            [
                Slat(-124).Repeat(8, y: 12),
                Slat(77).Repeat(4, y: 12),
                Box(galvanised, 3, (-1, 1), (-30, 78), 0).Move(-120).Repeat(13, x: 20),
                Plate(galvanised, 258, (-8, -5), 0).Repeat(4, y: 21),
            ],
        () => [Box(yellow, 258, (-4, 4), (-125, -116)), Box(Iron, 22, (0, 7), (-96, -92)).Pair(60)],
        Abandoned(0.6f)
    );

    /// <summary>Half the lift's opening wide, about its middle.</summary>
    public static readonly Prop LiftDoor = new(
        "gate-lift",
        () =>
            [
                Bar(Lacquer(new(0.42f, 0.47f, 0.50f)), (-3, 3), "-90,0 90,0 90,390 -90,390|-66,138r10 66,138r10 66,196r10 -66,196r10"),
                Box(Iron, 1, (-0.5f, 0.5f), (136, 198), 0).Move(-60).Repeat(11, x: 12),
            ],
        () =>
            [
                Box(Black, 4, (-4, 4), (0, 390), 0).Pair(88),
                Box(yellow, 172, (-3.5f, 3.5f), (104, 124), 0),
                Bar(Black, (-3.8f, 3.8f), "-85,104 -73,104 -59,124 -71,124", 0).Repeat(7, x: 24),
                Rod(Chrome, 1.3f, (-4, 4), 214, 0).Move(-70).Repeat(8, x: 20),
                Box(Iron, 172, (-5, 5), (226, 232)),
            ],
        Abandoned(0.3f)
    );

    /// <summary>
    /// Has to stay below the five props: static fields are set in the order they are written, and
    /// an array placed higher would take up fields that are not yet filled. A new leaf has to be
    /// added here by hand.
    /// </summary>
    public static readonly Prop[] All = [Door, WireGate, Bars, Shutter, LiftDoor];

    /// <summary>
    /// The y given is the lower edge. The slat is 12 high, the same as the shutter's step, so
    /// neighbours touch: eight from -124 reach -28, four from 77 reach 125, and the grille fills
    /// the gap between.
    /// </summary>
    private static Part Slat(float y) => Box(Lacquer(new(0.26f, 0.42f, 0.50f)), 258, (-2.5f, 2.5f), (y, y + 12), 1.6f);
}
