using System.Globalization;
using Raylib_cs;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Benchmarks;

/// <summary>
/// What a battle costs at low quality, place by place: the CPU time of a frame over all threads, which other work on the machine
/// hardly changes, and the frames that took longest. For a software renderer, set LIBGL_ALWAYS_SOFTWARE=1.
/// </summary>
internal static class BattleFrames
{
    private const double Limit = 90;
    private const int Frames = 900,
        SlowestShown = 5;

    /// <summary>Long enough that dynamic resolution, if it watched, would leave the size alone.</summary>
    private const float Seconds = 1f / 30f;

    /// <param name="places">Names of scenes; none for all.</param>
    /// <returns>Whether the median stayed under the limit everywhere.</returns>
    public static bool Run(string[] places)
    {
        VirtualScreen.Start();
        bool isQuick = true;
        foreach (Stage stage in Stage.All.Where(stage => places.Length == 0 || places.Contains(stage.Place)))
        {
            isQuick &= Play(stage) < Limit;
        }

        return isQuick;
    }

    private static double Play(Stage stage)
    {
        NetworkSettings network = NetworkSettings.FromEnvironment();
        using GameServer? host = stage.Bundle == null ? null : new GameServer(new ServerSettings { HashKey = network.HashKey });
        using var run = new Engine.Run(new RunSettings { Headless = false });
        GameWindow.Open("Sable Fen");
        NetworkInfos.Use(host?.FillIn(network) ?? network);
        Raylib.SetTargetFPS(0);
        DeviceInfo.instance.performanceLevel = PerformanceLevel.Low;
        Renderer.Quality = Quality.Low;
        stage.Enter();
        var frames = new (double Cost, double At)[Frames];
        for (int i = 0; i < Frames; i++)
        {
            Stage.KeepAlive();
            TimeSpan before = Environment.CpuUsage.TotalTime;
            run.Step(Seconds);
            frames[i] = ((Environment.CpuUsage.TotalTime - before).TotalMilliseconds, i * Seconds);
        }

        (double Cost, double At)[] sorted = [.. frames.OrderBy(frame => frame.Cost)];
        double median = sorted[Frames / 2].Cost;
        string slowest = string.Join(
            ", ",
            sorted[^SlowestShown..].Reverse().Select(frame => Invariant($"{frame.Cost:0} at {frame.At:0.0} s"))
        );
        Console.WriteLine(
            Invariant(
                $"{stage.Place, -16} {median, 4:0} ms of CPU a frame, 9 in 10 under {sorted[Frames * 9 / 10].Cost:0}; slowest: {slowest}"
            )
        );
        return median;
    }

    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
