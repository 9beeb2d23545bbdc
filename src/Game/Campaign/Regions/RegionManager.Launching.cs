using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Regions;

/// <summary>Off to a battle.</summary>
public sealed partial class RegionManager
{
    private const float ScreensCloseAfter = 3f;

    /// <summary>A mission begins: screens that must not stay open behind the battle close.</summary>
    public event Action? MissionStarts;

    /// <summary>The mission that was begun last, until it is won: whoever comes back without a victory finds it again.</summary>
    public (int Mission, RegionMissionType Kind, int Region)? MissionToRetry { get; set; }

    /// <param name="missionid">The mission's number; the battle's own for battles of seasons and against players.</param>
    public void StartMission(int missionid, RegionMissionType type)
    {
        if (!StartBattleNotification.CanLaunch)
        {
            return;
        }

        VSystem game = VSystem.instance;
        MissionStarts?.Invoke();
        GuiManager.instance.HideAllWithDelay(ScreensCloseAfter);
        curRegion.curMissionType = curRegion.curMissionTypeManual4Log = last_battle_type = type;
        curRegion.curMissionId = last_battle_id = missionid;
        MissionToRetry = game.SeasonOf(type) == null ? (missionid, type, curRegion.RegionId) : null;
        game.SeasonOf(type)?.NeedToOpen = true;
        game.EnterRegionBattle(
            type is RegionMissionType.WorldOps or RegionMissionType.PvP ? missionid : curRegion.GetBattleId(missionid, type)
        );

        StartBattleNotification.CountLoadout();
        game.userData.isPlayedSpecOps1 = type == RegionMissionType.Special;
        game.userData.isPlayedMainMission5 |= type == RegionMissionType.Main && missionid >= 5;
        Ui.GuiManager.instance.guiWatchVideo.SetBattle();
        game.adsController.ShowInterstitialAds(INTERSTITIAL_SEGMENT.START_MISSION);
    }

    private void Join()
    {
        if (LoadingManager.IsInstanceValid())
        {
            LoadingManager.instance.LoadingSceneEnd += ClearMission;
        }
    }

    /// <summary>A battle that was left must not lend its kind to whatever is fought next.</summary>
    private void ClearMission()
    {
        if (VSystem.instance.curSceneID == SceneID.Map)
        {
            curRegion.curMissionType = RegionMissionType.Main;
        }
    }
}
