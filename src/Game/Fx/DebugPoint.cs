using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Tags a point that has nothing to draw, so that a developer can list such points in a running scene.</summary>
public sealed class DebugPoint : Component;
