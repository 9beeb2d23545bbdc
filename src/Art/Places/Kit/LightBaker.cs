using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Bakes static lighting into the vertices by ray tracing: point lights with shadows, the moon's shadow, and ambient
/// occlusion.
/// </summary>
internal sealed class LightBaker(PlaceKit kit, RayTracer tracer, PlacePlan plan)
{
    internal const float RayBias = 0.035f;

    /// <summary>Half the moon's width, as a slope: much wider than it is, for soft edges.</summary>
    private const float MoonRadius = 0.08f;

    /// <summary>
    /// What the moon's shadow of a thing near by takes of the lamps' and of the sky's light, and how much of the sky's colour the rest
    /// takes on. Without it, a shadow on snow would be a stain in the lamps' colour. Figures' shadows do the same in the shaders.
    /// </summary>
    private const float LampsShaded = 0.65f,
        SkyShaded = 0.30f,
        SkyColored = 0.4f;

    /// <summary>Metres.</summary>
    private const float LowThing = 0.1f;

    /// <summary>Metres to what is near, and to what only shades.</summary>
    private const float NearThing = 6f,
        FarThing = 14f;

    private static readonly Vector3[] hemisphere = HemisphereDirections(28);

    private static readonly Vector2[] moonDisc =
    [
        .. Enumerable.Range(0, 8).Select(i => MoonRadius * MathF.Sqrt((i + 0.5f) / 8f) * new Vector2(MathF.Cos(i * 2.399963f), MathF.Sin(i * 2.399963f))),
    ];

    private readonly Vector3 toMoon = plan.ToMoon,
        acrossMoon = Vector3.Normalize(Vector3.Cross(plan.ToMoon, MathF.Abs(plan.ToMoon.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY)),
        moonColor = plan.MoonColor.Rgb,
        skyColor = plan.MakeAtmosphere().SkyLight.Rgb;

    /// <summary>Cosine-weighted directions over the hemisphere, on a golden-angle spiral.</summary>
    internal static Vector3[] HemisphereDirections(int count)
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
                Vector3 position = OnTop(vertex.Position + vertex.Normal * RayBias, vertex.Normal);
                Vector3 light = DirectLightAt(position, vertex.Normal);
                float open = AmbientOcclusionAt(position, vertex.Normal);
                (float moon, float shade) = MoonAt(position, vertex.Normal);
                shade *= SmoothStep(0.45f, 0.75f, open); // indoors and in lanes there is no moonlight that a thing could stand in
                light = InShade(light, skyColor * open, moonColor * MathF.Max(0f, Vector3.Dot(vertex.Normal, toMoon)), moon, shade) / SurfaceMaterials.MaxLight;
                vertex.Paint = Byte4.Of(MathF.Sqrt(light.X), MathF.Sqrt(light.Y), MathF.Sqrt(light.Z), moon);
                vertex.Tint = vertex.Tint with { W = (byte)(vertex.Tint.W * open * (1f - SkyShaded * shade)) };
            }

