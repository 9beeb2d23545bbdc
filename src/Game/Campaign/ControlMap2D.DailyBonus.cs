using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>When the login calendar is queued.</summary>
public sealed partial class ControlMap2D
{
    private const int MissionsBeforeFirstReward = 4;

    /// <summary>The calendar has offered today's gift in this run.</summary>
    public bool showedDailyRewards { get; set; }

    /// <summary>The region screen gave way to the player's first gift, and opens after it.</summary>
    public bool firstTimeDailyRewardRegion { get; private set; }

    public bool CanShowDailyRewards() => Game.isNetworkAvailable && Game.DailyClock != null;

    public void CallDailyBonusOpenDialog()
    {
        if (CanShowDailyRewards() && !showedDailyRewards)
        {
            QueueCalendar();
        }
        else
        {
            ContinueAfterDailyReward();
        }
    }

    public void CheckShowingDailyRewardAuto()
    {
        if (!Game.IsStoryPlaying && !showedDailyRewards && Object.ActiveInScene)
        {
            StartRoutine(VUtil.Delay(1f, CallDailyBonusOpenDialog));
        }
    }

    /// <summary>The player asks for it, so it opens at once: the queue is for what comes by itself, and waits for stories.</summary>
    public void CallDailyRewardViewOnlyOpenDialog()
    {
        if (CanShowDailyRewards())
        {
            OpenCalendar(isAskedFor: true);
        }
        else
        {
            VSystem.Tell(Say("You must be online to get valuable Daily Rewards"));
        }
    }

    /// <summary>After a battle: the region screen, but once in a player's life the calendar first.</summary>
    public void ReturnFromBattle()
    {
        PopupController.Instance.SparesPlayer =
            Game.regionManager.last_battle_type is RegionMissionType.Main or RegionMissionType.Special;
        bool isFirstReward =
            Game.regionManager.curActiveRegion == 1
            && Game.userData.regionStoreDatas.Any(saved => saved is { region: 1, curmainmisson: >= MissionsBeforeFirstReward })
            && CanShowDailyRewards()
            && !showedDailyRewards
            && !Game.userData.firstTimeDailyReward
            && !Game.IsStoryPlaying
            && !TutorialManager.instance.isTutorialStepActive; // A story in progress goes on at the region screen.
        if (isFirstReward)
        {
            Game.userData.firstTimeDailyReward = firstTimeDailyRewardRegion = true;
            CheckShowingDailyRewardAuto();
        }
        else
        {
            EnterRegion();
        }
    }

    public void ContinueAfterDailyReward()
    {
        if (firstTimeDailyRewardRegion)
        {
            firstTimeDailyRewardRegion = false;
            EnterRegion();
        }
    }

    private static void OpenCalendar(bool isAskedFor) =>
        GuiManager.instance.Show(GuiManager.instance.dailyBonusGuiController, isAskedFor);

    private static void QueueCalendar()
    {
        if (!PopupController.Instance.HavePopup(DISPLAY_TYPE.WORLDMAP, POPUP_NAME.DAILYREWARD))
        {
            PopupController.Instance.Push(
                _ => OpenCalendar(isAskedFor: false),
                POPUP_NAME.DAILYREWARD,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.WORLDMAP
            );
        }
    }

    /// <summary>A day begins whatever page lies over the map. Its gift waits until none does.</summary>
    private void CheckNewDay()
    {
        int last = Game.countLastDayGift;
        Game.CheckNewDay();
        if (Game.countLastDayGift != last)
        {
            showedDailyRewards = false;
            CallDailyBonusOpenDialog();
        }
    }

    /// <summary>The map does not wait for the server, so the date may come after its first showing.</summary>
    private void ServerTimeApplied()
    {
        everySecond = default; // A new day begins in the next frame, when all that the server has said is known.
        if (!Game.isFirstTimeWorldMap)
        {
            CallDailyBonusOpenDialog();
            CheckDailyPack();
        }
    }
}
