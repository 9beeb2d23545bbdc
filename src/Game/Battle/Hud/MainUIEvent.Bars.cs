/*
 * Shows the battle's wave number and a kill bar that runs up smoothly instead of jumping.
 * SetProgressVisible picks the kill bar, the boss's bar or neither by mission type, and RelaxGame
 * hides both. StepKillProgress then advances the display frame by frame, reading the counts from
 * Battle; it writes the wave label first and stops there if the kill bar is hidden. The running
 * value, its starting point and the flash counter carry over between frames.
 */
using System.Globalization;
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Hud;

/// <summary>How far the battle is: waves, and kills whose bar runs up after each.</summary>
public sealed partial class MainUIEvent
{
    private const int FramesOfFlashing = 21;
    private const int deltaFrameToFlash = 10;

    private static readonly Color redColor = Palette.Danger;
    private static readonly Color whiteColor = Color.White;

    internal Meter missionProgress = null!;
    internal SceneObject missionProgressHolder = null!;
    internal Label lbWave = null!;

    /// <summary>The kills as the bar shows them, and as it showed them when it last began to run.</summary>
    private float valueCurrentZombieDestroyed,
        valueCurrentZombieDestroyed_bak;
    /// <summary>
    /// Frames of flashing still to come; refilled in each frame in which the bar runs.
    /// </summary>
    private int totalFrameToFlash;
    private int shownWave = -1;
    private Sprite? Thumb;

    private static bool CountsNoKills => System.missiontype is MissionType.Endless or MissionType.AR;

    /// <summary>The kills' bar, or else the boss's.</summary>
    public void SetProgressVisible(bool value)
    {
        (bool kills, bool bossShown) = System.missiontype switch
        {
            MissionType.Endless
            or MissionType.AR
            or MissionType.CrossbowEventTrialTarget
            or MissionType.CrossbowEventTrialBullseye => (false, false),
            MissionType.Challenge => (Battle.GetCurChallenge()?.challengeType == ChallengeType.ClearTheMap, false),
            _ => (value && CountsKills(), !value),
        };
        // In ordinary missions a true value whose goal counts no kills leaves both bars hidden;
        // the boss's bar needs false.
        missionProgressHolder.SetActiveWithChildren(kills);
        boss.SetActiveWithChildren(bossShown);
    }

    /// <summary>No battle to measure for a while: both bars go.</summary>
    public void RelaxGame()
    {
        tweenerScale?.Complete();
        missionProgressHolder.SetActiveWithChildren(false);
        boss.SetActiveWithChildren(false);
    }

    /// <summary>
    /// A battle without a configuration, or without a challenge record, counts kills.
    /// </summary>
    private static bool CountsKills()
    {
        BattleConfig? battle = Battle.GetBattleConfig();
        ConfigChallengeMissionRecord? goal =
            battle == null ? null : ConfigManager.instance.configChallengeMission.GetConfigByID(battle.ChallengeId);
        return goal == null
            || (ChallengeType)goal.challengetype is ChallengeType.ClearTheMap or ChallengeType.KillZombieAsMostAsPossible;
    }

    private void StepKillProgress()
    {
        // Comes before the early return, because endless and AR battles have a wave label but no
        // kill bar.
        ShowWave();
        if (CountsNoKills || !missionProgressHolder.ActiveInScene)
        {
            return;
        }

        int killed = Battle.currentZombieDestroyed,
            flash = totalFrameToFlash;
        if (valueCurrentZombieDestroyed < killed)
        {
            // The speed is the whole distance from the resting value, so a run lasts about a
            // second: from 4 to 6 it goes at 2 kills a second. A kill on the way raises the speed,
            // since the starting point moves only when the bar has caught up.
            valueCurrentZombieDestroyed += (killed - valueCurrentZombieDestroyed_bak) * Clock.Delta;
            flash = FramesOfFlashing;
        }
        else
        {
            valueCurrentZombieDestroyed = valueCurrentZombieDestroyed_bak = killed;
        }

        Thumb ??= missionProgressHolder.Child("Thumb")?.Get<Sprite>();
        if (flash > 0)
        {
            totalFrameToFlash = --flash;
        }

        // Without zombies there is nothing to divide by, and the meter keeps its value.
        if (Battle.totalZombie != 0)
        {
            missionProgress.Value = valueCurrentZombieDestroyed / Battle.totalZombie;
        }

        if (Thumb.OrNone() is { } thumb)
        {
            // While the bar runs, flash is 20 here and the thumb stays red. After that it counts
            // down: 19 to 15 white, 14 to 10 red, 9 to 5 white, 4 to 1 red, then white for good.
            thumb.Color = flash > 0 && flash % deltaFrameToFlash < deltaFrameToFlash / 2 ? redColor : whiteColor;
            float share = Math.Clamp(missionProgress.Value, 0f, 1f);
            // The meter's position is its middle: at a share of 0.25 and a width of 200 the thumb
            // stands 50 left of it.
            thumb.Object.LocalPosition = new Vector3(
                missionProgress.Object.LocalPosition.X + missionProgress.Width * (share - 0.5f),
                0f,
                0f
            );
        }
    }

    private void ShowWave()
    {
        // A boss's servants come by the waves of the battle again and again; the count goes on to the last and stays there.
        int wave = Math.Max(0, Battle.currWaveBattle) + 1;
        if ((System.boss.Exists() ? wave > shownWave : wave != shownWave) && Battle.numberWaveBattle > 0)
        {
            shownWave = wave;
            lbWave.Text = CountsNoKills
                ? string.Format(Ui.UiScreen.Say("Wave {0}"), Number(wave))
                : string.Format(
                    CultureInfo.InvariantCulture,
                    Ui.UiScreen.Say("Wave {0} of {1}"),
                    Math.Min(wave, Battle.numberWaveBattle),
                    Battle.numberWaveBattle
                );
        }
    }
}
