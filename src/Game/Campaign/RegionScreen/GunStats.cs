using SableFen.Game.Arsenal;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>What a gun would be with certain parts, in the stats that missions ask for. Larger is better for all of them.</summary>
internal readonly record struct GunStats(float Damage, float Accuracy, float Clip, float FireRate, float Stability)
{
    public static GunStats Of(int gun, int[] parts)
    {
        var calculator = new GunPowerCalculator(gun, parts);
        calculator.Calculate();
        return calculator.GetUpgradeRec(-1) is not { } row
            ? default
            : new GunStats(
                row.damage,
                ControlWeaponStats.GetAccuracyValue(row.radius),
                row.maxClip,
                ControlWeaponStats.GetFirerateValue(row.fireRate),
                row.alphaDownRadius
            );
    }

    /// <summary>None for kinds of guns.</summary>
    public float? Of(BattleRequirementType type) =>
        type switch
        {
            BattleRequirementType.Pow_Damage => Damage,
            BattleRequirementType.Pow_Accuracy => Accuracy,
            BattleRequirementType.Pow_Clipsize => Clip,
            BattleRequirementType.Pow_Firerate => FireRate,
            BattleRequirementType.Pow_Stability => Stability,
            _ => null,
        };
}
