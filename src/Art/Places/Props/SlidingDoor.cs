/*
 * Defines one door leaf with a lit window, drawn in centimetres.
 */
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>One of the two leaves of a carriage's door.</summary>
public static class SlidingDoor
{
    public const float LeafWidth = 0.9f;

    /// <summary>
    /// The panel is 88 wide, and the black edges at 43.5 reach out to 45, which makes up LeafWidth.
    /// The lit pane is 2 cm larger than its hole all round, so its edges stay hidden.
    /// </summary>
    public static readonly Prop Leaf = new(
        "sliding-door",
        () =>
            [
                Bar(Lacquer(new(0.62f, 0.50f, 0.20f)), (-2, 2), "-44,2 44,2 44,214 -44,214 | -26,112r8 26,112r8 26,192r8 -26,192r8"),
                Plate(Finish.Lamp(0.34f, 0.30f, 0.19f), 56, (110, 194), 0),
            ],
        () => [Box(Black, 3, (-2.5f, 2.5f), (2, 214), 0).Pair(43.5f), Plate(Chrome, 80, (6, 26), 1.6f), Plate(Red, 14, (88, 100), 1.6f)],
        Abandoned(0.35f)
    );
}
