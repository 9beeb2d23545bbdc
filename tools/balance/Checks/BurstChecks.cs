using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Balance.Tables;

namespace SableFen.Balance.Checks;

/// <summary>A short burst kills: hits that the dead of the main missions take from the usual gun, without criticals.</summary>
public sealed class BurstChecks(GameData data, Findings findings)
{
    public void Run()
    {
        var met =
            from chapter in Campaign.Chapters
            from entry in chapter.All
            where entry.Kind == MissionKind.Main
            let gun = BattleFit.ExpectedGun(chapter, entry.Kind, entry.Number, entry.Mission)
            from zombie in entry.Mission.Waves.SelectMany(wave => Wave.Read(wave).Groups).Select(some => some.Zombie).Distinct()
            select (Battle: chapter.BattleId(entry.Kind, entry.Number), chapter.District, Zombie: zombie, Gun: gun);
        findings.Each(
            "a short burst kills",
            met,
            one => FallsInTime(one.Battle, one.District, one.Zombie, one.Gun),
            one => $"{one.Zombie} in {one.Battle}"
        );
        findings.Each("who upgrades needs fewer hits at a district's end", Campaign.Chapters, GunOutgrowsTheDead, chapter =>
            $"{chapter.District}"
        );
    }

    private bool FallsInTime(int battle, int district, string zombie, GunInHand gun)
    {
        var (kind, variant) = Zombies.Find(zombie);
        var row = data.Zombies[Zombies.Id(district, kind, variant)];
        var health = (int)(row.Int("totalHP") * data.Battles[battle].Number("biasHealthZombie"));
        int Hits(double damage) => (int)Math.Ceiling(health / Math.Floor(damage));
        var (body, head) = (Hits(gun.Damage), Hits(gun.Damage * row.Int("headHP") / 100.0));
        var (least, most, mostInHead) = variant.Name == "runner" ? BurstHits.Quick : kind.Hits;
        return kind.Boss
            || (
                variant.Name == "giant"
                    ? body <= gun.Clip * 2 / 3
                    : body >= least && body <= most && head <= mostInHead + (gun.Levels.Sum() == 0 ? 1 : 0)
            );
    }

    private static bool GunOutgrowsTheDead(Chapter chapter)
    {
        int Damage(int number) => BattleFit.ExpectedGun(chapter, MissionKind.Main, number, chapter.Main[number - 1]).Damage;
        var (first, last) = Districts.Get(chapter.District).BattleHealth;
        return last / first < (double)Damage(chapter.Main.Length) / Damage(1);
    }
}
