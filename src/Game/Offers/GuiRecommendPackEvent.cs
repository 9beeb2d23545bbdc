/*
 * Fills a sideways shelf with cards for the listed offers. Show opens the screen and rewinds the
 * scroll; Refresh fills the shelf from PackListing and runs again after a purchase or when a card
 * expires. It hides the screen once no card is left, while leaving by the exit or the back button
 * also saves the game.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Offers;

/// <summary>All timed and lasting offers in one row. It closes when nothing is left of them.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/GuiRecommendPackEvent")]
public sealed class GuiRecommendPackEvent : GameScreen
{
    private const float CardScale = 0.95f;

    /// <summary>Pigs, chests and battle passes are sold elsewhere.</summary>
    private static readonly TYPE[] families =
    [
        TYPE.STARTER,
        TYPE.PERMANENT,
        TYPE.EVENT_TOKEN,
        TYPE.EVENT_SKIN,
        TYPE.SPECIALOFFERS,
        TYPE.SPECIALOFFERSFORM2,
        TYPE.EVENT_EQUIPMENT,
        TYPE.CHALLENGE,
        TYPE.MONKEY_EVENT_TOKEN,
    ];

    private ScrollView Container = null!;
    private PackShelf shelf = null!;

    public IReadOnlyList<PromoPackObject> Cards => shelf.Cards;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_RECOMMENDPACK;

    public void Show()
    {
        Open();
        // Set at each opening, so that the row starts from its beginning.
        Container.Value = 0f;
    }

    public void Hide() => Close();

    public void OnBtnExitClick()
    {
        VSystem.instance.SaveGame();
        Hide();
    }

    public override void Refresh()
    {
        // Tests membership only, so the order of families does not sort the cards.
        shelf.Show(PackListing.OfAll(offer => families.Contains(offer.type)));
        if (Cards.Count == 0)
        {
            Hide();
        }
    }

    protected override void Build()
    {
        Object.AddPicture("Wall", Object.Room(), new LockerWall()).KeepsAspect = false;
        Object.AddFill("Dusk", Object.Room(), Palette.Ink, 0.55f);
        StampNote.Follow(TopBar.Add(Object, Say("PACKAGES"), StampPurse.Notice, OnBtnExitClick));
        Container = Object.AddScroll("Container", Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Gap), sideways: true);
        shelf = new(Container, CardScale, CardExpired);
    }

    /// <summary>
    /// A purchase can use up an offer, so the row is listed again.
    /// </summary>
    protected override void Subscribe() => Listen(VSystem.instance, nameof(VSystem.PurchaseGranted), (Product _) => Refresh());

    protected override void OnBack() => OnBtnExitClick();

    private void CardExpired(PromoPackObject card)
    {
        // Cards that expire before the waiting call runs share one Refresh. Calling later also
        // keeps the shelf from being refilled inside the callback of one of its own cards.
        if (!IsCallWaiting(nameof(Refresh)))
        {
            CallLater(nameof(Refresh));
        }
    }
}
