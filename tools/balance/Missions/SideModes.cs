namespace SableFen.Balance.Missions;

/// <summary>Battles outside the districts' campaigns. Most of them are battles of the campaign fought again, under other rules.</summary>
public static class SideModes
{
    /// <summary>Cash for a battle at an open point of the world map, times its district.</summary>
    public const int OpenPay = 250;

    /// <summary>The open points: five battles of each of the first four districts, the easy ones first.</summary>
    public static (Chapter Chapter, int Number)[] OpenBattles =>
        Campaign.Chapters.Take(4).SelectMany(chapter => new[] { 1, 4, 7, 10, 13 }.Select(number => (chapter, number))).ToArray();
}
