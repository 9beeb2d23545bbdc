using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Battle.Flow;

/// <summary>The bodies that lie in the scene. When there are too many, the oldest goes.</summary>
public sealed partial class Gameplay
{
    private const int MostInPicture = 10,
        MostOutside = 6;

    /// <summary>The oldest first.</summary>
    private readonly List<ZombieBase> corpses = [];

    /// <summary>Bodies that stay, in all and by model.</summary>
    public int total_corpses => corpses.Count;
    public Dictionary<int, int> num_corpses = CountModels();

    /// <summary>It stays where it fell, as long as it has a place.</summary>
    public void KeepCorpse(ZombieBase zombie)
    {
        if (zombie.Kind.LeavesCorpse)
        {
            corpses.Add(zombie);
            num_corpses[zombie.zombieConfig.zombieType] = num_corpses.GetValueOrDefault(zombie.zombieConfig.zombieType) + 1;
        }
    }

    /// <summary>Asked by each body now and then: whether few enough have come after it, in the picture or outside.</summary>
    public bool HasPlace(ZombieBase corpse)
    {
        bool isInPicture = corpse.IsInPicture;
        int left = isInPicture && !IsWeakDevice ? MostInPicture : MostOutside;
        for (int i = corpses.Count - 1; i >= 0 && left > 0; i--)
        {
            if (corpses[i] == corpse)
            {
                return true;
            }

            left -= corpses[i].IsInPicture == isInPicture ? 1 : 0;
        }

        return false;
    }

    /// <summary>It goes after all, and another may stay.</summary>
    public void ReleaseCorpse(ZombieBase zombie)
    {
        if (corpses.Remove(zombie))
        {
            num_corpses[zombie.zombieConfig.zombieType]--;
        }
    }

    private void ForgetCorpses()
    {
        corpses.Clear();
        FallenPiece.LeaveAll();
        num_corpses = CountModels();
    }
}
