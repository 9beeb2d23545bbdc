using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Campaign.Regions;

/// <summary>Judges a gun by what a mission asks for.</summary>
public sealed partial class Region
{
    /// <param name="gunid">-1 for the first equipped gun.</param>
    public List<BattleRequirement> GetRequirement(int missionid, RegionMissionType kind, int gunid = -1)
    {
        var list = new List<BattleRequirement>();
        if (Find(missionid, kind) is not { } mission)
        {
            return list;
        }

        UserData player = VSystem.instance.userData;
        gunid = gunid == -1 ? player.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1) : gunid;
        gunid = gunid > 0 ? gunid : GUNID.MP5; // The default gun of a battle when none is equipped.
        CheckGunKind(mission.GunRequired, ConfigManager.instance.configItem.GetConfigByID(gunid)?.gunType ?? 0, list);

        var gun = new GunPowerCalculator(gunid, player.GetInfoGunById(gunid)?.part_levels);
        gun.Calculate();
        UpgradeWeaponRecord stats = gun.GetUpgradeRec(-1) ?? new UpgradeWeaponRecord();
        Judge(BattleRequirementType.Pow_Damage, mission.DamageRequired, stats.damage, list);
        Judge(BattleRequirementType.Pow_Clipsize, mission.ClipsizeRequired, stats.maxClip, list);
        Judge(BattleRequirementType.Pow_Firerate, mission.FirerateRequired, stats.fireRate, list);
        Judge(BattleRequirementType.Pow_Accuracy, mission.AccuracyRequired, stats.radius, list);
        Judge(BattleRequirementType.Pow_Stability, mission.StabilityRequired, stats.alphaDownRadius, list);
        return list;
    }

    /// <summary>The kind's next mission; of several farm missions one that the equipped gun may enter, if there is any.</summary>
    /// <param name="preferred">Stays, if it is one of those.</param>
    public int GetSuitedMission(RegionMissionType kind, int preferred = 0)
    {
        if (kind != RegionMissionType.Farm)
        {
            return GetCurActiveMission(kind);
        }

        int[] round = FarmRound,
            fitting = Array.FindAll(round, mission => SuitsGun(mission, kind));
        fitting = fitting.Length > 0 ? fitting : round;
        return fitting.Contains(preferred) ? preferred : fitting[Rng.Range(0, fitting.Length)];
    }

    /// <summary>The equipped gun is not barred from that mission.</summary>
    public bool SuitsGun(RegionMissionType kind) => SuitsGun(GetSuitedMission(kind), kind);

    private bool SuitsGun(int missionid, RegionMissionType kind) =>
        GetRequirement(missionid, kind).TrueForAll(one => one.status != BattleRequirementStatus.Retricted);

    /// <summary>One fitting kind is enough; without one, every kind that would do is named.</summary>
    private static void CheckGunKind(string asked, int gunType, List<BattleRequirement> list)
    {
        foreach (string kind in asked.Split('|'))
        {
            (BattleRequirementType type, int fitting) = kind switch
            {
                "Rifle" => (BattleRequirementType.Gun_Riffle, 1),
                "Shotgun" => (BattleRequirementType.Gun_ShotGun, 2),
                _ => (default, 0),
            };
            if (fitting == 0)
            {
                continue;
            }

            if (gunType == fitting)
            {
                list.Clear();
                list.Add(new BattleRequirement(type, BattleRequirementStatus.Pass, 0f));
                return;
            }

            list.Add(new BattleRequirement(type, BattleRequirementStatus.Retricted, 0f));
        }
    }

    /// <summary>The text names two thresholds: below the first the mission is barred, below the second there is a warning. 0 is none.</summary>
    private static void Judge(BattleRequirementType type, string asked, float has, List<BattleRequirement> list)
    {
        string[] parts = asked.Split('|');
        if (parts.Length < 2)
        {
            return;
        }

        float barred = VUtil.FloatParse(parts[0]);
        float warned = VUtil.FloatParse(parts[1]);
        bool lessIsBetter = type is BattleRequirementType.Pow_Accuracy or BattleRequirementType.Pow_Firerate;
        bool Reaches(float limit) => limit != 0f && (lessIsBetter ? has <= limit : has >= limit);

        (BattleRequirementStatus status, float shown) =
            Reaches(warned) ? (BattleRequirementStatus.Pass, warned)
            : Reaches(barred) ? (warned != 0f ? BattleRequirementStatus.Warning : BattleRequirementStatus.Pass, barred)
            : barred != 0f ? (BattleRequirementStatus.Retricted, barred)
            : (BattleRequirementStatus.Warning, warned);
        float Limit(float limit) => limit == 0f ? 0f : AsShown(type, limit);
        list.Add(new BattleRequirement(type, status, AsShown(type, shown), Limit(barred), Limit(warned), AsShown(type, has)));
    }

    /// <summary>The stat as a player reads it.</summary>
    private static float AsShown(BattleRequirementType type, float value) =>
        type switch
        {
            BattleRequirementType.Pow_Accuracy => ControlWeaponStats.GetAccuracyValue(value),
            BattleRequirementType.Pow_Firerate => ControlWeaponStats.GetFirerateValue(value),
            _ => value,
        };
}
