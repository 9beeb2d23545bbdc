/*
 * Lays out the revive offer and keeps its figures up to date. Build creates the parts with empty
 * texts, and Refresh fills in whatever depends on the victim, the price, the player's money and
 * the video. ShowTime is separate because Step calls it on every frame in which the countdown
 * runs, where a full Refresh is not needed.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Flow;

/// <summary>A line of time over the darkened street, and the choices below it.</summary>
public sealed partial class ReviveUI
{
    private const float Width = 880f,
        ButtonWidth = 290f,
        GoldSize = 30f,
        Darkness = 0.66f;

    private Meter timeBack = null!;
    private Label promise = null!;
    private Label seconds = null!;
    private Label deed = null!;
    private Label priceSP = null!;
    private Sprite gold = null!;
    private Button video = null!;
    private Button ok = null!;

    public override void Refresh()
    {
        video.Object.Active = HaveVideoForFreeRevive();
        promise.Text = battle.victims.OrNone() is { } victim
            ? string.Format(Say("Get up again, and {0} recovers with you."), victim.DisplayName)
            : Say("Get up again, or leave this place to them.");
        // PriceNow is price times the deaths counted so far, so with a price of 10 the second
        // death costs 20.
        ok.HasPrice = PriceNow > 0;
        priceSP.Text = VUtil.GetStringFormatNum(PriceNow);
        bool canPay = game.payMoney >= PriceNow;
        // The stronger look goes to the choice that is open to the player. With 15 gold and a
        // price of 20 the video button becomes Primary, the gold button Second, and the figure
        // turns to the danger colour.
        ok.SetKind(canPay ? ButtonKind.Primary : ButtonKind.Second);
        video.SetKind(canPay ? ButtonKind.Second : ButtonKind.Primary);
        priceSP.Color = canPay ? ok.Style!.ContentColor : Palette.Danger;
        // Must come after the price text is set, because it measures that text.
        CentrePrice();
        ShowTime();
    }

    protected override void Build()
    {
        Object.AddCover("Cover", Darkness);
        Area room = Object.Room();
        Object.AddShade("Blood", room.BottomPart(room.Height * 0.6f), 0.5f, fromBottom: true).Color = (
            (Color)Palette.DangerDeep
        ).WithAlpha(0.75f);

        Area column = room.Centre(Width, 330f);
        Object.AddQuiet(column.TopPart(100f).Inset(-120f, -90f));
        Object.AddTitle("Title", Say("You are down"), column.TopPart(58f), Palette.Danger, isCentred: true);
        promise = Object.AddLabel(
            "Text",
            "",
            TypeScale.Strong,
            column.WithoutTop(76f).TopPart(24f),
            Palette.Ash,
            TextAlign.Centre
        );
        promise.Backing = TextBacking.Ground;
        seconds = Object.AddLabel(
            "Seconds",
            "",
            TypeScale.BigFigure,
            column.WithoutTop(112f).TopPart(50f),
            align: TextAlign.Centre
        );
        timeBack = Object.AddMeter("timeBack", column.WithoutTop(174f).TopPart(8f), 1f, Palette.Danger);

        // Nothing stands in the middle, where whoever has just fallen still aims and fires.
        Area row = column.BottomPart(64f),
            revive = row.RightPart(ButtonWidth);
        Object.AddButton("BtnCancel", Say("Give up"), row.LeftPart(ButtonWidth), CancleClick);
        // Sits right above the gold button: up by the row's height of 64 and one gap. A change to
        // the row's height must be made here too.
        video = Object.AddButton("BtnVideo", Say("Revive with a video"), revive.Move(0f, -64f - Metrics.Gap), VideoClick);
        video.HasPrice = true; // One of the day's few: a key that was meant for the fight must not spend it.
        VideoWatch.Add(Object, SEGMENT_ID.REVIVE, Refresh);
        // Its own text stays empty, since LayPrice puts a label, a coin and a figure on its face.
        ok = Object.AddButton("BtnOk", "", revive, OkClick, ButtonKind.Primary);
        LayPrice(ok);
    }

    private void LayPrice(Button button)
    {
        // All three parts get the whole face for now; CentrePrice gives them their places once the
        // price is known.
        SceneObject face = button.Face!;
        Area room = face.Room();
        deed = face.AddLabel("Label", Say("Revive"), TypeScale.Heading, room);
        gold = face.AddIcon("Gold", "gold", room);
        priceSP = face.AddLabel("priceSP", "", TypeScale.Heading, room);
        button.AddTinted(deed);
        button.Style = Kit.LookOf(ButtonKind.Primary);
    }

    /// <summary>Text, coin and figure are centred together.</summary>
    private void CentrePrice()
    {
        // The coin and figure keep their full width and the label takes what is left. In a room of
        // 270 with 100 for the price part, a label measuring 120 gets 121 and the line is 221
        // wide; one measuring 200 is held to 170.
        Area room = ok.Face!.Room().Inset(Metrics.Small, 0f);
        float price = Label.WidthOf(priceSP.Text, priceSP.Style) + GoldSize + Metrics.Gap + Metrics.Hair,
            text = MathF.Min(Label.WidthOf(deed.Text, deed.Style) + 1f, room.Width - price);
        Area line = room.Centre(text + price, 40f);
        deed.Rect = line.LeftPart(text);
        gold.Rect = line.WithoutLeft(text + Metrics.Gap).LeftPart(GoldSize).Centre(GoldSize, GoldSize);
        priceSP.Rect = line.WithoutLeft(text + Metrics.Gap + GoldSize + Metrics.Hair);
    }

    private void ShowTime()
    {
        timeBack.Value = Math.Clamp(currTime / timeAlive, 0f, 1f);
        // Rounded up, so 0.2 seconds still reads 1 and 0 appears only when the time is over. The
        // last step can take currTime below zero, which Max hides.
        seconds.Text = $"{(int)MathF.Ceiling(Math.Max(currTime, 0f))}";
    }
}
