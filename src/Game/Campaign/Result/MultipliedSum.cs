using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Campaign.Result;

/// <summary>What a video makes of an amount, in one line: the coin, the amount as it is, an arrow, and what it becomes.</summary>
internal sealed class MultipliedSum : Component
{
    private const float ArrowSize = 12f;

    private Sprite coin = null!,
        arrow = null!;
    private Label before = null!;

    public Label After { get; private set; } = null!;

    public static MultipliedSum Add(SceneObject place, string icon, TextStyle style) =>
        place.Add<MultipliedSum>(made =>
        {
            made.coin = place.AddIcon("Icon", icon, place.Room());
            made.before = place.AddLabel("Before", "", TypeScale.Strong, place.Room(), Palette.Ash);
            made.before.Fit = TextFit.Free; // Its place is cut to the sum, and the next one may be longer.
            made.arrow = place.AddSymbol("Arrow", "arrow", place.Room(), Palette.Ash);
            made.After = place.AddLabel("After", "", style, place.Room());
        });

    /// <summary>Nothing for an amount of 0.</summary>
    public void Show(int amount, float multiplier)
    {
        Object.Active = amount > 0;
        before.Text = VUtil.GetStringFormatNum(amount);
        After.Text = VUtil.GetStringFormatNum((int)MathF.Round(multiplier * amount));
        Area room = Object.Room().Inset(Metrics.Hair, 0f);
        float size = Math.Min(Metrics.IconSmall, room.Height),
            fixedWidth = size + before.TextWidth + ArrowSize + 3f * Metrics.Hair,
            width = Math.Min(room.Width, fixedWidth + Label.WidthOf(After.Text, After.Style) + 1f);
        Area line = room.Centre(width, room.Height);
        coin.Rect = line.LeftPart(size).Centre(size, size);
        line = line.WithoutLeft(size + Metrics.Hair);
        before.Rect = line.LeftPart(before.TextWidth + 1f);
        line = line.WithoutLeft(before.TextWidth + Metrics.Hair);
        arrow.Rect = line.LeftPart(ArrowSize).Centre(ArrowSize, ArrowSize);
        After.Rect = line.WithoutLeft(ArrowSize + Metrics.Hair);
    }
}
