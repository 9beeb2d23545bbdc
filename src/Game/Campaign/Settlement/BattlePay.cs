namespace SableFen.Game.Campaign.Settlement;

/// <summary>What a battle has paid. Level and experience are the player's from before.</summary>
public sealed record BattlePay(int Level, int XP, IReadOnlyList<PaidReward> Rewards);
