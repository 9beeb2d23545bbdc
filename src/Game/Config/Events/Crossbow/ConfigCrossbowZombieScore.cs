/*
 * Looks up the points for a killed zombie by its model, with a fallback for models that have no
 * row.
 */
namespace SableFen.Game.Config;

/// <summary>Points for a kill in a crossbow trial.</summary>
public sealed class ConfigCrossbowZombieScoreRecord
{
    /// <summary>The model.</summary>
    public int ZombieType;
    public int Score;
}

public sealed class ConfigCrossbowZombieScore() : GConfigDataTable<ConfigCrossbowZombieScoreRecord>("ConfigCrossbowZombieScore")
{
    public ConfigCrossbowZombieScoreRecord? GetRecordsById(int id) => records.Find(row => row.ZombieType == id);

    /// <summary>
    /// A model without a row scores 1, while a row with a Score of 0 does score 0.
    /// </summary>
    public int GetScoreByZombieId(int zombieid) => GetRecordsById(zombieid)?.Score ?? 1;
}
