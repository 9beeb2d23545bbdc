namespace SableFen.Game.Config;

/// <summary>The peaks of the world map's missions in their order: the player's level that each is for, and its battle.</summary>
public sealed class BossOnMapByLevelConfig
{
    public byte level,
        levelPlayer,
        battleInfoID;
}

public sealed class ConfigBossOnMapByLevel() : GConfigDataTable<BossOnMapByLevelConfig>("ConfigMapIconByXP")
{
    public BossOnMapByLevelConfig? GetConfigByLevel(byte level) => FindRecordByIndex(nameof(BossOnMapByLevelConfig.level), level);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(BossOnMapByLevelConfig.level));
}
