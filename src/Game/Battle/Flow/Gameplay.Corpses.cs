using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// The bodies that lie in the scene. Some stay for good. After a blast there may be more of them for a while; then those go that
/// nobody sees, and of the others the oldest.
/// </summary>
public sealed partial class Gameplay
{
    private const int MaxCorpses = 6,
        MostAfterBlast = 10;

    /// <summary>For which a body may count on its place, and at least between two that crumble because there are too many.</summary>
    private const float SecondsToLie = 5f,
        SecondsApart = 0.8f;

    /// <summary>By then a body that was kept has come to rest, wherever it fell.</summary>
    private const float SecondsToRest = 1f;

    /// <summary>Share of the picture by which a trunk may lie outside while its limbs are still in it.</summary>
    private const float Margin = 0.15f;

    /// <summary>The oldest first, each with the time at which it was kept.</summary>
    private readonly List<(ZombieBase Body, float Since)> corpses = [];

    private float lastThinned;

    /// <summary>Weak devices draw no more than stay for good.</summary>
    private static int MostAtOnce => IsWeakDevice ? MaxCorpses : MostAfterBlast;

    /// <summary>Bodies that stay, in all and by model.</summary>
    public int total_corpses;
    public Dictionary<int, int> num_corpses = CountModels();

    /// <summary>Whether this body would stay where it fell.</summary>
    public bool MayKeepCorpse(ZombieBase zombie) =>
        !zombie.IsBoss()
        && zombie.Kind is { Bursts: false, LeavesCorpse: true }
        && (total_corpses < MostAtOnce || FirstToGo(SecondsToRest) != null);

    /// <summary>It stays, and another one may have to go for it.</summary>
    public bool KeepCorpse(ZombieBase zombie)
    {
        if (!MayKeepCorpse(zombie))
        {
            return false;
        }

        if (total_corpses >= MostAtOnce)
        {
            ReleaseCorpse(FirstToGo(SecondsToRest)!);
        }

        corpses.Add((zombie, Clock.Time));
        num_corpses[zombie.zombieConfig.zombieType] = num_corpses.GetValueOrDefault(zombie.zombieConfig.zombieType) + 1;
        total_corpses++;
        return true;
    }

    /// <summary>Asked by each body now and then. One that has lost its place crumbles.</summary>
    public bool HasPlace(ZombieBase corpse)
    {
        if (total_corpses + Falling > MaxCorpses && Clock.Time - lastThinned >= SecondsApart && FirstToGo(SecondsToLie) == corpse)
        {
            lastThinned = Clock.Time;
            ReleaseCorpse(corpse);
        }

        return corpses.Exists(kept => kept.Body == corpse);
    }

    /// <summary>It goes after all, and another may stay.</summary>
    public void ReleaseCorpse(ZombieBase zombie)
    {
        if (corpses.RemoveAll(kept => kept.Body == zombie) > 0)
        {
            num_corpses[zombie.zombieConfig.zombieType]--;
            total_corpses--;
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
        total_corpses = 0;
        num_corpses = CountModels();
    }

    /// <param name="lain">Seconds for which it must have been kept.</param>
    private ZombieBase? FirstToGo(float lain)
    {
        ZombieBase? oldest = null;
        foreach ((ZombieBase body, float since) in corpses)
        {
            if (Clock.Time - since < lain)
            {
                break;
            }

            if (!IsInPicture(body.Trunk))
            {
                return body;
            }

            oldest ??= body;
        }

        return oldest;
    }

    private static bool IsInPicture(Vector3 place) =>
        Camera.Main?.ToViewport(place) is { X: > -Margin and < 1f + Margin, Y: > -Margin and < 1f + Margin, Z: > 0f };
}
