using SableFen.Game.Arsenal;

namespace SableFen.Game.Config;

/// <summary>A gun or a mod that a chest may hold, and its weight.</summary>
public sealed class GLootBoxItemRateRecord
{
    public int id;
    public string type = "";
    public int itemid,
        rate,
        maxlevel;

    public GameReward.GameRewardType itemType => type == "gun" ? GameReward.GameRewardType.GUN : GameReward.GameRewardType.MOD;
}

public sealed class GLootBoxItemRateConfig() : GConfigDataTable<GLootBoxItemRateRecord>("GLootBoxItemRateConfig");
