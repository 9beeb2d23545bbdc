using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The Butcher. He leaps from stand to stand and throws a gland from each; every fourth leap brings him before the player,
/// and while he raises the cleaver his head takes five times the damage.
/// </summary>
public sealed partial class ZombieBossButcher : ZombieGiant
{
    internal const float BlastAfter = 1.5f,
        KnifeScale = 1.75f;
    private const float GoneAfter = 6f,
        KnifeAfter = 1.75f;
    private const int NUMBER_OF_POISON = 3;

    public float WeakPointMultiplier = 5f;
    public SceneObject leftHand = null!;
    public List<SceneObject> goPoisons = [];
    public int indexPoison;
    public bool hasPoison;

    /// <summary>What is left of him.</summary>
    public SceneObject Knife = null!;

    public AnimAttackType curAttackType = AnimAttackType.Gun1;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Butcher;

    public override IReadOnlyList<SceneObject> ThrownObjects => goPoisons;

    protected override float AGENT_HEIGHT => 2.75f;

    protected override float AGENT_RADIUS => 1.25f;

    protected override int AGENT_PRIORITY => 0;

    protected override float Girth => 0.9f;

    protected override float Reach => base.Reach + 2f * AGENT_RADIUS;

    public override void Trigger(ZombieState state) =>
        animator?.SetTrigger(
            state switch
            {
                ZombieState.Idle => "Idle",
                ZombieState.Move => "Jump",
                ZombieState.Attack => curAttackType == AnimAttackType.Knife1 ? "AttackKnife" : "AttackGun",
                ZombieState.BeHit => "Behit",
                ZombieState.Dead => "Dead",
                ZombieState.Appear => "Appear",
                _ => "",
            }
        );

    public override void AttackDone()
    {
        if (isDeadAlready)
        {
            return;
        }

        if (animator!.IsIn("AttackGun"))
        {
            PreparePoison();
            ShootPoison();
        }
        else if (animator.IsIn("AttackKnife"))
        {
            Play(EffectID.ButcherKnifeAttack);
            Play(EffectID.ButcherKnifeAttack, after: 0.35f);
            VSystem.instance.player.OrNone()?.BeHit(damage, (int)ZombieModel.None, this, null);
        }
    }

    /// <summary>Also a clip event, so that the gland is seen in his hand before it flies.</summary>
    public void PreparePoison()
    {
        if (!hasPoison && !isDeadAlready)
        {
            TakeInHand(goPoisons[indexPoison], leftHand);
            hasPoison = true;
        }
    }

    public bool CanKillZombieCreep(ZombieBase? zombie) =>
        State == ZombieState.Move
        && zombie != this
        && zombie.Exists()
        && zombie.livingState == ZombieLivingState.ZOMBIE_LIVING
        && zombie.stateManager?.currentState is null or ZombieState.Move or ZombieState.Attack;

    /// <summary>Whoever is under him when he leaps is thrown aside, dead.</summary>
    public void OnEnterZombie(ZombieBase? zombie)
    {
        if (CanKillZombieCreep(zombie))
        {
            Vector3 away = zombie!.Object.Position + Vector3.UnitY - Object.Position;
            zombie.BeHitSkill(
                ZombiePart.None,
                AnimSkill.Fire,
                10_000_000,
                Object.Position,
                away,
                Skill_Type.None,
                isRagdoll: true
            );
        }
    }

    public override void RotateTowardsPlayer(float deltaTime, bool useRigidbody) => TurnHeavily(deltaTime);

    protected override void BeginLife()
    {
        base.BeginLife();
        Knife.Active = false;
        Knife.SetParent(Object);
        hasPoison = false;
        jumpIndex = -1;
        jump_inarow = 0;
    }

    protected override void Enter(AppearanceType appType)
    {
        Stock(goPoisons, Kind.Throws, NUMBER_OF_POISON);
        base.Enter(appType);
        FacePlayer();
        PutOnArmour(growsBack: false);
        StartRoutine(AppearCamEffect(1f));
        Play(EffectID.ButcherHowl);
        Play(EffectID.ButcherHowl, after: 2f);
        Play(EffectID.ButcherKnifeAttack, after: 3.3f);
        Play(EffectID.ButcherKnifeAttack, after: 3.6f);
    }

    protected override void PutAwayThrown() => goPoisons.ForEach(PutAway);

    protected override void Destroyed()
    {
        Knife.OrNone()?.Destroy();
        base.Destroyed();
    }

    private void ShootPoison()
    {
        Play(EffectID.fire_explosion);
        Launch(goPoisons[indexPoison], ThrowTarget);
        indexPoison = (indexPoison + 1) % goPoisons.Count;
        hasPoison = false;
    }

    private IEnumerator<Wait> ActiveKnife()
    {
        yield return Wait.Seconds(KnifeAfter);
        Knife.SetParent(Object.Parent);
        Knife.Position = Object.Position with { Y = jump_to.Y };
        Knife.LocalScale = new Vector3(KnifeScale);
        Knife.Active = true;
    }
}
