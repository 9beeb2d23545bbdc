namespace SableFen.Game.Config;

/// <summary>The version of an A/B campaign that this build knows.</summary>
public sealed class ConfigABTestVersionRecord
{
    public string CampaignName = "";
    public int Version;
}

public sealed class ConfigABTestVersion() : GConfigDataTable<ConfigABTestVersionRecord>("ConfigABTestVersion")
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(ConfigABTestVersionRecord.CampaignName));
}
