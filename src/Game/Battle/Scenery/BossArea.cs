using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A ring round a boss, for whoever must stand somewhere at its distance.</summary>
public sealed class BossArea : Component
{
    /// <summary>Metres.</summary>
    public float radius;

    /// <summary>Receives the chosen point.</summary>
    public SceneObject target = null!;

    /// <summary>Puts the target on a random point of the ring, at the ring's own height.</summary>
    public SceneObject getTarget()
    {
        float angle = Rng.Value * MathF.Tau;
        target.Position = Object.Position + new Vector3(SinCosTable.Cos(angle), 0f, SinCosTable.Sin(angle)) * radius;
        return target;
    }
}
