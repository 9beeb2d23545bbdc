using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>What the last battle may bring an offer of.</summary>
public sealed partial class RegionMap
{
    /// <summary>The main mission of the first region from which on lost battles bring offers.</summary>
    private const int MissionOfSupplies = 10;

    private static VSystem Game => VSystem.instance;

    /// <summary>Who lost without grenades or aid kits is offered some, once.</summary>
    public static void CheckingSaleoffBoostItem4IncompleBattle()
    {
        if (Game.previousBattleStatus == PreviousBattleStatus.LOSE && IsUnlockMissionByRegion(MissionOfSupplies, 1))
        {
            Game.previousBattleStatus = PreviousBattleStatus.NONE;
            if (MissingSupply() != null)
            {
                QueueOffer(POPUP_NAME.SALEOFFBOOST, OfferSupplies);
            }
        }
    }

    public static void ProcessRecommendGun()
    {
        if (RecommendedGun.IsDue())
        {
            QueueOffer(POPUP_NAME.RECOMMENDGUN, OfferGun);
        }
    }

    /// <summary>The day's trial leads back to the region screen, the map's own to the map.</summary>
    public static void CheckGunTrialSaleOff(DISPLAY_TYPE place = DISPLAY_TYPE.REGIONMAP)
    {
        if (Game.SaleOffTrialGunId != 0 && !Game.CheckHaveGun(Game.SaleOffTrialGunId))
        {
            QueueOffer(POPUP_NAME.RECOMMENDGUN, OfferGun, place);
        }
    }

    /// <summary>What is sold beside the missions waits for a region that can be played.</summary>
    private bool CanShowBtn() => !IsRegionLock() && CDNStatus == UI_CDNStatus.READY_TO_PLAY;

    /// <summary>Of the running starter offer; 0 before the player has come far enough, and when nothing of it is on sale.</summary>
    private static long StarterPackTicksLeft() =>
        (Game.userData.isPlayedMainMission5 || Campaign.curActiveRegion > 1)
        && Game.recommendPackManager.GetStarterPackFromUserData() is [var offer, ..]
            ? Game.recommendPackManager.StarterTicksLeft(offer.packID)
            : 0;

    /// <summary>The starter pack's button is introduced when it first shows, unless he has bought or missed the pack before.</summary>
    private void CheckPromoPackIntro()
    {
        if (
            IsOpen
            && CanShowBtn()
            && Game.userData is { isShowingPromoPackIntro: false, curPromo: 0 }
            && StarterPackTicksLeft() > 0
        )
        {
            QueueOffer(POPUP_NAME.STARTERPACKINTRO, IntroduceStarterPack);
        }
    }

    private static void IntroduceStarterPack()
    {
        if (Game.userData is { isShowingPromoPackIntro: true } or { curPromo: not 0 } || StarterPackTicksLeft() <= 0)
        {
            PopupController.Instance.Pop();
            return;
        }

        if (
            !PopupController.Instance.SkipTurnUnless(
                Game.GetPromoRecommend(0, RecommendPackMng.TYPE.STARTER).Exists(Purse.Covers)
            )
        )
        {
            Game.userData.isShowingPromoPackIntro = true;
            GuiManager.instance.Get<PromoPackIntro>().Show();
        }
    }

    private static eTypeMoney? MissingSupply() =>
        Game.grenadesCount == 0 ? eTypeMoney.BoostOffer_Grenade
        : Game.aidKitCount == 0 ? eTypeMoney.BoostOffer_AIDs
        : null;

    /// <summary>The screen may be opened often before the offer gets its turn.</summary>
    private static void QueueOffer(POPUP_NAME name, Action open, DISPLAY_TYPE place = DISPLAY_TYPE.REGIONMAP)
    {
        if (!PopupController.Instance.HavePopup(place, name))
        {
            PopupController.Instance.Push(_ => open(), name, POPUP_TYPE.CONTROLLER, place);
        }
    }

    private static void OfferSupplies()
    {
        if (MissingSupply() is { } page)
        {
            GuiManager.instance.Show(GuiManager.instance.dialogNotEnoughController, page);
        }
        else
        {
            PopupController.Instance.Pop(); // The player has seen to it.
        }
    }

    /// <summary>
    /// A recommended gun goes before the gun of a trial, whose offer then comes after the next battle; but not while the player
    /// cannot pay it.
    /// </summary>
    private static void OfferGun()
    {
        GuiManager gui = GuiManager.instance;
        RegionMap map = gui.Get<RegionMap>();
        (int mission, RegionMissionType kind) = (map.GetCurMissionId(), map.GetCurMissionType());
        if (Game.userData.recommendGunInfo is { offerPrice: > 0 } gun && Purse.Covers((PriceType)gun.priceType, gun.offerPrice))
        {
            gui.Show(gui.recommendGunController, SaleOffGunType.GUN_RECOMMEND, mission, kind, curRegionId);
        }
        else
        {
            gui.Show(
                gui.recommendGunController,
                SaleOffGunType.GUN_TRIAL_SALE_OFF,
                Game.SaleOffTrialGunId,
                mission,
                kind,
                curRegionId
            );
        }
    }
}
