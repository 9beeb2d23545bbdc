using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Spins, one way or the other.</summary>
public sealed class MyRotation : Component
{
    /// <summary>Degrees per second about its own axes.</summary>
    public Vector3 rot;

    protected override void Created() => rot = Rng.OfLooks.Range(0, 2) == 0 ? -rot : rot;

    protected override void Step() => Object.LocalRotation *= Angles.ToRotation(rot * Clock.Delta);
}
