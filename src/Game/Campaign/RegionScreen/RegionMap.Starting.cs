using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Off to the chosen mission, for its energy.</summary>
public sealed partial class RegionMap
{
    private const int SecondsToNextTrial = 86400;

    private int energyPaid;

    /// <summary>A battle is on its way: nothing here may start another one.</summary>
    private static bool HasStarted => VSystem.instance.gameNextState != GameState.GAME_STATE_MAP;

    /// <summary>The start button. A start may wait for energy, a better gun or a briefing.</summary>
    /// <param name="withAnyGun">The player has been warned that the gun is not all the mission asks for.</param>
    public void StartMission(bool withAnyGun = false)
    {
        StopSliding();
        if (HasStarted)
        {
            return;
        }

        if (contentPVPInfo is { Object.Active: true })
        {
            GuiManager.instance.pvpUI.Show(Seasons.Pvp.PvPUI.PvPTabIndex.Total);
            GuiManager.instance.pvpUI.OnPlay();
        }
        else if (!VSystem.instance.IsAPEnough(Current.GetMissionEnergy(GetCurMissionId(), GetCurMissionType())))
        {
            GuiManager.instance.sellingAPBox.Show();
        }
        else if (!withAnyGun && !CheckRequirementForStartBattle())
        {
            battleRequireWarning.Show();
        }
        else if (
            GetCurMissionType() == RegionMissionType.Special
            && GetCurMissionId() == Current.GetCurPassedMission(RegionMissionType.Special)
        )
        {
            GuiManager.instance.specOpsIntro.ShowIntroSpecOps(curRegionId, GetCurMissionId());
        }
        else if (GetCurMissionType() == RegionMissionType.Trial)
        {
            GuiManager.instance.dailyMissionIntro.Show(curRegionId);
        }
        else
        {
            StartMissionOk();
        }
    }

    public void ShowRequireWarning()
    {
        StopSliding(); // It speaks of the mission on display, and can start it.
        battleRequireWarning.Show();
    }

    /// <summary>Starts it whatever the equipped gun is, as soon as that gun's assets are here.</summary>
    public void StartMissionOk(bool needToPushNotificationDailyMission = true)
    {
        if (HasStarted)
        {
            return;
        }

        VSystem game = VSystem.instance;
        game.isStartBattleWithWarning = !CheckRequirementForStartBattle();
        game.timeStartBattle = Clock.Time;
        game.isReviveByAds = game.isEndBattleRewardClick = false;
        bool isTrial = GetCurMissionType() == RegionMissionType.Trial;
        if (isTrial && needToPushNotificationDailyMission)
        {
            game.notificationManager.PushNotificationDailyMission(SecondsToNextTrial);
        }

        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByID(
            isTrial ? game.guntrainManager.GetCurTrialGunId() : EquippedGun
        );
        if (gun == null || BundleUtil.gunAnimDataCache.ContainsKey(gun.animName))
        {
            Launch();
        }
        else if (BundleUtil.HoldGunModel(gun))
        {
            StartMissionOk(needToPushNotificationDailyMission: false);
        }
        else
        {
            DownloadGun(gun);
        }

        game.IncreasePlayingBattleCounter();
    }

    private void Launch()
    {
        int mission = GetCurMissionId();
        RegionMissionType type = GetCurMissionType();
        int energy = Current.GetMissionEnergy(mission, type);
        if (!VSystem.instance.DecreaseAP(energy))
        {
            return;
        }

        energyPaid = energy;
        if (Campaign.is_new_mission(mission, type))
        {
            ResetCurMisionIndex(curRegionId, type);
        }

        Campaign.StartMission(mission, type);

        // Farm missions repeat, so they are logged by how many were played.
        int id = type == RegionMissionType.Farm ? Current.GetCurPassedMission(type) : mission;
        TrackingManager.LogStartMission($"{type}", id, mission, LogDashboard.ALL);
    }

    /// <summary>The battle has no place to be fought at. The player is brought back here.</summary>
    private void RefundEnergy()
    {
        if (energyPaid > 0)
        {
            VSystem.instance.IncreaseAP(energyPaid);
            energyPaid = 0;
            GuiManager.instance.autoShowQ = true;
        }
    }

    /// <summary>The battle is being loaded: what it cost is spent for good.</summary>
    private void KeepEnergy() => energyPaid = 0;
}
