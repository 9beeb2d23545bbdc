using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>A boss howls: his servants fall, and two seconds later others come in their place.</summary>
public sealed partial class Gameplay
{
    public enum ZombieServant
    {
        None = 0,
        KillAllZombieServant = 1,
        WaitingForZombieServantDead = 2,
        SpawnZombieServant = 3,
    }

    private const float ServantPause = 2f;

    public ZombieServant currentZombieServantState;

    private float timeDead;

    /// <summary>Called by the boss who howls.</summary>
    public void TrollCallServant() => currentZombieServantState = ZombieServant.KillAllZombieServant;

    public void UpdateZombieServant()
    {
        switch (currentZombieServantState)
        {
            case ZombieServant.KillAllZombieServant:
                KillAllZombieServant();
                currentZombieServantState = ZombieServant.WaitingForZombieServantDead;
                timeDead = 0f;
                break;
            case ZombieServant.WaitingForZombieServantDead:
                timeDead += Clock.Delta;
                if (timeDead >= ServantPause)
                {
                    currentZombieServantState = ZombieServant.SpawnZombieServant;
                }

                break;
            case ZombieServant.SpawnZombieServant:
                currentZombieServantState = ZombieServant.None;
                SpawnZombieServant();
                break;
        }
    }

    public void KillAllZombieServant()
    {
        StopAllSpawnZombieCoroutine();

        // Asked of the pool: a slot may still name a body that has long been handed to somebody else.
        foreach (ZombieBase servant in game.zombilePool.zombiesSpawned.ToArray())
        {
            if (servant is { isStartedAction: true, isDespawned: false } && !servant.IsBoss())
            {
                if (!servant.isDeadAlready)
                {
                    ControlEffectObject.instance?.ZombieServantDead(servant.Object.Position);
                    SoundManager.instance.ServantDead(servant.Object.Position);
                    servant.EndItself();
                }

                servant.GiveUpPlace(); // The next do not wait until the bodies have fallen.
            }
            else if (servant is { willStartAction: true, isDespawned: false } && !servant.IsBoss())
            {
                servant.Despawn(true); // Counted as out, but not seen yet.
            }
        }
    }

    public void SpawnZombieServant()
    {
        if (numberWaveBattle == 0)
        {
            return;
        }

        currWaveBattle = (currWaveBattle + 1) % numberWaveBattle;
        if (gamePlayWaves[currWaveBattle].zombieList.Count <= 1)
        {
            currWaveBattle = (currWaveBattle + 1) % numberWaveBattle;
        }

        foreach (ZombieSpawned slot in gamePlayWaves[currWaveBattle].zombieList)
        {
            if (slot.IsOut && !ZombieBase.IsBossModel((ZombieModel)slot.zombieType))
            {
                // Its last body is a corpse or another slot's by now. It gets a fresh one when its turn comes.
                slot.IsOut = false;
                slot.zombieBase = null;
                slot.zombieTrans = null;
            }
        }

        CalculateSpawnZombie(0f, currWaveBattle, true);
    }
}
