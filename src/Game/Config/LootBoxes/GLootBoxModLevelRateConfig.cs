namespace SableFen.Game.Config;

/// <summary>The weight of one level of a mod from a chest.</summary>
public sealed class GLootBoxModLevelRateRecord
{
    public int level,
        rate_upgradablemod,
        rate_limitedtimemod;
}

public sealed class GLootBoxModLevelRateConfig() : GConfigDataTable<GLootBoxModLevelRateRecord>("GLootBoxModLevelRateConfig");
