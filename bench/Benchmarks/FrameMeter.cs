using System.Globalization;
using System.Runtime;
using SableFen.Engine;
using SableFen.Pictures;

namespace SableFen.Benchmarks;

/// <summary>What a frame costs, over all threads, and what happened in it.</summary>
internal sealed class FrameMeter : IDisposable
{
    /// <summary>Long enough that dynamic resolution, if it watched, would leave the size alone.</summary>
    public const float Seconds = 1f / 30f;

    private readonly FirstUseListener firstUses = new();

    public (double Cost, string Events) Step()
    {
        TimeSpan before = Environment.CpuUsage.TotalTime,
            compiling = JitInfo.GetCompilationTime(currentThread: true),
            collecting = GC.GetTotalPauseDuration();
        long faults = PageFaults();
        Engine.Run.Current.Step(Seconds);
        double cost = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        compiling = JitInfo.GetCompilationTime(currentThread: true) - compiling;
        collecting = GC.GetTotalPauseDuration() - collecting;
        string events = string.Create(
            CultureInfo.InvariantCulture,
            $"compiler {compiling.TotalMilliseconds:0} ms, garbage {collecting.TotalMilliseconds:0} ms, {PageFaults() - faults} page faults"
        );
        return (cost, string.Join(", ", [events, .. firstUses.Take()]));
    }

    public void Dispose() => firstUses.Dispose();

    /// <summary>Of this thread, on Linux. In a virtual machine each may take 14 µs, on a real one a thirtieth of that.</summary>
    private static long PageFaults() =>
        OperatingSystem.IsLinux()
            ? long.Parse(File.ReadAllText("/proc/thread-self/stat").Split(") ")[^1].Split(' ')[7], CultureInfo.InvariantCulture)
            : 0;
}
