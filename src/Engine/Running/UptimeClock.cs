using System.Diagnostics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>Seconds since the computer started, with those in which it slept. Nobody can set it.</summary>
internal static partial class UptimeClock
{
    // The plain monotonic clock stands still during sleep on Linux, and goes on on macOS. That of Windows always goes on.
    private const int LinuxBootTime = 7,
        MacMonotonic = 6;

    public static double Seconds
    {
        get
        {
            if (OperatingSystem.IsWindows())
            {
                return Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
            }

            _ = ReadClock(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, out TimeSpec time);
            return time.Seconds + time.Nanoseconds * 1e-9;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out TimeSpec time);

    private readonly struct TimeSpec
    {
        public readonly nint Seconds,
            Nanoseconds;
    }
}
