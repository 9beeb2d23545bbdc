/*
 * Models a wrecked car as one sculpture and paints its surface point by point. Make adds the body
 * first, then cabin, wheels, trim and nose, and the order counts, since hollows are carved out of
 * what is already there and later parts are set into them. Dents displaces the whole surface,
 * strongest at the right front corner, where AddWheels also lets a tyre sink. The shape is static
 * and alike for all cars; only PaintAt depends on the colour given to an instance.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A crashed saloon car, front towards +Z, modelled like everything else and then dented.</summary>
public sealed class CarShapes(Vector3 paint)
{
    public static Bounds Bounds => new(new(-1.05f, -0.05f, -2.35f), new(1.05f, 1.55f, 2.35f));

    public static Sculpture Make()
    {
        var car = new Sculpture { Displacement = Dents };
        AddBody(car);
        AddCabin(car);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            AddWheels(car, side);
            AddTrim(car, side);
        }

        AddNose(car);
        return car;
    }

    public Paint PaintAt(SurfacePoint point)
    {
        // Rust is patchy and gathers low down. Where the noise is 0.5, a point at height 0.2 gets
        // 0.3, while one at height 1.0 gets -0.5, clamped to none. Full rust takes the gloss of
        // the paint from 0.72 down to 0.12.
        float rust = Math.Clamp(Noise.Fbm(point.Position * 2.6f) * 5 - 2.5f + (0.50f - point.Position.Y) * 1.0f, 0, 1);
        Vector3 coat = Vector3.Lerp(paint, new(0.30f, 0.17f, 0.10f), rust * 0.85f);
        return point.MaterialId switch
        {
            MaterialId.CarPaint => new Paint(coat, Gloss: 0.72f - rust * 0.6f, Weave: 0.2f, Wear: point.Convexity * 0.30f),
            MaterialId.Glass => new Paint(new(0.085f, 0.105f, 0.120f), Gloss: 0.95f, Wear: Noise.Ridge(Noise.Fbm(point.Position * 6), 14) * 0.25f),
            MaterialId.Chrome => new Paint(new(0.50f, 0.51f, 0.52f), Gloss: 0.9f),
            MaterialId.HeadLamp => new Paint(new(0.80f, 0.76f, 0.62f), Gloss: 0.9f),
            _ => new Paint(new(0.10f, 0.10f, 0.105f), Gloss: 0.15f),
        };
    }

    private static void AddBody(Sculpture car)
    {
        Box(car, new(0, 0.30f, 0), new(0.76f, 0.09f, 1.95f), 0.05f, MaterialId.Rubber);
        Box(car, new(0, 0.52f, 0), new(0.85f, 0.23f, 2.10f), 0.08f, MaterialId.CarPaint);
        Box(car, new(0, 0.735f, 1.40f), new(0.79f, 0.11f, 0.72f), 0.07f, MaterialId.CarPaint, pitch: 0.06f);
        Box(car, new(0, 0.77f, -1.66f), new(0.79f, 0.12f, 0.46f), 0.07f, MaterialId.CarPaint, pitch: -0.04f);
        Box(car, new(0, 0.70f, -0.15f), new(0.845f, 0.19f, 1.40f), 0.07f, MaterialId.CarPaint);
        car.Carve(new RoundBox(new(0, 0.86f, 0.76f), new(0.74f, 0.04f, 0.018f), 0.01f), MaterialId.Rubber, 0.01f);
    }

    /// <summary>Grille, lamps, bumpers and number plate.</summary>
    private static void AddNose(Sculpture car)
    {
        // The hollow goes in before the three bars, which stand inside it; carved afterwards, it
        // would cut them away.
        car.Carve(new RoundBox(new(0, 0.625f, 2.13f), new(0.41f, 0.070f, 0.09f), 0.02f), MaterialId.Rubber, 0.01f);
        for (int i = -1; i <= 1; i++)
        {
            Box(car, new(0, 0.625f + i * 0.045f, 2.085f), new(0.40f, 0.011f, 0.025f), 0.008f, MaterialId.Chrome);
        }

        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            car.Add(new RoundCylinder(new(0.62f * side, 0.635f, 2.0f), new(0.62f * side, 0.635f, 2.135f), 0.115f, 0.02f), MaterialId.Chrome, 0.01f);
            car.Add(new Ellipsoid(new(0.62f * side, 0.635f, 2.125f), new(0.090f, 0.090f, 0.045f)), MaterialId.HeadLamp, 0.002f);
        }

        Box(car, new(0, 0.42f, 2.15f), new(0.86f, 0.065f, 0.065f), 0.045f, MaterialId.Chrome, pitch: 0.05f);
        Box(car, new(0, 0.44f, -2.13f), new(0.84f, 0.065f, 0.060f), 0.045f, MaterialId.Chrome);
        Box(car, new(0.05f, 0.42f, 2.22f), new(0.24f, 0.055f, 0.010f), 0.005f, MaterialId.HeadLamp);
    }

    /// <summary>A block with all four sides cut at a slant, then hollowed by the windows.</summary>
    private static void AddCabin(Sculpture car)
    {
        // The block is upright here and reaches from z -1.50 to 0.80. Slanted leans its sides, and
        // the panes below are tilted to follow.
        var cabin = new RoundBox(new(0, 1.08f, -0.35f), new(0.70f, 0.33f, 1.15f), 0.10f);
        car.Add(new Slanted(cabin, FrontSlope: 0.92f, BackSlope: 0.62f, SideSlope: 0.30f), MaterialId.CarPaint, 0.05f);
        // Turned by 0.80 radians to lie nearly along the front slope of 0.92, whose angle is about
        // 0.74. A change of FrontSlope needs a new pitch here.
        car.Carve(new RoundBox(new(0, 1.14f, 0.62f), new(0.56f, 0.21f, 0.16f), 0.06f, Pitch(-0.80f)), MaterialId.Glass, 0.015f);
        car.Carve(new RoundBox(new(0, 1.14f, -1.30f), new(0.54f, 0.19f, 0.16f), 0.06f, Pitch(0.62f)), MaterialId.Glass, 0.015f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // Two side windows, from -0.28 to 0.44 and from -1.12 to -0.40, which leaves a pillar
            // 0.12 wide between them.
            foreach ((float z, float half) in ((float, float)[])[(0.08f, 0.36f), (-0.76f, 0.36f)])
            {
                // The angle whose tangent is the SideSlope of 0.30, so the panes lie flush with
                // the leaning sides. The sign of side tips each one inwards.
                var lean = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.29f * side);
                car.Carve(new RoundBox(new(0.705f * side, 1.115f, z), new(0.070f, 0.155f, half), 0.05f, lean), MaterialId.Glass, 0.012f);
            }
        }
    }

    private static void AddWheels(Sculpture car, float side)
    {
        foreach (float z in (ReadOnlySpan<float>)[1.32f, -1.34f])
        {
            // The arch must be carved before the tyre is added, because it takes out all the space
            // the tyre fills. Its radius of 0.385 leaves room around the tyre's 0.315.
            car.Carve(new RoundCylinder(new(0.56f * side, 0.36f, z), new(1.1f * side, 0.36f, z), 0.385f, 0.02f), MaterialId.Rubber, 0.03f);
            // Only the right front wheel is flat, at the corner where Dents is strongest. Its axle
            // at 0.27 puts the tyre's lowest point at -0.045, just within the floor of Bounds at
            // -0.05; the other wheels end at 0.005.
            bool isFlat = side > 0 && z > 0;
            float height = isFlat ? 0.27f : 0.32f;
            car.Add(new RoundCylinder(new(0.62f * side, height, z), new(0.83f * side, height, z), 0.315f, 0.05f), MaterialId.Rubber, 0.01f);
            // Sinks the rim 0.03 into the tyre's outer face at 0.83. The hub added next bulges
            // back out to that same face.
            car.Carve(new RoundCylinder(new(0.80f * side, height, z), new(0.9f * side, height, z), 0.205f, 0.02f), MaterialId.Chrome, 0.01f);
            car.Add(new Ellipsoid(new(0.80f * side, height, z), new(0.03f, 0.085f, 0.085f)), MaterialId.Chrome, 0.02f);
        }
    }

    private static void AddTrim(Sculpture car, float side)
    {
        Box(car, new(0.66f * side, 0.70f, -2.10f), new(0.13f, 0.065f, 0.04f), 0.03f, MaterialId.Rubber);
        car.Add(new RoundCone(new(0.74f * side, 0.92f, 0.56f), new(0.88f * side, 0.98f, 0.54f), 0.025f, 0.030f), MaterialId.Rubber, 0.02f);
        Box(car, new(0.92f * side, 1.0f, 0.53f), new(0.085f, 0.055f, 0.045f), 0.035f, MaterialId.Rubber);
        foreach (float z in (ReadOnlySpan<float>)[0.50f, -0.35f, -1.12f])
        {
            // Door seams: each groove starts outside the body and cuts about 0.025 into its side
            // at 0.85.
            car.Carve(new RoundBox(new(0.87f * side, 0.68f, z), new(0.045f, 0.26f, 0.012f), 0.005f), MaterialId.Rubber, 0.008f);
        }
    }

    /// <summary>The right front corner has hit something: the nearer to it, the deeper the creases.</summary>
    private static float Dents(Vector3 p)
    {
        // Full strength within about 0.19 of the corner, fading to nothing at about 1.44. At a
        // distance of 0.65 it is 1.15 - 0.52 = 0.63.
        float crash = Math.Clamp(1.15f - Vector3.Distance(p, new(0.75f, 0.80f, 1.85f)) / 1.25f, 0, 1);
        float crease = MathF.Abs(Noise.At(p * new Vector3(2.6f, 3f, 4.2f)) - 0.5f) * 2;
        // At full crash the first term runs from -0.005 where there is no crease to 0.08 in the
        // deepest. The second ignores the crash and ripples the whole car slightly.
        return (crease * 0.085f - 0.005f) * crash + (Noise.At(p * 2.6f) - 0.5f) * 0.012f;
    }

    private static void Box(Sculpture car, Vector3 centre, Vector3 halfSize, float rounding, MaterialId materialId, float pitch = 0) =>
        car.Add(new RoundBox(centre, halfSize, rounding, Pitch(pitch)), materialId, 0.025f);

    private static Quaternion Pitch(float angle) => Quaternion.CreateFromAxisAngle(Vector3.UnitX, angle);

    /// <summary>Leans the sides of a shape inwards with height. Slopes are metres per metre above the car's waist.</summary>
    private sealed record Slanted(Shape Inner, float FrontSlope, float BackSlope, float SideSlope) : Shape
    {
        /// <summary>
        /// Leans the shape by moving the tested point outwards instead of the shape inwards. At
        /// height 1.30 the lift is 0.5, so a point in front is tested 0.46 further ahead, and the
        /// cabin's front face, at 0.80 below, appears at 0.34.
        /// </summary>
        public override float Distance(Vector3 p)
        {
            float lift = MathF.Max(p.Y - 0.80f, 0);
            // Splits at -0.35, the middle of the cabin, so that front and back can lean by
            // different slopes. Another inner shape would need its own middle here.
            float z = p.Z + lift * (p.Z > -0.35f ? FrontSlope : -BackSlope);
            float x = p.X + lift * SideSlope * MathF.Sign(p.X);
            // Shifting the point distorts space, so the inner distance can exceed the true one.
            // Scaling it down offsets that and leaves the surface, where the distance is 0, in
            // place.
            return Inner.Distance(new Vector3(x, p.Y, z)) * 0.75f;
        }
    }
}
