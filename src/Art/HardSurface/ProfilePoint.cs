using System.Numerics;

namespace SableFen.Art.HardSurface;

/// <param name="Mitre">How the point moves when the outline grows by 1.</param>
internal readonly record struct ProfilePoint(Vector2 Position, Vector2 Normal, Vector2 Mitre);
