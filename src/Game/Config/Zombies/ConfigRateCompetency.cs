namespace SableFen.Game.Config;

/// <summary>The four weights of a mode's difficulty. The game ships no such file.</summary>
public sealed class RateCompetency
{
    public int modeId;
    public string modeName = "";
    public float X,
        Y,
        Z,
        T;
}

public sealed class ConfigRateCompetency() : GConfigDataTable<RateCompetency>("ConfigRateCompetency")
{
    public RateCompetency? GetRateCompetency(int modeId) => FindRecordByIndex(nameof(RateCompetency.modeId), modeId);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(RateCompetency.modeId));
}
