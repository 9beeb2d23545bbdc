using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Routes;

/// <summary>A hole that somebody can come out of.</summary>
public sealed class VHole : Component
{
    public HoleType holeType;
}
