/*
 * Plays battles one after another and prints what FirstUseListener reports in them, with the
 * second of the battle. Run gives each battle its own server, engine run and window, gets past the
 * loading screen and hands over to Watch, which steps the game and strikes down each zombie when
 * its time is up. Until steps the game during the waits before that.
 */
using System.Globalization;
using Raylib_cs;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Benchmarks;

/// <summary>
/// What whole battles make or upload in frames that the player sees, in a window so small that drawing costs little. Everybody gets
/// the time to do what he can before he falls.
/// </summary>
internal static class LateArt
{
    private const float Frame = 0.1f,
        Lifetime = 6f,
        LifetimeOfBosses = 35f,
        Longest = 400f;

    /// <summary>The bosses' missions, one battle of each region and of each kind beside the campaign.</summary>
    private static readonly int[] usual = [1110, 2110, 2205, 3115, 3205, 4205, 5115, 6115, 6205, StraightToBattle.Endless, 2002];

    public static void Run(string[] battles)
    {
        VirtualScreen.Start();
        foreach (
            int battle in battles.Length == 0 ? usual : battles.Select(text => int.Parse(text, CultureInfo.InvariantCulture))
        )
        {
            NetworkSettings network = NetworkSettings.FromEnvironment();
            using var host = new GameServer(new ServerSettings { HashKey = network.HashKey });
            using var run = new Engine.Run(new RunSettings { Headless = false });
            GameWindow.Open("Sable Fen", WindowTexts.OfUser);
            NetworkInfos.Use(host.FillIn(network));
            Raylib.SetTargetFPS(0);
            Raylib.SetWindowSize(320, 180);
            StraightToBattle.Begin(battle);
            // The manager may not exist yet in the first steps, so that is asked before IsHolding.
            Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            Until(() => VSystem.instance.isGameStarted);
            Watch(battle);
            GameWindow.Close();
        }
    }

    private static void Watch(int battle)
    {
        // Begins only now, so what the loading made is not listed.
        using var made = new FirstUseListener();
        VSystem game = VSystem.instance;
        var since = new Dictionary<ZombieBase, float>();
        float begun = Clock.Time;
        Console.WriteLine($"{battle}:");
        // The 20 s count from the beginning, not from the decision: a battle decided after 12 s
        // goes on until 20 s, one decided after 50 s stops at once. Undecided, it ends after 400
        // s.
        while (!(Gameplay.instance.IsDecided && Clock.Time > begun + 20f) && Clock.Time < begun + Longest)
        {
            Stage.KeepAlive();
            foreach (ZombieBase zombie in game.zombilePool.zombiesSpawned.FindAll(zombie => zombie.IsRunning))
            {
                // Keeps the time of the first sight: a zombie first seen at 10 s is struck after
                // 16 s, a boss after 45 s.
                since.TryAdd(zombie, Clock.Time);
                if (Clock.Time > since[zombie] + (zombie.IsBoss() ? LifetimeOfBosses : Lifetime))
                {
                    // Should it still run, or run again, in a later step, its time starts anew.
                    since.Remove(zombie);
                    zombie.BeHitSkill(ZombiePart.None, AnimSkill.Fire, zombie.totalHP, default, default, Skill_Type.None);
                }
            }

            Engine.Run.Current.Step(Frame);
            foreach (string what in made.Take())
            {
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"    {Clock.Time - begun, 4:0}  {what}"));
            }
        }
    }

    private static void Until(Func<bool> condition)
    {
        while (!condition())
        {
            Engine.Run.Current.Step(Frame);
            // Game time leaps by 0.1 s a step, so this leaves some real time to work on other
            // threads.
            Thread.Sleep(1);
        }
    }
}
