/*
 * Describes the map's buttons as data: each entry gives a zone, a name, a caption, a symbol and an
 * action, and some add a badge, a condition, a note or an unlock index. Build hands the array to
 * MapDoorRows, which also finds a button again by its door's name, so renaming a door breaks
 * whoever asks DoorButton for it. Doors is computed, so each read makes a new array. Actions,
 * conditions and notes are passed as delegates, which lets them be evaluated after the rows are
 * built. Several features supply their own entry through a static In method that takes the zone.
 */
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Events.Exchange;
using SableFen.Game.Events.Notices;
using SableFen.Game.Offers;
using SableFen.Game.Tutorial;
using static SableFen.Game.Campaign.MapZone;

namespace SableFen.Game.Campaign;

public sealed partial class ControlMap2D
{
    /// <summary>Every button of the map, in its zone's order. A feature adds its line once there is something behind it.</summary>
    private MapDoor[] Doors =>
        [
            // Menu: guns, bank, quests, achievements, depot.
            new(Menu, "Guns", "Weapon locker", "gun", OpenShop, MapBadges.Weapon)
            {
                // The weapon locker names its own unlock index, while Settings and Quit name NONE;
                // an entry that sets nothing keeps whatever default MapDoor gives to Unlock.
                Unlock = UnlockManager.UNLOCKINDEX.BIGMAP_WEAPON,
            },
            new(Menu, "Bank", "Bank", "bank", Payment, MapBadges.Store),
            new(Menu, "Quests", "Quests", "quests", OpenQuestScreen, MapBadges.Quest, When: () => Game.isUseCheat),
            new(Menu, "Achievements", "Achievements", "trophy", Achievement, MapBadges.Achievement),
            TimingGiftBtn.In(Menu),
            // Tools: settings, leaderboard, gift code, leaving.
            new(Tools, "Settings", "Settings", "settings", OptionBtnClick) { Unlock = UnlockManager.UNLOCKINDEX.NONE },
            new(Tools, "DailyRewards", "Daily rewards", "calendar", CallDailyRewardViewOnlyOpenDialog, MapBadges.DailyGift),
            new(Tools, "Leaderboard", "Leaderboard", "podium", LeaderBoard),
            new(Tools, "GiftCode", "Gift code", "gift", GiftCode),
            new(Tools, "Like", "Free gold", "flag", LikeClick, When: CanLikePage),
            new(Tools, "Quit", "Leave game", "power", QuitBtnClick) { Unlock = UnlockManager.UNLOCKINDEX.NONE },
            // Deals: the offers that run, free gold, the piggy bank.
            new(Deals, "RecommendPack", "PACKAGES", "tag", OpenSale, When: HasOffer, Note: OfferTimeLeft),
            new(Deals, "PromoPack", "Special", "tag", OpenPromoPack, When: () => isPromoPackBtnShown, Note: PromoName),
            new(
                Deals,
                "FirstPurchase",
                "REWARD",
                "gift",
                () => TryOpenFirstPurchaseDialog(0f),
                When: () => isFirstPurchaseBtnShown
            ),
            new(
                Deals,
                "SaleoffEvent",
                "SALE",
                "tag",
                OpenSaleoffEvent,
                When: () => isEventSaleOffAlreadyOnMap,
                Note: SaleoffTimeLeft
            ),
            new(Deals, "FreeGold", "FREE GOLD", "video", FreeCashOpen, When: OffersFreeGold),
            PiggyBankDoor.In(Deals),
            // Live: the event, the battle pass, PvP.
            EventButtonCtrl.In(Live),
            EventBanner.In(Live),
            EventIconOnMapController.In(Live),
        ];
}
