/*
 * Holds what one opponent brings to a battle and sums it up as gear points and gun strength. The
 * constructor sets only name, country and level; the three setters must follow, or the bot has no
 * guns, boosts, skill or gear. Both PvPBotManager and GRankingData fill it this way.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>An opponent of the next battle: another player's record, or one made from the rules.</summary>
public sealed class PvPBot
{
    private const float StrengthOfLevel = 0.2f;

    public PvPBot(string alias, string ctry)
    {
        (aliasName, country) = (alias, ctry);
        // Range leaves out its upper end, so the bot is one level below, equal to or one above the
        // player. The inner Max keeps the upper bound from falling below 1, where Clamp would
        // throw.
        level = Math.Clamp(
            VSystem.instance.level_pvp + Rng.Range(-1, 2),
            1,
            Math.Max(1, ConfigManager.instance.configLevelPvP.GetMaxLevel())
        );
    }

    public string aliasName { get; }

    public string country { get; }

    public int level { get; }

    /// <summary>The guns' picture names. The level counts for all six parts.</summary>
    public string gun01 { get; private set; } = "";

    public int gun01Lv { get; private set; }

    public string gun02 { get; private set; } = "";

    public int gun02Lv { get; private set; }

    public int numAidKits { get; private set; }

    public int numGrenades { get; private set; }

    public Dictionary<GearType, PvPGearInfo> gearInfos { get; private set; } = [];

    /// <summary>Radius of the first shots' spread, in metres.</summary>
    public float accuracy { get; private set; }

    /// <summary>Seconds between two decisions behind cover, and before the first.</summary>
    public float targetTime { get; private set; }

    public float delayTime { get; private set; }

    public int percent_avoid_continuous_run { get; private set; }

    public void SetGunInfos(string gun1, int gun1Lv, string gun2, int gun2Lv) =>
        (gun01, gun01Lv, gun02, gun02Lv) = (gun1, gun1Lv, gun2, gun2Lv);

    public void SetBoostAndSkillInfos(int aidkit, int grenade, BotSkill skill)
    {
        (numAidKits, numGrenades) = (aidkit, grenade);
        (accuracy, targetTime, delayTime, percent_avoid_continuous_run) = skill;
    }

    /// <summary>
    /// Keeps the caller's dictionary itself, so later changes to it show here.
    /// </summary>
    public void SetGearInfos(Dictionary<GearType, PvPGearInfo> ifos) => gearInfos = ifos;

    /// <summary>
    /// A type without gear comes back with id 0 and level 0.
    /// </summary>
    public PlayerGearInfo GetGearInfo(GearType type) =>
        gearInfos.GetValueOrDefault(type) is { } gear ? new(type, gear.gearId, gear.gearLv) : new(type, 0, 0);

    public int GetGearPoint() => gearInfos.Values.Sum(gear => gear.GetGearPoint());

    /// <summary>
    /// Five gun levels weigh as much as one region: levels 3 and 5 from regions 2 and 4 give 8 *
    /// 0.2 + 2 + 4 = 7.6.
    /// </summary>
    public float GetGunStrength()
    {
        ConfigWeapon guns = ConfigManager.instance.configItem;
        return (gun01Lv + gun02Lv) * StrengthOfLevel
            + guns.GetRegionIdBySpecGunName(gun01)
            + guns.GetRegionIdBySpecGunName(gun02);
    }
}
