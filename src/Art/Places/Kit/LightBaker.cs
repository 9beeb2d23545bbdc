using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Bakes static lighting into the vertices by ray tracing: point lights with shadows, the moon's shadow, and ambient
/// occlusion.
/// </summary>
internal sealed class LightBaker(PlaceKit kit, RayTracer tracer, Vector3 toMoon)
{
    private const float RayBias = 0.035f;

    private static readonly Vector3[] hemisphere = HemisphereDirections(28);

    /// <summary>Cosine-weighted directions over the hemisphere, on a golden-angle spiral.</summary>
    private static Vector3[] HemisphereDirections(int count)
    {
        var directions = new Vector3[count];
        for (int i = 0; i < count; i++)
        {
            float share = (i + 0.5f) / count,
                angle = i * 2.399963f,
                flat = MathF.Sqrt(share);
            directions[i] = new Vector3(MathF.Cos(angle) * flat, MathF.Sqrt(1f - share), MathF.Sin(angle) * flat);
        }

        return directions;
    }

    /// <param name="done">Hears, on any thread, how many more vertices are finished.</param>
    public void Bake(MeshData mesh, Action<int>? done = null) => Parallel.For(0, (mesh.Vertices.Count + 255) / 256, block =>
        {
            Span<Vertex> vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
            for (int i = block * 256; i < Math.Min(vertices.Length, block * 256 + 256); i++)
            {
                ref Vertex vertex = ref vertices[i];
                Vector3 position = vertex.Position + vertex.Normal * RayBias;
                Vector3 light = DirectLightAt(position, vertex.Normal) / SurfaceMaterials.MaxLight;
                vertex.Paint = Byte4.Of(MathF.Sqrt(light.X), MathF.Sqrt(light.Y), MathF.Sqrt(light.Z), MoonAt(position, vertex.Normal));
                vertex.Tint = vertex.Tint with { W = (byte)(vertex.Tint.W * AmbientOcclusionAt(position, vertex.Normal)) };
            }

            done?.Invoke(Math.Min(256, vertices.Length - block * 256));
        });

    /// <summary>Same attenuation as the dynamic point lights, with a little wrap lighting.</summary>
    public Vector3 DirectLightAt(Vector3 position, Vector3 normal)
    {
        Vector3 light = Vector3.Zero;
        foreach (PlaceLight source in kit.Lights)
        {
            Vector3 direction = source.Position - position;
            float squared = direction.LengthSquared(),
                distance = MathF.Sqrt(squared);
            Vector3 color = source.Color / (0.6f + squared * 0.30f);
            if (source.Flickers || distance < 0.01f || MathF.Max(color.X, MathF.Max(color.Y, color.Z)) < 0.004f)
            {
                continue;
            }

            direction /= distance;
            float shade = source.ShinesDown ? SmoothStep(-0.15f, 0.45f, direction.Y) : 1f;
            float facing = 0.12f + 0.88f * MathF.Max(0f, Vector3.Dot(normal, direction));
            if (shade > 0f && !tracer.IsBlocked(position, direction, distance - 0.35f))
            {
                light += color * (shade * facing);
            }
        }

        return light;
    }

    private float MoonAt(Vector3 position, Vector3 normal)
    {
        if (Vector3.Dot(normal, toMoon) <= 0f)
        {
            return 0f;
        }

        float seen = 0f;
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(0.02f, 0.01f), (-0.02f, 0.015f), (0.005f, -0.02f), (0f, 0.03f)])
        {
            seen += tracer.IsBlocked(position, Vector3.Normalize(toMoon + new Vector3(x, y, -x)), 90f) ? 0f : 0.25f;
        }

        return seen;
    }

    /// <summary>Walls far away still send some light back.</summary>
    private float AmbientOcclusionAt(Vector3 position, Vector3 normal)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(MathF.Abs(normal.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, normal));
        Vector3 other = Vector3.Cross(normal, side);
        float open = 0f;
        foreach (Vector3 direction in hemisphere)
        {
            TraceHit hit = tracer.Trace(position, side * direction.X + normal * direction.Y + other * direction.Z, 14f);
            open += hit.Triangle < 0 ? 1f : 0.5f * MathF.Min(1f, hit.Distance / 5f);
        }

        return open / hemisphere.Length;
    }

    private static float SmoothStep(float from, float to, float value)
    {
        float share = Math.Clamp((value - from) / (to - from), 0f, 1f);
        return share * share * (3f - 2f * share);
    }
}
