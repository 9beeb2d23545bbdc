using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>Cards of packs side by side, in a view that scrolls sideways.</summary>
/// <param name="expired">A card's countdown has run out. Several end together, each in the middle of its step.</param>
internal sealed class PackShelf(ScrollView view, float cardScale, Action<PromoPackObject> expired)
{
    public WidgetList<PromoPackObject> Cards { get; } =
        new(_ =>
        {
            PromoPackObject card = PromoPackObject.Add(view.Content);
            card.Object.Shrink(cardScale);
            card.Expired += expired;
            return card;
        });

    public void Show(IEnumerable<PackListing> packs)
    {
        Area free = view.Content.Room();
        Cards.Show(packs, (card, pack) =>
        {
            pack.ShowOn(card);
            float width = card.Width * cardScale;
            card.MoveTo(free.LeftPart(width).Centre(width, PromoPackObject.Height * cardScale));
            free = free.WithoutLeft(width);
        });
        view.Measure();
    }
}
