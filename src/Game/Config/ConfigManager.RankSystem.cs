using System.Diagnostics.CodeAnalysis;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>Other balances in place of the usual one: a test of the rank system, and the new players' guns.</summary>
public sealed partial class ConfigManager
{
    public const string NewPlayerWeapons = "Config/NRUSpecial/ConfigWeapon";
    public const string NewPlayerGunStats = "Config/NRUSpecial/ConfigUpgradeWeapon";

    public bool isReloadedNRUSpecialConfig { get; private set; }

    [AllowNull, Table("Config/ConfigABTestRankSystem")]
    public ConfigABTestRankSystem configABTestRankSystem
    {
        get => Table<ConfigABTestRankSystem>();
        set => Store(value);
    }

    /// <summary>Drops every table that depends on the rank system.</summary>
    public void UnloadRankSystemConfig()
    {
        configABTestRankSystem = null;
        configQuest = null;
        configUpgradeItem = null;
        configItem = null;
        configBattle = null;
        configEndlessMissionBiasHealth = null;
        configEndlessReward = null;
        configZombie = null;
        ResetRankingSystemConst();
    }

    public void ResetRankingSystemConst()
    {
        if (configABTestRankSystem.records is [var limits, ..])
        {
            VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION = limits.EndlessRank;
            VDefine.LEVEL_UNLOCK_CHALLENGE_MODE = limits.ChallengeRank;
            VDefine.MAX_GUN_LEVEL = limits.MaxGunLevel;
            VDefine.MAX_DAILY_MISSION_SHOW = limits.DailyQuestRank;
        }
    }

    /// <summary>The new players' tables stand in until the usual ones are dropped.</summary>
    public void ReloadNRUSpecialConfig()
    {
        isReloadedNRUSpecialConfig = true;
        configItem = ConfigLoader.LoadDataConfig<ConfigWeapon>(NewPlayerWeapons);
        configUpgradeItem = ConfigLoader.LoadDataConfig<ConfigUpgradeWeapon>(NewPlayerGunStats);
    }
}
