using SableFen.Engine;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Boosts: some stay for good once owned and can be lent for single battles, the others are used up.</summary>
public sealed partial class VSystem
{
    /// <summary>Item ids under which shops and rewards know boosts and supplies.</summary>
    public const int FirstBoostItemId = 10,
        GrenadeItemId = 20,
        AidKitItemId = 21;

    private const int PlaysForTimedTrial = 3;

    /// <summary>Kinds that spent a trial play for the coming battle, or for the one just fought.</summary>
    public List<BoostItems> boostUsedInBattle = [];

    public static bool IsPermanent(BoostItems boost) =>
        boost is BoostItems.NoLimitBullet or BoostItems.NeverReload or BoostItems.DoubleGold or BoostItems.NeverRepair;

    /// <summary>
    /// Changes nothing: guns neither run out of rounds nor wear out, and a battle's experience is what it is. Nothing sells
    /// or pays these; whoever owns some keeps them.
    /// </summary>
    public static bool IsRetired(BoostItems boost) =>
        boost is BoostItems.NoLimitBullet or BoostItems.DoubleXP or BoostItems.NeverRepair;

    /// <summary>Boosts are chosen in the loadout, and only these battles begin there.</summary>
    public static bool TakesBoosts(MissionType mission) => mission is MissionType.Endless or MissionType.AR;

    public static string GetBoostNameById(int itemID) => BoostOfItem(itemID)?.ToString() ?? "BoostIdUndefined";

    public int GetRemainBoostItemValue(BoostItems boost) => userData.inventoryBoostItem.GetValueOrDefault((int)boost);

    /// <summary>Trial plays left.</summary>
    public int GetTimeOfTrialBoost(BoostItems boost) => userData.inventoryBoostItemTimeOfPlay.GetValueOrDefault((int)boost);

    public bool CheckHaveBoostItems(BoostItems boostItems) =>
        GetRemainBoostItemValue(boostItems) > 0 || (IsPermanent(boostItems) && GetTimeOfTrialBoost(boostItems) > 0);

    /// <summary>A boost, grenades or aid kits by their item id; other ids give nothing.</summary>
    public void AddBoostItems(TradeFeature tradeLocation, int itemID, int amount, bool invi = false)
    {
        if (BoostOfItem(itemID) is { } boost)
        {
            AddBoostItems(boost, amount, invi);
        }
        else if (itemID == GrenadeItemId)
        {
            UpdateGrenades(tradeLocation, amount, false);
        }
        else if (itemID == AidKitItemId)
        {
            UpdateAidKit(tradeLocation, amount, false);
        }
    }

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
            BoostMonitor_Receive(boostItems, "BuyWhenTrial");
            RemoveTrialIcon(boostItems);
            SaveGame();
        }
        else
        {
            SetValueBoostItemToTracker("D3", boostItems, had + amount);
            BoostMonitor_Receive(boostItems, "BuyBoost");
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
            userData.inventoryBoostItemTimeOfPlay[(int)boostItems] = GetTimeOfTrialBoost(boostItems) + amount;
            BoostsChanged();
        }
    }

    /// <summary>Lends a boost that otherwise stays for good for a while. It counts as owned meanwhile.</summary>
    public void AddBoostItemTrial(BoostItems boostItems, int day, int hour, int minute, int reason)
    {
        if (!IsPermanent(boostItems) || GetRemainBoostItemValue(boostItems) > 0)
        {
            return;
        }

        int kind = (int)boostItems;
        userData.inventoryBoostItem[kind] = 1;
        SetValueBoostItemToTracker("D1", boostItems, 1);
        userData.inventoryBoostItemTrialTime[kind] = Countdown.EndAfter(new TimeSpan(day, hour, minute, 0));
        userData.inventoryBoostItemTrialReason[kind] = reason;
        BoostMonitor_Receive(boostItems, "AddTrial");
    }

    /// <summary>Ends a timed trial. Trial plays stay.</summary>
    public void EndBoostItemTrial(BoostItems boostItems, string desc)
    {
        int kind = (int)boostItems;
        userData.inventoryBoostItemTrialTime.Remove(kind);
        userData.inventoryBoostItemTrialReason.Remove(kind);
        userData.inventoryBoostItem[kind] = 0;
        isGameResourceChanged = true;
        SetValueBoostItemToTracker("D2" + desc, boostItems, 0);
        BoostMonitor_Remove(boostItems, "EndTrial_" + desc);
        SaveGame();
    }

    /// <summary>Takes what a battle with the boost costs. False, and nothing changes, when there is not enough.</summary>
    public bool SubBoostItems(BoostItems boostItems, int amount)
    {
        int count = GetRemainBoostItemValue(boostItems);
        if (IsPermanent(boostItems))
        {
            if (count < 1)
            {
                return SubBoostTrial(boostItems, amount);
            }

            GetValueBoostItemToTracker("A4", boostItems, count);
            return true;
        }

        if (count < amount)
        {
            return false;
        }

        userData.inventoryBoostItem[(int)boostItems] = count - amount;
        BoostsChanged();
        return true;
    }

    public bool SubBoostTrial(BoostItems boostItems, int amount)
    {
        int left = GetTimeOfTrialBoost(boostItems) - amount;
        if (left < 0)
        {
            return false;
        }

        userData.inventoryBoostItemTimeOfPlay[(int)boostItems] = left;
        boostUsedInBattle.Add(boostItems);
        BoostsChanged();
        return true;
    }

    /// <summary>Timed trials become trial plays, on top of those that the kind has.</summary>
    public void CheckChangeToNewTrialRule()
    {
        if (userData.inventoryBoostItemTrialTime.Count == 0)
        {
            return;
        }

        foreach (int kind in userData.inventoryBoostItemTrialTime.Keys)
        {
            userData.inventoryBoostItemTimeOfPlay[kind] = GetTimeOfTrialBoost((BoostItems)kind) + PlaysForTimedTrial;
            userData.inventoryBoostItem[kind] = 0;
        }

        userData.inventoryBoostItemTrialTime.Clear();
        userData.inventoryBoostItemTrialReason.Clear();
        isGameResourceChanged = true;
    }

    private static BoostItems? BoostOfItem(int itemID) =>
        itemID - FirstBoostItemId is var kind and >= 0 and < (int)BoostItems.Count ? (BoostItems)kind : null;

    /// <summary>The map has a point for the timed trial of one boost.</summary>
    private static void RemoveTrialIcon(BoostItems boost)
    {
        if (boost == BoostItems.NeverReload && GuiManager.IsInstanceValid())
        {
            GuiManager.instance.Existing<Campaign.ControlMap2D>()?.RemoveNoReloadTrialIcon();
        }
    }

    private void BoostsChanged()
    {
        isGameResourceChanged = true;
        InventoryBoostItemChange?.Invoke();
    }
}
