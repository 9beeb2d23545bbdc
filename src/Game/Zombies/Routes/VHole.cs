using SableFen.Engine;

namespace SableFen.Game.Zombies.Routes;

/// <summary>A hole that somebody can come out of.</summary>
public sealed class VHole : Component
{
    public HoleType holeType;
}
