using SableFen.Game.Battle.Pvp;

namespace SableFen.Game.Battle.Hud;

/// <summary>Battles against other players.</summary>
public sealed partial class MainUIEvent
{
    private bool isChangeIconRunSprite;

    /// <summary>None in all other battles.</summary>
    private static BattlePlayer? fighter => player.battlePlayer;

    public void PvPMoveLeft() => fighter?.MoveDirection(0);

    public void PvPMoveRight() => fighter?.MoveDirection(1);

    private void StepFighter()
    {
        if (!System.isInPvpBattle())
        {
            return;
        }

        if (fighter is { } own)
        {
            ExplainMatch(own);
        }

        bool canRun = fighter?.lookingObs != null;
        if (canRun != obSwitchDir.Active)
        {
            ShowTurnButton(canRun);
        }

        if (!isChangeIconRunSprite)
        {
            isChangeIconRunSprite = true;
            directionObj.SpriteName = Art.Interface.Symbols.SpriteName("arrow");
        }
    }
}
