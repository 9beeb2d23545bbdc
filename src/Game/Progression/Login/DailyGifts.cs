/*
 * Works out which gift a calendar day brings and pays it to the player. Of picks the row from the
 * two config tables, and NameOf and BoostOf turn a row's type into something to show. Claim is the
 * way to be paid: it clears the waiting mark, has GiveGift pay by type, and then saves. The
 * meaning of num depends on the type, being an item id for a gun and an amount for other gifts.
 */
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Login;

/// <summary>The login calendar's gifts: which day brings what, and paying it.</summary>
public static class DailyGifts
{
    public const int MAXGIF = 7;
    public const int VideoFactor = 3;

    /// <summary>What a video adds to a gun, which cannot be tripled.</summary>
    public const int CashWithGun = 3000;

    /// <summary>Values of <see cref="DailyBonusConfig.type"/>; any other is a boost's item id.</summary>
    public const int Gold = 1,
        Cash = 2,
        Grenades = 20,
        AidKits = 21,
        Gun = 300;

    private const int FirstBoost = 10;

    private static VSystem Game => VSystem.instance;

    /// <summary>The first table once, then the second for ever.</summary>
    /// <param name="calendarDay">From 1.</param>
    public static DailyBonusConfig Of(int calendarDay)
    {
        ConfigDailyBonus first = ConfigManager.instance.configDailyBonus,
            loop = ConfigManager.instance.configDailyBonusLoop;
        // With 7 days in each table, day 7 is the first table's last, day 8 gives (8 - 7 - 1) % 7
        // + 1 = 1 in the second, and day 15 gives 1 again.
        return calendarDay <= first.count
            ? first.GetConfigByDay(calendarDay)!
            : loop.GetConfigByDay((calendarDay - first.count - 1) % loop.count + 1)!;
    }

    /// <summary>
    /// A gun without a config entry, or a type that is no known boost, gives an empty name rather
    /// than failing.
    /// </summary>
    public static string NameOf(DailyBonusConfig gift) =>
        gift.type switch
        {
            Gold => Say("Gold"),
            Cash => Say("Cash"),
            Grenades => gift.num == 1 ? Say("Grenade") : Say("Grenades"),
            AidKits => gift.num == 1 ? Say("Aid kit") : Say("Aid kits"),
            Gun => ConfigManager.instance.configItem.GetConfigByID(gift.num) is { } gun ? VUtil.GetString(gun.idName) : "",
            _ => BoostOf(gift.type) is { } boost ? BoostLook.NameOf(boost) : "",
        };

    /// <summary>A boost as analytics name it.</summary>
    public static string GetBoostItemsName(int itemID) => BoostOf(itemID)?.ToString() ?? "unknown";

    /// <summary>Pays the waiting gift, once. It is marked first: paying may finish a quest, which saves.</summary>
    public static void Claim(bool afterVideo)
    {
        if (Game.IsGiftWaiting)
        {
            Game.userData.DayOfWaitingGift = 0;
            GiveGift(Of(Game.CalendarDay), afterVideo);
            Game.SaveChange();
        }
    }

    /// <summary>
    /// Item id 10 gives index 0. Ids below that, or past NeverRepair, give null, so callers have to
    /// handle types that are no boost.
    /// </summary>
    internal static BoostItems? BoostOf(int itemID) =>
        itemID - FirstBoost is >= 0 and <= (int)BoostItems.NeverRepair and var index ? (BoostItems)index : null;

    private static void GiveGift(DailyBonusConfig gift, bool afterVideo)
    {
        const TradeFeature Place = TradeFeature.DailyBonus;
        // Not used for a gun, whose num is an id: multiplied by 3 it would name another item.
        int amount = gift.num * (afterVideo ? VideoFactor : 1);
        switch (gift.type)
        {
            case Gold:
                Game.AddPayMoney(amount, Place);
                TrackingManager.LogReceiveGold(GoldReceivedSource.LOGIN_BONUS, amount, LogDashboard.FACEBOOK);
                Report("GOLD", amount);
                break;
            case Cash:
                Game.AddGameMoney(amount, Place);
                Report("CASH", amount);
                break;
            case Grenades:
                Game.UpdateGrenades(Place, amount, invi: true);
                Report("GRENADE", amount);
                break;
            case AidKits:
                Game.UpdateAidKit(Place, amount, invi: true);
                Report("AIDKIT", amount);
                break;
            case Gun:
                if (afterVideo)
                {
                    Game.AddGameMoney(CashWithGun, Place);
                    Report("CASH", CashWithGun);
                }

                Game.lazyEventController.GiveEventReward([new(LazyEventRewardEnum.GUN, gift.num)], Place);
                // The shop is refreshed only if it exists already; it is not created for this.
                GuiManager.instance.Existing<ControlShop>()?.RefreshAllItem();
                break;
            default:
                Game.AddBoostItems(Place, gift.type, amount, invi: true);
                Report(GetBoostItemsName(gift.type), amount);
                break;
        }
    }

    /// <summary>
    /// Days are reported from 0, so calendar day 1 is sent as 0.
    /// </summary>
    private static void Report(string reward, int amount) =>
        TrackingManager.LogDailyRewards(Game.CalendarDay - 1, reward, amount, LogDashboard.FACEBOOK | LogDashboard.APPSFLYER);
}
