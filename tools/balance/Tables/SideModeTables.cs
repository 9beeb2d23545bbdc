using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Game.Core;

namespace SableFen.Balance.Tables;

/// <summary>Open points of the world map, gun trials and the sniper's towers.</summary>
public static class SideModeTables
{
    private const int ProvingYard = 24,
        SniperRifle = 17;

    /// <summary>A trial pays this much, times its district.</summary>
    private const int TrialPay = 300;

    /// <summary>The district's trial waves are made for a gun with its best parts. This one is lent as the shop sells it, so fewer come, too.</summary>
    private const double TrialHealth = 0.55;
    private const int ClearGoal = 1;
    private const int TrialWaves = 100,
        SniperWaves = 300;

    public static IEnumerable<TableText> Build(Tuning tuning)
    {
        // Open points and trials spawn by each row's own clock, and so read the second file.
        var timed = new TableText(Schemas.TimedWaves);
        var waves = new TableText(Schemas.OpenWaves);
        var tables = new List<TableText>([Open(tuning, timed), Trials(timed), .. ChallengeTables.Build(waves), Sniper()]);

        AddDailyBonus(waves);
        AddDailyBonus(timed);
        return [.. tables, waves, timed, SniperShots()];
    }

    /// <summary>The row that the endless watch is fought by. Its waves fill the rage bar.</summary>
    private const int EndlessBattle = 1;

    private static TableText Open(Tuning tuning, TableText waves)
    {
        var battles = new TableText(Schemas.OpenBattles);
        var id = 0;
        foreach (var (chapter, number) in SideModes.OpenBattles)
        {
            var mission = chapter.Main[number - 1] with { Goal = Goal.Clear };
            var health = BattleFit.Health(chapter, MissionKind.Main, number, mission);
            MissionTables.AddBattle(
                battles,
                chapter.District,
                MissionKind.Main,
                number,
                ++id,
                id,
                mission,
                health,
                ClearGoal,
                cash: SideModes.OpenPay * chapter.District,
                hasRage: id == EndlessBattle ? true : null
            );
            MissionTables.AddWaves(
                waves,
                chapter.District,
                id,
                mission.Crowded(tuning[chapter.BattleId(MissionKind.Main, number)])
            );
        }

        for (var template = 1; template <= 3; template++)
        {
            var (chapter, number) = SideModes.OpenBattles[^template];
            MissionTables.AddBattle(
                battles,
                chapter.District,
                MissionKind.Main,
                number,
                -template,
                id + 1 - template,
                chapter.Main[number - 1],
                1,
                ClearGoal,
                cash: SideModes.OpenPay * chapter.District
            );
        }

        return battles;
    }

    /// <summary>One for each gun, under the gun's own id; guns made of pieces are tried out in the first district.</summary>
    private static TableText Trials(TableText waves)
    {
        var battles = new TableText(Schemas.TrialBattles);
        foreach (var gun in Guns.All.OrderBy(gun => gun.Id))
        {
            MissionTables.AddWaves(waves, Math.Max(gun.District, 1), TrialWaves + gun.Id, TrialOf(gun));
            AddTrial(battles, gun.Id, gun);
        }

        // Templates, for ids that are no gun's.
        AddTrial(battles, -1, Guns.All.First(gun => gun.Id == Districts.Get(2).Rifle));
        AddTrial(battles, -2, Guns.All.First(gun => gun.Id == Districts.Get(2).Shotgun));
        return battles;
    }

    private static Mission TrialOf(Gun gun)
    {
        var mission = Campaign.Chapters[Math.Max(gun.District, 1) - 1].Trial[gun.Class == GunClass.Shotgun ? 1 : 0];
        return mission with { Place = ProvingYard, StandPoint = 1, WalkBefore = [], Waves = mission.Waves.Thinned() };
    }

    private static void AddTrial(TableText battles, int id, Gun gun)
    {
        var district = Math.Max(gun.District, 1);
        MissionTables.AddBattle(
            battles,
            district,
            MissionKind.Trial,
            1,
            id,
            TrialWaves + gun.Id,
            TrialOf(gun),
            TrialHealth,
            ClearGoal,
            TrialPay * district,
            gun.Id,
            "T",
            gold: 1
        );
    }

    private static TableText Sniper()
    {
        var battles = new TableText(Schemas.SniperBattles);
        for (var number = 1; number <= SniperMissions.All.Length; number++)
        {
            MissionTables.AddBattle(
                battles,
                SniperMissions.District,
                MissionKind.Farm,
                1,
                number,
                SniperWaves + number,
                SniperMissions.All[number - 1],
                SniperMissions.Health(number),
                GoalList.SniperGoal(number),
                SniperMissions.Cash(number),
                SniperRifle,
                gold: SniperMissions.Gold(number)
            );
        }

        return battles;
    }

    private static TableText SniperShots()
    {
        var waves = new TableText(Schemas.SniperWaves);
        foreach (var (index, mission) in SniperMissions.All.Index())
        {
            MissionTables.AddWaves(waves, SniperMissions.District, SniperWaves + index + 1, mission);
        }

        return waves;
    }

    /// <summary>A battle that names no waves draws one of these: two supply runs of each early district, and one more.</summary>
    private static void AddDailyBonus(TableText waves)
    {
        for (var id = VDefine.MIN_IDMISSION_DAILY_BONUS; id < VDefine.MAX_IDMISSION_DAILY_BONUS; id++)
        {
            var number = id - VDefine.MIN_IDMISSION_DAILY_BONUS;
            var chapter = Campaign.Chapters[number / 2];
            MissionTables.AddWaves(
                waves,
                chapter.District,
                id,
                chapter.Farm[number % 2] with
                {
                    StandPoint = 1,
                    WalkBefore = [],
                }
            );
        }
    }
}
