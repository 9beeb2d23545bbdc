/*
 * Selects the Chief family of states for the inherited armoured-boss logic.
 */
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

public sealed class ZombieChiefStateManager : ZombieArmouredStateManager
{
    protected override StateManagerID Family => StateManagerID.Chief;
}
