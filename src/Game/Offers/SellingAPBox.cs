using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Energy for who does not want to wait: all of it for gold, some for a rewarded video.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/SellingAPPopup")]
public sealed class SellingAPBox : GameScreen
{
    public const int ADS_AP_BONUS_MAIN = 3;

    private DialogFrame frame = null!;
    private Label amount = null!;
    private Label waiting = null!;
    private Button cancel = null!;
    private Button video = null!;
    private PriceButton refill = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>Gold for all that is missing.</summary>
    public int reqGolds { get; private set; }

    private static VSystem Game => VSystem.instance;

    private static int Missing => Math.Max(0, Game.GetMaxAP() - Game.GetCurAP());

    public void Show() => Open();

    public void Hide() => Close();

    public void OnRefillByGoldClick()
    {
        bool canPay = Game.payMoney >= reqGolds;
        Game.AddPayMoney(-reqGolds, TradeFeature.BuyAP); // A refusal tells what is missing.
        if (canPay)
        {
            Close();
            Game.IncreaseFullAP();
        }
    }

    public void OnIncreaseAPByVideoAdsClick()
    {
        Close();
        Game.adsController.ShowRewardedVideoAds(SEGMENT_ID.MAIN_AP, watched => Game.IncreaseAP(watched ? ADS_AP_BONUS_MAIN : 0));
    }

    public override void Refresh()
    {
        float gold = ConfigManager.instance.configAP.GetActionPointByType((int)ActionPointType.MAIN)?.rechargeGold ?? 1f;
        reqGolds = (int)MathF.Ceiling(Missing * gold);
        frame.Title = Game.GetCurAP() == 0 ? Say("Out of energy") : Say("Energy");
        amount.Text = $"{Game.GetCurAP()} / {Game.GetMaxAP()}";
        frame.Arrange((cancel, true), (video, Game.adsController.CanShowVideoAds(SEGMENT_ID.MAIN_AP)), (refill.Button, true));
        refill.Show($"{Say("Fill up")} +{Missing}", reqGolds, PriceType.PriceTypePay, isMain: true);
        ShowTime();
    }

    protected override void Build()
    {
        frame = AddFrame("", 460f, 290f);
        SceneObject well = frame.Object.AddPlate("Amount", "well", frame.Body.TopPart(84f)).Object;
        well.AddIcon("Icon", "energy", well.Room().LeftPart(100f).Centre(Metrics.IconLarge, Metrics.IconLarge));
        amount = well.AddLabel("Has", "", TypeScale.Headline, well.Room().WithoutLeft(108f));
        waiting = frame.Object.AddText("Waiting", "", frame.Body.WithoutTop(96f));
        cancel = frame.Object.AddButton("BtnCancel", Say("Cancel"), frame.Foot, Close);
        video = frame.Object.AddButton(
            "BtnVideo",
            $"{Say("Watch a video")} +{ADS_AP_BONUS_MAIN}",
            frame.Foot,
            OnIncreaseAPByVideoAdsClick
        );
        refill = PriceButton.Add(frame.Object, "BtnRefill", frame.Foot, OnRefillByGoldClick);
    }

    protected override void Subscribe() => Listen(Game, nameof(Game.APChange), Refresh);

    protected override void Step()
    {
        ShowTime();
        if (Missing == 0)
        {
            Close(); // Enough waited.
        }
    }

    private void ShowTime() =>
        waiting.Text = string.Format(
            Game.GetCurAP() == 0 ? Say("Get some rest. The next mission can start in {0}.") : Say("More energy in {0}."),
            Game.GetObjAP().GetWaitingRefillTime()
        );
}
