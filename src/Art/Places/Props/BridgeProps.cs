using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>What belongs to the causeway and the water below it.</summary>
public static class BridgeProps
{
    private static readonly PropPainter iron = new(0.5f);

    /// <summary>A cast-iron post with a glass house on top.</summary>
    public static readonly Prop Lantern = MakeLantern("lantern", new Vector3(5.6f, 3.3f, 1.5f));
    public static readonly Prop DarkLantern = MakeLantern("dark-lantern", Vector3.Zero);

    /// <summary>A fishing boat, 7 metres, seen from the bridge.</summary>
    public static readonly Prop Boat = new(
        "boat",
        new Bounds(new(-1.7f, -0.8f, -4.1f), new(1.7f, 4.6f, 4.3f)),
        0.06f,
        () =>
        {
            var boat = new Sculpture { Displacement = p => (Noise.Fbm(p * 2f) - 0.5f) * 0.05f };
            boat.Add(new Ellipsoid(new(0, 0.35f, 0), new(1.45f, 1.0f, 4.0f)), MaterialId.CarPaint, 0.02f);
            boat.Carve(new RoundBox(new(0, 1.35f, 0), new(2f, 0.6f, 5f), 0.02f), MaterialId.Strap, 0.02f);
            boat.Carve(new Ellipsoid(new(0, 0.95f, -0.6f), new(1.15f, 0.55f, 2.9f)), MaterialId.Strap, 0.03f);
            boat.Add(new RoundBox(new(0, 1.25f, 1.1f), new(0.72f, 0.75f, 0.85f), 0.08f), MaterialId.CarPaint, 0.02f);
            boat.Carve(new RoundBox(new(0, 1.55f, 1.1f), new(0.9f, 0.2f, 0.55f), 0.04f), MaterialId.Glass, 0.01f);
            boat.Add(new RoundCone(new(0, 0.9f, -0.6f), new(0, 4.4f, -0.7f), 0.06f, 0.035f), MaterialId.Strap, 0.03f);
            boat.Add(new RoundCone(new(0, 1.6f, -0.65f), new(0, 3.3f, -3.4f), 0.045f, 0.03f), MaterialId.Strap, 0.03f);
            return boat;
        },
        new PropPainter(0.5f)
        {
            Main = new Vector3(0.20f, 0.30f, 0.34f),
            Lower = new Vector3(0.35f, 0.12f, 0.10f),
            LowerTop = 0.2f,
        }.At,
        0.8f
    );

    private static Prop MakeLantern(string name, Vector3 light) =>
        new(
            name,
            new Bounds(new(-0.3f, -0.02f, -0.3f), new(0.3f, 3.95f, 0.3f)),
            0.022f,
            () =>
            {
                var post = new Sculpture();
                post.Add(new RoundCylinder(Vector3.Zero, new(0, 0.22f, 0), 0.17f, 0.03f), MaterialId.Steel, 0.04f);
                post.Add(new RoundCylinder(new(0, 0.2f, 0), new(0, 0.75f, 0), 0.095f, 0.03f), MaterialId.Steel, 0.05f);
                post.Add(new RoundCone(new(0, 0.6f, 0), new(0, 3.1f, 0), 0.056f, 0.038f), MaterialId.Steel, 0.04f);
                post.Add(new Ellipsoid(new(0, 2.2f, 0), new(0.075f, 0.05f, 0.075f)), MaterialId.Steel, 0.02f);
                post.Add(new RoundCone(new(-0.22f, 2.95f, 0), new(0.22f, 2.95f, 0), 0.02f, 0.02f), MaterialId.Steel, 0.02f);
                post.Add(new RoundBox(new(0, 3.36f, 0), new(0.125f, 0.22f, 0.125f), 0.03f), MaterialId.HeadLamp, 0.005f);
                foreach ((float x, float z) in ((float, float)[])[(1f, 1f), (1f, -1f), (-1f, 1f), (-1f, -1f)])
                {
                    post.Add(new RoundCone(new(0.11f * x, 3.12f, 0.11f * z), new(0.145f * x, 3.6f, 0.145f * z), 0.016f, 0.016f), MaterialId.Steel, 0.006f);
                }

                post.Add(new RoundCone(new(0, 3.64f, 0), new(0, 3.86f, 0), 0.19f, 0.03f), MaterialId.Steel, 0.01f);
                return post;
            },
            iron.At,
            1.4f
        )
        {
            Solids = [Prop.Box(new(0, 1.5f, 0), new(0.2f, 3f, 0.2f))],
            Lights = light == Vector3.Zero ? [] : [new PlaceLight(new Vector3(0f, 3.36f, 0f), light, 2.6f, ShinesDown: false, Flickers: false)],
        };
}
