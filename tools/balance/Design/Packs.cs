using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using static SableFen.Game.Store.PurchaseItems;

namespace SableFen.Balance.Design;

/// <summary>What money buys. It saves time and nothing else: the careers that tune the campaign never buy a pack.</summary>
public static class Packs
{
    /// <summary>A dollar buys four revives, the pay of three of a district's best missions, or of two matches.</summary>
    public const int GoldPerDollar = 4 * Economy.Revive,
        MissionsPerDollar = 3,
        MedalsPerDollar = 1000;

    /// <summary>Seconds that a special cash pack stays on offer.</summary>
    public const int SpecialCashSeconds = 3600;

    /// <summary>The six sizes of a currency: a name, and percent on top.</summary>
    public static readonly (string Name, int Bonus)[] Sizes =
    [
        ("Handful", 0),
        ("Pouch", 10),
        ("Strongbox", 20),
        ("Trunk", 30),
        ("Cartload", 45),
        ("Vault", 60),
    ];

    public static readonly PurchaseItems[] Gold =
        [PayMoneySmall, PayMoneyMedium, PayMoneyLarge, PayMoneyDeluxe, PayMoneyXLarge, PayMoneyHuge],
        Cash = [GameMoneySmall, GameMoneyMedium, GameMoneyLarge, GameMoneyDeluxe, GameMoneyXLarge, GameMoneyHuge],
        Medals = [PvPMedalSmall, PvPMedalMedium, PvPMedalLarge, PvPMedalDeluxe, PvPMedalXLarge, PvPMedalHuge];

    /// <summary>Patience pays: a daily pack gives about three times its price. Share is a day's part of a dollar's worth.</summary>
    public static readonly (PurchaseItems Item, int Dollars, int Days, double Share)[] DailyGold =

        [
            (DailyGoldPack, 1, 7, 0.4),
            (SubscriptionGoldPackSmall, 5, 30, 0.5),
            (SubscriptionGoldPackMedium, 10, 30, 1.1),
            (SubscriptionGoldPackBig, 30, 30, 3.5),
        ],
        DailyCash =

        [
            (DailyCashPack, 1, 7, 0.4),
            (SubscriptionCashPackSmall, 3, 14, 0.6),
            (SubscriptionCashPackMedium, 7, 30, 0.8),
            (SubscriptionCashPackBig, 20, 30, 2.4),
        ];

    /// <summary>So many for so much gold.</summary>
    public static readonly (int Amount, int Gold)[] Grenades = [(5, 10), (15, 27), (40, 64)],
        AidKits = [(5, 12), (15, 32), (40, 76)];

    /// <summary>Name, hint, text id of the name, amount and gold. Retired boosts are not for sale.</summary>
    public static readonly Dictionary<BoostItems, (string Name, string Hint, int Text, int Amount, int Gold)> Boosts = new()
    {
        [BoostItems.IncreaseDamage50] = ("Damage", "ADD MORE DAMAGE IN 1 BATTLE", 5110, 5, 20),
        [BoostItems.IncreaseFireSpeed30] = ("Fire Rate", "SHOOT FASTER IN 1 BATTLE", 5111, 5, 15),
        [BoostItems.DoubleFatalRate] = ("CRITICAL", "X2 CRITICAL RATE IN 1 BATTLE", 5113, 5, 12),
        [BoostItems.NeverReload] = ("No reload", "NO NEED TO RELOAD IN BATTLE", 5109, 1, 2000),
        [BoostItems.DoubleGold] = ("Double cash", "DOUBLE ALL THE CASH YOU EARN", 5112, 1, 1500),
    };

    /// <summary>The dated sale's gold: its dialog names these amounts.</summary>
    public static readonly (string Product, int Gold)[] SaleOff = [("augustevent.fu", 600), ("augustevent.pu", 3000)];

    /// <summary>Half full, a pig is worth its price; full, twice that.</summary>
    public static readonly (PurchaseItems Item, int PerWin, int Most)[] Pigs = [(PiggyBank1, 12, 240), (PiggyBank2, 80, 3200)];

    /// <summary>The district of the gun that each pair of special cash products is meant for.</summary>
    public static readonly int[] SpecialCashDistricts = [3, 4, 4, 4, 5, 5, 6];

    public static int CashPerDollar(int district = 1) =>
        (int)Math.Round(Districts.Get(district).LastPay * MissionsPerDollar / 500.0) * 500;

    /// <summary>Percent by which cash packs grow in a district.</summary>
    public static int CashScale(int district) => CashPerDollar(district) * 100 / CashPerDollar();
}
