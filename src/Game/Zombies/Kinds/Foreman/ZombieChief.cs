using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The Foreman. He wears the iron of the quay, which must be shot off him before he can be hurt, and which grows back. When he
/// strikes, his right forearm is bare.
/// </summary>
public sealed partial class ZombieChief : ZombieWalkingBase
{
    /// <summary>How far his blow reaches beyond that of others, for a foreman of the usual size.</summary>
    private const float LongArm = 1.5f;

    /// <summary>How much more his bare forearm takes.</summary>
    public float WeakPointMultiplier = 8f;

    /// <summary>How far he is thrown back when his armour breaks.</summary>
    public float KNOCK_BACK_DISTANCE = 3f;

    public StateMachine sm = null!;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Chief;

    protected override float AGENT_HEIGHT => 3f;

    protected override float AGENT_RADIUS => 3f;

    protected override int AGENT_PRIORITY => 40;

    protected override float Reach => base.Reach + LongArm * Object.LocalScale.X;

    public override void CacheStateManager() => SetStateManager<ZombieChiefStateManager>();

    /// <summary>Nobody can hurt him while he comes down.</summary>
    public override bool isImmune() => stateManager?.currentState == ZombieState.Appear;

    public override void ChooseDestination()
    {
        if (navAgent.Exists())
        {
            navAgent.Destination = stateManager?.currentState == ZombieState.BeHit ? KnockedBackTo() : OriginalDestination();
        }
    }

    /// <summary>Thrown back, he keeps his face to the player.</summary>
    public override void UpdateNavigation(bool forceUpdate, float deltaTime, bool useRigidbody)
    {
        if (stateManager?.currentState == ZombieState.BeHit)
        {
            UpdateNavigationPosition(forceUpdate, deltaTime, useRigidbody);
        }
        else
        {
            base.UpdateNavigation(forceUpdate, deltaTime, useRigidbody);
        }
    }

    protected override void Enter(AppearanceType appType)
    {
        Appear(AnimAppearType.Jump);
        InitNavigation();
        SetMoveSpeedFactor(1f);
        PutOnArmour();
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        InitStateMachine();
        myRagdollState = RagdollState.None;
    }

    protected override void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        int state = (int)stateManager!.currentState;
        if (sm.IsCurrentState(state))
        {
            sm.Update(deltaTime);
        }
        else
        {
            sm.SwitchState(state);
        }
    }
}
