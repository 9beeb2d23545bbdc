using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>From the rows of a mission to its waves: who comes in which, from where and when.</summary>
public sealed partial class Gameplay
{
    private const int StrongCap = 20,
        WeakCap = 8;
    private const int StrongPool = 8,
        WeakPool = 5;

    private const int WavesInBlock = 5;

    public List<ConfigMissionRecord> listConfigMissionRecord = [];
    public int numberWaveBattle;

    /// <summary>The wave being fought; -1 before the first, the number of waves after the last.</summary>
    public int currWaveBattle = -1;

    public List<GPWave> gamePlayWaves = [];

    /// <summary>Zombies of the whole battle.</summary>
    public int totalZombie;

    /// <summary>Side by side, one entry for each zombie of the battle.</summary>
    public List<ZombieRecord> listZombieBattle = [];
    public List<float> listZombieMoveSpeed = [];
    public List<string> listZombieAction = [];
    public List<byte> listZombieSpawnImmediatelyCheck = [];
    public List<string> listZombieHighligh = [];
    public List<int> listZombieBaseScore = [];
    public List<bool> listZombieIsBonus = [];

    /// <summary>By model: how many bodies the battle keeps ready, and how many it has taken.</summary>
    public Dictionary<int, int> maxSpawnZombie = CountModels(),
        curSpawnedZombie = CountModels();

    private static bool IsWeakDevice => DeviceInfo.instance.performanceLevel == PerformanceLevel.Low;

    public int GetCurrentWave() => currWaveBattle;

    /// <summary>How many bodies of a model the battle needs; 0 when it has none of them.</summary>
    public int MaxZombieSpawnInBattle(int zombieType) => maxSpawnZombie.GetValueOrDefault(zombieType);

    public int MaxZombieSpawnInBattle(ZombieModel zombieType) => MaxZombieSpawnInBattle((int)zombieType);

    /// <summary>It has some of them, or may ask for them later.</summary>
    public bool MayBring(ZombieKind kind) =>
        MaxZombieSpawnInBattle(kind.Model) > 0 || (kind.InAllModes && game.missiontype is MissionType.Endless or MissionType.AR);

    public void ClearCurSpawnedZombie() => curSpawnedZombie = CountModels();

    private static Dictionary<int, int> CountModels() => ZombieKinds.All.ToDictionary(kind => (int)kind.Model, _ => 0);

    private void FindWaveRows()
    {
        ConfigMission mission = game.missiontype switch
        {
            MissionType.RegionMission => tables.configMissionRegion,
            MissionType.Sniper => tables.configMissionSniper,
            MissionType.Endless => tables.configEndlessMission,
            MissionType.AR => tables.configARMission,
            MissionType.CrossbowEventTrialZombie => tables.configMissionCrossbowTrialZombie,
            MissionType.Frankenstein when game.lazyEventController.configMissionFrankenstein is { } ofEvent => ofEvent,
            _ => UseSpawnZombieV2 ? tables.configMissionV2 : tables.configMission,
        };
        if (game.missiontype == MissionType.Endless)
        {
            listConfigMissionRecord = mission.GetConfigEndlessMission(1, WavesInBlock, out int block);
            CurrEndlessBiasHealth = tables.configEndlessMissionBiasHealth.GetBiasHealhByMissionId(block);
        }
        else if (game.missiontype == MissionType.AR)
        {
            listConfigMissionRecord = mission.GetConfigARMission(1, WavesInBlock, out int block);
            CurrARBiasHealth = tables.configARMissionBiasHealth.GetBiasHealhByMissionId(block);
        }
        else
        {
            listConfigMissionRecord = mission.GetConfigByMission(missionID) ?? [];
        }

        // A wave out of order must not cut the battle short.
        numberWaveBattle = listConfigMissionRecord.Select(row => (int)row.Wave).DefaultIfEmpty(0).Max();
        if (numberWaveBattle == 0 && !isPvP())
        {
            Log.Error($"Mission {missionID} has no waves: the battle ends at once.");
        }
    }

    private void ListZombies()
    {
        listZombieBattle.Clear();
        listZombieMoveSpeed.Clear();
        listZombieAction.Clear();
        listZombieSpawnImmediatelyCheck.Clear();
        listZombieHighligh.Clear();
        listZombieBaseScore.Clear();
        listZombieIsBonus.Clear();
        AppendZombies();
    }

