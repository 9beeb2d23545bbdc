/*
 * Groups wave rows by level: the index is built on level alone, so one level can return several
 * rows, one per wave.
 */
namespace SableFen.Game.Config;

/// <summary>How demanding a wave of a level is.</summary>
public sealed class WaveBattle
{
    public int level,
        wave;
    public float competency;
}

public sealed class ConfigWaveBattle() : GConfigDataTable<WaveBattle>("ConfigWaveBattle")
{
    public List<WaveBattle>? GetWaveBattle(int level) => FindRecordsByIndex(nameof(WaveBattle.level), level);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(WaveBattle.level));
}
