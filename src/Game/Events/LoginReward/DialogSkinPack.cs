using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Events.LoginReward;

/// <summary>The packs with a crate event's skins. While they are on sale, each card shows its former price and the time left.</summary>
[Template("Prefab/UI/Event/DialogSkinPack")]
public sealed class DialogSkinPack : OfferDialog
{
    /// <summary>Pack types.</summary>
    public const int FarmSkin = 0,
        PaySkin = 1;

    /// <summary>The offer set that both types share.</summary>
    private const int OfferSet = 1;

    /// <summary>A sale's product stands so many places after the one at the full price.</summary>
    private const int SaleOffset = 2;

    private bool isOnSale;

    public int packid { get; private set; } = PaySkin;

    protected override TYPE Type => TYPE.EVENT_SKIN;

    protected override long? TicksLeft =>
        IsSale ? ServerConfigManager.instance.GetRemainTicksOfCurrentEventSkinPackOffers() : null;

    private static bool IsSale => ServerConfigManager.instance.isSpecEventSkinPackSaleOff;

    /// <summary>Stays closed while the event's tables are not here.</summary>
    public void ShowMe(int type)
    {
        packid = type;
        if (Game.recommendPackManager.GetConfigRecommendSet(Type).Promo(OfferSet) is { } promo)
        {
            Open(promo);
        }
    }

    protected override IEnumerable<RecommendPackRecord> PacksToShow() =>
        Game.recommendPackManager.GetConfigRecommendSet(Type).PacksOf(packid);

    /// <summary>After the sale the packs go on at their full price.</summary>
    protected override void Step()
    {
        if (isOnSale != IsSale)
        {
            Refresh();
        }

        base.Step();
    }

    protected override void Fill(PromoPackObject card, RecommendPackRecord pack)
    {
        isOnSale = IsSale;
        if (isOnSale)
        {
            card.InitInfo(pack, Type, TicksLeft ?? 0, pack.purchaseId - SaleOffset);
        }
        else
        {
            base.Fill(card, pack);
        }
    }
}
