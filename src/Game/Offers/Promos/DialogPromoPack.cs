using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Ui;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Offers;

/// <summary>Shows one pack of a promo: the cheapest that is left, or the one asked for. It closes when the promo ends.</summary>
[Template("Prefab/UI/DialogPromoPack")]
public sealed class DialogPromoPack : OfferDialog
{
    private int forcePackIndex;

    public TYPE curPackType { get; private set; }

    protected override TYPE Type => curPackType;

    protected override long? TicksLeft =>
        curPackType switch
        {
            TYPE.STARTER => Game.recommendPackManager.StarterTicksLeft(promosCof!.id),
            TYPE.SPECIALOFFERS => SpecialOfferForm.One.TicksLeft,
            _ => null,
        };

    /// <summary>Stays closed when the promo is over, or nothing of it is left to sell.</summary>
    /// <param name="packIndex">Position among the packs that are left; any other shows the cheapest.</param>
    public void ShowMe(TYPE packType, int packid, int packIndex = -1)
    {
        (curPackType, forcePackIndex) = (packType, packIndex);
        if (
            Game.recommendPackManager.GetConfigRecommendSet(packType).Promo(packid) is { } promo
            && Game.GetPromoRecommend(packid, packType).Count > 0
            && IsRunning(packType, packid)
        )
        {
            Open(promo);
        }
    }

    protected override IEnumerable<RecommendPackRecord> PacksToShow()
    {
        List<RecommendPackRecord> left = Game.GetPromoRecommend(promosCof!.id, curPackType);
        int shown =
            forcePackIndex >= 0 && forcePackIndex < left.Count
                ? forcePackIndex
                : Game.recommendPackManager.GetPackIndexWithLowestPrice(left);
        return left.Skip(shown).Take(1);
    }

    protected override void Step()
    {
        if (curPackType == TYPE.STARTER && TicksLeft <= 0)
        {
            GuiManager.instance.bigMap.CheckPromoExpiry();
            if (TicksLeft > 0)
            {
                Refresh(); // It repeats.
            }
        }

        base.Step();
    }

    protected override void Closed()
    {
        if (TicksLeft <= 0 || !PacksToShow().Any())
        {
            GuiManager.instance.bigMap.HidePromoPackBtn();
        }
    }

    /// <summary>The dialog may have waited in the queue while its offer was bought in the bank, or ended.</summary>
    private static bool IsRunning(TYPE packType, int packid) =>
        packType == TYPE.STARTER
            ? packid == Game.userData.curPromo && Game.recommendPackManager.StarterTicksLeft(packid) > 0
            : SpecialOfferForm.Of(packType) is not { } form || (form.TicksLeft > 0 && !form.IsBought(packid));
}
