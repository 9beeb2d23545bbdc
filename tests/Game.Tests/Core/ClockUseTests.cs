/*
 * Searches the source of the game for code that asks a clock and compares the result with a list
 * kept next to the tests. It reads the list, gathers each kind of clock per source file, and
 * matches the two in both directions. A new use fails the test until it is listed, and a listed
 * line fails once nothing matches it, so the list cannot go stale.
 */
using System.Text.RegularExpressions;
using SableFen.Balance;

namespace SableFen.Game.Tests.Core;

/// <summary>
/// Waits and days are read from one clock, by types that mend what a wrong one has left behind. Whoever else asks a clock stands in
/// a list.
/// </summary>
public sealed partial class ClockUseTests
{
    /// <summary>
    /// A line reads "Date &lt;- place" or "RealTime &lt;- place", and what follows a # is a remark.
    /// Lines without the arrow are skipped. Places are relative to src/Game and written with
    /// forward slashes on every system.
    /// </summary>
    private const string ListPath = "tests/Game.Tests/allowed-clocks.txt";

    [Fact]
    public void Only_who_is_listed_asks_a_clock()
    {
        (string Clock, string Place)[] listed =
        [
            .. File.ReadLines(Path.Combine(RepoPaths.Root, ListPath))
                .Where(line => line.Contains(" <- ", StringComparison.Ordinal))
                .Select(line => line.Split('#')[0].Split(" <- ", StringSplitOptions.TrimEntries))
                .Select(line => (line[0], line[1])),
        ];
        // Comments are cut away before the search, so a clock that is only mentioned does not
        // count. Clock.RealTime is a kind of its own and every other match counts as Date; several
        // uses of one kind in a file make one entry.
        string game = Path.Combine(RepoPaths.Root, "src", "Game");
        (string Clock, string File)[] found =
        [
            .. Directory
                .EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
                .Select(file =>
                    (
                        Name: Path.GetRelativePath(game, file).Replace('\\', '/'),
                        Code: Comment().Replace(File.ReadAllText(file), "")
                    )
                )
                .Where(file =>
                    !file.Name.StartsWith("obj/", StringComparison.Ordinal)
                    && !file.Name.StartsWith("bin/", StringComparison.Ordinal)
                )
                .SelectMany(file =>
                    Clocks()
                        .Matches(file.Code)
                        .Select(match => (match.Value == "Clock.RealTime" ? "RealTime" : "Date", file.Name))
                )
                .Distinct(),
        ];
        // Both directions use Covers, so one line for a folder can answer for many files and is
        // gone only when none of them asks that clock.
        string[] faults =
        [
            .. found
                .Where(use => !Array.Exists(listed, line => Covers(line, use)))
                .Select(use => $"new: {use.Clock} <- {use.File}"),
            .. listed
                .Where(line => !Array.Exists(found, use => Covers(line, use)))
                .Select(line => $"gone: {line.Clock} <- {line.Place}"),
        ];
        Assert.True(faults.Length == 0, $"{ListPath} does not match the code:\n{string.Join('\n', faults)}");
    }

    /// <summary>
    /// The place is a prefix: "Net/" would cover each file below that folder, and a full path
    /// covers its own file. The kind must match too, so leave for Date gives none for RealTime.
    /// </summary>
    private static bool Covers((string Clock, string Place) line, (string Clock, string File) use) =>
        line.Clock == use.Clock && use.File.StartsWith(line.Place, StringComparison.Ordinal);

    /// <summary>
    /// Whoever adds another way to ask the time has to add it here, or its uses go unseen. The last
    /// alternative takes a whole family of calls, whatever word stands between GetNumberOf and
    /// FromMilestone.
    /// </summary>
    [GeneratedRegex(
        @"\bClock\.(Now|UtcNow|RealTime)\b|\bDateTime(Offset)?\.(Utc)?Now\b|\bGameClock\.Now\b|\bServerNow\b|\blServerTime\b|\bGetNumberOf\w+FromMilestone\("
    )]
    private static partial Regex Clocks();

    /// <summary>
    /// The dot does not match a line feed, so each match ends with its line.
    /// </summary>
    [GeneratedRegex("//.*")]
    private static partial Regex Comment();
}
