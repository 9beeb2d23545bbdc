using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Flow;

/// <summary>
/// Endless and AR battles have no last wave: after every five the next block is read and appended. Past the tables' end the
/// blocks repeat, each half as tough again as the one before.
/// </summary>
public sealed partial class Gameplay
{
    /// <summary>Blocks that begin at these waves or later have no health of their own in the tables.</summary>
    private const int EndlessGrowsFrom = 45,
        ARGrowsFrom = 20;

    private const float HealthGrowth = 1.5f;

    /// <summary>Seconds that a block's reward takes to show: a fixed one, and the reel.</summary>
    private const float FixedRewardSeconds = 1f,
        ReelSeconds = 3.5f;

    private const float CheatWaveEndSeconds = 5f;

    /// <summary>The next waves of an endless or AR battle are on their way.</summary>
    public bool isLoadingEndlessWave,
        isLoadingARWave;

    private static bool ComesInBlocks => game.missiontype is MissionType.Endless or MissionType.AR;

    public void InitNextEndlessWave(int fromwave, int towave)
    {
        listConfigMissionRecord = tables.configEndlessMission.GetConfigEndlessMission(fromwave, towave, out int block);
        CurrEndlessBiasHealth =
            fromwave < EndlessGrowsFrom
                ? tables.configEndlessMissionBiasHealth.GetBiasHealhByMissionId(block)
                : CurrEndlessBiasHealth * HealthGrowth;
        AppendBlock();
    }

    public void InitNextARWave(int fromwave, int towave)
    {
        listConfigMissionRecord = tables.configARMission.GetConfigARMission(fromwave, towave, out int block);
        CurrARBiasHealth =
            fromwave < ARGrowsFrom
                ? tables.configARMissionBiasHealth.GetBiasHealhByMissionId(block)
                : CurrARBiasHealth * HealthGrowth;
        AppendBlock();
    }

    /// <summary>Developer's button.</summary>
    public void CheatEndCurrentWaveEndless() => SkipTo(currWaveBattle);

    /// <summary>Developer's button: to the end of the block.</summary>
    public void CheatNextRewardEndless() => SkipTo(numberWaveBattle - 1);

    /// <summary>Developer's button: the reel favours its rarest prizes, or stops doing so.</summary>
    public void CheatEndlessBoostRewardRating()
    {
        game.isUseCheatEndlessBoostRewardRating = !game.isUseCheatEndlessBoostRewardRating;
        foreach (
            ConfigEndlessRewardRandom table in new[] { tables.configEndlessRewardRandom, tables.configEndlessRewardRandomOpt2 }
        )
        {
            if (game.isUseCheatEndlessBoostRewardRating)
            {
                table.CheatBoostReward();
            }
            else
            {
                table.UnCheatBoostReward();
            }
        }

        hud?.UpdateCheatBoostRewardEndlessLabel();
    }

    private void SkipTo(int wave)
    {
        if (game.missiontype != MissionType.Endless || !isWaveOpen || game.zombilePool.NumOfActiveZombie() == 0)
        {
            return;
        }

        currWaveBattle = wave;
        isWaveOpen = false;
        StopAllSpawnZombieCoroutine();
        game.zombilePool.KillAllActiveZombies();
        StartRoutine(EndWaveNormalByTime(CheatWaveEndSeconds));
    }

    /// <summary>A run that is over earns no further reward.</summary>
    private void EndBlock()
    {
        if (IsDecided)
        {
            return;
        }

        if (game.missiontype == MissionType.AR)
        {
            isLoadingARWave = true;
            StartRoutine(LoadNextBlock(FixedRewardSeconds, InitNextARWave));
            return;
        }

        isLoadingEndlessWave = true;
        hud?.ShowWaveBonus(currWaveBattle);
        hud?.HideTargetPanel(0f);
        StartRoutine(
            LoadNextBlock(game.IsFirstEndlessReward(currWaveBattle) ? FixedRewardSeconds : ReelSeconds, InitNextEndlessWave)
        );
    }

    private IEnumerator<Wait> LoadNextBlock(float time, Action<int, int> read)
    {
        yield return Wait.Seconds(time);
        if (!IsDecided)
        {
            read(currWaveBattle + 1, currWaveBattle + WavesInBlock);
        }

        yield return Wait.Seconds(1f);
        if (IsDecided)
        {
            yield break;
        }

        isLoadingEndlessWave = isLoadingARWave = false;
        hud?.HideWaveBonus();
        hud?.ShowTargetPanel(0f);
        yield return Wait.Seconds(1f);
        EndGuiCooldown(currBattle?.timeRelaxPerWave ?? 0f);
    }

    private void AppendBlock()
    {
        int place = listZombieBattle.Count;
        numberWaveBattle += WavesInBlock;
        AppendZombies();
        AppendWaves(place);
        DropBodies();
        FillSlots(currWaveBattle);
    }

    /// <summary>Whoever lies there leaves as in other battles. Earlier waves keep their records, but must not keep the bodies in memory.</summary>
    private void DropBodies()
    {
        game.zombilePool.ClearAllButFallen();
        currZombieActive = 0;
        activeZombieCounts.Clear();
        foreach (ZombieSpawned slot in gamePlayWaves.SelectMany(wave => wave.zombieList))
        {
            (slot.zombieTrans, slot.zombieBase) = (null, null);
        }

        game.explorerPool.DespawnAll();
    }
}
