using System.Globalization;

namespace SableFen.Benchmarks;

/// <summary>
/// What each thread of this process has used since the last look; known on Linux only. In a virtual machine a page fault may take
/// 20 µs, on a real one a thirtieth of that.
/// </summary>
internal sealed class ThreadTimes
{
    private const string Tasks = "/proc/self/task";

    /// <summary>A thread that used less is not worth a word.</summary>
    private const double LeastMilliseconds = 5;
    private const long LeastFaults = 200;

    private readonly Dictionary<string, (long Nanoseconds, long Faults)> seen = [];

    /// <summary>The busiest first; threads of one name are counted together.</summary>
    public string[] Take()
    {
        if (!Directory.Exists(Tasks))
        {
            return [];
        }

        var used = new Dictionary<string, (double Milliseconds, long Faults)>();
        foreach (string thread in Directory.EnumerateDirectories(Tasks))
        {
            if (Read(thread) is not var (name, nanoseconds, faults))
            {
                continue;
            }

            (long Nanoseconds, long Faults) last = seen.GetValueOrDefault(thread);
            seen[thread] = (nanoseconds, faults);
            (double milliseconds, long others) = used.GetValueOrDefault(name);
            used[name] = (milliseconds + (nanoseconds - last.Nanoseconds) / 1e6, others + faults - last.Faults);
        }

        return
        [
            .. used.Where(thread => thread.Value.Milliseconds >= LeastMilliseconds || thread.Value.Faults >= LeastFaults)
                .OrderByDescending(thread => thread.Value.Milliseconds)
                .Select(thread =>
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"{thread.Key} {thread.Value.Milliseconds:0} ms{(thread.Value.Faults >= LeastFaults ? $" and {thread.Value.Faults} page faults" : "")}"
                    )
                ),
        ];
    }

    private static (string Name, long Nanoseconds, long Faults)? Read(string thread)
    {
        try
        {
            string stat = File.ReadAllText(Path.Combine(thread, "stat"));
            int end = stat.LastIndexOf(')');
            string name = stat[(stat.IndexOf('(', StringComparison.Ordinal) + 1)..end].TrimEnd([.. "0123456789-"]);
            return (
                name,
                long.Parse(File.ReadAllText(Path.Combine(thread, "schedstat")).Split(' ')[0], CultureInfo.InvariantCulture),
                long.Parse(stat[(end + 2)..].Split(' ')[7], CultureInfo.InvariantCulture)
            );
        }
        catch (IOException)
        {
            return null; // It has ended.
        }
    }
}
