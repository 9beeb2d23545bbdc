/*
 * Offers to multiply the money of a won battle in return for a video. AdsCheckAfterResult decides
 * whether there is an offer and starts the routines for the button and the closing prompt.
 * DoubleRewardClick starts the video, and DoubleReward, called once it has earned its reward,
 * redraws the amounts through ShowVideoBonus. The two flags record whether an offer was made and
 * whether it was taken, which LogDeclinedVideo compares.
 */
using SableFen.Engine;
using SableFen.Game.Campaign.Settlement;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Result;

/// <summary>The offer to multiply a won battle's money with a video.</summary>
public sealed partial class ControlResult
{
    private const int CampaignMultiplier = 3;
    private const float PromptAfterWin = 3.5f,
        PromptAfterLoss = 2.5f,
        PromptAfterOffer = 0.5f,
        PayDelay = 0.5f;

    public bool IsAdsDoubleCashAvailable { get; private set; }

    /// <summary>The offer was taken, whatever became of the video.</summary>
    public bool IsWatchAdsDoubleCashes { get; private set; }

    /// <summary>Something lies over the result that the player must deal with first.</summary>
    private static bool IsCovered => VMessageBox.instance.isMessageBoxShowing || Offers.PiggyBankUI.IsPopupShowing;

    private static int Multiplier => game.adsController.adsRewardConefficient;

    /// <summary>Schedules the prompt, and the video button before it if there is a video.</summary>
    public void AdsCheckAfterResult(bool dCash, float timewaitbtnvideo)
    {
        // A win that could have been multiplied but has no video waits 3.5 s for its prompt,
        // anything else without an offer 2.5 s.
        bool mayMultiply = game.isWin && dCash;
        IsAdsDoubleCashAvailable = mayMultiply && game.adsController.CanShowVideoAds(SEGMENT_ID.WIN_GAME);
        if (!IsAdsDoubleCashAvailable)
        {
            StartRoutine(ShowBtnQuit(mayMultiply ? PromptAfterWin : PromptAfterLoss));
            return;
        }

        bool isCampaign =
            game.regionManager.curRegion.curMissionType
            is RegionMissionType.Main
                or RegionMissionType.Farm
                or RegionMissionType.Trial;
        // Computed before the button routine starts, because the offer card and the bonus both
        // read the result through Multiplier.
        game.adsController.ComputeRewardConefficient(isCampaign ? CampaignMultiplier : AdsController.CoefficientByRules);
        StartRoutine(ShowVideoBtn(timewaitbtnvideo));
        // The prompt follows the button by half a second: with a wait of 1 s they are due at 1 s
        // and 1.5 s.
        StartRoutine(ShowBtnQuit(timewaitbtnvideo + PromptAfterOffer));
    }

    public void DoubleRewardClick()
    {
        // A second click after the payment, or one while the result is closing, must not start
        // another video.
        if (settlement.IsVideoPaid || isClosing)
        {
            return;
        }

        // Set before the video is tried, so LogDeclinedVideo does not also report an abort when it
        // fails to start.
        IsWatchAdsDoubleCashes = true;
        TrackingManager.LogImpressedByAds(IMPRESSADS_TYPE.DOUBLE_CASH, IMPRESSADS_RESULT.WATCHED, LogDashboard.ALL);
        if (game.adsController.ShowVideoIfOnline(SEGMENT_ID.WIN_GAME))
        {
            HideExtraReward();
        }
    }

    /// <summary>The video has earned its reward.</summary>
    public void DoubleReward() => StartRoutine(ShowVideoBonus(PayDelay));

    private static (int Cash, int Gold) MoneyWon => (TotalOf(eTypeLuckyGift.GameMoney), TotalOf(eTypeLuckyGift.PayMoney));

    /// <summary>
    /// Takes the first entry of the kind, or 0 when there is none.
    /// </summary>
    private static int TotalOf(eTypeLuckyGift kind) => battle.totalReward.Find(entry => entry.typeGift == kind)?.number ?? 0;

    private static void HideExtraReward() => gui.Existing<ExtraRewardUI>()?.Hide();

    private IEnumerator<Wait> ShowVideoBtn(float time)
    {
        yield return Later(time);
        // Polls in real time, so the wait ends even if game time stands still.
        while (IsCovered)
        {
            yield return Wait.RealSeconds(0.1f);
        }

        (int cash, int gold) = MoneyWon;
        // Checked after the waiting, since the player may have begun to close the result
        // meanwhile. Without any money there is nothing to multiply.
        if (isClosing || (cash == 0 && gold == 0))
        {
            yield break;
        }

        ShowVideoButton(cash, gold);
        ExtraRewardUI offer = gui.extraRewardUI;
        offer.CheckTimeDoNotShow();
        if (!offer.DoNotShowToday() && ConfigManager.instance.configExtraReward.records is [var row, ..])
        {
            offer.Show(cash, Multiplier, row.TimeLeft, UiScreen.Say(row.NPCText), DoubleRewardClick, gold);

            // The card lies over the button and says the same: while it fades in, both would be read at once.
            goBtnVideo.Get<Widget>()!.Alpha = 0f;
            // The button stays invisible until the card is closed, then pops in as a second
            // chance.
            yield return Wait.Until(() => !offer.IsOpen);
        }

        goBtnVideo.PopIn();
    }

    /// <summary>The video on offer was closed early. The button of one that was watched goes with the payment.</summary>
    private void RefreshVideoOffer() => goBtnVideo.Active = settlement.IsVideoPaid;

    private IEnumerator<Wait> ShowVideoBonus(float time)
    {
        // A plain wait instead of Later, so a player hurrying the sequence does not cut it short.
        yield return Wait.Seconds(time);
        goBtnVideo.Active = false;
        // A count still running would write its own value over the multiplied amount on its next
        // step.
        tweenNum?.Complete();
        // Summed afresh, because longer numbers can change the widths that Align returns.
        totalsize = 0f;
        float delay = 0f;
        // Pairs by position, so the chips must stand in the order of the paid rewards. Zip stops
        // at the shorter of the two.
        foreach ((PaidReward reward, SceneObject chip) in settlement.Paid.Rewards.Zip(listLuckyItem.Children))
        {
            var alignment = chip.Get<EndBattleItemAlignment>()!;
            bool isMultiplied = BattleSettlement.IsMultiplied(reward);
            // With a multiplier of 3, a reward of 200 is shown as 600. Rewards that are not
            // multiplied keep their amount and their colour.
            int shown = isMultiplied ? Multiplier * reward.Amount : reward.Amount;
            alignment.number.Text = VUtil.GetStringFormatNum(shown);
            totalsize += alignment.Align();
            if (isMultiplied)
            {
                alignment.number.Color = Art.Interface.Palette.Signal;
                AnimateChip(chip, shown, ref delay);
            }
        }

        AlignListTotalReward(totalsize, ChipInterval);
    }

    private void LogDeclinedVideo()
    {
        if (IsAdsDoubleCashAvailable && !IsWatchAdsDoubleCashes)
        {
            TrackingManager.LogImpressedByAds(IMPRESSADS_TYPE.DOUBLE_CASH, IMPRESSADS_RESULT.ABORT, LogDashboard.ALL);
        }
    }
}
