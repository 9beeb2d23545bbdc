/*
 * Runs the boss's fight as a chain: on entering idle, StateIdle reads nextAction, starts it and
 * often sets what follows. Calm, he leaps forward with a container, throws it, howls, leaps back
 * and picks up another. In his rage he leaps to the player, strikes three times, leaps back and
 * attacks from afar. Leaps run over the JumpPos graph from curpos to nextpos, and jumpType tells
 * LeapOn what the series is for. curpos must be set before idle is first entered.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;
using Phase = SableFen.Game.Core.StateMachine.Phase;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What he does next, his leaps and his blows.</summary>
public sealed partial class ZombieSailor
{
    /// <summary>Seconds into a leap at which he leaves the ground, and is down again.</summary>
    private const float TakeOff = 0.25f,
        TouchDown = 1f;

    /// <summary>Seconds on his knee, away from the player and before him.</summary>
    private const float LongFlinch = 3f,
        ShortFlinch = 0.5f;

    /// <summary>
    /// Passed to SetWeakPoints for the limb or belly that a blow exposes.
    /// </summary>
    private const float ArmMultiplier = 20f,
        BellyMultiplier = 10f;
    /// <summary>
    /// Melee blows use AttackType 3, 4 and 5, matching the controller's rows; 1 and 2 are the
    /// anchor's.
    /// </summary>
    private const int FirstMelee = 3,
        MeleeAttacks = 3;

    public List<JumpPos> jumppos = [];
    public JumpPos curpos = null!,
        nextpos = null!;
    public SailorJumpType jumpType;
    /// <summary>
    /// The count is of blows already begun in the current series, from 0 to 3.
    /// </summary>
    public int meleattacktype,
        rageAttackCount;

    private Vector3 jumpFrom;
    private float jumptime,
        timeHurt;
    private bool jump_landing;

    /// <summary>
    /// The last row of the graph leads nowhere further.
    /// </summary>
    private bool IsAtPlayer => curpos.nextpos.Length == 0;

    internal override void StartPreview()
    {
        // The anchor is fixed to his back here because StevedoreTackle places nothing until he is
        // running.
        obThrow.Object.Active = false;
        obAnchor.Object.SetParent(Object.GetBelow<StevedoreTackle>()!.Back);
        obAnchor.Object.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        base.StartPreview();
    }

    protected override void InitStateMachine()
    {
        Register(ZombieState.Appear, StateHowl);
        Register(ZombieState.Idle, StateIdle);
        Register(ZombieState.Jump, StateJump);
        Register(ZombieState.BeHit, StateBeHit);
        Register(ZombieState.Attack, StateAttack);
        Register(ZombieState.Howl, StateHowl);
        Register(ZombieState.Dead, StateDead);
    }

    /// <summary>
    /// Null at either end of the graph, which callers must handle.
    /// </summary>
    private static JumpPos? Any(JumpPos[] points) => points.Length == 0 ? null : points[Rng.Range(0, points.Length)];

    private void StateHowl(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            Play(EffectID.ButcherHowl);
            SoundManager.instance.PlayFrom(this, "Sound/Bosses/StevedoreHorn");
        }
    }

    private void StateIdle(StateMachine machine, Phase phase)
    {
        // Acting on Enter alone gives one action per visit to idle.
        if (phase != Phase.Enter)
        {
            return;
        }

        switch (nextAction)
        {
            case ZombieState.PickUpItem:
                PickContainer();
                break;
            case ZombieState.Jump:
                LeapOn();
                break;
            case ZombieState.Throw:
                Trigger(ZombieState.Throw);
                // Set now for the next idle, when the throw is over.
                nextAction = ZombieState.Howl;
                break;
            case ZombieState.Howl:
                Trigger(ZombieState.Howl);
                nextAction = ZombieState.Jump;
                // Without the load the controller picks Jump and not JumpLaden for the leaps that
                // follow.
                HaveContainer = false;
                jumpType = rageMode ? SailorJumpType.JumpToPlayer : SailorJumpType.JumpBack;
                break;
            // Must stand before the plain Attack case, which would otherwise take the melee too.
            case ZombieState.Attack when rageMode && IsAtPlayer:
                MeleAttack();
                break;
            case ZombieState.Attack:
                LongRangeAttack();
                break;
        }
    }

    /// <summary>The next leap of a series, or what the series was for.</summary>
    private void LeapOn()
    {
        // A laden leap is a single one, so the throw is lined up at once. With no point ahead he
        // keeps the former nextpos and still has somewhere to land.
        if (jumpType == SailorJumpType.JumpOnContainerForThrow)
        {
            nextAction = ZombieState.Throw;
            nextpos = Any(curpos.nextpos) ?? nextpos;
            Trigger(ZombieState.Jump);
        }
        else if (RandomNextJumpPos())
        {
            Trigger(ZombieState.Jump);
        }
        else if (jumpType == SailorJumpType.JumpToPlayer)
        {
            MeleAttack();
        }
        else if (rageMode)
        {
            LongRangeAttack();
        }
        else
        {
            PickContainer();
        }
    }

    /// <summary>In his rage he never goes all the way back.</summary>
    private bool RandomNextJumpPos()
    {
        // Only the gate has no points behind it. Leaping back in his rage, he may go from the
        // second row to the first, but from the first the draw is the gate and is refused; calm,
        // he takes it. On false nextpos is unchanged.
        bool isBack = jumpType == SailorJumpType.JumpBack;
        if (
            Any(isBack ? curpos.prevertpos : curpos.nextpos) is not { } drawn
            || (isBack && rageMode && drawn.prevertpos.Length == 0)
        )
        {
            return false;
        }

        nextpos = drawn;
        return true;
    }

    private void StateJump(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            jumpFrom = Object.Position;
            jumptime = 0f;
            jump_landing = false;
        }

        if (phase != Phase.Update)
        {
            return;
        }

        // A container destroyed in the air can't be thrown, so the howl replaces the throw.
        if (jumpType == SailorJumpType.JumpOnContainerForThrow && obThrow.isDead)
        {
            HaveContainer = false;
            nextAction = ZombieState.Howl;
        }

        jumptime += machine.deltaTime;
        // Stays 0 until he takes off at 0.25 s, is 0.5 at 0.625 s and 1 at 1 s, so he crouches in
        // place first and lands exactly on the point.
        float share = Math.Clamp((jumptime - TakeOff) / (TouchDown - TakeOff), 0f, 1f);
        Object.Position = Vector3.Lerp(jumpFrom, nextpos.Object.Position, VUtil.easeOutQuad(share, 0f, 1f, 1f));
        if (share > 0f)
        {
            RotateTowardsPlayer(machine.deltaTime, true);
        }

        // The flag makes the landing happen once. A leap broken off earlier leaves curpos at the
        // point he came from.
        if (jumptime > TouchDown && !jump_landing)
        {
            jump_landing = true;
            curpos = nextpos;
            StartRoutine(AppearCamEffect(0f));
        }
    }

    /// <summary>Three blows, each with his armour whole again, and then a leap back.</summary>
    private void MeleAttack()
    {
        // Calls with a count of 0, 1 and 2 give blows 3, 4 and 5; the fourth call clears the count
        // and leaps back.
        if (rageAttackCount >= MeleeAttacks)
        {
            rageAttackCount = 0;
            jumpType = SailorJumpType.JumpBack;
            // The result can be ignored: he is in the last row, and StevedoreNeed asks for at
            // least three, so there is a point to draw.
            RandomNextJumpPos();
            nextAction = ZombieState.Jump;
            Trigger(ZombieState.Jump);
            return;
        }

        if (rageAttackCount > 0)
        {
            // State may still say Attack from the blow before; the trigger opens the controller's
            // other way into the next clip.
            animator?.SetTrigger("ResetAttack");
        }

        meleattacktype = FirstMelee + rageAttackCount++;
        animator?.SetInteger("AttackType", meleattacktype);
        Trigger(ZombieState.Attack);
        nextAction = ZombieState.Attack;
        protector?.RegenImmediate();
        SoundManager.instance.ZombieAttack(VSystem.instance.player, ZOMBIE_TYPE, this);
    }

    private void StateAttack(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Exit)
        {
            weakpoints.SetWeakPoints(1f);
        }
        else if (phase == Phase.Enter && rageMode && IsAtPlayer)
        {
            // Blow 3 exposes the left arm at 20, blow 4 the right arm at 20 and blow 5 the belly
            // at 10, until Exit sets 1 again. MeleAttack therefore sets meleattacktype before it
            // triggers the state.
            weakpoints.SetWeakPoints(
                meleattacktype < FirstMelee + 2 ? ArmMultiplier : BellyMultiplier,
                meleattacktype switch
                {
                    FirstMelee => [ZombiePart.LeftArmUpper, ZombiePart.LeftArmBelow],
                    FirstMelee + 1 => [ZombiePart.RightArmUpper, ZombiePart.RightArmBelow],
                    _ => [ZombiePart.BodyBelow],
                }
            );
        }
        else if (phase == Phase.Enter)
        {
            ArmAnchor();
        }
    }

    private void StateBeHit(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            timeHurt = 0f;
            // Update sets this trigger again and again once the time is up, so one may be left
            // over; it would raise him at once from his next fall to the knee.
            animator?.ResetTrigger("FallReturn");
            if (HaveContainer && obThrow.isActive)
            {
                obThrow.OBDead();
            }

            HaveContainer = false;
            // The anchor is dealt with even if he held no container, so a throw under way is
            // broken off too.
            obAnchor.OBDead2();
        }
        else if (phase == Phase.Update && (timeHurt += machine.deltaTime) > (IsAtPlayer ? ShortFlinch : LongFlinch))
        {
            animator?.SetTrigger("FallReturn");
        }
    }

    private void StateDead(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            Fall(BlastAfter, GoneAfter);
            SoundManager.instance.PlayFrom(this, "Sound/Bosses/StevedoreHorn", addPitch: -0.25f);
        }
    }
}
