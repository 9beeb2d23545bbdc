using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Boosts: some stay for good once owned and can be lent for single battles, the others are used up.</summary>
public sealed partial class VSystem
{
    private static bool IsPermanent(BoostItems boost) =>
        boost is BoostItems.NoLimitBullet or BoostItems.NeverReload or BoostItems.DoubleGold or BoostItems.NeverRepair;

    public void AddBoostItems(BoostItems boostItems, int amount, bool invi = false)
    {
        int kind = (int)boostItems,
            had = userData.inventoryBoostItem.GetValueOrDefault(kind);
        bool keeps = had > 0 && IsPermanent(boostItems);
        if (keeps || boostItems == BoostItems.NeverReload)
        {
            idBoostSale = -1;
        }

        userData.inventoryBoostItemTrialTime.Remove(kind);
        userData.inventoryBoostItemTrialReason.Remove(kind);
        userData.inventoryBoostItemTimeOfPlay.Remove(kind);
        userData.inventoryBoostItem[kind] = keeps ? had : had + amount;
        isGameResourceChanged = true;
        if (keeps)
        {
            GetValueBoostItemToTracker("A3", boostItems, had);
            SaveGame();
        }
        else
        {
            SetValueBoostItemToTracker("D3", boostItems, had + amount);
        }

        InventoryBoostItemChange?.Invoke();
        if (!invi)
        {
            TextChangeEff.boostId = 1000 + kind;
            TextChangeEff.boostAmount = amount;
            BoostItemChange?.Invoke();
        }
    }

    /// <summary>So many battles with a boost that otherwise stays for good.</summary>
    public void AddBoostItemTrial(BoostItems boostItems, int amount)
    {
        if (IsPermanent(boostItems))
        {
            userData.inventoryBoostItemTimeOfPlay[(int)boostItems] =
                userData.inventoryBoostItemTimeOfPlay.GetValueOrDefault((int)boostItems) + amount;
            isGameResourceChanged = true;
            InventoryBoostItemChange?.Invoke();
        }
    }
}
