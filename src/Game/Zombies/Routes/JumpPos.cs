using SableFen.Engine;

namespace SableFen.Game.Zombies.Routes;

/// <summary>Where a leaping boss can land, and where he can go on from there.</summary>
public sealed class JumpPos : Component
{
    public JumpPos[] nextpos = [],
        prevertpos = [];
}
