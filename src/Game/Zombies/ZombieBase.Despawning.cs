using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>From the ground where it fell back to the pool.</summary>
public abstract partial class ZombieBase
{
    private const float RestAfterDeath = 0.8f;

    /// <summary>A boss's body does not vanish at once.</summary>
    private const float LongestFading = 1.2f;

    private Routine? destruction;

    private bool hasGivenUpPlace;

    /// <summary>Dead, and still counted among those who are about.</summary>
    public bool IsFalling => isDeadAlready && !hasGivenUpPlace;

    /// <summary>It lies there until its time is up.</summary>
    public bool isDestroying;

    public float timeDestroying;

    /// <summary>Its death clip has ended, after so many seconds.</summary>
    public virtual void DeadDone(float timeLength)
    {
        if (livingState == ZombieLivingState.ZOMBIE_DYING)
        {
            timeDestroying = timeLength;
            DestroyLater(timeLength + RestAfterDeath);
        }
    }

    /// <summary>Waits, then leaves the scene.</summary>
    public void DestroyedMe(float seconds) => DestroyLater(seconds);

    /// <summary>The end of a boss: what is in him goes up, and the won battle ends.</summary>
    public void PlayBoomEffect(float waitingTime) => StartLastingRoutine(LastBlast(waitingTime));

    /// <summary>It reaches all around, and is heard.</summary>
    protected virtual void Blast(Vector3 place)
    {
        SoundManager.instance.Explosion(place);
        game.player.OrNone()?.UseFireSpecial(place with { Y = 0f });
    }

    /// <summary>
    /// For what must still happen after a despawn; it ends with the battle. A zombie's own routines end when the pool takes it
    /// back, so that none reaches into the next life of the same body. This one must not touch the body after that.
    /// </summary>
    protected static Routine StartLastingRoutine(IEnumerator<Wait> routine) => battle.StartRoutine(routine);

    private IEnumerator<Wait> LastBlast(float seconds)
    {
        Vector3 place = Object.Position;
        int life = uuid;
        yield return Wait.Seconds(seconds);
        bool isThere = this.Exists() && uuid == life && !isDespawned;
        Blast(isThere ? Object.Position : place);
        battle.Win("", showsLastShot: true);
    }

    /// <summary>
    /// Out of the scene and back to the pool. The body of an ordinary death lies there for a while, unless forced; what was torn or
    /// shattered leaves none.
    /// </summary>
    public virtual void Despawn(bool force)
    {
        OnSpeedChanged = null;
        if (isDespawned)
        {
            return;
        }

        RemoveAllArrow();
        SetVolume(false);
        SetShadow(false);
        isDespawned = true;
        KeepFallingPace();
        livingState = ZombieLivingState.ZOMBIE_DESPAWNED;
        destruction?.Stop();
        isDestroying = false;
        OnZombieDestroyed?.Invoke();
        GiveUpPlace();
        if (!force && isDeadAlready && !isDeadByIceExplosion && !isDeadImmediate && !Kind.Bursts && !IsBoss())
        {
            battle.KeepCorpse(this);
            StartRoutine(Lie());
            return;
        }

        LeaveScene();
    }

    /// <summary>From now on another may come in its stead, though its body may still be falling.</summary>
    public void GiveUpPlace()
    {
        if (!hasGivenUpPlace)
        {
            hasGivenUpPlace = true;
            battle.ZombieDestroyed(this);
        }
    }

    /// <summary>Gone without a trace.</summary>
    public void ZombieDisappear()
    {
        Despawn(false);
        ShowHeadPumpkin(false, true);
    }

    /// <summary>In its own time: slow motion gives the dying more time to fall.</summary>
    protected void DestroyLater(float seconds)
    {
        destruction?.Stop();
        destruction = StartRoutine(Destruction(seconds));
    }

    private IEnumerator<Wait> Destruction(float seconds)
    {
        isDestroying = true;
        float fading = MathF.Min(seconds * 0.4f, LongestFading);
        yield return isSinking ? AfterHints(seconds - fading) : After(seconds - fading);
        if (IsBoss() && isDeadAlready && !isSinking && !Kind.Bursts && !IsWatchedByRide)
        {
            SinkAway(fading);
        }

        yield return AfterHints(fading);
        isDestroying = false;
        ShowHeadPumpkin(false, true);
        Despawn(isSinking);
    }

    private ZombieDissolve SinkAway(float seconds)
    {
        ZombieDissolve end = Object.Get<ZombieDissolve>() ?? Object.Add<ZombieDissolve>(spawned => spawned.zombieRoot = this);
        end.SinkAway(seconds);
        return end;
    }

    /// <summary>His death clip has begun it, unless he was thrown: then physics took him out of the clip.</summary>
    private ZombieDissolve DissolveAway()
    {
        ZombieDissolve end = Object.Get<ZombieDissolve>()!;
        end.Dissolve();
        return end;
    }

    /// <summary>The camera has ridden a bullet, and may be looking at this body. What was torn apart has none to show.</summary>
    private bool IsWatchedByRide =>
        battle.playingLastShotSniperStep != -1 && !isDeadImmediate && !isDeadByIceExplosion && !Kind.Bursts;

    private IEnumerator<Wait> LeaveAfterRide()
    {
        while (IsWatchedByRide)
        {
            yield return Wait.Frame;
        }

        LeaveScene();
    }

    private void LeaveScene()
    {
        if (IsWatchedByRide)
        {
            StartRoutine(LeaveAfterRide());
            return;
        }

        Object.Position = Gameplay.ZOMBIE_HIDDEN_PLACE;
        foreach (SceneObject mesh in skinnedMesh)
        {
            mesh.Active = false;
        }

        skinnedMesh.Clear();
        Object.Get<ZombieDissolve>()?.Restore();
        RemoveRagdoll();
        shaft = null;
        game.zombilePool.DeSpawnZombie(Object);
    }
}
