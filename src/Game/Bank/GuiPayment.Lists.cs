/*
 * Chooses the packs for the current tab and puts them on the shelf. ShowShelf first asks
 * TextOfLock; for an open tab ListingsOf gathers the listings from the tab's tables, and PacksOf
 * drops promos that IsUsedUp rules out. A card that expires goes to CardExpired, which has the
 * screen refreshed a little later. The basic cards come from a table of their own through
 * InitAllBankingGUI and share the scroll panel with the offers.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Bank;

/// <summary>Which packs each tab shows.</summary>
public sealed partial class GuiPayment
{
    private const float CashRebuildDelay = 0.5f,
        PackRebuildDelay = 1f;

    /// <summary>Packs of boosts that are bought once, by their names.</summary>
    private static readonly Dictionary<string, BoostItems> keptBoosts = new()
    {
        ["Infinite bullets"] = BoostItems.NoLimitBullet,
        ["No reload"] = BoostItems.NeverReload,
        ["Double cash"] = BoostItems.DoubleGold,
        ["Unbreakable"] = BoostItems.NeverRepair,
    };

    /// <summary>
    /// Its count also gives the place of the next card, so cards are only added at the end.
    /// </summary>
    private readonly List<GuiPaymentItem> basicCards = [];
    private bool isInitialised;

    public IReadOnlyList<PromoPackObject> Cards => offers.Cards;

    /// <summary>
    /// Both parts are needed: a boost that gets used up may have a count above 0 too, yet is not
    /// owned for good.
    /// </summary>
    internal static bool OwnsForGood(BoostItems boost) =>
        VSystem.IsPermanent(boost) && Game.userData.inventoryBoostItem.GetValueOrDefault((int)boost) > 0;

    private static IEnumerable<PackListing> ListingsOf(BankShopTab tab)
    {
        ConfigManager c = ConfigManager.instance;
        return tab switch
        {
            BankShopTab.Pack => RecommendedPacks(),
            BankShopTab.PayMoney => PacksOf(new(c.configGold, c.configGoldPack, c.configGoldPackItem)),
            BankShopTab.GameMoney => SpecialCashPacks()
                .Concat(PacksOf(new(c.configGameMoney, c.configGameMoneyPack, c.configGameMoneyPackItem))),
            BankShopTab.PvPMedal => PacksOf(new(c.configPvPMedal, c.configPvPMedalPack, c.configPvPMedalPackItem)),
            BankShopTab.Item => PacksOf(new(c.configSupportItem, c.configSupportItemPack, c.configSupportItemPackItem)),
            _ => PacksOf(new(c.configSupportBoost, c.configSupportBoostPack, c.configSupportBoostPackItem)),
        };
    }

    /// <summary>
    /// The battle pass is left out, and the piggy bank appears only while it can be bought.
    /// </summary>
    private static IEnumerable<PackListing> RecommendedPacks() =>
        PackListing.OfAll(offer =>
            offer.type != TYPE.EVENT_BATTLE_PASS && (offer.type != TYPE.PIGGYBANK || PiggyBankUI.IsBuyAble())
        );

    private static IEnumerable<PackListing> SpecialCashPacks()
    {
        // The offers give only pack ids; the rows come from these tables. Each listing carries the
        // time its pack has left.
        OfferTables tables = Game.recommendPackManager.GetConfigRecommendSet(TYPE.SPEICAL_CASH);
        return (Game.isAccountAllowCheat ? Game.GetSpecialCashPackFullForCheat() : Game.GetSpecialCashPackFromUserData())
            .SelectMany(offer => tables.PacksOf(offer.packID))
            .Select(pack => new PackListing(pack, tables, TYPE.SPEICAL_CASH, Game.SpecialCashTicksLeft(pack)));
    }

    /// <summary>A promo's first pack decides for all its packs.</summary>
    private static IEnumerable<PackListing> PacksOf(OfferTables tables) =>
        tables
            .PromoIds.Select(tables.PacksOf)
            .Where(group => group is [var first, ..] && !IsUsedUp(first))
            .SelectMany(group => group)
            .Select(pack => new PackListing(
                pack,
                tables,
                TYPE.OTHER,
                PromoPackObject.IsSaleOffNoreload(pack) ? Game.BoostSaleTicksLeft : 0
            ));

    /// <summary>
    /// One of three reasons is enough: a running subscription, the purchase limit reached, or a
    /// permanent boost already owned. With buyTimes 2, a count of 1 keeps the pack and 2 removes
    /// it; without an entry the limit doesn't apply. The boost is found by the pack's exact name,
    /// so a renamed pack needs its key in keptBoosts changed as well.
    /// </summary>
    private static bool IsUsedUp(RecommendPackRecord pack) =>
        Game.isSubscriptionPackOnGoing(pack.purchaseId)
        || (Game.userData.boughtLimitedPacks.TryGetValue(pack.purchaseId, out int bought) && bought >= pack.buyTimes)
        || (keptBoosts.TryGetValue(pack.name, out BoostItems boost) && OwnsForGood(boost));

    private void ShowShelf()
    {
        // The offers take the shelf over from the basic packs.
        basicCards.ForEach(card => card.Object.Active = false);
        // Asked once, so that the shelf, the empty message and the lock notice agree. A locked tab
        // gets an empty list and its notice, and "nothing" stays for open tabs without cards.
        string? locked = TextOfLock(curTagIndex);
        offers.Show(locked == null ? ListingsOf(curTagIndex) : []);
        nothing.Object.Active = Cards.Count == 0 && locked == null;
        ShowClosed(locked);
        foreach (PromoPackObject wanted in Cards.Where(IsWanted))
        {
            wanted.Highlight();
        }
    }

    private void CardExpired(PromoPackObject card)
    {
        // Cards that expire together cause one Refresh. The first of them sets the delay, and
        // later ones don't push it back.
        if (!IsCallWaiting(nameof(Refresh)))
        {
            CallLater(nameof(Refresh), card.crtType == TYPE.SPEICAL_CASH ? CashRebuildDelay : PackRebuildDelay);
        }
    }

    /// <summary>Cards for the rows of the basic pack table that belong to the first tab.</summary>
    private void InitAllBankingGUI()
    {
        if (isInitialised)
        {
            return;
        }

        // Set before the loop, so a second call adds no cards twice.
        isInitialised = true;
        foreach (PackConfig row in ConfigManager.instance.configBasicGamePack.records.OrderBy(row => row.index))
        {
            // Rows of other tabs and of types 3, 4 and 5 are passed over. A paymentType other than
            // 0 also needs the payment controller to be initialised.
            if (
                row is { tagIndex: 0, typeA: not (3 or 4 or 5) }
                && (row.paymentType == 0 || PaymentController.instance.IsInitialized())
            )
            {
                // Placed by the number of cards made so far and not by the row's index, so skipped
                // rows leave no gap: the third card starts at twice the width.
                Area place = draggablePanel
                    .Content.Room()
                    .WithoutLeft(basicCards.Count * GuiPaymentItem.Width)
                    .LeftPart(GuiPaymentItem.Width);
                basicCards.Add(GuiPaymentItem.Add(draggablePanel.Content, place.Inset(Metrics.Hair), row));
            }
        }
    }
}
