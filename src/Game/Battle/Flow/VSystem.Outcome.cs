using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

public enum PreviousBattleStatus
{
    NONE = 0,
    WIN = 1,
    LOSE = 2,
    CANCEL = 3,
}

/// <summary>What the map remembers of the last battle, and how a victory shows.</summary>
public sealed partial class VSystem
{
    /// <summary>The last ordinary mission fought.</summary>
    public int crtPassedMissionId = -1;

    public PreviousBattleStatus previousBattleStatus;

    /// <summary>The map asks how the player likes the game.</summary>
    public bool isShowRate;

    /// <summary>Battles won since the game began.</summary>
    public int countWinMissionCurSection;

    /// <summary>Times the player came back to life in this endless battle, and whether an ad paid for the last one.</summary>
    public int endlessRebornPerMatchCounter;
    public bool isReviveByAds;

    /// <summary>A battle that is lost stays lost.</summary>
    private static bool MayWin() => !Gameplay.IsInstanceValid() || Gameplay.instance.Decide(Gameplay.Outcome.Won);

    private void ShowVictory()
    {
        // The menu was asked for in the frame of the last kill. Leaving from it would lose the win.
        if (gameNextState == GameState.GAME_STATE_IGM)
        {
            GuiManager.instance.Get<OptionController>().OnResumeClick();
        }

        if (!Gameplay.IsInstanceValid() || !Gameplay.instance.PlayWinCutscene())
        {
            MainUIEvent.Instance?.SetLastHit();
        }
    }
}
