using SableFen.Game.Config;

namespace SableFen.Game.Campaign.Settlement;

/// <summary>One of the battle's rewards, and how much of it was paid.</summary>
public readonly record struct PaidReward(ConfigLuckyMissionGiftRecord Entry, int Amount);
