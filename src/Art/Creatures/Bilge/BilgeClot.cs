/*
 * Sculpts and colours a small flying clot. Build joins an ellipsoid core, eleven blunt lobes and
 * three tapering tails into one Sculpture, and SurfaceNets turns that into a mesh, calling Paint
 * for the colour of its surface points.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>A mouthful of black water that holds together for as long as it flies, and shines where it is thin.</summary>
public static class BilgeClot
{
    public const float Radius = 0.21f;

    public static Mesh Mesh { get; } = new("bilge-clot", Build);

    public static Material Material { get; } = Patterns.Painted(3f).With("flash", new Color(0.95f, 0.42f, 0.06f, 0.34f));

    private static MeshData Build()
    {
        var clot = new Sculpture { Displacement = p => (Noise.At(p * 22) - 0.5f) * 0.030f };
        clot.Add(new Ellipsoid(new(0, 0, 0.02f), new(0.125f, 0.112f, 0.140f)), MaterialId.Gore);
        // Steps of 2.4 radians, close to the golden angle, spread the lobes without rows. Height
        // runs from 0.909 at i = 0 to -0.909 at i = 10, so the square root stays real.
        for (int i = 0; i < 11; i++)
        {
            float angle = i * 2.4f,
                height = 1 - (i + 0.5f) / 5.5f,
                aside = MathF.Sqrt(1 - height * height);
            Vector3 direction = new(MathF.Cos(angle) * aside, height, MathF.Sin(angle) * aside);
            clot.Add(
                new RoundCone(direction * 0.080f, direction * (0.105f + i % 4 * 0.012f), 0.050f, 0.036f),
                i % 3 == 0 ? MaterialId.Skin : MaterialId.Gore,
                0.045f
            );
        }

        // What hangs behind it.
        foreach ((float x, float y, float length) in ((float, float, float)[])[(0.02f, 0.03f, 0.10f), (-0.05f, -0.01f, 0.07f), (0.05f, -0.04f, 0.05f)])
        {
            // The longest tail ends at z = -0.22 with a tip radius of 0.010, only 0.02 inside the
            // bounds below; longer tails need larger bounds.
            clot.Add(new RoundCone(new(x, y, -0.08f), new(x * 1.4f, y * 1.4f, -0.12f - length), 0.042f, 0.010f), MaterialId.Gore, 0.030f);
        }

        return SurfaceNets.Build(clot, new Bounds(new(-0.25f), new(0.25f)), 0.0095f, Paint).Mirrored();
    }

    private static Paint Paint(SurfacePoint point)
    {
        // With middling noise, thin is 0 at 0.115 from the centre and 1 at about 0.178, so lobe
        // tips turn amber.
        float thin = Math.Clamp((point.Position.Length() - 0.115f) * 16 + (Noise.Fbm(point.Position * 14) - 0.5f), 0, 1);
        Vector3 water = Vector3.Lerp(new(0.075f, 0.045f, 0.025f), new(0.86f, 0.40f, 0.07f), thin);
        return new Paint(point.MaterialId == MaterialId.Skin ? Vector3.Lerp(water, new(0.70f, 0.60f, 0.34f), 0.6f) : water, Gloss: 0.95f);
    }
}
