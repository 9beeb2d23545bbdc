using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies;

/// <summary>Once alight it burns for five seconds and loses health five times a second.</summary>
public abstract partial class ZombieBase
{
    private const float BurnTick = 0.2f,
        BurnTime = 5f;

    public bool beingFire;

    /// <summary>Seconds left to burn; -1 when it does not.</summary>
    public float onFireTime = -1f;

    public float onFireTakeDamageDelay = BurnTick;

    /// <summary>Health lost with each tick of the fire.</summary>
    public int onFireDamage;

    /// <summary>It was a flame thrower that hurt it last.</summary>
    public bool currentflame;

    private void CatchFire(int damage)
    {
        beingFire = true;
        onFireTime = BurnTime;
        onFireDamage = (int)MathF.Round(damage * Flame.DAMAGE_PERCENT_ONFIRE, MidpointRounding.ToEven);
        zombieSbApEffControl.OrNone()?.ActiveEffect(Skill_Type.FireEnvir);
    }

    /// <summary>Corpses burn on, but feel nothing.</summary>
    private void UpdateBurning()
    {
        if (!beingFire)
        {
            return;
        }

        if (onFireTime <= 0f && !isDead())
        {
            StopBurning();
            return;
        }

        onFireTime -= Clock.Delta;
        if (isDeadAlready)
        {
            return;
        }

        if (onFireTakeDamageDelay > 0f)
        {
            onFireTakeDamageDelay -= Clock.Delta;
        }

        if (onFireTakeDamageDelay <= 0f)
        {
            onFireTakeDamageDelay = BurnTick;
            Burn();
        }
    }

    private void Burn()
    {
        ShowDamage(onFireDamage, false);
        curTotalHP -= onFireDamage;
        if (curTotalHP >= 0)
        {
            QueueTotalHealth();
            return;
        }

        // Not as one more hit: armour that has grown back would take it, and the fire would burn a body that cannot die.
        curTotalHP = 0;
        DieOfSkill(AnimSkill.Fire, Object.Position, Object.Position, Skill_Type.None, isRagdoll: false, currentflame);
    }

    private void StopBurning()
    {
        beingFire = false;
        zombieSbApEffControl.OrNone()?.DeActiveEffect(Skill_Type.FireEnvir);
    }
}
