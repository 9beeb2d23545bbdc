using System.Numerics;
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>Three paper lanterns on a pole, put up for a festival.</summary>
public static class EventLanterns
{
    /// <summary>Of the paper where the flame is, before the eye gets used to it.</summary>
    private static readonly Vector3 red = new(0.72f, 0.26f, 0.11f),
        amber = new(0.74f, 0.45f, 0.17f);

    public static readonly Prop Prop = new(
        "event-lanterns",
        () =>
            [
                Post(Iron, 2.4f, 0, (0, 222)),
                Lathe(Lacquer(new(0.16f, 0.10f, 0.09f)), "0,24 9,20 12,5", sides: 12).Pitch(90),
                Lantern(red, 44).Move(x: -48, y: 150),
                Lantern(red, 44).Move(x: 48, y: 158),
                Lantern(amber, 36).Move(y: 224),
            ],
        () => [Rod(Iron, 1.5f, (-56, 56)).Yaw(90).Move(y: 208), Post(Iron, 0.6f, 0, (190, 208)).Pair(48)],
        Abandoned(0.1f)
    );

    /// <summary>The flame in each lantern, and what colour it throws.</summary>
    public static (Vector3 Place, Vector3 Light)[] Flames =>
        [(new(-0.48f, 1.7f, 0f), new(2.6f, 0.75f, 0.25f)), (new(0.48f, 1.78f, 0f), new(2.6f, 0.75f, 0.25f)), (new(0f, 2.4f, 0f), new(3f, 1.5f, 0.5f))];

    /// <summary>Paper over hoops. It is brightest around the flame, which stands low, and darkens towards both ends.</summary>
    private static Part Lantern(Vector3 paper, float height)
    {
        const int Hoops = 8;
        float Radius(int hoop) => 8 + 11 * MathF.Pow(MathF.Sin(hoop * MathF.PI / Hoops), 0.7f);
        Part Band(int hoop)
        {
            float fromFlame = (hoop + 0.5f) / Hoops - 0.4f;
            Vector3 glow = paper * new Vector3(1 - 1.1f * fromFlame * fromFlame, 1 - 2.2f * fromFlame * fromFlame, 1 - 2.6f * fromFlame * fromFlame);
            string outline = FormattableString.Invariant(
                $"{hoop * height / Hoops},{Radius(hoop)} {(hoop + 0.5f) * height / Hoops},{(Radius(hoop) + Radius(hoop + 1)) / 2 + 0.5f} {(hoop + 1) * height / Hoops},{Radius(hoop + 1)}"
            );
            return Lathe(Finish.Lamp(glow.X, glow.Y, glow.Z), outline, bevel: 0, sides: 16);
        }

        Part rim = Ring(Black, "-2,6 1.5,6 1.5,9 -2,9", bevel: 0, sides: 12);
        return Group([.. Enumerable.Range(0, Hoops).Select(Band), rim, rim.Move(z: height), Lathe(Finish.RedPaint, "-16,1.6 -3,0.8", bevel: 0, sides: 5)])
            .Pitch(90);
    }
}
