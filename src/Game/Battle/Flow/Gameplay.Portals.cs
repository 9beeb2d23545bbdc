using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>On the player's own floor zombies step out of portals, and bonus zombies out of planes that the camera finds.</summary>
public sealed partial class Gameplay
{
    /// <summary>Places in the wave of bonus zombies that wait for a plane.</summary>
    public List<int> ARZombieQueue = [];

    private bool QueuesForPlane(ZombieSpawned slot, int place)
    {
        if (slot.isBonus)
        {
            ARZombieQueue.Add(place);
        }

        return slot.isBonus;
    }

    private static bool ComesOverhead(ZombieSpawned slot) => ZombieKinds.Of((ZombieModel)slot.zombieType)?.IsOverhead == true;

    private void OpenPortal(ZombieSpawned slot)
    {
        slot.isOut = true;
        StartRoutine(SpawnZombieDelay(1f, slot, null));
        if (
            getPositionComing(slot.spawnPointIndex, false, null, false, out SpawnPoint arrival)
            && EffectPoolManager.instance.SpawnEff("Effects/EF_ZombiePortal") is { } portal
        )
        {
            portal.Position = arrival.Position;
        }
    }
}
