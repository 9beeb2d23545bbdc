/*
 * Renders a mesh to a picture on the CPU, looking along the X axis with Z to the right and Y up.
 * Draw leans the vertices of the chosen parts, fits their bounds to the picture and fills the
 * triangles pixel by pixel, keeping the largest X met so far at each pixel. Shade works once per
 * corner and packs colour and depth into one vector, so that both are interpolated together.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.HardSurface;

/// <summary>Draws a baked mesh from its right side without a graphics card: an orthographic z-buffer rasteriser under a fixed lamp.</summary>
public static class SideView
{
    private static readonly Vector3 Lamp = Vector3.Normalize(new Vector3(0.55f, 0.8f, -0.25f));

    /// <summary>The mesh as large as it fits, its front to the right; pixels outside it are clear.</summary>
    /// <param name="shown">The parts to draw.</param>
    /// <param name="roll">Degrees by which its top leans towards the viewer.</param>
    public static TextureData Draw(MeshData mesh, IEnumerable<MeshPart> shown, int width, int height, float roll = 0)
    {
        // The minus turns the top towards positive X, where the viewer is: at 90 degrees (0, 1, 0)
        // ends at (1, 0, 0).
        var lean = Matrix4x4.CreateRotationZ(-float.DegreesToRadians(roll));
        Vertex Leaned(Vertex vertex) =>
            vertex with
            {
                Position = Vector3.Transform(vertex.Position, lean),
                Normal = Vector3.TransformNormal(vertex.Normal, lean),
            };
        Vertex[] vertices =
        [
            .. shown.SelectMany(part => mesh.Indices.GetRange(part.FirstIndex, part.IndexCount)).Select(index => Leaned(mesh.Vertices[index])),
        ];
        Bounds bounds = Bounds.Around(vertices.Select(vertex => vertex.Position));
        // The missing pixel keeps the loops below inside the arrays without a check: at width 100
        // the mesh spans at most 0.5 to 99.5, so columns 0 to 99.
        float scale = MathF.Min((width - 1) / bounds.Size.Z, (height - 1) / bounds.Size.Y);
        Vector2 Pixel(Vertex vertex) =>
            new(width / 2f + (vertex.Position.Z - bounds.Centre.Z) * scale, height / 2f - (vertex.Position.Y - bounds.Centre.Y) * scale);

        byte[] pixels = new byte[width * height * 4];
        float[] nearest = new float[width * height];
        // X may be negative, so a start at 0 would hide whatever lies beyond the middle.
        Array.Fill(nearest, float.MinValue);
        for (int i = 0; i < vertices.Length; i += 3)
        {
            Vector2 a = Pixel(vertices[i]),
                b = Pixel(vertices[i + 1]),
                c = Pixel(vertices[i + 2]);
            float area = Profile.Cross(b - a, c - a);
            // With Y pointing down, a positive area means clockwise on screen. Triangles facing
            // away or seen edge-on go, which also keeps the divisions by area sound.
            if (area < 1e-6f)
            {
                continue;
            }

            Vector4 first = Shade(vertices[i]),
                second = Shade(vertices[i + 1]),
                third = Shade(vertices[i + 2]);
            Vector2 low = Vector2.Min(a, Vector2.Min(b, c)),
                high = Vector2.Max(a, Vector2.Max(b, c));
            for (int y = (int)low.Y; y <= (int)high.Y; y++)
            {
                for (int x = (int)low.X; x <= (int)high.X; x++)
                {
                    var p = new Vector2(x + 0.5f, y + 0.5f);
                    float u = Profile.Cross(c - b, p - b) / area,
                        v = Profile.Cross(a - c, p - c) / area,
                        w = 1 - u - v;
                    Vector4 seen = first * u + second * v + third * w;
                    int at = y * width + x;
                    // The small tolerance stops rounding from leaving gaps along shared edges;
                    // where two triangles then claim a pixel, depth decides.
                    if (u >= -1e-4f && v >= -1e-4f && w >= -1e-4f && seen.W > nearest[at])
                    {
                        nearest[at] = seen.W;
                        ((ReadOnlySpan<byte>)[(byte)seen.X, (byte)seen.Y, (byte)seen.Z, 255]).CopyTo(pixels.AsSpan(at * 4));
                    }
                }
            }
        }

        return new TextureData(width, height, pixels);
    }

    /// <summary>Gouraud shading: the colour in bytes, with the depth as W. Brighter than life, since cards are dark.</summary>
    private static Vector4 Shade(Vertex vertex)
    {
        var color = new Vector3(vertex.Tint.X, vertex.Tint.Y, vertex.Tint.Z);
        float lit = MathF.Max(Vector3.Dot(vertex.Normal, Lamp), 0),
            open = vertex.Tint.W / 255f;
        float glint = MathF.Pow(lit, 5) * vertex.Paint.Y * 0.42f + vertex.Paint.W * 0.16f;
        // A tint of 100 gives about 70 in shadow and 203 in full light, before glint and the
        // darkening by Tint.W.
        Vector3 shaded = ((color + new Vector3(16)) * (0.6f + 1.15f * lit) + new Vector3(glint)) * open;
        // The cap of 254 leaves room for weights slightly outside 0 to 1, so the cast to a byte
        // cannot overflow.
        return new Vector4(Vector3.Min(shaded, new Vector3(254)), vertex.Position.X);
    }
}
