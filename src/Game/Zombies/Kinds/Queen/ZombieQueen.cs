using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The Mire Queen. She flies on her root's rope from point to point and strikes with lightning, five times; then she calls her
/// servants. When her armour breaks she falls, and lies dazed.
/// </summary>
public sealed partial class ZombieQueen : ZombieBoss
{
    /// <summary>Seconds after her death until what is in her goes up.</summary>
    internal const float BlastAfter = 2.5f;

    public ParticleSystem howlEff = null!;

    public QueenRootBase rootBase { get; private set; } = null!;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Queen;

    public override Vector3? WeakSpot => rootBase.OrNone() is { IsCharging: true } root ? root.part.Object.Position : null;

    protected override float AGENT_HEIGHT => 3f;

    protected override float AGENT_RADIUS => 3f;

    protected override int AGENT_PRIORITY => 40;

    /// <summary>When she lies on the ground.</summary>
    protected override float Girth => 1.2f;

    /// <summary>The triggers are named like the states, but for one.</summary>
    public override void Trigger(ZombieState state) => animator?.SetTrigger(TriggerOf(state));

    /// <summary>Chooses her next flight: to the first point when it is time to howl, else to any other.</summary>
    public override void Move()
    {
        IReadOnlyList<SceneObject> points = rootBase.flyBox.Children;
        mov_end = points[attack_counter >= ATTACK_IN_ROW ? 0 : Rng.Range(1, points.Count)].Position;
        Trigger(ZombieState.Move);
    }

    /// <summary>The lightning. A shield in its way takes it instead of the player.</summary>
    public override void AttackDone()
    {
        if (isDeadAlready || VSystem.instance.player.OrNone() is not { } player)
        {
            return;
        }

        Vector3 from = headCollider!.Object.Position,
            to = player.Object.Position;
        SoundManager.instance.PlayFrom(this, "Sound/Bosses/QueenBolt");
        if (
            Physics.RayCast(
                from,
                Vector3.Normalize(to - from),
                out RayHit hit,
                Vector3.Distance(from, to),
                GlobalLayersMask.DynamicObjectMask
            )
        )
        {
            player.gun.ShowBolt(from, hit.Point);
            hit.Object.Send("OnBulletHit", new BulletHitEvent(hit.Point));
        }
        else
        {
            // A bolt is narrow where it begins. It ends before the player's breast: through his eye, it would fill the picture.
            player.gun.ShowBolt(to + Vector3.Normalize(from - to) * 0.8f - Vector3.UnitY * 0.6f, from);
            player.BeHit(damage, (int)ZombieModel.None, this, null);
        }
    }

    public override void RotateTowardsPlayer(float deltaTime, bool useRigidbody) => TurnHeavily(deltaTime);

    /// <summary>She is all roots and slime: nothing burns.</summary>
    protected override void Blast(Vector3 place)
    {
        SoundManager.instance.PlayAt(place, "Sound/World/BilgeBurst", size: Hearing.Giant);
        VSystem.instance.player.OrNone()?.UseFireSpecial(place with { Y = 0f }, burnsGround: false);
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        attack_counter = 0;
        howlEff.Object.Active = false;
    }

    protected override void Enter(AppearanceType appType)
    {
        base.Enter(appType);
        PutOnArmourThatStaggers();
    }

    protected override void UpdateState()
    {
        base.UpdateState();
        fallingStep = animator?.StateOf() switch
        {
            "Behit_Falling" or "DeadIdle" => Fall.Falling,
            "Behit_End" or "DeadEnd" => Fall.Landed,
            _ => fallingStep,
        };
    }

    protected override ZombieState? StateFor(string controllerState) =>
        controllerState switch
        {
            "Appear" => ZombieState.Appear,
            "Idle" => ZombieState.Idle,
            "Move" => ZombieState.Move,
            "Howl" => ZombieState.Howl,
            "HowlLoop" => ZombieState.HowlBack,
            "Behit_Start" => ZombieState.BeHit,
            "Dizzy" => ZombieState.WaitingToAttack,
            "Attack" => ZombieState.Attack,
            "Dead" => ZombieState.Dead,
            _ => null,
        };

    private static string TriggerOf(ZombieState state) => state == ZombieState.BeHit ? "Behit" : state.ToString();
}
