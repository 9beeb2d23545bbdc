namespace SableFen.Game.Events;

/// <summary>The three rewards of a tier.</summary>
public enum BattlePassRewardSlotEnum
{
    Free,
    Pass1,
    Pass2,
}
