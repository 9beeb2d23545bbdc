/*
 * Drives one complete game with its own data folder and test server, and records each battle
 * played. Play(kind) opens the region's page, waits for energy, gets past the start screens, lets
 * Fight run the battle on autopilot, and adds the record once the menus are done. Fight and IsOver
 * share the fields for wounds and health, so only one battle can be measured at a time. The game
 * is reached through static instances, so the career must be constructed before anything else here
 * is used.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>
/// Somebody who plays the campaign from the first evening on, through the game's own screens: chooses a mission, heeds the
/// warning about the gun, fights, is paid, spends it, and earns more where a mission was too hard.
/// </summary>
internal sealed partial class Career : IDisposable
{
    /// <summary>
    /// LongestBattle limits each of the two waits in Fight, not their sum.
    /// </summary>
    private const float LongestBattle = 400f,
        InMenus = 45f;

    /// <summary>Metres within which a shotgun bites and an average hand hits more than it misses.</summary>
    private const float Range = 16f;

    private readonly Run run = new(
        new RunSettings { DataFolder = Directory.CreateTempSubdirectory("sable-fen-career-").FullName }
    );
    private readonly TestServer server = new();
    private readonly double begun;
    /// <summary>
    /// Set to the starting values by Fight and kept up to date by IsOver at each poll.
    /// </summary>
    private int wounds,
        lastHealth;

    /// <param name="hand">One of <see cref="Hands"/>.</param>
    public Career(AimProfile hand)
    {
        Hand = hand;
        // The server is connected before the game begins, so that it is there for the first
        // requests.
        server.Connect(run);
        InitGame.Begin();
        Await(() => VSystem.instance is { isGameLogoShowing: false, goSuperMenu: not null }, "the menu");
        Game.SuperMenuPlay();
        Await(IsOnMap, "the map");
        DeviceInfo.instance.performanceLevel = PerformanceLevel.High; // Low allows fewer of the dead at once.
        // Taken only once the map is reached, so HoursPlayed leaves out the start-up.
        begun = Clock.RealTime;
    }

    public List<BattleRecord> Battles { get; } = [];

    /// <summary>Who aims from the next battle on.</summary>
    public AimProfile Hand { get; set; }

    /// <summary>Called with every frame of a battle.</summary>
    public Action? Watch { get; set; }

    private static VSystem Game => VSystem.instance;

    private static RegionMap Region => GuiManager.instance.guiRegionMapController.regionMap!;

    public void Dispose()
    {
        // The path is read first, and the folder goes last, when neither the run nor the server
        // needs its files any more.
        string folder = run.Settings.DataFolder!;
        run.Dispose();
        server.Dispose();
        Directory.Delete(folder, true);
    }

    /// <summary>The next mission of this kind. False when nothing lets the player in.</summary>
    public bool Play(RegionMissionType kind)
    {
        OpenActiveRegion();
        Region.ChangeMissionType(kind, true, true);
        int mission = Region.GetCurMissionId();
        // Energy comes back with time, so the run is moved on in strides of 300 until there is
        // enough for this mission.
        while (!Game.IsAPEnough(Game.regionManager.curRegion.GetMissionEnergy(mission, kind)))
        {
            run.Step(300f); // Something else to do meanwhile.
        }

        // Without a battle nothing is added to Battles, so its last entry is still the previous
        // battle.
        if (!StartMission())
        {
            return false;
        }

        BattleRecord record = Fight(kind, mission);
        // The time in the menus passes and the popups are closed before cash, gold and level are
        // read, so the record holds the balance with which the next battle begins. Fight left
        // these values at 0.
        run.Step(InMenus);
        run.StepFor(0.5f);
        ClosePopups();
        Battles.Add(
            record with
            {
                Cash = Game.gameMoney,
                Gold = Game.payMoney,
                Level = Game.level,
                HoursPlayed = (Clock.RealTime - begun) / 3600.0,
            }
        );
        return true;
    }

    /// <summary>Straight into a mission, whoever may play it, and out of it again.</summary>
    public BattleRecord Try(int region, RegionMissionType kind, int mission)
    {
        // Only goes forward: a region below the active one needs no clearing. The record returned
        // here is not added to Battles, and its cash, gold, level and hours stay 0.
        while (Game.regionManager.curActiveRegion < region)
        {
            Game.regionManager.CheatCleanCurRegion();
        }

        if (!RegionBundles.AreLoaded(region))
        {
            OpenActiveRegion();
        }

        Game.regionManager.SetRegion(region);
        Game.regionManager.StartMission(mission, kind);
        return Fight(kind, mission);
    }

    /// <summary>
    /// The state alone is not enough: while a transition still runs, the map doesn't count as
    /// reached.
    /// </summary>
    private static bool IsOnMap() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;

    /// <summary>Its page, with its download done.</summary>
    private void OpenActiveRegion()
    {
        RegionMap.curRegionId = -1;
        GuiManager.instance.bigMap.EnterRegion();
        run.StepFor(0.5f);
        ClosePopups();
        // The download is started only if the page asks for it; either way the wait below ends
        // when the region is ready to play.
        if (Region.CDNStatus == RegionMap.UI_CDNStatus.REQUEST_DOWNLOAD)
        {
            Region.DownloadCDNClick();
        }

        Await(() => Region.CDNStatus == RegionMap.UI_CDNStatus.READY_TO_PLAY, $"the download of region {RegionMap.curRegionId}");
    }

    private BattleRecord Fight(RegionMissionType kind, int mission)
    {
        int region = Game.regionManager.curRegion.RegionId;
        Game.autoPlay.hand = Hand;
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = true;
        Await(
            () => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted,
            $"the battle of {kind} {mission}"
        );
        // Starting values are taken once the battle really runs, so loading counts neither as
        // fighting nor as dead time.
        float start = Clock.Time;
        (wounds, lastHealth) = (0, Game.player!.curHP);
        int kits = Game.aidKitCount;
        Gameplay battle = Gameplay.instance;
        // IsOver stands first so that it runs at each poll and no wound is missed. The result is
        // ignored: if nobody comes near in time, the whole wait becomes dead time and the next
        // wait decides whether the battle ends.
        run.StepUntil(() => IsOver(battle) || battle.currentZombieDestroyed > 0 || IsAnybodyInRange(), LongestBattle);
        float deadTime = Clock.Time - start;
        Assert.True(
            run.StepUntil(() => IsOver(battle), LongestBattle),
            $"{region} {kind} {mission} does not end. {Describe(battle)}"
        );
        // Everything about the player and the battle is read here, before the way back to the map
        // begins.
        var gun = Game.player!.gun;
        var record = new BattleRecord(
            region,
            kind,
            mission,
            battle.Result == Gameplay.Outcome.Won,
            Clock.Time - start,
            deadTime,
            Game.player.curHP,
            wounds,
            kits - Game.aidKitCount,
            battle.numberOfShootedAmmo,
            battle.CounterHeadShotPerBattle,
            battle.currentZombieDestroyed,
            NameOf(gun.gunID),
            PartsOf(gun.gunID),
            gun.damage,
            0,
            0,
            0,
            0
        );
        Await(() => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP, "the way back");
        // The autopilot stays on until the map is loading, because it also has to get through the
        // end of the mission.
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = false;
        Await(IsOnMap, "the map");
        return record;
    }

    private static bool IsAnybodyInRange() => Game.zombilePool.IsZombieNearThisPos(Game.player!.Object.Position, Range);

    /// <summary>
    /// More than a question: each call adds the health lost since the last one. Health going 100,
    /// 70, 90, 60 gives 30 + 0 + 30 = 60 wounds, though only 40 are missing at the end. Health is
    /// read again after Watch, so a change made there is not taken for a wound.
    /// </summary>
    private bool IsOver(Gameplay battle)
    {
        wounds += Math.Max(0, lastHealth - Game.player!.curHP);
        Watch?.Invoke();
        lastHealth = Game.player.curHP;
        return battle.IsDecided;
    }

    private static string Describe(Gameplay battle) =>
        $"Wave {battle.currWaveBattle + 1} of {battle.numberWaveBattle}, {battle.currentZombieDestroyed} of {battle.totalZombie} down, still about: "
        + string.Join(
            ", ",
            Game.zombilePool.zombiesSpawned.Where(zombie => !zombie.isDeadAlready)
                .Select(zombie => $"{zombie.ZOMBIE_TYPE} at {zombie.Object.Position}, {zombie.stateManager?.currentState}")
        );

    private void ClosePopups()
    {
        // The button to go on appears only after the stamp, so the click has to wait for it.
        while (GuiManager.instance.Screens.FrontPage is SpecOpsIntro finish)
        {
            Await(() => finish.Object.Child("BtnNextSpecOps")!.Active, "the end of the special mission's stamp");
            finish.StartSpecOps();
            run.StepFor(0.5f);
        }

        // At most five popups are closed, so one that won't go away can't hang the run. The pause
        // after each lets the next one appear.
        for (int i = 0; i < 5 && PopupController.Instance.CurPopup is { } popup; i++)
        {
            switch (popup.PopupName)
            {
                case POPUP_NAME.LEVELUP:
                    GuiManager.instance.unlockItemUI.OnCloseClick();
                    break;
                case POPUP_NAME.FULLUPGRADEGUN:
                    GuiManager.instance.fullUpgradeGunIntro.OnDialogClick();
                    break;
                default:
                    VMessageBox.instance.Hide();
                    GuiManager.instance.Screens.Open.FirstOrDefault(screen => screen.Layer >= ScreenLayer.Dialog)?.Close();
                    break;
            }

            run.StepFor(0.5f);
        }
    }

    /// <summary>
    /// Fails the test by name when the condition is not met within 90 seconds of the run.
    /// </summary>
    private void Await(Func<bool> condition, string what) => Assert.True(run.StepUntil(condition, 90f), $"{what} never came");
}
