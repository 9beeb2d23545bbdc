/*
 * Builds the screen cases for gift codes, video offers and the extras on the battle result. Simple
 * offers are opened directly with fixed amounts, while the result cases first prepare player data
 * and then end a won battle through EndBattle. Whatever the result screen should offer must be in
 * place before that call.
 */
using SableFen.Game.Campaign.Result;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Ui;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Gifts =>
        [
            Case<GiftCodeEvent>(ShowWithWarning),
            Case<ShowAdAtLose>(_ => LoseTenBattles()),
            Case<GuiWatchVideo>(offer => offer.Open()),
            Case<GuiWatchVideo2>("watch", offer => offer.ShowWatchVideoOffer(GuiWatchVideo2.Reward.Cash350, 35_000)),
            Case<GuiWatchVideo2>("crates", offer => offer.ShowClaimAndWatchAgain(GuiWatchVideo2.Reward.Goldx2, 2)),
            Case<GuiFreeGoldFB>("gift", gift =>
                gift.Show(false, false, VUtil.GetString(5177), VUtil.GetString(5080), 20, 12_000, false)
            ),
            Case<GuiFreeGoldFB>("like", _ => Sys.FBLikeClick()),
            Case<ControlResult>("video and partner", _ => WinWithOffers()) with
            {
                IsBeforeMap = true,
                Settles = 9f,
                ProperNames = ["Quest Rook Tower completed"],
            },
            Case<ExtraRewardUI>(offer => OfferOverResult(offer, gold: 4)) with
            {
                IsBeforeMap = true,
            },
            Case<ExtraRewardUI>("much gold", offer => OfferOverResult(offer, gold: 2_401)) with
            {
                IsBeforeMap = true,
            },
        ];

    private static void WinWithOffers()
    {
        HeldVideos.Install();
        Engine.Preferences.SetText("ads_do_not_show_today_v2", $"{long.MaxValue}");
        SableFen.Game.Services.CRConst.UpdateListGameFromCDN("rook:Rook Tower");
        // The id "rook" ties this quest to the entry "rook:Rook Tower" registered just above, and
        // that entry's name is the one the case lists as a proper name.
        Sys.userData.CrossPromotionQuests = "0,1,0,1,0,https://example.org,rook,,1;";
        EndBattle(won: true);
    }

    private static void OfferOverResult(ExtraRewardUI offer, int gold)
    {
        EndBattle(won: true);
        // Lets the result play out before the offer is laid over it, so that the two do not
        // animate at once.
        ScreenCase.Pass(9f);
        offer.Show(12_345, 3, 10, UiScreen.Say("Counts for all cash and gold of this battle."), () => { }, gold);
    }

    /// <summary>
    /// Sets both the number of lost battles and the hint that boosts would have helped, then lets
    /// the game's own check open the offer.
    /// </summary>
    private static void LoseTenBattles()
    {
        (Sys.countLoseToAd, Sys.WouldBoostsHaveHelped) = (10, true);
        ShowAdAtLose.ShowItemByLoseCount();
    }

    private static void ShowWithWarning(GiftCodeEvent screen)
    {
        screen.ShowMe();
        // Confirms straight after opening, with no code entered, which is what brings up the
        // warning.
        screen.BtnOKClick();
    }
}
