using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies;

/// <summary>Shots. Health changes at once; the body reacts on the next frame, when all hits of the shot are known.</summary>
public abstract partial class ZombieBase
{
    /// <summary>The last shot touched the head.</summary>
    public bool isHeadshot;

    /// <summary>The shot that is being told of, or that has killed it, was the drone's.</summary>
    public bool IsShotByDrone { get; internal set; }

    public Vector3 _pointHit,
        _dir;
    public ShowHPType _showHpType;

    /// <summary>Parts hit since the last frame.</summary>
    public List<ZombiePart> _beHitPart = [];

    private static VSystem game => VSystem.instance;

    private static Gameplay battle => Gameplay.instance;

    /// <summary>In campaign missions the row of a zombie tells how much more a head shot takes, and the head has no health of its own.</summary>
    protected static bool HeadIsMultiplier => game.missiontype == MissionType.RegionMission;

    /// <summary>Nothing hurts it now. Bonus zombies have some seconds of that, whatever their kind.</summary>
    public bool IsInvulnerable => isImmune() || (isARBonus && game.missiontype == MissionType.AR && immortal_Timer > 0f);

    /// <summary>One shot that hit one part.</summary>
    public virtual void BeHit(
        int damage,
        ZombiePart beHitPart,
        Vector3 pointHit,
        Vector3 dir,
        bool isCrit,
        bool isForcedDead,
        bool byFlameThrower,
        bool freezeBySkin
    )
    {
        if (isDead() || Deflects(pointHit))
        {
            return;
        }

        int taken = Weaken(isForcedDead ? totalHP : damage, beHitPart);
        if (taken < 1)
        {
            return;
        }

        TakeFrom(beHitPart, taken);
        Tell(CombatEventType.Hit, beHitPart);
        OnHpDecreased?.Invoke(beHitPart, taken);
        if (beHitPart == ZombiePart.Head && isDead())
        {
            StartLastingRoutine(Gameplay.AfterShot(SoundManager.instance.PlayHeadShotSound));
        }

        QueueHit(beHitPart, pointHit, dir, byFlameThrower);
        if (isDead())
        {
            Shatter(beHitPart);
        }
        else if (byFlameThrower)
        {
            CatchFire(taken);
        }
        else if (freezeBySkin)
        {
            FreezeBySkin(pointHit);
        }
    }

    /// <summary>Plays what the queued hits do to the body, once a frame.</summary>
    public virtual void BeHitDelay(Vector3 pointHit, Vector3 dir, ShowHPType showHpType, List<ZombiePart> beHitPart)
    {
        if (isDead())
        {
            FallToShot(pointHit, dir, showHpType, beHitPart);
            return;
        }

        behitCount++;
        if (beingFrozen && stateManager is ZombieWalkStateManager && beHitPart.Exists(IsLostLeg))
        {
            zombieSbApEffControl.OrNone()?.DeActiveEffect();
            ShowReactions(beHitPart);
        }
        else if (!beingFrozen)
        {
            ShowReactions(beHitPart);
        }

        if (showHpType == ShowHPType.Total)
        {
            QueueTotalHealth();
        }

        saveOldHPBulletHit = curTotalHP;
    }

    /// <summary>It cannot be hurt now.</summary>
    public virtual bool isImmune() => false;

    /// <summary>Nothing hurts it now, and whoever tries sees and hears that at the place he hit.</summary>
    public bool Deflects(Vector3 pointHit)
    {
        bool isVain = IsInvulnerable;
        if (isVain)
        {
            ControlEffectObject.instance?.HitProtectedZombie(Object, pointHit);
            SoundManager.instance.BulletDeflected(pointHit);
        }

        return isVain;
    }

    /// <summary>Changing, appearing or climbing: it must not lose a limb in the middle of that.</summary>
    public bool isSpecicalState() =>
        stateManager is { } manager
        && (
            manager.currentState is ZombieState.ChangeState or ZombieState.Appear or ZombieState.StepUpFenceAndJump
            || manager.IsLock(AnimLock.ChangingState | AnimLock.Appear)
            || manager.BeHitByFire
        );

    /// <summary>Arrows stay in the body and never tear anything off.</summary>
    public static bool hitByArrow() => (GunType)(game.player?.gun?.gunConfig?.gunType ?? 0) == GunType.Crossbow;

    private int Weaken(int damage, ZombiePart part)
    {
        int more = weakpoints.HasWeak(part) ? (int)Math.Min(weakpoints.weakPointMulti * damage, int.MaxValue) : damage;
        return protector == null ? more : (int)protector.Take(more, part);
    }

