/*
 * Records one blow as plain data: a push at a point, a blast around a point, or both. Each setter
 * writes the type and only the fields that belong to it, so values of an earlier blow can remain
 * in the others; read the type first.
 */
using System.Numerics;

namespace SableFen.Game.Zombies.Limbs;

public enum RagdollEffectType
{
    None = 0,
    Force = 1,
    Explosion = 2,
    Mix = 3,
}

/// <summary>The killing blow, kept until the body falls.</summary>
public sealed partial class RagdollEffect
{
    /// <summary>Blasts lift: they come from below the ground.</summary>
    private const float BlastHeight = -1f;

    public RagdollEffectType type;
    public Vector3 force,
        forcePoint;
    public Vector3 explosionPoint;
    public float explosionForce,
        explosionRadius;

    public void SetForceEffect(Vector3 mforce, Vector3 mPoint)
    {
        type = RagdollEffectType.Force;
        // Only a pure push is weakened: 100 becomes 70 here, while SetMixEffect keeps all 100.
        force = mforce * 0.7f;
        forcePoint = mPoint;
    }

    public void SetExplosionEffect(float exforce, Vector3 mPoint, float exRadius)
    {
        type = RagdollEffectType.Explosion;
        SetBlast(exforce, mPoint, exRadius);
    }

    public void SetMixEffect(Vector3 mforce, Vector3 mPoint, float exforce, Vector3 exPoint, float exRadius)
    {
        type = RagdollEffectType.Mix;
        force = mforce;
        forcePoint = mPoint;
        SetBlast(exforce, exPoint, exRadius);
    }

    private void SetBlast(float strength, Vector3 point, float radius)
    {
        // The given height is dropped: a blast at (3, 2, 5) is stored at (3, -1, 5).
        explosionPoint = point with { Y = BlastHeight };
        explosionForce = strength;
        explosionRadius = radius;
    }
}
