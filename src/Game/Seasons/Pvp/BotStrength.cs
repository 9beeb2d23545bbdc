/*
 * Equips a made-up bot by weighted draws from one set of rules. PvPBotManager picks the weaker or
 * the stronger set, then asks it for guns, aid kits, grenades and gear. Every draw goes through
 * Spin, which may return nothing, so each has its own fallback.
 */
using System.Text.Json.Serialization;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>The rules by which the weaker or the stronger bots are equipped.</summary>
internal sealed record BotStrength
{
    private const string DefaultRifle = "MP5",
        DefaultShotgun = "M3S90";
    private const int GearsOfSet = 7;

    [JsonPropertyName("gun_rules")]
    public IReadOnlyList<BotGunRule> gunRules { get; init; } = [];

    [JsonPropertyName("gear_rules")]
    public IReadOnlyList<PercentValue> gearRules { get; init; } = [];

    [JsonPropertyName("aidkit")]
    public IReadOnlyList<PercentValue> aidKitRules { get; init; } = [];

    [JsonPropertyName("grenade")]
    public IReadOnlyList<PercentValue> grenadeRules { get; init; } = [];

    /// <summary>
    /// With entries of 50 and 30 percent, a roll of 80 to 99 hits none and gives 0.
    /// </summary>
    public int GetNumOfAidKits() => aidKitRules.Spin()?.value ?? 0;

    public int GetNumOfGrenades() => grenadeRules.Spin()?.value ?? 0;

    public (GunLiteInfo Rifle, GunLiteInfo Shotgun) GetGuns() => (GetSpecGun(NewGunType.Riffle), GetSpecGun(NewGunType.ShotGun));

    public GunLiteInfo GetSpecGun(NewGunType gunType)
    {
        var standard = new GunLiteInfo(gunType == NewGunType.Riffle ? DefaultRifle : DefaultShotgun, 1);
        if (gunRules.Spin() is not { } rule)
        {
            return standard;
        }

        int region = VSystem.instance.regionManager.curActiveRegion;
        // A rule of -1 tries the player's own region first. Otherwise, or when that has no such
        // gun, an earlier region is drawn, since Range leaves out its upper end: minimum 3 and
        // region 6 give 3, 4 or 5, while region 3 or below gives 3.
        List<string> guns = rule.minRegion == -1 ? GunsOf(region) : [];
        if (guns.Count == 0)
        {
            int lowest = Math.Max(1, rule.minRegion);
            guns = GunsOf(region > lowest ? Rng.Range(lowest, region) : lowest);
        }

        return guns.Count == 0 ? standard : new GunLiteInfo(guns[Rng.Range(0, guns.Count)], rule.GetLevelUpgrade());

        List<string> GunsOf(int from) => ConfigManager.instance.configItem.GetSpecGunNameByRegion(from, (int)gunType);
    }

    /// <param name="gearIdx">The set: its pieces have the ids from 7 times this on.</param>
    /// <param name="levelReset">After so many levels of the player the gear starts over, in the next set.</param>
    public Dictionary<GearType, PvPGearInfo> GetGears(int playerLevelPvP, int gearIdx, int levelReset)
    {
        Dictionary<GearType, PvPGearInfo> gears = [];
        for (GearType type = GearType.Head; type < GearType.Total; type++)
        {
            List<GearRecord> pieces = ConfigManager.instance.configGear.GetConfigsByType(type);
            // Set 2 covers ids 14 to 20. If the set lacks this type, its first piece serves; a
            // type without pieces gets no entry.
            if ((pieces.Find(piece => piece.gearId / GearsOfSet == gearIdx) ?? pieces.FirstOrDefault()) is { } piece)
            {
                // With a reset of 10, player level 14 counts as 4, and a drawn minus of 3 makes 4
                // * 2 - 3 = 5. Level 20 counts as 0, which the floor lifts to 1.
                int level = levelReset == 0 ? playerLevelPvP : playerLevelPvP % levelReset;
                gears[type] = new PvPGearInfo(piece.gearId, Math.Max(1, level * 2 - (gearRules.Spin()?.value ?? 1)));
            }
        }

        return gears;
    }
}
