/*
 * Chooses what to offer for sale after a battle; null means that nothing fits. ChooseGun finds the
 * first difficulty that the equipped gun cannot reach and looks for a gun that suits it, while
 * ChooseChest goes through the chests by price. Both try the discount of 80 before that of 50 and
 * take only a price above the player's balance. StatsOf gives the damage by which guns and
 * difficulties are compared.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Seasons;

/// <summary>After some battles a gun for the next difficulty is offered at a discount.</summary>
public static class WorldOpsOffers
{
    private const int BigDiscount = 80,
        SmallDiscount = 50;

    private static VSystem Game => VSystem.instance;

    /// <summary>A gun that the first difficulty beyond the equipped one's reach asks for, at a price that the player cannot pay yet.</summary>
    public static (RecommendGunInfo Offer, WorldOpsDifficulty For)? ChooseGun(
        ItemConfig equipped,
        List<WorldOpsDifficulty> difficulties
    )
    {
        // With requirements of 100, 300 and 900 and a reach of 150, next is 1. A reach of exactly
        // 300 gives 2, since a requirement that is just met counts as reached; 900 gives -1 and no
        // offer.
        int reach = StatsOf(equipped).Damage,
            next = difficulties.FindIndex(difficulty => difficulty.Row.DamageRequired > reach);
        if (next < 0)
        {
            return null;
        }

        WorldOpsDifficulty goal = difficulties[next];
        // Keeps out guns strong enough for the difficulty after the goal. In the example a goal of
        // 300 takes damage from 300 to 899; for the last difficulty there is practically no upper
        // limit.
        int ceiling = difficulties.ElementAtOrDefault(next + 1)?.Row.DamageRequired ?? int.MaxValue;
        // The first row of the table is left out. Guns are sorted by special type, then damage,
        // then magazine, and only then priced, so the result is the best gun that has a price out
        // of the player's reach, not the cheapest.
        RecommendGunInfo? offer = ConfigManager
            .instance.configItem.Skip(1)
            .Where(gun => !Game.CheckHaveGun(gun.idItem) && Suits(gun, goal))
            .Select(gun => (Gun: gun, Stats: StatsOf(gun)))
            .Where(one => one.Stats.Damage >= goal.Row.DamageRequired && one.Stats.Damage < ceiling)
            .OrderByDescending(one => (one.Gun.gunTypeSpecial, one.Stats.Damage, one.Stats.Magazine))
            .Select(one => Price(one.Gun))
            .FirstOrDefault(priced => priced != null);
        return offer == null ? null : (offer, goal);
    }

    /// <summary>The cheapest chest that the player cannot pay for even at its discount.</summary>
    public static (GLootBox Box, int Discount)? ChooseChest()
    {
        ConfigManager tables = ConfigManager.instance;
        List<GLootBox> ofEvent = tables.game.HasEventChests ? tables.configGLootBox_Event.records : [];
        // The discount is the outer loop, so all chests are tried at 80 before any at 50. Sorting
        // keeps the order of equal prices, which puts an event chest first. The cast to a nullable
        // pair makes an empty result null instead of a pair of defaults.
        return (
            from discount in (int[])[BigDiscount, SmallDiscount]
            from box in ofEvent.Concat(tables.configGLootBox.records).OrderBy(box => box.gold)
            where SaleOffer.Discounted(box.gold, discount) > Game.payMoney
            select ((GLootBox, int)?)(box, discount)
        ).FirstOrDefault();
    }

    /// <param name="parts">Nothing for the best of all.</param>
    internal static (int Damage, int Magazine) StatsOf(ItemConfig gun, int[]? parts = null)
    {
        var power = new GunPowerCalculator(gun.idItem, parts);
        power.Calculate();
        // A gun without stats counts as damage 0 and magazine 0, so as the equipped gun it reaches
        // no difficulty that requires damage.
        return power.GetUpgradeRec((int)RegionMissionType.WorldOps) is { } stats ? (stats.damage, stats.maxClip) : default;
    }

    /// <summary>
    /// A goal that takes all guns skips the other tests, even the one that keeps out the WORLDOPS
    /// special type.
    /// </summary>
    private static bool Suits(ItemConfig gun, WorldOpsDifficulty goal) =>
        goal.TakesAllGuns
        || (goal.Admits(gun) && gun.gunType == goal.WantedKind && gun.gunTypeSpecial != (short)GUNTYPESPECIAL.WORLDOPS);

    private static RecommendGunInfo? Price(ItemConfig gun)
    {
        (PriceType Currency, int Price, int Balance)[] ways =
        [
            (PriceType.PriceTypePay, gun.priceUnlock, Game.payMoney),
            (PriceType.PriceTypeGame, gun.price, Game.gameMoney),
        ];
        // At each discount the pay currency is tried before the game currency. A balance equal to
        // the price counts as affordable, and null comes out when the player can afford all four
        // combinations. The offer carries both rates, but offerPrice belongs to offerRate, the one
        // that matched.
        return (
            from discount in (int[])[BigDiscount, SmallDiscount]
            from way in ways
            where way.Balance < SaleOffer.Discounted(way.Price, discount)
            select new RecommendGunInfo
            {
                gunId = gun.idItem,
                priceType = (int)way.Currency,
                offerRate1 = BigDiscount,
                offerRate2 = SmallDiscount,
                offerRate = discount,
                offerPrice = SaleOffer.Discounted(way.Price, discount),
            }
        ).FirstOrDefault();
    }
}
