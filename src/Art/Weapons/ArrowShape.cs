using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>The crossbow's bolt, its point ahead.</summary>
public static class ArrowShape
{
    private const float Length = 0.46f,
        Half = 0.006f;

    private static readonly Color wood = Color.FromBytes(92, 70, 48),
        steel = Color.FromBytes(170, 174, 180),
        feather = Color.FromBytes(188, 44, 34);

    public static Mesh Mesh { get; } = new(Make);

    public static Material Material { get; } = new Material(ShaderKind.Surface) { IsTwoSided = true }.With("gloss", 0.3f);

    private static MeshData Make()
    {
        var mesh = new MeshData();
        AddRod(mesh, -Length / 2f, Length / 2f - 0.05f, Half, Half, wood);
        AddRod(mesh, Length / 2f - 0.05f, Length / 2f, Half * 2.2f, 0f, steel);
        for (int i = 0; i < 3; i++)
        {
            float angle = i * MathF.Tau / 3f + MathF.PI / 2f;
            var out3 = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0f);
            AddQuad(
                mesh,
                new Vector3(0f, 0f, -Length / 2f + 0.09f),
                out3 * 0.026f + new Vector3(0f, 0f, -Length / 2f + 0.05f),
                out3 * 0.026f + new Vector3(0f, 0f, -Length / 2f),
                new Vector3(0f, 0f, -Length / 2f),
                feather
            );
        }

        return mesh;
    }

    private static void AddRod(MeshData mesh, float from, float to, float thick, float thin, Color color)
    {
        for (int i = 0; i < 6; i++)
        {
            Vector3 a = Around(i),
                b = Around(i + 1);
            AddQuad(
                mesh,
                a * thick + Vector3.UnitZ * from,
                b * thick + Vector3.UnitZ * from,
                b * thin + Vector3.UnitZ * to,
                a * thin + Vector3.UnitZ * to,
                color
            );
        }
    }

    private static Vector3 Around(int step) => new(MathF.Cos(step * MathF.Tau / 6f), MathF.Sin(step * MathF.Tau / 6f), 0f);

    private static void AddQuad(MeshData mesh, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color)
    {
        Vector3 normal = Vector3.Cross(b - a, d - a);
        normal = normal.LengthSquared() > 1e-12f ? Vector3.Normalize(normal) : Vector3.UnitY;
        int first = mesh.Vertices.Count;
        foreach (Vector3 place in (Vector3[])[a, b, c, d])
        {
            mesh.Vertices.Add(
                new Vertex
                {
                    Position = place,
                    Normal = normal,
                    Tint = color,
                }
            );
        }

        mesh.AddQuad(first, first + 1, first + 2, first + 3);
    }
}
