/*
 * Plays battles of several modes to several ends and checks that queued popups stay closed until
 * the map is back. Start enters a battle, the test fills the queue once it runs, and End finishes
 * it. Each popup notes its name and the game state at the moment it opens, then frees its turn at
 * once. The list must be empty while the result shows, and later hold only entries made on the
 * map. A TestServer is connected for the whole run.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Screens;

namespace SableFen.Game.Tests.Ui;

/// <summary>Whatever waits for its turn does so until the player is back on the map, however his battle ends.</summary>
[Takes(60)]
public sealed class PopupsAfterBattleTests : IDisposable
{
    private const int LandingStage = 2002;

    private static readonly POPUP_NAME[] waiting =
    [
        POPUP_NAME.RECOMMENDGUN,
        POPUP_NAME.PROMOTIONPACK,
        POPUP_NAME.SALEOFFGUN,
        POPUP_NAME.GAMERATING,
        POPUP_NAME.WATCHVIDEOADS,
        POPUP_NAME.PERSONALREWARD,
        POPUP_NAME.MESSAGEBOX,
    ];

    private readonly Run run = new();
    private readonly TestServer server = new();
    private readonly List<(POPUP_NAME Name, GameState At)> opened = [];

    public PopupsAfterBattleTests()
    {
        // Connected before the game arrives on the map, so that the server is there from the
        // game's first steps.
        server.Connect(run);
        ScreenCase.Arrive(isBeforeMap: false);
    }

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    public void Dispose()
    {
        run.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData("mission", "won")]
    [InlineData("mission", "lost")]
    [InlineData("mission", "left")]
    [InlineData("mission", "killed")]
    [InlineData("endless", "killed")]
    [InlineData("endless", "ended")]
    [InlineData("AR", "lost")]
    [InlineData("AR", "ended")]
    [InlineData("World Ops", "won")]
    [InlineData("World Ops", "left")]
    [InlineData("World Ops", "killed")]
    [InlineData("PvP", "won")]
    public void Nothing_comes_between_a_battle_and_its_result(string mode, string end)
    {
        // One battle more than the beginner's limit. Otherwise offers would be held back for that
        // reason, and an empty list would prove nothing about them.
        Game.userData.playBatleTime = PopupController.BattlesWithoutOffers + 1;
        Start(mode);
        Until(() => LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
        // Every name is pushed for every place, so no popup can stay closed merely because its
        // place was never reached.
        foreach (DISPLAY_TYPE place in Enum.GetValues<DISPLAY_TYPE>())
        {
            Array.ForEach(waiting, name => Push(name, place));
        }

        run.StepFor(1f);
        End(end);
        // Who leaves gets no result screen to wait for and goes straight on to the map.
        if (end != "left")
        {
            Until(() => Gui.Screens.Open.Any(screen => screen.Layer == ScreenLayer.Outcome));
            run.StepFor(5f);
            Assert.Empty(opened);
            // Closes whichever result is up, since the way back to the map begins only after that.
            // PvP has a screen of its own.
            Gui.uiResultControl.GetControlResult()?.Close();
            Gui.pvpResultUI.Close();
        }

        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP);
        run.StepFor(6f);
        Assert.All(opened, popup => Assert.Equal(GameState.GAME_STATE_MAP, popup.At));
        // Only these two must have come. The others may still be waiting, as offers are limited to
        // one after a battle.
        Assert.Superset(
            new HashSet<POPUP_NAME> { POPUP_NAME.PERSONALREWARD, POPUP_NAME.MESSAGEBOX },
            opened.Select(popup => popup.Name).ToHashSet()
        );
    }

    private void Start(string mode)
    {
        switch (mode)
        {
            case "endless":
            case "AR":
                // The scene has to be downloaded before the battle is entered. AR uses the same
                // one as endless and differs only in the mission type.
                Fetch(BundleUtil.FileOf(MissionDownload.EndlessScene));
                Game.missiontype = mode == "AR" ? MissionType.AR : MissionType.Endless;
                Gui.battleEquip.EnterBattle();
                break;
            case "World Ops":
                Game.worldOpsManager.GetInfoFromServer("WO_0_1", 3_600_000);
                Game.worldOpsManager.StartWorldOpsMission();
                break;
            case "PvP":
                Fetch(NetworkInfos.CDN_FILE_PVP_BUNDLE);
                Fetch(NetworkInfos.CDN_SCENE_PVP_BUNDLE);
                // A PvP battle needs equipment, a gun in each of two slots and bots before the
                // mission starts, so the order of these steps matters.
                GearManager.Instance.InitFirstGearForUser();
                ConfigWeapon guns = ConfigManager.instance.configItem;
                Game.userData.equipedPVPItems = new()
                {
                    [PVPInfo.ShotgunSlot] = guns.GetConfigByName("M3S90")!.idItem,
                    [PVPInfo.RifleSlot] = guns.GetConfigByName("MP5")!.idItem,
                };
                Game.pvpManager.GenerateBots4Battle();
                Game.regionManager.StartMission(LandingStage, RegionMissionType.PvP);
                break;
            default:
                Game.regionManager.StartMission(5, RegionMissionType.Main);
                break;
        }
    }

    private void End(string how)
    {
        switch (how)
        {
            case "won":
                Gameplay.instance.Win("");
                break;
            case "lost":
                Gameplay.instance.Lose("");
                break;
            case "left":
                Game.LeaveBattle();
                break;
            case "ended":
                Game.EndEndlessRun();
                break;
            default: // He is offered another life, and refuses.
                run.StepFor(7f); // At first nobody hurts him.
                // With one point of health left, a hit of 500 surely kills. The hit needs a zombie
                // as its source, so at least one must have spawned by now.
                Game.player!.curHP = 1;
                Game.player.BeHit(500, (int)ZombieModel.Homeless, Game.zombilePool.zombiesSpawned[0], null);
                Until(() => Gui.Get<ReviveUI>().IsOpen);
                // The offer of another life also counts as battle: for three seconds nothing may
                // open beside it, and only refusing leads on to the result.
                run.StepFor(3f);
                Assert.Empty(opened);
                Gui.Get<ReviveUI>().CancleClick();
                break;
        }
    }

    private void Push(POPUP_NAME name, DISPLAY_TYPE place) =>
        PopupController.Instance.Push(
            _ =>
            {
                opened.Add((name, Game.gameCurState));
                // Frees the turn at once. Without this the first popup would block the rest, and
                // the final check for two names could not succeed.
                PopupController.Instance.Pop();
            },
            name,
            POPUP_TYPE.CONTROLLER,
            place
        );

    private void Fetch(string file)
    {
        DownloadManager.Instance.StartDownload(file);
        run.StepFor(1f);
        // Waits until the file is no longer being downloaded, after a second in which the download
        // can get going.
        Until(() => !DownloadManager.Instance.IsDownloadBundle(file));
    }

    private void Until(Func<bool> condition) => Assert.True(run.StepUntil(condition, 120f));
}
