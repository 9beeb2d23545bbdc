/*
 * Keeps fence rows indexed by idFence once the data loads; lookups go through that index, so both
 * must name the same field.
 */
namespace SableFen.Game.Config;

/// <summary>The health of a fence.</summary>
public sealed class FenceConfig
{
    public int idFence,
        HP;
}

public sealed class ConfigFence() : GConfigDataTable<FenceConfig>("ConfigFence")
{
    public FenceConfig? GetFenceBygId(int idFence) => FindRecordByIndex(nameof(FenceConfig.idFence), idFence);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(FenceConfig.idFence));
}
