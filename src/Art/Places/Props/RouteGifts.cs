/*
 * Makes three parcels of one shape that differ only in name and colour.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>Parcels that hang from a balloon. Its colour tells what is inside.</summary>
public static class RouteGifts
{
    public static readonly Prop Gift = Make("gift", new(0.70f, 0.09f, 0.07f)),
        SlowDown = Make("slow", new(0.10f, 0.34f, 0.62f)),
        PlusTime = Make("time", new(0.78f, 0.52f, 0.08f));

    /// <summary>
    /// The balloon and its string are drawn along Z and pitched upright. The string runs from 26,
    /// the top of the box, to 71, just inside the balloon's neck at 70. The coloured bands stand 1
    /// cm proud of the box.
    /// </summary>
    private static Prop Make(string name, Vector3 color) =>
        new(
            $"route-{name}",
            () =>
                [
                    Box(Finish.Walnut, 34, (-17, 17), (0, 26)),
                    Lathe(Lacquer(color), "70,2 76,12 92,25 112,29 130,24 140,10 142,1", bevel: 0, sides: 14).Pitch(90),
                ],
            () => [Box(Lacquer(color), 6, (-18, 18), (-1, 27)), Box(Lacquer(color), 36, (-3, 3), (-1, 27)), Rod(Iron, 0.5f, (26, 71)).Pitch(90)],
            Abandoned(0f)
        );
}
