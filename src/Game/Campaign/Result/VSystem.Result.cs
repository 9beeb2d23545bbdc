using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Battles won and lost in a row, and what the last one left for the offers on the map.</summary>
public sealed partial class VSystem
{
    /// <summary>Wins in a row, and those of them with full health.</summary>
    public int consWin,
        consWinFullHP;

    /// <summary>Losses since the last suggestion of something that helps.</summary>
    public int countLoseToAd;

    /// <summary>The gun that the last battle was made for.</summary>
    public int idGunRecommand;

    /// <summary>Percent of the collected money that a lost battle still pays.</summary>
    public float percentLoseReward = 30f;

    /// <summary>Back on the map, what was counted for the last result is forgotten.</summary>
    private void EndSceneLoading()
    {
        if (curSceneID == SceneID.Map)
        {
            ControlResult.dicBulShtCo.Clear();
        }
    }

    /// <summary>A finished battle counts, even when the game is closed before its result is shown.</summary>
    private void SettleBattle()
    {
        if (GuiManager.IsInstanceValid())
        {
            UIResultControl result = GuiManager.instance.uiResultControl;
            if (isWin && !isGameEnded && Gameplay.IsInstanceValid() && Gameplay.instance.Result == Gameplay.Outcome.Won)
            {
                GuiManager.instance.Show(result); // The last shot was still being shown.
            }

            result.GetControlResult()?.Settle();
        }

        PayRank();
    }
}
