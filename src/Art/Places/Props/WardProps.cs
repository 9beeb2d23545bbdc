/*
 * Sculpts hospital furniture from rounded primitives: a bed in two states, a drip stand and a
 * wheelchair. Each prop pairs a function that fills a new Sculpture with a painter, bounds and a
 * few plain box solids. MakeBed serves both beds and branches on isSlept, while Ring builds the
 * wheelchair's wheels from short rods. Measures are in metres with the floor at y 0; RoundBox
 * takes half sizes and Prop.Box full ones, so numbers cannot be carried from one to the other
 * unchanged.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>What stands in a hospital.</summary>
public static class WardProps
{
    /// <summary>
    /// Must stay above the props: static fields are set in written order, and the beds and the drip
    /// bind linen.At while they are being made.
    /// </summary>
    private static readonly PropPainter linen = new(0.25f) { Main = new Vector3(0.64f, 0.65f, 0.60f) };

    /// <summary>An iron bed, 2 metres long, its head at -z.</summary>
    public static readonly Prop Bed = MakeBed("bed", isSlept: false);
    public static readonly Prop SleptBed = MakeBed("slept-bed", isSlept: true);

    public static readonly Prop Drip = new(
        "drip",
        new Bounds(new(-0.4f, -0.02f, -0.4f), new(0.4f, 2.0f, 0.4f)),
        0.018f,
        () =>
        {
            var stand = new Sculpture();
            stand.Add(new RoundCone(new(0, 0.08f, 0), new(0, 1.9f, 0), 0.016f, 0.014f), MaterialId.Chrome, 0.02f);
            // Four feet a quarter turn apart, the first towards +z and the second towards +x. They
            // slope from 0.10 at the post down to 0.05 at their tips.
            for (int i = 0; i < 4; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.PI / 2f);
                stand.Add(new RoundCone(new(0, 0.10f, 0), new(sin * 0.28f, 0.05f, cos * 0.28f), 0.018f, 0.018f), MaterialId.Chrome, 0.02f);
            }

            stand.Add(new RoundCone(new(-0.14f, 1.88f, 0), new(0.14f, 1.88f, 0), 0.013f, 0.013f), MaterialId.Chrome, 0.01f);
            stand.Add(new RoundBox(new(0.13f, 1.62f, 0), new(0.065f, 0.13f, 0.025f), 0.025f), MaterialId.Badge, 0.02f);
            // The tube starts at 1.5, just inside the bag, whose lower edge is at 1.62 - 0.13 =
            // 1.49, so the two join.
            stand.Add(new RoundCone(new(0.13f, 1.5f, 0), new(0.2f, 0.9f, 0.1f), 0.010f, 0.010f), MaterialId.Rubber, 0.01f);
            return stand;
        },
        linen.At,
        2f
    )
    {
        // The low box is 0.56 wide to take in feet that reach 0.28 to either side; the post gets a
        // thin box of its own, so the space above the feet stays free.
        Solids = [Prop.Box(new(0f, 0.07f, 0f), new(0.56f, 0.14f, 0.56f)), Prop.Box(new(0f, 0.95f, 0f), new(0.08f, 1.9f, 0.08f))],
    };

    public static readonly Prop Wheelchair = new(
        "wheelchair",
        new Bounds(new(-0.45f, -0.02f, -0.6f), new(0.45f, 1.1f, 0.7f)),
        0.018f,
        () =>
        {
            var chair = new Sculpture();
            chair.Add(new RoundBox(new(0, 0.50f, 0.02f), new(0.21f, 0.025f, 0.21f), 0.02f), MaterialId.Coat, 0.01f);
            chair.Add(new RoundBox(new(0, 0.74f, -0.21f), new(0.21f, 0.20f, 0.02f), 0.02f), MaterialId.Coat, 0.01f);
            foreach (float side in (ReadOnlySpan<float>)[1f, -1f])
            {
                float x = 0.25f * side;
                // The large wheel stands outside the frame at x 0.285. Its centre less its radius,
                // 0.30 - 0.29, gives 0.01, the same as 0.09 - 0.08 for the small one, so both rest
                // at one level.
                Ring(chair, new Vector3(x * 1.14f, 0.30f, -0.06f), 0.29f, 0.014f);
                Ring(chair, new Vector3(x, 0.09f, 0.42f), 0.08f, 0.016f);
                chair.Add(new RoundCone(new(x, 0.48f, 0.25f), new(x, 0.12f, 0.42f), 0.013f, 0.013f), MaterialId.Chrome, 0.01f);
                chair.Add(new RoundCone(new(x, 0.48f, -0.22f), new(x, 0.98f, -0.24f), 0.013f, 0.013f), MaterialId.Chrome, 0.01f);
                chair.Add(new RoundCone(new(x, 0.98f, -0.24f), new(x, 1.0f, -0.38f), 0.016f, 0.016f), MaterialId.Rubber, 0.01f);
                chair.Add(new RoundCone(new(x, 0.70f, -0.22f), new(x, 0.70f, 0.18f), 0.018f, 0.018f), MaterialId.Rubber, 0.01f);
                chair.Add(new RoundCone(new(x, 0.48f, -0.22f), new(x, 0.48f, 0.25f), 0.013f, 0.013f), MaterialId.Chrome, 0.01f);
                chair.Add(new RoundCone(new(x, 0.30f, -0.06f), new(x, 0.48f, -0.06f), 0.013f, 0.013f), MaterialId.Chrome, 0.01f);
                // Each footrest covers 0.08 to 0.22 from the middle, which leaves a gap of 0.16
                // between the two.
                chair.Add(new RoundBox(new(x * 0.6f, 0.10f, 0.56f), new(0.07f, 0.012f, 0.09f), 0.01f), MaterialId.Rubber, 0.01f);
            }

            return chair;
        },
        new PropPainter(0.3f) { Main = new Vector3(0.16f, 0.20f, 0.22f) }.At,
        2f
    )
    {
        // A tall box for seat and back and a half-high one for the legs. They overlap slightly, at
        // z 0.23 to 0.24, so no slit opens between them.
        Solids = [Prop.Box(new(0f, 0.5f, -0.07f), new(0.64f, 1f, 0.62f)), Prop.Box(new(0f, 0.25f, 0.42f), new(0.6f, 0.5f, 0.38f))],
    };

    private static Prop MakeBed(string name, bool isSlept) =>
        new(
            name,
            new Bounds(new(-0.62f, -0.02f, -1.15f), new(0.62f, 1.2f, 1.15f)),
            0.022f,
            () =>
            {
                // Roughens what lies between 0.5 and 0.85 high, chiefly mattress, pillow and
                // covers, and leaves the steel base and the end rails smooth. Taking off 0.5 lets
                // the shift go both ways: a noise value of 0.7 gives 0.2 * 0.045 = 0.009.
                var bed = new Sculpture { Displacement = p => p.Y is > 0.5f and < 0.85f ? (Noise.Fbm(p * new Vector3(6f, 3f, 5f)) - 0.5f) * 0.045f : 0f };
                foreach (float end in (ReadOnlySpan<float>)[1f, -1f])
                {
                    // The head end, at -z, is 0.2 higher than the foot.
                    float high = end < 0f ? 1.08f : 0.88f,
                        z = 1.04f * end;
                    foreach (float side in (ReadOnlySpan<float>)[1f, -1f])
                    {
                        bed.Add(new RoundCone(new(0.46f * side, 0.04f, z), new(0.46f * side, high, z), 0.022f, 0.022f), MaterialId.Chrome, 0.02f);
                    }

                    bed.Add(new RoundCone(new(-0.46f, high, z), new(0.46f, high, z), 0.022f, 0.022f), MaterialId.Chrome, 0.03f);
                    // Five bars from x -0.30 to 0.30. They start at 0.5, the top of the steel
                    // base, and end in the rail.
                    for (int i = -2; i <= 2; i++)
                    {
                        bed.Add(new RoundCone(new(i * 0.15f, 0.5f, z), new(i * 0.15f, high, z), 0.012f, 0.012f), MaterialId.Chrome, 0.01f);
                    }
                }

                bed.Add(new RoundBox(new(0, 0.47f, 0), new(0.46f, 0.03f, 1.04f), 0.02f), MaterialId.Steel, 0.01f);
                bed.Add(new RoundBox(new(0, 0.58f, 0), new(0.45f, 0.10f, 0.99f), 0.08f), isSlept ? MaterialId.Gore : MaterialId.Coat, 0.02f);
                bed.Add(new RoundBox(new(0.02f, 0.71f, -0.76f), new(0.27f, 0.07f, 0.17f), 0.07f), MaterialId.Coat, 0.03f);
                if (isSlept)
                {
                    // Three ellipsoids form a lying figure: the head on the pillow, then the
                    // trunk, then the legs, which overlap the trunk from z 0 to 0.27 and end at
                    // 1.0, short of the foot rail.
                    bed.Add(new Ellipsoid(new(0.02f, 0.76f, -0.72f), new(0.11f, 0.12f, 0.13f)), MaterialId.Coat, 0.08f);
                    bed.Add(new Ellipsoid(new(0, 0.68f, -0.15f), new(0.24f, 0.17f, 0.42f)), MaterialId.Gore, 0.12f);
                    bed.Add(new Ellipsoid(new(0, 0.66f, 0.5f), new(0.17f, 0.11f, 0.5f)), MaterialId.Coat, 0.12f);
                }
                else
                {
                    // With nobody in the bed, a flat box turned askew, its angles in radians,
                    // serves as a thrown-back cover.
                    bed.Add(
                        new RoundBox(new(0.13f, 0.62f, 0.45f), new(0.32f, 0.07f, 0.42f), 0.06f, Quaternion.CreateFromYawPitchRoll(0.3f, 0.1f, -0.1f)),
                        MaterialId.Gore,
                        0.08f
                    );
                }

                return bed;
            },
            linen.At,
            2.2f
        )
        {
            // The second box raises the head end to 1.1, above the 0.8 of the bed itself.
            Solids = [Prop.Box(new(0, 0.4f, 0), new(1f, 0.8f, 2.12f)), Prop.Box(new(0, 0.55f, -1.04f), new(0.96f, 1.1f, 0.05f))],
        };

    /// <summary>
    /// The ring stands upright in the y-z plane, since x is left at the centre's value; thick is
    /// the radius of the rod, not its diameter.
    /// </summary>
    private static void Ring(Sculpture chair, Vector3 centre, float radius, float thick)
    {
        // With 14 straight pieces the middle of each lies radius * (1 - cos(pi / 14)) inside the
        // true circle, about 7 millimetres on the large wheel.
        const int pieces = 14;
        for (int i = 0; i < pieces; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / pieces);
            (float nextSin, float nextCos) = MathF.SinCos((i + 1) * MathF.Tau / pieces);
            // Each piece ends at the angle where the next begins, and the last ends at a full
            // turn, so the ring closes.
            chair.Add(
                new RoundCone(centre + new Vector3(0, cos, sin) * radius, centre + new Vector3(0, nextCos, nextSin) * radius, thick, thick),
                MaterialId.Rubber,
                0.004f
            );
        }
    }
}
