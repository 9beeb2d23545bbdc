/*
 * Finds a pack and its promo in the offer tables and returns the action that hands it over.
 * Resolve only reads; the action later runs through ApplySpecialOffersPack or ApplyPromoPack,
 * chosen by offer type. Both call Give for the contents and differ in their bookkeeping: a promo
 * pack is reported to the pack manager before giving, a special offer is marked after it. GiveSkin
 * also serves the skin products of the live event.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Store;

/// <summary>Packs whose contents stand in the offer tables.</summary>
public static class OfferPackGrant
{
    /// <summary>Rounds that come with a gun of a pack.</summary>
    public const int numOfBullet = 1000;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    /// <summary>Nothing when the tables of the type lack the pack or its promo, or when a pig holds less than was paid for.</summary>
    /// <param name="step">The starter offer that is meant; none means the one on show.</param>
    public static Action? Resolve(int purchaseID, TYPE type, string productId, StarterStep? step = null)
    {
        // A step brings its own tables, so an order is filled from the payer or non-payer set that
        // it names, whichever set is on show now.
        OfferTables tables = step?.Tables ?? TablesWith(purchaseID, type);
        // Several rows may share one purchase id, as the starter offers do. Missing pack tables
        // give an empty list, and so null below.
        List<RecommendPackRecord> rows = tables.Packs?.records.FindAll(row => row.purchaseId == purchaseID) ?? [];
        // With a step the row is matched by pack index, so "1:3" looks for index 3; without one,
        // it is the row of the player's current promo.
        RecommendPackRecord? pack =
            type == TYPE.STARTER
                ? rows.Find(row => step != null ? row.index == step.PackIndex : row.promoType == Player.curPromo)
                : null;
        // Serves the other types, which take the first row, and also a starter whose wanted row is
        // not among those found.
        pack ??= rows.FirstOrDefault();
        if (pack == null || (type == TYPE.PIGGYBANK && !PiggyBankUI.IsBuyAble()) || tables.Promo(pack.promoType) is not { } promo)
        {
            return null;
        }

        // A local function, so the items are looked up when the grant is invoked and not when it
        // is resolved. As an argument it is evaluated before the Apply method starts, hence before
        // OnPurchased can change the running offer.
        PromoPack Contents() => Game.GetPromoPackItems(tables.ItemsOf(pack.index), type);
        // The range goes by the numeric order of the enum: a member added between its two ends
        // would take the special offers path too.
        return type is TYPE.SPECIALOFFERS or TYPE.SPEICAL_CASH or (>= TYPE.SPECIALOFFERS00 and <= TYPE.SPECIALOFFERSPAID)
            ? () => ApplySpecialOffersPack(pack, Contents(), type, productId)
            : () => ApplyPromoPack(pack, promo, Contents(), type, productId);
    }

    /// <summary>All but skins and medals.</summary>
    public static void GiveGunsAndGoods(PromoPack contents, GoldReceivedSource source)
    {
        Game.lazyEventController.GiveEventReward(contents.listGunID.Select(gun => new EventReward(LazyEventRewardEnum.GUN, gun)));
        // Added for each entry of the list, so a pack with two guns brings 1000 rounds for each of
        // them.
        contents.listGunID.ForEach(gun => Game.AddBulletGun(gun, numOfBullet));
        // Gold is booked as pay money and cash as game money; swapping the two calls' amounts
        // would credit the wrong balance.
        Game.AddPayMoney(contents.goldAmount, TradeFeature.Store);
        Game.AddGameMoney(contents.cashAmount, TradeFeature.Store);
        Game.UpdateAidKit(TradeFeature.Store, contents.aidKidAmount);
        Game.UpdateGrenades(TradeFeature.Store, contents.grenadeAmount);
        foreach (PromoBoost boost in contents.listBoost.Where(boost => boost.type != BoostItems.None))
        {
            Game.AddBoostItems(boost.type, boost.amount);
        }

        TrackingManager.LogReceiveGold(source, contents.goldAmount, LogDashboard.FACEBOOK);
    }

    /// <summary>
    /// Logs the name that belongs to this gun and skin together, not the picture name. Skins from
    /// listSkinOnly do not come through here and are not logged as a bought gun.
    /// </summary>
    internal static void GiveSkin(string picName, int skin, string productId)
    {
        Game.UnlockGunByEvent(picName, skin);
        LogGun(VUtil.GetGunName(Game.GetGunID(picName), skin), productId);
    }

    /// <summary>The server may have put on another offer since this one was paid for; its first tables always know their products.</summary>
    private static OfferTables TablesWith(int purchaseID, TYPE type)
    {
        // The lookup yields null when the set has no pack table and -1 when the table lacks the
        // id; either sends a special offer to the first tables.
        OfferTables tables = Game.recommendPackManager.GetConfigRecommendSet(type);
        return type == TYPE.SPECIALOFFERS && tables.Packs?.GetPackIndexByPurchaseID(purchaseID) is null or -1
            ? Game.recommendPackManager.GetConfigRecommendSet(TYPE.SPECIALOFFERS00)
            : tables;
    }

    private static void ApplyPromoPack(
        RecommendPackRecord pack,
        RecommendRecord promo,
        PromoPack contents,
        TYPE type,
        string productId
    )
    {
        // First, because a new gun may end the running promo, and what is left of that then counts as let pass.
        Game.recommendPackManager.OnPurchased(promo.id, pack.index, type, type is TYPE.SPECIALOFFERSFORM2 or TYPE.CHALLENGE);
        Give(contents, productId, GoldReceivedSource.PROMO_PACK);
        switch (type)
        {
            // The next pig starts at step 0, with its time counted from this purchase.
            case TYPE.PIGGYBANK:
                Player.piggyBank_PigLevel++;
                (Player.piggyBank_CurStep, Player.piggyBank_BuyingTime) = (0, Countdown.Begin());
                break;
            case TYPE.SPECIALOFFERSFORM2:
                SpecialOfferForm.Two.MarkBought(promo.id);
                break;
            case TYPE.STARTER:
                FinishStarterPromo(promo);
                break;
        }
    }

    /// <summary>A step with nothing left to sell counts as expired, and the wait after it as over.</summary>
    private static void FinishStarterPromo(RecommendRecord promo)
    {
        // The two tests are separate: the first asks whether the whole promo was bought, the
        // second whether the promo is still the current one and has nothing left to recommend.
        // OnPurchased and Give ran before, so both see the state after the purchase.
        if (Game.IsBoughtAllPackInPromoType(promo.id, TYPE.STARTER))
        {
            Player.curPromoRepeat = promo.repeat;
        }

        if (promo.id == Player.curPromo && Game.GetPromoRecommend(promo.id, TYPE.STARTER).Count == 0)
        {
            // Both start times are set back by life plus delay. With 3600 and 600 seconds they lie
            // 4200 seconds in the past, so both periods have run out already.
            Player.lastTimeOpenPromoPack = Player.lastTimeWaitPromoPack =
                Countdown.Begin() - (promo.lifeTime + promo.delayTime) * TimeSpan.TicksPerSecond;
        }
    }

    private static void ApplySpecialOffersPack(RecommendPackRecord pack, PromoPack contents, TYPE type, string productId)
    {
        Give(contents, productId, GoldReceivedSource.SPECIAL_OFFERS);
        // The other types are marked only if the current table still lists the product. Index 0 is
        // a valid hit, and a missing table gives null, which fails the comparison.
        if (type == TYPE.SPEICAL_CASH)
        {
            Game.ResetHistorySpecialCashPack();
        }
        else if (ConfigManager.instance.configRecommendPack_SpecialOffers?.GetPackIndexByPurchaseID(pack.purchaseId) >= 0)
        {
            SpecialOfferForm.One.MarkBought(pack.promoType); // Unless it belongs to an earlier offer.
        }
    }

    private static void Give(PromoPack contents, string productId, GoldReceivedSource source)
    {
        GiveGunsAndGoods(contents, source);
        // Each gun id of a pack must have a row in configItem, because its picName is read without
        // a null test.
        contents.listGunID.ForEach(gun => LogGun(ConfigManager.instance.configItem.GetConfigByID(gun)!.picName, productId));
        foreach ((string gun, List<int> skins) in contents.listSkin)
        {
            skins.ForEach(skin => GiveSkin(gun, skin, productId));
        }

        foreach ((string gun, List<int> skins) in contents.listSkinOnly)
        {
            skins.ForEach(skin => Game.UnlockGunSkinOnly(gun, skin));
        }

        Game.AddPvPMedal(contents.medalAmount, TradeFeature.Store);
        // Or-assignment keeps the flag set when a later pack holds no gold.
        Game.isPurchasedGold |= contents.goldAmount > 0;
        Game.IncreaseTrackingTotalGoldsReceive(contents.goldAmount);
        Game.IncreaseTrackingTotalCashesReceive(contents.cashAmount);
        Game.IncreaseTrackingTotalGrenadesReceive(contents.grenadeAmount);
        Game.IncreaseTrackingTotalAidKitReceive(contents.aidKidAmount);
    }

    /// <summary>
    /// The price is looked up by product, so each gun of a pack is logged with the price of the
    /// whole product, not with a share of it.
    /// </summary>
    private static void LogGun(string name, string productId) =>
        TrackingManager.LogBuyGun(
            name,
            PaymentController.GetRealCurrencies(productId),
            PriceType.PriceCanNotBuy,
            "Pack",
            productId,
            false,
            LogDashboard.FACEBOOK | LogDashboard.APPSFLYER
        );
}
