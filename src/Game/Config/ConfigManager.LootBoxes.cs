/*
 * Gives access to the loot box tables. There are three sets, the general one, the battle pass and
 * the event, each with its boxes, item rates and mod level rates in the same three types, so take
 * the tables for one box from one set. The static methods load a rate table from a file that the
 * caller names and keep nothing; a failed load gives an empty table, not null.
 */
namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    [Table("Config/LootBox/glootbox")]
    public GLootBoxConfig configGLootBox => Table<GLootBoxConfig>();

    /// <summary>
    /// Path and Key differ in letter case, "GlootBox_BattlePass" against "glootbox_BattlePass", so
    /// one cannot stand in for the other where case counts.
    /// </summary>
    [Table("GlootBox_BattlePass", Key = "glootbox_BattlePass")]
    public GLootBoxConfig configGLootBox_BattlePass => Table<GLootBoxConfig>();

    /// <summary>
    /// A bare name without a directory, and no Key, unlike the battle pass table.
    /// </summary>
    [Table("GlootBox_Event")]
    public GLootBoxConfig configGLootBox_Event => Table<GLootBoxConfig>();

    [Table("Config/LootBox/LootboxItemRate")]
    public GLootBoxItemRateConfig configGLootboxItemRate => Table<GLootBoxItemRateConfig>();

    [Table("LootboxItemRate_BattlePass", Key = "lootboxitemrate_BattlePass")]
    public GLootBoxItemRateConfig configGLootboxItemRate_BattlePass => Table<GLootBoxItemRateConfig>();

    [Table("LootboxItemRate_Event")]
    public GLootBoxItemRateConfig configGLootboxItemRate_Event => Table<GLootBoxItemRateConfig>();

    [Table("Config/LootBox/LootboxModLevelRate")]
    public GLootBoxModLevelRateConfig configGLootboxModLevelRate => Table<GLootBoxModLevelRateConfig>();

    [Table("LootboxModLevelRate_BattlePass", Key = "lootboxmodlevelrate_BattlePass")]
    public GLootBoxModLevelRateConfig configGLootboxModLevelRate_BattlePass => Table<GLootBoxModLevelRateConfig>();

    [Table("LootboxModLevelRate_Event")]
    public GLootBoxModLevelRateConfig configGLootboxModLevelRate_Event => Table<GLootBoxModLevelRateConfig>();

    [Table("Config/LootBox/ConvertEventLootBox")]
    public ConfigConvertEventLootBox configConvertEventLootBox => Table<ConfigConvertEventLootBox>();

    [Table("Config/LootBox/LootBox")]
    public ConfigLootBox configLootBox => Table<ConfigLootBox>();

    /// <summary>Read anew on every call.</summary>
    public static GLootBoxItemRateConfig DynamicGlooboxConfigItemRate(string filename) =>
        ConfigLoader.LoadDataConfig<GLootBoxItemRateConfig>(filename);

    /// <summary>Read anew on every call.</summary>
    public static GLootBoxModLevelRateConfig DynamicGlooboxModLevelRate(string filename) =>
        ConfigLoader.LoadDataConfig<GLootBoxModLevelRateConfig>(filename);
}
