/*
 * Gives the walker a default model that derived kinds override.
 */
using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

public class ZombieWalk : ZombieBase
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Homeless;

    public void JumpEndTransform()
    {
    }
}
