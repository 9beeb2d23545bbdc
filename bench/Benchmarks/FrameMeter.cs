using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using SableFen.Engine;
using SableFen.Pictures;

namespace SableFen.Benchmarks;

/// <summary>
/// What a frame costs, over all threads but one, and what happened in it. The runtime compiles a new battle's code once more in the
/// background, better: that takes seconds of CPU time, for which no frame waits.
/// </summary>
internal sealed class FrameMeter : IDisposable
{
    /// <summary>Long enough that dynamic resolution, if it watched, would leave the size alone.</summary>
    public const float Seconds = 1f / 30f;

    /// <summary>As far as the system keeps a thread's name.</summary>
    private const string BackgroundCompiler = ".NET Tiered Com";

    private readonly FirstUseListener firstUses = new();
    private readonly ThreadTimes threads = new();

    /// <returns>Milliseconds of CPU time, and by the clock.</returns>
    public (double Cost, double Time, string Events) Step()
    {
        _ = threads.Take();
        double inBackground = BackgroundCompilation();
        TimeSpan before = Environment.CpuUsage.TotalTime,
            compiling = JitInfo.GetCompilationTime(currentThread: true),
            collecting = GC.GetTotalPauseDuration();
        long start = Stopwatch.GetTimestamp();
        Engine.Run.Current.Step(Seconds);
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        double cost = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        cost -= Math.Max(0, BackgroundCompilation() - inBackground);
        compiling = JitInfo.GetCompilationTime(currentThread: true) - compiling;
        collecting = GC.GetTotalPauseDuration() - collecting;
        string events = string.Create(
            CultureInfo.InvariantCulture,
            $"compiler {compiling.TotalMilliseconds:0} ms, garbage {collecting.TotalMilliseconds:0} ms"
        );
        return (cost, time, string.Join(", ", [events, .. threads.Take(), .. firstUses.Take()]));
    }

    public void Dispose() => firstUses.Dispose();

    /// <summary>Milliseconds of CPU time so far, on Linux. The thread ends when it is idle, and another one begins.</summary>
    private static double BackgroundCompilation()
    {
        double nanoseconds = 0;
        foreach (string thread in OperatingSystem.IsLinux() ? Directory.GetDirectories("/proc/self/task") : [])
        {
            try
            {
                if (File.ReadAllText($"{thread}/comm").Trim() == BackgroundCompiler)
                {
                    nanoseconds += double.Parse(
                        File.ReadAllText($"{thread}/schedstat").Split(' ')[0],
                        CultureInfo.InvariantCulture
                    );
                }
            }
            catch (IOException)
            {
                // It has just ended.
            }
        }

        return nanoseconds / 1e6;
    }
}
