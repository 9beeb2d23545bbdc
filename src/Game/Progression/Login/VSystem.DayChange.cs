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

    /// <summary>The server's day number, as days are saved; developers turn their own clock instead.</summary>
    public int BonusDay =>
        isUseCheat ? VUtil.GetNumberOfDayFromMilestone()
        : DailyClock is { dayGetRealTime: > 0 and var day } ? day + (IsLastDayOn(day) ? 0 : GameClock.History.DaysInDoubt)
        : UnknownDay;

    /// <summary>Days on which the player came, this one included.</summary>
    public int CalendarDay => Math.Abs(countLastDayGift - dayFirstGetGift + 1);

    /// <summary>The day has begun, and its gift is not taken yet. It outlasts a crash.</summary>
    public bool IsGiftWaiting => userData.DayOfWaitingGift != 0 && userData.DayOfWaitingGift == countLastDayGift;

    /// <summary>The date has changed, and the day begins as soon as the map can show the calendar.</summary>
    public bool IsNewDayWaiting => countLastDayGift != 0 && BonusDay > countLastDayGift;

    /// <summary>Begins a new day if the date says so. Missed days move the calendar's start, so none of its gifts is skipped.</summary>
    public void CheckNewDay()
    {
        int today = BonusDay;
        if (today == UnknownDay)
        {
            return;
        }

        LeaveFuture(today);
        FollowDate(today);
        if (today == countLastDayGift)
        {
            return;
        }

        if (countLastDayGift == 0)
        {
            dayFirstGetGift = countLastDayGift = today;
        }
        else if (DayRecord.IsAnythingTaken(this))
        {
            DayRecord.Keep(this);
            userData.FormerDay = GameDay.Saved.Date.AddDays(countLastDayGift - today).Ticks;
        }

        userData.ReturnedDay = 0;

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

    /// <summary>The last day began under today's date, and none since: the clock has only looked into the future.</summary>
    private bool IsLastDayOn(int day) => day == countLastDayGift && GameClock.History.Since.Date == GameClock.Now.Date;

    /// <summary>The last day came while the clock was ahead: it is today, and the calendar goes on from there.</summary>
    private void LeaveFuture(int today)
    {
        ClockHistory history = GameClock.History;
        int latest = history.IsMending ? today - (GameClock.Now.Date - history.Since.Date).Days : today;
        if (countLastDayGift <= latest)
        {
            return;
        }

        int ahead = Math.Max(countLastDayGift - today, history.Days);
        userData.DayOfWaitingGift -= IsGiftWaiting ? ahead : 0;
        countLastDayGift -= ahead;
        dayFirstGetGift -= ahead;
        dayGetFreeFB -= dayGetFreeFB > latest ? ahead : 0;
        userData.DailyBattlePassQuestDay -= userData.DailyBattlePassQuestDay > latest ? ahead : 0;
        int login = Preferences.GetInt(BattlePassEvent.LoginDayKey);
        if (login > latest)
        {
            Preferences.SetInt(BattlePassEvent.LoginDayKey, login - ahead);
        }

        isGameResourceChanged = true;
    }

    /// <summary>Whether the present day's gift is still to be taken. Its place in the calendar depends on that.</summary>
    internal void SetGiftWaiting(bool isWaiting)
    {
        if (isWaiting != IsGiftWaiting)
        {
            userData.DayOfWaitingGift = isWaiting ? countLastDayGift : 0;
            dayFirstGetGift += isWaiting ? -1 : 1;
        }
    }

    /// <summary>The day goes by its date. One that comes again was not over, and what was taken then stays taken.</summary>
    private void FollowDate(int today)
    {
        (int sinceFormer, int sinceReturned) = (GameDay.Since(ref userData.FormerDay), GameDay.Since(ref userData.ReturnedDay));
        if (today != countLastDayGift)
        {
            return;
        }

        if (userData.ReturnedDay != 0 && sinceReturned > 0)
        {
            (userData.FormerDay, userData.ReturnedDay) = (userData.ReturnedDay, 0);
            DayRecord.GoOn(this);
            isGameResourceChanged = true;
        }
        else if (userData.FormerDay != 0 && sinceFormer == 0)
        {
            (userData.FormerDay, userData.ReturnedDay) = (0, userData.FormerDay);
            DayRecord.Return(this);
            isGameResourceChanged = true;
        }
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
