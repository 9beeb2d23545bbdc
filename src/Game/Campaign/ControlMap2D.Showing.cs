/*
 * Does the work that is due whenever the map is shown. Show opens the screen, clears
 * isFirstTimeWorldMap and passes its former value to Shown. The first showing runs the one-time
 * start and counts the run, later ones check the sales; both then go on to offers, points, the
 * recommendation and the prefetching.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>What arriving at the map sets going.</summary>
public sealed partial class ControlMap2D
{
    /// <summary>
    /// A method of its own because it is scheduled and cancelled by name.
    /// </summary>
    private void TutorialShowDelay() => TutorialManager.instance.ReportBigMapShown();

    private void Shown(bool firstInRun)
    {
        VSystem game = VSystem.instance;
        game.CheckNewDayLocal();
        CheckDailyPack();
        game.guntrainManager.ReStoreUsedSkin();
        CheckStarterPromo();
        Offers.DepotPrizes.PayRest();
        if (firstInRun)
        {
            CallDailyBonusOpenDialog();
            game.CheckNotificatioRecallReward();
            game.isReadyToHandleChallengeMode = true;
            game.CallDoneToLoadGameData();
            game.CheckChangeToNewTrialRule();
            game.CallGunUpgradesArrived();
            if (game.CM_IsActive())
            {
                AddDefaultIconOnMap(ChallengeIcon);
                game.CreateMissingChallengeMission();
            }

            game.adsController.FetchInterstitialAd();
            Services.CrossPromotionController.OnReceiveReward();
            game.crosspromotionController.CheckToReceiveQuest();
            CountRun(game);
        }
        else
        {
            CheckSales();
        }

        game.lastplayinglocaltime = GameDay.Now.Ticks;
        HideFirstPurchasePackBtn();
        if (!game.IsStoryPlaying)
        {
            game.guntrainManager.CheckCreateMissionByTime();
        }

        CheckStarterPackOffer();
        RegionMap.CheckGunTrialSaleOff(DISPLAY_TYPE.WORLDMAP);
        Arsenal.LootBoxManager.QueueUnseenOpening();
        // Comes after the gun trial missions have been checked, since the trial's point depends on
        // the profile's MissionTrialId.
        RefreshPoints();
        ShowRecommend();
        game.CallInventoryBoostItemChange();
        BattlePassEvent.CheckOwnPass();
        // Drops a call still pending from an earlier arrival, so that two quick arrivals report
        // once.
        CancelCalls(nameof(TutorialShowDelay));
        CallLater(nameof(TutorialShowDelay), 1f);
        Backdrops.Prefetch(Backdrops.Region(game.regionManager.curActiveRegion, isLocked: false));
        BattlePrefetch.ForNextMission();
    }

    /// <summary>Runs that begin within a day of the one before are counted on; a longer pause begins anew.</summary>
    private static void CountRun(VSystem game)
    {
        // Must be read before Begin restarts the time below. A run 20 hours after the previous one
        // raises the count from 3 to 4; after 30 hours it returns to 0.
        bool sameDay = !Countdown.Since(ref game.timeToPlayingGameRecordOnceAtBeginning, TimeSpan.FromDays(1)).IsOver;
        game.sessionPlayingGamePerDay = sameDay ? game.sessionPlayingGamePerDay + 1 : 0;
        game.timeToPlayingGameRecordOnceAtBeginning = Countdown.Begin();
    }
}
