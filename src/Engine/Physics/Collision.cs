using System.Numerics;

namespace SableFen.Engine;

/// <summary>A collision between two solid colliders, seen from one side.</summary>
/// <param name="Own">The collider of the side that is notified; none for a ragdoll.</param>
/// <param name="Other">What it struck; none for a ragdoll.</param>
/// <param name="Normal">Away from the other.</param>
/// <param name="Speed">Relative speed along the normal.</param>
public readonly record struct Collision(Collider? Own, Collider? Other, Vector3 Point, Vector3 Normal, float Speed);
