using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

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

    /// <summary>The end has been shown.</summary>
    public bool showwingame,
        showlosegame;

    /// <summary>The victory cutscene is running; the win waits for it.</summary>
    public bool isPlayCutScene;

    private Outcome outcome;

    /// <summary>The victory cutscene, if the mission has one.</summary>
    public SceneObject? cutScene { get; set; }

    /// <summary>Raised once, with the outcome and its reason: "" for an ordinary victory.</summary>
    public event Action<Outcome, string>? Ended;

    public Outcome Result => outcome;

    /// <summary>Why the battle was lost; empty while it is not.</summary>
    public string LossReason { get; private set; } = "";

    public bool IsDecided => outcome != Outcome.Open;

    /// <summary>True when the battle goes this way, or already did.</summary>
    public bool Decide(Outcome way)
    {
        if (outcome == Outcome.Open)
        {
            outcome = way;
            SoundManager.instance.EndBattleMusic();
        }

        return outcome == way;
    }

    public void Win(string reason)
    {
        if (isPlayCutScene || showwingame || !Decide(Outcome.Won))
        {
            return;
        }

        showwingame = true;
        TutorialManager.instance.ReportWin();
        StopAllSpawnZombieCoroutine();
        if (!isPvP() && game.player?.isDead() != true)
        {
            game.SetWinInvi(true);
        }

        Conclude(reason);
    }

    public void WinDelay(float time) => StartRoutine(WinWithDelay(time));

    public void Lose(string reason)
    {
        if (showlosegame || !Decide(Outcome.Lost))
        {
            return;
        }

        showlosegame = true;
        LossReason = reason;
        game.SetWinInvi(false);
        if (game.player is { } player && player.isDead())
        {
            player.CameraLose();
        }

        StopAllSpawnZombieCoroutine();
        Conclude(reason);
    }

    private IEnumerator<Wait> WinWithDelay(float time)
    {
        yield return Wait.Seconds(time);
        isPlayCutScene = false;
        Win("");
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
            CountVictory();
            game.crosspromotionController.MonitorCompleteBattle();
            OfferAfterVictory();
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
