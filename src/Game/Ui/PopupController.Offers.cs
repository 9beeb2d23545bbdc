using SableFen.Game.Core;
using static SableFen.Game.Ui.POPUP_NAME;

namespace SableFen.Game.Ui;

/// <summary>
/// Offers keep their distance: none after a player's first battles, one at most after each later one, and none on the way from one
/// mission of the story to the next.
/// </summary>
public sealed partial class PopupController
{
    public const int BattlesWithoutOffers = 3;

    /// <summary>The battles that had been fought when the last offer opened.</summary>
    private int offeredAfter = -1;

    /// <summary>The player comes from a mission and is about to choose the next. Who wants something of him waits.</summary>
    public bool SparesPlayer { get; set; }

    private static int BattlesFought => VSystem.instance.userData.playBatleTime;

    private bool MayOffer => BattlesFought > BattlesWithoutOffers && BattlesFought != offeredAfter;

    /// <summary>An offer has opened, from the queue or past it: the others wait for the next battle.</summary>
    public void CountOffer() => offeredAfter = BattlesFought;

    private static bool IsOffer(POPUP_NAME name) =>
        name is RECOMMENDGUN or (>= STARTERPACKINTRO and <= PROMOTIONPACK) or SALEOFFBOOST or SALEOFFGUN;

    /// <summary>What comes too soon stays in its list, and lets the others pass.</summary>
    private bool MayOpen(PopupObject popup) =>
        popup.PopupName switch
        {
            UNKNOWN => false,
            GAMERATING or WATCHVIDEOADS => !SparesPlayer,
            var name => !IsOffer(name) || (MayOffer && !SparesPlayer),
        };
}
