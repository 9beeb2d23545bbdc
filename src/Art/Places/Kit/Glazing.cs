using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>Where a flat face is. Of panes, so that bullets leave cracks in them instead of chipped plaster.</summary>
public readonly record struct Glazing(Vector3 Corner, Vector3 Right, Vector3 Up)
{
    /// <summary>Colliders are plain boxes: panes lie this far behind or before their faces.</summary>
    private const float Recess = 0.35f;

    private Vector3 Normal => Vector3.Normalize(Vector3.Cross(Up, Right));

    /// <summary>Whether a bullet that ended in a collider has struck this pane.</summary>
    public bool IsStruckAt(Vector3 point) => Covers(point) && MathF.Abs(Vector3.Dot(point - Corner, Normal)) < Recess;

    /// <summary>Where the pane is seen in the direction of such a point, or straight behind it where that lies beside the pane.</summary>
    public Vector3 SeenAt(Vector3 eye, Vector3 point)
    {
        float off = Vector3.Dot(point - Corner, Normal),
            away = Vector3.Dot(eye - Corner, Normal);
        Vector3 seen = Vector3.Lerp(eye, point, away / (away - off));
        return Covers(seen) ? seen : point - Normal * off;
    }

    /// <summary>Whether a point lies straight before or behind it.</summary>
    public bool Covers(Vector3 point)
    {
        Vector3 offset = point - Corner;
        float across = Vector3.Dot(offset, Right) / Right.LengthSquared(),
            up = Vector3.Dot(offset, Up) / Up.LengthSquared();
        return across is > 0f and < 1f && up is > 0f and < 1f;
    }
}
