/*
 * Runs the map's side of the dated sale: the button's flag, the tap that opens the dialog, and a
 * routine that opens it unasked. Showing the button starts that routine, which waits, then retries
 * until the map is free. Hiding the button only clears the flag, and the routine ends at its next
 * look at it.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>The dated sale's button on the map. Nobody announces a sale at present.</summary>
public sealed partial class ControlMap2D
{
    private const float SecondsBetweenTries = 1f;

    /// <summary>Seconds from the button's first showing until the dialog opens by itself.</summary>
    public float delayToTryOpenEventPackSaleoff { get; set; } = 5f;

    public bool isEventSaleOffAlreadyOnMap { get; private set; }

    private static SaleoffEventController Saleoff => GuiManager.instance.eventSaleoff;

    public void OpenSaleoffEvent()
    {
        if (MayEnter && Game.gameCurState == GameState.GAME_STATE_MAP)
        {
            Saleoff.Show();
        }
    }

    public void ShowButtonSaleoffEvent()
    {
        isEventSaleOffAlreadyOnMap = true;
        doorRows.Refresh();
        // Showing the button again restarts the wait instead of leaving two routines running.
        StopRoutine(nameof(TryToOpenDialogEventSaleOff));
        StartRoutine(TryToOpenDialogEventSaleOff(delayToTryOpenEventPackSaleoff));
    }

    public void HideButtonSaleoffEvent()
    {
        isEventSaleOffAlreadyOnMap = false;
        doorRows.Refresh();
    }

    private static bool IsSaleoffOver => Countdown.IsPast(SaleoffEventController.m_dEndEventTime);

    private static string SaleoffTimeLeft() =>
        VUtil.TimeToString(Math.Max(0, Countdown.LeftUntil(SaleoffEventController.m_dEndEventTime).Ticks));

    /// <summary>Waits until the player has nothing else before him.</summary>
    private IEnumerator<Wait> TryToOpenDialogEventSaleOff(float wait)
    {
        yield return Wait.Seconds(wait);
        // A hidden button, or a dialog that the player has opened himself, ends the waiting. With
        // the default 5 seconds the tries fall at about 5, 6, 7; a popup closed at 6.5 lets the
        // dialog open at 7.
        while (isEventSaleOffAlreadyOnMap && !Saleoff.isShowed)
        {
            bool isFree =
                MayEnter
                && Game
                    is { gameCurState: GameState.GAME_STATE_MAP, subMapState: SubMapState.MAP_STATE_NONE, isSoftPauseGame: false }
                && !waitForPopupLoadData
                && PopupController.Instance.CurPopup == null;
            if (isFree)
            {
                Saleoff.Show();
                yield break;
            }

            yield return Wait.Seconds(SecondsBetweenTries);
        }
    }
}
