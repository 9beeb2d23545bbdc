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
/// <param name="Needed">Below it the mission is barred; 0 for none.</param>
/// <param name="Advised">Below it there is a warning; 0 for none.</param>
/// <param name="has">The gun's own stat.</param>
public sealed record BattleRequirement(
    BattleRequirementType type,
    BattleRequirementStatus status,
    float value,
    float Needed = 0f,
    float Advised = 0f,
    float has = 0f
)
{
    /// <summary>What the gun has to reach next.</summary>
    public float Goal => status == BattleRequirementStatus.Retricted || Advised == 0f ? Needed : Advised;

    /// <summary>Its figure is advice: whoever has less may go.</summary>
    public bool IsAdvice => Needed == 0f || (status == BattleRequirementStatus.Warning && Advised != 0f);

    /// <summary>The threshold that its line names.</summary>
    public float Figure => IsAdvice ? Advised : Needed;

    /// <summary>
    /// A line for each threshold that still matters. Both are told from the beginning, and neither changes with the gun: who reaches
    /// the first must not find a higher one in its place.
    /// </summary>
    public IEnumerable<BattleRequirement> Lines =>
        Needed == 0f || Advised == 0f
            ? [this]
            : status switch
            {
                BattleRequirementStatus.Retricted => [this, this with { status = BattleRequirementStatus.Warning }],
                BattleRequirementStatus.Warning => [this with { status = BattleRequirementStatus.Pass }, this],
                _ => [this],
            };
}
