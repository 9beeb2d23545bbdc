using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Game.Config;

namespace SableFen.Balance.Tables;

/// <summary>The boss hunt of live events has battles, waves and zombies of its own.</summary>
public static class BossHuntTables
{
    private const string Folder = "DataEvents/Frankenstein/SubEvent_";

    private const int ClearGoal = 1;

    /// <summary>Health of the dead for a gun with some of its parts, relative to the gun's own district.</summary>
    private const double Power = 0.9;

    /// <summary>Score, reward and number of each rank. A battle scores about 35 points.</summary>
    private static readonly (int Score, int Reward, int Number)[] ranks =
    [
        (60, Cash, 2000),
        (150, Grenades, 3),
        (300, AidKits, 3),
        (500, Gold, 10),
        (800, Damage, 3),
        (1200, Cash, 15000),
        (1700, Gold, 25),
        (2400, Glove, 1),
    ];

    private const int Cash = 0,
        Gold = 1,
        Damage = 2,
        Grenades = 5,
        AidKits = 6,
        Glove = 300;

    public static TableText[] Build()
    {
        var battles = new TableText(Schema.Of<BattleConfig>(Folder + "ConfigBattle"));
        var waves = new TableText(Schema.Of<ConfigMissionRecord>(Folder + "ConfigMission"));
        foreach (var (index, mission) in BossHunts.All.Index())
        {
            var id = index + 1;
            var strength = Districts.Tenths.Id;
            MissionTables.AddBattle(battles, 1, MissionKind.Farm, 1, id, id, mission, 1, ClearGoal, dead: strength);
            MissionTables.AddWaves(waves, strength, id, mission);
        }

        return [battles, waves, Dead(), Health(), Ranks()];
    }

    private static TableText Dead()
    {
        var table = new TableText(Schema.Of<ZombieRecord>(Folder + "ConfigZombie"));
        ZombieTables.AddTenths(table);
        ZombieTables.AddTenth(table, Zombies.Salvager, Zombies.Variants[0]);
        return table;
    }

    /// <summary>In tenths, for every gun that can be carried.</summary>
    private static TableText Health()
    {
        var table = new TableText(Schema.Of<ConfigLazyEventBossChallengeBiasHealthRecord>(Folder + "ConfigBattleBiasHealth"));
        foreach (var gun in Guns.All.OrderBy(gun => gun.Id))
        {
            var health = Districts.Get(Math.Max(gun.District, 1)).Health / Districts.Tenths.Health;
            table.Add(gun.Id, gun.Name, (int)Math.Round(Power * health));
        }

        return table;
    }

    private static TableText Ranks()
    {
        var table = new TableText(Schema.Of<ConfigLazyEventBossChallengeRewardRecord>(Folder + "Reward"));
        foreach (var (score, reward, number) in ranks)
        {
            table.Add(table.Rows + 1, score, reward, number);
        }

        return table;
    }
}
