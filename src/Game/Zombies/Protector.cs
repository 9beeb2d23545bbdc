/*
 * A small state machine holds armour points in front of a zombie's health. Take drains them in the
 * protect state, and at zero the armour is broken. From there regrowth starts by itself or through
 * StartRegen, and once curKd has run down the machine returns to protect. The machine has to be
 * updated for this, as the countdown runs only in its Update phase.
 */
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies;

public abstract partial class ZombieBase
{
    /// <summary>Only kinds in armour have one.</summary>
    public Protector? protector;

    /// <summary>Armour that takes the damage first, breaks, and grows back.</summary>
    public sealed class Protector
    {
        public const int STATE_PROTECT = 0,
            STATE_REGEN = 1,
            STATE_BROKEN = 2;

        private readonly ZombieBase zombie;
        private readonly float kooldown;
        private readonly bool autoRegen;
        private float maxHp,
            curKd;

        /// <param name="kd">Seconds until it has grown back.</param>
        /// <param name="auto">Begins to grow back by itself.</param>
        public Protector(ZombieBase zombie, float hp, float kd, bool auto = true)
        {
            this.zombie = zombie;
            maxHp = hp;
            curHp = hp;
            kooldown = kd;
            autoRegen = auto;
            sm = new StateMachine(zombie);
            sm.RegisterState(STATE_PROTECT, Protect);
            sm.RegisterState(STATE_REGEN, Regen);
            sm.RegisterState(STATE_BROKEN, Broken);
            sm.SwitchState(STATE_PROTECT);
        }

        public float curHp { get; private set; }

        public StateMachine sm { get; }

        public bool IsProtected() => sm.IsCurrentState(STATE_PROTECT);

        public bool IsBroken() => sm.IsCurrentState(STATE_BROKEN);

        public float getHpPercent() => curHp / maxHp;

        /// <summary>
        /// The share of the wait still to go: 2 of 8 seconds left gives 0.25.
        /// </summary>
        public float getKooldownPercent() => curKd / kooldown;

        /// <summary>Takes what it can and tells how much passes on.</summary>
        public float Take(float dam, ZombiePart part)
        {
            // Broken or regrowing armour stops nothing, so the whole blow passes on.
            if (!IsProtected())
            {
                return dam;
            }

            curHp -= dam;
            if (curHp > 0f)
            {
                return 0f;
            }

            // With 30 points left, a blow of 50 leaves -20, so 20 passes on. A blow of exactly 30
            // also breaks the armour but passes nothing.
            float overflow = -curHp;
            curHp = 0f;
            zombie.stateManager?.BeHit(ZombiePart.None, AnimSkill.RunOutAmor, false);
            sm.SwitchState(STATE_BROKEN);
            return overflow;
        }

        public void StartRegen()
        {
            if (IsBroken())
            {
                sm.SwitchState(STATE_REGEN);
            }
        }

        public void RegenImmediate()
        {
            curKd = 0f;
            sm.SwitchState(STATE_PROTECT);
        }

        /// <summary>Keeps the share that is left.</summary>
        public void setMaxArmor(float max)
        {
            // Worked out before maxHp changes, since it needs the old maximum: 50 of 200 becomes
            // 75 of 300. Fractions are dropped.
            curHp = MathF.Truncate(max / maxHp * curHp);
            maxHp = max;
        }

        private void Protect(StateMachine machine, StateMachine.Phase phase)
        {
            if (phase == StateMachine.Phase.Enter)
            {
                // The points return all at once here, not bit by bit during regrowth.
                curHp = maxHp;
            }
        }

        private void Regen(StateMachine machine, StateMachine.Phase phase)
        {
            if (phase == StateMachine.Phase.Enter)
            {
                curKd = kooldown;
            }
            else if (phase == StateMachine.Phase.Update)
            {
                curKd -= machine.deltaTime;
                if (curKd <= 0f)
                {
                    machine.SwitchState(STATE_PROTECT);
                }
            }
        }

        private void Broken(StateMachine machine, StateMachine.Phase phase)
        {
            // Without autoRegen it stays broken until StartRegen or RegenImmediate is called.
            if (phase == StateMachine.Phase.Update && autoRegen)
            {
                machine.SwitchState(STATE_REGEN);
            }
        }
    }
}
