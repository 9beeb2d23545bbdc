/*
 * Turns each crate's reward texts into numeric bounds and rates once the rows are loaded.
 * OnDataLoaded calls ParseData on each row, which passes each text through Take and stores the
 * numbers in fields that the table file does not supply.
 */
using System.Globalization;

namespace SableFen.Game.Config;

/// <summary>A crate of the older table, which no feature reads. Its rewards are whole numbers joined by ";".</summary>
public sealed class ConfigLootBoxRecord
{
    public byte Type;
    public int DropRate;
    public ushort TimeOpen,
        SkipMinsPerGold;
    public string RewardCash = "",
        RewardGold = "",
        RewardBoost = "",
        RewardConsumable = "",
        RewardSkinPart = "";

    [NotInFile]
    public int MinCash,
        MaxCash,
        MinGold,
        MaxGold,
        RateBoost,
        MinBoost,
        MaxBoost,
        RateConsumable,
        MinConsumable,
        MaxConsumable,
        NumofTypeSkinPart,
        MinNumofSkinPart,
        MaxNumofSkinPart;

    internal void ParseData()
    {
        (MinCash, MaxCash, _) = Take(ref RewardCash, 2);
        (MinGold, MaxGold, _) = Take(ref RewardGold, 2);
        (RateBoost, MinBoost, MaxBoost) = Take(ref RewardBoost, 3);
        (RateConsumable, MinConsumable, MaxConsumable) = Take(ref RewardConsumable, 3);
        (NumofTypeSkinPart, MinNumofSkinPart, MaxNumofSkinPart) = Take(ref RewardSkinPart, 3);
    }

    private static (int, int, int) Take(ref string text, int count)
    {
        // Numbers past count are dropped; fewer than count, or a part that is no whole number,
        // throw. With count 2, "5;10;7" gives 5 and 10.
        int[] numbers =
            text == ""
                ? new int[count]
                : Array.ConvertAll(text.Split(';')[..count], part => int.Parse(part, CultureInfo.InvariantCulture));
        // Empties the record's own field through the ref, so parsing a row again would reset its
        // numbers to 0.
        text = "";
        return (numbers[0], numbers[1], numbers.ElementAtOrDefault(2));
    }
}

public sealed class ConfigLootBox() : GConfigDataTable<ConfigLootBoxRecord>("ConfigLootBox")
{
    protected override void OnDataLoaded() => records.ForEach(row => row.ParseData());
}
