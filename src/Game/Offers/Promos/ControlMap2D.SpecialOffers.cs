using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>The offers that the server puts on, and the gift of the first purchase.</summary>
public sealed partial class ControlMap2D
{
    private const float OpenAgainSeconds = 0.1f;

    private bool isFirstPurchaseBtnShown,
        isPromoPackBtnShown;

    /// <summary>The bank's packs.</summary>
    public void OpenSale() => Payment();

    public void CallOpenSpecialOfferWithWaitTime(float waitTimeDefault) =>
        QueueSpecialOffers(SpecialOfferForm.One, 0, waitTimeDefault);

    public void CallOpenSpecialOfferForm2WithWaitTime(float waitTimeDefault)
    {
        CheckValidSpecialOfferForm2();
        QueueSpecialOffers(SpecialOfferForm.Two, Game.specialOfferForm2CurrentId, waitTimeDefault);
    }

    /// <summary>Passes over the offers whose goods the player has; with none left the form is over.</summary>
    public void CheckValidSpecialOfferForm2()
    {
        OfferTables tables = Game.recommendPackManager.GetConfigRecommendSet(SpecialOfferForm.Two.Type);
        Game.specialOfferForm2CurrentId = Enumerable
            .Range(0, SpecialOfferForm.Offers)
            .TakeWhile(offer => Game.IsOfferSkinExistFromUserStock(offer, tables))
            .Count();
        SpecialOfferForm.Two.IsOn &= Game.specialOfferForm2CurrentId < SpecialOfferForm.Offers;
    }

    /// <summary>Queues the second form's own dialog. The offers reach the player without it, so nothing calls this by itself.</summary>
    public void TryToOpenSpecialOfferForm2Dialog(float waitTime) =>
        PopupController.Instance.Push(
            _ => OpenQueued(GuiManager.instance.dialogSpeicalOfferForm2Controller),
            POPUP_NAME.SPECIALOFFER,
            POPUP_TYPE.CONTROLLER,
            DISPLAY_TYPE.WORLDMAP,
            delay: waitTime
        );

    /// <summary>Shows the gift of the first purchase, and its button, as soon as the map is free.</summary>
    public void TryOpenFirstPurchaseDialog(float waitTime) => StartRoutine(OpenFirstPurchase(waitTime));

    public void ShowFirstPurchasePackBtn() => ShowDoor(ref isFirstPurchaseBtnShown, true);

    public void HideFirstPurchasePackBtn() => ShowDoor(ref isFirstPurchaseBtnShown, false);

    /// <summary>A button for the running starter promo alone, beside the one for all offers.</summary>
    /// <param name="hasAlert">Its time is about to end: it blinks.</param>
    public void ShowPromoPackBtn(bool hasAlert)
    {
        ShowDoor(ref isPromoPackBtnShown, true);
        SceneObject symbol = DoorButton("PromoPack")!.Object.Child("Face/Symbol")!;
        TweenAlpha blinking = Tween.Of<TweenAlpha>(symbol);
        TweenScale breathing = Tween.Of<TweenScale>(symbol);
        (blinking.From, blinking.To, blinking.Duration, blinking.Style) = (1f, 0.2f, 0.4f, TweenStyle.PingPong);
        (breathing.From, breathing.To) = (System.Numerics.Vector3.One, new(1.15f, 1.15f, 1f));
        (breathing.Duration, breathing.Style) = (0.8f, TweenStyle.PingPong);
        blinking.ResetToBeginning();
        breathing.ResetToBeginning();
        (hasAlert ? (Tween)blinking : breathing).PlayForward();
    }

    public void HidePromoPackBtn() => ShowDoor(ref isPromoPackBtnShown, false);

    /// <summary>Under the button's own caption, which some of them repeat.</summary>
    private static string PromoName() =>
        promosCof is { } running && CardKit.Word(running.name) is var name && name != UiScreen.Say("Special") ? name : "";

    private static void OpenPromoPack() =>
        GuiManager.instance.Show(
            GuiManager.instance.dialogPromoPackController,
            RecommendPackMng.TYPE.STARTER,
            Player.curPromo,
            -1
        );

    /// <summary>Once in a run, as soon as the server has told what is on: that may be later than the map.</summary>
    private void QueueServerOffers()
    {
        if (!promoTurn.Value.HasServerOffers && ServerConfigManager.instance.HaveServerTime)
        {
            promoTurn.Value.HasServerOffers = true;
            CallOpenSpecialOfferWithWaitTime(0f);
            CallOpenSpecialOfferForm2WithWaitTime(0f);
        }
    }

    private void ShowDoor(ref bool isShown, bool shows)
    {
        isShown = shows;
        doorRows.Refresh();
    }

    private void QueueSpecialOffers(SpecialOfferForm form, int first, float waitTime)
    {
        foreach (RecommendPackID offer in Game.recommendPackManager.GetWantedSpecialOffers(form))
        {
            if (offer.packID >= first && offer.packID < SpecialOfferForm.Offers)
            {
                TryOpenPromoPackDialog(waitTime, offer.type, offer.packID, -1);
            }
        }
    }

    private IEnumerator<Wait> OpenFirstPurchase(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        while (!MayClick || VTutorialManager.isTutorialPlay || Game.gameCurState != GameState.GAME_STATE_MAP)
        {
            yield return Wait.Seconds(OpenAgainSeconds);
        }

        GuiManager.instance.Show(GuiManager.instance.dialogFirstPurchaseController);
        ShowFirstPurchasePackBtn();
    }
}
