using System.Globalization;

namespace SableFen.Benchmarks;

/// <summary>What this process holds, and held at most since the last look. Known on Linux only.</summary>
internal static class PeakMemory
{
    /// <summary>Megabytes.</summary>
    public const long Limit = 900;
    private const int Megabyte = 1 << 20;

    /// <summary>Prints it, and how much of it is managed.</summary>
    /// <returns>Megabytes at the peak since the last call.</returns>
    public static long Tell(string moment)
    {
        string[] status = File.ReadAllLines("/proc/self/status");
        long Of(string key) =>
            long.Parse(
                status
                    .First(line => line.StartsWith(key, StringComparison.Ordinal))
                    .Split(' ', StringSplitOptions.RemoveEmptyEntries)[^2]
                    .Split('\t')[^1],
                CultureInfo.InvariantCulture
            ) / 1024;
        GCMemoryInfo heap = GC.GetGCMemoryInfo(GCKind.Any);
        long peak = Of("VmHWM");
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{moment, -14} peak {peak, 5} MB, now {Of("VmRSS"), 5} MB, managed {GC.GetTotalMemory(false) / Megabyte, 4}, committed {heap.TotalCommittedBytes / Megabyte, 4}, fragmented {heap.FragmentedBytes / Megabyte, 4}"
            )
        );
        File.WriteAllText("/proc/self/clear_refs", "5");
        return peak;
    }
}
