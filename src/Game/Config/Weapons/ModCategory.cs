namespace SableFen.Game.Config;

/// <summary>Grows with every copy, or works for two hours.</summary>
public enum ModCategory
{
    Upgradeable = 1,
    LimitedTime,
}
