using SableFen.Balance.Missions;

namespace SableFen.Balance.Tables;

/// <summary>
/// The difficulties of World Ops and their battles. They use only places and kinds that need no download, with the strength of
/// a district's zombies.
/// </summary>
public static class WorldOpsTables
{
    private const int FirstBattle = 9000,
        Seconds = 150;

    /// <summary>Zombie health for a gun that reaches the difficulty's damage, and for one that is taken along anyway.</summary>
    private const double Health = 0.75,
        HealthForWeakGun = 0.95;

    /// <summary>Kills that reach the target by themselves; head kills and multi-kills shorten the way.</summary>
    private const int KillsToWin = 55;

    private static readonly Difficulty[] difficulties =
    [
        new(1, "Easy", 1, "All", "", 15, 10, "drifter.old", "drifter.hat"),
        new(2, "Normal", 2, "All", "", 36, 14, "drifter.runner", "stoker"),
        new(3, "Hard", 3, "Rifle", "", 82, 20, "hound", "stoker"),
        new(4, "Brutal", 5, "All", "", 148, 28, "hound", "stoker.hat"),
        new(5, "Nightmare", 6, "All", "", 290, 40, "drifter.runner", "drifter.giant"),
        new(6, "Hard", 3, "Shotgun", "", 40, 20, "drifter.runner", "stoker"),
        new(7, "Brutal", 4, "Rifle", "M249|Sexton|Minigun", 110, 28, "hound", "drifter.giant"),
    ];

    /// <summary>Places of the world map; each begins at another post.</summary>
    private static readonly int[] arenas = [11, 12, 13, 14];

    /// <summary>Tables that World Ops reads from files of its own, and has the campaign's rows in.</summary>
    private static readonly (Schema Campaign, Schema WorldOps)[] shared =
    [
        (Schemas.StandPoints, Schemas.SeasonStandPoints),
        (Schemas.Props, Schemas.SeasonProps),
        (Schemas.Goals, Schemas.SeasonGoals),
        (Schemas.Victims, Schemas.SeasonVictims),
        (Schemas.VictimPlaces, Schemas.SeasonVictimPlaces),
        (Schemas.Behaviors, Schemas.SeasonBehaviors),
        (Schemas.Triggers, Schemas.SeasonTriggers),
        (Schemas.TargetPositions, Schemas.SeasonTargetPositions),
    ];

    public static IEnumerable<TableText> Build(IReadOnlyList<TableText> campaign)
    {
        const int ClearGoal = 1;
        var levels = new TableText(Schemas.SeasonDifficulties);
        var missions = new TableText(Schemas.SeasonMissions);
        var battles = new TableText(Schemas.SeasonBattles);
        var waves = new TableText(Schemas.SeasonWaves);
        foreach (var level in difficulties)
        {
            levels.Add(
                level.Id,
                level.Name,
                level.GunType,
                level.Guns,
                level.Damage,
                Health,
                HealthForWeakGun,
                KillsToWin * level.KillScore,
                level.KillScore,
                level.KillScore / 2,
                level.KillScore
            );
            foreach (var (index, place) in arenas.Index())
            {
                var id = FirstBattle + (10 * level.Id) + index + 1;
                var mission = new Mission(place, 0.3, "", WavesOf(level, index)) { Drums = true };
                missions.Add(level.Id, id, Seconds);
                MissionTables.AddBattle(battles, level.District, MissionKind.Farm, 1, id, id, mission, Health, ClearGoal);
                MissionTables.AddWaves(waves, level.District, id, mission);
            }
        }

        return
        [
            levels,
            missions,
            battles,
            waves,
            .. shared.Select(pair => campaign.Single(table => table.Schema == pair.Campaign).At(pair.WorldOps)),
        ];
    }

    /// <summary>An opening that differs by arena, then a stream that outlasts the target score.</summary>
    private static string[] WavesOf(Difficulty level, int arena) =>
        [
            .. (arena % 2 == 0 ? WavePatterns.Harvest("drifter", level.Strong) : WavePatterns.Pincer("drifter", level.Fast))[..2],
            .. WavePatterns.Flood("drifter", level.Strong, level.Fast),
        ];

    private sealed record Difficulty(
        int Id,
        string Name,
        int District,
        string GunType,
        string Guns,
        int Damage,
        int KillScore,
        string Fast,
        string Strong
    );
}
