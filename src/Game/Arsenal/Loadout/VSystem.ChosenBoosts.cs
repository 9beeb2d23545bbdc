using SableFen.Engine;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Core;

/// <summary>
/// The boosts chosen for the coming battle. A boost leaves the inventory when it is chosen, so its flag in
/// <see cref="curBoostItemUsed"/> is also the record of what is owed to a player who turns back.
/// </summary>
public sealed partial class VSystem
{
    public static IEnumerable<BoostItems> BoostKinds =>
        Enumerable.Range(0, (int)BoostItems.Count).Select(kind => (BoostItems)kind);

    /// <summary>Those that can be had, and what else the player has.</summary>
    public IEnumerable<BoostItems> ListedBoosts =>
        BoostKinds.Where(boost => !IsRetired(boost) || CheckHaveBoostItems(boost) || IsBoostChosen(boost));

    public bool IsBoostChosen(BoostItems boost) => curBoostItemUsed[(int)boost];

    /// <summary>Does nothing when it is chosen already, or none is left.</summary>
    public void ChooseBoost(BoostItems boost)
    {
        if (!IsBoostChosen(boost) && SubBoostItems(boost, 1))
        {
            curBoostItemUsed[(int)boost] = true;
            InventoryBoostItemChange?.Invoke();
        }
    }

    /// <summary>Returns what choosing it took, if anything.</summary>
    public void GiveBackBoost(BoostItems boost)
    {
        if (!IsBoostChosen(boost))
        {
            return;
        }

        curBoostItemUsed[(int)boost] = false;
        if (!IsPermanent(boost))
        {
            AddBoostItems(boost, 1, invi: true);
        }
        else if (boostUsedInBattle.Remove(boost) && GetRemainBoostItemValue(boost) < 1)
        {
            AddBoostItemTrial(boost, 1);
        }
        else
        {
            InventoryBoostItemChange?.Invoke();
        }
    }

    /// <summary>The battle does not take place: every chosen boost goes back.</summary>
    public void CheckReStoreBoostIfUnused()
    {
        foreach (BoostItems boost in BoostKinds)
        {
            GiveBackBoost(boost);
        }
    }

    /// <summary>
    /// Saves with the boosts of an open loadout back in the inventory: until the battle begins they are the player's, also when the
    /// game is killed.
    /// </summary>
    private void WithUnusedBoosts(Action save)
    {
        BoostItems[] chosen = gameCurState == GameState.GAME_STATE_MAP ? [.. BoostKinds.Where(IsTakenOut)] : [];
        Array.ForEach(chosen, boost => StockOf(boost)[(int)boost]++);
        try
        {
            save();
        }
        finally
        {
            Array.ForEach(chosen, boost => StockOf(boost)[(int)boost]--);
        }

        // Choosing leaves a count behind, if only 0. It goes when the boost is bought over its trial, or with the whole profile.
        bool IsTakenOut(BoostItems boost) =>
            IsBoostChosen(boost)
            && (!IsPermanent(boost) || boostUsedInBattle.Contains(boost))
            && StockOf(boost).ContainsKey((int)boost);

        Dictionary<int, int> StockOf(BoostItems boost) =>
            IsPermanent(boost) ? userData.inventoryBoostItemTimeOfPlay : userData.inventoryBoostItem;
    }

    /// <summary>Ends the timed trials that have run out, and drops the choice of whatever is neither owned nor paid with a play.</summary>
    public void DropLapsedBoosts()
    {
        for (BoostItems boost = 0; boost < BoostItems.Count; boost++)
        {
            bool ends = userData.TrialLeftOf(boost) <= TimeSpan.Zero;
            if (ends)
            {
                EndBoostItemTrial(boost, "");
                RemoveTrialIcon(boost);
            }

            bool isLapsed = IsPermanent(boost) && GetRemainBoostItemValue(boost) < 1 && !boostUsedInBattle.Contains(boost);
            if (ends || (isLapsed && IsBoostChosen(boost)))
            {
                curBoostItemUsed[(int)boost] = false;
                InventoryBoostItemChange?.Invoke();
            }
        }
    }

    /// <summary>The boosts of the last battle stay spent.</summary>
    [LoadingStep(typeof(MapLoading), 2, "Clear boosts")]
    private static void ClearBoosts() => Array.Clear(instance.curBoostItemUsed);
}
