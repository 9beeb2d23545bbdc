using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Game.Core;

namespace SableFen.Balance.Tables;

/// <summary>Open points of the world map, gun trials, challenges and the sniper's towers.</summary>
public static class SideModeTables
{
    private const int ProvingYard = 24,
        SniperTower = 71;
    private const int ClearGoal = 1,
        SurviveGoal = 2,
        HoundGoal = 3;
    private const int TrialWaves = 100,
        ChallengeWaves = 200,
        SniperWaves = 300;

    public static IEnumerable<TableText> Build(Tuning tuning)
    {
        // Open points and trials spawn by each row's own clock, and so read the second file.
        var timed = new TableText(Schemas.TimedWaves);
        var waves = new TableText(Schemas.OpenWaves);
        var tables = new List<TableText> { Open(tuning, timed), Trials(timed), Challenges(waves), ChallengeList(), Sniper() };

        AddDailyBonus(waves);
        AddDailyBonus(timed);
        return [.. tables, waves, timed, SniperShots()];
    }

    private static TableText Open(Tuning tuning, TableText waves)
    {
        var battles = new TableText(Schemas.OpenBattles);
        var id = 0;
        foreach (var (chapter, number) in SideModes.OpenBattles)
        {
            var mission = chapter.Main[number - 1];
            var health = tuning[chapter.BattleId(MissionKind.Main, number)].Health;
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
                cash: SideModes.OpenPay * chapter.District
            );
            MissionTables.AddWaves(waves, chapter.District, id, mission);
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
            var chapter = Campaign.Chapters[Math.Max(gun.District, 1) - 1];
            var mission = chapter.Trial[0] with { Place = ProvingYard };
            MissionTables.AddBattle(
                battles,
                chapter.District,
                MissionKind.Trial,
                1,
                gun.Id,
                TrialWaves + gun.Id,
                mission,
                1,
                ClearGoal,
                gun: gun.Id,
                type: "T"
            );
            MissionTables.AddWaves(waves, chapter.District, TrialWaves + gun.Id, mission);
        }

        return battles;
    }

    private static TableText Challenges(TableText waves)
    {
        var battles = new TableText(Schemas.ChallengeBattles);
        foreach (var goal in new[] { ClearGoal, SurviveGoal, HoundGoal })
        {
            var mission =
                goal == HoundGoal
                    ? new Mission(12, 0.3, "", WavePatterns.Rush("hound", "drifter"))
                    : Campaign.Chapters[0].Farm[goal];
            MissionTables.AddBattle(battles, 1, MissionKind.Farm, 1, goal, ChallengeWaves + goal, mission, 1, goal);
            MissionTables.AddWaves(waves, 1, ChallengeWaves + goal, mission);
        }

        return battles;
    }

    /// <summary>Every gun clears, holds out and hunts. Zombies grow with the difficulty, and so does the pay in skin pieces.</summary>
    private static TableText ChallengeList()
    {
        var table = new TableText(Schemas.Challenges);
        foreach (var gun in SideModes.ChallengeGuns)
        {
            foreach (var goal in new[] { ClearGoal, SurviveGoal, HoundGoal })
            {
                table.Add((gun * 10) + goal, gun, goal, goal, 0, 2, 4, 5, 1, 2, 4, 8, 1, 2, 4, 8);
            }
        }

        return table;
    }

    private static TableText Sniper()
    {
        var battles = new TableText(Schemas.SniperBattles);
        foreach (var (number, mission) in SniperMissions())
        {
            MissionTables.AddBattle(
                battles,
                3,
                MissionKind.Farm,
                1,
                number,
                SniperWaves + number,
                mission,
                0.6 + (0.1 * number),
                ClearGoal
            );
        }

        return battles;
    }

    private static TableText SniperShots()
    {
        var waves = new TableText(Schemas.SniperWaves);
        foreach (var (number, mission) in SniperMissions())
        {
            MissionTables.AddWaves(waves, 3, SniperWaves + number, mission);
        }

        return waves;
    }

    /// <summary>From two towers in turn; one rifle, so a street that fills slowly.</summary>
    private static IEnumerable<(int Number, Mission Mission)> SniperMissions() =>
        Enumerable
            .Range(1, 10)
            .Select(number =>
                (
                    number,
                    new Mission(
                        SniperTower + (number % 2),
                        0.2,
                        "",
                        $"{3 + (number / 2)} drifter c/3",
                        $"{2 + (number / 2)} stoker l/3, {2 + (number / 3)} drifter r+2/3"
                    )
                )
            );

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
