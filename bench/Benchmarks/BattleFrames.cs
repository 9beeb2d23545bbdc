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
/// hardly changes, its time by the clock, and all frames that stand out, with what happened in them. For a software renderer, set
/// LIBGL_ALWAYS_SOFTWARE=1.
/// </summary>
internal static class BattleFrames
{
    private const double Limit = 90;
    private const int Frames = 900;

    /// <summary>A frame that takes so many times the median is felt.</summary>
    private const double StandsOut = 2.5;

    /// <param name="places">Names of scenes; none for all.</param>
    /// <returns>Whether the median stayed under the limit everywhere.</returns>
    public static bool Run(string[] places)
    {
        VirtualScreen.Start(isOwn: false);
        bool isQuick = true;
        foreach (Stage stage in Stage.All.Where(stage => places.Length == 0 || places.Contains(stage.Place)))
        {
            Play(stage, () => isQuick &= Measure(stage) < Limit);
        }

        return isQuick;
    }

    /// <summary>Opens the game at low quality and goes to a battle's first frame.</summary>
    private static void Play(Stage stage, Action measure)
    {
        NetworkSettings network = NetworkSettings.FromEnvironment();
        using GameServer? host = stage.Bundle == null ? null : new GameServer(new ServerSettings { HashKey = network.HashKey });
        using var run = new Engine.Run(new RunSettings { Headless = false });
        GameWindow.Open("Sable Fen", WindowTexts.OfUser);
        NetworkInfos.Use(host?.FillIn(network) ?? network);
        Raylib.SetTargetFPS(0);
        DeviceInfo.instance.performanceLevel = PerformanceLevel.Low;
        Renderer.Quality = Quality.Low;
        GameWindow.PlayFrame(); // From now on, slow pictures are made in the background.
        stage.Enter();
        measure();
    }

    private static double Measure(Stage stage)
    {
        using var meter = new FrameMeter();
        var frames = new (double Cost, double Time, string Events)[Frames];
        for (int i = 0; i < Frames; i++)
        {
            Stage.KeepAlive();
            frames[i] = meter.Step();
        }

        double[] sorted = [.. frames.Select(frame => frame.Cost).Order()];
        double median = sorted[Frames / 2],
            time = frames.Select(frame => frame.Time).Order().ElementAt(Frames / 2);
        Console.WriteLine(
            Invariant(
                $"{stage.Place, -16} {median, 4:0} ms of CPU a frame, 9 in 10 under {sorted[Frames * 9 / 10]:0}; {time:0.0} ms by the clock"
            )
        );
        for (int i = 0; i < Frames; i++)
        {
            if (frames[i].Cost > median * StandsOut)
            {
                Console.WriteLine(Invariant($"    {frames[i].Cost, 4:0} at {i * FrameMeter.Seconds:0.0} s: {frames[i].Events}"));
            }
        }

        return median;
    }

    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
