using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Offers;
using Records = System.Collections.Generic.Dictionary<
    SableFen.Game.Offers.RecommendPackMng.TYPE,
    System.Collections.Generic.Dictionary<int, System.Collections.Generic.List<int>>
>;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Core;

/// <summary>Which packs the player has bought or let pass, and what is left to offer. A promo is named by its id, a pack by its index.</summary>
public sealed partial class VSystem
{
    private const int Crossbow = 18,
        GunsWithoutCashOffer = 7;

    /// <summary>The running promo has been shown after a won battle of this run.</summary>
    public bool showPromoPackCurSection;

    /// <summary>The special offer that each form's dialog shows next; -1 until one has been shown.</summary>
    public int specialOfferCurrentId = -1,
        specialOfferForm2CurrentId = -1;

    public RecommendPackMng recommendPackManager { get; } = new();

    /// <summary>The first rule tells: links between the offers are only written in a chain.</summary>
    public RecommendSytem recommendSystemType =>
        ConfigManager.instance.configPromoRule.records is [{ nextID_Bought: not -1, nextID_Ignored: not -1 }, ..]
            ? RecommendSytem.TYPE1
            : RecommendSytem.TYPE2;

    public bool IsBoughtPackInPromoType(int packID, int packIndex, TYPE type) =>
        Recorded(userData.boughtRecommendPack, packID, type).Contains(packIndex);

    public bool IsIgnoredPackInPromoType(int packID, int packIndex, TYPE type) =>
        Recorded(userData.ignoredRecommendPack, packID, type).Contains(packIndex);

    public bool IsBoughtAnyPackInPromoType(int packID, TYPE type) =>
        Recorded(userData.boughtRecommendPack, packID, type).Count > 0;

    public bool IsIgnoredAnyPackInPromoType(int packID, TYPE type) =>
        Recorded(userData.ignoredRecommendPack, packID, type).Count > 0;

    public bool IsBoughtAllPackInPromoType(int packID, TYPE type) =>
        PacksOf(packID, type).TrueForAll(pack => IsBoughtPackInPromoType(packID, pack.index, type));

    public bool IsIgnoredAllPackInPromoType(int packID, TYPE type) =>
        PacksOf(packID, type).TrueForAll(pack => IsIgnoredPackInPromoType(packID, pack.index, type));

    public void SetBoughtPackInPromoType(int packID, int packIndex, TYPE type) =>
        Record(userData.boughtRecommendPack, packID, packIndex, type);

    public void SetIgnoredPackInPromoType(int packID, int packIndex, TYPE type) =>
        Record(userData.ignoredRecommendPack, packID, packIndex, type);

    public void SetBoughtAllPackInPromoType(int packID, TYPE type) =>
        PacksOf(packID, type).ForEach(pack => SetBoughtPackInPromoType(packID, pack.index, type));

    public void SetIgnoredAllPackInPromoType(int packID, TYPE type) =>
        PacksOf(packID, type).ForEach(pack => SetIgnoredPackInPromoType(packID, pack.index, type));

    /// <summary>The promo's time is over.</summary>
    public void IgnoreUnboughtPacks(int packID, TYPE type)
    {
        foreach (
            RecommendPackRecord pack in PacksOf(packID, type).Where(pack => !IsBoughtPackInPromoType(packID, pack.index, type))
        )
        {
            SetIgnoredPackInPromoType(packID, pack.index, type);
        }
    }

    /// <summary>The pack holds something that is kept for good, and the player owns all its guns, skins and boosts.</summary>
    public bool canSkipPromoPack(RecommendPackRecord rec, ConfigRecommendPackItem? configRecommendPackItem)
    {
        List<RecommendPackItemRecord> items = configRecommendPackItem?.GetListItemByPackID(rec.index) ?? [];
        return items.Exists(item => item.type is "GUN" or "SKIN" || recommendPackManager.GetBoostIDFromPack(item) >= 0)
            && items.TrueForAll(item =>
                item.type switch
                {
                    "GUN" or "SKIN" => IsOwned(item),
                    "BOOST" => PromoBoost.KindOf(item.item) is var kind
                        && userData.inventoryBoostItem.GetValueOrDefault((int)kind) != 0
                        && GetTimeOfTrialBoost(kind) <= 0,
                    _ => true,
                }
            );
    }

    public bool IsOfferSkinExistFromUserStock(int checkId, OfferTables tables) =>
        tables.Promo(checkId) != null && tables.PacksOf(checkId) is [var first, ..] && !IsWanted(first, tables);

