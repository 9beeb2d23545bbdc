using static SableFen.Balance.Missions.WavePatterns;

namespace SableFen.Balance.Missions;

/// <summary>Five waves, the district whose zombies they bring, and the factor on those zombies' health.</summary>
public sealed record WaveBlock(int District, double Health, string[] Waves);

/// <summary>The battles that come in blocks of five waves.</summary>
public static class EndlessModes
{
    /// <summary>Entries in the order in which a sweep's portals open, to and fro across the room.</summary>
    private const string Portals = "clrfgwtb";

    /// <summary>
    /// The endless watch. When its nine blocks are through, the last three come again with a growing factor; they share a
    /// district so that health never falls.
    /// </summary>
    public static readonly WaveBlock[] Endless =
    [
        new(1, 1.0, Block(March("drifter", "stoker"), "drifter")),
        new(1, 1.5, Block(Pincer("drifter", "hound"), "stoker")),
        new(2, 1.0, Block(Rush("drifter.runner", "bilge"), "drifter.hat")),
        new(2, 1.3, Block(Siege("stoker", "constable.shield", "hound"), "constable")),
        new(3, 1.0, Block(Doors("drifter.runner", "stoker"), "drifter.runner")),
        new(4, 1.0, Block(Siege("drifter", "constable.armed", "drowned"), "stoker.runner")),
        new(6, 0.6, Block(Siege("constable.hat", "stoker.giant", "toad"), "constable.armed")),
        new(6, 1.0, Block(Siege("drifter.runner", "constable.armed", "hound"), "stoker.giant")),
        new(6, 1.4, Block(Rush("stoker.runner", "drifter.giant"), "constable.armed")),
    ];

    /// <summary>Sweeps of the player's own floor: little room, so few at a time. Each block ends in a bonus wave.</summary>
    public static readonly WaveBlock[] Sweeps =
    [
        new(1, 0.8, Sweep(2, "drifter.old", "drifter")),
        new(1, 1.3, Sweep(3, "drifter", "stoker")),
        new(1, 2.0, Sweep(4, "drifter.hat", "hound")),
        new(1, 3.0, Sweep(5, "constable", "bilge")),
    ];

    /// <summary>Four waves of a pattern and a horde.</summary>
    private static string[] Block(string[] shape, string horde) =>
        [.. shape[..4], $"!9 {horde} c/0.9, 4 {horde} l+3/1.2, 4 {horde} r+5/1.2"];

    /// <summary>A portal lets out all of its row at once, so each zombie has a portal and a second of his own.</summary>
    private static string[] Sweep(int first, string common, string rare) =>
        [
            .. Enumerable
                .Range(first, 4)
                .Select(count =>
                    string.Join(
                        ", ",
                        Enumerable.Range(0, count).Select(i => $"1 {(i % 3 == 2 ? rare : common)} {Portals[i]}+{2 * i}/1")
                    )
                ),
            $"!{2 + (first / 4)} drifter c/1",
        ];
}
