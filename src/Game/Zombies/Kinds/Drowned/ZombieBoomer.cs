using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// One of the drowned: swollen with gas, and nobody should stand near when it bursts. It walks up to the player and does that by
/// itself; shot dead it bursts where it fell.
/// </summary>
public sealed class ZombieBoomer : ZombieBurster
{
    /// <summary>It bursts at the player's side: no distance helps.</summary>
    public bool selfExplore;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Boomer;

    protected override string BurstSound => "Sound/World/DrownedBurst";

    protected override bool BlastReachesPlayer => selfExplore || base.BlastReachesPlayer;

    public override void CacheStateManager() => SetStateManager<ZombieBoomerStateManager>();

    /// <summary>It leans against the barrier and waits for others to bring it down.</summary>
    public override void AttackObstacle(ObstacleBase obs)
    {
        if (obs.State == ObstacleBase.ObstacleState.Down)
        {
            return;
        }

        stopbyobstacle = true;
        curObs = obs;
        obs.AddToStuckList(this);
        PauseNavigation();
        StopNavigation();
        Idle();
    }

    public override void ObstacleDown()
    {
        stopbyobstacle = false;
        base.ObstacleDown();
    }

    /// <summary>The end begins.</summary>
    /// <param name="self">It has come to the player, and nobody is paid for it.</param>
    public void BoomExplore(bool self)
    {
        if (!isDeadAlready)
        {
            selfExplore = self;
            SoundManager.instance.ZombieAttack(self ? VSystem.instance.player : null, ZOMBIE_TYPE, this);
        }

        EndItself();
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        selfExplore = false;
    }

    protected override void StrikePlayer() => BoomExplore(true);

    protected override void WhileHeld(float seconds)
    {
        if (IsPlayerReached)
        {
            OnPlayerReached(seconds, useRigidbody: true);
        }
        else
        {
            RotateTowardsPlayer(seconds, useRigidbody: true);
        }
    }

    protected override void PlayFuse(float seconds) =>
        SoundManager.instance.PlayAt(
            Object.Position,
            "Sound/Zombies/Drowned/Fuse",
            size: Hearing.Person,
            addPitch: Math.Clamp(1.5f / MathF.Max(seconds, 0.1f) - 1f, 0f, 0.9f)
        );
}
