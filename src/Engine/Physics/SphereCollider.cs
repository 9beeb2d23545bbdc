/*
 * Gives physics a round shape by making a rounded box with no extent of its own, only a radius.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>A sphere. Stays round: the largest of its object's scales counts.</summary>
public sealed class SphereCollider : Collider
{
    private float radius = 0.5f;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            ShapeChanged();
        }
    }

    private protected override RoundedBox MakeShape()
    {
        // Abs lets a mirrored axis count in full: radius 0.5 at scale (1, -3, 2) gives 1.5.
        Vector3 scale = Vector3.Abs(Object.Scale);
        return new(
            Object.ToWorldPoint(Centre),
            Object.Rotation,
            Vector3.Zero,
            radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z))
        );
    }
}
