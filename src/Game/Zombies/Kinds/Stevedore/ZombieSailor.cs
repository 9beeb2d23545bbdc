using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The Stevedore. He fetches containers and throws them; below half his health he comes leaping, strikes three times with a
/// limb exposed, and backs off to throw his anchor until his armour is broken. Unlike other bosses he leads his controller:
/// every clip ends in <see cref="EndAnimCallback"/>, and entering Idle starts <see cref="nextAction"/>.
/// </summary>
public sealed partial class ZombieSailor : ZombieGiant
{
    internal const float BlastAfter = 3.5f;
    private const float GoneAfter = 8f;

    private readonly List<SceneObject> inTheAir = [];

    public SceneObject containerRoot = null!;
    public OBThrowByZombie obThrow = null!,
        obAnchor = null!;

    /// <summary>For the rest of the fight.</summary>
    public bool rageMode;

    public ZombieState nextAction;

    public ZombieSailor() => OnHpDecreased += OnBeHit;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Sailor;

    public SceneObject container => obThrow.Object;

    public SceneObject anchor => obAnchor.Object;

    /// <summary>Only what can be shot down now: the anchor on his back must not draw the player's aim.</summary>
    public override IReadOnlyList<SceneObject> ThrownObjects
    {
        get
        {
            inTheAir.Clear();
            if (obThrow.isActive)
            {
                inTheAir.Add(container);
            }

            if (obAnchor.isActive && isAnchorOut)
            {
                inTheAir.Add(anchor);
            }

            return inTheAir;
        }
    }

    protected override float AGENT_HEIGHT => 6.5f;

    protected override float AGENT_RADIUS => 2.5f;

    protected override int AGENT_PRIORITY => 50;

    protected override float Girth => 1.6f;

    public override bool isImmune() => State is ZombieState.Jump or ZombieState.Appear;

    /// <summary>Nothing follows his death.</summary>
    public override void Trigger(ZombieState state)
    {
        if (animator != null && (!isDeadAlready || state == ZombieState.Dead))
        {
            animator.SetInteger("State", (int)state);
            sm.SwitchState((int)state);
        }
    }

    public void EndAnimCallback()
    {
        if (State == ZombieState.Dead)
        {
            Despawn(false);
        }
        else
        {
            Trigger(ZombieState.Idle);
        }
    }

    public override void AttackDone()
    {
        if (!isDeadAlready)
        {
            VSystem.instance.player.OrNone()?.BeHit(damage, (int)ZombieModel.Sailor, this, null);
        }
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        rageMode = isAnchorOut = false;
        rageAttackCount = 0;
        container.Active = false;
    }

    protected override void Enter(AppearanceType appType)
    {
        jumppos = Find.Named(StevedoreNeed.Points)?.GetAllBelow<JumpPos>() ?? [];
        curpos = nextpos = jumppos.FirstOrDefault() ?? Object.GetOrAdd<JumpPos>();
        base.Enter(appType);
        nextAction = ZombieState.PickUpItem;
        PutOnArmourThatStaggers();
    }

    protected override void OnArmourBroken()
    {
        Trigger(ZombieState.BeHit);
        if (rageMode && !IsAtPlayer)
        {
            jumpType = SailorJumpType.JumpToPlayer;
            nextAction = ZombieState.Jump;
        }
        else
        {
            nextAction = ZombieState.Attack;
        }
    }

    private void OnBeHit(ZombiePart part, int dam) => rageMode |= (float)curTotalHP / totalHP < 0.5f;
}
