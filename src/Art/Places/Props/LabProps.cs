using SableFen.Art.HardSurface;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>The apparatus of the laboratory.</summary>
public static class LabProps
{
    private static readonly Finish cream = Lacquer(new(0.66f, 0.68f, 0.60f)),
        teal = Lacquer(new(0.20f, 0.38f, 0.38f));
    private static readonly Finish serum = Finish.Lamp(0.34f, 0.80f, 0.20f),
        tincture = Finish.Lamp(0.80f, 0.40f, 0.10f),
        violet = Finish.Lamp(0.52f, 0.24f, 0.84f);

    /// <summary>Three metres of worktop with a still, flasks and a microscope.</summary>
    public static readonly Prop Bench = new(
        "lab-bench",
        () =>
            [
                Box(teal, 290, (-40, 40), (10, 86)),
                Box(Black, 280, (-34, 34), (0, 10), 0),
                Box(cream, 304, (-46, 46), (86, 92), 1.5f),
                Flask(serum).Move(-110, 92, 10),
                Flask(tincture).Move(-20, 92, -14),
                Flask(violet).Scale(0.7f, 0.7f, 0.7f).Move(20, 92, 20),
                Post(Chrome, 1.5f, -20, (92, 176), 0).Move(-66),
                Flask(serum).Move(-66, 128, -6),
            ],
        () =>
            [
                Box(cream, 64, (-42, 42), (66, 82)).Move(-105).Repeat(4, x: 70),
                Box(cream, 64, (-42, 42), (15, 62)).Move(-105).Repeat(3, x: 70),
                Box(Chrome, 18, (-45, 45), (73, 75), 0).Move(-105).Repeat(4, x: 70),
                Wire(Finish.Copper, 1.2f, "-66,160,-6 -50,172,-8 -28,150,-12 -20,122,-14", 3),
                Wire(Black, 1.1f, "-110,122,10 -96,140,6 -80,104,0 -66,128,-6", 3),
                Post(serum, 1.6f, 26, (94, 110), 0).Move(44).Repeat(6, x: 6),
                Box(Finish.Walnut, 40, (22, 30), (98, 102), 0).Move(59),
                Slab(Iron, 9, "-14,92 12,92 12,96 -6,98 -8,118 4,126 0,132 -15,122").Move(112),
                Rod(Chrome, 2.6f, (0, 28)).Pitch(70).Move(112, 110, 0),
            ],
        Abandoned(0.15f)
    )
    {
        Solids = [Prop.Box(new(0, 0.46f, 0), new(3f, 0.92f, 0.9f))],
    };

    /// <summary>A cabinet of dials and screens, taller than a man.</summary>
    public static readonly Prop Console = new(
        "lab-console",
        () =>
            [
                Slab(cream, 170, "-35,0 30,0 30,78 58,88 58,96 26,110 22,206 -35,206", 2),
                Plate(Finish.Lamp(0.14f, 0.56f, 0.30f), 52, (140, 180), 25).Pair(46),
                Plate(teal, 160, (10, 70), 30),
            ],
        () =>
            [
                Plate(Black, 60, (136, 184), 24).Pair(46),
                Rod(tincture, 2.2f, (20, 26), 194, 0).Move(-60).Repeat(7, x: 20),
                Rod(Black, 4, (20, 30), 122).Move(-66).Repeat(7, x: 22),
                Plate(Shadow, 130, (22, 25), 31).Repeat(5, y: 9),
                Plate(serum, 40, (148, 150), 25.5f).Repeat(3, y: 9).Pair(46),
            ],
        Abandoned(0.2f)
    )
    {
        Solids = [Prop.Box(new(0, 1.03f, -0.03f), new(1.7f, 2.06f, 0.68f)), Prop.Box(new(0, 0.86f, 0.42f), new(1.7f, 0.2f, 0.32f))],
    };

    /// <summary>A steriliser on its side with the door hanging open; the mouth is at z = 0 and a metre up. Zombies slide out of it.</summary>
    public static readonly Prop Autoclave = new(
        "lab-autoclave",
        () =>
            [
                Ring(Chrome, "-250,56 0,56 0,76 -14,76 -14,68 -250,68", 128),
                Lathe(cream, "-282,20 -270,52 -248,70 -240,70", 128),
                Rod(Finish.Lamp(0.30f, 0.09f, 0.03f), 57, (-232, -228), 128, 0),
                Box(teal, 130, (-60, -30), (0, 76), 2).Repeat(2, z: -170),
                Lathe(cream, "0,74 10,74 22,48 28,14").Move(-76).Yaw(112).Move(78, 128, 0),
                Post(Finish.Copper, 8, -190, (190, 390)),
                Ring(teal, "-90,66 -70,66 -70,73 -90,73", 128).Repeat(2, z: -90),
            ],
        () =>
            [
                Rod(Iron, 4, (-16, 5), 66, 0).Radial(12).Move(y: 128),
                Post(Finish.Copper, 3, -40, (190, 222)),
                Rod(Enamel, 13, (-46, -34), 230),
                Ring(Red, "-3,18 3,18 3,23 -3,23").Move(0, 250, -176),
            ],
        Abandoned(0.3f)
    )
    {
        Solids =
        [
            Prop.Box(new(0, 1f, -1.4f), new(1.4f, 2f, 2.7f)),
            new(new(1.07f, 1.28f, 0.7f), new(1.48f, 1.48f, 0.2f), Angles.ToRotation(0f, 112f), SolidKind.Iron),
        ],
    };

    /// <summary>A vacuum flask as high as a man.</summary>
    public static readonly Prop Dewar = new(
        "lab-dewar",
        () =>
            [
                Lathe(Chrome, "8,44 14,52 140,52r20 166,22 180,22", sides: 18).Pitch(90),
                Lathe(Lacquer(new(0.16f, 0.30f, 0.56f)), "96,53 120,53", sides: 18).Pitch(90),
                Post(Black, 46, 0, (0, 9)),
            ],
        () =>
            [
                Ring(Iron, "192,30 196,30 196,34 192,34").Pitch(90),
                Rod(Iron, 2, (150, 194), 32, 0).Radial(4).Pitch(90),
                Wire(Black, 2.5f, "0,182,0 30,196,30 46,120,48 50,4,52", 3),
            ],
        Abandoned(0.1f)
    )
    {
        Solids = [Prop.Box(new(0, 0.85f, 0), new(1.02f, 1.7f, 1.02f))],
    };

    private static Part Flask(Finish contents) =>
        Group(Lathe(contents, "0,11 3,12 14,7", bevel: 0, sides: 10), Lathe(Lens, "14,7 22,3 32,3", bevel: 0, sides: 10)).Pitch(90);
}
