using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Routes;

/// <summary>Carries the routines that end when a battle is left.</summary>
public sealed class InitPosZombie : SingletonMono<InitPosZombie>
{
    public SceneObject[] pos = [];
}

/// <summary>Where a leaping boss can land, and where he can go on from there.</summary>
public sealed class JumpPos : Component
{
    public JumpPos[] nextpos = [], prevertpos = [];
}
