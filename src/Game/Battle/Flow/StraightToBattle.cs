using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// For whoever works on battles: goes the player's way through the first loading to the map, without waiting for anybody, and
/// starts one battle. It sets the campaign to that battle's mission, so it belongs in a run that has no data folder.
/// </summary>
public sealed class StraightToBattle : Component
{
    private int battle;
    private bool playsItself;

    /// <summary>In place of <see cref="InitGame.Begin"/>. A battle that plays itself also answers the loading screen.</summary>
    public static void Begin(int battle, bool playsItself = false)
    {
        if (Run.Current.Settings.DataFolder != null)
        {
            throw new InvalidOperationException("A battle started directly must not be played on a saved profile.");
        }

        InitGame.Begin();
        new SceneObject(nameof(StraightToBattle)) { SurvivesScenes = true }.Add<StraightToBattle>(made =>
        {
            made.battle = battle;
            made.playsItself = playsItself;
        });
    }

    protected override void Started() => StartRoutine(Enter());

    private IEnumerator<Wait> Enter()
    {
        while (VSystem.instance is not { gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME } || IsDownloading())
        {
            yield return Wait.Frame;
        }

        VSystem game = VSystem.instance;
        RegionMissionConfig? mission = ConfigManager.instance.configRegionMission.records.Find(row => row.BattleId == battle);
        if (mission != null)
        {
            game.userData.regionStoreDatas = ProgressUpTo(mission);
        }

        Find.Named("Logos(Clone)")?.Destroy();
        game.isGameLogoShowing = false;
        game.SuperMenuPlay();
        while (game.gameCurState != GameState.GAME_STATE_MAP || !TransitionManager.instance!.IsIdle)
        {
            yield return Wait.Frame;
        }

        game.autoPlay.isAutoPlayBattle = game.autoPlay.isAutoProcessMission = playsItself;
        if (mission == null)
        {
            game.EnterRegionBattle(battle);
        }
        else
        {
            Launch(game, mission);
        }

        Object.Destroy();
    }

    /// <summary>The regions before the mission's are done, and the mission is the next of its kind.</summary>
    private static List<RegionStoreData> ProgressUpTo(RegionMissionConfig mission)
    {
        int Next(RegionMissionType kind) => mission.Kind == kind ? mission.MissionId : 1;
        return
        [
            .. Enumerable.Range(1, mission.RegionId - 1).Select(region => new RegionStoreData(region) { done = true }),
            new(
                mission.RegionId,
                false,
                Next(RegionMissionType.Main),
                Next(RegionMissionType.Special),
                Next(RegionMissionType.Farm)
            ),
        ];
    }

    private static void Launch(VSystem game, RegionMissionConfig mission)
    {
        if (mission.Kind == RegionMissionType.Trial)
        {
            int gunType = mission.GunRequired == "Trial_Shotgun" ? 2 : 1;
            game.guntrainManager.CreateRegionDailyMission(
                ConfigManager
                    .instance.configItem.records.Where(gun => gun.gunType == gunType)
                    .MinBy(gun => Math.Abs(gun.levelUnlock - mission.RegionId - 1))!
                    .idItem
            );
        }

        game.regionManager.StartMission(mission.MissionId, mission.Kind);
    }

    /// <summary>Fetches the bundles of the battle's region, if there is a content host that has them.</summary>
    private bool IsDownloading()
    {
        int region = ConfigManager.instance.configRegionMission.records.Find(row => row.BattleId == battle)?.RegionId ?? 1;
        if (region == 1 || !Web.IsReachable || DownloadManager.IsInitFailed)
        {
            return false;
        }

        if (DownloadManager.Existing is not { ConfigLoaded: true } manager)
        {
            return true;
        }

        string[] files = Array.FindAll(RegionBundles.Files(region), manager.IsListed);
        Array.ForEach(Array.FindAll(files, file => !manager.IsUrlRequested(file)), file => manager.StartDownload(file));
        return Array.Exists(files, manager.IsDownloadBundle);
    }
}
