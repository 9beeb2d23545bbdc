using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// The room that a gun sweeps when it turns about its upright axis: a solid of revolution, kept as a stack of rings. It
/// tells how far a camera has to stand off to see the gun whole at any yaw.
/// </summary>
public sealed class TurningRoom
{
    private const int Rings = 40;

    /// <summary>Of the distance, so that nothing touches the picture's edge.</summary>
    private const float Margin = 1.03f;

    /// <summary>Radius and height of each ring, from the centre.</summary>
    private readonly Vector2[] rings;

    /// <param name="hidden">The part that is not shown.</param>
    public TurningRoom(MeshData mesh, string hidden)
    {
        ReadOnlySpan<Vertex> vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        int[] shown =
        [
            .. mesh
                .Parts.Where(part => part.Name != hidden)
                .SelectMany(part => mesh.Indices.GetRange(part.FirstIndex, part.IndexCount))
                .Distinct(),
        ];
        Bounds bounds = Bounds.Empty;
        foreach (int index in shown)
        {
            bounds = bounds.With(vertices[index].Position);
        }

        Centre = bounds.Centre;
        float height = MathF.Max(bounds.Size.Y, 0.001f);
        var radii = new float[Rings];
        foreach (int index in shown)
        {
            Vector3 place = vertices[index].Position - Centre;
            int ring = Math.Clamp((int)((place.Y / height + 0.5f) * Rings), 0, Rings - 1);
            radii[ring] = MathF.Max(radii[ring], new Vector2(place.X, place.Z).Length());
        }

        rings =
        [
            .. radii.SelectMany(
                (radius, i) => new[] { i, i + 1 }.Select(edge => new Vector2(radius, ((float)edge / Rings - 0.5f) * height))
            ),
        ];
    }

    /// <summary>Of the gun, in its own space: where its axis stands.</summary>
    public Vector3 Centre { get; }

    /// <summary>Metres from the axis to a camera that looks at it levelly.</summary>
    /// <param name="pitch">Radians by which the gun's axis leans.</param>
    /// <param name="slope">Half the view's width and height, a metre away.</param>
    public float DistanceAt(float pitch, Vector2 slope)
    {
        (float sin, float cos) = MathF.SinCos(pitch);
        float distance = 0f;
        foreach (Vector2 ring in rings)
        {
            // The yaw at which a ring comes closest to each edge, in closed form.
            float side = ring.X * MathF.Sqrt(1f / (slope.X * slope.X) + cos * cos) - ring.Y * sin,
                top = ring.Y * (cos / slope.Y - sin) + ring.X * MathF.Abs(sin / slope.Y + cos),
                bottom = -ring.Y * (cos / slope.Y + sin) + ring.X * MathF.Abs(sin / slope.Y - cos);
            distance = MathF.Max(distance, MathF.Max(side, MathF.Max(top, bottom)));
        }

        return distance * Margin;
    }
}
