using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Energy for who does not want to wait: all of it for gold, some for a rewarded video.</summary>
public sealed class SellingAPBox : Component
{
    public const int ADS_AP_BONUS_MAIN = 3;

    private const float BoxWidth = 460f,
        BoxHeight = 284f;

    private Label waiting = null!;
    private string shownTime = "";

    public bool IsOpen => Object.Active;

    /// <summary>Gold for all that is missing.</summary>
    public int reqGolds { get; private set; }

    private static VSystem Game => VSystem.instance;

    private static int Missing => Math.Max(0, Game.GetMaxAP() - Game.GetCurAP());

    public void Show()
    {
        float gold = ConfigManager.instance.configAP.GetActionPointByType((int)ActionPointType.MAIN)?.rechargeGold ?? 1f;
        reqGolds = (int)MathF.Ceiling(Missing * gold);
        Object.Active = true;
        Object.Empty();
        BuildLayout();
        Object.Child("Frame")!.PopIn();
    }

    public void Hide() => Object.Active = false;

    public void OnRefillByGoldClick()
    {
        if (Game.payMoney < reqGolds)
        {
            Game.AddPayMoney(-reqGolds, TradeFeature.BuyAP); // The refusal tells what is missing.
            return;
        }

        Game.AddPayMoney(-reqGolds, TradeFeature.BuyAP);
        Game.IncreaseFullAP();
        Hide();
    }

    public void OnIncreaseAPByVideoAdsClick()
    {
        Hide();
        Game.adsController.ShowRewardedVideoAds(SEGMENT_ID.MAIN_AP, watched => Game.IncreaseAP(watched ? ADS_AP_BONUS_MAIN : 0));
    }

    protected override void Step()
    {
        string left = Game.GetObjAP().GetWaitingRefillTime();
        if (left != shownTime)
        {
            shownTime = left;
            waiting.Text = TimeText(left);
        }

        if (Missing == 0)
        {
            Hide(); // Enough waited.
        }
    }

    [Template("Prefab/UI/GuiManager/_UICamera/SellingAPPopup")]
    private static SceneObject Build()
    {
        SceneObject dialog = New<SellingAPBox>("SellingAPPopup");
        dialog.Get<Panel>()!.SortOrder = 38; // Below the dialog that tells of missing gold.
        return dialog;
    }

    private static string TimeText(string left) => string.Format(Say("Get some rest. The next mission can start in {0}."), left);

    private void BuildLayout()
    {
        Object.AddCover("Cover");
        SceneObject box = Object.AddPlate("Frame", "panel", Object.Room().Centre(BoxWidth, BoxHeight)).Object;
        box.AddFill("Rim", box.Room().TopPart(3f), Palette.Signal);
        Area column = box.Room().Inset(Metrics.Margin);
        box.AddLabel("Title", Say(Game.GetCurAP() == 0 ? "Out of energy" : "Energy"), TypeScale.Heading, column.TopPart(28f));
        SceneObject well = box.AddPlate("Amount", "well", column.WithoutTop(28f + Metrics.Gap).TopPart(84f)).Object;
        well.AddIcon("Icon", "energy", well.Room().LeftPart(100f).Centre(Metrics.IconLarge, Metrics.IconLarge));
        well.AddLabel("Has", $"{Game.GetCurAP()} / {Game.GetMaxAP()}", TypeScale.Headline, well.Room().WithoutLeft(108f));
        shownTime = Game.GetObjAP().GetWaitingRefillTime();
        waiting = box.AddText("Waiting", TimeText(shownTime), column.WithoutTop(136f).TopPart(44f));

        bool video = Game.adsController.CanShowVideoAds(SEGMENT_ID.MAIN_AP);
        Area[] buttons = column.BottomPart(PriceButton.Height).Columns(video ? 3 : 2, Metrics.Gap);
        box.AddButton("BtnCancel", Say("Cancel"), buttons[0], Hide);
        if (video)
        {
            box.AddButton("BtnVideo", $"{Say("Watch a video")} +{ADS_AP_BONUS_MAIN}", buttons[1], OnIncreaseAPByVideoAdsClick);
        }

        box.AddPriceButton(
            "BtnRefill",
            $"{Say("Fill up")} +{Missing}",
            reqGolds,
            PriceType.PriceTypePay,
            buttons[^1],
            OnRefillByGoldClick,
            isMain: true
        );
        box.OnBack(Hide);
    }
}
