using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Ambulances and lorries: a cab in front, a body behind.</summary>
public static class Vans
{
    private static readonly Solid[] solids = [Prop.Box(new(0, 1.25f, -0.5f), new(1.95f, 2.3f, 4f)), Prop.Box(new(0, 0.8f, 2.2f), new(1.8f, 1.4f, 1.4f))];

    public static readonly Prop Ambulance = new(
        "ambulance",
        Room,
        0.036f,
        () => Make(isOpen: false),
        new PropPainter(0.15f)
        {
            Main = new Vector3(0.74f, 0.76f, 0.74f),
            Stripe = new Vector3(0.62f, 0.10f, 0.08f),
            StripeAt = (1.02f, 1.24f),
        }.At,
        0.8f
    )
    {
        Solids = solids,
        Lights = [new PlaceLight(new Vector3(0f, 2.75f, 0.95f), new Vector3(0.5f, 1.1f, 4.2f), 1.6f, ShinesDown: false, Flickers: true)],
    };

    public static readonly Prop OpenAmbulance = new(
        "open-ambulance",
        Room,
        0.036f,
        () => Make(isOpen: true),
        new PropPainter(0.3f)
        {
            Main = new Vector3(0.70f, 0.72f, 0.68f),
            Stripe = new Vector3(0.62f, 0.10f, 0.08f),
            StripeAt = (1.02f, 1.24f),
        }.At,
        0.8f
    )
    {
        Solids = solids,
        Lights = [new PlaceLight(new Vector3(0f, 1.9f, -2.7f), new Vector3(2.4f, 2.2f, 1.7f), 0f, ShinesDown: false, Flickers: false)],
    };

    public static readonly Prop Lorry = new(
        "lorry",
        Room,
        0.036f,
        () => Make(isOpen: false, isLorry: true),
        new PropPainter(0.55f)
        {
            Main = new Vector3(0.23f, 0.27f, 0.20f),
            Stripe = new Vector3(0.50f, 0.50f, 0.44f),
            StripeAt = (2.02f, 2.10f),
        }.At,
        0.8f
    )
    {
        Solids = solids,
    };

    private static Bounds Room => new(new(-1.25f, -0.05f, -2.75f), new(1.25f, 2.95f, 3.1f));

    private static Sculpture Make(bool isOpen, bool isLorry = false)
    {
        var van = new Sculpture { Displacement = p => (Noise.Fbm(p * 2.2f) - 0.5f) * 0.035f };
        if (isLorry)
        {
            AddTilt(van);
        }
        else
        {
            Box(van, new(0, 1.45f, -0.75f), new(1.02f, 1.02f, 1.85f), 0.10f, MaterialId.CarPaint);
        }

        Box(van, new(0, 1.35f, 1.45f), new(0.93f, 0.72f, 0.62f), 0.16f, MaterialId.CarPaint);
        Box(van, new(0, 0.86f, 2.25f), new(0.90f, 0.36f, 0.65f), 0.13f, MaterialId.CarPaint);
        Box(van, new(0, 0.45f, 0.1f), new(0.88f, 0.10f, 2.65f), 0.05f, MaterialId.Rubber);
        van.Carve(
            new RoundBox(new(0, 1.62f, 2.1f), new(0.78f, 0.24f, 0.10f), 0.05f, Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.30f)),
            MaterialId.Glass,
            0.015f
        );
        Box(van, new(0, 1.62f, 2.04f), new(0.03f, 0.30f, 0.05f), 0.02f, MaterialId.CarPaint);
        foreach (float side in (ReadOnlySpan<float>)[1f, -1f])
        {
            van.Carve(new RoundBox(new(0.96f * side, 1.60f, 1.50f), new(0.06f, 0.27f, 0.36f), 0.05f), MaterialId.Glass, 0.012f);
            van.Carve(new RoundBox(new(1.04f * side, 1.80f, -0.5f), new(0.05f, 0.22f, 0.42f), 0.05f), MaterialId.Glass, 0.012f);
            foreach (float z in (ReadOnlySpan<float>)[2.05f, -1.5f])
            {
                van.Carve(new RoundCylinder(new(0.62f * side, 0.42f, z), new(1.2f * side, 0.42f, z), 0.47f, 0.02f), MaterialId.Rubber, 0.03f);
                van.Add(new RoundCylinder(new(0.70f * side, 0.38f, z), new(0.96f * side, 0.38f, z), 0.38f, 0.06f), MaterialId.Rubber, 0.01f);
                van.Add(new RoundCylinder(new(0.88f * side, 0.38f, z), new(0.965f * side, 0.38f, z), 0.18f, 0.02f), MaterialId.Chrome, 0.004f);
            }

            van.Add(new Ellipsoid(new(0.64f * side, 0.92f, 2.89f), new(0.13f, 0.13f, 0.05f)), MaterialId.HeadLamp, 0.002f);
        }

        Box(van, new(0, 0.52f, 2.90f), new(0.95f, 0.09f, 0.07f), 0.05f, MaterialId.Chrome);
        van.Carve(new RoundBox(new(0, 0.90f, 2.92f), new(0.40f, 0.16f, 0.06f), 0.02f), MaterialId.Rubber, 0.01f);
        for (int i = -3; i <= 3; i++)
        {
            van.Add(new RoundBox(new(i * 0.11f, 0.90f, 2.885f), new(0.018f, 0.16f, 0.02f), 0.01f), MaterialId.Chrome, 0.004f);
        }

        if (!isLorry)
        {
            Box(van, new(0, 2.54f, 0.95f), new(0.36f, 0.08f, 0.11f), 0.05f, MaterialId.Chrome);
        }

        if (isOpen)
        {
            van.Carve(new RoundBox(new(0, 1.45f, -1.5f), new(0.86f, 0.86f, 1.6f), 0.05f), MaterialId.Stone, 0.01f);
            foreach (float side in (ReadOnlySpan<float>)[1f, -1f])
            {
                var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.35f * side);
                Box(van, new(1.08f * side, 1.45f, -2.62f), new(0.12f, 0.84f, 0.05f), 0.03f, MaterialId.CarPaint);
                van.Add(new RoundBox(new(1.12f * side, 1.45f, -2.66f), new(0.05f, 0.8f, 0.05f), 0.02f, rotation), MaterialId.CarPaint, 0.01f);
            }
        }

        return van;
    }

    /// <summary>Planks around the bed, and canvas over hoops.</summary>
    private static void AddTilt(Sculpture van)
    {
        Box(van, new(0, 0.82f, -0.85f), new(1.04f, 0.32f, 1.85f), 0.03f, MaterialId.CarPaint);
        Box(van, new(0, 1.65f, -0.85f), new(1.0f, 0.72f, 1.80f), 0.28f, MaterialId.Coat);
        for (int i = -2; i <= 2; i++)
        {
            Box(van, new(0, 1.66f, -0.85f + i * 0.86f), new(1.03f, 0.745f, 0.035f), 0.28f, MaterialId.Coat);
        }

        for (int i = 0; i < 2; i++)
        {
            van.Carve(new RoundBox(new(0, 0.72f + i * 0.2f, -0.85f), new(1.1f, 0.012f, 1.9f), 0.005f), MaterialId.Rubber, 0.01f);
        }
    }

    private static void Box(Sculpture van, Vector3 centre, Vector3 half, float rounding, MaterialId materialId) =>
        van.Add(new RoundBox(centre, half, rounding), materialId, 0.03f);
}
