/*
 * Carries the shared part of the offer dialogs; a subclass supplies the offer type, the time left
 * and the packs. The subclass hands its offer to Open(promo), which stores it in promosCof, lets
 * the popup queue skip the turn if no pack passes Purse.Covers, and otherwise opens and animates
 * the dialog. Refresh redraws titles and cards from promosCof, and Step keeps the countdown
 * current and closes the dialog when no time is left. Buying an offer or event pack closes it too.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Offers.CardKit;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Puts one offer before the player: its title lines, its cards and the time it has left. The rows lay it out from the middle.</summary>
public abstract class OfferDialog : GameScreen
{
    private const float CardScale = 0.9f,
        FirstEntrance = 0.1f,
        BetweenEntrances = 0.05f,
        EntranceSeconds = 0.2f;
    private const int TextTimeLeft = 5106;

    private Label[] titles = [];
    private WidgetList<PromoPackObject> cards = null!;
    private Label countDownTimeLbl = null!;

    public IReadOnlyList<PromoPackObject> Cards => cards;

    public sealed override ScreenLayer Layer => ScreenLayer.Dialog;

    protected static VSystem Game => VSystem.instance;

    /// <summary>The offer on show.</summary>
    protected RecommendRecord? promosCof { get; private set; }

    protected abstract RecommendPackMng.TYPE Type { get; }

    /// <summary>Until it ends; none for an offer that does not.</summary>
    protected abstract long? TicksLeft { get; }

    public void BtnLater() => Close();

    public sealed override void Refresh()
    {
        // Before the first Open(promo) there is no offer, and nothing to draw.
        if (promosCof is not { } promo)
        {
            return;
        }

        (string Text, float X, float Y, string Color, int Size)[] lines =
        [
            (promo.title1, promo.posX1, promo.posY1, promo.color1, promo.size1),
            (promo.title2, promo.posX2, promo.posY2, promo.color2, promo.size2),
            (promo.title3, promo.posX3, promo.posY3, promo.color3, promo.size3),
            (promo.title4, promo.posX4, promo.posY4, promo.color4, promo.size4),
        ];
        foreach ((Label title, var line) in titles.Zip(lines))
        {
            // The area's height follows the font size: size 30 gives 42.
            title.Set(Word(line.Text), At(line.X, line.Y, 560f, line.Size * 1.4f), line.Color, line.Size);
        }

        cards.Show(PacksToShow(), (card, pack) =>
        {
            Fill(card, pack);
            card.PlaceAt(pack.posX, pack.posY);
        });
        // Comes after the cards are filled, since a card that counts down itself blanks the
        // dialog's own time.
        ShowTimeLeft();
    }

    /// <summary>
    /// Read in Open(promo) before the dialog opens, and again at each Refresh with an offer, so it
    /// may rely on promosCof but not on built widgets.
    /// </summary>
    protected abstract IEnumerable<RecommendPackRecord> PacksToShow();

    protected virtual void Fill(PromoPackObject card, RecommendPackRecord pack) => card.InitInfo(pack, Type);

    protected void Open(RecommendRecord promo)
    {
        // Stored first, because PacksToShow may read it, as the promo dialog's does. It stays set
        // even when the turn is skipped.
        promosCof = promo;
        if (!PopupController.Instance.SkipTurnUnless(PacksToShow().Any(Purse.Covers)))
        {
            Open();
            DialogPromoEffect();
        }
    }

    protected sealed override void Build()
    {
        DialogFrame frame = AddFrame("", 620f, 566f);
        SceneObject box = frame.Object;
        Area room = box.Room().Inset(Metrics.Inset);
        box.AddLight("Glow", "light", room.TopPart(150f).Centre(620f, 260f), Palette.Signal, 0.22f);
        // Refresh pairs these with its four lines by Zip, which would silently drop a line that
        // has no label.
        titles = [.. Enumerable.Range(1, 4).Select(line => box.AddCentred($"Title{line}", TypeScale.Headline))];
        SceneObject packsPos = box.AddGroup("Packs", At(0f, -6f, 600f, PromoPackObject.Height)).Object;
        packsPos.Shrink(CardScale);
        cards = new(_ => PromoPackObject.Add(packsPos));
        // Leaves the right 200 of the foot to the Close button, plus a gap.
        Area notes = frame.Foot.WithoutRight(200f + Metrics.Gap);
        countDownTimeLbl = box.AddLabel("TimeLeft", "", TypeScale.Figure, notes.WithoutBottom(20f), Palette.Signal);
        box.AddLabel("Purse", " ", TypeScale.Caption, notes.BottomPart(18f), Palette.Ash).Object.Add<StampNote>();
        frame.WayOut = box.AddButton("BtnLater", Say("Close"), frame.Foot.RightPart(200f), BtnLater);
    }

    /// <summary>Whatever was bought, the offers may be others now.</summary>
    protected override void Subscribe() => Listen(Game, nameof(Game.PurchaseGranted), (Product product) =>
        {
            // A purchase of any other family leaves the dialog open.
            if (product.Family is ProductFamily.OfferPack or ProductFamily.Event)
            {
                Close();
            }
        });

    protected override void Step()
    {
        ShowTimeLeft();
        // For an offer without an end TicksLeft is null, so the comparison is false and the dialog
        // stays open.
        if (TicksLeft <= 0)
        {
            Close();
        }
    }

    /// <summary>Once: some cards count down themselves.</summary>
    private void ShowTimeLeft() =>
        countDownTimeLbl.Text =
            TicksLeft is > 0 and var ticks && !cards.Any(card => card.CountsDown)
                ? $"{VUtil.GetString(TextTimeLeft)} {VUtil.TimeToString(ticks)}"
                : "";

    /// <summary>Titles, cards and countdown pop one after the other.</summary>
    private void DialogPromoEffect()
    {
        // One delay runs through all the parts: each call's result is handed to the next, through
        // a card's inner tweens too, and the countdown takes the last.
        float delay = FirstEntrance;
        foreach (SceneObject part in titles.Select(title => title.Object))
        {
            delay = Utils.UpdateTweenerDelay(Entrance(part), delay, BetweenEntrances);
        }

        foreach (PromoPackObject card in cards)
        {
            delay = Utils.UpdateTweenerDelay(Entrance(card.Object), delay, BetweenEntrances);
            delay = card.UpdateTweenDelay(delay, BetweenEntrances);
        }

        Utils.UpdateTweenerDelay(Entrance(countDownTimeLbl.Object), delay, BetweenEntrances);
    }

    private static TweenScale Entrance(SceneObject part)
    {
        TweenScale grow = Tween.Of<TweenScale>(part);
        (grow.From, grow.To) = (new Vector3(0.9f, 0.9f, 1f), Vector3.One);
        (grow.Duration, grow.Ease) = (EntranceSeconds, Ease.OutCubic);
        return grow;
    }
}
