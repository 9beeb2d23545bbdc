using System.Globalization;

namespace SableFen.Balance.Missions;

/// <summary>
/// Wave patterns: the pacing that a mission can have. Each turns a few kinds into waves; what it makes can be read, and replaced
/// by waves written by hand. The first kind is the one that the mission is about.
/// </summary>
public static class WavePatterns
{
    /// <summary>Meet something new: alone, then among familiar ones, then for real.</summary>
    public static string[] Lesson(string fresh, string known) =>
        [
            Join(Of(2, fresh, "c", 0, 2.8)),
            Join(Of(5, known, "l", 0, 1), Of(2, fresh, "r", 3, 2)),
            Join(Of(4, known, "r", 0, 1.2), Of(3, fresh, "c", 2, 1.6), Of(2, known, "l", 5, 1)),
            Join(Of(6, known, "c", 0, 1), Of(4, fresh, "l", 2, 1.5), Of(2, fresh, "r", 7, 1.5)),
        ];

    /// <summary>A column that grows.</summary>
    public static string[] March(string front, string rear) =>
        [
            Join(Of(6, front, "c", 0, 1.1)),
            Join(Of(5, front, "c", 0, 1), Of(2, rear, "l", 3, 1.6)),
            Join(Of(5, front, "l", 0, 1), Of(3, rear, "c", 2, 1.6)),
            Join(Of(7, front, "c", 0, 0.9), Of(4, rear, "r", 2, 1.6)),
        ];

    /// <summary>From both sides, in turn and then together.</summary>
    public static string[] Pincer(string left, string right) =>
        [
            Join(Of(4, left, "l", 0, 1.1), Of(1, right, "r", 3, 1)),
            Join(Of(4, right, "r", 0, 1.2), Of(2, left, "l", 2, 1.2)),
            Join(Of(5, left, "l", 0, 1.2), Of(4, right, "r", 0.8, 1.3)),
            Join(Of(6, left, "l", 0, 1.1), Of(5, right, "r", 0, 1.2), Of(3, left, "c", 5, 1)),
        ];

    /// <summary>Windows, hatches and stacks: little warning, little distance.</summary>
    public static string[] Doors(string first, string second) =>
        [
            Join(Of(3, first, "w", 0, 2.2), Of(2, first, "g", 2, 2.4)),
            Join(Of(3, first, "t", 0, 2.2), Of(3, second, "c", 1.5, 1.4)),
            Join(Of(4, first, "w", 0, 1.9), Of(3, second, "g", 2, 2.2), Of(2, first, "r", 5, 1)),
            Join(Of(4, first, "g", 0, 1.8), Of(4, first, "t", 1, 2), Of(4, second, "w", 3, 1.8)),
        ];

    /// <summary>Bursts of fast ones with silence between, and slow ones to spoil the aim.</summary>
    public static string[] Rush(string fast, string slow) =>
        [
            Join(Of(4, fast, "l", 0, 0.8)),
            Join(Of(3, slow, "c", 0, 1.4), Of(3, fast, "r", 4, 0.7)),
            Join(Of(5, fast, "c", 0, 0.8)),
            Join(Of(4, slow, "r", 0, 1.3), Of(3, fast, "l", 4.8, 0.8)),
            Join(Of(4, fast, "l", 0, 0.8), Of(4, fast, "r", 3.2, 0.8), Of(3, slow, "c", 1.6, 1.4)),
        ];

    /// <summary>Many, slow and weak. The player breathes out and counts money.</summary>
    public static string[] Harvest(string weak, string spice) =>
        [
            Join(Of(6, weak, "c", 0, 1)),
            Join(Of(6, weak, "l", 0, 1), Of(1, spice, "r", 4, 0.7)),
            Join(Of(6, weak, "r", 0, 0.9), Of(4, weak, "c", 2.4, 1), Of(2, spice, "l", 4.8, 2.1)),
        ];

    /// <summary>The peak of a chapter: everything it taught, in one place.</summary>
    public static string[] Siege(string body, string strong, string nuisance) =>
        [
            Join(Of(5, body, "c", 0, 1), Of(2, strong, "l", 3, 2)),
            Join(Of(5, body, "l", 0, 1.1), Of(2, strong, "r", 2, 2), Of(2, nuisance, "c", 5, 1.2)),
            Join(Of(3, strong, "c", 0, 2), Of(4, nuisance, "l", 2, 1.2), Of(3, body, "r", 5, 1)),
            "!" + Join(Of(7, body, "c", 0, 1), Of(3, strong, "l", 2, 2), Of(4, nuisance, "r", 5, 1.2)),
        ];

    /// <summary>No rest until the time is up: one long stream, thicker with every quarter.</summary>
    public static string[] Flood(string body, string strong, string nuisance) =>
        [
            Join(
                Of(5, body, "c", 0, 2.4),
                Of(3, body, "l", 7, 2.4),
                Of(2, strong, "r", 12, 4),
                Of(3, nuisance, "l", 18, 1.6),
                Of(4, body, "c", 23, 1.8)
            ),
            "!"
                + Join(
                    Of(5, body, "r", 0, 1.8),
                    Of(3, strong, "c", 5, 3.4),
                    Of(4, nuisance, "l", 11, 1.6),
                    Of(5, body, "c", 17, 1.6),
                    Of(3, strong, "r", 22, 2.8),
                    Of(6, body, "l", 27, 1.5),
                    Of(4, nuisance, "r", 34, 1.5),
                    Of(4, strong, "c", 40, 2.6),
                    Of(8, body, "r", 46, 1.5),
                    Of(8, body, "c", 58, 1.5)
                ),
        ];

    /// <summary>Two waves of escort, then the boss with a few of them.</summary>
    public static string[] Boss(string boss, string escort, string second) =>
        [
            Join(Of(5, escort, "c", 0, 1.1)),
            Join(Of(4, escort, "l", 0, 1.2), Of(2, second, "r", 2.4, 1.8)),
            "!" + Join(Of(1, boss, "b", 0, 0.7), Of(4, escort, "l", 6.4, 3.5), Of(3, second, "r", 11.2, 4.9)),
        ];

    /// <summary>A boss who calls: he comes first, and every howl brings the next of the later waves.</summary>
    public static string[] Caller(string boss, string escort, string second) =>
        [
            "!" + Join(Of(1, boss, "b", 0, 0.7), Of(3, escort, "l", 3.2, 2.1)),
            Join(Of(4, escort, "c", 0, 1.8)),
            Join(Of(3, escort, "r", 0, 1.8), Of(2, second, "l", 2.4, 2.1)),
            Join(Of(5, escort, "l", 0, 1.5)),
        ];

    /// <summary>
    /// Some kinds have entries of their own: crawlers and bats a route, throwers a post, runners no windows. One giant stands for two.
    /// </summary>
    private static string Of(int count, string zombie, string entry, double start, double spacing)
    {
        var kind = zombie.Split('.')[0];
        var own = kind switch
        {
            "rafter" or "bat" => entry is "l" or "w" or "c" ? "1" : "2",
            "apothecary" => entry is "g" or "w" or "t" ? "g" : "f",
            "hound" or "drowned" or "toad" or "chorister" => entry is "w" or "g" ? "l"
            : entry is "t" ? "r"
            : entry,
            _ => entry,
        };
        var crowd = zombie.EndsWith(".giant", StringComparison.Ordinal) ? Math.Max(1, count / 2) : count;
        return string.Create(CultureInfo.InvariantCulture, $"{crowd} {zombie} {own}+{start}/{spacing}");
    }

    private static string Join(params string[] groups) => string.Join(", ", groups);
}
