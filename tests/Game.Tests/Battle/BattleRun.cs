using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Config;

namespace SableFen.Game.Tests.Battle;

/// <summary>A game that fights one battle, whose rows each test may write.</summary>
public class BattleRun : GameTables
{
    protected const int Battle = 1101;

    public BattleRun()
    {
        Scenes.Load((int)SceneID.Splash);
        System.missiontype = MissionType.RegionMission;
        System.curRegionBattleId = Battle;
    }

    protected static VSystem System => VSystem.instance;

    /// <summary>Wave, number, zombie, area, seconds before the first, seconds between two, most at once; then "now" for those who are there at the start, "!" for a warning.</summary>
    protected void WriteWaves(string rows)
    {
        IEnumerable<string> lines = rows.Split('|', StringSplitOptions.TrimEntries).Select((row, id) =>
        {
            string[] cells = row.Split(' ');
            string now = cells.Contains("now") ? "1" : "0", alert = cells.Contains("!") ? "1" : "0";
            return string.Join('\t', id + 1, Battle, cells[0], alert, cells[2], cells[1], cells[3], "1", cells[4], cells[6], cells[5], "0", now, "", "10", "0");
        });
        Write("ConfigMissionRegion_5.13", [string.Join('\t', new ConfigMission().ColumnNames), .. lines]);
    }

    /// <summary>A battle whose place is nothing but areas.</summary>
    protected static Gameplay Prepare(int areas)
    {
        Gameplay battle = new SceneObject("Battle").Add<Gameplay>(made =>
            made.zombieSpawnPoints = [.. Enumerable.Range(0, areas).Select(i => new SceneObject($"Area {i}"))]);
        battle.InitBattleData();
        battle.InitZombieWaves();
        return battle;
    }
}
