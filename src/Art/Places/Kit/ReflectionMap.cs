/*
 * Renders the upper half of the view around a point into rows of four-byte pixels. Render turns
 * each pixel into a direction, and Trace adds up the glow of the lamps, asks the tracer for the
 * nearest triangle and shades it. The meshes must be the list from which the tracer was built,
 * since its sources index into them.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Ray-traces a panoramic reflection map from the middle of a place, for puddles and panes.</summary>
internal sealed class ReflectionMap(PlaceKit kit, RayTracer tracer, IReadOnlyList<MeshData> meshes, Atmosphere atmosphere, Vector3 middle, float radius)
{
    public const int Width = 512,
        Height = 128;

    /// <summary>
    /// Of the radius. Puddles take everything for as far away as that: what stands much nearer to the middle would lie in them enlarged,
    /// and far from its place.
    /// </summary>
    private const float Nearest = 0.4f;

    /// <summary>
    /// Gathered once, on construction. Lamps fade with distance: one 5 metres away keeps 0.9 / 2 =
    /// 0.45 of its colour.
    /// </summary>
    private readonly (Vector3 Way, Vector3 Color)[] lights =
    [
        .. kit
            .Lights.Where(lamp => lamp.Position.Y < 9f && !lamp.IsBakedOnly)
            .Select(lamp => (Vector3.Normalize(lamp.Position - middle), lamp.Color * (0.9f / (1f + Vector3.Distance(lamp.Position, middle) * 0.2f)))),
    ];

    /// <summary>Columns are azimuth; rows run from the zenith to the horizon.</summary>
    public byte[] Render()
    {
        byte[] pixels = new byte[Width * Height * 4];
        // Each row writes only its own bytes, so the threads need no lock.
        Parallel.For(0, Height, row =>
        {
            // Squaring gives the horizon more rows: halfway down, up is about 0.25, only some 14
            // degrees above it. The flat part keeps the direction at unit length.
            float rise = 1f - (row + 0.5f) / Height,
                up = rise * rise,
                flat = MathF.Sqrt(1f - up * up);
            for (int column = 0; column < Width; column++)
            {
                (float sin, float cos) = MathF.SinCos(((column + 0.5f) / Width - 0.5f) * MathF.Tau);
                var direction = new Vector3(sin * flat, up, cos * flat);
                Vector4 seen = Trace(direction);
                int place = (row * Width + column) * 4;
                for (int i = 0; i < 3; i++)
                {
                    // Colours up to 2 fit, stored as square roots: 0.5 becomes 127. A reader has
                    // to square and double them. The fourth byte holds the haze unchanged.
                    pixels[place + i] = (byte)(MathF.Sqrt(Math.Clamp(seen[i] / 2f, 0f, 1f)) * 255f);
                }

                pixels[place + 3] = (byte)(seen.W * 255f);
            }
        });
        return pixels;
    }

    private Vector4 Trace(Vector3 direction)
    {
        Vector3 glow = Vector3.Zero;
        foreach ((Vector3 lamp, Vector3 color) in lights)
        {
            float apart = 1f - Vector3.Dot(lamp, direction);
            // At the cutoff the glow has fallen to exp(-18), so no edge shows.
            glow += apart < 0.02f ? color * MathF.Exp(-apart * 900f) : Vector3.Zero;
        }

        // Starting this far out passes over what stands nearer; the haze below adds the skipped
        // stretch again.
        float near = radius * Nearest;
        TraceHit hit = tracer.Trace(middle + direction * near, direction, 120f);
        if (hit.Triangle < 0)
        {
            return new Vector4(glow, 1f);
        }

        (int mesh, int index) = tracer.Sources[hit.Triangle];
        // Only the first meshes stand for surfaces, in the order of the enum, on which the cast
        // below relies.
        if (mesh >= SurfaceMaterials.Count)
        {
            return new Vector4(glow, 0f);
        }

        // One corner stands for the whole triangle, without blending between the three.
        Vertex vertex = meshes[mesh].Vertices[index];
        Vector3 tint = Amount(vertex.Tint),
            baked = Amount(vertex.Paint);
        Vector3 albedo = tint * tint * 0.27f;
        Vector3 light =
            baked * baked * SurfaceMaterials.MaxLight
            + Vector3.Lerp(atmosphere.GroundLight.Rgb, atmosphere.SkyLight.Rgb, vertex.Normal.Y * 0.5f + 0.5f) * (vertex.Tint.W / 255f)
            + new Vector3(SurfaceMaterials.EmissionOf((Surface)mesh));
        float haze = 1f - MathF.Exp(-MathF.Pow((near + hit.Distance) * atmosphere.FogDensity, 1.6f));
        return new Vector4(albedo * light * (1f - haze) + glow, haze);
    }

    private static Vector3 Amount(Byte4 bytes) => new Vector3(bytes.X, bytes.Y, bytes.Z) / 255f;
}
