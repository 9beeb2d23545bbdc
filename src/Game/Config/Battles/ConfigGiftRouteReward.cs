using System.Numerics;

namespace SableFen.Game.Config;

/// <summary>What a gift that flies along a route may hold.</summary>
public sealed class ConfigGiftRouteRewardRecord
{
    public int ID,
        Type;

    [NotInFile]
    public eTypeGiftReward typeGiftReward;
    public int value;
    public float percent;

    [NotInFile]
    public Vector3 position;
}

public sealed class ConfigGiftRouteReward() : GConfigDataTable<ConfigGiftRouteRewardRecord>("ConfigGiftRouteReward")
{
    public float sumPercent { get; private set; }

    /// <summary>A reward by its weight, or nothing.</summary>
    public ConfigGiftRouteRewardRecord? GetRadomReward() => WeightedDraw.From(records, row => row.percent);

    /// <summary>The same, in so many of a hundred cases.</summary>
    public ConfigGiftRouteRewardRecord? GetRadomZombieGiftReward(int percent) =>
        ConfigManager.instance.game.random.Range(0, 100) <= percent ? GetRadomReward() : null;

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(ConfigGiftRouteRewardRecord.ID));
        records.ForEach(row => row.typeGiftReward = (eTypeGiftReward)(byte)row.Type);
        sumPercent = records.Sum(row => row.percent);
    }
}
