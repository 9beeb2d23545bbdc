/*
 * Makes a mod's description by putting its stats at a level into its text; drones take theirs from
 * ModManager's table by whole level, others from StatsAt.
 */
using SableFen.Game.Arsenal;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

public sealed partial class ModRecord
{
    public bool IsDrone => Type == (int)ModType.Companion;

    /// <summary>What it does at a level, in a sentence.</summary>
    public string DescribeAt(float level)
    {
        float[] stats = IsDrone ? ModManager.GetDroneStats(Id, (int)level) : StatsAt(level);
        // The texts hold a line break as a backslash and an n, two characters that become a real
        // one here.
        return VUtil.ParseString(DesId, [.. stats.Cast<object>()]).Replace("\\n", "\n", StringComparison.Ordinal);
    }
}
