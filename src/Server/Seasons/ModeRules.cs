namespace SableFen.Server.Seasons;

/// <summary>The calendar and the energy of one season mode.</summary>
/// <param name="Ids">Rows of the game's season table, taken in turn. None closes the mode.</param>
internal sealed record ModeRules(
    DateTimeOffset Begins,
    double Hours,
    int[] Ids,
    int MaxEnergy,
    int SecondsPerPoint,
    int GoldPerPoint,
    int HighestScore
)
{
    public const string NoSeason = "na";

    public static readonly ModeRules Closed = new(default, 0, [], 0, 0, 0, 0);

    /// <summary>The running season and its milliseconds left. Its code holds its number, so an id can come round again.</summary>
    public (string Code, long Left) SeasonAt(string mode, DateTimeOffset now)
    {
        long length = (long)(Hours * 3_600_000);
        if (Ids.Length == 0 || length <= 0)
        {
            return (NoSeason, 0);
        }

        // The game takes a season with less than a second left for over, so that second belongs to the next.
        long since = now.ToUnixTimeMilliseconds() - Begins.ToUnixTimeMilliseconds(),
            number = (long)Math.Floor((since + 1000.0) / length);
        int id = Ids[(number % Ids.Length + Ids.Length) % Ids.Length];
        return (FormattableString.Invariant($"{mode}_{number}_{id}"), (number + 1) * length - since);
    }
}
