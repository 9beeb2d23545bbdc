/*
 * Restarts the endless mode's bonuses and works out when they restart next, beside thin access to
 * profile fields and some scene and camera helpers. UnlockEndlessMission leads into
 * RefreshEndlessWaveReward, which clears the wave progress and, if the server's time is known, has
 * UpdateRealTimeToRefreshRewardsEndless store the next date. The simple properties pass straight
 * through to userData and, unlike the level and experience setters, raise no event and leave
 * isGameResourceChanged alone.
 */
using SableFen.Engine;
using SableFen.Game.Net;

namespace SableFen.Game.Core;

/// <summary>The endless mode's weekly rewards, how a battle ended, and small questions about the player and his device.</summary>
public sealed partial class VSystem
{
    /// <summary>The battle is won. Only <see cref="Battle.Flow.Gameplay"/> says so.</summary>
    public bool isWin;

    public bool isHoldPauseButton;

    /// <summary>The cameras that show guns in menus.</summary>
    public List<SceneObject> listCamera3D = [];

    public int levelQuestMission
    {
        get => userData.levelQuestMission;
        set => userData.levelQuestMission = value;
    }

    public int langUseByCountry
    {
        get => userData.langUse;
        set => userData.langUse = value;
    }

    public bool isReceiveGoldLiked
    {
        get => userData.isReceiveGoldLiked;
        set => userData.isReceiveGoldLiked = value;
    }

    public bool isFirstInvited
    {
        get => userData.isFirstInvited;
        set => userData.isFirstInvited = value;
    }

    public bool isReceiveGoldInvited
    {
        get => userData.isReceiveGoldInvited;
        set => userData.isReceiveGoldInvited = value;
    }

    public int numPeopleInvited
    {
        get => userData.numPeopleInvited;
        set => userData.numPeopleInvited = value;
    }

    public int dayGetFreeFB
    {
        get => userData.dayGetFreeFB;
        set => userData.dayGetFreeFB = value;
    }

    public int dayFirstGetGift
    {
        get => userData.dayFirstGetGift;
        set => userData.dayFirstGetGift = value;
    }

    public int countLastDayGift
    {
        get => userData.countLastDayGift;
        set => userData.countLastDayGift = value;
    }

    public int moneyGameRewardLimit
    {
        get => userData.moneyGameRewardLimit;
        set => userData.moneyGameRewardLimit = value;
    }

    /// <summary>
    /// The difference of two stored day numbers, so 20 and 17 give 3. It moves only when one of the
    /// two is written, not with the clock.
    /// </summary>
    public int PlayedDay => countLastDayGift - dayFirstGetGift;

    /// <summary>Whole days since the first start.</summary>
    public int InstallDay =>
        userData.firstStartTime < 1 ? 0 : Countdown.Since(ref userData.firstStartTime, TimeSpan.Zero).Passed.Days;

    public bool IsPlayLongRangeMap() => curSceneID is SceneID.Slum or SceneID.RailRoad;

    public bool IsChinaTownMap() => curSceneID is SceneID.ChinaTown or SceneID.ChinaTownView_2;

    public void SetActiveCameraGun3D(bool isActive)
    {
        // The list can still hold cameras whose scene object is gone; they are dropped first so
        // that Active is set only on existing ones.
        listCamera3D.RemoveAll(camera => !camera.Exists());
        listCamera3D.ForEach(camera => camera.Active = isActive);
    }

    public void UnlockEndlessMission()
    {
        // This sets the remaining plays rather than adding to them, so 3 left would also become 1.
        userData.RemainTimeOfPlayEndless = 1;
        RefreshEndlessWaveReward();
    }

    /// <summary>The endless mode's bonuses can be won again, and the next such day is set once the server's time is known.</summary>
    public void RefreshEndlessWaveReward()
    {
        userData.CurrentBonusEndlessWave = 0;
        userData.CurrentBoxBonusEndlessWave = 0;
        // In cheat mode a second end time, counted in hours, is set here whether or not the
        // server's time is known.
        if (isUseCheat)
        {
            userData.TimeRefreshRewardEndless = Countdown.EndAfter(
                TimeSpan.FromHours(VDefine.NUM_OF_HOURS_REFRESH_ENDLESS_REWARD_FOR_CHEAT)
            );
        }

        // Cleared first, so that no earlier date stays behind when the server's time is unknown; 0
        // then stands for a date not set yet.
        userData.TimeServerRefreshRewardEndless = 0;
        if (ServerConfigManager.instance.HaveServerTime)
        {
            UpdateRealTimeToRefreshRewardsEndless(GameDay.Now, applyWithCheat: true);
        }
    }

    /// <summary>
    /// The short wait in hours needs both isUseCheat and applyWithCheat; otherwise the wait is in
    /// days. The date is counted from realDateTime, not from the previous refresh date, and is kept
    /// as ticks.
    /// </summary>
    public void UpdateRealTimeToRefreshRewardsEndless(DateTime realDateTime, bool applyWithCheat) =>
        userData.TimeServerRefreshRewardEndless = (
            isUseCheat && applyWithCheat
                ? realDateTime.AddHours(VDefine.NUM_OF_HOURS_REFRESH_ENDLESS_REWARD_FOR_CHEAT)
                : realDateTime.AddDays(VDefine.NUM_OF_DAYS_REFRESH_ENDLESS_REWARD)
        ).Ticks;
}
