namespace SableFen.Game.Campaign.Regions;

public enum BattleRequirementType
{
    Gun_Riffle,
    Gun_ShotGun,
    Pow_Damage,
    Pow_Accuracy,
    Pow_Clipsize,
    Pow_Firerate,
    Pow_Stability,
}

public enum BattleRequirementStatus
{
    Pass,
    Warning,
    Retricted,
}

/// <summary>One thing that a mission asks of the gun, judged.</summary>
/// <param name="value">The threshold that decided; 0 for kinds of guns.</param>
/// <param name="goal">What the gun has to reach next: entry while it is barred, then the end of the warning.</param>
/// <param name="has">The gun's own stat.</param>
public sealed record BattleRequirement(
    BattleRequirementType type,
    BattleRequirementStatus status,
    float value,
    float Goal = 0f,
    float has = 0f
);
