/*
 * Gives access to the tables of quests, levels, daily bonuses, notifications and other progress.
 * Most properties go through Table, but two keep their results in fields here: configDailyQuest
 * loads its four files together on the first read, and configLevelUpCache keeps one row of
 * configLevelUp until the player's level changes.
 */
using System.Diagnostics.CodeAnalysis;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

public sealed partial class ConfigManager
{
    /// <summary>
    /// The order is the meaning: place 0 is default, 1 easy, 2 normal and 3 hard, and
    /// configDailyQuest keeps it. Moving an entry would give players quests of another difficulty.
    /// </summary>
    private static readonly string[] DailyQuestFiles =
    [
        "ConfigDailyQuest_0Default",
        "ConfigDailyQuest_1Easy",
        "ConfigDailyQuest_2Normal",
        "ConfigDailyQuest_3Hard",
    ];

    /// <summary>
    /// Null until configDailyQuest is first read.
    /// </summary>
    private ConfigDailyQuest[]? _configDailyQuest;
    private LevelUpConfig? _configLevelUpCache;
    /// <summary>
    /// The level for which the row was last looked up; -1 until then.
    /// </summary>
    private int _levelCache = -1;

    [AllowNull, Table("Config/Quest/ConfigQuest")]
    public ConfigQuest configQuest
    {
        get => Table<ConfigQuest>();
        set => Store(value);
    }

    [Table("Config/Quest/ConfigQuestMission")]
    public ConfigQuestMission configQuestMission => Table<ConfigQuestMission>();

    [Table("Config/Quest/ConfigQuestType")]
    public ConfigQuestType configQuestType => Table<ConfigQuestType>();

    [Table("Config/ConfigAchievement")]
    public ConfigAchievement configAchievement => Table<ConfigAchievement>();

    [AllowNull, Table("DataEvents/ConfigEventQuest")]
    public ConfigEventQuest configEventQuest
    {
        get => Table<ConfigEventQuest>();
        set => Store(value);
    }

    [Table("Config/ConfigLevelUp")]
    public ConfigLevelUp configLevelUp => Table<ConfigLevelUp>();

    [Table("Config/Rank/ConfigRankIcon")]
    public ConfigRankIcon configRankIcon => Table<ConfigRankIcon>();

    [Table("Config/DailyBonus/ConfigDailyBonus")]
    public ConfigDailyBonus configDailyBonus => Table<ConfigDailyBonus>();

    /// <summary>The days after the first round.</summary>
    [Table("Config/DailyBonus/ConfigDailyBonusLoop")]
    public ConfigDailyBonus configDailyBonusLoop => Table<ConfigDailyBonus>();

    [Table("Config/ConfigAP")]
    public ConfigAP configAP => Table<ConfigAP>();

    [Table("Config/Tutorial/ConfigTutorial")]
    public ConfigTutorial configTutorial => Table<ConfigTutorial>();

    /// <summary>A row's time is the hour from which it applies.</summary>
    [Table("Config/Notification/DailyNotification")]
    public ConfigNotification configDailyNotification => Table<ConfigNotification>();

    [Table("Config/ConfigABTestVersion")]
    public ConfigABTestVersion configABTestVersion => Table<ConfigABTestVersion>();

    [Table("Config/Notification/RecallNotification")]
    public ConfigNotification configRecallNotification => Table<ConfigNotification>();

    /// <summary>The quests of the day by difficulty: default, easy, normal, hard.</summary>
    public ConfigDailyQuest[] configDailyQuest => _configDailyQuest ??= Array.ConvertAll(DailyQuestFiles, file =>
        {
            // Has to start as null, because the loader leaves a filled slot alone.
            ConfigDailyQuest? table = null;
            ConfigLoader.LoadDataConfig(ref table, "Config/Quest/" + file);
            // Not null even when loading failed: the loader makes the table before it reads the
            // file and clears it after an error. One bad file thus leaves its place empty without
            // stopping the other three.
            return table!;
        });

    /// <summary>The row of the player's own level.</summary>
    public LevelUpConfig? configLevelUpCache
    {
        get
        {
            // Read once, so that the row and the remembered level belong together.
            var level = VSystem.instance.level;
            // Going from level 7 to 8 causes one new lookup, and further reads at 8 reuse the row.
            // A level without a row gives null, which is not remembered, so it is looked up on
            // each read.
            if (_configLevelUpCache is null || _levelCache != level)
            {
                _configLevelUpCache = configLevelUp.GetConfigByLevel(level);
                _levelCache = level;
            }

            return _configLevelUpCache;
        }
    }
}
