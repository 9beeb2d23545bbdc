using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>How the killing blow throws the body.</summary>
public abstract partial class ZombieBase
{
    private const float ShotPush = 3000f,
        RagdollTime = 4f;

    /// <summary>Of a body in slow motion: it falls with a hundredth of its weight.</summary>
    private const float SlowFall = 0.1f;

    /// <summary>More than a slow frame takes.</summary>
    private const float SecondsToAnswer = 0.35f;

    /// <summary>Degrees that a death clip may straighten a back by.</summary>
    private const float Stoop = 30f;

    protected const string DyingBlast = "Effects/Ef_ZombieBoomExplosion_orange";
    private const int ThrownByBlast = 3;

    public ZombieRagdoll? myRagdoll;

    /// <summary>Which deaths may end in a ragdoll.</summary>
    public RagdollState myRagdollState = RagdollState.All;

    /// <summary>The push of the killing blow, waiting for a ragdoll.</summary>
    public RagdollEffect? myRagdollEff;

    public static bool ApplyRagdollForGun(GunType guntype) =>
        guntype
            is GunType.Normal
                or GunType.ShotGun
                or GunType.AutoAim
                or GunType.MiniGun
                or GunType.Lightning
                or GunType.Sniper
                or GunType.Crossbow;

    /// <summary>Turns the dying body into a ragdoll, when this death may have one.</summary>
    public void ApplyRagdoll(RagdollBoneType boneType)
    {
        if (myRagdollState == RagdollState.None || myRagdollEff == null || myRagdoll != null)
        {
            return;
        }

        LieDown(boneType);
        myRagdoll!.ApplyRagdollEffect(myRagdollEff);
        SoundManager.instance.BodyFalls(Object.Position);
        timeDestroying = Kind.Flies && game.missiontype == MissionType.AR ? 1f : RagdollTime;
        DestroyLater(timeDestroying);
    }

    /// <summary>On weak devices clips let the dead fall.</summary>
    protected static bool FallsAsRagdoll => DeviceInfo.instance.performanceLevel != PerformanceLevel.Low;

    /// <summary>It died in the middle of a blow or bent: death clips begin upright, so it falls as it is, on weak devices too.</summary>
    protected bool FitsNoDeathClip { get; private set; }

    private bool CanBeThrown =>
        myRagdollState != RagdollState.None && !Kind.Bursts && !IsBoss() && !isDeadByIceExplosion && !isDeadImmediate;

    /// <summary>
    /// It has died and will be thrown with the next physics step. Until then it keeps its pose: at few frames a second a death clip
    /// would have faded in by then, and all whom one blast kills would fly off in the same one.
    /// </summary>
    public void AwaitThrow()
    {
        if (!CanBeThrown)
        {
            return;
        }

        bool isThrown = FallsAsRagdoll && myRagdollEff != null;
        if (!isThrown)
        {
            FitsNoDeathClip = FitsNoDeathClip || WasActing || animManager?.Straightening() > Stoop;
            if (FitsNoDeathClip && myRagdollEff == null)
            {
                PushWith(default, Object.Position);
            }
        }

        if (isThrown || FitsNoDeathClip)
        {
            SetAnimated(false);
        }
    }

    /// <summary>Its death broke off something that has it far from upright: a blow, a throw or a song.</summary>
    protected virtual bool WasActing => stateManager?.prevState is ZombieState.Attack or ZombieState.Throw;

    /// <summary>The tables have not answered its death: from a landing, for one, they lead only to its end.</summary>
    protected bool HasNoDeathClip => DeadFor > SecondsToAnswer;

    private bool IsLeftStanding =>
        livingState == ZombieLivingState.ZOMBIE_DYING
        && !isDestroying
        && HasNoDeathClip
        && stateManager is { currentState: not ZombieState.Dead }
        && Kind is { Bursts: false, LeavesCorpse: true, Flies: false };

    /// <summary>Else it would stay as a corpse that stands or squats.</summary>
    private void FallAsItIs()
    {
        if (myRagdollEff == null)
        {
            PushWith(default, Object.Position);
        }

        stateManager!.DieNow();
    }

    /// <summary>Physics takes the body over as it is.</summary>
    protected void LieDown(RagdollBoneType boneType)
    {
        if (myRagdoll == null)
        {
            SetShadow(false);
            myRagdoll = new ZombieRagdoll(this, boneType);
            myRagdoll.CreateRagdoll();
            KeepFallingPace();
            SetAnimated(false);
        }
    }

