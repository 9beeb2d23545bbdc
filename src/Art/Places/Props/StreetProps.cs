/*
 * Defines the props of streets as static data. Barrel, sacks, lamp posts, rubble and covered
 * bodies are shaped in metres: a function adds rounded solids to a Sculpture, and a painter then
 * colours its surface point by point. The road block is put together from hard parts in
 * centimetres instead. The Make methods turn one shape into variants through their parameters.
 * Solids are separate boxes given by their full size, whereas a RoundBox takes half sizes, so
 * shape and solid have to be changed together.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Places;

/// <summary>What stands and lies in streets.</summary>
public static class StreetProps
{
    /// <summary>
    /// These painters and lampHead have to stay above LampPost, DarkLampPost and Rubble: static
    /// fields are set in the order written, and the Make methods read them while those props are
    /// being made.
    /// </summary>
    private static readonly PropPainter steel = new(0.3f),
        stone = new(0.2f);
    private static readonly Finish Concrete = new(new(0.50f, 0.49f, 0.46f), 0, 0.06f, 0, GrainSize: 150),
        Signal = new(new(0.62f, 0.45f, 0.09f), 0, 0.25f, 0.6f, GrainSize: 150);
    /// <summary>
    /// Just below the lens that MakeLampPost adds, whose underside is at 4.67 - 0.065 = 4.605, so
    /// the light starts outside the lamp's head.
    /// </summary>
    private static readonly Vector3 lampHead = new(0f, 4.60f, 1.27f);

    public static readonly Prop[] Cars =
    [
        Saloon.Make("red", new Vector3(0.44f, 0.13f, 0.11f)),
        Saloon.Make("pale", new Vector3(0.50f, 0.55f, 0.54f)),
        Saloon.Make("blue", new Vector3(0.16f, 0.25f, 0.36f)),
        Saloon.Make("burnt", new Vector3(0.07f, 0.065f, 0.06f)),
    ];

    public static readonly Prop LampPost = MakeLampPost(new Vector3(7f, 4.9f, 2.9f), "lamp-post");
    public static readonly Prop DarkLampPost = MakeLampPost(Vector3.Zero, "dark-lamp-post");

    /// <summary>
    /// The seed settles the whole heap and is part of the prop's name, so each heap needs its own.
    /// </summary>
    public static readonly Prop[] Rubble = [MakeRubble(4), MakeRubble(9)];

    public static readonly Prop Barrel = new(
        "barrel",
        new Bounds(new(-0.4f, -0.02f, -0.4f), new(0.4f, 1f, 0.4f)),
        0.022f,
        () =>
        {
            var barrel = new Sculpture { Displacement = p => (Noise.At(p * 7f) - 0.5f) * 0.03f };
            barrel.Add(new RoundCylinder(Vector3.Zero, new(0, 0.9f, 0), 0.29f, 0.02f), MaterialId.CarPaint, 0.01f);
            foreach (float rib in (ReadOnlySpan<float>)[0.02f, 0.30f, 0.60f, 0.88f])
            {
                barrel.Add(new RoundCylinder(new(0, rib - 0.012f, 0), new(0, rib + 0.012f, 0), 0.305f, 0.01f), MaterialId.CarPaint, 0.015f);
            }

            // Hollows the barrel from 0.25 m upwards. It comes after the ribs because they are
            // whole discs and have to be cut through as well. It runs to 1.1, past the top at 0.9,
            // so that no lid is left, and the wall keeps 0.29 - 0.262 = 0.028 m.
            barrel.Carve(new RoundCylinder(new(0, 0.25f, 0), new(0, 1.1f, 0), 0.262f, 0.02f), MaterialId.Rubber, 0.01f);
            return barrel;
        },
        new PropPainter(0.9f) { Main = new Vector3(0.20f, 0.24f, 0.24f) }.At
    )
    {
        // A square for a round barrel: its faces lie 3 cm inside the shell and its corners about 8
        // cm outside.
        Solids = [Prop.Box(new(0, 0.45f, 0), new(0.52f, 0.9f, 0.52f))],
    };

    /// <summary>Four rows of sacks, two metres long.</summary>
    public static readonly Prop Sandbags = MakeSandbags("sandbags", 4);

    /// <summary>Who crawls behind these can still be seen from a few metres away.</summary>
    public static readonly Prop LowSandbags = MakeSandbags("low-sandbags", 2);

    /// <summary>One sack by itself, full enough to sit on.</summary>
    public static readonly Prop SandbagSeat = new(
        "sandbag-seat",
        new Bounds(new(-0.36f, -0.03f, -0.30f), new(0.36f, 0.36f, 0.30f)),
        0.022f,
        () =>
            new Sculpture { Displacement = p => (Noise.Fbm(p * 11f) - 0.5f) * 0.022f }.Add(
                new RoundBox(new(0, 0.13f, 0), new(0.25f, 0.14f, 0.19f), 0.11f),
                MaterialId.Coat
            ),
        new PropPainter { Main = new Vector3(0.38f, 0.35f, 0.29f) }.At,
        2f
    )
    {
        // Twice the sack's half sizes in x and z. The box stands on the ground, while the sack
        // sinks 1 cm into it.
        Solids = [Prop.Box(new(0, 0.13f, 0), new(0.5f, 0.26f, 0.38f), SolidKind.Ground) with { Matter = Matter.Sacking }],
    };

    /// <summary>Poured concrete with a broad foot, as put across roads.</summary>
    public static readonly Prop RoadBlock = new(
        "road-block",
        () =>
            [
                Bar(Concrete, (-125, 125), "-30,0 30,0 30,9 17,28 10.5,84 -10.5,84 -17,28 -30,9", 1.6f)
                    .Cut(
                        Box(Concrete, 90, (-86, -54), (-2, 8), 0).Repeat(2, z: 140),
                        Box(Concrete, 60, (-20, 20), (-16, 16), 0).Pitch(38).Roll(24).Move(6, 90, 122)
                    )
                    .Paint(Bar(Signal, (0, 22), "-40,46 40,46 40,66 -40,66", 0).Move(z: -110).Repeat(5, z: 44))
                    .Yaw(90),
            ],
        () => [],
        new Weathering(0.01f) { Detail = 30, Grime = p => Math.Clamp((46 - p.Y) / 60, 0, 0.7f) }
    )
    {
        // The profile is drawn along z and then turned by Yaw(90), so the 250 cm lie along x here.
        // At 0.5 m the box is narrower than the foot, 0.6 m, and wider than the top, 0.21 m.
        Solids = [Prop.Box(new(0, 0.42f, 0), new(2.5f, 0.85f, 0.5f), SolidKind.Wall)],
    };

    /// <summary>
    /// Those who did not get up again, under sheets that are too short for the boots: they tell from any side what lies there. Two who
    /// lie side by side are no twins.
    /// </summary>
    public static readonly Prop CoveredBody = MakeCoveredBody("covered-body", 1f, new(0.06f, 0.2f, 0.24f), 0.6f),
        OtherCoveredBody = MakeCoveredBody("other-covered-body", -1f, new(-0.04f, 0.2f, 0.66f), 0.35f);

    /// <param name="hand">The side on which the sheet shows the arm: 1 or -1.</param>
    /// <param name="stain">Where the blood has come through.</param>
    private static Prop MakeCoveredBody(string name, float hand, Vector3 stain, float blood) =>
        new(
            name,
            new Bounds(new(-0.55f, -0.08f, -1.2f), new(0.55f, 0.45f, 1.0f)),
            0.024f,
            () =>
            {
                // The sheet falls over six lumps: head, chest, hips, one arm and two legs. Chest
                // and hips lie on the middle line and the other x values are multiplied by hand,
                // so -1 gives the mirror image, with the arm and the slightly unequal legs changed
                // over.
                Sculpture body = new Sculpture { Displacement = p => (Noise.Fbm(p * 13f) - 0.5f) * 0.012f }.Add(
                    new Drape(
                        new(0.42f, 0.90f),
                        new(new(hand * 0.02f, 0.10f, 0.66f), new(0.10f, 0.13f, 0.13f)),
                        new(new(0f, 0.10f, 0.22f), new(0.21f, 0.14f, 0.30f)),
                        new(new(0f, 0.09f, -0.16f), new(0.18f, 0.11f, 0.2f)),
                        new(new(hand * 0.31f, 0.04f, 0.02f), new(0.06f, 0.06f, 0.32f)),
                        new(new(hand * 0.13f, 0.07f, -0.62f), new(0.08f, 0.09f, 0.50f)),
                        new(new(hand * -0.15f, 0.07f, -0.60f), new(0.08f, 0.09f, 0.50f))
                    ),
                    MaterialId.Coat
                );
                foreach (float side in (float[])[-1f, 1f])
                {
                    // The heels lie at z = -0.94, past the sheet's 0.90. The toes are 0.21 m
                    // higher and further out, so the boots point up and apart.
                    Vector3 heel = new(side * 0.17f, 0.055f, -0.94f),
                        toe = heel + new Vector3(side * 0.09f, 0.21f, -0.04f);
                    // The shin starts at z = -0.6, under the sheet, so that no gap shows between
                    // cloth and boot.
                    body.Add(new RoundCone(new(side * 0.14f, 0.075f, -0.6f), heel + Vector3.UnitY * 0.02f, 0.07f, 0.06f), MaterialId.Strap, 0.01f);
                    body.Add(new RoundCone(heel, toe, 0.062f, 0.05f), MaterialId.Strap, 0.01f);
                }

                return body;
            },
            point =>
            {
                Paint paint = new PropPainter { Main = new Vector3(0.60f, 0.59f, 0.54f) }.At(point);
                // Only the sheet is stained. Blood falls by 3 per metre from the stain: with blood
                // = 0.6 and noise of 0.5 it is 1.1 at the centre, cut to 0.7, then 0.5 at 0.2 m
                // and nothing beyond 0.37 m. The stain is not mirrored by hand, so the caller has
                // to put it on the right side.
                return point.MaterialId == MaterialId.Coat
                    ? paint with
                    {
                        Blood = Math.Clamp(blood - Vector3.Distance(point.Position, stain) * 3f + Noise.Fbm(point.Position * 6f), 0f, 0.7f),
                    }
                    : paint with
                    {
                        Color = paint.Color * 0.6f, // Old leather.
                    };
            },
            2.2f
        );

    private static Prop MakeSandbags(string name, int rows) =>
        new(
            name,
            new Bounds(new(-1.5f, -0.03f, -0.45f), new(1.5f, 0.21f + rows * 0.185f, 0.45f)),
            0.026f,
            () =>
            {
                // With a fixed seed and sacks drawn row by row, the two rows of LowSandbags are
                // the same as the lowest two of Sandbags.
                var random = new Random(3);
                var wall = new Sculpture { Displacement = p => (Noise.Fbm(p * 11f) - 0.5f) * 0.022f };
                for (int row = 0; row < rows; row++)
                {
                    // Whole-number division: rows 0 to 2 get 4 sacks and row 3 gets 3, so four
                    // rows make 15.
                    int count = 4 - row / 3;
                    for (int i = 0; i < count; i++)
                    {
                        // Centres the row, then shifts it by 0.08 to alternate sides so that the
                        // joints do not lie above each other. In row 0 the sacks stand at -0.6925,
                        // -0.1775, 0.3375 and 0.8525; being 0.54 long and 0.515 apart, they
                        // overlap and leave no gaps.
                        float x = (i - (count - 1) / 2f) * 0.515f + (row % 2 == 0 ? 0.08f : -0.08f);
                        var rotation = Quaternion.CreateFromYawPitchRoll((random.NextSingle() - 0.5f) * 0.2f, 0f, (random.NextSingle() - 0.5f) * 0.14f);
                        wall.Add(
                            new RoundBox(new(x, 0.10f + row * 0.185f, (random.NextSingle() - 0.5f) * 0.08f), new(0.27f, 0.11f, 0.20f), 0.10f, rotation),
                            MaterialId.Coat,
                            0.012f
                        );
                    }
                }

                return wall;
            },
            new PropPainter { Main = new Vector3(0.38f, 0.35f, 0.29f) }.At,
            2f
        )
        {
            // Grows by 0.19 a row, close to the sacks' 0.185: 0.76 m for four rows and 0.38 m for
            // two, with its foot at 0.
            Solids = [Prop.Box(new(0, rows * 0.095f, 0), new(2.2f, rows * 0.19f, 0.42f), SolidKind.Ground) with { Matter = Matter.Sacking }],
        };

    private static Prop MakeLampPost(Vector3 light, string name) =>
        new(
            name,
            new Bounds(new(-0.22f, -0.05f, -0.2f), new(0.22f, 4.9f, 1.7f)),
            0.026f,
            () =>
            {
                var post = new Sculpture();
                post.Add(new RoundCylinder(Vector3.Zero, new(0, 0.55f, 0), 0.115f, 0.03f), MaterialId.Steel, 0.03f);
                // The shaft starts inside the foot, and each piece of the arm begins where the one
                // before it ends, so the post has no gaps.
                post.Add(new RoundCone(new(0, 0.4f, 0), new(0, 4.3f, 0), 0.068f, 0.046f), MaterialId.Steel, 0.05f);
                post.Add(new RoundCone(new(0, 4.3f, 0), new(0, 4.68f, 0.42f), 0.044f, 0.040f), MaterialId.Steel, 0.05f);
                post.Add(new RoundCone(new(0, 4.68f, 0.42f), new(0, 4.76f, 1.05f), 0.040f, 0.036f), MaterialId.Steel, 0.05f);
                post.Add(new Ellipsoid(new(0, 4.72f, 1.25f), new(0.15f, 0.075f, 0.34f)), MaterialId.Steel, 0.03f);
                // Smaller than the housing and set 5 cm lower, so that the lens shows from below.
                post.Add(new Ellipsoid(new(0, 4.67f, 1.27f), new(0.11f, 0.065f, 0.26f)), MaterialId.HeadLamp, 0.005f);
                return post;
            },
            steel.At
        )
        {
            // Only the upright is solid, not the arm. A light of Vector3.Zero stands for a dead
            // lamp and adds no light at all; the shape stays the same.
            Solids = [Prop.Box(new(0, 2.2f, 0), new(0.2f, 4.4f, 0.2f))],
            Lights = light == Vector3.Zero ? [] : [new PlaceLight(lampHead, light, 3f, ShinesDown: true, Flickers: false)],
        };

    /// <summary>A heap of bricks and broken concrete.</summary>
    private static Prop MakeRubble(int seed) =>
        new(
            $"rubble-{seed}",
            new Bounds(new(-1.5f, -0.03f, -1.2f), new(1.5f, 0.55f, 1.2f)),
            0.024f,
            () =>
            {
                // The pieces all draw from this one sequence, so an added or moved draw changes
                // those after it. A lump of concrete takes one draw more than a brick, for its
                // size.
                var random = new Random(seed);
                var heap = new Sculpture { Displacement = p => (Noise.At(p * 30) - 0.5f) * 0.006f };
                // A core that fills the gaps between the pieces; its top is at -0.05 + 0.26 = 0.21
                // m.
                heap.Add(new Ellipsoid(new(0, -0.05f, 0), new(0.75f, 0.26f, 0.55f)), MaterialId.Rubber, 0.05f);
                for (int i = 0; i < 110; i++)
                {
                    // The square root spreads the pieces evenly over the area; without it they
                    // would crowd in the middle.
                    float angle = random.NextSingle() * MathF.Tau,
                        distance = MathF.Sqrt(random.NextSingle()) * 1.15f;
                    // A dome that falls with the square of the distance: at 0.5 a piece lies 0.15
                    // to 0.23 m high. From 1 outwards the product is zero or less, and the minimum
                    // of 0.03 keeps the piece on the ground.
                    float height = MathF.Max(0.03f, 0.27f * (1 - distance * distance) * (0.75f + random.NextSingle() * 0.4f));
                    var centre = new Vector3(MathF.Cos(angle) * distance, height, MathF.Sin(angle) * distance * 0.75f);
                    var rotation = Quaternion.CreateFromYawPitchRoll(random.NextSingle() * 6, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
                    bool isBrick = random.Next(3) > 0;
                    Vector3 size = isBrick ? new(0.115f, 0.036f, 0.056f) : new Vector3(0.16f, 0.06f, 0.12f) * (0.6f + random.NextSingle());
                    heap.Add(new RoundBox(centre, size, 0.012f, rotation), isBrick ? MaterialId.Polymer : MaterialId.Stone, 0.002f);
                }

                return heap;
            },
            stone.At,
            1.5f
        );
}
