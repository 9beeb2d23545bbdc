using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>Every death is reported twice: when the health runs out, and when the body leaves the place.</summary>
public sealed partial class Gameplay
{
    private const float FarShot = 15f;

    /// <summary>Zombies that died while no boss was on the field.</summary>
    public int currentZombieDestroyed;

    /// <summary>A boss has died in this battle.</summary>
    public bool isKilledBoss;

    /// <summary>Its health has run out.</summary>
    public void ReallyDead(ZombieBase zombie)
    {
        if (zombie.Kind.CountsAsBossKill)
        {
            CountBoss();
            isKilledBoss = true;
            GetSocialManager.Instance.TakeScreenCapture(CaptureTrigger.killBoss, "KillBoss", 0f, false);
        }

        BattleTally.Current.Deaths++;
        CountForGoal(zombie);
        if (zombie.IsBoss() && Secure())
        {
            WatchBossFall(zombie);
        }

        if (game.boss.Exists())
        {
            return;
        }

        currentZombieDestroyed++;
        if (currentZombieDestroyed >= totalZombie && game.missiontype is not (MissionType.Endless or MissionType.AR))
        {
            Win("", showsLastShot: true);
        }

        if (
            DynamicObjectManager.IsInstanceValid()
            && currWaveBattle >= 0
            && currWaveBattle < gamePlayWaves.Count
            && gamePlayWaves[currWaveBattle].remainZombie < 1
            && game.zombilePool?.NumOfActiveZombie() < 1
            && DynamicObjectManager.instance.isPlayerInElevator()
        )
        {
            DynamicObjectManager.instance.elevator!.CloseDoor();
        }
    }

    /// <summary>It has left the place, or lies there for good.</summary>
    public void ZombieDestroyed(ZombieBase zombie)
    {
        currZombieActive--;
        int model = zombie.zombieConfig.zombieType;
        activeZombieCounts[model] = activeZombieCounts.GetValueOrDefault(model) - 1;
        if (!game.boss.Exists())
        {
            CheckWaveEnd();
        }
        else if (zombie.IsBoss())
        {
            Win("");
        }
    }

    /// <summary>The sniper's last shot is followed to its end when it decides the battle from afar.</summary>
    public bool ShouldActionLastShotSniper(int zombiedeadcount, List<ZombieBase?> listzombiedead, Vector3 hitpoint)
    {
        if (
            game.player is not { } player
            || player.gun.gunID != GUNID.Sniper_AWM
            || game.missiontype is MissionType.Endless or MissionType.AR
            || game.boss.OrNone()?.isDead() == false
            || Vector3.Distance(hitpoint, player.Object.Position) < FarShot
        )
        {
            return false;
        }

        return challengeChecker is { challengeType: ChallengeType.KillZombieByType } goal
            ? goal.KillZombieByType
                + listzombiedead.Count(zombie => zombie.Exists() && zombie.GetZombieType() == goal.killZombieType)
                >= goal.CountTarget
            : zombiedeadcount + currentZombieDestroyed >= totalZombie;
    }

    /// <summary>Developer's button: takes one zombie out of the battle. Those who are still to come belong to their wave.</summary>
    public void RemoveZombie() =>
        game.zombilePool?.zombiesSpawned.Find(zombie => zombie is { isStartedAction: true, isDespawned: false })?.Despawn(false);
}
