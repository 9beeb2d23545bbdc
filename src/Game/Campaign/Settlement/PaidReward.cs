using SableFen.Game.Config;

namespace SableFen.Game.Campaign.Settlement;

/// <summary>One of the battle's rewards, and how much of it was paid.</summary>
/// <param name="Found">The part of the amount that nobody promised: luck adds it after some battles.</param>
public readonly record struct PaidReward(ConfigLuckyMissionGiftRecord Entry, int Amount, int Found = 0);