            done?.Invoke(Math.Min(256, vertices.Length - block * 256));
        });

    /// <summary>The lamps' light where something near by hides the moon. It makes up for the colour that is missing with the moonlight.</summary>
    private Vector3 InShade(Vector3 lamps, Vector3 sky, Vector3 moonlight, float seen, float shade)
    {
        if (shade <= 0f)
        {
            return lamps;
        }

        Vector3 rest = sky * (1f - SkyShaded * shade) + moonlight * seen,
            all = lamps + sky + moonlight * MathF.Min(1f, seen + shade);
        float left = CastShadows.Luminance(lamps * (1f - LampsShaded * shade) + rest);
        Vector3 color = Vector3.Lerp(all / CastShadows.Luminance(all), skyColor / CastShadows.Luminance(skyColor), SkyColored * shade);
        return Vector3.Max(Vector3.Zero, color * left - rest);
    }

    /// <summary>
    /// Above the boards, hoses and kerbs that lie on a spot of the ground: vertices are a metre apart, and one that is buried would darken all
    /// the ground around it.
    /// </summary>
    private Vector3 OnTop(Vector3 position, Vector3 normal)
    {
        const float Level = 0.9f,
            Past = 0.004f;
        float left = normal.Y > Level ? LowThing : 0f;
        while (left > 0f && tracer.Trace(position, normal, left) is { Triangle: >= 0 } face)
        {
            position += normal * (face.Distance + Past);
            left -= face.Distance + Past;
        }

        return position;
    }

    /// <summary>What a lamp gives to a face if nothing is in its way: the same attenuation as of dynamic point lights, with a little wrap lighting.</summary>
    internal static Vector3 LightOf(in PlaceLight source, Vector3 position, Vector3 normal)
    {
        Vector3 direction = source.Position - position;
        float squared = direction.LengthSquared(),
            distance = MathF.Sqrt(squared);
        Vector3 color = source.Color / (0.6f + squared * 0.30f);
        if (distance < 0.01f || MathF.Max(color.X, MathF.Max(color.Y, color.Z)) < 0.004f)
        {
            return Vector3.Zero;
        }

        direction /= distance;
        float shade = source.ShinesDown ? SmoothStep(-0.15f, 0.45f, direction.Y) : 1f;
        return color * (shade * (0.12f + 0.88f * MathF.Max(0f, Vector3.Dot(normal, direction))));
    }

    /// <summary>The same if something is in its way, but not so near.</summary>
    internal Vector3 LightBeyond(float near, in PlaceLight source, Vector3 position, Vector3 normal)
    {
        Vector3 light = LightOf(source, position, normal),
            offset = source.Position - position;
        float distance = offset.Length(),
            rest = distance - near - 0.35f;
        return light != Vector3.Zero && rest > 0f && tracer.IsBlocked(position + offset * (near / distance), offset / distance, rest) ? Vector3.Zero : light;
    }

    /// <summary>The share of the moon that nothing hides but what is near.</summary>
    internal float MoonBeyond(float near, Vector3 position)
    {
        float seen = 0f;
        foreach (Vector2 place in moonDisc)
        {
            Vector3 ray = TowardsMoon(place);
            seen += tracer.IsBlocked(position + ray * near, ray, 90f) ? 0f : 1f;
        }

        return seen / moonDisc.Length;
    }

    private Vector3 TowardsMoon(Vector2 place) => Vector3.Normalize(toMoon + acrossMoon * place.X + Vector3.Cross(toMoon, acrossMoon) * place.Y);

    private Vector3 DirectLightAt(Vector3 position, Vector3 normal)
    {
        Vector3 light = Vector3.Zero;
        foreach (PlaceLight source in kit.Lights)
        {
            Vector3 own = source.Flickers ? Vector3.Zero : LightOf(source, position, normal),
                offset = source.Position - position;
            float distance = offset.Length();
            if (own != Vector3.Zero && !tracer.IsBlocked(position, offset / distance, distance - 0.35f))
            {
                light += own;
            }
        }

        return light;
    }

    /// <summary>The share of the moon that is seen, and the share that something near by hides.</summary>
    private (float Seen, float Shade) MoonAt(Vector3 position, Vector3 normal)
    {
        float facing = Vector3.Dot(normal, toMoon);
        if (facing <= 0f)
        {
            return (0f, 0f);
        }

        float seen = 0f,
            shade = 0f;
        foreach (Vector2 place in moonDisc)
        {
            TraceHit hit = tracer.Trace(position, TowardsMoon(place), 90f);
            seen += hit.Triangle < 0 ? 1f : 0f;
            shade += hit.Triangle < 0 ? 0f : 1f - SmoothStep(NearThing, FarThing, hit.Distance);
        }

        return (seen / moonDisc.Length, shade / moonDisc.Length * SmoothStep(0f, 0.3f, facing));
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

    internal static float SmoothStep(float from, float to, float value)
    {
        float share = Math.Clamp((value - from) / (to - from), 0f, 1f);
        return share * share * (3f - 2f * share);
    }
}
