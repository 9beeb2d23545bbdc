/*
 * Plays the windowed game through a list of region battles in one process and returns whether its
 * peak memory stayed below PeakMemory.Limit. Run brings the game to the map, then takes each
 * battle through loading, fighting, leaving and a visit to the locker. PeakMemory.Tell ends a
 * stretch after each of these phases and resets the kernel's peak, so the result is the largest of
 * several separate peaks. Until and Fight step the engine on the calling thread, and each state
 * must be reached before the next call into the game.
 */
using System.Diagnostics;
using System.Globalization;
using Raylib_cs;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Pictures;
using SableFen.Protocol;

namespace SableFen.Benchmarks;

/// <summary>
/// The memory of one process through battles in all regions, at high quality: its peak within each, what it holds when that is over,
/// and how much of it is managed.
/// </summary>
internal static class LongRun
{
    private const float Frame = 0.25f,
        SecondsOfBattle = 10f;

    /// <summary>
    /// Battle 1102 stands first and last, so its printed figures can be compared before and after
    /// the eleven others.
    /// </summary>
    private static readonly int[] battles = [1102, 2110, 3110, 4110, 5110, 6110, 1110, 2205, 3205, 4205, 5115, 6205, 1102];

    private static readonly TimeSpan onShelf = TimeSpan.FromSeconds(5);

    private static VSystem Game => VSystem.instance;

    /// <summary>Whether it stayed under the limit.</summary>
    public static bool Run(string[] chosen)
    {
        VirtualScreen.Start();
        NetworkSettings network = NetworkSettings.FromEnvironment();
        using var run = new Engine.Run(new RunSettings { Headless = false });
        GameWindow.Open("Sable Fen", WindowTexts.OfUser);
        NetworkInfos.Use(network);
        // Zero lifts raylib's cap on the frame rate, so steps follow each other as fast as they
        // are worked out.
        Raylib.SetTargetFPS(0);
        Raylib.SetWindowSize(640, 360); // A software renderer would take minutes for each battle.
        DeviceInfo.instance.performanceLevel = PerformanceLevel.High;
        Renderer.Quality = Quality.High;
        GameWindow.PlayFrame(); // From now on, slow pictures are made in the background.
        TestBundles.UseZombiePacks();
        Scenes.Load((int)SceneID.Map);
        Until(() => VSystem.instance is { isGameLogoShowing: false, gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME });
        Game.SuperMenuPlay();
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
        Game.userData.playBatleTime = 5; // Somebody who has fought gets the locker's guns as well.
        // The value is dropped: the way to the map is printed but does not count towards the
        // limit. The call still matters, as it resets the peak for the locker.
        PeakMemory.Tell("map");
        ConfigCDNRegion downloads = ConfigManager.instance.configCDNRegion;
        downloads.Clear();
        downloads.LoadFromString(string.Join('\t', downloads.ColumnNames) + "\n99\t99\tNowhere\t0\t0");

        LookAtGuns();
        long peak = PeakMemory.Tell("locker");
        foreach (
            int battle in chosen.Length == 0 ? battles : chosen.Select(text => int.Parse(text, CultureInfo.InvariantCulture))
        )
        {
            // Mission and battle are chosen before the state that loads them. Loading then holds
            // until it is touched, which gives a moment to measure with everything loaded and
            // nothing fought.
            Game.missiontype = MissionType.RegionMission;
            Game.curRegionBattleId = battle;
            Game.gameNextState = GameState.GAME_STATE_LOADING_SENCE;
            Until(() => LoadingManager.instance.IsHolding);
            peak = Math.Max(peak, PeakMemory.Tell($"{battle} loaded"));
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            Until(() => Game.isGameStarted);
            Fight();
            peak = Math.Max(peak, PeakMemory.Tell($"{battle} fought"));
            Game.LeaveBattle();
            Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
            LookAtGuns();
            peak = Math.Max(peak, PeakMemory.Tell($"{battle} left"));
        }

        return peak < PeakMemory.Limit;
    }

    /// <summary>All shelves of the locker. Meanwhile art is made for whatever may come next.</summary>
    private static void LookAtGuns()
    {
        ControlShop shop = GuiManager.instance.Get<ControlShop>();
        shop.ShowShop();
        foreach (NewGunType kind in (NewGunType[])[NewGunType.HandGun, NewGunType.Riffle, NewGunType.ShotGun])
        {
            shop.SetGunTab((int)kind);
            // This wait goes by real time, not game time, because background work needs real time:
            // three shelves of 5 s make each visit last at least 15 s.
            var watch = Stopwatch.StartNew();
            Until(() => watch.Elapsed > onShelf);
        }

        shop.Close();
    }

    private static void Fight()
    {
        // Step in the body moves the clock on, so the loop has no increment. At 0.25 s a step, 10
        // s are about 40 steps, fewer when the battle is decided early.
        for (float end = Clock.Time + SecondsOfBattle; Clock.Time < end && !Gameplay.instance.IsDecided; )
        {
            Stage.KeepAlive();
            // On every eighth frame one running zombie takes damage equal to its whole health,
            // about five in 40 steps. Bosses are left alone.
            if (
                Game.zombilePool.zombiesSpawned.Find(zombie => zombie.IsRunning && !zombie.IsBoss()) is { } one
                && Clock.Frame % 8 == 0
            )
            {
                one.BeHitSkill(ZombiePart.None, AnimSkill.Fire, one.totalHP, default, default, Skill_Type.None);
            }

            Engine.Run.Current.Step(Frame);
        }
    }

    /// <summary>
    /// Checks before it steps, so a condition that already holds costs no frame. It returns only
    /// once the condition is true; the short sleep leaves processor time to background threads.
    /// </summary>
    private static void Until(Func<bool> condition)
    {
        while (!condition())
        {
            Engine.Run.Current.Step(0.05f);
            Thread.Sleep(1);
        }
    }
}
