using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Config;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Battle;

/// <summary>Runs one battle in a place that has only spawn areas. Each test writes the rows it needs.</summary>
public class BattleFixture : GameTables
{
    protected const int Battle = 1101;

    public BattleFixture()
    {
        Scenes.Load((int)SceneID.Splash);
        System.missiontype = MissionType.RegionMission;
        System.curRegionBattleId = Battle;
        System.curSceneID = SceneID.City_Corner;
    }

    protected static VSystem System => VSystem.instance;

    /// <summary>
    /// Wave, number, zombie, area, seconds before the first, seconds between two, most at once; then "now" for those who are there at the
    /// start, "!" for a warning, "#" and hex digits for a glow.
    /// </summary>
    protected void WriteWaves(string rows)
    {
        IEnumerable<string> lines = rows.Split('|', StringSplitOptions.TrimEntries)
            .Select(
                (row, id) =>
                {
                    string[] cells = row.Split(' ');
                    string now = cells.Contains("now") ? "1" : "0",
                        alert = cells.Contains("!") ? "1" : "0",
                        glow = cells.FirstOrDefault(cell => cell.StartsWith('#'), "").TrimStart('#');
                    return string.Join(
                        '\t',
                        id + 1,
                        Battle,
                        cells[0],
                        alert,
                        cells[2],
                        cells[1],
                        cells[3],
                        "1",
                        cells[4],
                        cells[6],
                        cells[5],
                        "0",
                        now,
                        glow,
                        "10",
                        "0"
                    );
                }
            );
        Write("ConfigMissionRegion_5.13", [string.Join('\t', new ConfigMission().ColumnNames), .. lines]);
    }

    /// <summary>The battle's row: its goal, how it times the zombies, and the rest between waves.</summary>
    protected void WriteBattle(int goal = 1, int spawnV2 = 1, float rest = 0f)
    {
        string[] names = [.. new ConfigBattle().ColumnNames],
            cells = [.. names.Select(_ => "")];
        void Set(string column, object value) => cells[Array.IndexOf(names, column)] = $"{value}";
        Set("battleInfoID", Battle);
        Set("missionID", Battle);
        Set("giftInWave", 0);
        Set("numberGiftInWave", 0);
        Set("biasHealthZombie", 1);
        Set("PlayerPos", 1);
        Set("SpawnV2", spawnV2);
        Set("ChallengeId", goal);
        Set("timeRelaxPerWave", rest);
        Write("ConfigBattleRegion_5.13", string.Join('\t', names), string.Join('\t', cells));
    }

    protected static Gameplay Prepare(int areas)
    {
        Gameplay battle = new SceneObject("Battle").Add<Gameplay>(created =>
            created.zombieSpawnPoints = [.. Enumerable.Range(0, areas).Select(Area)]
        );
        battle.InitBattleData();
        battle.InitZombieWaves();
        return battle;
    }

    /// <summary>Everything is ready, and the loading screen goes.</summary>
    protected static Gameplay Begin(int areas)
    {
        Gameplay battle = Prepare(areas);
        System.zombilePool.LoadZombiePrefabs(true);
        battle.StartInitBattle();
        System.player!.Init();
        System.isGameStarted = true;
        battle.BeginBattle();
        return battle;
    }

    private static SceneObject Area(int number)
    {
        var area = new SceneObject($"Area {number}") { Position = new(number * 6f, 0f, 20f) };
        area.Add<ZombiePlacement>(placement => placement.Target = [new SceneObject("Goal", area)]);
        return area;
    }
}
