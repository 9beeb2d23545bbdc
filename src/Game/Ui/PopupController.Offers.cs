using SableFen.Game.Core;
using static SableFen.Game.Ui.POPUP_NAME;

namespace SableFen.Game.Ui;

/// <summary>
/// What interrupts the player unasked keeps its distance: one offer, request or announcement at most after each battle, and none on
/// the way from one mission of the story to the next. The first battles bring no offers at all.
/// </summary>
public sealed partial class PopupController
{
    public const int BattlesWithoutOffers = 3;

    /// <summary>The battles that had been fought at the last interruption.</summary>
    private int interruptedAfter = -1;

    /// <summary>The player comes from a mission and is about to choose the next. Who wants something of him waits.</summary>
    public bool SparesPlayer { get; set; }

    private static int BattlesFought => VSystem.instance.userData.playBatleTime;

    /// <summary>The player has not been interrupted since the last battle, and may be now.</summary>
    public bool MayInterrupt => BattlesFought != interruptedAfter && !SparesPlayer;

    /// <summary>Something has interrupted the player, from the queue or past it: the rest waits for the next battle.</summary>
    public void CountInterruption() => interruptedAfter = BattlesFought;

    /// <summary>
    /// Ends the turn of an offer that the player cannot pay, and tells whether it did: such an offer does not open. What he asked
    /// for himself has no turn, and opens.
    /// </summary>
    public bool SkipTurnUnless(bool canPay)
    {
        if (!isOpening || canPay)
        {
            return false;
        }

        Pop();
        return true;
    }

    /// <summary>A message under an offer's name tells what the player has got.</summary>
    private static bool IsOffer(PopupObject popup) =>
        popup.PopupType != POPUP_TYPE.MESSAGEBOX
        && popup.PopupName is RECOMMENDGUN or (>= STARTERPACKINTRO and <= PROMOTIONPACK) or SALEOFFBOOST or SALEOFFGUN;

    /// <summary>Not sold, but in the way all the same: a request, a question, or the welcome to an event.</summary>
    private static bool IsRequest(POPUP_NAME name) => name is GAMERATING or ASKTOSYNCDATA or EVENTLOGINREWARD;

    /// <summary>What comes too soon, or belongs over another screen, stays in its list, and lets the others pass.</summary>
    private bool MayOpen(PopupObject popup) =>
        (popup.Over == null || GuiManager.instance.Screens.Front?.GetType() == popup.Over)
        && popup.PopupName switch
        {
            UNKNOWN => false,
            var name when IsRequest(name) => MayInterrupt,
            WATCHVIDEOADS => !SparesPlayer,
            _ => !IsOffer(popup) || (MayInterrupt && BattlesFought > BattlesWithoutOffers),
        };
}
