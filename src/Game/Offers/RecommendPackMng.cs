/*
 * Works out which offers a player can be shown now. GetRecommendPack joins the lists of the single
 * families, and each list applies its family's own conditions, such as time left, level, tier,
 * ownership or packs still to be had. The lists carry only a type and a promo id; packs and items
 * are looked up through GetConfigRecommendSet when a condition or a caller needs them. After a
 * purchase OnPurchased files the pack, which the next list then takes into account. The private
 * methods at the end hold the filters that several families share.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;

namespace SableFen.Game.Offers;

/// <summary>Chooses the offers on sale. It keeps no state: every answer follows from the tables, the profile and the server.</summary>
public sealed partial class RecommendPackMng
{
    /// <summary>
    /// The pass's own screen sells Plus up to tier 15, while the list for the bank goes by
    /// LastTierForPlusInBank and still has it at tier 25.
    /// </summary>
    public const int MIN_BATTLE_TIER_FOR_PLUS = 16;
    public const int BattlePassPlusSaleOffIndex = 3;
    public const int GetBattlePassNewUserSkinPackId = 0;

    /// <summary>
    /// Promo ids, apart from the tier. The early promo is listed right after the starter pack, and
    /// the other permanent ones come last.
    /// </summary>
    private const int EarlyPermanentPromo = 2,
        LastEventPromo = 199,
        LastTierForPlusInBank = 25,
        TriplePromo = 201,
        SixfoldPromo = 202;

    /// <summary>
    /// The first pair is the one on sale. A pair's place in this array is the battlePassIdType that
    /// GetInvalidBattlePackPlusIds takes, so the order matters.
    /// </summary>
    private static readonly (int Pass, int Plus)[] AllBattlePassPlusIds = [(0, 1), (10, 11), (13, 14), (471, 472)];

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    private static ServerConfigManager Server => ServerConfigManager.instance;

    private static LazyEventController LiveEvent => Game.lazyEventController;

    /// <summary>All that is on sale, in the order in which it is shown.</summary>
    public List<RecommendPackID> GetRecommendPack() =>
        [
            .. GetStarterPackFromUserData(),
            .. GetPermanentPack(included: [EarlyPermanentPromo]),
            .. GetWantedSpecialOffers(SpecialOfferForm.One),
            .. LiveEvent.HasChests && LiveEvent.isValidEventConditionInCDNData() ? EventOffers() : [],
            .. LiveEvent.IsValidBattlePass ? BattlePassOffers() : [],
            .. LiveEvent.isValidMonkeyEventTimeAndDownloadDone() ? MiniEventOffers() : [],
            .. GetWantedSpecialOffers(SpecialOfferForm.Two),
            .. GetChallengePack(),
            .. GetPiggyBankPack(),
            .. GetBattleChestPack(),
            .. GetPermanentPack(excluded: [EarlyPermanentPromo]),
        ];

    /// <summary>
    /// Unlike GetRecommendPack, it takes special offers even when the player has no use for what
    /// they hold.
    /// </summary>
    public List<RecommendPackID> GetStarterAndSpeicalOffer() =>
        [.. GetStarterPackFromUserData(), .. SpecialOfferForm.Both.SelectMany(SpecialOffers)];

    /// <summary>Those that hold something that the player lacks.</summary>
    public IEnumerable<RecommendPackID> GetWantedSpecialOffers(SpecialOfferForm form) => SpecialOffers(form).Where(IsWanted);

    /// <summary>
    /// One offer at most. A negative curPromo means that no promo is running.
    /// </summary>
    public List<RecommendPackID> GetStarterPackFromUserData() =>
        Player.curPromo is >= 0 and var id && StarterTicksLeft(id) >= 0 && IsOnSale(new(TYPE.STARTER, id))
            ? [new(TYPE.STARTER, id)]
            : [];

    /// <summary>A pack of the running starter promo holds this gun.</summary>
    public bool StarterHolds(int gun)
    {
        // Goes from the offer to its packs, their items and the gun ids. Items that aren't guns
        // give -1, so the gun asked for must be a real id.
        OfferTables tables = GetConfigRecommendSet(TYPE.STARTER);
        return GetStarterPackFromUserData()
            .SelectMany(offer => Game.GetPromoRecommend(offer.packID, TYPE.STARTER))
            .SelectMany(pack => tables.ItemsOf(pack.index))
            .Any(item => GetGunIDFromPack(item) == gun);
    }

    /// <summary>Below 0 when its time is over, or when there is no such promo.</summary>
    public long StarterTicksLeft(int promoId) =>
        GetConfigRecommendSet(TYPE.STARTER).Promo(promoId) is { } promo
        && Countdown.Since(ref Player.lastTimeOpenPromoPack, TimeSpan.FromSeconds(promo.lifeTime)) is { IsOver: false } wait
            ? wait.Left.Ticks
            : -1;

    /// <summary>
    /// The restore button is a permanent promo too, and is never listed; nor is freedom from ads for who has paid and sees none.
    /// </summary>
    public List<RecommendPackID> GetPermanentPack(int[]? included = null, int[]? excluded = null) =>
        All(TYPE.PERMANENT)
            .FindAll(offer =>
                (included is not { Length: > 0 } || included.Contains(offer.packID))
                && excluded?.Contains(offer.packID) != true
                && ProductOf(offer) != PurchaseItems.RestorePurchase
                && (ProductOf(offer) != PurchaseItems.PermanentPack_RemoveAds || Game.IsFreeUser())
                && IsOnSale(offer)
            );

    /// <summary>
    /// A permanent promo's id serves as the index of its pack and must fit in a byte. Null when
    /// there is no such pack.
    /// </summary>
    private static PurchaseItems? ProductOf(RecommendPackID permanent) =>
        (PurchaseItems?)ConfigManager.instance.configRecommendPack_Permanent.GetConfigByIndex((byte)permanent.packID)?.purchaseId;

    /// <summary>
    /// A promo is listed when a skin of it is missing and all its skins are cached. One without any
    /// skins fails the second test and stays out.
    /// </summary>
    public List<RecommendPackID> GetChallengePack() =>
        Game.level < VDefine.LEVEL_UNLOCK_CHALLENGE_MODE
            ? []
            : All(TYPE.CHALLENGE)
                .FindAll(offer => !HaveAllSkinInChallengePack(offer.packID) && isCacheAllSkinInPack(offer.packID));

    public List<RecommendPackID> GetPiggyBankPack()
    {
        // The product in the player's piggy bank record decides the pack, and the pack's promoType
        // becomes the promo id. At step 0 nothing is offered.
        int product = Player.PiggyBankRecord.PurchaseID;
        RecommendPackRecord? pack = ConfigManager.instance.configPiggyBankPack.records.Find(row => row.purchaseId == product);
        return Player.piggyBank_CurStep > 0 && pack != null && IsOnSale(new(TYPE.PIGGYBANK, pack.promoType))
            ? [new(TYPE.PIGGYBANK, pack.promoType)]
            : [];
    }

    /// <summary>
    /// The event's chests come before the standing ones, and World Ops must be unlocked for either.
    /// </summary>
    public List<RecommendPackID> GetBattleChestPack() =>
        Game.regionManager.IsWorldOpsUnlock()
            ? [.. LiveEvent.HasChests ? All(TYPE.BATTLECHEST_EVENT) : [], .. All(TYPE.BATTLECHEST)]
            : [];

    /// <summary>For the pass's own upgrade screen.</summary>
    public List<RecommendPackID> GetBattlePassPacks() =>
        LiveEvent.IsValidBattlePass ? Passes(Player.battlePassTier < MIN_BATTLE_TIER_FOR_PLUS) : [];

    public (int Pass, int Plus) GetBattlePackPlusId() => AllBattlePassPlusIds[0];

    /// <summary>
    /// Place 1 leaves out 10 and 11 and gives 0, 1, 13, 14, 471 and 472. A place outside the array
    /// gives all the ids.
    /// </summary>
    public List<int> GetInvalidBattlePackPlusIds(int battlePassIdType) =>
        [
            .. AllBattlePassPlusIds
                .Where((_, place) => place != battlePassIdType)
                .SelectMany(pair => new[] { pair.Pass, pair.Plus }),
        ];

    /// <summary>
    /// Prices of 5, 3 and 3 give 1, the first of the cheapest. An empty list gives 0 as well, so
    /// check the count before using the index.
    /// </summary>
    public int GetPackIndexWithLowestPrice(List<RecommendPackRecord> packs) =>
        packs.Count == 0 ? 0 : packs.IndexOf(packs.MinBy(pack => pack.price)!);

    public void OnPurchased(int packID, int packIndex, TYPE type, bool isForSpecialOffer)
    {
        // Special offers have bought marks of their own, kept through SpecialOfferForm, so they
        // aren't filed by pack here.
        if (!isForSpecialOffer)
        {
            Game.SetBoughtPackInPromoType(packID, packIndex, type);
        }

        Game.isGameResourceChanged = true; // The grant saves once, when it is complete.
    }

    public int GetGunIDFromPack(RecommendPackItemRecord data) => data.type == "GUN" ? Game.GetGunID(data.item) : -1;

    /// <summary>Only the boosts that are kept for good count.</summary>
    public int GetBoostIDFromPack(RecommendPackItemRecord data) =>
        data.type == "BOOST" && PromoBoost.KindOf(data.item) is var kind && VSystem.IsPermanent(kind) ? (int)kind : -1;

    /// <summary>
    /// Starter promo 0 is left out on purpose of the rule, whatever it holds. Families that
    /// ItemsByPosition doesn't cover give an empty list.
    /// </summary>
    public List<int> GetGunIDFromPack(int packID, TYPE type) =>
        type == TYPE.STARTER && packID == 0
            ? []
            : [.. ItemsByPosition(packID, type).Select(GetGunIDFromPack).Where(id => id >= 0)];

    public List<int> GetBoostIDFromPack(int packID, TYPE type) =>
        [.. ItemsByPosition(packID, type).Select(GetBoostIDFromPack).Where(id => id >= 0)];

    /// <summary>
    /// TrueForAll is true for an empty list, so without the count a promo with no skins would pass
    /// as fully owned.
    /// </summary>
    public bool HaveAllSkinInChallengePack(int packid) =>
        ChallengeSkins(packid) is { Count: > 0 } skins && skins.TrueForAll(Game.IsOwned);

    /// <summary>
    /// Either cache will do for each skin, and with no DownloadManager in existence only the game's
    /// own cache counts.
    /// </summary>
    public bool isCacheAllSkinInPack(int packid) =>
        ChallengeSkins(packid) is { Count: > 0 } skins
        && skins.TrueForAll(skin =>
            Game.IsSkinInCache(skin.icon)
            || DownloadManager.Existing?.IsBundleCached(VUtil.AntiSpace(skin.icon) + NetworkInfos.OBJ_FILE_EXTENSION) == true
        );

    public bool Havex2EventTokenOnPack(int promoId) =>
        GetConfigRecommendSet(TYPE.EVENT_TOKEN).ItemsOf(promoId).Exists(item => item.type == "X2TOKEN");

    /// <summary>What test accounts see: everything, whatever is bought or over.</summary>
    public List<RecommendPackID> GetRecommendPackFullForCheat()
    {
        ConfigManager tables = ConfigManager.instance;
        // Has to come before the list, which reads its rows from the same ConfigManager.
        tables.LoadAppleReviewCheatConfig();
        // Starter offers take their row number as promo id, and rows 0, 1, 2 and 6 of the second
        // starter table are skipped. The special families are picked by their range in TYPE.
        return
        [
            .. Enumerable
                .Range(0, tables.configRecommend_Starter_FUser.count)
                .Select(row => new RecommendPackID(TYPE.STARTER, row)),
            .. Enumerable
                .Range(0, tables.configRecommend_Starter_PUser.count)
                .Where(row => row is not (0 or 1 or 2 or 6))
                .Select(row => new RecommendPackID(TYPE.STARTER_PAYUSER, row)),
            .. All(TYPE.PERMANENT),
            .. All(TYPE.CHALLENGE),
            .. All(TYPE.TRIGGER),
            .. Enum.GetValues<TYPE>()
                .Where(type => type is >= TYPE.SPECIALOFFERS00 and <= TYPE.SPECIALOFFERSPAID)
                .SelectMany(All),
        ];
    }

    private static bool IsOnSale(RecommendPackID offer) => Game.GetPromoRecommend(offer.packID, offer.type).Count > 0;

    private List<RecommendPackID> All(TYPE type) =>
        [.. GetConfigRecommendSet(type).PromoIds.Select(id => new RecommendPackID(type, id))];

    /// <summary>It has a first pack, and the player has a use for that.</summary>
    private bool IsWanted(RecommendPackID offer)
    {
        OfferTables tables = GetConfigRecommendSet(offer.type);
        // The list pattern fails on a promo without packs, which is then not wanted. Packs after
        // the first have no say.
        return tables.PacksOf(offer.packID) is [var first, ..] && Game.IsWanted(first, tables);
    }

    /// <summary>
    /// Bought marks go by an offer's place in the list, not by its id, so reordering the table
    /// would move the marks to other offers. TicksLeft is 0 for a form that is off, which covers
    /// the switch too.
    /// </summary>
    private IEnumerable<RecommendPackID> SpecialOffers(SpecialOfferForm form) =>
        form.TicksLeft > 0 ? All(form.Type).Where((_, row) => !form.IsBought(row)) : [];

    /// <summary>
    /// Ids from 200 up are kept out. IsSoldNow then drops a promo as soon as one of its packs is an
    /// event product that the event's settings don't list; products of other families, or missing
    /// from the catalogue, don't stand in the way.
    /// </summary>
    private List<RecommendPackID> OfEvent(TYPE type) =>
        All(type).FindAll(offer => offer.packID <= LastEventPromo && IsSoldNow(offer));

    /// <summary>Each event's settings name the products that it gives something for.</summary>
    private bool IsSoldNow(RecommendPackID offer) =>
        GetConfigRecommendSet(offer.type)
            .PacksOf(offer.packID)
            .TrueForAll(pack =>
                Catalogue.All.ElementAtOrDefault(pack.purchaseId)?.Family != ProductFamily.Event
                || EventStatics.instance.iapInfos.Exists(product => product.index == pack.purchaseId)
            );

    /// <summary>
    /// An id of -1 from the server turns the whole family off.
    /// </summary>
    private IEnumerable<RecommendPackID> Equipment() =>
        Server.eventEquipmentPackId == -1 ? [] : OfEvent(TYPE.EVENT_EQUIPMENT).Where(IsWanted);

    private List<RecommendPackID> EventOffers() =>
        [
            .. OfEvent(TYPE.EVENT_TOKEN).Where(offer => !(Player.havex2Token && Havex2EventTokenOnPack(offer.packID))),
            .. OfEvent(TYPE.EVENT_SKIN).Where(IsWanted),
            .. Equipment(),
        ];

    private List<RecommendPackID> BattlePassOffers()
    {
        // The first arm takes everyone who hasn't paid in the event, so the later ones deal with
        // payers only. From version 4 on, a payer with a multiplier below 3 is offered promo 201,
        // one with exactly 3 gets 202, and one above that gets nothing more.
        List<RecommendPackID> passes = Player switch
        {
            { isLazyEventPaidUser: false } => Passes(Player.battlePassTier <= LastTierForPlusInBank),
            _ when EventStatics.instance.battlePassVersion < 4 => [],
            { multiTokenInBattle: < 3 } => PassPromos(TriplePromo),
            { multiTokenInBattle: 3 } => PassPromos(SixfoldPromo),
            _ => [],
        };
        return [.. passes, .. Equipment()];
    }

    private List<RecommendPackID> Passes(bool withPlus) =>
        withPlus ? PassPromos(GetBattlePackPlusId().Pass, GetBattlePackPlusId().Plus) : PassPromos(GetBattlePackPlusId().Pass);

    /// <summary>
    /// Intersect keeps the order of the ids asked for and drops those missing from the table: 0 and
    /// 1 give just 0 when the table has no promo 1.
    /// </summary>
    private List<RecommendPackID> PassPromos(params int[] ids) =>
        [
            .. ids.Intersect(GetConfigRecommendSet(TYPE.EVENT_BATTLE_PASS).PromoIds)
                .Select(id => new RecommendPackID(TYPE.EVENT_BATTLE_PASS, id)),
        ];

    private List<RecommendPackID> MiniEventOffers()
    {
        // The server sends promo ids separated by semicolons, and they are compared as text: "1;3"
        // sells promos 1 and 3. Entries must be plain numbers without spaces, and an empty string
        // sells nothing.
        string[] selling = Server.GetSellingTypeOfCurrentMinigame().Split(';', StringSplitOptions.RemoveEmptyEntries);
        return All(TYPE.MONKEY_EVENT_TOKEN)
            .FindAll(offer => selling.Contains(offer.packID.ToString(CultureInfo.InvariantCulture)));
    }

    private List<RecommendPackItemRecord> ChallengeSkins(int promoId)
    {
        OfferTables tables = GetConfigRecommendSet(TYPE.CHALLENGE);
        // Looks through all packs of the promo, and items of other types don't affect whether it
        // is offered.
        return
        [
            .. tables.PacksOf(promoId).SelectMany(pack => tables.ItemsOf(pack.index)).Where(item => item.type == "SKIN_ONLY"),
        ];
    }

    /// <summary>In these three families a pack's index is its row.</summary>
    private IEnumerable<RecommendPackItemRecord> ItemsByPosition(int promoId, TYPE type)
    {
        // Other families get the default, whose Packs is null, and so end in an empty sequence,
        // not an error.
        OfferTables tables = type is TYPE.STARTER or TYPE.TRIGGER or TYPE.PERMANENT ? GetConfigRecommendSet(type) : default;
        // The row counts through the whole table, not within the promo. If rows 0 and 1 belong to
        // promo 0 and row 2 to promo 1, then promo 1 needs the items of pack 2; filtering by promo
        // first would number that pack 0 and fetch the wrong items.
        return tables.Packs?.records.SelectMany((pack, row) => pack.promoType == promoId ? tables.ItemsOf(row) : []) ?? [];
    }
}
