/*
 * Saves a career's battles as a padded text table with a closing summary, and as a chart of the
 * same name, in artifacts/pictures under the root of the repository. The overload for battles
 * feeds Lines to the overload for plain text and then calls CareerChart. Writing again under the
 * same name replaces both.
 */
using System.Globalization;
using SableFen.Balance;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>Writes a career, battle by battle, as a text table and a chart.</summary>
internal static class CareerReport
{
    /// <summary>
    /// Must keep the order of the cells in Lines, where nothing checks that they match.
    /// </summary>
    private static readonly string[] heads =
    [
        "battle",
        "mission",
        "end",
        "seconds",
        "dead time",
        "health",
        "wounds",
        "kits",
        "shots",
        "heads",
        "kills",
        "gun",
        "parts",
        "damage",
        "cash",
        "gold",
        "level",
        "hours",
    ];

    public static void Write(string name, IReadOnlyList<BattleRecord> battles)
    {
        // An empty career writes nothing: the average in the summary and the chart both need at
        // least one battle.
        if (battles.Count > 0)
        {
            Write(name, Lines(battles));
            CareerChart.Save(PathOf(name + ".png"), battles);
        }
    }

    public static void Write(string name, IEnumerable<string> lines) => File.WriteAllLines(PathOf(name + ".txt"), lines);

    private static string PathOf(string file) =>
        Path.Combine(Directory.CreateDirectory(Path.Combine(RepoPaths.Root, "artifacts", "pictures")).FullName, file);

    private static IEnumerable<string> Lines(IReadOnlyList<BattleRecord> battles)
    {
        // The string array is passed on as the array of cells, so each heading gets a column of
        // its own.
        yield return Line(heads);
        foreach ((int i, BattleRecord record) in battles.Index())
        {
            yield return Line(
                i + 1,
                record.Name,
                record.Won ? "won" : "LOST",
                (int)record.Seconds,
                Math.Round(record.DeadTime, 1),
                record.Health,
                record.Wounds,
                record.Kits,
                record.Shots,
                record.HeadShots,
                record.Kills,
                record.Gun,
                record.Parts,
                record.Damage,
                record.Cash,
                record.Gold,
                record.Level,
                Math.Round(record.HoursPlayed, 1)
            );
        }

        yield return string.Create(
            CultureInfo.InvariantCulture,
            $"{battles.Count} battles, {battles.Count(record => !record.Won)} lost, {battles.Sum(record => record.Seconds) / 60f:0} minutes of fighting, {battles.Average(record => record.DeadTime):0.0} s of dead time a battle"
        );
    }

    /// <summary>
    /// Cells are padded on the right to 12 characters, and a longer one shifts the rest of its row.
    /// The invariant culture keeps the decimal point the same on every machine.
    /// </summary>
    private static string Line(params object[] cells) =>
        string.Concat(cells.Select(cell => string.Create(CultureInfo.InvariantCulture, $"{cell, -12}"))).TrimEnd();
}
