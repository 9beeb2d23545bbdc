using SableFen.Art.Characters;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Needs;
using SableFen.Game.Zombies.Preview;

namespace SableFen.Game.Zombies;

/// <summary>
/// All that the rest of the game knows about a kind of zombie. Code outside the kind's folder asks this record and never
/// compares models. The defaults are those of an ordinary zombie.
/// </summary>
/// <param name="Name">Of its folders, clips and sounds. Its voice lies under "Sound/Zombies/(name)/".</param>
/// <param name="Path">Its template.</param>
/// <param name="MeshPrefix">How the names of its mesh objects begin; see <see cref="ZombieModelData"/>.</param>
public sealed record ZombieKind(string Name, ZombieModel Model, string Path, string MeshPrefix)
{
    /// <summary>The text with the name that players read.</summary>
    public required int NameId { get; init; }

    /// <summary>The download that brings it; empty for those that come with the game.</summary>
    public string Bundle { get; init; } = "";

    /// <summary>Endless and AR battles may ask for it at any time.</summary>
    public bool InAllModes { get; init; }

    /// <summary>Once he has appeared no wave ends, and his removal wins the battle.</summary>
    public bool IsBoss { get; init; }

    /// <summary>His death counts for the achievements about killing bosses.</summary>
    public bool CountsAsBossKill { get; init; }

    public Entrance Entrance { get; init; }

    /// <summary>What the place must have for it.</summary>
    public PlaceNeed? Needs { get; init; }

    /// <summary>Where it comes from instead of its spawn area, in places that have such a point.</summary>
    public Func<SpawnPoint?>? OwnSpawnPoint { get; init; }

    /// <summary>Metres a second, whatever the tables say.</summary>
    public float? Speed { get; init; }

    /// <summary>The animation tables that a state manager plays for it, unless the manager has its own.</summary>
    public AnimGlobalState? Animations { get; init; }

    /// <summary>One is drawn for each blow. Walkers choose by the limbs they have left instead.</summary>
    public IReadOnlyList<AnimAttackType> Attacks { get; init; } = [AnimAttackType.LeftHandDown];

    public BlowMark Blow { get; init; }

    public ImpactMark Impact { get; init; }

    /// <summary>For a voice that the effect table lists.</summary>
    public ZombieVoice? Voice { get; init; }

    /// <summary>The flame thrower sets it alight.</summary>
    public bool CatchesFire { get; init; }

    /// <summary>A launched grenade hurts it on impact, not only by its blast.</summary>
    public bool FeelsGrenadeImpact { get; init; }

    /// <summary>Its death ends in a burst: it neither fades nor leaves a corpse.</summary>
    public bool Bursts { get; init; }

    /// <summary>What is left of it may stay where it fell. Half a body does not: its template has a <see cref="Limbs.ZombieDissolve"/>.</summary>
    public bool LeavesCorpse { get; init; } = true;

    /// <summary>A burst beside it that ends the others takes half of its health.</summary>
    public bool WithstandsBursts { get; init; }

    /// <summary>It has no death clips for skills and falls as a ragdoll.</summary>
    public bool FallsToEverySkill { get; init; }

    public float RagdollMass { get; init; } = 20f;

    /// <summary>Its origin is not on the ground, where gifts belong.</summary>
    public bool DropsGiftsToGround { get; init; }

    /// <summary>How the template paths of its loose limbs begin; none when it never visibly loses one.</summary>
    public string? LooseLimbs { get; init; }

    /// <summary>The human bodies that it is given in turn; none for a kind with a body of its own.</summary>
    public WalkerKind? People { get; init; }

    /// <summary>The template of what it throws; empty for the others.</summary>
    public string Throws { get; init; } = "";

    /// <summary>Makes its meshes, but for those of <see cref="People"/>. Runs on another thread.</summary>
    public Action? PrepareArt { get; init; }

    /// <summary>How it is shown before a battle.</summary>
    public PreviewPose Preview { get; init; } = PreviewPose.Walker;

    /// <summary>Makes its models for a battle, on any thread.</summary>
    /// <param name="battle">How many the player has fought before.</param>
    public void Prepare(int battle)
    {
        if (People is { } people)
        {
            Walkers.Prepare(people, battle);
        }

        PrepareArt?.Invoke();
    }

    public bool Flies => Entrance == Entrance.FlightRoute;

    public bool IsOverhead => Entrance is Entrance.FlightRoute or Entrance.CeilingRoute;
}
