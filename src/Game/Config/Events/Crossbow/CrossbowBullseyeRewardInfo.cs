using System.Globalization;
using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>
/// What a ring of the bull's-eye pays. The three texts hold groups apart by "&amp;", and a group's choices apart by "|"; one choice of
/// each group is drawn.
/// </summary>
public sealed class CrossbowBullseyeRewardInfoRecord
{
    /// <summary>The ring, from the centre.</summary>
    public int ColorId;
    public string Color = "",
        Type = "";

    /// <summary>Percent.</summary>
    public string Rate = "";
    public string Amount = "";

    public void PrintInfo() => Log.Info($"Ring {ColorId} ({Color}): {Type}, {Rate} %, {Amount}");
}

/// <summary>A drawn reward.</summary>
public sealed record CrossbowBullseyeRewardInfoRecordLite(string Type, int Amount)
{
    public void PrintInfo() => Log.Info($"{Type} {Amount}");
}

public sealed class CrossbowBullseyeRewardInfo()
    : GConfigDataTable<CrossbowBullseyeRewardInfoRecord>("CrossbowBullseyeRewardInfo")
{
    public CrossbowBullseyeRewardInfoRecord? GetRecordsById(int id) => records.Find(row => row.ColorId == id);

    /// <summary>Draws the rewards of one hit, each kind once. Texts that do not match one another pay less, or nothing.</summary>
    public List<CrossbowBullseyeRewardInfoRecordLite> GetItemsById(int id)
    {
        if (GetRecordsById(id) is not { } ring)
        {
            return [];
        }

        string[] types = Split(ring.Type, '&'),
            rates = Split(ring.Rate, '&'),
            amounts = Split(ring.Amount, '&');
        if (types.Length != rates.Length || types.Length != amounts.Length)
        {
            return [];
        }

        return
        [
            .. types
                .Select((type, group) => Draw(Split(type, '|'), Split(rates[group], '|'), Split(amounts[group], '|')))
                .OfType<CrossbowBullseyeRewardInfoRecordLite>()
                .GroupBy(
                    item => item.Type,
                    (type, items) => new CrossbowBullseyeRewardInfoRecordLite(type, items.Sum(item => item.Amount))
                )
                .OrderBy(item => item.Type, StringComparer.Ordinal),
        ];
    }

    /// <summary>A text that cannot be read must fail here, and not at the first hit.</summary>
    protected override void OnDataLoaded()
    {
        foreach (CrossbowBullseyeRewardInfoRecord ring in records)
        {
            ring.PrintInfo();
            GetItemsById(ring.ColorId).ForEach(item => item.PrintInfo());
        }
    }

    private static CrossbowBullseyeRewardInfoRecordLite? Draw(string[] types, string[] rates, string[] amounts)
    {
        if (types.Length == 0 || types.Length != rates.Length || types.Length != amounts.Length)
        {
            return null;
        }

        int[] numbers = Array.ConvertAll(amounts, Number);
        int chosen = 0;
        if (types.Length > 1)
        {
            int roll = Rng.Range(1, 101);
            chosen = Math.Max(0, Array.FindIndex(Array.ConvertAll(rates, Number), rate => (roll -= rate) <= 0));
        }

        return new(types[chosen], numbers[chosen]);
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static string[] Split(string text, char mark) => text.Split(mark, StringSplitOptions.RemoveEmptyEntries);
}
