/*
 * Turns the chance text of each row into numbers once, when the table has loaded, so that a draw
 * only has to add them up. A caller picks the row for a player's tier and then asks that row for a
 * token count.
 */
using System.Globalization;
using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>How many event tokens zombies leave, for players of some tiers of the battle pass.</summary>
public sealed class ConfigF4ItemDropRateRecord
{
    public int id,
        minTier,
        maxTier;

    /// <summary>Chances in percent, each with its tokens: 50:1;30:2;20:5.</summary>
    public string percentStr = "";

    /// <summary>The same in thousandths.</summary>
    [NotInFile]
    public (int PerMille, int Tokens)[] Chances = [];

    public int GetTokenNumber()
    {
        // The chances work as running sums: 50:1;30:2;20:5 gives 500, 800 and 1000, so a roll of
        // 650 passes the first and pays 2 tokens. A roll beyond the last sum finds the default
        // pair and pays 0.
        int roll = Rng.Range(0, 1000);
        int sum = 0;
        return Array.Find(Chances, chance => roll <= (sum += chance.PerMille)).Tokens;
    }
}

public sealed class ConfigF4ItemDropRate() : GConfigDataTable<ConfigF4ItemDropRateRecord>("ConfigF4ItemDropRate")
{
    /// <summary>
    /// Both ends of the tier range count. Where ranges overlap the earlier row wins, and a tier
    /// outside them all gives null.
    /// </summary>
    public ConfigF4ItemDropRateRecord? GetRecordByTier(int crtEvtTier) =>
        records.Find(row => row.minTier <= crtEvtTier && crtEvtTier <= row.maxTier);

    protected override void OnDataLoaded()
    {
        for (int row = 0; row < count; row++)
        {
            // Empty entries are dropped, so a trailing semicolon does no harm and an empty text
            // leaves no chances.
            records[row].Chances = Array.ConvertAll(
                records[row].percentStr.Split(';', StringSplitOptions.RemoveEmptyEntries),
                entry => Read(entry, LocationOf(row))
            );
        }
    }

    /// <summary>
    /// Decimal keeps 12.5 exact, so it becomes 125; digits past the first decimal are cut off. The
    /// token count takes digits only, without sign or spaces. One bad entry throws and names its
    /// row.
    /// </summary>
    private static (int PerMille, int Tokens) Read(string entry, string place) =>
        entry.Split(':') is [var percent, var tokens]
        && decimal.TryParse(percent, NumberStyles.Float, CultureInfo.InvariantCulture, out decimal chance)
        && chance is >= 0 and <= 100
        && int.TryParse(tokens, NumberStyles.None, CultureInfo.InvariantCulture, out int number)
            ? ((int)(chance * 10), number)
            : throw new InvalidDataException(
                $"{place}: \"{entry}\" is not a chance in percent and a number of tokens, as in 12.5:3."
            );
}
