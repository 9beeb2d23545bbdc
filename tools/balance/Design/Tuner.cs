/*
 * Picks the gun and upgrade levels expected for a mission. Expected settles the special cases
 * first, each with an early return: a lent trial gun, the previous district's rifle, a bare farm
 * gun. The rest get the district's own rifle or shotgun, with upgrade steps that follow from the
 * mission's kind and number.
 */
using SableFen.Balance.Missions;
using SableFen.Balance.Tables;

namespace SableFen.Balance.Design;

/// <summary>What battles are made for.</summary>
public static class Tuner
{
    /// <summary>The gun in the hands of somebody who comes prepared.</summary>
    public static GunInHand Expected(GameData data, Chapter chapter, MissionKind kind, int number, Mission mission)
    {
        var district = Districts.Get(chapter.District);
        if (kind == MissionKind.Trial)
        {
            // Here number is a gun class, and the last district lends from itself.
            var lent = Guns.All.First(gun =>
                (int)gun.Class == number && gun.District == Math.Min(chapter.District + 1, Districts.All.Length)
            );
            return new GunInHand(data, lent.Id, [5, 5, 5, 5, 5, 5]);
        }

        if (kind == MissionKind.Main && number <= district.OldGunMissions)
        {
            var before = Districts.Get(chapter.District - 1);
            return new GunInHand(data, before.Rifle, Upgrades.Levels(data, before.Rifle, before.SpecialSteps[^1]));
        }

        if (kind == MissionKind.Farm && district.FarmsWithBareGun)
        {
            return new GunInHand(data, mission.FirstGun, new int[Parts.All.Length]);
        }

        var (first, last) = district.Steps;
        // With 10 main missions, 2 of them on the old gun, mission 3 gets first and mission 10
        // gets last. More than one must follow the old gun's, or the divisor is zero.
        var steps = kind switch
        {
            MissionKind.Main => first
                + ((last - first) * (number - 1 - district.OldGunMissions) / (chapter.Main.Length - 1 - district.OldGunMissions)),
            MissionKind.Special => district.SpecialSteps[number - 1],
            _ => last * 0.5 * number / chapter.Farm.Length,
        };
        var shotgun = mission.Guns == "Shotgun";
        var gun = shotgun ? district.Shotgun : district.Rifle;
        return new GunInHand(data, gun, Upgrades.Levels(data, gun, shotgun ? steps / 3 : steps));
    }
}
