using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Net;

namespace SableFen.Pictures;

/// <summary>A battle that plays itself, for measurements: one at each place.</summary>
/// <param name="Bundle">Fetched from the content host, if the place is not packed.</param>
public sealed record Stage(string Place, MissionType Type, int Battle, string? Bundle = null)
{
    public static readonly Stage[] All =
    [
        new("City_Corner", MissionType.RegionMission, 1112),
        new("Bridge", MissionType.RegionMission, 1110),
        new("Subway_Station", MissionType.RegionMission, 2110),
        new("Slum", MissionType.RegionMission, 3110),
        new("RailRoad", MissionType.RegionMission, 4110),
        new("Hospital", MissionType.RegionMission, 5110),
        new("Biolab", MissionType.RegionMission, 5111),
        new("Harbour", MissionType.RegionMission, 6110),
        new("Prison", MissionType.RegionMission, 6109),
        new("ARMap01", MissionType.AR, 0),
        new("ChinaTown", MissionType.Sniper, 1, "EVR_ChinaTown"),
        new("ChinaTownView_2", MissionType.Sniper, 2, "EVR_ChinaTown_Cam02"),
    ];

    private static VSystem Game => VSystem.instance;

    /// <summary>Goes through the menus to the battle's first frame.</summary>
    public void Enter()
    {
        TestBundles.UseZombiePacks();
        Scenes.Load((int)SceneID.Map);
        Until(() => VSystem.instance is { isGameLogoShowing: false, gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME });
        Game.SuperMenuPlay();
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);

        if (Bundle != null)
        {
            Until(() => DownloadManager.Instance.ConfigLoaded);
            DownloadManager.Instance.StartDownload(BundleUtil.FileOf(Bundle));
            Until(() => DownloadManager.Instance.ArrivedBundles().Any(bundle => bundle.Scene(Bundle) != null));
        }

        // Places that this table does not name count as packed.
        ConfigCDNRegion downloads = ConfigManager.instance.configCDNRegion;
        downloads.Clear();
        downloads.LoadFromString(string.Join('\t', downloads.ColumnNames) + "\n99\t99\tNowhere\t0\t0");
        if (Type == MissionType.RegionMission)
        {
            // With the first gun nobody would fall, and the picture would fill with them.
            StraightToBattle.Arm(Game, ConfigManager.instance.configBattleRegion(RegionMissionType.Main).GetConfigByID(Battle)!);
        }

        Game.missiontype = Type;
        (Game.curRegionBattleId, Game.userData.CurMissionSniper) = (Battle, Battle);
        Game.autoPlay.isAutoPlayBattle = true;
        Game.gameNextState = GameState.GAME_STATE_LOADING_SENCE;
        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
    }

    /// <summary>Called each frame, so that the battle goes on.</summary>
    public static void KeepAlive()
    {
        if (Game.player is { } player)
        {
            player.curHP = player.maxHP;
        }
    }

    /// <summary>Scenes and art are loaded on other threads.</summary>
    private static void Until(Func<bool> condition)
    {
        for (int frame = 0; !condition(); frame++)
        {
            if (frame > 60_000)
            {
                throw new TimeoutException("The battle did not begin.");
            }

            Run.Current.Step(0.05f);
            Thread.Sleep(frame < 500 ? 0 : 2);
        }
    }
}