    /// <summary>The blast of a dying kind, or of one that a mod fills with powder: it takes a share of the health of all around.</summary>
    public void ExploseAfterDead(float damAsPercent, float radius)
    {
        if (EffectPoolManager.instance.SpawnEff(DyingBlast) is { } blast)
        {
            blast.Position = Object.Position;
        }

        SoundManager.instance.ZombieExplosivePart(partDead, Object.Position);
        HurtAround(radius, Skill_Type.FireEnvir, other => (int)(damAsPercent / 100f * other.totalHP));
        Despawn(true); // Nothing is left to lie there.
    }

    /// <summary>Its burst hurts all who live around it. The first few are thrown; the others only fall.</summary>
    /// <param name="damageTo">0 spares somebody.</param>
    protected void HurtAround(float reach, Skill_Type kind, Func<ZombieBase, int> damageTo)
    {
        if (battle.Result == Gameplay.Outcome.Won)
        {
            return; // The others fall anyway, and nobody is paid for that.
        }

        int hit = 0;
        foreach (ZombieBase other in game.zombilePool.zombiesSpawned.ToArray())
        {
            Vector3 direction = other.Feet - Object.Position;
            if (
                other != this
                && other.livingState == ZombieLivingState.ZOMBIE_LIVING
                && direction.Length() < reach
                && damageTo(other) is > 0 and var taken
            )
            {
                other.BeHitSkill(
                    ZombiePart.None,
                    AnimSkill.Fire,
                    taken,
                    Object.Position,
                    direction,
                    kind,
                    isRagdoll: hit++ < ThrownByBlast
                );
            }
        }
    }

    /// <summary>Where it stands, also while a clip carries it away from its own place.</summary>
    protected internal virtual Vector3 Feet => Object.Position;

    private void FallToShot(Vector3 pointHit, Vector3 dir, ShowHPType showHpType, List<ZombiePart> parts)
    {
        if (!isDeadByIceExplosion)
        {
            zombieSbApEffControl.OrNone()?.DeActiveEffect();
            PushByShot(pointHit, dir);
            if (showHpType == ShowHPType.Total && !isDeadAlready)
            {
                listHpShow.Add(new PosShowHP(0f, ShowHPType.Total));
            }

            Dead(parts[^1], AnimSkill.None, AnimStrength.Normal);
            saveOldHPBulletHit = curTotalHP;
        }

        parts.Clear();
    }

    protected virtual void PushByShot(Vector3 pointHit, Vector3 dir)
    {
        PlayerController? player = game.player;
        if (myRagdollState.HasFlag(RagdollState.DeadSpecialState) && isSpecicalState())
        {
            PushWith(default, pointHit);
        }
        else if (
            myRagdollState.HasFlag(RagdollState.DeadByShortGun)
            && player?.gun?.gunConfig is { } gun
            && ApplyRagdollForGun((GunType)gun.gunType)
            && Rng.Range(0, 100) < gun.ragdollPercent
            && Vector3.Distance(player.Object.Position, Object.Position) <= gun.ragdollDistance
        )
        {
            Vector3 direction = dir.LengthSquared() < 9.9999994e-11f ? Object.Position - player.Object.Position : dir;
            PushWith(Direction(direction) * gun.ragdollForce, pointHit);
        }
        else if (myRagdollState.HasFlag(RagdollState.DeadNormally))
        {
            PushWith(Direction(dir) * ShotPush, pointHit);
        }
    }

    protected void PushWith(Vector3 force, Vector3 point)
    {
        myRagdollEff = new RagdollEffect();
        myRagdollEff.SetForceEffect(force, point);
    }

    private bool IsHeldByHint => TimeScale < 1f && VTutorialManager.isSlowMotion;

    /// <summary>Slow motion lets whoever is in the air fall on slowly. While a hint holds the battle, he hangs as still as the living stand.</summary>
    private void KeepFallingPace()
    {
        if (myRagdoll != null)
        {
            myRagdoll.Pace =
                isDespawned || TimeScale >= 1f ? 1f
                : IsHeldByHint ? 0f
                : isSinking ? 1f
                : SlowFall;
        }
    }

    private void RemoveRagdoll()
    {
        if (myRagdoll != null || myRagdollEff != null)
        {
            myRagdoll?.Cleanup();
            myRagdoll = null;
            SetAnimated(true);
            Object.Get<ClipPlayer>()?.Stop(); // Or a blow out of which it fell would land in the next life.
        }

        myRagdollEff = null;
        FitsNoDeathClip = false;
    }

    private void SetAnimated(bool value)
    {
        if (Object.Get<ClipPlayer>() is { } clips)
        {
            clips.On = value;
        }
        else if (Object.Get<Animator>() is { } animator)
        {
            animator.On = value;
        }
    }

    protected static Vector3 Direction(Vector3 direction) => direction.Length() <= 1e-5f ? default : Vector3.Normalize(direction);
}
