/*
 * Takes damage that strikes the whole body at once. BeHitSkill lets deflection and the protector
 * act first, shows the number, and then lowers the health through TakeFromAll; ReduceHPBySkill
 * goes to TakeFromAll without asking either. After that the zombie dies, through DieOfSkill or
 * directly through Dead, or else React has it freeze, burn or flinch. Both ways in turn back if it
 * is dead or despawned already, so a late blast cannot kill it twice.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Blasts, flames, ice and lightning. They act at once and on the whole body.</summary>
public abstract partial class ZombieBase
{
    /// <summary>
    /// SkillPush scales the direction of the blow; the other two describe the blast and go to the
    /// ragdoll as they are.
    /// </summary>
    private const float SkillPush = 1500f,
        BlastPush = 8000f,
        BlastRadius = 100f;

    /// <summary>Multiplies the radius within which a blast reaches it.</summary>
    public virtual float BlastReach => 1f;

    /// <summary>Damage to the whole body.</summary>
    /// <param name="isRagdoll">Whoever dies of it is thrown.</param>
    /// <param name="arrow">Without effect here.</param>
    public virtual void BeHitSkill(
        ZombiePart part,
        AnimSkill skill,
        int damage,
        Vector3 pointHit,
        Vector3 dir,
        Skill_Type _Skill_Type,
        bool isRagdoll = false,
        ShockWave? shockWave = null,
        Flame? flame = null,
        Arrow? arrow = null,
        bool freezeBySkin = false
    )
    {
        // Judged at the point of its volume nearest to the blast, as the centre may lie far off;
        // without a volume the given point serves.
        if (isDeadAlready || isDespawned || Deflects(Volume.OrNone()?.NearestPoint(pointHit) ?? pointHit))
        {
            return;
        }

        // The cast cuts off fractions: if the protector lets 0.9 through, that is 0 and nothing
        // happens, not even a number.
        int taken = protector == null ? damage : (int)protector.Take(damage, part);
        if (taken < 1)
        {
            return;
        }

        // Must come before the health is taken, because it may replace the damage.
        ShowSkillDamage(ref taken, _Skill_Type, shockWave, flame);
        currentflame = flame != null;
        // A flame takes only from body and total. Skill_Type.Fire without a flame spares the head
        // but not the limbs.
        TakeFromAll(
            taken,
            sparesHead: HeadIsMultiplier || _Skill_Type == Skill_Type.Fire || flame != null,
            sparesLimbs: flame != null
        );
        if (isDead())
        {
            DieOfSkill(skill, pointHit, dir, _Skill_Type, isRagdoll, currentflame);
            return;
        }

        // While frozen it loses health without a reaction; its health is still queued for showing.
        if (!beingFrozen)
        {
            React(part, skill, taken, pointHit, _Skill_Type, freezeBySkin);
        }

        QueueTotalHealth();
    }

    /// <summary>Damage that neither armour nor immunity keeps off.</summary>
    public virtual void ReduceHPBySkill(AnimSkill skill, int damage)
    {
        if (isDeadAlready || isDespawned)
        {
            return;
        }

        // Read before the hat is hit, so the head is spared from this blow whatever becomes of the
        // hat.
        bool wearsHat = zombieEquipment?.hasHat == true;
        if (wearsHat)
        {
            zombieEquipment!.BeHit(damage, EquipType.Hat);
        }

        TakeFromAll(damage, sparesHead: HeadIsMultiplier || wearsHat, sparesLimbs: false);
        if (!isDead())
        {
            return;
        }

        zombieSbApEffControl.OrNone()?.DeActiveEffect();
        if (myRagdollState.HasFlag(RagdollState.DeadSpecialState) && isSpecicalState())
        {
            PushWith(default, Object.Position);
        }
        else if (myRagdollState != RagdollState.None)
        {
            // Drops a push prepared earlier, so that it does not throw the body now.
            myRagdollEff = null;
        }

        Dead(ZombiePart.None, skill, AnimStrength.Normal);
    }

    /// <summary>
    /// Each pool loses the full damage and stops at 0, while the total loses it once: 30 takes a
    /// head of 20 to 0, a body of 100 to 70 and a total of 150 to 120.
    /// </summary>
    protected void TakeFromAll(int damage, bool sparesHead, bool sparesLimbs)
    {
        if (!sparesHead)
        {
            curHeadHP = Math.Max(0, curHeadHP - damage);
        }

        curBodyHP = Math.Max(0, curBodyHP - damage);
        // Relies on the limbs following one another in Pool, from LArm to RLeg.
        for (Pool limb = Pool.LArm; !sparesLimbs && limb <= Pool.RLeg; limb++)
        {
            Empty(limb, damage, isSpared: false);
        }

        curTotalHP = Math.Max(0, curTotalHP - damage);
    }

    private void ShowSkillDamage(ref int damage, Skill_Type type, ShockWave? shockWave, Flame? flame)
    {
        bool isCrit = false;
        // Waves and flames show their own damage, not what was left after the protector. If both
        // are given, the flame's critical mark is the one that remains.
        if (shockWave != null)
        {
            isCrit = shockWave.isCrit;
            ShowDamage(shockWave.damage, isCrit);
        }

        if (flame != null)
        {
            isCrit = flame.isCrit;
            ShowDamage(flame.damage, isCrit);
            // Used up here: the next hit of this flame is critical only if it is marked anew.
            flame.isCrit = false;
        }

        if (shockWave == null && flame == null)
        {
            if (type == Skill_Type.FireMiniGrenade && game.player?.gun is { } gun)
            {
                // The gun's damage replaces what was passed in, and through the reference the
                // caller takes this amount from the health.
                damage = gun.GetDamage(out isCrit);
            }

            ShowDamage(damage, isCrit);
        }
        else if (isCrit)
        {
            HitFeedback.ShowCritical();
        }
    }

    private void ShowDamage(int damage, bool isCrit) =>
        HitFeedback.ShowDamage(damage, isCrit, (headPart.OrNone()?.Object ?? Object).Position, Object);

    protected void React(ZombiePart part, AnimSkill skill, int damage, Vector3 pointHit, Skill_Type type, bool freezeBySkin)
    {
        // Freezing stands in for the whole reaction: the state manager is not told of the hit.
        if (freezeBySkin)
        {
            FreezeBySkin(pointHit);
            return;
        }

        if (type == Skill_Type.FireEnvir)
        {
            CatchFire(damage);
        }
        else if (type == Skill_Type.FireMiniGrenade)
        {
            // Treated like a shot at some part, so the state manager gets no skill. Burning
            // surroundings, in contrast, keep both part and skill.
            part = AnyPartBelowHead();
            skill = AnimSkill.None;
        }

        stateManager?.BeHit(part, skill, false);
    }

    protected virtual void DieOfSkill(
        AnimSkill skill,
        Vector3 pointHit,
        Vector3 dir,
        Skill_Type type,
        bool isRagdoll,
        bool byFlame
    )
    {
        // Whoever dies by flame keeps the effect on its body.
        if (!byFlame)
        {
            zombieSbApEffControl.OrNone()?.DeActiveEffect();
        }

        if (myRagdollState.HasFlag(RagdollState.DeadSpecialState) && isSpecicalState())
        {
            // Killed in a special state, it gets no direction to fly in.
            PushWith(default, pointHit);
        }
        else if (myRagdollState.HasFlag(RagdollState.DeadBySkill) && (isRagdoll || Kind.FallsToEverySkill))
        {
            myRagdollEff = new RagdollEffect();
            myRagdollEff.SetMixEffect(Direction(dir) * SkillPush, pointHit, BlastPush, pointHit, BlastRadius);
        }

        listHpShow.Add(new PosShowHP(0f, ShowHPType.Total));
        // Only a throwing blow passes its skill on to Dead. Otherwise AnimSkill.None goes there,
        // with a random part or, for a flame, BodyBelow.
        if (isRagdoll)
        {
            Dead(IsBoss() ? ZombiePart.BodyBelow : ZombiePart.None, skill, AnimStrength.Normal, type);
        }
        else
        {
            Dead(byFlame ? ZombiePart.BodyBelow : AnyPartBelowHead(), AnimSkill.None, AnimStrength.Normal, type);
        }

        Tell(CombatEventType.Earned);
    }

    /// <summary>The skin of the gun knows how long; else the ability does.</summary>
    private void FreezeBySkin(Vector3 pointHit)
    {
        // 0 without a gun or a skin that freezes, which leaves the time to the ability.
        byte seconds = game.player?.gun?.SkinFreezeTime ?? 0;
        zombieSbApEffControl.OrNone()?.InitializeSpAb(game.GetTotalIceSkill(), pointHit, Skill_Type.Ice, true, seconds);
    }

    /// <summary>
    /// Parts are single bits: a draw of 3 gives 1 &lt;&lt; 3 = 8. The draw begins at 1, which keeps
    /// the lowest bit out.
    /// </summary>
    private static ZombiePart AnyPartBelowHead() => (ZombiePart)(1 << Rng.Range(1, 11));
}
