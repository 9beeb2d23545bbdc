/*
 * Draws one gift as an icon with a number beside it, for screens that hand out rewards. Add puts
 * the tile on a plate; Created builds the icon and label that Show later fills.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Offers;

/// <summary>A gift in a lit well: its icon, and its amount beside it.</summary>
public sealed class GiftTile : Component
{
    private Sprite icon = null!;

    public Label Amount { get; private set; } = null!;

    public static GiftTile Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "well", place).Object.Add<GiftTile>();

    /// <param name="item">One of <see cref="Icons"/>.</param>
    public void Show(string item, int amount)
    {
        icon.SpriteName = Icons.SpriteName(item);
        Amount.Text = VUtil.GetStringFormatNum(amount);
    }

    protected override void Created()
    {
        // The row is at most 190 wide and centred, so icon and amount stay together on a wide
        // tile. A narrow one keeps a gap at each side.
        Area room = Object.Room(),
            row = room.Centre(Math.Min(room.Width - 2f * Metrics.Gap, 190f), room.Height);
        float size = Math.Min(Metrics.IconLarge, room.Height - Metrics.Gap);
        Object.AddLight("Glow", "light", row.LeftPart(size).Centre(size * 1.8f, room.Height), Palette.Signal, 0.35f);
        icon = Object.AddIcon("Icon", "gold", row.LeftPart(size));
        Amount = Object.AddLabel("Amount", "", TypeScale.Headline, row.WithoutLeft(size + Metrics.Gap));
    }
}
