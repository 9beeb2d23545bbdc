using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Events.BattlePass;

/// <summary>A tier's place on the board. There is one for each tier; the few rows move to those that are in view.</summary>
public sealed class BattlePassContainer : Component
{
    public ConfigLazyEvent4BattlePassRecord record { get; set; } = null!;

    public int tier => record.RandId;

    public bool isBig => record.HasBigReward();
}
