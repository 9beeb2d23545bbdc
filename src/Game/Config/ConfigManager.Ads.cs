/*
 * Gives access to the extra reward table, whose file the attribute names.
 */
namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    [Table("Config/ExtraReward/ConfigExtraReward")]
    public ConfigExtraReward configExtraReward => Table<ConfigExtraReward>();
}
