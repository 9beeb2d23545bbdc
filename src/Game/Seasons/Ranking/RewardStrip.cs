/*
 * Lays rewards out in slots of equal width that are counted from the right edge. The constructor
 * only gives the list a recipe for a slot with three empty parts. Show fills those parts by name,
 * so the names "Gun", "Icon" and "Amount" must stay the same in both places.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Ui;

namespace SableFen.Game.Seasons;

/// <summary>A row's rewards as small icons with amounts, from right to left.</summary>
public sealed class RewardStrip
{
    public const float Width = 3f * Slot;

    private const float Slot = 76f;

    private readonly WidgetList<Widget> slots;

    public RewardStrip(SceneObject row, Area place) =>
        slots = new(i =>
        {
            // With i = 2, 152 is cut off the right and the next 76 become the slot.
            Widget slot = row.AddGroup($"Reward{i}", place.WithoutRight(i * Slot).RightPart(Slot));
            Area room = slot.LocalRect;
            slot.Object.AddSprite("Gun", "", room.Centre(Slot - Metrics.Hair, 26f));
            slot.Object.AddSprite("Icon", "", room.LeftPart(24f).Centre(22f, 22f));
            slot.Object.AddLabel("Amount", "", TypeScale.Strong, room.WithoutLeft(26f));
            return slot;
        });

    /// <summary>
    /// Slot 0 is the rightmost, so the order is reversed: gun, gold, medal then reads that way from
    /// left to right.
    /// </summary>
    public void Show(IEnumerable<EventReward> rewards) => slots.Show(rewards.Reverse(), (slot, reward) =>
        {
            ItemConfig? gun = reward.Gun;
            // Every part is written in both cases, so a slot that is filled again keeps nothing of
            // its last reward.
            slot.Part<Sprite>("Gun").SpriteName = gun == null ? "" : GunSprites.SpriteName(gun.picName);
            slot.Part<Sprite>("Icon").SpriteName = gun == null ? Icons.SpriteName(SeasonRewards.IconOf(reward.type)) : "";
            slot.Part<Label>("Amount").Text = gun == null ? VUtil.GetStringFormatNum(reward.number) : "";
        });
}
