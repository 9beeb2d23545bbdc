/*
 * Checks by arithmetic, without playing a battle, that the usual gun fells the dead of the main
 * missions in the intended number of hits. Run pairs each mission's zombies with the gun expected
 * there and hands the pairs to Findings with a test for each rule. Health comes from the written
 * tables, the gun and the allowed hits from the design, so a change on either side can break a
 * rule.
 */
using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Balance.Tables;

namespace SableFen.Balance.Checks;

/// <summary>A short burst kills: hits that the dead of the main missions take from the usual gun, without criticals.</summary>
public sealed class BurstChecks(GameData data, Findings findings)
{
    public void Run()
    {
        // Distinct works within a mission, so a zombie met in several missions is tested in each,
        // against that mission's gun and health factor. The query is deferred and runs again
        // whenever it is enumerated.
        var met =
            from chapter in Campaign.Chapters
            from entry in chapter.All
            where entry.Kind == MissionKind.Main
            let gun = BattleFit.ExpectedGun(chapter, entry.Kind, entry.Number, entry.Mission)
            from zombie in entry
                .Mission.Crowded(1)
                .Waves.SelectMany(wave => Wave.Read(wave).Groups)
                .Select(some => some.Zombie)
                .Distinct()
            select (Battle: chapter.BattleId(entry.Kind, entry.Number), chapter.District, Zombie: zombie, Gun: gun);
        findings.Each(
            "a short burst kills",
            met,
            one => FallsInTime(one.Battle, one.District, one.Zombie, one.Gun),
            one => $"{one.Zombie} in {one.Battle}"
        );
        findings.Each(
            "one shot takes a hat off",
            met.Where(one => Zombies.Find(one.Zombie).Variant.Hat),
            one => Hat.Health * Districts.Get(one.District).Health <= one.Gun.Damage,
            one => $"{one.Zombie} in {one.Battle}"
        );
        // The first comparison wants at least one whole hit fewer than in mission 1. The second
        // uses unrounded shares, so it also sees gains smaller than a hit, and starts at the first
        // mission past those played with the previous district's rifle.
        findings.Each(
            "who upgrades needs fewer hits at a district's end",
            Campaign.Chapters,
            chapter =>
                Hits(chapter, LastCommon(chapter)) < Hits(chapter, 1)
                && Share(chapter, LastCommon(chapter)) < Share(chapter, Districts.Get(chapter.District).OldGunMissions + 1),
            chapter => $"{chapter.District}"
        );
    }

    private bool FallsInTime(int battle, int district, string zombie, GunInHand gun)
    {
        var (kind, variant) = Zombies.Find(zombie);
        var row = data.Zombies[Zombies.Id(district, kind, variant)];
        var health = HealthOf(zombie, district, battle);
        // With health 300, damage 70 and headHP 200, the body takes 5 hits and the head 3. Against
        // Common, 5 lies within 3 to 6, but 3 head hits pass only with a gun without upgrades,
        // which is allowed one more.
        var (body, head) = (HitsTo(health, gun.Damage), HitsTo(health, gun.Damage * row.Int("headHP") / 100.0));
        var (least, most, mostInHead) = variant.Name == "runner" ? BurstHits.Quick : kind.Hits;
        return kind.Boss
            || (
                variant.Name == "giant"
                    ? body <= gun.Clip * 2 / 3
                    : body >= least && body <= most && head <= mostInHead + (gun.Levels.Sum() == 0 ? 1 : 0)
            );
    }

    /// <summary>The last main mission without a boss, whose battle has a health factor of its own.</summary>
    private static int LastCommon(Chapter chapter) =>
        Array.FindLastIndex(chapter.Main, mission => mission.BossHealth is null) + 1;

    /// <summary>To a Drifter's body.</summary>
    private int Hits(Chapter chapter, int number) => (int)Math.Ceiling(Share(chapter, number));

    /// <summary>A Drifter's health, in bullets of the usual gun.</summary>
    private double Share(Chapter chapter, int number) =>
        (double)HealthOf("drifter", chapter.District, chapter.BattleId(MissionKind.Main, number))
        / BattleFit.ExpectedGun(chapter, MissionKind.Main, number, chapter.Main[number - 1]).Damage;

    /// <summary>
    /// Cuts off fractions just as Enemy does for its pools, so hits are counted against the health
    /// a zombie has in the simulation.
    /// </summary>
    private int HealthOf(string zombie, int district, int battle) =>
        (int)(data.Zombies[Zombies.Id(district, zombie)].Int("totalHP") * data.Battles[battle].Number("biasHealthZombie"));

    /// <summary>
    /// Damage loses its fraction before the division: 100 health at 33.9 takes 4 hits, not 3. It
    /// must be at least 1, or the divisor is zero.
    /// </summary>
    private static int HitsTo(int health, double damage) => (int)Math.Ceiling(health / Math.Floor(damage));
}
