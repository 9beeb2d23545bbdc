using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// The bodies that lie in the scene. Those in the picture stay until there are far too many. Of those that the player has turned away from,
/// some stay for good, the nearest: he finds them when he looks back.
/// </summary>
public sealed partial class Gameplay
{
    private const int MaxCorpses = 6,
        MostInSight = 10;

    /// <summary>For which a body may count on its place, and at least between two that leave because there are too many.</summary>
    private const float SecondsToLie = 5f,
        SecondsApart = 0.8f;

    /// <summary>By then a body that was kept has come to rest, wherever it fell.</summary>
    private const float SecondsToRest = 1f;

    private readonly Remains<ZombieBase> corpses = new(static body => body.Trunk, static body => body.IsInPicture);

    /// <summary>What nobody sees costs nothing, so it does not count. Those that sink are drawn besides.</summary>
    private static int MostInPicture => IsWeakDevice ? MaxCorpses : MostInSight;

    /// <summary>Bodies that stay, in all and by model.</summary>
    public int total_corpses => corpses.Count;
    public Dictionary<int, int> num_corpses = CountModels();

    /// <summary>It stays where it fell, as long as it has a place.</summary>
    public void KeepCorpse(ZombieBase zombie)
    {
        if (LeavesCorpse(zombie))
        {
            corpses.Keep(zombie);
            num_corpses[zombie.zombieConfig.zombieType] = num_corpses.GetValueOrDefault(zombie.zombieConfig.zombieType) + 1;
        }
    }

    /// <summary>Asked by each body now and then. When there are too many, one of them loses its place.</summary>
    public bool HasPlace(ZombieBase corpse)
    {
        int falling = Falling;
        if (total_corpses + falling > MaxCorpses)
        {
            int seen = corpses.CountInPicture();
            ZombieBase? first = seen + falling > MostInPicture ? corpses.FirstToGo(inPicture: true, SecondsToRest) : null;
            first ??= total_corpses - seen > MaxCorpses ? corpses.FirstToGo(inPicture: false, SecondsToLie, SecondsApart) : null;
            if (first != null)
            {
                ReleaseCorpse(first);
            }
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
            zombie is { isDeadAlready: true, isDespawned: false } && LeavesCorpse(zombie)
        );

    private static bool LeavesCorpse(ZombieBase zombie) => zombie.Kind is { Bursts: false, LeavesCorpse: true, IsBoss: false };

    private void ForgetCorpses()
    {
        corpses.Clear();
        FallenPiece.LeaveAll();
        num_corpses = CountModels();
    }
}
