/*
 * Shows a short banner of words, coin and signed number, centred on one line, and fades it out.
 * Build makes it once, inactive. Play fills in the texts, lays them out and starts the countdown,
 * which Step runs down until it switches the object off. A further Play replaces what is shown and
 * starts the time anew.
 */
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>The banner over the aim: a feat with the cash it paid, or a change of a balance.</summary>
public sealed class ParNumControler : Component
{
    private const float Duration = 1.6f,
        CoinSize = 26f;

    private Label amount = null!;
    private Sprite coin = null!;
    private Panel plate = null!;
    private Label caption = null!;
    private Fill ground = null!;
    private float left;

    /// <summary>Shows a number with the words of its kind, an <see cref="ePopup"/>.</summary>
    public void Play(int type, int value)
    {
        caption.Text = (ePopup)type switch
        {
            ePopup.MultiKill => Ui.UiScreen.Say("Multi kill"),
            ePopup.MegaKill => Ui.UiScreen.Say("Mega kill"),
            ePopup.ShotOffHat => Ui.UiScreen.Say("Hat off"),
            ePopup.ShotOffShield => Ui.UiScreen.Say("Shield off"),
            _ => "",
        };
        // The sign comes from the kind and not from the value: SubMoney with 50 or with -50 reads
        // as -50 both times. A value of 0 shows neither number nor coin.
        bool isLoss = (ePopup)type is ePopup.SubMoney or ePopup.SubGold;
        amount.Text = value == 0 ? "" : (isLoss ? "-" : "+") + Core.VUtil.GetStringFormatNum(Math.Abs(value));
        amount.Color = isLoss ? Palette.Danger : Palette.Signal;
        coin.Object.Active = value != 0;
        coin.SpriteName = Icons.SpriteName((ePopup)type is ePopup.AddGold or ePopup.SubGold ? "gold" : "cash");
        // Must follow the texts and the coin's state, since the layout measures them.
        Arrange();
        left = Duration;
        Object.Active = true;
    }

    internal static ParNumControler Build(SceneObject screen)
    {
        Panel plate = screen.AddPanel("Numbers", NoticePlaces.Feat(screen.Room()));
        plate.Object.Active = false;
        return plate.Object.Add<ParNumControler>(made =>
        {
            made.plate = plate;
            made.ground = plate.Object.AddFill("Ground", plate.LocalRect, Palette.Ink, 0.8f);
            made.caption = plate.Object.AddLabel("Caption", "", TypeScale.Heading, plate.LocalRect, Palette.Bone);
            made.amount = plate.Object.AddLabel("Amount", "", TypeScale.Heading, plate.LocalRect);
            made.caption.Backing = made.amount.Backing = TextBacking.Outline;
            made.coin = plate.Object.AddIcon("Coin", "cash", plate.LocalRect.LeftPart(CoinSize));
        });
    }

    /// <summary>Words, coin and number in one line around the middle.</summary>
    private void Arrange()
    {
        Area room = plate.LocalRect;
        // Width of coin and number together, 0 without a coin; the gap is only needed between two
        // things that are both there.
        float number = coin.Object.Active ? amount.TextWidth + Metrics.Hair + CoinSize : 0f,
            gap = caption.Text.Length > 0 && number > 0f ? Metrics.Small : 0f;
        caption.Rect = room.LeftPart(room.Width - number - gap);
        // Half of what is left over. In a room 300 wide, a caption of 100, a gap of 10 and a
        // number part of 80 leave 110, so the line starts at 55.
        float start = (room.Width - caption.TextWidth - gap - number) / 2f;
        caption.Rect = caption.Rect.Move(start, 0f);
        // The line is centred, so a centred ground fits it, with one Metrics.Gap to spare at
        // either end.
        ground.Rect = room.Centre(room.Width - 2f * start + 2f * Metrics.Gap, room.Height - Metrics.Hair);
        coin.Rect = room.WithoutLeft(start + caption.TextWidth + gap).LeftPart(CoinSize).Centre(CoinSize, CoinSize);
        amount.Rect = room.WithoutLeft(start + caption.TextWidth + gap + (coin.Object.Active ? CoinSize + Metrics.Hair : 0f));
    }

    protected override void Step()
    {
        left -= Clock.Delta;
        // Opaque until 0.4 seconds are left, then fading: at 0.2 it is half transparent.
        plate.Alpha = Math.Clamp(left / 0.4f, 0f, 1f);
        Object.Active = left > 0f;
    }
}
