using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Eel: several heads that share one life. It orders one of them to attack at a time, and always keeps one up.</summary>
public sealed class ZombieGiantSnake : ZombieBoss
{
    /// <summary>Seconds between two orders to attack.</summary>
    public const float ATTACK_TIMER = 3f;

    /// <summary>Metres from the player at which it comes up.</summary>
    public const float Lair = EelClips.Reach + 1f;

    private const float AppearSeconds = 2f;
    private const int FirstHeads = 5,
        PreviewHealth = 100;

    public float timer;
    public ZombieGiantSnakeHead[] heads = [];

    /// <summary>The last one rises next.</summary>
    public List<ZombieGiantSnakeHead> hidingHeads = [];
    public List<ZombieGiantSnakeHead> attackingHeads = [];
    public ZombieGiantSnakeHead? lastHeadGotDam;

    private readonly List<SceneObject> poisons = [];

    public ZombieGiantSnake() => OnZombiePartHit += OnPartHit;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.GiantSnake;

    public override IReadOnlyList<SceneObject> ThrownObjects => GetAllPoisons();

    public override float ThrowRange => Lair + 1f;

    // It never walks.
    protected override float AGENT_HEIGHT => 0f;
    protected override float AGENT_RADIUS => 0f;
    protected override int AGENT_PRIORITY => 0;

    public override void InitMeshes() { }

    /// <summary>It has no controller: only its heads have.</summary>
    public override void Trigger(ZombieState state) => sm.SwitchState((int)state);

    /// <param name="show">For a preview: the heads rise, attack nobody and take no damage.</param>
    public void InitHeads(bool show)
    {
        heads = [.. Object.GetAllBelow<ZombieGiantSnakeHead>(hidden: true)];
        foreach (ZombieGiantSnakeHead head in heads)
        {
            head.Begin(this, show ? PreviewHealth : totalHP / heads.Length, show);
            if (!show)
            {
                head.sm!.OnStateChanged += OnHeadStateChanged;
            }
        }

        lastHeadGotDam = null;
        attackingHeads.Clear();
        hidingHeads = [.. heads];
        Shuffle(hidingHeads);
    }

    /// <summary>Brings up the next head, if one hides.</summary>
    public ZombieGiantSnakeHead? popHead()
    {
        if (hidingHeads is not [.., var head])
        {
            return null;
        }

        hidingHeads.Remove(head);
        attackingHeads.Add(head);
        head.SetState(ZombieState.Idle);
        return head;
    }

    /// <summary>What the whole has lost beyond its heads, to a blast or as overkill, is charged to the head hit last.</summary>
    public void UpdateHeadHp()
    {
        int sum = 0;
        foreach (ZombieGiantSnakeHead head in heads)
        {
            sum += Math.Max(head.hp, 0);
        }

        if (sum > curTotalHP && lastHeadGotDam != null)
        {
            lastHeadGotDam.hp = Math.Max(0, lastHeadGotDam.hp - (sum - curTotalHP));
        }
        else if (sum == 0 && !isDead())
        {
            // The remainder of the sharing belongs to no head, and nothing would be left to shoot at.
            ReduceHPBySkill(AnimSkill.None, curTotalHP);
        }
    }

    public void KillAllHeads() => attackingHeads.ForEach(head => head.hp = 0);

    /// <summary>Of the heads that are up. The list is used again.</summary>
    public List<SceneObject> GetAllPoisons()
    {
        poisons.Clear();
        foreach (ZombieGiantSnakeHead head in attackingHeads)
        {
            if (head.poison.Exists())
            {
                poisons.Add(head.poison);
            }
        }

        return poisons;
    }

    /// <summary>Whoever aims at the Eel aims at a head that lives.</summary>
    public void UpdateHeadCollider()
    {
        ZombieGiantSnakeHead? head = attackingHeads.Find(static one => one.hp > 0) ?? hidingHeads.Find(static one => one.hp > 0);
        headCollider = head?.colliders[ZombiePart.Head].fastCollider;
        if (head != null)
        {
            headPart = head.colliders[ZombiePart.Head];
            bodyPart = head.colliders[ZombiePart.BodyUpper];
        }
    }

    internal override void StartPreview() => InitHeads(show: true);

    protected override void InitStateMachine()
    {
        Register(ZombieState.Appear, WhileAppearing);
        Register(ZombieState.Idle, WhileIdle);
        Register(ZombieState.Dead, WhileDead);
    }

    protected override void ShowModel() { }

    protected override void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        base.ZombieUpdate(deltaTime, useRigidbody);
        UpdateHeadCollider();
    }

    protected override void OnSpeed()
    {
        foreach (ZombieGiantSnakeHead head in heads)
        {
            head.UpdateSpeed();
        }
    }

    private static void Shuffle(List<ZombieGiantSnakeHead> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int other = Rng.Range(0, i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    private void WhileAppearing(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Enter)
        {
            timer = AppearSeconds;
            BurrowToPlayer();
            InitHeads(false);
            for (int i = 0; i < FirstHeads; i++)
            {
                popHead();
            }

            heads[1].SetState(ZombieState.ClimbDown);
            heads[2].SetState(ZombieState.ClimbDown);
        }
        else if (phase == StateMachine.Phase.Update && (timer -= machine.deltaTime) <= 0f)
        {
            Trigger(ZombieState.Idle);
        }
    }

    private void WhileIdle(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Enter)
        {
            timer = 0f;
        }
        else if (phase == StateMachine.Phase.Update)
        {
            UpdateHeadHp();
            if ((timer -= machine.deltaTime) <= 0f && !isDead())
            {
                timer = ATTACK_TIMER;
                Shuffle(attackingHeads);
                attackingHeads.Find(static head => head.isReadyToAttack())?.setAttack();
            }
        }
    }

    private void WhileDead(StateMachine machine, StateMachine.Phase phase)
    {
        if (phase == StateMachine.Phase.Enter)
        {
            KillAllHeads();
            Perish(blastAfter: 1.5f, goneAfter: 9f);
        }
    }

    /// <summary>Its spawn area gives the bearing. The distance is that of its bite.</summary>
    private void BurrowToPlayer()
    {
        Vector3 post = TargetPositionZombie.instance.position with { Y = zombieStartPos.Y };
        Vector3 away = Direction(zombieStartPos - post);
        if (away != default)
        {
            Object.SetPose(post + away * Lair, Angles.LookRotation(-away));
        }
    }

    private void OnPartHit(ZombiePartDetectOnHit part, int damage)
    {
        foreach (ZombieGiantSnakeHead head in attackingHeads)
        {
            if (head.colliders.ContainsValue(part))
            {
                lastHeadGotDam = head;
                head.hp -= damage;
                head.knockback -= part.part == ZombiePart.BodyBelow ? 1 : 0;
                return;
            }
        }
    }

    private void OnHeadStateChanged(StateMachine headSm)
    {
        var head = (ZombieGiantSnakeHead)headSm.Owner;
        if (head.State is not (ZombieState.ClimbDown or ZombieState.Dead))
        {
            return;
        }

        attackingHeads.Remove(head);
        if (head.State == ZombieState.ClimbDown)
        {
            hidingHeads.Add(head);
        }

        if (attackingHeads.Count == 0 && !isDead())
        {
            popHead();
        }
    }
}
