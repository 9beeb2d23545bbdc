using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Routes;

/// <summary>Carries the routines that end when a battle is left.</summary>
public sealed class InitPosZombie : SingletonMono<InitPosZombie>
{
    public SceneObject[] pos = [];
}
