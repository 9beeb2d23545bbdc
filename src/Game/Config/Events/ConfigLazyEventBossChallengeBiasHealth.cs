namespace SableFen.Game.Config;

/// <summary>How much healthier the boss challenge's zombies are for players with this gun.</summary>
public sealed class ConfigLazyEventBossChallengeBiasHealthRecord
{
    public int idItem;
    public string Name = "";
    public int BiasHealth;
}

public sealed class ConfigLazyEventBossChallengeBiasHealth()
    : GConfigDataTable<ConfigLazyEventBossChallengeBiasHealthRecord>("ConfigLazyEventBossChallengeBiasHealth")
{
    public ConfigLazyEventBossChallengeBiasHealthRecord? GetConfigById(int itemid) => records.Find(row => row.idItem == itemid);
}
