using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// The bodies that lie in the scene. Some stay for good. There may be more of them until the player looks away; then those
/// go that he doesn't see.
/// </summary>
public sealed partial class Gameplay
{
    private const int MaxCorpses = 6,
        MostInSight = 10;

    /// <summary>For which a body may count on its place, and at least between two that crumble because there are too many.</summary>
    private const float SecondsToLie = 5f,
        SecondsApart = 0.8f;

    /// <summary>By then a body that was kept has come to rest, wherever it fell.</summary>
    private const float SecondsToRest = 1f;

    private readonly Remains<ZombieBase> corpses = new(static body => body.Trunk);

    /// <summary>Weak devices draw no more than stay for good.</summary>
    private static int MostAtOnce => IsWeakDevice ? MaxCorpses : MostInSight;

    /// <summary>Bodies that stay, in all and by model.</summary>
    public int total_corpses => corpses.Count;
    public Dictionary<int, int> num_corpses = CountModels();

    /// <summary>Whether this body would stay where it fell.</summary>
    public bool MayKeepCorpse(ZombieBase zombie) =>
        !zombie.IsBoss()
        && zombie.Kind is { Bursts: false, LeavesCorpse: true }
        && (total_corpses < MostAtOnce || corpses.FirstToGo(SecondsToRest) != null);

    /// <summary>It stays, and another one may have to go for it.</summary>
    public bool KeepCorpse(ZombieBase zombie)
    {
        if (!MayKeepCorpse(zombie))
        {
            return false;
        }

        if (total_corpses >= MostAtOnce)
        {
            ReleaseCorpse(corpses.FirstToGo(SecondsToRest)!);
        }

        corpses.Keep(zombie);
        num_corpses[zombie.zombieConfig.zombieType] = num_corpses.GetValueOrDefault(zombie.zombieConfig.zombieType) + 1;
        return true;
    }

    /// <summary>Asked by each body now and then. One that has lost its place crumbles.</summary>
    public bool HasPlace(ZombieBase corpse)
    {
        int number = total_corpses + Falling;
        if (number > MaxCorpses && corpses.FirstToGo(SecondsToLie, SecondsApart, isFarTooMuch: number > MostAtOnce) == corpse)
        {
            ReleaseCorpse(corpse);
        }

        return corpses.Keeps(corpse);
    }

    /// <summary>It goes after all, and another may stay.</summary>
    public void ReleaseCorpse(ZombieBase zombie)
    {
        if (corpses.Release(zombie))
        {
            num_corpses[zombie.zombieConfig.zombieType]--;
        }
    }

    /// <summary>Those who will lie there soon.</summary>
    private int Falling =>
        game.zombilePool.zombiesSpawned.Count(static zombie =>
            zombie is { isDeadAlready: true, isDespawned: false, Kind: { Bursts: false, LeavesCorpse: true } } && !zombie.IsBoss()
        );

    private void ForgetCorpses()
    {
        corpses.Clear();
        FallenPiece.LeaveAll();
        num_corpses = CountModels();
    }
}
