/*
 * Lays out rewards as cards in a centred row. Show replaces and sums the rewards, measures the row
 * they need, and then cuts each card's place from the left of what remains. Each card carries
 * parts for both a gun and an icon, found by name, and Show fills one and blanks the other.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Ui;

namespace SableFen.Game.Seasons;

/// <summary>A popup's rewards as lit cards in a centred row. A gun's card is twice as wide.</summary>
public sealed class PrizeCards(SceneObject parent, Area place)
{
    private const float CardWidth = 124f;

    private readonly WidgetList<Sprite> cards = new(i =>
    {
        Sprite card = parent.AddPlate($"Prize{i}", "card.selected", place.Centre(CardWidth, place.Height));
        Area picture = card.LocalRect.WithoutBottom(36f);
        card.Object.AddLight("Glow", "light", picture.Centre(CardWidth, picture.Height), Palette.Signal, 0.35f);
        card.Object.AddSprite("Gun", "", picture.Centre(208f, 74f));
        card.Object.AddSprite("Icon", "", picture.Centre(Metrics.IconLarge, Metrics.IconLarge));
        card.Object.AddLabel(
            "Amount",
            "",
            TypeScale.Heading,
            card.LocalRect.BottomPart(44f).Inset(Metrics.Small, 0f),
            align: TextAlign.Centre
        );
        return card;
    });

    /// <summary>In place of a gun that the player has, what he gets for it.</summary>
    public void Show(IEnumerable<EventReward> prizes, Color amounts)
    {
        // Substitutes are put in before the summing, so that they are added up together with the
        // other rewards.
        List<EventReward> rewards = EventReward.Sums(prizes.SelectMany(prize => prize.OrSubstitute()));
        // Each card brings one gap and the last gap is taken off: a gun and two other rewards need
        // 248 + 124 + 124 plus two gaps.
        Area rest = place.Centre(rewards.Sum(reward => WidthOf(reward) + Metrics.Gap) - Metrics.Gap, place.Height);
        cards.Show(rewards, (card, reward) =>
        {
            ItemConfig? gun = reward.Gun;
            card.Rect = rest.LeftPart(WidthOf(reward));
            // The remaining area is shared between the calls, so the cards have to be filled in
            // order from the left.
            rest = rest.WithoutLeft(WidthOf(reward) + Metrics.Gap);
            card.Part<Sprite>("Gun").SpriteName = gun == null ? "" : GunSprites.SpriteName(gun.picName);
            card.Part<Sprite>("Icon").SpriteName = gun == null ? Icons.SpriteName(SeasonRewards.IconOf(reward.type)) : "";
            Label amount = card.Part<Label>("Amount");
            amount.Text = gun == null ? VUtil.GetStringFormatNum(reward.number) : VUtil.GetString(gun.idName);
            amount.Color = amounts;
        });
    }

    private static float WidthOf(EventReward reward) => reward.type == LazyEventRewardEnum.GUN ? 2f * CardWidth : CardWidth;
}
