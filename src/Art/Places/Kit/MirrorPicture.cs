/*
 * Paints a panorama of the upper half of the surroundings by following one ray per pixel from the
 * middle. Paint turns rows and columns into directions, and Look returns the light found there,
 * with the share of sky or haze in W. Look reads the light stored in the struck vertices, so the
 * meshes must be baked first.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Looks all around from the middle of a place, for puddles and panes to mirror.</summary>
internal sealed class MirrorPicture(PlaceKit kit, Tracer tracer, IReadOnlyList<MeshData> meshes, Air air, Vector3 middle)
{
    public const int Width = 512, Height = 128;

    /// <summary>
    /// Worked out once for all pixels: direction, and colour dimmed by distance, to 0.45 of it at 5
    /// m.
    /// </summary>
    private readonly (Vector3 Way, Vector3 Color)[] lamps = [.. kit.Lamps.Where(lamp => lamp.Place.Y < 9f && !lamp.IsOnlyKept)
        .Select(lamp => (Vector3.Normalize(lamp.Place - middle), lamp.Color * (0.9f / (1f + Vector3.Distance(lamp.Place, middle) * 0.2f))))];

    /// <summary>Across all around, and down from straight above to the horizon.</summary>
    public byte[] Paint()
    {
        byte[] pixels = new byte[Width * Height * 4];
        Parallel.For(0, Height, row =>
        {
            // Squaring gives more rows to the horizon: halfway down the picture, up is only 0.25.
            float rise = 1f - (row + 0.5f) / Height, up = rise * rise, flat = MathF.Sqrt(1f - up * up);
            for (int column = 0; column < Width; column++)
            {
                (float sin, float cos) = MathF.SinCos(((column + 0.5f) / Width - 0.5f) * MathF.Tau);
                var way = new Vector3(sin * flat, up, cos * flat);
                Vector4 seen = Look(way);
                int place = (row * Width + column) * 4;
                for (int i = 0; i < 3; i++)
                {
                    // Halved before the root, so light up to 2 fits: 0.5 is stored as 127. Reading
                    // it back means squaring and doubling.
                    pixels[place + i] = (byte)(MathF.Sqrt(Math.Clamp(seen[i] / 2f, 0f, 1f)) * 255f);
                }

                pixels[place + 3] = (byte)(seen.W * 255f);
            }
        });
        return pixels;
    }

    private Vector4 Look(Vector3 way)
    {
        Vector3 glow = Vector3.Zero;
        foreach ((Vector3 lamp, Vector3 color) in lamps)
        {
            float apart = 1f - Vector3.Dot(lamp, way);
            // One minus the cosine of the angle; the spot falls to about a third at 2.7 degrees,
            // and is nothing visible by the cutoff.
            glow += apart < 0.02f ? color * MathF.Exp(-apart * 900f) : Vector3.Zero;
        }

        Struck struck = tracer.Follow(middle, way, 120f);
        if (struck.Triangle < 0)
        {
            return new Vector4(glow, 1f);
        }

        (int mesh, int corner) = tracer.Sources[struck.Triangle];
        // The index is used as a Surface below, so meshes past the finishes give only glow and no
        // sky.
        if (mesh >= Finishes.Count)
        {
            return new Vector4(glow, 0f);
        }

        // One corner stands for the whole triangle, without interpolation.
        Vertex vertex = meshes[mesh].Vertices[corner];
        Vector3 tint = Amount(vertex.Tint), kept = Amount(vertex.Paint);
        Vector3 albedo = tint * tint * 0.27f;
        Vector3 light = kept * kept * Finishes.MostLight
            + Vector3.Lerp(air.GroundLight.Rgb, air.SkyLight.Rgb, vertex.Normal.Y * 0.5f + 0.5f) * (vertex.Tint.W / 255f)
            + new Vector3(Finishes.GlowOf((Surface)mesh));
        // Where distance times density is 1, haze is 0.63; the surface's own light fades by the
        // same share.
        float haze = 1f - MathF.Exp(-MathF.Pow(struck.Distance * air.FogDensity, 1.6f));
        return new Vector4(albedo * light * (1f - haze) + glow, haze);
    }

    private static Vector3 Amount(FourBytes bytes) => new Vector3(bytes.X, bytes.Y, bytes.Z) / 255f;
}
