/*
 * Holds the price and gear points of each level of each piece of gear. Single levels are found by
 * a scan, all levels of a piece through the index built on load.
 */
namespace SableFen.Game.Config;

/// <summary>One level of a piece of gear, counted from 1.</summary>
public sealed class GearUpgradeRecord
{
    public int gearId,
        level;

    /// <summary>Of the next level.</summary>
    public int priceMedal,
        priceGold;
    public int gearPoint;
}

public sealed class ConfigGearUpgrade() : GConfigDataTable<GearUpgradeRecord>("ConfigGearUpgrade")
{
    public GearUpgradeRecord? GetConfigByIdAndLevel(int id, int level) =>
        records.Find(row => row.gearId == id && row.level == level);

    public List<GearUpgradeRecord>? GetConfigsById(int id) => FindRecordsByIndex(nameof(GearUpgradeRecord.gearId), id);

    /// <summary>
    /// Counts rows, so it equals the highest level only while levels run from 1 without gaps or
    /// repeats.
    /// </summary>
    public int GetMaxLevel(int gearid) => records.Count(row => row.gearId == gearid);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(GearUpgradeRecord.gearId));
}
