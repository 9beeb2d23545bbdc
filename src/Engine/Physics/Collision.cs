using System.Numerics;

namespace SableFen.Engine;

/// <summary>Two solid things struck each other, told from one side.</summary>
/// <param name="Own">The collider of the side that is told; none for a ragdoll.</param>
/// <param name="Other">What it struck; none for a ragdoll.</param>
/// <param name="Normal">Away from the other.</param>
/// <param name="Speed">How fast they met.</param>
public readonly record struct Collision(Collider? Own, Collider? Other, Vector3 Point, Vector3 Normal, float Speed);
