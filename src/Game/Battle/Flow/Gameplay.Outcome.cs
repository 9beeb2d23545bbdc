using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Services;
using SableFen.Game.Settings;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>How the battle ended. It is decided once; whatever happens afterwards changes nothing.</summary>
public sealed partial class Gameplay
{
    public enum Outcome
    {
        Open,
        Won,
        Lost,
        Abandoned,
    }

    /// <summary>Reasons for a loss, as the log spells them.</summary>
    public const string PlayerKilled = "KILLED",
        VictimDead = "VictimDead",
        ZombiesEscaped = "ZombieEscape";

    /// <summary>Within which all who are left fall once the battle is won.</summary>
    private const float SecondsToFallIn = 0.6f;

    /// <summary>The end has been shown.</summary>
    public bool showwingame,
        showlosegame;

    /// <summary>The victory cutscene is running.</summary>
    public bool isPlayCutScene;

    private Outcome outcome;

    /// <summary>The victory cutscene, if the mission has one.</summary>
    public SceneObject? cutScene { get; set; }

    /// <summary>Raised once, with the outcome and its reason: "" for an ordinary victory.</summary>
    public event Action<Outcome, string>? Ended;

    public Outcome Result => outcome;

    /// <summary>Why the battle was lost; empty while it is not.</summary>
    public string LossReason { get; private set; } = "";

    /// <summary>Cutscene or last shot are running; the result waits for them.</summary>
    public bool IsFinale { get; private set; }

    public bool IsDecided => outcome != Outcome.Open;

    /// <summary>Won by the end of a boss, who is still falling.</summary>
    public bool IsBossFalling => outcome == Outcome.Won && !IsFinale && !showwingame;

    /// <summary>True when the battle goes this way, or already did.</summary>
    public bool Decide(Outcome way)
    {
        if (outcome == Outcome.Open)
        {
            outcome = way;
            if (way != Outcome.Won)
            {
                SoundManager.instance.EndBattleMusic(); // That of a victory lasts until its end has been shown.
            }
        }

        return outcome == way;
    }

    /// <summary>
    /// The battle is won. The mission's victory cutscene comes before the result or, where a kill has decided the battle,
    /// that last shot in slow motion.
    /// </summary>
    public void Win(string reason, bool showsLastShot = false)
    {
        if (IsFinale || showwingame || !Secure())
        {
            return;
        }

        // A ridden bullet is a last shot that is on its way already.
        IsFinale = PlayWinCutscene() || ((showsLastShot || game.player?.gun.IsRiding == true) && hud?.SetLastHit() == true);
        if (!IsFinale)
        {
            ShowVictory(reason);
        }
    }

    /// <summary>
    /// The battle is won from here on, though a boss takes seconds to fall: nobody hurts the player any more, and he cannot leave
    /// without his pay. False when it was lost before.
    /// </summary>
    public bool Secure()
    {
        if (!Decide(Outcome.Won))
        {
            return false;
        }

        game.isWin = true;
        StopAllSpawnZombieCoroutine();
        PauseAllZombie(ZombieHold.End);
        StartRoutine(FellTheRest());
        game.player?.StandUp();
        HoldMenu();
        return true;
    }

    /// <summary>Who still stands falls, each at a moment of his own.</summary>
    private static IEnumerator<Wait> FellTheRest()
    {
        yield return Wait.Frame; // The shots of this one may have killed more, and the player is paid for those.
        ZombieBase[] rest =
        [
            .. (game.zombilePool?.zombiesSpawned ?? [])
                .Where(zombie => !zombie.isDeadAlready)
                .OrderBy(zombie => zombie.Kind.Bursts),
        ];
        foreach (ZombieBase zombie in rest)
        {
            if (!zombie.Kind.Bursts) // Those come last and together: nobody stands unmoved beside a burst.
            {
                yield return Wait.Seconds(SecondsToFallIn / rest.Length);
            }

            if (zombie.Exists() && !zombie.isDespawned)
            {
                zombie.FallBeaten();
            }
        }
    }

    /// <summary>Cutscene or last shot are over.</summary>
    public void EndFinale()
    {
        IsFinale = isPlayCutScene = false;
        ShowVictory("");
    }

    public void WinDelay(float time) => StartRoutine(WinWithDelay(time));

    /// <param name="seenFor">Seconds in which the battle goes on and shows what has lost it, before the result.</param>
    public void Lose(string reason, float seenFor = 0f)
    {
        if (showlosegame || !Decide(Outcome.Lost))
        {
            return;
        }

        showlosegame = true;
        LossReason = reason;
        game.isWin = false;
        if (game.player is { } player && player.isDead())
        {
            player.CameraLose();
        }

        game.player?.gun.EndRide();
        StopAllSpawnZombieCoroutine();
        if (seenFor > 0f)
        {
            HoldMenu();
            StartRoutine(ConcludeAfter(seenFor, reason));
        }
        else
        {
            Conclude(reason);
        }
    }

    /// <summary>Leaving a battle that is decided would lose its result. The menu may have been asked for in this very frame.</summary>
    private void HoldMenu()
    {
        if (game.gameNextState == GameState.GAME_STATE_IGM)
        {
            GuiManager.instance.Get<OptionController>().OnResumeClick();
        }

        game.isHoldPauseButton = true;
    }

    private IEnumerator<Wait> ConcludeAfter(float time, string reason)
    {
        yield return Wait.Seconds(time);
        Conclude(reason);
    }

    private IEnumerator<Wait> WinWithDelay(float time)
    {
        yield return Wait.Seconds(time);
        EndFinale();
    }

    private void ShowVictory(string reason)
    {
        showwingame = true;
        SoundManager.instance.EndBattleMusic();
        TutorialManager.instance.ReportWin();
        Conclude(reason);
    }

    private void Conclude(string reason)
    {
        if (game.missiontype == MissionType.Normal && currBattle != null)
        {
            game.crtPassedMissionId = currBattle.battleInfoID;
        }

        game.previousBattleStatus = outcome == Outcome.Won ? PreviousBattleStatus.WIN : PreviousBattleStatus.LOSE;
        if (outcome == Outcome.Won)
        {
            game.countWinMissionCurSection++;
        }

        TrackingManager.LogEndMission(outcome == Outcome.Won, reason, LogDashboard.ALL);
        Ended?.Invoke(outcome, reason);
        if (isPvP())
        {
            GuiManager.instance.pvpResultUI.Show();
        }
        else
        {
            GuiManager.instance.Show(GuiManager.instance.uiResultControl);
        }
    }
}
