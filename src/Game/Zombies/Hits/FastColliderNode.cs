using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Hits;

/// <summary>One capsule that moves with a bone. Shots are tested against hundreds of these in a frame.</summary>
public sealed class FastColliderNode
{
    public SceneObject transform = null!;
    public string name = "";

    /// <summary>The ends of its axis and its thickness, in the bone's own space.</summary>
    public Vector3 firstPt,
        lastPt;
    public float radius;

    /// <summary>The same in the world, as found in <see cref="curFrame"/>.</summary>
    public Vector3 wFirstPt,
        wLastPt;
    public float wRadius;
    public int curFrame = -1;

    /// <summary>Around the bone's joint, nothing of the capsule lies further away. Capsules never change once they are shot at.</summary>
    private float reach = -1f;

    public void Init(string name, SceneObject transform)
    {
        this.name = name;
        this.transform = transform;
        firstPt = Vector3.UnitX;
        lastPt = -Vector3.UnitX;
        radius = 0.5f;
    }

    public Vector3 GetWorldFirstPt() => transform.ToWorldPoint(firstPt);

    public Vector3 GetWorldLastPt() => transform.ToWorldPoint(lastPt);

    /// <summary>What aims at the body part aims here.</summary>
    public Vector3 GetWorldCenter() => transform.ToWorldPoint((firstPt + lastPt) * 0.5f);

    public float GetWorldRadius() => radius * transform.Scale.X;

    /// <summary>A thin shot. The point is the one on the shot that comes closest to the axis.</summary>
    public bool IsLineSegmentIntersect(Vector3 lineStart, Vector3 lineEnd, out Vector3 intersectPt)
    {
        float thick = GetWorldRadius();
        return MathfEx.SqrDistanceSegmentToSegment(
                lineStart,
                lineEnd,
                GetWorldFirstPt(),
                GetWorldLastPt(),
                out intersectPt,
                out _
            )
            < thick * thick;
    }

    public bool IsSphereOverlapped(Vector3 origin, float radius)
    {
        float reach = GetWorldRadius() + radius;
        return MathfEx.SqrDistancePointToSegment(origin, GetWorldFirstPt(), GetWorldLastPt(), out _) < reach * reach;
    }

    /// <summary>
    /// A shot with a width. All shots of one frame meet the capsule where it was at the first of them.
    /// A hit is reported in front of the body: back along the shot by twice the capsule's radius.
    /// </summary>
    public bool IsCylindricalIntersect(
        Vector3 lineStart,
        Vector3 lineEnd,
        float radius,
        out Vector3 intersectPt,
        out Vector3 ptCollider
    )
    {
        if (curFrame != Clock.Frame)
        {
            Place();
        }

        float reach = wRadius + radius;
        if (
            MathfEx.SqrDistanceSegmentToSegment(lineStart, lineEnd, wFirstPt, wLastPt, out intersectPt, out ptCollider)
            >= reach * reach
        )
        {
            return false;
        }

        intersectPt = ptCollider = InFront(lineStart, intersectPt);
        return true;
    }

    /// <summary>
    /// Bounding-sphere rejection, which spares most capsules the transform of their ends. The direction is the shot's, from its
    /// beginning to its end.
    /// </summary>
    internal bool IsFar(Vector3 lineStart, Vector3 direction, float lengthSquared, float width)
    {
        if (reach < 0f)
        {
            reach = MathF.Max(firstPt.Length(), lastPt.Length()) + radius;
        }

        float near = reach * transform.Scale.X + width;
        return Vector3.Cross(transform.Position - lineStart, direction).LengthSquared() > near * near * lengthSquared;
    }

    /// <summary>The same test where the capsule is now; the two points are moved each for itself.</summary>
    public bool SimulateIsCylindricalIntersect(
        Vector3 lineStart,
        Vector3 lineEnd,
        float radius,
        out Vector3 intersectPt,
        out Vector3 ptCollider
    )
    {
        Place();
        float reach = wRadius + radius;
        if (
            MathfEx.SqrDistanceSegmentToSegment(lineStart, lineEnd, wFirstPt, wLastPt, out intersectPt, out ptCollider)
            >= reach * reach
        )
        {
            return false;
        }

        intersectPt = InFront(lineStart, intersectPt);
        ptCollider = InFront(lineStart, ptCollider);
        return true;
    }

    private void Place()
    {
        wFirstPt = GetWorldFirstPt();
        wLastPt = GetWorldLastPt();
        wRadius = GetWorldRadius();
        curFrame = Clock.Frame;
    }

    /// <summary>A shot fired from inside the body hits where it began, not behind the shooter.</summary>
    private Vector3 InFront(Vector3 lineStart, Vector3 point)
    {
        Vector3 direction = point - lineStart;
        float length = direction.Length(),
            back = 2f * wRadius;
        return length <= back ? lineStart : lineStart + direction * (1f - back / length);
    }
}
