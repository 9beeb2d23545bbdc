using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Progression;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>The way of a rewarded video. It is counted when it closes, and paid by <see cref="AdsCallbacks"/> if it was watched.</summary>
public sealed partial class AdsController
{
    /// <summary>Leaves the multiplier to the server's rules.</summary>
    public const int CoefficientByRules = -1;

    private const int UsualCoefficient = 2;
    private const int TextOffline = 5233,
        TextNoVideo = 10278;

    private SEGMENT_ID _crtSegmentID;

    /// <summary>What the video after a won battle multiplies its rewards by.</summary>
    public int adsRewardConefficient { get; private set; }

    /// <summary>The last of the server's rules whose time, drawn from its list, has passed.</summary>
    public static int GetAdsReward_COEFFICIENT(long time, int defaultV)
    {
        int coefficient = defaultV;
        foreach (AdsRule rule in ServerConfigManager.instance.adsRewardRules ?? [])
        {
            if (rule.times.Count > 0 && time >= rule.times[Rng.Range(0, rule.times.Count)])
            {
                coefficient = rule.COEFFICIENT;
            }
        }

        return coefficient;
    }

    /// <summary>For places that ask for the network first, whatever is loaded.</summary>
    public bool ShowVideoIfOnline(SEGMENT_ID segmentId, int textOffline = TextOffline)
    {
        if (Game.isNetworkAvailable)
        {
            return ShowVideo(segmentId);
        }

        VSystem.Tell(VUtil.GetString(textOffline));
        return false;
    }

    /// <summary>What a video button does. False when no video can be shown and the player has been told so.</summary>
    public bool ShowVideo(SEGMENT_ID segmentId)
    {
        if (!IsAdShowing && !CanShowVideoAds(segmentId))
        {
            TellNoVideo();
            return false;
        }

        ShowRewardedVideoAds(segmentId);
        return true;
    }

    public static void TellNoVideo() => VSystem.Tell(VUtil.GetString(TextNoVideo));

    public void ShowRewardedVideoAds(SEGMENT_ID segmentId)
    {
        if (IsAdShowing || !CanShowVideoAds(segmentId))
        {
            return;
        }

        _crtSegmentID = segmentId;
        bool isAccepted = mediationManager.Show(AD_TYPE.REWARDED_VIDEO, segmentId.ToString());
        if (isAccepted)
        {
            IsAdShowing = true;
            Game.dailyQuestManager.Counter(DailyQuestType.PlayVideo);
            Game.questManager.Counter(QuestType.PlayVideo);
            LogStart(AD_TYPE.REWARDED_VIDEO, segmentId);
        }

        if (segmentId is SEGMENT_ID.SPIN or SEGMENT_ID.SPIN_1 or SEGMENT_ID.SPIN_2 or SEGMENT_ID.SPIN_3)
        {
            AdsCallbacks.OnSupplyDepotOpened(isAccepted);
        }
    }

    /// <summary>The video has closed and has earned its reward.</summary>
    public void OnCompleteShow(bool isNeedSendLog)
    {
        IsAdShowing = false;
        UpdateVideoAdsStatus(_crtSegmentID); // Before the payout, so that the screens it refreshes see the new count.
        Game.userData.TimeDetectUserViewAds = Countdown.Begin(TimeForm.FileTicks);
        AdsCallbacks.OnRewardedVideoAdsCompleted(_crtSegmentID);
        if (isNeedSendLog)
        {
            StartRoutine(SendCompletionLog(AD_TYPE.REWARDED_VIDEO));
        }
    }

    /// <param name="segId">TOTAL for the running video, when it has closed without its reward.</param>
    public void UpdateVideoAdsStatus(SEGMENT_ID segId)
    {
        if (segId == SEGMENT_ID.TOTAL)
        {
            IsAdShowing = false;
            IncreaseClaimRewardAdsCounter(_crtSegmentID);
            GuiManager.instance.Notify.Show(UiScreen.Say("No reward: the video was closed early."));
            return;
        }

        IncreaseClaimRewardAdsCounter(segId);
    }

    /// <summary>By the server's rules it grows with the time since the last video that paid.</summary>
    public int ComputeRewardConefficient(int forceAdsRewardCoefficient)
    {
        if (forceAdsRewardCoefficient != CoefficientByRules)
        {
            return adsRewardConefficient = forceAdsRewardCoefficient;
        }

        if (Game.userData.TimeDetectUserViewAds < 1)
        {
            Game.userData.TimeDetectUserViewAds = Countdown.Begin(TimeForm.FileTicks);
            return adsRewardConefficient = UsualCoefficient;
        }

        TimeSpan since = Countdown.Since(ref Game.userData.TimeDetectUserViewAds, TimeSpan.Zero, TimeForm.FileTicks).Passed;
        return adsRewardConefficient = GetAdsReward_COEFFICIENT((long)since.TotalSeconds, UsualCoefficient);
    }
}
