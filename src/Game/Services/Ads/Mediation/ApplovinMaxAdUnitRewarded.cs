using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>Decides whether a video has earned its reward: by the network's notice, or by how long it was open.</summary>
public sealed class ApplovinMaxAdUnitRewarded(MediationManager manager) : AdUnit(manager)
{
    /// <summary>Seconds after which a video pays even if the notice gets lost.</summary>
    public const float TIMER_TO_REWARDED = 20f;

    private bool hasRewardNotice;

    /// <summary>Real time at which the open video was shown; none while no video is open.</summary>
    private float? _timerToRewarded;

    public override void OnDisplayed() => hasRewardNotice = false;

    /// <summary>Or a close reported later would pay for the time since.</summary>
    public override void OnDisplayFailed()
    {
        _timerToRewarded = null;
        base.OnDisplayFailed();
    }

    public override void OnRewardReceived() => hasRewardNotice = true;

    protected override string LoadFailure(string message, int code) => $"KovoAds>RW > Ad fail to load. {message}; {code}";

    protected override string? Showing(string placement)
    {
        _timerToRewarded = TimeScaleManager.UnScaledTime;
        return placement == "" ? null : placement;
    }

    protected override void Closed()
    {
        if (_timerToRewarded is not { } shownAt)
        {
            return; // A close that is reported twice pays once.
        }

        bool isEarned = hasRewardNotice || TimeScaleManager.UnScaledTime - shownAt >= TIMER_TO_REWARDED;
        (hasRewardNotice, _timerToRewarded) = (false, null);
        if (isEarned)
        {
            Controller.OnCompleteShow(isNeedSendLog: true);
        }
        else
        {
            Controller.UpdateVideoAdsStatus(SEGMENT_ID.TOTAL);
        }
    }
}
