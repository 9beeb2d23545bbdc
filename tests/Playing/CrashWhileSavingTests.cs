/*
 * Starts a process that keeps saving, kills it at a random moment, and loads what is on disk, over
 * and over on the same folder. Five workers with 20 kills each make the hundred. The amount that
 * one round loads is the least that the next may find.
 */
using System.Diagnostics;
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Playing;

public sealed class CrashWhileSavingTests : IDisposable
{
    private const int Workers = 5;
    private const int KillsPerWorker = 20;

    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public void Dispose() => Directory.Delete(home, true);

    [Fact]
    public void A_game_killed_a_hundred_times_while_saving_never_loses_what_was_saved() => Parallel.For(0, Workers, worker =>
        {
            string folder = Path.Combine(home, $"{worker}");
            // Seeded by the worker's number, so the delays are the same in each run of the test.
            var rng = new Random(worker);
            int saved = 0;
            for (int kill = 0; kill < KillsPerWorker; kill++)
            {
                saved = SaveUntilKilled(folder, TimeSpan.FromMilliseconds(rng.NextDouble() * 40), saved);
                // Disposed at the end of each round, before the next process starts on this
                // folder.
                using var run = new Run(new RunSettings { DataFolder = folder });
                VSystem game = new SceneObject("System").Add<VSystem>();
                int coins = game.userData.payMoney;
                Assert.True(game.isDataLoadOK);
                // Less than the last reported amount means a loss. More is allowed up to
                // SavesAtOnce, since a save may reach the disk before its line is written.
                Assert.InRange(coins, saved, saved + SavingProcess.SavesAtOnce);
                // The name is worked out from the coins, so a mix of two saves would not match.
                Assert.Equal(SavingProcess.OwnerOf(coins), game.userData.aliasName);
                saved = coins;
            }
        });

    /// <summary>The last amount that the game said was saved.</summary>
    private static int SaveUntilKilled(string folder, TimeSpan after, int before)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(SavingProcess).Assembly.Location, folder])
        {
            RedirectStandardOutput = true,
        };
        using Process game = Process.Start(start)!;
        int last = before;
        long? first = null;
        // Goes on after the kill until the pipe is empty, so lines already written still raise the
        // amount.
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(SavingProcess.Saved, StringComparison.Ordinal))
            {
                last = int.Parse(line.AsSpan(SavingProcess.Saved.Length), CultureInfo.InvariantCulture);
                // The delay counts from the first reported save, which leaves the process's
                // start-up out of it.
                first ??= Stopwatch.GetTimestamp();
                if (Stopwatch.GetElapsedTime(first.Value) > after)
                {
                    game.Kill();
                }
            }
        }

        // Without one reported save the round would prove nothing.
        Assert.NotNull(first);
        game.WaitForExit();
        return last;
    }
}
