using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The bilge: full of fen water, which he brings up by the mouthful and throws. Whoever shoots fast hits the clot in the air.
/// Without an arm he only walks on.
/// </summary>
public sealed partial class ZombieVenom : ZombieWalk
{
    /// <summary>The player's chest above the place he stands on.</summary>
    private static readonly Vector3 chest = Vector3.UnitY;

    /// <summary>Where the water leaves him.</summary>
    public SceneObject? mouth;

    /// <summary>He spits from less than this.</summary>
    public float distance = 4f;

    /// <summary>His burst reaches so far.</summary>
    public float explosionrange = 3f;

    private readonly List<SceneObject> spat = [];

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Venom;

    /// <summary>His clots that are still in the air.</summary>
    public override IReadOnlyList<SceneObject> ThrownObjects
    {
        get
        {
            spat.RemoveAll(static clot => !clot.Exists() || !clot.ActiveInScene);
            return spat;
        }
    }

    public override float ThrowRange => distance;

    protected override float AGENT_RADIUS => 0.6f;

    protected override int AGENT_PRIORITY => 25;

    protected override Vector3 Crawling => new(1f, 2f, 2.5f);

    protected override float Rest => 1f;

    /// <summary>Nobody spits through a wall.</summary>
    protected override bool WantsToThrow => CanThrow() && !isBehindWall(VSystem.instance.player!.Object.Position);

    public override bool CanThrow() =>
        misspart == ZombiePart.None
        && VSystem.instance.player is { } player
        && player.Exists()
        && Vector3.DistanceSquared(player.Object.Position, Object.Position) < distance * distance;

    /// <summary>Straight at the player, past all points that others are sent to first.</summary>
    public override void ChooseDestination()
    {
        curWayPoint = null;
        base.ChooseDestination();
    }

    public override void CallOnMissPartChange()
    {
        ResumeNavigation();
        base.CallOnMissPartChange();
    }

    /// <summary>The clip says: now it leaves his mouth.</summary>
    public override void ThrowDone()
    {
        base.ThrowDone();
        if (isDeadAlready)
        {
            return;
        }

        if (!VSystem.instance.player.Exists())
        {
            Log.Warning($"{zombieConfig.name} {zombieConfig.zombieId} swallows it again: nobody is left to spit at.");
            return;
        }

        if (EffectPoolManager.instance.SpawnEff(Kind.Throws) is not { } clot)
        {
            return;
        }

        if (clot.Get<OBThrowByZombie>() is not { } thrown)
        {
            Log.WarnOnce($"\"{Kind.Throws}\" cannot be thrown.");
            EffectPoolManager.instance.DeSpawnEff(clot);
            return;
        }

        Vector3 from = (mouth ?? Object).Position;
        clot.SetPose(from, Angles.LookRotation(VSystem.instance.player.Object.Position - Object.Position));
        thrown.IsPooled = true;
        thrown.Create(this, 0);
        thrown.damage = damage;
        thrown.ZombieThrow(from, TargetPositionZombie.instance.getTarget().Position + chest);
        thrown.SlowMotion(beingSlow ? TimeScale : 1f);
        spat.Add(clot);
        SoundManager.instance.PlayFrom(this, "Sound/Zombies/Bilge/Spit");
    }

    /// <summary>What he has in the air is as slow as he.</summary>
    public override void SetSlowMotion(float animSp)
    {
        base.SetSlowMotion(animSp);
        SlowClots(animSp);
    }

    public override void ResumeSlowMotion()
    {
        base.ResumeSlowMotion();
        SlowClots(1f);
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        // He does not fall: he bursts.
        myRagdollState = RagdollState.None;
    }

    protected override void TakeManager() => CacheStateManager();

    /// <summary>He keeps his mouth towards the player.</summary>
    protected override void WhileResting(float seconds)
    {
        base.WhileResting(seconds);
        RotateTowardsPlayer(seconds, false);
    }

    private void SlowClots(float speed)
    {
        foreach (SceneObject clot in ThrownObjects)
        {
            clot.Get<OBThrowByZombie>()!.SlowMotion(speed);
        }
    }
}
