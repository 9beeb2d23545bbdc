using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Net;

namespace SableFen.Game.Events;

/// <summary>The tiers that the battle pass's screen holds out to the player, in ascending order.</summary>
public sealed record BattlePassHighRankMilestone(int[] HighRankMilestones)
{
    private const string Asset = "BattlePassHighRankMilestoneData";

    /// <summary>Nothing unless the live event's bundle brings it.</summary>
    public static BattlePassHighRankMilestone? Load()
    {
        try
        {
            return BundleUtil.abBundles?.Text(Asset) is { } text
                ? JsonSerializer.Deserialize<BattlePassHighRankMilestone>(text)
                : null;
        }
        catch (JsonException fault)
        {
            Log.Error($"{Asset} is malformed: {fault.Message}");
            return null;
        }
    }
}
