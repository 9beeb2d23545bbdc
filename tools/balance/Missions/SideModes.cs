using SableFen.Balance.Design;
using static SableFen.Balance.Missions.WavePatterns;

namespace SableFen.Balance.Missions;

/// <summary>Battles outside the districts' campaigns. Most of them are battles of the campaign fought again, under other rules.</summary>
public static class SideModes
{
    /// <summary>Cash for a battle at an open point of the world map, times its district.</summary>
    public const int OpenPay = 250;

    /// <summary>The open points: five battles of each of the first four districts, the easy ones first.</summary>
    public static (Chapter Chapter, int Number)[] OpenBattles =>
        Campaign.Chapters.Take(4).SelectMany(chapter => new[] { 1, 4, 7, 10, 13 }.Select(number => (chapter, number))).ToArray();

    /// <summary>Guns that have challenges, in the order in which they open.</summary>
    public static readonly int[] ChallengeGuns = [2, 1, 9, 4, 3, 7, 10, 5, 15, 11, 14, 8, 13, 12, 16];

    /// <summary>
    /// The endless watch: nine blocks of five waves, each with the district whose zombies it brings. When they are through, the last
    /// three come again, so those must stand up to any gun.
    /// </summary>
    public static readonly (int District, string[] Waves)[] Endless =
    [
        (1, Block(March("drifter", "stoker"), Horde("drifter"))),
        (1, Block(Pincer("drifter", "hound"), Horde("stoker"))),
        (2, Block(Rush("drifter.runner", "bilge"), Horde("drifter.hat"))),
        (2, Block(Siege("stoker", "constable.shield", "hound"), Horde("constable"))),
        (3, Block(Doors("drifter.runner", "stoker"), Horde("drifter.runner"))),
        (4, Block(Flood("drifter", "constable.armed", "drowned"), Horde("stoker.runner"))),
        (5, Block(Siege("constable.hat", "stoker.giant", "hound"), Horde("constable.armed"))),
        (6, Block(Flood("drifter.runner", "constable.armed", "hound"), Horde("stoker.giant"))),
        (6, Block(Rush("stoker.runner", "drifter.giant"), Horde("constable.armed"))),
    ];

    /// <summary>Sweeps of the player's own floor: little room, so few at a time. Each ends in a bonus wave.</summary>
    public static readonly (int District, string[] Waves)[] Sweeps =
    [
        (1, Block(Lesson("drifter", "drifter.old"), "6 drifter.old c/1.5")),
        (1, Block(Harvest("drifter", "stoker"), "6 drifter.old l/1.2, 2 hound r+2/1.5")),
        (2, Block(Lesson("hound", "drifter"), "8 drifter.old c/1.2")),
        (3, Block(Harvest("drifter.hat", "bilge"), "8 drifter.old r/1, 3 hound l+2/1.5")),
    ];

    /// <summary>Four waves of a pattern and a peak.</summary>
    private static string[] Block(string[] shape, string peak) =>
        [.. Enumerable.Range(0, 4).Select(wave => shape[Math.Min(wave, shape.Length - 1)]), peak];

    private static string Horde(string kind) => $"!9 {kind} c/0.9, 4 {kind} l+3/1.2, 4 {kind} r+5/1.2";
}
