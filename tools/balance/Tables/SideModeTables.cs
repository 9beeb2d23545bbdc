using SableFen.Balance.Design;
using SableFen.Balance.Missions;

namespace SableFen.Balance.Tables;

/// <summary>Open points of the world map, gun trials, challenges, the sniper's towers, the endless watch and sweeps.</summary>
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
        var waves = new TableText(Schemas.OpenWaves);
        var tables = new List<TableText>
        {
            Open(tuning, waves),
            Trials(waves),
            Challenges(waves),
            ChallengeList(),
            Sniper(),
            Blocks(Schemas.EndlessWaves, SideModes.Endless, bonus: false),
            Blocks(Schemas.SweepWaves, SideModes.Sweeps, bonus: true),
            Health(Schemas.EndlessHealth, SideModes.Endless.Length),
            Health(Schemas.SweepHealth, SideModes.Sweeps.Length),
        };

        // Battles that spawn by each row's own clock ask for the second file, the map for the first.
        return [.. tables, waves, waves.At(Schemas.TimedWaves), SniperShots()];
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

    private static TableText Blocks(Schema schema, (int District, string[] Waves)[] blocks, bool bonus)
    {
        var table = new TableText(schema);
        var wave = 1;
        for (var block = 0; block < blocks.Length; block++)
        {
            var (district, waves) = blocks[block];
            MissionTables.AddWaves(
                table,
                district,
                block + 1,
                new Mission(25, 0.3, "", waves),
                wave,
                bonus ? wave + waves.Length - 1 : 0
            );
            wave += waves.Length;
        }

        return table;
    }

    private static TableText Health(Schema schema, int blocks)
    {
        var table = new TableText(schema);
        for (var block = 1; block <= blocks; block++)
        {
            table.Add(block, block, (5 * block) - 4, 5 * block, 1.0);
        }

        return table;
    }
}
