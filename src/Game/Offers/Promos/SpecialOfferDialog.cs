using SableFen.Game.Config;

namespace SableFen.Game.Offers;

/// <summary>Shows the offers of one form in turn, one each time it opens. It closes when the server's time for the form ends.</summary>
public abstract class SpecialOfferDialog(SpecialOfferForm form) : OfferDialog
{
    protected sealed override RecommendPackMng.TYPE Type => form.Type;

    protected sealed override long? TicksLeft => form.TicksLeft;

    private OfferTables Tables => Game.recommendPackManager.GetConfigRecommendSet(form.Type);

    /// <summary>Stays closed while the form is off, and when all its offers have been shown.</summary>
    public void ShowMe()
    {
        form.CurrentId = Math.Max(0, form.CurrentId);
        if (form.TicksLeft > 0 && Tables.Promo(form.CurrentId) is { } promo)
        {
            Open(promo);
        }
    }

    protected sealed override IEnumerable<RecommendPackRecord> PacksToShow() => Tables.PacksOf(promosCof!.id);

    protected sealed override void Closed()
    {
        form.CurrentId++;
        form.IsOn &= form.TicksLeft > 0;
    }
}