    /// <summary>Flattens the rows. Rows whose zombie no table knows are left out, and the log names them.</summary>
    private void AppendZombies()
    {
        ConfigZombie kinds = game.GetConfigZombie();
        listConfigMissionRecord = listConfigMissionRecord.FindAll(row => IsKnown(row, kinds));
        foreach (ConfigMissionRecord row in InWaveOrder())
        {
            ZombieRecord kind = kinds.GetZombieRecord(row.IDZombie)!;
            for (int i = 0; i < row.Number; i++)
            {
                listZombieBattle.Add(kind);
                listZombieMoveSpeed.Add(game.missiontype == MissionType.RegionMission ? kind.moveSpeed : row.Speed);
                listZombieAction.Add(row.strAction);
                listZombieSpawnImmediatelyCheck.Add(row.spawnImmediately);
                listZombieHighligh.Add(row.highlightColor);
                listZombieBaseScore.Add(row.baseScore);
                listZombieIsBonus.Add(row.bonusForAR == 1);
            }
        }
    }

    private static bool IsKnown(ConfigMissionRecord row, ConfigZombie kinds)
    {
        bool known = kinds.GetZombieRecord(row.IDZombie) is { } zombie && ZombieKinds.Of((ZombieModel)zombie.zombieType) != null;
        if (!known)
        {
            Log.Error($"Mission {row.Mission}, row {row.ID}: there is no zombie {row.IDZombie}.");
        }

        return known;
    }

    /// <summary>The order in which zombies are counted.</summary>
    private IEnumerable<ConfigMissionRecord> InWaveOrder() => listConfigMissionRecord.OrderBy(row => row.Wave);

    /// <summary>Groups the battle's zombies into waves and decides how many bodies of each model are needed.</summary>
    public void CalculateAllZombieBattle()
    {
        gamePlayWaves.Clear();
        AppendWaves(0);
    }

    /// <summary>Builds the waves that are still missing from the present rows.</summary>
    /// <param name="place">Where the first of their zombies stands in the battle's lists.</param>
    private void AppendWaves(int place)
    {
        int first = gamePlayWaves.Count;
        for (int number = first + 1; number <= numberWaveBattle; number++)
        {
            var wave = new GPWave();
            foreach (ConfigMissionRecord row in listConfigMissionRecord)
            {
                if (row.Wave == (byte)number) // The column has eight bits, an endless battle has no last wave.
                {
                    AddToWave(wave, row, ref place);
                }
            }

            wave.remainZombie = wave.totalAmountZombie;
            gamePlayWaves.Add(wave);
        }

        foreach (GPWave wave in gamePlayWaves.Skip(first))
        {
            foreach (IGrouping<int, int> model in wave.zombieIndexList.GroupBy(index => (int)listZombieBattle[index].zombieType))
            {
                int wanted = Math.Max(maxSpawnZombie[model.Key], model.Count());
                maxSpawnZombie[model.Key] = Math.Min(wanted, IsWeakDevice ? WeakPool : StrongPool);
            }
        }
    }

    private void AddToWave(GPWave wave, ConfigMissionRecord row, ref int place)
    {
        int cap = IsWeakDevice ? WeakCap : StrongCap;
        wave.alert = row.Alert == 1;
        wave.maxZombies = row.maxZombies == 0 ? cap : Math.Min(row.maxZombies, cap); // Nobody could ever come out under a cap of 0.
        float time = row.timeWaitingSpawn;
        for (int i = 0; i < row.Number; i++, place++)
        {
            bool flies = ZombieKinds.Of((ZombieModel)listZombieBattle[place].zombieType)?.Flies == true;
            int point = !flies && row.Position >= zombieSpawnPoints.Length ? 0 : row.Position;
            if (point != row.Position)
            {
                Log.WarnOnce(
                    $"Zombie {row.IDZombie} should come from area {row.Position}, but this place has only {zombieSpawnPoints.Length}."
                );
            }

            wave.zombies.Add(
                new WaveZombie
                {
                    index = place,
                    spawnPoint = point,
                    delayTime = time,
                }
            );
            wave.zombieIndexList.Add(place);
            wave.zombieSpawnPointList.Add(point);
            wave.timeWaitingSpawn[point] = row.timeWaitingSpawn;
            wave.totalAmountZombie++;
            time += row.timeDelay;
        }
    }
}
