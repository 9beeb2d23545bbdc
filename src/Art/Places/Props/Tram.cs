using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A tram car of the harbour line, 8.6 metres long. The middle of its right side was torn open.</summary>
public static class Tram
{
    public const float Width = 2.3f;

    public static readonly Prop Car = new(
        "tram",
        new Bounds(new(-1.3f, -0.05f, -4.55f), new(1.3f, 3.35f, 4.55f)),
        0.05f,
        Make,
        new PropPainter(0.35f)
        {
            Main = new Vector3(0.66f, 0.60f, 0.46f),
            Lower = new Vector3(0.16f, 0.27f, 0.25f),
            LowerTop = 0.98f,
            Stripe = new Vector3(0.50f, 0.36f, 0.12f),
            StripeAt = (0.98f, 1.06f),
        }.At,
        0.8f
    )
    {
        Solids = [Prop.Box(new(0, 1.5f, 0), new(Width, 3f, 8.5f))],
    };

    internal static Sculpture Make()
    {
        var car = new Sculpture { Displacement = p => (Noise.Fbm(p * 1.7f) - 0.5f) * 0.06f };
        Box(car, new(0, 0.95f, 0), new(1.15f, 0.62f, 4.25f), 0.18f, MaterialId.CarPaint);
        Box(car, new(0, 2.05f, 0), new(1.13f, 0.75f, 4.15f), 0.22f, MaterialId.CarPaint);
        Box(car, new(0, 2.86f, 0), new(1.08f, 0.20f, 4.30f), 0.19f, MaterialId.CarPaint);
        Box(car, new(0, 3.08f, 0), new(0.55f, 0.12f, 3.3f), 0.10f, MaterialId.CarPaint);
        foreach (float side in (ReadOnlySpan<float>)[1f, -1f])
        {
            for (int i = -3; i <= 3; i++)
            {
                bool isTorn = side > 0f && i is >= -1 and <= 0;
                if (!isTorn)
                {
                    car.Carve(new RoundBox(new(1.16f * side, 1.86f, i * 1.13f), new(0.07f, 0.46f, 0.44f), 0.06f), MaterialId.Glass, 0.015f);
                }
            }

            Box(car, new(1.15f * side, 1.30f, 0), new(0.03f, 0.025f, 4.1f), 0.015f, MaterialId.Chrome);
            foreach (float z in (ReadOnlySpan<float>)[-2.5f, -1.5f, 1.5f, 2.5f])
            {
                car.Add(new RoundCylinder(new(0.72f * side, 0.33f, z), new(0.86f * side, 0.33f, z), 0.33f, 0.03f), MaterialId.Steel, 0.02f);
            }
        }

        car.Carve(new RoundBox(new(0.75f, 1.72f, -0.56f), new(0.85f, 0.80f, 1.02f), 0.08f), MaterialId.Rubber, 0.03f);
        AddEnds(car);
        return car;
    }

    private static void AddEnds(Sculpture car)
    {
        foreach (float end in (ReadOnlySpan<float>)[1f, -1f])
        {
            foreach (float x in (ReadOnlySpan<float>)[-0.66f, 0f, 0.66f])
            {
                car.Carve(new RoundBox(new(x, 1.95f, 4.2f * end), new(0.28f, 0.44f, 0.10f), 0.05f), MaterialId.Glass, 0.015f);
            }

            car.Add(new RoundCylinder(new(0, 1.18f, 4.2f * end), new(0, 1.18f, 4.33f * end), 0.16f, 0.02f), MaterialId.Chrome, 0.01f);
            car.Add(new Ellipsoid(new(0, 1.18f, 4.32f * end), new(0.125f, 0.125f, 0.05f)), MaterialId.HeadLamp, 0.002f);
            Box(car, new(0, 0.55f, 4.32f * end), new(0.95f, 0.10f, 0.10f), 0.05f, MaterialId.Steel);
            Box(car, new(0, 2.72f, 4.22f * end), new(0.62f, 0.13f, 0.06f), 0.02f, MaterialId.Rubber);
        }
    }

    private static void Box(Sculpture car, Vector3 centre, Vector3 half, float rounding, MaterialId materialId) =>
        car.Add(new RoundBox(centre, half, rounding), materialId, 0.03f);
}
