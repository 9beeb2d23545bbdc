/*
 * Lists the sale popups for guns, chests, boosts and packs, and the region map with its side
 * buttons. Each popup reads its offer from Sys or a manager as well as from its arguments, so the
 * cases store the offer first and then call Show. OfferGun does this for the AK47 and picks the
 * place to store it by the kind of sale.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] SideOffers =>
        [
            // Gun and chest offers ask before they are given up.
            Case<RecommendGunPopup>(popup => OfferGun(popup, SaleOffGunType.GUN_RECOMMEND)) with
            {
                IgnoresEscape = true,
                ProperNames = ["AK47"],
            },
            Case<RecommendGunPopup>("trial", popup =>
            {
                // The stored trial gun and the one passed to Show have to be the same.
                Sys.SaleOffTrialGunId = TrialGun;
                popup.Show(SaleOffGunType.GUN_TRIAL_SALE_OFF, TrialGun, 1, RegionMissionType.Trial, 1);
            }) with
            {
                IgnoresEscape = true,
            },
            Case<RecommendGunPopup>("World Ops", popup => OfferGun(popup, SaleOffGunType.GUN_RECOMMEND_WO)) with
            {
                IgnoresEscape = true,
                ProperNames = ["AK47"],
            },
            Case<RecommendGunPopup>("bought", popup =>
            {
                // The gun is removed first so that the unlock below really adds it. That unlock
                // comes after the popup is open, as a purchase would, and this case does not
                // ignore Escape.
                Sys.userData.inventory.Remove(Sys.GetGunID("AK47"));
                OfferGun(popup, SaleOffGunType.GUN_RECOMMEND);
                Sys.UnlockGunByEvent("AK47");
            }) with
            {
                ProperNames = ["AK47"],
            },
            Case<RecommendGunPopup>("chest", popup =>
            {
                // Chest 3 is stored as the recommended box before the popup opens, since Show is
                // not given it.
                LootBoxManager.instance.boxRecommandConfig = Chest(3);
                popup.Show(SaleOffGunType.BOX_RECOMMEND_WO, 80);
            }) with
            {
                IgnoresEscape = true,
            },
            Case<RegionMap>("side buttons", _ =>
            {
                HeldVideos.Install();
                LiveEvents.PutOn();
                // Needs the live events put on just above, as the glove reward tiers must not be
                // null here. The tier's id is added to the claimed passes.
                Sys.userData.claimBattlePass.Add(Sys.lazyEventController.GetGloveRewardTiers()!.RandId);
                (Sys.userData.piggyBank_CurStep, Sys.userData.isPlayedMainMission5) = (20, true);
                Sys.userData.isShowingPromoPackIntro = true;
                // The map is entered last, once the flags for its buttons are set.
                WithMods(EnterRegion(main: 14));
            }),
            Case<SaleUI>(popup =>
            {
                (Sys.idGunSale, Sys.userData.MissionTrialId) = (0, 12);
                // 12 is also the trial mission stored above; change both together.
                popup.ShowSale(12, true);
            }) with
            {
                IgnoresEscape = true,
                ProperNames = ["AC12"],
            },
            Case<BoostSaleUI>(popup => popup.ShowSale(BoostItems.NeverReload)),
            Case<SaleoffEventController>(dialog =>
            {
                // Placed 30 hours ahead of now, so the sale is still running when the dialog
                // opens, whatever the day.
                SaleoffEventController.m_dEndEventTime = Clock.Now.AddHours(30);
                dialog.Show();
            }) with
            {
                Settles = 1.5f,
            },
            Case<GuiRecommendPackEvent>(screen => screen.Show()) with
            {
                ProperNames = ["Minigun"],
            },
        ];

    private static void OfferGun(RecommendGunPopup popup, SaleOffGunType type)
    {
        Sys.userData.level = 9; // He has the stamps for it.
        var offer = new RecommendGunInfo
        {
            id = "100010001009",
            gunId = Sys.GetGunID("AK47"),
            priceType = 1,
            offerRate = 80f,
            offerPrice = 17,
        };
        // The plain recommendation is kept with the user's data and needs no season. Any other
        // type falls through to the World Ops branch below.
        if (type == SaleOffGunType.GUN_RECOMMEND)
        {
            Sys.userData.recommendGunInfo = offer;
            popup.Show(type, 9, RegionMissionType.Main, 1);
            return;
        }

        Sys.worldOpsManager.recommendGunWOInfo = offer;
        // InSeason returns the manager it is given, so the season is set up before difficultys[1]
        // is read from it.
        popup.Show(type, 9, RegionMissionType.Main, 1, InSeason(Sys.worldOpsManager).difficultys[1]);
    }
}
