using SableFen.Game.Config;

namespace SableFen.Game.Events;

/// <summary>What a crate held.</summary>
public sealed record LazyEventReward(LazyEventRewardEnum rewardId, int amount, string icon = "");
