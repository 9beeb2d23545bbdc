using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>The places of zombies in their waves, and the bodies that are kept ready for the first of them.</summary>
public sealed partial class Gameplay
{
    /// <summary>Gives every zombie of the battle its slot, and the first ones of each model a body out of sight.</summary>
    public void LoadWaveNormal()
    {
        totalZombie = 0;
        FillSlots(0);
    }

    private void FillSlots(int firstWave)
    {
        ClearCurSpawnedZombie();
        foreach (GPWave wave in gamePlayWaves.Skip(firstWave))
        {
            wave.zombieList.Clear();
            for (int i = 0; i < wave.zombieIndexList.Count; i++)
            {
                ZombieSpawned slot = MakeSlot(wave.zombieIndexList[i], wave.zombieSpawnPointList[i]);
                FurnishFor(slot);
                int taken = curSpawnedZombie[slot.zombieType];
                if (taken < maxSpawnZombie[slot.zombieType] + num_corpses.GetValueOrDefault(slot.zombieType))
                {
                    GiveBody(slot);
                }

                wave.zombieList.Add(slot);
                totalZombie++;
            }
        }
    }

    /// <summary>A body of that model, set up by its row and waiting out of sight; none when the model has no template.</summary>
    public SceneObject? SpawnInitZombieType(int zombieid, int zombieType) =>
        game.zombilePool?.SpawnZombieType((ZombieModel)zombieType, zombieid, ZOMBIE_HIDDEN_PLACE, true, GetBiasHealth());

    private float GetBiasHealth()
    {
        float bias = currBattle?.biasHealthZombie ?? 1f;
        return game.missiontype switch
        {
            MissionType.Challenge => bias + ChallengeBiasHealth,
            MissionType.Endless => CurrEndlessBiasHealth,
            MissionType.Frankenstein => game.lazyEventController.GetZombieBiasHealthBattleFrankenstein(),
            MissionType.AR => CurrARBiasHealth,
            _ when game.IsWorldOpsBattle => game.worldOpsManager.GetCurBiasHealth(),
            _ => bias,
        };
    }

    private ZombieSpawned MakeSlot(int index, int point)
    {
        ZombieRecord kind = listZombieBattle[index];
        return new ZombieSpawned
        {
            zombieId = kind.zombieId,
            zombieType = kind.zombieType,
            spawnPointIndex = point,
            zombieMoveSpeed = listZombieMoveSpeed[index],
            zombieAction = listZombieAction[index],
            spawnImmediately = listZombieSpawnImmediatelyCheck[index] == 1,
            highlightColor = listZombieHighligh[index],
            baseScore = listZombieBaseScore[index],
            isBonus = listZombieIsBonus[index],
        };
    }

    private bool GiveBody(ZombieSpawned slot)
    {
        slot.zombieTrans = SpawnInitZombieType(slot.zombieId, slot.zombieType);
        slot.zombieBase = slot.zombieTrans?.Get<ZombieBase>();
        if (slot.zombieBase == null)
        {
            return false;
        }

        curSpawnedZombie[slot.zombieType]++;
        return true;
    }
}
