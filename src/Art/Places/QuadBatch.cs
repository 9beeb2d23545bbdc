using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Collects flat faces that share one texture. The texture lies on them in world size, so neighbours fit.</summary>
public sealed class QuadBatch(float repeatsPerMetre)
{
    public MeshData Mesh { get; } = new();

    /// <summary>A rectangle, with right and up as one sees them who stands in front of it.</summary>
    /// <param name="openLow">How much sky light reaches the lower edge; corners and recesses get less.</param>
    public void AddFace(Vector3 corner, Vector3 right, Vector3 up, Vector3 tint, float openLow = 1f, float openHigh = 1f)
    {
        Vector3 normal = Vector3.Normalize(Vector3.Cross(up, right));
        Vector3 u = Vector3.Normalize(right) * repeatsPerMetre, v = Vector3.Normalize(up) * repeatsPerMetre;
        int first = Mesh.Vertices.Count;
        void Add(Vector3 place, float open) => Mesh.Vertices.Add(new Vertex
        {
            Position = place,
            Normal = normal,
            Tint = FourBytes.Of(tint.X, tint.Y, tint.Z, open),
            TexCoord = new Vector2(Vector3.Dot(place, u), -Vector3.Dot(place, v)),
        });
        Add(corner, openLow);
        Add(corner + up, openHigh);
        Add(corner + up + right, openHigh);
        Add(corner + right, openLow);
        Mesh.AddQuad(first, first + 1, first + 2, first + 3);
    }

    /// <summary>A level floor in strips along z, so that the light on it may change towards the walls.</summary>
    public void AddFloor(float left, float right, float near, float far, float height, Vector3 tint, Func<float, float> openAt)
    {
        const float Strip = 1.5f;
        for (float x = left; x < right - 0.01f; x += Strip)
        {
            float width = MathF.Min(Strip, right - x);
            AddFace(new Vector3(x, height, far), new Vector3(0f, 0f, near - far), new Vector3(width, 0f, 0f), tint, openAt(x), openAt(x + width));
        }
    }

    public void AddBox(Vector3 centre, Vector3 size, Vector3 tint, Quaternion? turn = null, float open = 1f)
    {
        Quaternion rotation = turn ?? Quaternion.Identity;
        Vector3 x = Vector3.Transform(Vector3.UnitX, rotation) * size.X;
        Vector3 y = Vector3.Transform(Vector3.UnitY, rotation) * size.Y;
        Vector3 z = Vector3.Transform(Vector3.UnitZ, rotation) * size.Z;
        Vector3 low = centre - (x + y + z) / 2f;
        AddFace(low, x, y, tint, open, open);
        AddFace(low + x + z, -x, y, tint, open, open);
        AddFace(low + x, z, y, tint, open, open);
        AddFace(low + z, -z, y, tint, open, open);
        AddFace(low + y, x, z, tint, open, open);
        AddFace(low + x, -x, z, tint, open * 0.6f, open * 0.6f);
    }
}
