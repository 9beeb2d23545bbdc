/*
 * Pays the player for a rewarded video once it has earned its reward. AdsController counts the
 * view and then calls OnRewardedVideoAdsCompleted, which looks the place up in a table and runs
 * its payout. Some payouts go straight to the game state, others through a screen that may no
 * longer exist, in which case that step does nothing. Several also advance the FreeGold daily
 * quest.
 */
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Login;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>What a watched video pays, by the place that offered it.</summary>
public static class AdsCallbacks
{
    /// <summary>
    /// A new place that offers a video needs an entry here, or its view is counted and nothing is
    /// paid. Places may share a handler, as the four spins do; the handler is not told which of
    /// them was used.
    /// </summary>
    private static readonly Dictionary<SEGMENT_ID, Action> payouts = new()
    {
        [SEGMENT_ID.FREE_AID] = OnFreeAIDsRewarded,
        [SEGMENT_ID.FREE_GRENADE] = OnFreeGrenadesRewarded,
        [SEGMENT_ID.WORLDMAP] = OnWorldMapRewarded,
        [SEGMENT_ID.LOGIN_REWARD] = () => GuiManager.instance.Existing<DailyBonusGui>()?.GiveAdsRewards(),
        [SEGMENT_ID.MAIN_AP] = OnMainAPRewarded,
        [SEGMENT_ID.WOPS_AP] = () => RefillSeason(SellingAPType.WORLDOPS),
        [SEGMENT_ID.PVP_AP] = () => RefillSeason(SellingAPType.PVP),
        [SEGMENT_ID.FREE_GOLD] = OnFreeGoldRewarded,
        [SEGMENT_ID.WIN_GAME] = OnWinGameRewarded,
        [SEGMENT_ID.DOUBLE_CASH_PVP] = () => Gui.Existing<PVPResultUI>()?.DoubleReward(),
        [SEGMENT_ID.SKIP_UPGRADE_GUN_TIME] = OnUpgradeGunRewarded,
        [SEGMENT_ID.LOOT_BOX] = OnLootboxRewarded,
        [SEGMENT_ID.BATTLE_CHEST] = OnLootboxRewarded,
        [SEGMENT_ID.BOX_REDUCE_TIME] = OnBoxReduceTimeRewarded,
        [SEGMENT_ID.REVIVE] = OnRespawnRewarded,
        [SEGMENT_ID.SPIN] = OnSpinRewarded,
        [SEGMENT_ID.SPIN_1] = OnSpinRewarded,
        [SEGMENT_ID.SPIN_2] = OnSpinRewarded,
        [SEGMENT_ID.SPIN_3] = OnSpinRewarded,
    };

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    public static void OnRewardedVideoAdsCompleted(SEGMENT_ID segId)
    {
        // A place without a payout is only logged, so the caller carries on as usual.
        if (payouts.TryGetValue(segId, out Action? pay))
        {
            pay();
        }
        else
        {
            CDebug.LogError($"Please handle Segment {segId}");
        }
    }

    /// <summary>
    /// Despite the quest's name it also counts videos for kits, grenades, chests and energy.
    /// Payouts for a won battle, a revive, a gun upgrade or a spin do not call it.
    /// </summary>
    private static void CountFreeGold() => Game.dailyQuestManager.Counter(DailyQuestType.FreeGold);

    private static void OnFreeAIDsRewarded()
    {
        // The kit is granted through the game and does not depend on the dialog, which is
        // dismissed only if it exists.
        Game.UpdateAidKit(TradeFeature.Ads, 1);
        CountFreeGold();
        Gui.Existing<DialogNotEnough>()?.BtnCancel();
    }

    private static void OnFreeGrenadesRewarded()
    {
        Game.UpdateGrenades(TradeFeature.Ads, 1);
        CountFreeGold();
        Gui.Existing<DialogNotEnough>()?.BtnCancel();
    }

    private static void OnWorldMapRewarded()
    {
        // The same gift as FREE_GOLD, with the daily quest counted on top.
        OnFreeGoldRewarded();
        CountFreeGold();
    }

    private static void OnLootboxRewarded()
    {
        // Serves both LOOT_BOX and BATTLE_CHEST without passing on the place, so ChestSales has to
        // know by itself which chest the video was for.
        ChestSales.OnVideoWatched();
        CountFreeGold();
    }

    private static void OnBoxReduceTimeRewarded()
    {
        Gui.Existing<BattleChestUnlock>()?.OnVideoWatched();
        CountFreeGold();
    }

    private static void OnMainAPRewarded()
    {
        Game.IncreaseAP(SellingAPBox.ADS_AP_BONUS_MAIN);
        CountFreeGold();
    }

    /// <summary>A season's energy is its server's, which is asked for a video's worth.</summary>
    private static void RefillSeason(SellingAPType season)
    {
        // A season without an entry in SeasonEnergy gets no refill, though the quest is counted
        // all the same.
        Game.SeasonEnergy.GetValueOrDefault(season)?.IncreaseAP(isFull: false, 0);
        CountFreeGold();
    }

    private static void OnFreeGoldRewarded() => Gui.guiWatchVideo.GiveGift();

    private static void OnWinGameRewarded()
    {
        // The bonus is paid through the game first and needs no result screen; the doubling
        // happens only when there is a control for the result.
        Game.PayVideoBonus();
        Gui.uiResultControl.GetControlResult()?.DoubleReward();
    }

    private static void OnUpgradeGunRewarded() => Gui.controlShop.ctrItemUpgrade.UpgradeDoneByVideo();

    /// <summary>Whether the depot's video opened.</summary>
    public static void OnSupplyDepotOpened(bool isSuccess) => Gui.Existing<ControlTimingGift>()?.OnAdsOpenHandle(isSuccess);

    private static void OnSpinRewarded()
    {
        // Runs when the video has been watched, whereas OnSupplyDepotOpened reports whether it
        // opened at all. The quest is counted even if the depot screen is gone.
        Gui.Existing<ControlTimingGift>()?.SetVideoSpin();
        Game.questManager.Counter(QuestType.VideoInCasino);
    }

    private static void OnRespawnRewarded()
    {
        // Set before the respawn, so that it already holds while ReSpawn runs.
        Game.isReviveByAds = true;
        Gui.Existing<ReviveUI>()?.ReSpawn(isUseGrenades: true, isFree: true);
    }
}
