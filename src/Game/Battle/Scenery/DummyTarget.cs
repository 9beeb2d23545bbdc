using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>A mark in a boss's place that somebody can be sent to.</summary>
public sealed class DummyTarget : Component
{
    /// <summary>Metres around the mark that will do as well.</summary>
    public float radius;

    /// <summary>Squared.</summary>
    public float GetValueDistanceToPlayer(SceneObject tr) => Vector3.DistanceSquared(Object.Position, tr.Position);

    public float RandomDistance() => Rng.Range(0f, radius);
}
