using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>The furniture of a prison.</summary>
public static class PrisonProps
{
    private static readonly Finish grey = Lacquer(new(0.34f, 0.38f, 0.42f));
    private static readonly Finish ticking = new(new(0.52f, 0.49f, 0.42f), 0, 0.1f, 0, Grain.Mesh, 200);

    /// <summary>The top of a watchtower, with its searchlight towards +z.</summary>
    public static readonly Prop Lookout = new(
        "prison-lookout",
        () =>
            [
                Group(
                        Lathe(Iron, "-90,180 0,300 20,300", sides: 8),
                        Lathe(grey, "20,205 120,205", sides: 8),
                        Lathe(Finish.Lamp(0.62f, 0.50f, 0.26f), "120,192 240,212", sides: 8),
                        Lathe(Iron, "240,290 255,290 380,20 470,4", sides: 8),
                        Rod(Iron, 9, (120, 242), 204, 0).Roll(22.5f).Radial(8),
                        Ring(Iron, "116,286 124,286 124,294 116,294", sides: 8),
                        Rod(Iron, 4, (20, 118), 290, 0).Roll(22.5f).Radial(8)
                    )
                    .Pitch(90),
                Group(Lathe(Iron, "-40,18 -20,40 30,44"), Rod(Finish.Lamp(1f, 1f, 1f), 39, (29, 32))).Pitch(-30).Move(0, 160, 285),
            ],
        () => [Post(Iron, 6, 280, (20, 140))],
        Abandoned(0.3f) with
        {
            Detail = 120,
        }
    );

    /// <summary>Two iron beds, one over the other.</summary>
    public static readonly Prop Bunk = new(
        "prison-bunk",
        () =>
            [
                Post(grey, 2.6f, -98, (0, 150)).Repeat(2, z: 196).Pair(40),
                Box(grey, 82, (-98, 98), (36, 42)).Repeat(2, y: 80),
                Box(ticking, 76, (-94, 94), (42, 56), 6),
                Box(ticking, 76, (-94, 94), (0, 13), 6).Pitch(34).Move(66, 56, 0),
            ],
        () => [Pin(grey, 1.6f, 80, -98, 70).Repeat(2, z: 196).Repeat(2, y: 76), Box(Enamel, 50, (56, 88), (56, 66), 5)],
        Abandoned(0.6f)
    )
    {
        Solids = [Prop.Box(new(0.3f, 0.3f, 0), new(1.48f, 0.6f, 2f)), Prop.Box(new(0, 1.19f, 0), new(0.84f, 0.12f, 2f))],
    };

    /// <summary>Two mattresses, one thrown across the other.</summary>
    public static readonly Prop Bedding = new(
        "prison-bedding",
        () => [Box(ticking, 86, (-95, 95), (0, 14), 6), Box(ticking, 78, (-92, 92), (0, 13), 6).Pitch(8).Yaw(55).Move(20, 13, 10)],
        () => [],
        Abandoned(1f)
    );

    /// <summary>A mess table with its benches, in one piece so that none can be thrown.</summary>
    public static readonly Prop Table = new(
        "prison-table",
        () =>
            [
                Box(Finish.Walnut, 76, (-120, 120), (72, 77)),
                Box(Finish.Walnut, 28, (-120, 120), (42, 46)).Pair(68),
                Bar(
                        grey,
                        (-92, -86),
                        "-80,42 -80,36 -62,36 -70,0 -62,0 -52,36 52,36 62,0 70,0 62,36 80,36 80,42 30,42 30,72 24,72 24,42 -24,42 -24,72 -30,72 -30,42"
                    )
                    .Repeat(2, z: 178),
            ],
        () => [Post(Chrome, 11, -70, (77, 80)).Move(14).Repeat(3, x: -14, z: 66), Post(Enamel, 4, -40, (77, 87)).Move(-18).Repeat(2, x: 36, z: 70)],
        Abandoned(0.4f)
    )
    {
        Solids = [Prop.Box(new(0, 0.38f, 0), new(1.6f, 0.76f, 2.4f), SolidKind.Wood)],
    };

    /// <summary>A ball hoop without its net.</summary>
    public static readonly Prop Hoop = new(
        "prison-hoop",
        () =>
            [
                Wire(grey, 7, "0,0,0 0,280,0 0,330,40 0,335,84", 2),
                Plate(Enamel, 170, (290, 395), 88),
                Ring(Red, "0,21 3,21 3,24 0,24").Pitch(100).Move(0, 303, 112),
            ],
        () => [Bar(Red, (88, 90), "-30,305 30,305 30,350 -30,350|-25,310 25,310 25,345 -25,345", 0)],
        Abandoned(0.7f)
    )
    {
        Solids = [Prop.Box(new(0, 1.5f, 0), new(0.16f, 3f, 0.16f))],
    };
}
