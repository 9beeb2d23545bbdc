using SableFen.Game.Config;

namespace SableFen.Game.Arsenal;

/// <summary>One thing out of a chest.</summary>
/// <param name="amount">A mod's level; 1 for a gun.</param>
public readonly record struct GameReward(GameReward.GameRewardType type, int rewardId, int amount)
{
    public enum GameRewardType
    {
        MOD,
        GUN,
    }

    public ModRecord? Mod => type == GameRewardType.MOD ? ConfigManager.instance.configMod.GetModConfigById(rewardId) : null;

    public ItemConfig? Gun => type == GameRewardType.GUN ? ConfigManager.instance.configItem.GetConfigByID(rewardId) : null;
}
