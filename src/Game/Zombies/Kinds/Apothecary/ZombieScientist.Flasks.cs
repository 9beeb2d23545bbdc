using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>His two flasks, which he uses in turn. Out of his hand they lie under the pool, where they are no part of his body.</summary>
public sealed partial class ZombieScientist
{
    private const int NUMBER_OF_POISON = 2;

    /// <summary>From so far above the player he throws flat.</summary>
    private const float HighGround = 0.5f;

    /// <summary>Seconds from his hand to the ground.</summary>
    private const float Falling = 0.55f;

    public SceneObject leftHand = null!;

    /// <summary>Of a flask in that hand.</summary>
    public Vector3 poisonPos = new(-0.14f, 0.139f, 0f);

    public int indexPoison;

    /// <summary>1 between the two events of a throw, while he holds a flask.</summary>
    public int attackStep;

    private readonly List<SceneObject> goPoisons = [];

    public override IReadOnlyList<SceneObject> ThrownObjects => goPoisons;

    private OBThrowByZombie? Flask => goPoisons[indexPoison].OrNone()?.Get<OBThrowByZombie>();

    public override void Throw() => ThrowPoison();

    public void ThrowPoison() => stateManager?.Throw(AnimAttackType.Throw_Poison);

    /// <summary>The clip calls twice: take a flask, and let it fly. One that fades out after a hit calls in vain.</summary>
    public override void AttackDone()
    {
        if (isDeadAlready || stateManager?.currentState != ZombieState.Attack || Flask is not { } flask)
        {
            return;
        }

        if (attackStep == 0)
        {
            PreparePoison(flask);
        }
        else
        {
            ShootPoison(flask);
        }

        attackStep = 1 - attackStep;
    }

    /// <summary>A flask in his hand falls and breaks, and hurts nobody.</summary>
    public void DropPoison()
    {
        if (attackStep > 0 && Flask is { } flask)
        {
            flask.Drop();
            StartRoutine(BreakOnGround(flask));
        }

        attackStep = 0;
    }

    /// <summary>What he has in the air breaks with him.</summary>
    public void HideAllPoisions()
    {
        foreach (SceneObject flask in goPoisons)
        {
            if (flask.Exists() && flask.Active)
            {
                flask.Get<OBThrowByZombie>()!.OBDead();
                PutAway(flask);
            }
        }

        attackStep = 0;
    }

    public override void SetSlowMotion(float animSp)
    {
        base.SetSlowMotion(animSp);
        SlowPoisons(animSp);
    }

    public override void ResumeSlowMotion()
    {
        base.ResumeSlowMotion();
        SlowPoisons(1f);
    }

    public override void Despawn(bool force)
    {
        HideAllPoisions();
        base.Despawn(force);
    }

    private static void PutAway(SceneObject flask)
    {
        flask.SetParent(VSystem.instance.zombilePool.Object);
        flask.Active = false;
    }

    private static IEnumerator<Wait> BreakOnGround(OBThrowByZombie flask)
    {
        yield return Wait.Seconds(Falling);
        flask.cankill = true;
        flask.OBDead();
        PutAway(flask.Object);
    }

    /// <summary>The pool destroys flasks between battles; a body that outlasts them gets new ones.</summary>
    private void PackPoisons()
    {
        goPoisons.RemoveAll(static flask => !flask.Exists());
        while (goPoisons.Count < NUMBER_OF_POISON)
        {
            goPoisons.Add(EffectPoolManager.instance.SpawnEff(Kind.Throws)!);
            PutAway(goPoisons[^1]);
        }

        attackStep = 0;
        SlowPoisons(beingSlow ? TimeScale : 1f);
    }

    private void PreparePoison(OBThrowByZombie flask)
    {
        flask.Object.SetParent(leftHand);
        flask.Object.SetLocalPose(poisonPos, Quaternion.Identity);
        flask.Object.LocalScale = Vector3.One;
        flask.Create(this, (int)rightAimBoss);
        SoundManager.instance.PlayFrom(this, ApothecarySounds.Uncork);
    }

    private void ShootPoison(OBThrowByZombie flask)
    {
        Vector3 target = TargetPositionZombie.instance.getTarget().Position;
        flask.amountY = Object.Position.Y - target.Y > HighGround ? 0f : ThrownTemplates.FlaskArc;
        flask.damage = damage;
        flask.ZombieThrow(flask.Object.Position, target + Vector3.UnitY);
        flask.Object.Rotation = Object.Rotation;
        indexPoison = (indexPoison + 1) % goPoisons.Count;
        SoundManager.instance.ZombieAttack(VSystem.instance.player, ZOMBIE_TYPE, this);
    }

    private void SlowPoisons(float speed)
    {
        foreach (SceneObject flask in goPoisons)
        {
            flask.OrNone()?.Get<OBThrowByZombie>()!.SlowMotion(speed);
        }
    }
}