    /// <summary>The player lacks something of what it holds, and it is still of use to him.</summary>
    public bool IsWanted(RecommendPackRecord pack, OfferTables tables) =>
        !canSkipPromoPack(pack, tables.Items) && !HoldsOutgrownGuns(pack, tables);

    /// <summary>The promo's packs that are still to be offered.</summary>
    public List<RecommendPackRecord> GetPromoRecommend(int promoType, TYPE type)
    {
        OfferTables tables = recommendPackManager.GetConfigRecommendSet(type);
        return tables
            .PacksOf(promoType)
            .FindAll(pack =>
                !IsBoughtPackInPromoType(promoType, pack.index, type)
                && !IsIgnoredPackInPromoType(promoType, pack.index, type)
                && IsWanted(pack, tables)
            );
    }

    /// <summary>Even the best of its guns was made for a region that the player has left behind. Special guns belong to none.</summary>
    private bool HoldsOutgrownGuns(RecommendPackRecord pack, OfferTables tables)
    {
        List<ItemConfig> guns =
        [
            .. tables
                .ItemsOf(pack.index)
                .Select(item => ConfigManager.instance.configItem.GetConfigByID(recommendPackManager.GetGunIDFromPack(item)))
                .OfType<ItemConfig>(),
        ];
        return guns.Count > 0
            && guns.TrueForAll(gun =>
                gun.gunTypeSpecial == (int)GUNTYPESPECIAL.NOMAL && gun.levelUnlock < regionManager.curActiveRegion
            );
    }

    /// <param name="packID">Here the pack's index.</param>
    public PromoPack GetPromoPackItemsByPackID(int packID, TYPE type) =>
        GetPromoPackItems(recommendPackManager.GetConfigRecommendSet(type).ItemsOf(packID), type);

    public PromoPack GetPromoPackItems(List<RecommendPackItemRecord> items, TYPE type)
    {
        var contents = new PromoPack();
        foreach (RecommendPackItemRecord item in items)
        {
            contents.Add(
                item.type,
                item.item,
                item.icon,
                type == TYPE.PIGGYBANK ? userData.piggyBank_CurGoldAmount : item.amount
            );
        }

        return contents;
    }

    public void ChangeUserType(int curUserType, int nextUserType)
    {
        if (userData.userType == curUserType)
        {
            userData.userType = nextUserType;
        }
    }

    /// <summary>A later row of the weapon table is a stronger gun.</summary>
    public int GetStrongestGunIdInStock(params int[] excludedIds) => GunInfos.mapGunIds[StrongestPosition(excludedIds)];

    public int GetCashOfferTypeForStrongestGunInStock() => Math.Max(0, StrongestPosition([Crossbow]) - GunsWithoutCashOffer);

    /// <summary>It can be had only once, and the player has it.</summary>
    internal bool IsOwned(RecommendPackItemRecord item) =>
        item.type switch
        {
            "GUN" => CheckHaveGun(GetGunID(item.item)),
            "SKIN" or "SKIN_ONLY" => GetSkinIndex(item.item, item.icon) is not -1 and var skin && OwnsSkin(item.item, skin),
            "EQUIPMENT" => IsOwnGlove(item.icon),
            "BOOST" => GuiPayment.OwnsForGood(PromoBoost.KindOf(item.item)),
            _ => false,
        };

    private static List<int> Recorded(Records records, int packID, TYPE type) =>
        records.GetValueOrDefault(type)?.GetValueOrDefault(packID) ?? [];

    private int StrongestPosition(int[] excludedIds) =>
        GunInfos
            .mapGunIds.Index()
            .LastOrDefault(gun => CheckHaveGun(gun.Item) && !excludedIds.Contains(gun.Item), (Index: 1, Item: 0))
            .Index;

    private List<RecommendPackRecord> PacksOf(int packID, TYPE type) =>
        recommendPackManager.GetConfigRecommendSet(type).PacksOf(packID);

    /// <summary>A pack without a buying limit is never recorded, and so stays on offer.</summary>
    private void Record(Records records, int packID, int packIndex, TYPE type)
    {
        List<int> had = Recorded(records, packID, type);
        if (
            packID >= 0
            && !had.Contains(packIndex)
            && PacksOf(packID, type).Exists(pack => pack.index == packIndex && pack.buyTimes > 0)
        )
        {
            records.TryAdd(type, []);
            records[type][packID] = [.. had, packIndex];
        }
    }
}
