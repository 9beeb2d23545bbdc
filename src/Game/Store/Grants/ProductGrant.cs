using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

namespace SableFen.Game.Store;

/// <summary>What a product gives. All that can be missing is looked up first, so that giving cannot fail halfway.</summary>
/// <param name="Spend">Dollars for the player's lifetime spend.</param>
public sealed record ProductGrant(float Spend, Action Give)
{
    public const int PocketOfGold = 300;

    private static VSystem Game => VSystem.instance;

    /// <summary>Nothing for a product that would give nothing now: it is not sold, and an order of it stays with the store.</summary>
    /// <param name="step">Which of the starter offers is meant; none means the one on show.</param>
    public static ProductGrant? Resolve(string productId, StarterStep? step = null)
    {
        string key = VUtil.TrimAppleStorePurchaseId(productId);
        int index = Catalogue.IndexOf(key);
        if (index < 0 || Catalogue.All[index] is not { Family: not ProductFamily.Event } product)
        {
            return EventGrant.Resolve(key);
        }

        Action? give = product.Family switch
        {
            ProductFamily.Empty => () => { },
            ProductFamily.Gold or ProductFamily.Cash => Currency(index),
            ProductFamily.OfferPack => OfferPackGrant.Resolve(index, product.Offer, productId, step),
            ProductFamily.PocketOfGold => GivePocketOfGold,
            ProductFamily.ModSlot => ModSlot(index),
            ProductFamily.LootBox => LootBox(index),
            _ => null,
        };
        return give == null ? null : new ProductGrant(product.Spend, give);
    }

    private static Action? Currency(int index) =>
        ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx(index) is { } pack ? () => GiveCurrency(pack) : null;

    private static void GiveCurrency(PackConfig pack)
    {
        (int index, int amount, UserData player) = (pack.paymentIdx, pack.value, Game.userData);
        if (pack.typeA == PackConfig.Cash)
        {
            Game.AddGameMoney(amount, TradeFeature.Store);
            Game.IncreaseTrackingTotalCashesReceive(amount);
        }
        else
        {
            Game.AddPayMoney(amount, TradeFeature.Store);
            Game.IncreaseTrackingTotalGoldsReceive(amount);
            TrackingManager.LogReceiveGold(GoldReceivedSource.IAP, amount, LogDashboard.FACEBOOK);
            Game.isPurchasedGold |= index <= (int)PurchaseItems.PayMoneyHuge;
        }

        if (pack.IsDaily)
        {
            player.serverTimeStartDailyPacks[index] = Countdown.Begin(TimeForm.FileTicks);
            player.localTimeStartDailyPacks[index] = pack.paymentParam;
            player.TakeShareOf(index);
        }

        if (pack.IsDaily || pack.IsLimited)
        {
            player.boughtLimitedPacks[index] = player.boughtLimitedPacks.GetValueOrDefault(index) + 1;
        }
    }

    /// <summary>Its contents are drawn with the grant; the opening screen only shows them.</summary>
    private static Action? LootBox(int index)
    {
        _ = LootBoxManager.instance;
        return ConfigManager.instance.configGLootBox.GetLootBoxByPaymentId(index) is { } box
            ? () => LootBoxManager.OpenLootbox(box, forceDrone: true, forceGun: true)
            : null;
    }

    private static void GivePocketOfGold()
    {
        Game.AddPayMoney(PocketOfGold, TradeFeature.Store);
        Game.IncreaseTrackingTotalGoldsReceive(PocketOfGold);
        Game.userData.boughtPocketOfGold = true;
    }

    /// <summary>The slot is found by its product: an order may arrive when no screen shows it.</summary>
    private static Action? ModSlot(int index)
    {
        List<ModSlotRecord> rows = ConfigManager.instance.configModSlot.records;
        ModSlot? closed = ModManager.Instance.modSlots.FirstOrDefault(slot =>
            slot.slotstatus == SlotStatus.Lock && rows.ElementAtOrDefault(slot.slotId)?.unlockbypaying == index
        );
        return closed == null ? null : () => ModManager.Instance.Unlock(closed);
    }
}
