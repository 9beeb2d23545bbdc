using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>From one wave to the next: a rest, or a walk to another stand point, then the warning and zombies.</summary>
public sealed partial class Gameplay
{
    private const float AlertSeconds = 3f,
        AlertHeight = 100f;
    private const int AlertSize = 32;
    private const string AlertColor = "FF0000";

    private const float EndlessRage = 0.2f;
    private const int EndlessFire = 100;

    /// <summary>The wave's zombies have begun to come. Before that nobody can end it.</summary>
    private bool isWaveOpen;

    /// <summary>The present wave is over, or the battle begins: what comes next?</summary>
    public void ShowGuiCooldown()
    {
        if (IsTargetBattle)
        {
            return; // Targets come without waves.
        }

        if (isLoadingEndlessWave || isLoadingARWave)
        {
            return; // The block's last wave has ended already.
        }

        isWaveOpen = false;
        currWaveBattle++;
        if (currWaveBattle >= numberWaveBattle && ComesInBlocks && numberWaveBattle > 0)
        {
            EndBlock();
        }
        else if (currWaveBattle >= numberWaveBattle)
        {
            EndLastWave();
        }
        else if (!game.isWin && outcome == Outcome.Open)
        {
            int step = GetPlayerMovingStep();
            if (step < 0 || game.player?.MoveToNewPosition(playerMovingRecords[step]) != true)
            {
                EndGuiCooldown(currBattle?.timeRelaxPerWave ?? 0f);
            }
        }
    }

    /// <summary>Which walk comes before the present wave; -1 for none.</summary>
    public int GetPlayerMovingStep() => playerMovingRecords.FindIndex(move => move.Wave == currWaveBattle + 1);

    /// <summary>The wave comes after so many seconds. A player who has walked calls it on arrival.</summary>
    public void EndGuiCooldown(float time)
    {
        if (game.missiontype == MissionType.Endless && currWaveBattle > 0)
        {
            hud?.GiveBonusRage(EndlessRage);
            game.player?.AddFuelDamage(EndlessFire);
            if (!VEnvironment.instance.StillHaveObjectOnMap())
            {
                VEnvironment.instance.CreateEnvironment();
            }
        }

        StartRoutine(StartWaveNormal(time));
    }

    public void EndWaveNormal()
    {
        currZombieActive = 0;
        ShowGuiCooldown();
    }

    public IEnumerator<Wait> EndWaveNormalByTime(float time)
    {
        yield return Wait.Seconds(time);
        EndWaveNormal();
    }

    public IEnumerator<Wait> EndGuiWaveCompleted(float time)
    {
        yield return Wait.Seconds(time);
        GuiManager.instance.Hide(GuiManager.instance.WaveCompletedController);
        ShowGuiCooldown();
    }

    public IEnumerator<Wait> ActiveAlertDelay(float delay, int alertTime, string alertText, int alertTextSize)
    {
        yield return Wait.Seconds(delay);
        hud?.ActiveAlert(alertTime, alertText, alertTextSize, AlertColor, AlertHeight);
    }

    private IEnumerator<Wait> StartWaveNormal(float time)
    {
        while (!game.isGameStarted)
        {
            yield return Wait.Frame;
        }

        int wave = currWaveBattle;
        if (game.missiontype == MissionType.Endless)
        {
            Warn(string.Format(Ui.UiScreen.Say("Wave {0}"), wave + 1));
            hud?.endlessProcess.UpdateWave(wave + 1);
            yield return Wait.Seconds(AlertSeconds);
        }
        else
        {
            SoundManager.instance.Join(BattleLayer.LastWave, isWanted: wave > 0 && wave == gamePlayWaves.Count - 1);
            if (gamePlayWaves[wave].alert)
            {
                Warn(Ui.UiScreen.Say("Alert"));
                hud?.ShowLargeWave();
                SoundManager.instance.WaveAlarm();
                yield return Wait.Seconds(AlertSeconds);
            }
        }

        yield return Wait.Seconds(time);
        if (IsDecided)
        {
            yield break;
        }

        if (DynamicObjectManager.IsInstanceValid() && DynamicObjectManager.instance.isPlayerInElevator())
        {
            DynamicObjectManager.instance.elevator!.OpenDoor();
        }

        isWaveOpen = true;
        CalculateSpawnZombie(time, wave, false);
        CheckWaveEnd(); // A wave without anybody, or whose people came and fell before it.
    }

    private static void Warn(string text) => hud?.ActiveAlert((int)AlertSeconds, text, AlertSize, AlertColor, AlertHeight);

    /// <summary>Everybody has come who was to come. Where a boss leads, only his end counts.</summary>
    private bool IsWaveSpent =>
        isWaveOpen
        && !game.boss.Exists()
        && outcome != Outcome.Lost
        && currWaveBattle < gamePlayWaves.Count
        && gamePlayWaves[currWaveBattle].remainZombie < 1;

    /// <summary>Nobody is about any more, not even dead: on to the next wave, or to the end.</summary>
    private void CheckWaveEnd()
    {
        if (IsWaveSpent && currZombieActive < 1)
        {
            currZombieActive = 0;
            ShowGuiCooldown();
        }
    }

    private void EndLastWave()
    {
        if (!isPvP())
        {
            Win("");
        }
    }
}
