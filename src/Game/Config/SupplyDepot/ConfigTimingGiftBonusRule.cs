namespace SableFen.Game.Config;

/// <summary>A reward for so many spins.</summary>
public sealed class ConfigTGBonusRuleData
{
    public int numSpin;

    /// <summary>0 is cash, 1 gold.</summary>
    public int rewardtype;
    public int rewardvalue;
    public string icon = "";
}

public sealed class ConfigTimingGiftBonusRule() : GConfigDataTable<ConfigTGBonusRuleData>("ConfigTimingGiftBonusRule")
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigTGBonusRuleData.numSpin));
}
