/*
 * Turns the offers on sale into a flat run of packs, each holding what its card needs: its tables,
 * type, ticks left and the product behind the struck-through price. OfAll picks the offers, Of
 * expands each one into packs, and ShowOn later fills a card from one listing. Of does its work
 * only while the sequence is enumerated, so the ticks left are those of that moment.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Offers;

/// <summary>A pack on a shelf.</summary>
/// <param name="LifeTime">Ticks left; 0 for no countdown.</param>
/// <param name="FakePriceProduct">See <see cref="PromoPackObject.InitInfo(RecommendPackRecord, TYPE, long, int)"/>.</param>
internal sealed record PackListing(
    RecommendPackRecord Pack,
    OfferTables Tables,
    TYPE Type,
    long LifeTime,
    int FakePriceProduct = -1
)
{
    private static VSystem Game => VSystem.instance;

    /// <summary>The packs of all offers on sale. Test accounts see every pack there is, without its countdown.</summary>
    public static IEnumerable<PackListing> OfAll(Func<RecommendPackID, bool> isWanted) =>
        Game.isAccountAllowCheat
            ? Game.recommendPackManager.GetRecommendPackFullForCheat().SelectMany(Of)
            : Game.recommendPackManager.GetRecommendPack().Where(isWanted).SelectMany(Of);

    public void ShowOn(PromoPackObject card) => card.InitInfo(Pack, Tables.ItemsOf(Pack.index), Type, LifeTime, FakePriceProduct);

    private static IEnumerable<PackListing> Of(RecommendPackID offer)
    {
        ServerConfigManager server = ServerConfigManager.instance;
        bool isSkinSale = offer.type == TYPE.EVENT_SKIN && server.isSpecEventSkinPackSaleOff;
        // The first arm comes before the types, so a test account gets 0 whatever the offer is.
        long lifeTime = offer.type switch
        {
            _ when Game.isAccountAllowCheat => 0,
            TYPE.STARTER => Game.recommendPackManager.StarterTicksLeft(offer.packID),
            TYPE.SPECIALOFFERS => server.GetRemainTicksOfCurrentSpecialOffers(),
            TYPE.SPECIALOFFERSFORM2 => server.GetRemainTicksOfCurrentSpecialOffersForm2(),
            _ => isSkinSale ? server.GetRemainTicksOfCurrentEventSkinPackOffers() : 0,
        };
        OfferTables tables = Game.recommendPackManager.GetConfigRecommendSet(offer.type);
        List<RecommendPackRecord> packs =
            offer.type == TYPE.STARTER && !Game.isAccountAllowCheat
                ? Game.GetPromoRecommend(offer.packID, offer.type)
                : tables.PacksOf(offer.packID);
        // While the skin sale runs, the struck-through price is that of the product two ids lower:
        // purchaseId 12 gives 10. Otherwise -1 leaves the choice to the pack's own fakePrice.
        return packs.Select(pack => new PackListing(pack, tables, offer.type, lifeTime, isSkinSale ? pack.purchaseId - 2 : -1));
    }
}
