/*
 * Moves the troll along a route by a share from 0 to 1 and answers the states his animation
 * controller enters. StateFor turns controller state names into ZombieState values,
 * InitStateMachine ties each to a handler, and handlers ask for the next state through Trigger. A
 * round goes from Idle through Move and Howl to a strike from 0.81 of the route on, and MoveBack
 * returns to 0 and swaps the route. These handlers set no trigger for Run, Increase or MoveBack,
 * so the controller has to lead into them. A trigger can stay pending, which is why several
 * handlers reset one.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;
using static SableFen.Game.Core.StateMachine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The Old Troll. He rises out of the ground. Nothing hurts him on his way in: he walks a route, howls for servants, and charges. At
/// its end he strikes, then draws back his right arm for a great blow that shots at the arm can break, and runs back to come by the
/// other route.
/// </summary>
public sealed partial class ZombieTroll : ZombieBoss
{
    /// <summary>Seconds after his death until what is in him goes up.</summary>
    internal const float BlastAfter = 3.5f;

    private const int GreenTrollId = 10000;

    /// <summary>Shares of the route.</summary>
    private const float HowlsAt = 0.4f,
        StrikesAt = 0.81f;

    /// <summary>Multiples of his speed along the route.</summary>
    private const float RunPace = 3f,
        StaggerPace = -2f;

    private const float GoneAfter = 8f,
        LongestMoveDelay = 2f;

    /// <summary>Where the effects of his blows and his howl appear.</summary>
    public SceneObject positionBossTrollAttack = null!;

    public SkinnedRenderer skin = null!;

    private Battle.Scenery.VRoute route = null!;
    private bool isHowlCall;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Troll;

    public int currentRoute { get; private set; }

    /// <summary>0 at the route's start, 1 at its end.</summary>
    public float routeFactor { get; private set; }

    protected override float AGENT_HEIGHT => 3f;

    protected override float AGENT_RADIUS => 1.5f;

    protected override int AGENT_PRIORITY => 40;

    protected override float Girth => AGENT_RADIUS;

    /// <summary>
    /// Idle, MoveBack and the attack states are not on this list, so there only the base rule can
    /// protect him.
    /// </summary>
    public override bool isImmune() => base.isImmune() || State is ZombieState.Move or ZombieState.Howl or ZombieState.Run;

    /// <summary>
    /// Changes only the path: routeFactor and his pose stay as they are until the next Travel.
    /// </summary>
    public override void SetRoute(int index)
    {
        currentRoute = index;
        route = TrollRouteManager.instance.GetRoute(index)!;
    }

    /// <summary>
    /// Swaps between routes 0 and 1: (0 + 1) % 2 is 1, and (1 + 1) % 2 is 0.
    /// </summary>
    public void ResetRoute() => SetRoute((currentRoute + 1) % 2);

    public void SetTrollGreen() => skin.Material = Trolls.Green;

    /// <summary>The triggers are named like the states, but for one.</summary>
    public override void Trigger(ZombieState state) => animator?.SetTrigger(TriggerOf(state));

    protected override void BeginLife()
    {
        base.BeginLife();
        routeFactor = moveDelay = 0f;
    }

    protected override void ShowModel()
    {
        base.ShowModel();
        // Grey is set first, so a model shown again under another id does not keep the green.
        skin.Material = Trolls.Grey;
        if (zombieConfig.zombieId == GreenTrollId)
        {
            SetTrollGreen();
        }
    }

    protected override void Enter(AppearanceType appType)
    {
        base.Enter(appType);
        PutOnArmourThatStaggers();
        SetRoute(0);
        // A pace of 0 leaves routeFactor alone and only puts him on the route, so SetRoute has to
        // come first.
        Travel(0f);
    }

    protected override ZombieState? StateFor(string controllerState) =>
        controllerState switch
        {
            "StateAppear" => ZombieState.Appear,
            "Idle" => ZombieState.Idle,
            "Move" => ZombieState.Move,
            "Howl" => ZombieState.Howl,
            "Run" => ZombieState.Run,
            "Increase" => ZombieState.Increase,
            "PowHit" => ZombieState.PowHit,
            "PowFail" => ZombieState.PowFail,
            "MoveBack" => ZombieState.MoveBack,
            "Attack" or "WailtingAttack" => ZombieState.Attack,
            "Behit" => ZombieState.BeHit,
            "Dead" => ZombieState.Dead,
            _ => null,
        };

    protected override void InitStateMachine()
    {
        Register(ZombieState.Appear, StateAppear);
        Register(ZombieState.Idle, StateIdle);
        Register(ZombieState.Move, StateMove);
        Register(ZombieState.Howl, StateHowl);
        Register(ZombieState.Run, StateRun);
        Register(ZombieState.Increase, StateIncrease);
        // The great blow shares the handler of the plain strike, as both need the larger hit box
        // while they last.
        Register(ZombieState.PowHit, StateAttack);
        Register(ZombieState.PowFail, StatePowFail);
        Register(ZombieState.MoveBack, StateMoveBack);
        Register(ZombieState.Attack, StateAttack);
        Register(ZombieState.BeHit, StateBeHit);
        Register(ZombieState.Dead, StateDead);
    }

    /// <summary>
    /// Trigger names come from the enum, so renaming a ZombieState member also changes the trigger
    /// that is sent.
    /// </summary>
    private static string TriggerOf(ZombieState state) => state == ZombieState.BeHit ? "Behit" : state.ToString();

    private void ResetTrigger(ZombieState state) => animator?.ResetTrigger(TriggerOf(state));

    private void Travel(float pace)
    {
        // The step is distance over route length: with a frame of 0.1 s, moveSpeed 2, pace 3 and a
        // length of 20, routeFactor grows by 0.03. A negative pace takes him backwards, and the
        // clamp holds him at either end.
        routeFactor = Math.Clamp(routeFactor + Clock.Delta * moveSpeed * pace / route.GetLength(), 0f, 1f);
        Object.SetPose(route.GetPositionOnRoute(routeFactor), route.GetOrientationOnRoute(routeFactor));
    }

    private void StateAppear(StateMachine machine, Phase phase)
    {
        Trigger(ZombieState.Idle); // He gets there when he has risen.
        if (phase == Phase.Enter)
        {
            StartRoutine(AppearCamEffect(TrollClips.Breaks));
            SoundManager.instance.PlayFrom(this, VUtil.GetPathEffByID(EffectID.TrollHowl), delay: TrollClips.Roars);
        }
    }

    private void StateIdle(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            // StateAppear sets this trigger in each phase and StateRun on each update from 0.81
            // on, so one may be left over and would pull him back into Idle later.
            ResetTrigger(ZombieState.Idle);
        }
        else if (phase == Phase.Update)
        {
            Trigger(routeFactor >= StrikesAt ? ZombieState.Attack : ZombieState.Move);
        }
    }

    private void StateMove(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                isHowlCall = false;
                ResetTrigger(ZombieState.Move);
                break;
            case Phase.Update when moveDelay > 0f:
                // The wait set by MoveBack runs down before he takes a step; Exit clears it, so a
                // later Move does not wait again.
                moveDelay -= machine.deltaTime;
                break;
            case Phase.Update:
                Travel(1f);
                // He howls once per entry into Move, not once per route: entering again at 0.5, he
                // howls on the first step.
                if (routeFactor >= HowlsAt && !isHowlCall)
                {
                    isHowlCall = true;
                    Trigger(ZombieState.Howl);
                }

                break;
            case Phase.Exit:
                moveDelay = 0f;
                break;
        }
    }

    private void StateHowl(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            VSystem.instance.player.OrNone()?.cameraAnim.OrNone()?.PlayCamAnim(CameraAnim.PosCamAnim.TrollHowl);
            ControlEffectObject.instance?.TrollHowl(positionBossTrollAttack.Position);
            Gameplay.instance.TrollCallServant();
            SoundManager.instance.PlayFrom(this, VUtil.GetPathEffByID(EffectID.TrollHowl), delay: 0.5f);
        }
    }

    private void StateRun(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Update)
        {
            Travel(RunPace);
            if (routeFactor >= StrikesAt)
            {
                Trigger(ZombieState.Idle);
            }
        }
    }

    private void StateMoveBack(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Update)
        {
            Travel(-RunPace);
            if (routeFactor <= 0f)
            {
                Trigger(ZombieState.Idle);
            }
        }
        else if (phase == Phase.Exit)
        {
            ResetTrigger(ZombieState.BeHit); // Armour that broke while he fled has had its answer.
            ResetRoute();
            // He still stands where the old route left him while route is already the new one, so
            // this is the gap between the two. At originalSpeed 1 a gap of 4.5 takes 4.5 / 3 = 1.5
            // s; a gap of 9 would take 3 s and is cut to 2. The floor of 1e-4 keeps a speed of
            // zero from dividing by zero.
            float way = Vector3.Distance(route.GetPositionOnRoute(0f), Object.Position);
            moveDelay = MathF.Min(way / MathF.Max(RunPace * originalSpeed, 1e-4f), LongestMoveDelay);
        }
    }

    private void StateBeHit(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            // What he had asked for in the same frame would otherwise fire later, from wherever he then stands.
            ResetTrigger(ZombieState.Attack);
            ResetTrigger(ZombieState.PowHit);
            ResetTrigger(ZombieState.PowFail);
        }
        else if (phase == Phase.Update)
        {
            // Sliding back can take him below 0.81, and the next Idle then picks Move instead of
            // Attack.
            Travel(StaggerPace);
        }
    }

    private void StateDead(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            Perish(BlastAfter, GoneAfter);
            StartRoutine(FallApart());
        }
    }

    private IEnumerator<Wait> FallApart()
    {
        // Starts in the same phase as Perish, so both delays count from his death. The material is
        // read only after the wait, so the remains take the colour he wears then.
        yield return Wait.Seconds(BlastAfter + Blasts.CoveredAfter);
        TrollRemains.Scatter(Object, BodyCentre, skin.Material!);
    }
}
