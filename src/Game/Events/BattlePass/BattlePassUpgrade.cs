/*
 * Offers the battle pass packs as a row of cards scaled to fit the page. Show opens the screen
 * only while the pass is valid and otherwise tells the player why not. Build makes the backdrop
 * and the shelf, Refresh fills the shelf from the current offers, and Step closes the screen as
 * soon as the player owns the pass or it stops being valid.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Events.BattlePass;

/// <summary>Sells the pass: plain, and at first also with tiers. It closes once the pass is bought, or the event over.</summary>
[Template("Prefab/UI/Event/BattlePass/BattlePassUpgrade")]
public sealed class BattlePassUpgrade : GameScreen
{
    private const float LargestScale = 0.95f;
    private const int TextNoEvent = 5303;

    private SceneObject shelf = null!;
    private WidgetList<PromoPackObject> cards = null!;

    public IReadOnlyList<PromoPackObject> Cards => cards;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_BUY_BATTLE_PASS;

    public override bool OverridesMapState => true;

    public void Show()
    {
        if (VSystem.instance.lazyEventController.IsValidBattlePass)
        {
            Open();
        }
        else
        {
            VSystem.Tell(VUtil.GetString(TextNoEvent));
        }
    }

    public void Hide() => Close();

    public override void Refresh()
    {
        RecommendPackMng offers = VSystem.instance.recommendPackManager;
        // Each offer is expanded into the packs of its set that carry its pack id, so one offer
        // can give several cards.
        var packs = offers
            .GetBattlePassPacks()
            .SelectMany(offer => offers.GetConfigRecommendSet(offer.type).PacksOf(offer.packID))
            .ToList();
        Area room = shelf.Room();
        // Only the cards shrink, not the gaps, so the gaps are taken off the room first. Three
        // cards of 300 with gaps of 10 in a room of 800 give 780 / 900, a scale of about 0.87, and
        // a row starting at -400. The two Max calls keep an empty list from giving a negative gap
        // or a division by zero.
        float gaps = Metrics.Gap * Math.Max(0, packs.Count - 1),
            width = packs.Sum(PromoPackObject.WidthOf),
            scale = MathF.Min(LargestScale, (room.Width - gaps) / MathF.Max(1f, width)),
            left = -(width * scale + gaps) / 2f;
        cards.Show(packs, (card, pack) =>
        {
            card.InitInfo(pack, TYPE.EVENT_BATTLE_PASS);
            card.Object.Shrink(scale);
            // Here left is the card's left edge while PlaceAt is given its centre, hence the half
            // width. Each card moves the edge on for the next, so they must be handled in order.
            card.PlaceAt(left + card.Width * scale / 2f);
            left += card.Width * scale + Metrics.Gap;
        });
    }

    protected override void Build()
    {
        Object.AddPicture("Wall", Object.Room(), new LockerWall()).KeepsAspect = false;
        Object.AddFill("Dusk", Object.Room(), Palette.Ink, 0.55f);
        TopBar.Add(Object, Say("BATTLE PASS"), Say("With the pass, each tier pays a second reward."), Hide);
        Area page = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap);
        shelf = Object.AddGroup("Container", page).Object;
        Object
            .AddLabel("Purse", " ", TypeScale.Caption, page.BottomPart(18f), Palette.Ash, TextAlign.Centre)
            .Object.Add<StampNote>();
        cards = new(_ => PromoPackObject.Add(shelf));
    }

    protected override void Step()
    {
        // Checked at every step, so a purchase or the event's end closes the screen without either
        // having to notify it.
        if (VSystem.instance.userData.isLazyEventPaidUser || !VSystem.instance.lazyEventController.IsValidBattlePass)
        {
            Hide();
        }
    }
}
