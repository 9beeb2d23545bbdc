/*
 * Bakes the unchanging light of a place into its mesh vertices. Write goes over the vertices in
 * parallel and, for each, gathers lamp light, the moon's share and openness to the sky, all by
 * rays that the tracer follows from a point just off the surface. Lamp light and moon go into
 * Paint, which is overwritten, while openness is multiplied into Tint.W, so a second run over the
 * same mesh would darken it again. The kit's lamps and the mesh's vertex list must stay unchanged
 * while it runs.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Works out the light that never changes and writes it into the corners of the faces: lamps with their shadows, the
/// shade of the moon, and how much sky each corner sees.
/// </summary>
internal sealed class KeptLight(PlaceKit kit, Tracer tracer, Vector3 toMoon)
{
    /// <summary>
    /// Metres by which rays start off the surface, so that they don't strike the face they leave.
    /// </summary>
    private const float Off = 0.035f;

    private static readonly Vector3[] around = MakeWays(28);

    /// <summary>Rays into the half space above a surface, more of them straight up.</summary>
    private static Vector3[] MakeWays(int count)
    {
        var ways = new Vector3[count];
        for (int i = 0; i < count; i++)
        {
            // Height and flat are roots of shares that add up to 1, so each way has unit length.
            // With 28 ways the height falls from about 0.99 to 0.13 and never reaches the surface
            // itself.
            float share = (i + 0.5f) / count, angle = i * 2.399963f, flat = MathF.Sqrt(share);
            ways[i] = new Vector3(MathF.Cos(angle) * flat, MathF.Sqrt(1f - share), MathF.Sin(angle) * flat);
        }

        return ways;
    }

    /// <summary>
    /// Blocks of 256 vertices: 600 make three, the last ending at 600, and an empty mesh makes
    /// none. No two blocks share a vertex, so the threads need no lock.
    /// </summary>
    public void Write(MeshData mesh) => Parallel.For(0, (mesh.Vertices.Count + 255) / 256, block =>
    {
        Span<Vertex> vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        for (int i = block * 256; i < Math.Min(vertices.Length, block * 256 + 256); i++)
        {
            ref Vertex vertex = ref vertices[i];
            Vector3 place = vertex.Position + vertex.Normal * Off;
            Vector3 light = LampsAt(place, vertex.Normal) / Finishes.MostLight;
            // The root leaves more of a byte's steps to dim light; whoever reads it must square it
            // and multiply by MostLight.
            vertex.Paint = FourBytes.Of(MathF.Sqrt(light.X), MathF.Sqrt(light.Y), MathF.Sqrt(light.Z), MoonAt(place, vertex.Normal));
            vertex.Tint = vertex.Tint with { W = (byte)(vertex.Tint.W * OpenAt(place, vertex.Normal)) };
        }
    });

    /// <summary>The same fading as the lamps that fall on moving things; a little of it bends round corners.</summary>
    public Vector3 LampsAt(Vector3 place, Vector3 normal)
    {
        Vector3 light = Vector3.Zero;
        foreach (PlaceLamp lamp in kit.Lamps)
        {
            Vector3 way = lamp.Place - place;
            float squared = way.LengthSquared(), distance = MathF.Sqrt(squared);
            Vector3 color = lamp.Color / (0.6f + squared * 0.30f);
            // Flickering lamps change, so they can't be baked. The distance test also guards the
            // division below.
            if (lamp.Flickers || distance < 0.01f || MathF.Max(color.X, MathF.Max(color.Y, color.Z)) < 0.004f)
            {
                continue;
            }

            way /= distance;
            // way points up to the lamp, so a surface well below gets all of it, one at 0.15 half,
            // and one above the lamp soon nothing.
            float shade = lamp.ShinesDown ? Smooth(-0.15f, 0.45f, way.Y) : 1f;
            float facing = 0.12f + 0.88f * MathF.Max(0f, Vector3.Dot(normal, way));
            // The ray ends 0.35 m short, so that what surrounds the lamp closely casts no shadow.
            if (shade > 0f && !tracer.IsBlocked(place, way, distance - 0.35f))
            {
                light += color * (shade * facing);
            }
        }

        return light;
    }

    private float MoonAt(Vector3 place, Vector3 normal)
    {
        if (Vector3.Dot(normal, toMoon) <= 0f)
        {
            return 0f;
        }

        float seen = 0f;
        // Four slightly spread rays of a quarter each, so a shadow's edge passes through 0.25, 0.5
        // and 0.75.
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(0.02f, 0.01f), (-0.02f, 0.015f), (0.005f, -0.02f), (0f, 0.03f)])
        {
            seen += tracer.IsBlocked(place, Vector3.Normalize(toMoon + new Vector3(x, y, -x)), 90f) ? 0f : 0.25f;
        }

        return seen;
    }

    /// <summary>Walls far away still send some light back.</summary>
    private float OpenAt(Vector3 place, Vector3 normal)
    {
        // A cross product with a parallel axis would be zero and could not be normalized, hence
        // another axis for floors and ceilings.
        Vector3 side = Vector3.Normalize(Vector3.Cross(MathF.Abs(normal.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, normal));
        Vector3 other = Vector3.Cross(normal, side);
        float open = 0f;
        foreach (Vector3 way in around)
        {
            Struck struck = tracer.Follow(place, side * way.X + normal * way.Y + other * way.Z, 14f);
            // A miss within 14 m counts 1, a wall at 2.5 m 0.25, and one from 5 m on 0.5.
            open += struck.Triangle < 0 ? 1f : 0.5f * MathF.Min(1f, struck.Distance / 5f);
        }

        return open / around.Length;
    }

    private static float Smooth(float from, float to, float value)
    {
        float share = Math.Clamp((value - from) / (to - from), 0f, 1f);
        return share * share * (3f - 2f * share);
    }
}
