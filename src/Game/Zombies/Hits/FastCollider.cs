using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Hits;

/// <summary>
/// The capsules of one bone, for shots only. Zombies carry one for each body part, beside its
/// <see cref="ZombiePartDetectOnHit"/>; shields, thrown things and shootable props have theirs too.
/// </summary>
public sealed partial class FastCollider : Component
{
    /// <summary>Tested in this order; the first that is hit ends the search.</summary>
    public List<FastColliderNode> colliderNodes = [];

    public SceneObject _transform = null!;

    /// <summary>The hit being told of, while <see cref="OnCollide"/> runs.</summary>
    public List<object> hitObjects = [];

    /// <summary>A lost limb takes no more shots.</summary>
    public bool isActive = true;

    /// <summary>Walls are as thick as they are, however wide the shot.</summary>
    public bool isWall;

    public event Action<FastCollider>? OnCollide;

    /// <summary>Tells everybody who listens of a hit: the first of <see cref="hitObjects"/>.</summary>
    public void BeHit(object obj)
    {
        hitObjects.Add(obj);
        OnCollide?.Invoke(this);
        hitObjects.Clear();
    }

    public bool IsLineSegmentIntersect(Vector3 lineStart, Vector3 lineEnd, out Vector3 intersectPt)
    {
        if (isActive)
        {
            foreach (FastColliderNode node in colliderNodes)
            {
                if (node.IsLineSegmentIntersect(lineStart, lineEnd, out intersectPt))
                {
                    return true;
                }
            }
        }

        intersectPt = default;
        return false;
    }

    public bool IsCylindricalIntersect(
        Vector3 lineStart,
        Vector3 lineEnd,
        float radius,
        out Vector3 intersectPt,
        out Vector3 ptCollider
    )
    {
        if (isActive)
        {
            Vector3 direction = lineEnd - lineStart;
            float width = isWall ? 0f : radius,
                length = direction.LengthSquared();
            foreach (FastColliderNode node in colliderNodes)
            {
                if (
                    (node.curFrame == Clock.Frame || !node.IsFar(lineStart, direction, length, width))
                    && node.IsCylindricalIntersect(lineStart, lineEnd, width, out intersectPt, out ptCollider)
                )
                {
                    return true;
                }
            }
        }

        intersectPt = ptCollider = default;
        return false;
    }

    /// <summary>
    /// Meets every capsule where it is now, also of a part that is switched off. It never reports a hit: the points are those
    /// of the last capsule.
    /// </summary>
    public bool SimulateIsCylindricalIntersect(
        Vector3 lineStart,
        Vector3 lineEnd,
        float radius,
        out Vector3 intersectPt,
        out Vector3 ptCollider
    )
    {
        intersectPt = ptCollider = default;
        foreach (FastColliderNode node in colliderNodes)
        {
            node.SimulateIsCylindricalIntersect(lineStart, lineEnd, radius, out intersectPt, out ptCollider);
        }

        return false;
    }

    public bool IsSphereOverlapped(Vector3 origin, float radius)
    {
        if (isActive)
        {
            foreach (FastColliderNode node in colliderNodes)
            {
                if (node.IsSphereOverlapped(origin, radius))
                {
                    return true;
                }
            }
        }

        return false;
    }

    protected override void Created() => _transform = Object;
}
