using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A hipped roof of glazed tiles whose slopes are hollow and whose corners sweep upwards.</summary>
internal static class SweptRoof
{
    private const int Across = 8,
        Rings = 3;

    private static readonly Vector3 tiles = new(0.36f, 0.56f, 0.48f),
        rafters = new(0.42f, 0.13f, 0.09f),
        ridge = new(0.72f, 0.56f, 0.22f);

    /// <param name="eaves">The middle of the roof at the height of its eaves.</param>
    /// <param name="size">Width, rise and depth. The ridge runs along the width, which must not be the shorter side.</param>
    public static void Build(PlaceKit kit, Vector3 eaves, Vector3 size, float yaw = 0f)
    {
        Quaternion rotation = Angles.ToRotation(0f, yaw);
        Vector2 outer = new Vector2(size.X, size.Z) / 2f,
            inner = new(outer.X - outer.Y * 0.96f, outer.Y * 0.04f);
        Vector2[] corners = [new(1f, 1f), new(-1f, 1f), new(-1f, -1f), new(1f, -1f)];
        for (int side = 0; side < corners.Length; side++)
        {
            Vector3 At(int along, int ring)
            {
                float u = (float)along / Across,
                    v = (float)ring / Rings;
                Vector2 flat = Vector2.Lerp(corners[side], corners[(side + 1) % 4], u) * Vector2.Lerp(outer, inner, v);
                float height = size.Y * (MathF.Pow(v, 1.6f) + 0.45f * MathF.Pow(2f * u - 1f, 4f) * (1f - v) * (1f - v));
                return eaves + Vector3.Transform(new Vector3(flat.X, height, flat.Y), rotation);
            }

            for (int along = 0; along < Across; along++)
            {
                kit.Painted.AddBar(At(along, 0), At(along + 1, 0), 0.12f, ridge * 0.8f);
                for (int ring = 0; ring < Rings; ring++)
                {
                    AddTiles(kit, At(along, ring), At(along + 1, ring), At(along + 1, ring + 1));
                    AddTiles(kit, At(along, ring), At(along + 1, ring + 1), At(along, ring + 1));
                    kit.Painted.AddSeam(At(along, ring), At(along, ring + 1), along == 0 ? 0.18f : 0.08f, along == 0 ? ridge : tiles * 0.6f);
                }
            }

            kit.Painted.AddBar(At(0, Rings), At(Across, Rings), 0.22f, ridge);
        }
    }

    private static void AddTiles(PlaceKit kit, Vector3 left, Vector3 right, Vector3 top)
    {
        kit.Painted.AddTriangle(left, right, top, tiles);
        kit.Painted.AddTriangle(right, left, top, rafters);
    }
}
