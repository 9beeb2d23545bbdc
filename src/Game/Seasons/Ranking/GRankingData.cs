namespace SableFen.Game.Seasons;

/// <summary>A row of a leaderboard.</summary>
/// <param name="CountryCode">Also the name of the flag's sprite.</param>
/// <param name="Rank">From 1; 0 is unranked.</param>
/// <param name="pvpData">The player's loadout, in PvP.</param>
public sealed partial record GRankingData(string PlayerName, string CountryCode, long Rank, int Point, string pvpData = "")
{
    /// <summary>From the server's "alias_country". The alias may hold "_" itself.</summary>
    public static GRankingData? Parse(string? name_countrycode, long rank, int point, string rawPvPData) =>
        name_countrycode?.LastIndexOf('_') is >= 0 and int cut
            ? new(name_countrycode[..cut], name_countrycode[(cut + 1)..], rank, point, rawPvPData)
            : null;
}
