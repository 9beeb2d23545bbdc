using SableFen.Game.Config;

namespace SableFen.Game.Offers;

/// <summary>An offer on sale: its type, and its promo's id in that type's tables.</summary>
public sealed record RecommendPackID(RecommendPackMng.TYPE type, int packID);

/// <summary>The three tables of an offer family. Any may be absent or empty, so rows are searched and not looked up by index.</summary>
public readonly record struct OfferTables(ConfigRecommend? Promos, ConfigRecommendPack? Packs, ConfigRecommendPackItem? Items)
{
    public IEnumerable<int> PromoIds => Promos?.records.Select(promo => promo.id) ?? [];

    public RecommendRecord? Promo(int id) => Promos?.records.Find(promo => promo.id == id);

    public List<RecommendPackRecord> PacksOf(int promoId) => Packs?.GetListConfigByType(promoId) ?? [];

    public List<RecommendPackItemRecord> ItemsOf(int packIndex) => Items?.GetListItemByPackID(packIndex) ?? [];
}
