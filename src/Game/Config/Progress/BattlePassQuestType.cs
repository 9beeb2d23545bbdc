namespace SableFen.Game.Config;

/// <summary>Whom a part of the battle pass is for: everybody, or owners of the pass.</summary>
public enum BattlePassQuestType
{
    Normal = 1,
    Elite,
}
