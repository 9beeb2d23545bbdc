using System.Collections.Concurrent;
using SableFen.Engine;

namespace SableFen.Support;

/// <summary>
/// What the running test has logged, from its constructor to its Dispose and on every thread that it started. The engine logs an
/// exception and goes on, so an error that the test has not declared with <see cref="ExpectError"/> fails it.
/// </summary>
public sealed class TestLog
{
    private const int ShownErrors = 8;

    private static readonly AsyncLocal<TestLog?> current = new();

    /// <summary>Errors of threads that belong to no running test. They fail the next test that ends, so that none is lost.</summary>
    private static readonly ConcurrentQueue<string> strays = new();

    private readonly Lock guard = new();

    /// <summary>Each line once, with its count: a component that throws in every frame must not fill the memory.</summary>
    private readonly OrderedDictionary<(LogLevel Level, string Text), int> lines = [];
    private readonly HashSet<(string Part, int? Times)> expected = [];
    private string name = "";
    private bool isOpen;

    static TestLog() => Log.Logged += Record;

    private TestLog() { }

    /// <summary>The warnings of the running test so far.</summary>
    public static IReadOnlyList<string> Warnings => Current.LinesOf(LogLevel.Warning);

    /// <summary>The errors of the running test so far. Reading them does not declare them.</summary>
    public static IReadOnlyList<string> Errors => Current.LinesOf(LogLevel.Error);

    private static TestLog Current => current.Value ?? throw new InvalidOperationException("No test is running here.");

    /// <summary>Declares, before or after the fact, that the test logs errors with this in them. It fails if it logs none.</summary>
    /// <param name="times">Exactly so many; any number from one on unless given.</param>
    public static void ExpectError(string part, int? times = null)
    {
        ArgumentException.ThrowIfNullOrWhiteSpace(part);
        TestLog log = Current;
        lock (log.guard)
        {
            log.expected.Add((part, times));
        }
    }

    /// <summary>A log for the calling flow of control and all that it starts.</summary>
    internal static TestLog Attach() => current.Value = new TestLog();

    internal void Open(string test)
    {
        lock (guard)
        {
            name = test;
            isOpen = true;
        }
    }

    /// <summary>Ends the test. Returns what is wrong with its log, or null.</summary>
    internal string? Close()
    {
        lock (guard)
        {
            string[] errors = LinesOf(LogLevel.Error);
            List<string> faults =
            [
                .. errors
                    .Where(error => !expected.Any(one => error.Contains(one.Part, StringComparison.Ordinal)))
                    .CountBy(error => error)
                    .Take(ShownErrors)
                    .Select(error => $"Logged {error.Value} x, not declared with TestLog.ExpectError: {error.Key}"),
            ];
            foreach ((string part, int? times) in expected)
            {
                int count = errors.Count(error => error.Contains(part, StringComparison.Ordinal));
                if (times is null ? count == 0 : count != times)
                {
                    faults.Add($"Expected {(object?)times ?? "some"} errors with \"{part}\", but {count} were logged.");
                }
            }

            while (strays.TryDequeue(out string? stray))
            {
                faults.Add(stray);
            }

            isOpen = false;
            lines.Clear();
            expected.Clear();
            return faults.Count == 0 ? null : string.Join('\n', faults);
        }
    }

    private static void Record(LogLevel level, string text)
    {
        TestLog? log = current.Value;
        if (level != LogLevel.Info && log?.TryAdd(level, text) != true && level == LogLevel.Error)
        {
            strays.Enqueue(
                $"Not this test's, but logged {(log is null ? "outside all tests" : $"after the end of {log.name}")}: {text}"
            );
        }
    }

    private bool TryAdd(LogLevel level, string text)
    {
        lock (guard)
        {
            if (isOpen)
            {
                lines[(level, text)] = lines.GetValueOrDefault((level, text)) + 1;
            }

            return isOpen;
        }
    }

    private string[] LinesOf(LogLevel level)
    {
        lock (guard)
        {
            return
            [
                .. lines.Where(line => line.Key.Level == level).SelectMany(line => Enumerable.Repeat(line.Key.Text, line.Value)),
            ];
        }
    }
}
