using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A two-legged boss who throws things, and goes up in a blast when he has died.</summary>
public abstract class ZombieGiant : ZombieBoss
{
    /// <summary>His figure first, then his lights and what he holds: all that the blast takes.</summary>
    public List<SceneObject> Seen { get; } = [];

    protected static Vector3 ThrowTarget => TargetPositionZombie.instance.getTarget().Position + Vector3.UnitY;

    public override void Despawn(bool force)
    {
        PutAwayThrown();
        base.Despawn(force);
    }

    /// <summary>Nothing of his hurts anybody from now on.</summary>
    protected abstract void PutAwayThrown();

    protected override void ShowModel()
    {
        Seen.ForEach(thing => thing.Active = true);
        skinnedMesh.Clear();
        skinnedMesh.Add(Seen[0]);
    }

    protected void Fall(float blastAfter, float goneAfter)
    {
        PutAwayThrown();
        Perish(blastAfter, goneAfter);
        StartRoutine(Vanish(blastAfter + Blasts.CoveredAfter));
    }

    /// <summary>Fills a list with hidden things to throw, which stay his. Those of an earlier life serve again.</summary>
    protected void Stock(List<SceneObject> things, string template, int count)
    {
        things.RemoveAll(thing => !thing.Exists());
        while (things.Count < count && EffectPoolManager.instance.SpawnEff(template) is { } thing)
        {
            PutAway(thing);
            things.Add(thing);
        }
    }

    protected void TakeInHand(SceneObject thing, SceneObject hand)
    {
        thing.SetParent(hand);
        thing.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        thing.LocalScale = Vector3.One;
        thing.Get<OBThrowByZombie>()?.Create(this, (int)rightAimBoss);
    }

    /// <summary>What a blast has taken out of his hand does not fly.</summary>
    protected void Launch(SceneObject thing, Vector3 target)
    {
        if (thing.Get<OBThrowByZombie>() is { isDead: false } thrown)
        {
            thrown.damage = damage;
            thrown.SlowMotion(TimeScale);
            thrown.ZombieThrow(thing.Position, target);
        }
        else
        {
            thing.Active = false;
        }
    }

    /// <summary>Ends a thing and hangs it below him again, so that it goes when he does.</summary>
    protected void PutAway(SceneObject thing)
    {
        if (!thing.Exists())
        {
            return;
        }

        if (thing.Get<OBThrowByZombie>() is { isActive: true } thrown)
        {
            thrown.OBDead();
        }

        thing.Active = false;
        thing.SetParent(Object);
    }

    protected void FacePlayer()
    {
        Vector3 direction = (OriginalDestination() - Object.Position) with { Y = 0f };
        if (direction != Vector3.Zero)
        {
            Object.Rotation = Angles.LookRotation(direction);
        }
    }

    protected void Play(EffectID sound, float after = 0f) =>
        SoundManager.instance.PlayFrom(this, VUtil.GetPathEffByID(sound), after);

    private IEnumerator<Wait> Vanish(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Seen.ForEach(thing => thing.Active = false);
    }
}
