/*
 * Offers ways to refill one kind of energy, the kind chosen by Show and kept in currentType.
 * Energy, Season and the row in kinds are all looked up by it. Refresh works out the gold price
 * into reqGolds, fills the panels and lays out those that apply; it runs again when energy or gold
 * changes. Step keeps the waiting time and the video button current and closes the dialog once
 * nothing is missing. The gold button refills at once, while the video and quest buttons only
 * start something elsewhere.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Energy for who does not want to wait: all of it for gold, some for a rewarded video or a partner's quest.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/SellingAPPopup")]
public sealed class SellingAPBox : GameScreen
{
    public const int ADS_AP_BONUS_MAIN = 3,
        ADS_AP_BONUS_WO = 2,
        ADS_AP_BONUS_PVP = 1;

    private const int TextNoVideoNow = 5254,
        TextWatch = 5737;

    /// <summary>
    /// A type given to Show needs a row here, for kinds is read by index and throws on a missing
    /// key.
    /// </summary>
    private static readonly Dictionary<
        SellingAPType,
        (int ByVideo, SEGMENT_ID Segment, IMPRESSADS_TYPE Offer, Color Tint)
    > kinds = new()
    {
        [SellingAPType.OFFLINE] = (ADS_AP_BONUS_MAIN, SEGMENT_ID.MAIN_AP, IMPRESSADS_TYPE.AP, Color.White),
        [SellingAPType.WORLDOPS] = (ADS_AP_BONUS_WO, SEGMENT_ID.WOPS_AP, IMPRESSADS_TYPE.WOAP, Palette.Sea),
        [SellingAPType.PVP] = (ADS_AP_BONUS_PVP, SEGMENT_ID.PVP_AP, IMPRESSADS_TYPE.PVPAP, Palette.Danger),
    };

    private DialogFrame frame = null!;
    private Label amount = null!,
        waiting = null!;
    private Sprite panelRefillByGold = null!,
        panelRefillByAds = null!,
        panelRefillByQuest = null!;
    private Button btnAds = null!;
    private PriceButton refill = null!;
    private OncePerSecond everySecond;

    public SellingAPType currentType { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>Gold for all that is missing; below 0 while a season's server has not named its price.</summary>
    public int reqGolds { get; private set; }

    private static VSystem Game => VSystem.instance;

    private ActionPoint? Energy => Game.EnergyOf(currentType);

    private ISeasonEnergy? Season => Game.SeasonEnergy.GetValueOrDefault(currentType);

    /// <summary>
    /// Not below 0 when curAP exceeds maxAP: 12 of 10 counts as 0 missing. Without an Energy it is
    /// 0 too, and Step then closes the dialog.
    /// </summary>
    private int Missing => Energy is { } energy ? Math.Max(0, energy.maxAP - energy.curAP) : 0;

    public void Show(SellingAPType type = SellingAPType.OFFLINE)
    {
        currentType = type;
        Open();
    }

    public void Hide() => Close();

    public void OnRefillByGoldClick()
    {
        // Price and means are fixed before paying, because payMoney falls with the payment and
        // Refresh, which listens to gold changes, rewrites reqGolds.
        int price = reqGolds;
        bool canPay = price >= 0 && Game.payMoney >= price;
        // An unknown price, -1, becomes a charge of 0 here and is turned away by canPay below.
        Game.AddPayMoney(-Math.Max(0, price), TradeFeature.BuyAP); // A refusal tells what is missing.
        if (!canPay)
        {
            return;
        }

        Close();
        if (currentType == SellingAPType.OFFLINE)
        {
            Game.IncreaseFullAP();
        }
        else
        {
            // Season is not null here: without one, Refresh sets reqGolds to -1 and the click has
            // returned above.
            Season!.IncreaseAP(isFull: true, price);
        }

        TrackingManager.LogImpressedByAds(kinds[currentType].Offer, IMPRESSADS_RESULT.ABORT, LogDashboard.ALL);
    }

    /// <summary>
    /// The dialog closes before the video starts; the points are not added here.
    /// </summary>
    public void OnIncreaseAPByVideoAdsClick()
    {
        Close();
        Game.adsController.ShowVideo(kinds[currentType].Segment);
    }

    public static void OnIncreaseAPByCrossQuestClick() => CrossPromotionController.OnOpenCrossPromotionLink();

    public override void Refresh()
    {
        bool isMain = currentType == SellingAPType.OFFLINE;
        // The main energy falls back to 1 gold a point if its config is missing, a season to -1,
        // which marks the price as unknown.
        float perPoint = isMain
            ? ConfigManager.instance.configAP.GetActionPointByType((int)ActionPointType.MAIN)?.rechargeGold ?? 1f
            : Season?.oneAPPrice ?? -1f;
        // Rounded up, so a part of a gold piece costs a whole one: 5 missing at 1.5 each is 7.5,
        // hence 8.
        reqGolds = perPoint < 0f ? -1 : (int)MathF.Ceiling(Missing * perPoint);
        frame.Title = Energy?.curAP == 0 ? Say("Out of energy") : Say("Energy");
        amount.Text = $"{Energy?.curAP} / {Energy?.maxAP}";
        refill.Show(Say("Fill up"), Math.Max(0, reqGolds), PriceType.PriceTypePay, isMain: true);
        ShowVideoOffer();
        panelRefillByGold.Part<Label>("Points").Text = $"+ {Missing}";
        panelRefillByAds.Part<Label>("Points").Text = $"+ {kinds[currentType].ByVideo}";
        panelRefillByGold.Object.Active = reqGolds >= 0;
        panelRefillByQuest.Object.Active = isMain && ServerConfigManager.instance.IsEnableCrossPromotion;
        // Only after the panels have been switched on or off can the width be shared out: two
        // active ones get two columns, and no gap stays for the third.
        Sprite[] shown = Array.FindAll([panelRefillByGold, panelRefillByAds, panelRefillByQuest], panel => panel.Object.Active);
        foreach ((Sprite panel, Area place) in shown.Zip(frame.Content.WithoutTop(76f).Columns(shown.Length, Metrics.Gap)))
        {
            panel.Rect = place;
            panel.Part<Sprite>("Icon").Color = kinds[currentType].Tint;
        }

        ShowTime();
    }

    protected override void Build()
    {
        frame = AddFrame("", 580f, 400f);
        frame.AddCloseButton(Close);
        SceneObject well = frame.Object.AddPlate("Amount", "well", frame.Content.TopPart(64f).WithoutTop(Metrics.Hair)).Object;
        amount = well.AddLabel("Has", "", TypeScale.Headline, well.Room().LeftPart(160f), align: TextAlign.Centre);
        waiting = well.AddLabel(
            "Waiting",
            "",
            TypeScale.Body,
            well.Room().WithoutLeft(164f).WithoutRight(Metrics.Gap),
            Palette.Ash
        );
        waiting.MaxLines = 2;
        // One variable takes each panel's button place in turn, so a panel's button must be added
        // before the next AddPanel overwrites it.
        panelRefillByGold = AddPanel("ByGold", "card.selected", "", out Area button);
        refill = PriceButton.Add(panelRefillByGold.Object, "BtnRefill", button, OnRefillByGoldClick);
        panelRefillByAds = AddPanel("ByVideo", "card", "video", out button);
        btnAds = panelRefillByAds.Object.AddButton("BtnVideo", " ", button, OnIncreaseAPByVideoAdsClick);
        btnAds.Part<Label>("Face/Label").MaxLines = 2;
        panelRefillByQuest = AddPanel("ByQuest", "card", "quests", out button);
        // Set once, since Refresh writes the points of the other panels only.
        panelRefillByQuest.Part<Label>("Points").Text = Say("FREE");
        panelRefillByQuest.Object.AddButton("BtnQuest", Say("Go"), button, OnIncreaseAPByCrossQuestClick);
    }

    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.APChange), Refresh);
        Listen(Game, nameof(Game.PaymoneyChange), Refresh);
    }

    protected override void Step()
    {
        ShowTime();
        // The time is written at each step, but the ads are asked only when everySecond is due.
        if (everySecond.IsDue())
        {
            ShowVideoOffer();
        }

        if (Missing == 0)
        {
            Close(); // Enough waited.
        }
    }

    private void ShowVideoOffer()
    {
        AdsController ads = Game.adsController;
        SEGMENT_ID place = kinds[currentType].Segment;
        // A video must be allowed for the world map as well as for this energy's own place; one
        // refusal disables the button and changes its text.
        btnAds.IsInteractable = ads.CanShowVideoAds(SEGMENT_ID.WORLDMAP) && ads.CanShowVideoAds(place);
        btnAds.SetText(VUtil.GetString(btnAds.IsInteractable ? TextWatch : TextNoVideoNow));
    }

    private Sprite AddPanel(string name, string plate, string symbol, out Area button)
    {
        // Takes the full width for now; Refresh gives the panel its column.
        Sprite panel = frame.Object.AddPlate(name, plate, frame.Content.WithoutTop(76f));
        Area room = panel.LocalRect.Inset(Metrics.Gap);
        panel.Object.AddLight("Glow", "light", room.TopPart(104f).Centre(160f, 130f), Palette.Signal, 0.25f);
        panel.Object.AddIcon("Icon", "energy", room.TopPart(104f).Centre(88f, 88f));
        if (symbol != "")
        {
            panel.Object.AddSymbol("Sign", symbol, room.TopPart(26f).LeftPart(26f), Palette.Ash);
        }

        panel.Object.AddLabel("Points", "", TypeScale.Headline, room.WithoutTop(104f).TopPart(48f), align: TextAlign.Centre);
        button = room.BottomPart(PriceButton.Height);
        return panel;
    }

    private void ShowTime() =>
        waiting.Text = string.Format(
            Energy?.curAP == 0 ? Say("Get some rest. The next mission can start in {0}.") : Say("More energy in {0}."),
            (
                currentType == SellingAPType.OFFLINE ? Energy?.GetWaitingRefillTime() : Energy?.GetWaitingRefillTimeRemoteServer()
            )?.Replace(' ', '\u00a0') // No line ends inside a time.
        );
}
