using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// A person in the place. Zombies who reach her attack her instead of the player; when her health runs out the battle is lost.
/// </summary>
public sealed partial class Victim : Component
{
    public enum VictimStatus
    {
        Idle = 0,
        Help = 1,
        Hurt = 2,
        HurtToIdle = 3,
        Defend = 4,
    }

    /// <summary>Her child that stays as it stood, however she turns.</summary>
    public const string Cover = "Cover";

    private const float Fear = 3f,
        FirstLook = 2.5f,
        LookEvery = 1f;
    private const float TurnsFrom = 5f,
        TurnSpeed = 10f;

    /// <summary>Metres from her middle at which they stand and strike. Behind her cover nobody comes so near: they go round it.</summary>
    public const float BlowReach = 1.15f;

    /// <summary>Seconds from the last blow until the player has seen her lie.</summary>
    private const float Falls = 3.2f;

    /// <summary>Seconds after a revive in which blows do not count: the player must get up and turn round.</summary>
    private const float GraceSeconds = 3f;

    public string Name = "";
    public float Radius;
    public int TotalHP,
        CurHP;

    /// <summary>Takes the triggers "ZombieComing", "NoZombie", "Hurt" and "Dead".</summary>
    public Animator? anim;
    public ZombieBase? curzombieattack;
    public VictimStatus status;

    private double lasttimecheckzombienear;
    private float safeUntil;
    private PlayerController? witness;
    private Vector3 front;

    /// <summary>The numbered text of her name.</summary>
    public int NameId { get; set; }

    public string DisplayName => VUtil.GetString(NameId);

    /// <summary>Game time of the last blow.</summary>
    public float LastHurtAt { get; private set; } = float.NegativeInfinity;

    public void SetUp(string name, float radius, int hp)
    {
        Name = name;
        Radius = radius;
        TotalHP = hp;
        CurHP = hp;
        lasttimecheckzombienear = Clock.Time + FirstLook;
    }

    public float GetPercentHPRemain() => (float)CurHP / TotalHP;

    /// <summary>She gets up with the player, or her death would undo the revive that he has just paid for.</summary>
    public void Restore()
    {
        CurHP = TotalHP;
        safeUntil = Clock.Time + GraceSeconds;
        LastHurtAt = float.NegativeInfinity;
        ShowHealth();
    }

    public void DecreaseHP(int damage, ZombieBase zom)
    {
        if (CurHP < 1 || Clock.Time < safeUntil || Gameplay.instance.IsDecided)
        {
            return;
        }

        if (status == VictimStatus.Defend)
        {
            Enter(VictimStatus.Hurt, "Hurt");
        }

        curzombieattack = zom;
        LastHurtAt = Clock.Time;
        CurHP -= damage;
        if (CurHP < 1 && TutorialManager.instance.IsImmortal(false))
        {
            CurHP = 1;
        }

        ShowHealth();
        if (CurHP < 1)
        {
            anim?.SetTrigger("Dead");
            if (Object.Get<Armature>() != null)
            {
                StartRoutine(Fall());
            }

            witness = VSystem.instance.player.OrNone();
            witness?.WatchFall(Object.Position + Vector3.UnitY * 0.4f);
            Gameplay.instance.Lose(Gameplay.VictimDead, seenFor: Falls);
            Gameplay.LeaveToPlayer(this);
        }
    }

    /// <summary>Called by her clips when they end.</summary>
    public void HelpDone() => Rest(VictimStatus.Idle);

    public void HurtDone()
    {
        if (status == VictimStatus.Hurt)
        {
            Rest(VictimStatus.Defend);
        }
    }

    /// <summary>Towards whoever attacks her.</summary>
    public void RotateToZombie()
    {
        if (curzombieattack.Exists())
        {
            TurnTo(curzombieattack.Object.Position);
        }
    }

    protected override void Created()
    {
        if (anim != null)
        {
            anim.StateEntered += Entered;
        }
    }

    protected override void Started()
    {
        front = Object.Forward;
        if (Object.Child(Cover) is { } cover)
        {
            Vector3 size = cover.Scale;
            cover.SetParent(Object.Parent);
            cover.LocalScale = size;
        }
    }

    protected override void FixedStep()
    {
        if (ragdoll != null)
        {
            return;
        }

        if (witness.OrNone() is { } player)
        {
            TurnTo(player.Object.Position); // So that she comes to lie across his view.
        }
        else if (status == VictimStatus.Hurt)
        {
            RotateToZombie();
        }

        if (CurHP < 1 || status is not (VictimStatus.Idle or VictimStatus.Defend) || Clock.Time < lasttimecheckzombienear)
        {
            return;
        }

        lasttimecheckzombienear = Clock.Time + LookEvery;
        bool near = VSystem.instance.zombilePool?.IsZombieNearThisPos(Object.Position, Fear) == true;
        if (near && status == VictimStatus.Idle)
        {
            Enter(VictimStatus.Defend, "ZombieComing");
        }
        else if (!near && status == VictimStatus.Defend)
        {
            Enter(VictimStatus.Idle, "NoZombie");
        }
    }

    private void TurnTo(Vector3 place)
    {
        Vector3 there = place - Object.Position;
        there.Y = 0f;

        // No further than to her side: behind her, her legs would be in the sandbags.
        there -= MathF.Min(Vector3.Dot(there, front), 0f) * front;
        if (
            there.LengthSquared() > 1e-6f
            && Vector3.Dot(Vector3.Normalize(there), Object.Forward) < MathF.Cos(TurnsFrom * MathF.PI / 180f)
        )
        {
            Object.Rotation = Quaternion.Slerp(
                Object.Rotation,
                Angles.LookRotation(there),
                Math.Min(Clock.FixedDelta * TurnSpeed, 1f)
            );
        }
    }

    private void ShowHealth() =>
        EffectPoolManager.instance.ShowHPBarZB(Object, Math.Max(0f, GetPercentHPRemain()), Fx.ShowHPType.Victim);

    /// <summary>A clip is over when the next one begins.</summary>
    private void Entered(int layer, string state)
    {
        if (state == "Defend" && status == VictimStatus.Hurt)
        {
            HurtDone();
        }
        else if (state == "Idle" && status == VictimStatus.Help)
        {
            HelpDone();
        }
    }

    private void Enter(VictimStatus next, string trigger)
    {
        status = next;
        anim?.SetTrigger(trigger);
    }

    private void Rest(VictimStatus next)
    {
        status = next;
        lasttimecheckzombienear = Clock.Time + LookEvery;
    }
}
