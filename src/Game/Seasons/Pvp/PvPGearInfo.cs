using SableFen.Game.Config;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>A piece of gear at a level.</summary>
public sealed record PvPGearInfo(int gearId, int gearLv)
{
    /// <summary>A level above the highest counts as that.</summary>
    public int GetGearPoint()
    {
        ConfigGearUpgrade levels = ConfigManager.instance.configGearUpgrade;
        return levels.GetConfigByIdAndLevel(gearId, Math.Min(gearLv, levels.GetMaxLevel(gearId)))?.gearPoint ?? 0;
    }
}
