using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Battle.Flow;

/// <summary>Begins the game in one battle, past the logos, the menu and the map: for whoever works on battles.</summary>
public sealed class StraightToBattle : Component
{
    private int battle;
    private bool playsItself;

    /// <summary>In place of <see cref="InitGame.Begin"/>. A battle that plays itself also answers the loading screen.</summary>
    public static void Begin(int battle, bool playsItself = false)
    {
        InitGame.Begin();
        new SceneObject(nameof(StraightToBattle)) { SurvivesScenes = true }.Add<StraightToBattle>(made =>
        {
            made.battle = battle;
            made.playsItself = playsItself;
        });
    }

    protected override void Step()
    {
        if (VSystem.instance is not { gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME } system || IsDownloading())
        {
            return;
        }

        Find.Named("Logos(Clone)")?.Destroy();
        system.isGameLogoShowing = false;
        system.isClickPlay = true;
        system.EnterGameTrigger();
        system.CallEnterGameTrigger();
        system.autoPlay.isAutoPlayBattle = system.autoPlay.isAutoProcessMission = playsItself;
        system.EnterRegionBattle(battle);
        Object.Destroy();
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
