namespace SableFen.Game.Config;

/// <summary>How a mode mixes weak, normal and strong zombies. The game ships no such file.</summary>
public sealed class RateGroupZombie
{
    public int modeId;
    public string modeName = "";
    public int weakZombie,
        normalZombie,
        strongZombie;
}

public sealed class ConfigRateGroupZombie() : GConfigDataTable<RateGroupZombie>("ConfigRateGroupZombie")
{
    public RateGroupZombie? GetRateGroupZombie(int modeId) => FindRecordByIndex(nameof(RateGroupZombie.modeId), modeId);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(RateGroupZombie.modeId));
}
