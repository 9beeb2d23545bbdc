/*
 * Plays the game inside its own process up to a chosen main mission's victory, then ends it in one
 * of three ways, so that what was saved can be judged by a later start. With mission 0 it only
 * goes to the map and prints the progress and the money there. Until steps the game until a
 * condition holds, and Follow does the same while a TutorialHand acts for the player. What the
 * caller needs to know is written to the console.
 */
using System.Diagnostics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Playing;

/// <summary>A game that is played to a victory, by new players as the first story says, and ends there; or that only starts.</summary>
internal static class VictoryProcess
{
    /// <summary>The window is closed while the last kill is still shown.</summary>
    public const string Closed = "closed";

    /// <summary>Killed while he reads the result.</summary>
    public const string Killed = "killed";

    /// <summary>Without a story. The disk fills up in the battle, and has room again once he is told. Then the game is killed.</summary>
    public const string Filled = "filled";

    public static void Play(string home, int mission, string end)
    {
        using var run = new Run(new RunSettings { DataFolder = home });
        var hand = new TutorialHand();
        InitGame.Begin(isFirstPlay: end != Filled);
        Until(() => VSystem.instance is { isGameLogoShowing: false, gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME });
        VSystem game = VSystem.instance;
        game.SuperMenuPlay();
        Until(() => game.gameCurState == GameState.GAME_STATE_MAP);
        if (mission == 0)
        {
            // 300 steps of 0.02 seconds give the map six seconds of game time before the report.
            for (int frame = 0; frame < 300; frame++)
            {
                run.Step(0.02f);
            }

            Console.WriteLine($"next {Next()} gold {game.payMoney} cash {game.gameMoney} in {game.gameCurState}");
            return;
        }

        if (end == Filled)
        {
            game.regionManager.StartMission(mission, RegionMissionType.Main);
        }

        // Stops in the gap after the battle is won and before it is settled. The check of the
        // progress lets the earlier missions pass by.
        Follow(() =>
            Next() == mission
            && Gameplay.IsInstanceValid()
            && Gameplay.instance is { Result: Gameplay.Outcome.Won, IsSettled: false }
        );
        if (end == Closed)
        {
            run.RaiseClosing();
            return;
        }

        string blocked = Path.Combine(home, "preferences.dat.new");
        if (end == Filled)
        {
            // What came before is saved first, so only saves from here on meet the obstacle.
            Preferences.SaveNow();
            // No file can be created where a directory of the same name stands, which makes
            // writing fail as on a full disk.
            Directory.CreateDirectory(blocked);
        }

        Follow(() => GuiManager.instance.Existing<ControlResult>() is { idShow: > 0 });
        // The kill below would cut off a write that is still under way, so it has to finish first.
        Preferences.Store.WhenWritten().Wait();
        if (end == Filled)
        {
            Follow(() => VMessageBox.instance.IsOpen);
            Console.WriteLine(VMessageBox.instance.Object.Below("Caption")!.Get<Label>()!.Text);
            VMessageBox.instance.OnBtnOK();
            // The obstacle must be gone before the change is saved again, or this attempt would
            // fail like the last.
            Directory.Delete(blocked);
            game.SaveChange();
            run.Step();
            Preferences.Store.WhenWritten().Wait();
        }

        Console.WriteLine($"gold {game.payMoney} cash {game.gameMoney}");
        // Ends the process at once: neither the run's disposal nor any exit handler gets to save
        // something more.
        Process.GetCurrentProcess().Kill();

        static int Next() => RegionManager.GetCurProgress(1, RegionMissionType.Main);

        void Follow(Func<bool> condition) =>
            Until(() =>
            {
                bool isMet = condition();
                // The hand acts only when it is free and on every eighth frame. At 0.03 seconds a
                // step, that is about every 0.24 seconds of game time.
                if (!isMet && !hand.IsBusy && Clock.Frame % 8 == 0)
                {
                    hand.Act();
                }

                return isMet;
            });

        void Until(Func<bool> condition)
        {
            for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
            {
                // The limit is 240 seconds of real time for each wait, not for the whole game. The
                // condition is tested before the first step, so one that already holds costs no
                // frame.
                run.Step(waited.Elapsed.TotalSeconds < 240 ? 0.03f : throw new TimeoutException());
            }
        }
    }
}
