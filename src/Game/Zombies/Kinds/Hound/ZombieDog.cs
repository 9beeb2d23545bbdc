using SableFen.Engine;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The marsh hound. It runs straight at the player, springs from further away than a man can strike, and bites.</summary>
public sealed class ZombieDog : ZombieBeeline
{
    /// <summary>How far it springs, for a hound of the usual size.</summary>
    private const float Spring = 1.5f;

    /// <summary>Until it lies on its side, or is rolled over once more.</summary>
    private const float SecondsToRoll = 0.25f;

    private const int MostRolls = 8;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Dog;

    /// <summary>A large hound is long: a blast reaches it from further away.</summary>
    public override float BlastReach => Object.LocalScale.X > 1f ? 1.25f : 1f;

    protected override float Reach => base.Reach + Spring * Object.LocalScale.X;

    public override void CacheStateManager() => SetStateManager<ZombieDogStateManager>();

    public override void ChooseDestination()
    {
        if (navAgent.Exists())
        {
            navAgent.Destination = ShuffledDestination();
        }
    }

    /// <summary>More exactly than others: its spring would carry it past the player, to where he cannot turn.</summary>
    public override void RotateTowardsPlayer(float deltaTime, bool useRigidbody) =>
        TurnTo(OriginalDestination() - Object.Position, deltaTime, unless: 3f);

    protected override void WhenDead()
    {
        FallDown(RagdollBoneType.Dog);
        EndBody();
        if (!isDespawned)
        {
            StartRoutine(TipOver());
        }
    }

    /// <summary>In its last twitches it rolls onto its side. Not at once: it begins to fall in the pose that it died in.</summary>
    private IEnumerator<Wait> TipOver()
    {
        for (int i = 0; i < MostRolls; i++)
        {
            yield return After(SecondsToRoll);
            myRagdoll?.TipOver();
        }
    }
}
