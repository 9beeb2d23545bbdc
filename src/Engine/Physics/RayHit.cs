using System.Numerics;

namespace SableFen.Engine;

/// <summary>Where a cast met a collider.</summary>
/// <param name="Point">On the surface of the collider.</param>
/// <param name="Distance">How far the ray, or the sphere's centre, had come.</param>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Object;

    internal static readonly Comparison<RayHit> NearestFirst = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Number.CompareTo(b.Collider.Number);
}
