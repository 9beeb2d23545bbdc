using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Campaign.Result;

/// <summary>What a video makes of an amount, in one line: the coin, the amount as it is, an arrow, and what it becomes.</summary>
internal sealed class MultipliedSum : Component
{
    private const float ArrowSize = 12f;

    /// <summary>Of its usual size; below that the sum stands alone.</summary>
    private const float SmallestSum = 0.6f;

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
            beforeWidth = before.TextWidth + ArrowSize + 2f * Metrics.Hair,
            sumWidth = Label.WidthOf(After.Text, After.Style) + 1f;
        bool hasRoom = size + Metrics.Hair + beforeWidth + SmallestSum * sumWidth <= room.Width;
        before.Object.Active = arrow.Object.Active = hasRoom;
        float width = size + Metrics.Hair + (hasRoom ? beforeWidth : 0f) + sumWidth;
        Area line = room.Centre(Math.Min(room.Width, width), room.Height);
        coin.Rect = line.LeftPart(size).Centre(size, size);
        line = line.WithoutLeft(size + Metrics.Hair);
        if (hasRoom)
        {
            before.Rect = line.LeftPart(before.TextWidth + 1f);
            line = line.WithoutLeft(before.TextWidth + Metrics.Hair);
            arrow.Rect = line.LeftPart(ArrowSize).Centre(ArrowSize, ArrowSize);
            line = line.WithoutLeft(ArrowSize + Metrics.Hair);
        }

        After.Rect = line;
    }
}
