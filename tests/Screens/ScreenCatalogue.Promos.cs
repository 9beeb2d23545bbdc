/*
 * Lists the cases for promo packs, the first purchase and the special offers. The offer dialogs go
 * through Array.ConvertAll, which copies each case with the same Settles of 1.5; a Settles written
 * on a single case there would be overwritten, while its ProperNames survive. Both special-offer
 * cases call PutOnSpecialOffers before they open their dialog.
 */
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] PromoScreens => [Case<ControlMap2D>("offers", map =>
            {
                map.ShowPromoPackBtn(hasAlert: false);
                map.ShowFirstPurchasePackBtn();
            }), Case<PromoPackIntro>(intro => intro.Show()), Case<DialogFirstPurchase>(dialog => dialog.ShowMe()), Case<DialogFirstPurchase>("notice", dialog => dialog.ShowMe(isOnlyNotice: true))];

    /// <summary>Their parts pop in one after the other.</summary>
    private static ScreenCase[] OfferDialogs =>
        Array.ConvertAll<ScreenCase, ScreenCase>(
            [
                Case<DialogPromoPack>(dialog => dialog.ShowMe(TYPE.STARTER, 0)),
                Case<DialogPromoPack>("on the region screen", dialog =>
                {
                    Gui.bigMap.EnterRegion();
                    // The same 3 goes to ShowMe below, so the player's current promo and the
                    // dialog's pack agree.
                    Sys.userData.curPromo = 3;
                    dialog.ShowMe(TYPE.STARTER, 3);
                }),
                Case<DialogPromoPack>("golden skins", dialog => dialog.ShowMe(TYPE.CHALLENGE, 0)) with
                {
                    ProperNames = ["MGL"],
                },
                Case<DialogSpecialOffer>(dialog =>
                {
                    PutOnSpecialOffers();
                    dialog.ShowMe();
                }),
                Case<DialogSpecialOfferForm2>("large", dialog =>
                {
                    PutOnSpecialOffers();
                    Sys.specialOfferForm2CurrentId = 1;
                    Sys.UnlockGunByEvent("Laser"); // One of its two guns.
                    dialog.ShowMe();
                }),
            ],
            dialog => dialog with { Settles = 1.5f }
        );

    /// <summary>
    /// Switches on both special offers together, so either dialog can use it, and must run before
    /// ShowMe.
    /// </summary>
    private static void PutOnSpecialOffers()
    {
        ServerConfigManager server = ServerConfigManager.instance;
        server.hasSpecialOfferFromServer = server.hasSpecialOfferForm2FromServer = true;
        server.beginSpecialOfferTimer = server.beginSpecialOfferForm2Timer = Clock.Now;
        // 40,000,000 ms is 11 h 6 min 40 s, beside start times set to now.
        server.specialOfferRemainTimeInMilliseconds = server.specialOfferForm2RemainTimeInMilliseconds = 40_000_000;
    }
}
