using System.Globalization;
using System.Runtime;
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
/// hardly changes, and all frames that stand out, with what happened in them. For a software renderer, set LIBGL_ALWAYS_SOFTWARE=1.
/// </summary>
internal static class BattleFrames
{
    private const double Limit = 90;
    private const int Frames = 900;

    /// <summary>A frame that takes so many times the median is felt.</summary>
    private const double StandsOut = 2.5;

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
        GameWindow.PlayFrame(); // From now on, slow pictures are made in the background.
        stage.Enter();
        using var firstUses = new FirstUseListener();
        var frames = new (double Cost, string Events)[Frames];
        for (int i = 0; i < Frames; i++)
        {
            Stage.KeepAlive();
            TimeSpan before = Environment.CpuUsage.TotalTime,
                compiling = JitInfo.GetCompilationTime(currentThread: true),
                collecting = GC.GetTotalPauseDuration();
            long faults = PageFaults();
            run.Step(Seconds);
            double cost = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
            compiling = JitInfo.GetCompilationTime(currentThread: true) - compiling;
            collecting = GC.GetTotalPauseDuration() - collecting;
            string events = Invariant(
                $"compiler {compiling.TotalMilliseconds:0} ms, garbage {collecting.TotalMilliseconds:0} ms, {PageFaults() - faults} page faults"
            );
            frames[i] = (cost, string.Join(", ", [events, .. firstUses.Take()]));
        }

        double[] sorted = [.. frames.Select(frame => frame.Cost).Order()];
        double median = sorted[Frames / 2];
        Console.WriteLine(
            Invariant($"{stage.Place, -16} {median, 4:0} ms of CPU a frame, 9 in 10 under {sorted[Frames * 9 / 10]:0}")
        );
        for (int i = 0; i < Frames; i++)
        {
            if (frames[i].Cost > median * StandsOut)
            {
                Console.WriteLine(Invariant($"    {frames[i].Cost, 4:0} at {i * Seconds:0.0} s: {frames[i].Events}"));
            }
        }

        return median;
    }

    /// <summary>Of this thread, on Linux. In a virtual machine each may take 14 µs, on a real one a thirtieth of that.</summary>
    private static long PageFaults() =>
        OperatingSystem.IsLinux()
            ? long.Parse(File.ReadAllText("/proc/thread-self/stat").Split(") ")[^1].Split(' ')[7], CultureInfo.InvariantCulture)
            : 0;

    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
