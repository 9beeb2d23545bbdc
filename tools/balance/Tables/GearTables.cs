using SableFen.Balance.Design;

namespace SableFen.Balance.Tables;

/// <summary>The fighters' gear, its levels, and how hard a hit on gear of that strength may be.</summary>
public static class GearTables
{
    public static IEnumerable<TableText> Build() => [Pieces(), Levels(), DamageLimits()];

    private static TableText Pieces()
    {
        var table = new TableText(Schemas.Gears);
        foreach (var (index, set) in Gears.Sets.Index())
        {
            foreach (var slot in Gears.Slots)
            {
                var (id, key) = (Gears.Id(index, slot), Gears.Key(set, slot));
                table.Add(
                    id,
                    (int)slot,
                    set.Level,
                    set.Medals,
                    set.Gold,
                    set.FirstPoints,
                    TextIds.GearName(id),
                    $"gear.{key}",
                    key
                );
            }
        }

        return table;
    }

    private static TableText Levels()
    {
        var table = new TableText(Schemas.GearLevels);
        foreach (var (index, set) in Gears.Sets.Index())
        {
            foreach (var slot in Gears.Slots)
            {
                for (var level = 1; level <= Gears.LastLevel; level++)
                {
                    table.Add(Gears.Id(index, slot), level, set.UpgradeAt(level), 0, set.PointsAt(level));
                }
            }
        }

        return table;
    }

    /// <summary>The limits keep every gun useful against everybody, from a newcomer's to the last.</summary>
    private static TableText DamageLimits()
    {
        const int Width = 50;
        var table = new TableText(Schemas.DamageLimits);
        int least = Gears.LeastHealth,
            most = Gears.Slots.Length * Gears.Sets.Max(set => set.LastPoints);
        for (int from = least, id = 1; from <= most; from += Width, id++)
        {
            // The weakest fighter of the band outlasts one hit less than the fewest, the strongest does not outlast the most.
            var last = from + Width - 1;
            table.Add(id, from, last, (last + Gears.MostHits - 1) / Gears.MostHits, (from - 1) / (Gears.FewestHits - 1));
        }

        return table;
    }
}