    private void TakeFrom(ZombiePart part, int damage)
    {
        switch (PoolOf(part))
        {
            case Pool.Head:
                SubHeadHP(damage);
                break;
            case Pool.None:
                TakeFromEquipment(part, damage);
                break;
            case var pool:
                Empty(pool, damage, isSpecicalState() || hitByArrow());
                curTotalHP = Math.Max(0, curTotalHP - damage);
                break;
        }
    }

    /// <summary>Head shots take more of the whole than others.</summary>
    private void SubHeadHP(int damage)
    {
        if (!HeadIsMultiplier && curHeadHP > 0)
        {
            Empty(Pool.Head, damage, isSpecicalState());
            if (curHeadHP < 1)
            {
                StartRoutine(Gameplay.AfterShot(DropHeadItem));
            }
        }

        long lost = HeadIsMultiplier ? (long)(zombieConfig.headHP / 100f * damage) : 3L * damage / 2;
        curTotalHP = (int)Math.Max(0, curTotalHP - lost);
        if (HeadIsMultiplier && isDead())
        {
            curHeadHP = 0;
        }
    }

    /// <summary>Takes from one pool. A limb that comes to nothing is lost, unless this moment or this weapon spares it.</summary>
    private void Empty(Pool pool, int damage, bool isSpared)
    {
        ref int health = ref this[pool];
        if (health <= 0)
        {
            return;
        }

        health -= damage;
        if (health < 1)
        {
            health = isSpared ? 1 : 0;
            numOfDeadPart += isSpared || pool is Pool.Head or Pool.Body ? 0 : 1;
        }
    }

    private void TakeFromEquipment(ZombiePart part, int damage)
    {
        EquipType type = part == ZombiePart.Shield ? EquipType.Shield : EquipType.Hat;
        if (
            part is not (ZombiePart.Shield or ZombiePart.Hat)
            || !zombieEquipment.Exists()
            || zombieEquipment.Piece(type) is not { } piece
        )
        {
            return;
        }

        piece.BeHit(damage);
        if (piece.curHP > 0)
        {
            listHpShow.Add(
                new PosShowHP(piece.curHP / (float)piece.totalHp, type == EquipType.Shield ? ShowHPType.Shield : ShowHPType.Hat)
            );
        }
        else if (game.player?.lastAct != LastAction.FireMGL)
        {
            Tell(CombatEventType.EquipmentLost, part);
        }
    }

    private void QueueHit(ZombiePart part, Vector3 pointHit, Vector3 dir, bool byFlameThrower)
    {
        if (!byFlameThrower && !beingFrozen)
        {
            Object.Get<HitFlinch>()?.Hit(pointHit, dir);
        }

        _pointHit = pointHit;
        _dir = dir;
        _showHpType = part switch
        {
            ZombiePart.Shield when zombieEquipment?.hasShield == true => ShowHPType.Shield,
            ZombiePart.Hat when zombieEquipment?.hasHat == true => ShowHPType.Hat,
            _ => ShowHPType.Total,
        };

        // Flames do not make it flinch, but the one that kills must be followed by a death.
        if (part is not (ZombiePart.Shield or ZombiePart.Hat) && (!byFlameThrower || isDead()))
        {
            _beHitPart.Add(part);
        }
    }

    /// <summary>A frozen body breaks at once; any other falls on the next frame.</summary>
    private void Shatter(ZombiePart part)
    {
        if (!beingFrozen)
        {
            return;
        }

        isDeadByIceExplosion = true;
        zombieSbApEffControl.OrNone()?.DeActiveEffect();
        ZombieEffect.instance.PlayEffectIceExplosionZombie(Object.Position);
        Dead(part, AnimSkill.None, AnimStrength.Normal);
    }

    private void ShowReactions(List<ZombiePart> parts)
    {
        if (stateManager != null)
        {
            foreach (ZombiePart part in parts)
            {
                stateManager.BeHit(part, AnimSkill.None, isExplore(part));
            }
        }

        parts.Clear();
    }

    private bool IsLostLeg(ZombiePart part) => PoolOf(part) is Pool.LLeg or Pool.RLeg && isExplore(part);

    protected void QueueTotalHealth() =>
        listHpShow.Add(new PosShowHP(Math.Max(curTotalHP, 0) / (float)totalHP, ShowHPType.Total));

    private void UpdateHits()
    {
        if (
            _beHitPart.Count > 0
            && battle.playingLastShotSniperStep is not (1 or 2)
            && game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE
        )
        {
            BeHitDelay(_pointHit, _dir, _showHpType, _beHitPart);
        }
    }
}
