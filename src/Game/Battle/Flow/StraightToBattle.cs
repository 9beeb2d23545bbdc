using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// For whoever works on battles: goes the player's way through the first loading to the map, without waiting for anybody, and
/// starts one battle. It sets the campaign to that battle's mission, so it belongs in a run that has no data folder.
/// </summary>
public sealed class StraightToBattle : Component
{
    /// <summary>In place of a battle's id.</summary>
    public const int Endless = 0;

    private int battle;
    private bool playsItself;
    private Func<List<PvPBot>>? opponents;

    public static bool Exists(int battle) =>
        battle == Endless
        || ConfigManager.instance.configRegionMission.records.Exists(row => row.BattleId == battle)
        || ConfigManager.instance.configBattlePvP.records.Exists(row => row.battleInfoID == battle);

    /// <summary>In place of <see cref="InitGame.Begin"/>. A battle that plays itself also answers the loading screen.</summary>
    /// <param name="opponents">Of a battle between players, in place of those that the season's rules would make.</param>
    public static void Begin(int battle, bool playsItself = false, Func<List<PvPBot>>? opponents = null)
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
            made.opponents = opponents;
        });
    }

    protected override void Started() => StartRoutine(Enter());

    /// <summary>
    /// Whoever presses something on the start menu or the map would start another battle, and a popup of the map would go on over this
    /// one. After all that may free the controls in this frame.
    /// </summary>
    protected override void LateStep()
    {
        if (GuiManager.IsInstanceValid())
        {
            GuiManager.instance.lockAllControl = true;
        }
    }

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
        if (ConfigManager.instance.configBattlePvP.GetConfigByID(battle) != null)
        {
            LaunchDuel(game);
        }
        else if (battle == Endless)
        {
            game.missiontype = MissionType.Endless;
            GuiManager.instance.bigMap.startBattleNotification.ShowMe();
        }
        else
        {
            Launch(game, mission!);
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
        else
        {
            Arm(game, ConfigManager.instance.configBattleRegion(mission.Kind).GetConfigByID(mission.BattleId)!);
        }

        game.regionManager.StartMission(mission.MissionId, mission.Kind);
    }

    /// <summary>With the gun that players have by then, and as many of its cheapest parts.</summary>
    public static void Arm(VSystem game, BattleConfig battle)
    {
        game.UnlockGunByEvent(battle.suggestGun);
        InfoGun gun = game.userData.guns[battle.suggestGun];
        for (int i = 0; i < battle.suggestGunLevel; i++)
        {
            GunPartType next = Enumerable
                .Range(0, (int)GunPartType.Total)
                .Select(part => (GunPartType)part)
                .MinBy(part => VSystem.NextPart(gun, part)?.cash ?? int.MaxValue);
            int[] levels = gun.part_levels;
            levels[(int)next]++;
            gun.part_levels = levels;
        }

        game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, battle.suggestGun);
    }

    /// <summary>With the gear and the guns that every player has.</summary>
    private void LaunchDuel(VSystem game)
    {
        GearManager.Instance.InitFirstGearForUser();
        ConfigWeapon guns = ConfigManager.instance.configItem;
        game.userData.equipedPVPItems = new()
        {
            [PVPInfo.ShotgunSlot] = guns.GetConfigByName("M3S90")!.idItem,
            [PVPInfo.RifleSlot] = guns.GetConfigByName("MP5")!.idItem,
        };
        if (opponents == null)
        {
            game.pvpManager.GenerateBots4Battle();
        }
        else
        {
            game.pvpManager.listBots = opponents();
        }

        game.regionManager.StartMission(battle, RegionMissionType.PvP);
    }

    /// <summary>Fetches the bundles of the battle's region, if there is a content host that has them.</summary>
    private bool IsDownloading()
    {
        string[] needed = Files();
        if (needed.Length == 0 || !Web.IsReachable || DownloadManager.IsInitFailed)
        {
            return false;
        }

        if (DownloadManager.Existing is not { ConfigLoaded: true } manager)
        {
            return true;
        }

        string[] files = Array.FindAll(needed, manager.IsListed);
        Array.ForEach(Array.FindAll(files, file => !manager.IsUrlRequested(file)), file => manager.StartDownload(file));
        return Array.Exists(files, manager.IsDownloadBundle);
    }

    /// <summary>Those of the battle's region, of the endless battle's place, or of players' fights and theirs.</summary>
    private string[] Files()
    {
        if (battle == Endless)
        {
            return [BundleUtil.FileOf(MissionDownload.EndlessScene)];
        }

        ConfigManager tables = ConfigManager.instance;
        if (tables.configBattlePvP.GetConfigByID(battle) is not { } duel)
        {
            return RegionBundles.Files(tables.configRegionMission.records.Find(row => row.BattleId == battle)?.RegionId ?? 1);
        }

        bool isHarbour = tables.configPosition.GetConfigByID(duel.idPosition)?.idScene == (int)SceneID.Harbour;
        return
        [
            NetworkInfos.CDN_FILE_PVP_BUNDLE,
            isHarbour ? NetworkInfos.CDN_SCENE_PVP_BUNDLE : BundleUtil.FileOf("EVR_ChinaTown"),
        ];
    }
}
