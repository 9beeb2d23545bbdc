/*
 * Holds the daily rewards and indexes them by day when the table loads; GetConfigByDay reads that
 * index, so it needs the load first.
 */
namespace SableFen.Game.Config;

/// <summary>What a day of play in a row brings.</summary>
public sealed class DailyBonusConfig
{
    public int day,
        type;
    public string icon = "";
    public int num;
}

public sealed class ConfigDailyBonus() : GConfigDataTable<DailyBonusConfig>("ConfigDailyBonus")
{
    public DailyBonusConfig? GetConfigByDay(int day) => FindRecordByIndex(nameof(DailyBonusConfig.day), day);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(DailyBonusConfig.day));
}
