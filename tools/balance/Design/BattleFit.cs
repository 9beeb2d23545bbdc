using SableFen.Balance.Missions;

namespace SableFen.Balance.Design;

/// <summary>What battles are made for: the gun, and the dead that suit it. Their number makes a battle hard: see <see cref="Tables.Tuning"/>.</summary>
public static class BattleFit
{
    /// <summary>A lent gun has all its parts.</summary>
    private const double TrialHealth = 1.6;

    /// <summary>The factor on the health of everybody in a battle: a plain line along the district, whatever the battle is like.</summary>
    public static double Health(Chapter chapter, MissionKind kind, int number, Mission mission)
    {
        var district = Districts.Get(chapter.District);
        var (first, last) = district.BattleHealth;
        return Math.Round(
            mission.BossHealth
                ?? kind switch
                {
                    MissionKind.Main => first + ((last - first) * (number - 1) / (chapter.Main.Length - 1)),
                    MissionKind.Special => last,
                    MissionKind.Farm => district.FarmHealth,
                    _ => TrialHealth,
                },
            3
        );
    }

    /// <summary>
    /// Damage of one bullet below which a battle is called hopeless, and below which it is called hard. Special missions wait for a
    /// better gun; farm missions pay for it, so they take everybody whom the first main mission takes.
    /// </summary>
    public static (int Hopeless, int Hard) NeededDamage(Chapter chapter, MissionKind kind, int number, Mission mission)
    {
        var usual = ExpectedGun(chapter, kind, number, mission).Damage;
        var least =
            kind == MissionKind.Farm ? Math.Min(usual, ExpectedGun(chapter, MissionKind.Main, 1, chapter.Main[0]).Damage) : usual;
        return ((int)(0.5 * least), (int)((kind == MissionKind.Special ? 0.85 : 0.7) * usual));
    }

    /// <summary>The gun in the hands of somebody who comes prepared.</summary>
    public static GunInHand ExpectedGun(Chapter chapter, MissionKind kind, int number, Mission mission)
    {
        var district = Districts.Get(chapter.District);
        if (kind == MissionKind.Trial)
        {
            var lent = Guns.All.First(gun =>
                (int)gun.Class == number && gun.District == Math.Min(chapter.District + 1, Districts.All.Length)
            );
            return new GunInHand(lent, [5, 5, 5, 5, 5, 5]);
        }

        if (kind == MissionKind.Main && number <= district.OldGunMissions)
        {
            var before = Districts.Get(chapter.District - 1);
            return GunInHand.After(Guns.Get(before.Rifle), before.SpecialSteps[^1]);
        }

        if (kind == MissionKind.Farm && district.FarmsWithBareGun)
        {
            return GunInHand.After(Guns.Get(mission.FirstGun), 0);
        }

        var (first, last) = district.Steps;
        var steps = kind switch
        {
            MissionKind.Main => first
                + ((last - first) * (number - 1 - district.OldGunMissions) / (chapter.Main.Length - 1 - district.OldGunMissions)),
            MissionKind.Special => district.SpecialSteps[number - 1],
            _ => last * 0.5 * number / chapter.Farm.Length,
        };
        var shotgun = mission.Guns == "Shotgun";
        return GunInHand.After(Guns.Get(shotgun ? district.Shotgun : district.Rifle), shotgun ? steps / 3 : steps);
    }
}
