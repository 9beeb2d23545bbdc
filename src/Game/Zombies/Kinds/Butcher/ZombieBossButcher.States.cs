using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;
using Phase = SableFen.Game.Core.StateMachine.Phase;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>What he does in each state that his controller comes to.</summary>
public sealed partial class ZombieBossButcher
{
    /// <summary>Leaps to stands of his choice before one to the player.</summary>
    private const int JUMP_SHOOT_NUM = 3;

    private const float FirstPause = 0.2f,
        LowestLeap = 3f,
        HighestLeap = 6f;

    /// <summary>Metres a second at which he comes down when he is killed in the air.</summary>
    private const float DeadFall = 9f;

    /// <summary>The stand that he is on, or leaps to.</summary>
    public int jumpIndex = -1;

    public int jump_inarow;
    public Vector3 jump_from,
        jump_to;
    public float jump_height;

    private bool jumpTrigged,
        jump_landing;
    private SkinnedRenderer? body;

    protected override void InitStateMachine()
    {
        Register(ZombieState.Appear, StateAppear);
        Register(ZombieState.Idle, StateIdle);
        Register(ZombieState.Move, StateLeap);
        Register(ZombieState.BeHit, StateBeHit);
        Register(ZombieState.Attack, StateAttack);
        Register(ZombieState.Dead, StateDead);
    }

    protected override ZombieState? StateFor(string controllerState) =>
        controllerState switch
        {
            "AppearJump" or "AppearAngry" => ZombieState.Appear,
            "Idle" => ZombieState.Idle,
            "Behit" => ZombieState.BeHit,
            "JumpBegin" => ZombieState.Move,
            "AttackGun" or "AttackKnife" => ZombieState.Attack,
            "Dead" => ZombieState.Dead,
            _ => null,
        };

    private void StateAppear(StateMachine machine, Phase phase)
    {
        jump_to = zombieStartPos;
        moveDelay = FirstPause;
    }

    private void StateIdle(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            curAttackType = AnimAttackType.None;
            jumpTrigged = false;
        }

        if (phase != Phase.Update || !IsSafeToChangeState() || Flinches())
        {
            return;
        }

        if (machine.prev_state == (int)ZombieState.Move)
        {
            TriggerAttackMove();
        }
        else if (moveDelay > 0f)
        {
            moveDelay -= machine.deltaTime;
            RotateTowardsPlayer(machine.deltaTime, true);
        }
        else if (!jumpTrigged)
        {
            Trigger(ZombieState.Move);
            jumpTrigged = true;
        }
    }

    private void StateLeap(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            CalculateJumpPosition();
            jump_landing = false;
            jump_height = Math.Clamp(((jump_to - jump_from) with { Y = 0f }).Length(), LowestLeap, HighestLeap);
        }
        else if (phase == Phase.Update && animator!.IsIn("JumpIdle"))
        {
            float t = MathF.Min(animator.NormalizedTime(), 1f);
            float height =
                t <= 0.5f
                    ? VUtil.easeOutCubic(t, 0f, jump_height, 0.5f)
                    : VUtil.easeInExpo(t - 0.5f, jump_height, -jump_height, 0.5f);
            Object.Position = Vector3.Lerp(jump_from, jump_to, VUtil.easeOutQuad(t, 0f, 1f, 1f)) + Vector3.UnitY * height;
            SetAloft(height);
            RotateTowardsPlayer(machine.deltaTime, true);
        }
        else if (phase == Phase.Update && animator!.IsIn("JumpLand") && !jump_landing)
        {
            jump_landing = true;
            Object.Position = jump_to;
            SetAloft(0f);
            StartRoutine(AppearCamEffect(0f));
        }
    }

    private void StateBeHit(StateMachine machine, Phase phase) => moveDelay = 0f;

    private void StateAttack(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter && curAttackType == AnimAttackType.Knife1)
        {
            weakpoints.SetWeakPoints(WeakPointMultiplier, ZombiePart.Head);
            SoundManager.instance.ZombieAttack(VSystem.instance.player, ZOMBIE_TYPE, this);
        }
        else if (phase == Phase.Update && !Flinches())
        {
            RotateTowardsPlayer(machine.deltaTime, true);
        }
        else if (phase == Phase.Exit)
        {
            weakpoints.SetWeakPoints(1f);
        }
    }

    private void StateDead(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            Fall(BlastAfter, GoneAfter);
            StartRoutine(ActiveKnife());
        }
        else if (phase == Phase.Update && Object.Position.Y > jump_to.Y)
        {
            Object.Position = Object.Position with { Y = MathF.Max(jump_to.Y, Object.Position.Y - DeadFall * machine.deltaTime) };
            SetAloft(Object.Position.Y - jump_to.Y);
        }
    }

    /// <summary>His armour begins to grow back only when he has felt its loss.</summary>
    private bool Flinches()
    {
        if (protector?.IsBroken() != true)
        {
            return false;
        }

        Trigger(ZombieState.BeHit);
        protector.StartRegen();
        return true;
    }

    private void TriggerAttackMove()
    {
        if (curAttackType == AnimAttackType.None)
        {
            curAttackType = DistanceToPlayer <= Reach ? AnimAttackType.Knife1 : AnimAttackType.Gun1;
            Trigger(ZombieState.Attack);
        }
    }

    private void SetAloft(float height)
    {
        body ??= Object.GetAllBelow<SkinnedRenderer>(hidden: true).First(skin => skin.Feet.Length > 0);
        body.Aloft = height;
    }

    /// <summary>Draws among the other stands; where there are none he leaps on the spot.</summary>
    private void CalculateJumpPosition()
    {
        SceneObject[] stands = ButcherPositionManager.instance?.MovingCheckPoint ?? [];
        int others = stands.Length - (jumpIndex > 0 ? 2 : 1);
        if (jump_inarow >= JUMP_SHOOT_NUM)
        {
            jumpIndex = jump_inarow = 0;
        }
        else
        {
            jump_inarow++;
            if (others > 0)
            {
                int drawn = 1 + Rng.Range(0, others);
                jumpIndex = jumpIndex > 0 && drawn >= jumpIndex ? drawn + 1 : drawn;
            }
        }

        jump_from = Object.Position;
        jump_to = stands.ElementAtOrDefault(jumpIndex)?.Position ?? jump_from;
    }
}
