using SableFen.Engine;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Net;
using SableFen.Game.Progression.Login;

namespace SableFen.Game.Core;

/// <summary>The game's one change of day. It follows the server's date, so the device's clock earns nothing.</summary>
public sealed partial class VSystem
{
    private const int UnknownDay = -1;

    /// <summary>The server's day number; developers turn their own clock instead.</summary>
    public int BonusDay =>
        isUseCheat ? VUtil.GetNumberOfDayFromMilestone()
        : DailyClock is { dayGetRealTime: > 0 and var day } ? day
        : UnknownDay;

    /// <summary>Days on which the player came, this one included.</summary>
    public int CalendarDay => Math.Abs(countLastDayGift - dayFirstGetGift + 1);

    /// <summary>The day has begun, and its gift is not taken yet. It outlasts a crash.</summary>
    public bool IsGiftWaiting => userData.DayOfWaitingGift != 0 && userData.DayOfWaitingGift == countLastDayGift;

    /// <summary>Begins a new day if the date says so. Missed days move the calendar's start, so none of its gifts is skipped.</summary>
    public void CheckNewDay()
    {
        int today = BonusDay;
        if (today == UnknownDay)
        {
            return;
        }

        lazyEventController.PayEnded();
        LeaveFuture(today);
        if (today == countLastDayGift)
        {
            return;
        }

        lazyEventController.PayFirst(() =>
        {
            dailyQuestManager.PayFinished();
            eventQuestManager.PayFinished();
        });
        if (countLastDayGift == 0)
        {
            dayFirstGetGift = countLastDayGift = today;
        }

        // A day whose gift was never paid counts as missed, so that gift comes again.
        dayFirstGetGift += Math.Max(0, today - countLastDayGift - (IsGiftWaiting ? 0 : 1));
        countLastDayGift = userData.DayOfWaitingGift = today;
        RollOver();
        isGameResourceChanged = true;
        SaveGameLocal();
    }

    /// <summary>The social network's gold can be earned again each day.</summary>
    public void ProcessGetGoldFacebook()
    {
        int today = BonusDay;
        if (today == UnknownDay)
        {
            return;
        }

        if (dayGetFreeFB != 0 && dayGetFreeFB < today)
        {
            isReceiveGoldInvited = false;
            numPeopleInvited = 0;
        }

        dayGetFreeFB = today;
        ShowIconFacebookAndGoogle();
    }

    /// <summary>The last day came while the clock was ahead: it is today, and what was taken then was taken today.</summary>
    private void LeaveFuture(int today)
    {
        int ahead = countLastDayGift - today;
        if (ahead <= 0)
        {
            return;
        }

        userData.DayOfWaitingGift -= IsGiftWaiting ? ahead : 0;
        countLastDayGift -= ahead;
        dayFirstGetGift -= ahead;
        userData.DailyBattlePassQuestDay = Math.Min(userData.DailyBattlePassQuestDay, today);
        if (Preferences.GetInt(BattlePassEvent.LoginDayKey) > today)
        {
            Preferences.SetInt(BattlePassEvent.LoginDayKey, today);
        }

        isGameResourceChanged = true;
    }

    private void RollOver()
    {
        adsController.ResetNewDay();
        dailyQuestManager.Init(force: true);
        eventQuestManager.Init(force: true);
        SetFreeSpinInNewDay();
        userData.watchedVideoCount = 0;
        userData.RemainTimeOfPlayEndless = 1;
        RefreshEndlessWaveReward();
        ResetTimeChallengeForLogger();
        ResetFreeBoxTime();
        if (ServerConfigManager.instance.isMonkeyEventValid)
        {
            LazyEventController.MonkeyEventResetDaily();
        }
    }
}
