namespace SableFen.Game.Campaign.Regions;

public enum BattleRequirementType { Gun_Riffle, Gun_ShotGun, Pow_Damage, Pow_Accuracy, Pow_Clipsize, Pow_Firerate, Pow_Stability }

public enum BattleRequirementStatus { Pass, Warning, Retricted }

/// <summary>One thing that a mission asks of the gun, judged.</summary>
/// <param name="value">What to show as the demand; 0 for kinds of guns.</param>
public sealed record BattleRequirement(BattleRequirementType type, BattleRequirementStatus status, float value);
