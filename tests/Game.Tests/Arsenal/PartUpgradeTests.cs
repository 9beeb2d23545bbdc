/*
 * Follows one part of the starter gun from its price to its fitting. UpgradeGun serves every step:
 * with a price it buys or orders, with gold it ends a wait, and with PriceType.Unknown it fits
 * what has arrived. Time moves only when a test calls Pass, and UpdateDeliveryTime has to run
 * before CheckUpgradesArrived can tell of an arrival. Order brings the gun to the state that the
 * delivery tests share, and a new fixture on the same folder stands for a restart of the game.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.PlayerData;

namespace SableFen.Game.Tests.Arsenal;

/// <summary>Parts of the starter gun: the first two levels of a part come at once, the third takes ten minutes.</summary>
public sealed class PartUpgradeTests : IDisposable
{
    private const int Pistol = 2;
    private const GunPartType Part = GunPartType.Ammo;

    private readonly string folder = Directory.CreateTempSubdirectory("guns").FullName;
    private ProfileFixture run;

    public PartUpgradeTests() => run = new ProfileFixture(folder);

    private VSystem Game => run.Game;

    /// <summary>
    /// Looked up at each read, because a restart replaces run and with it the profile; a gun kept
    /// from before would belong to the old one.
    /// </summary>
    private InfoGun Gun => Game.userData.guns[Pistol];

    private int Level => Gun.part_levels[(int)Part];

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_part_costs_its_price_and_makes_the_gun_stronger()
    {
        Game.gameMoney = 0;
        Game.payMoney = 0;
        // Holds the price, the gain in damage and the waiting time of the next level. It is read
        // before the upgrade, since afterwards the next part would be another one.
        GunPart next = VSystem.NextPart(Gun, Part)!;
        Assert.False(Game.UpgradeGun(Gun, Part, PriceType.PriceTypeGame));
        Assert.False(Game.UpgradeGun(Gun, Part, PriceType.PriceTypePay));

        // Neither for nothing, nor for medals that the part is not sold for.
        Assert.False(Game.UpgradeGun(Gun, Part, PriceType.Unknown));
        Assert.False(Game.UpgradeGun(Gun, Part, PriceType.PriceTypeMedal));
        Assert.Equal(0, Level);

        int damage = Game.GetOwnedGunConfigById(Pistol)!.damage;
        // Exactly the price, so that the upgrade must succeed and leave zero.
        Game.gameMoney = next.cash;
        Assert.True(Game.UpgradeGun(Gun, Part, PriceType.PriceTypeGame));
        Assert.Equal((1, 0, damage + next.damage), (Level, Game.gameMoney, Game.GetOwnedGunConfigById(Pistol)!.damage));
    }

    [Fact]
    public void A_delivery_goes_on_while_the_game_is_closed_and_is_fitted_once()
    {
        GunPart next = Order();
        // Cash is taken with the order, but the level stays at 2 until the part is fitted.
        Assert.Equal((2, 0), (Level, Game.gameMoney));

        // What is on its way cannot be ordered again.
        Game.gameMoney = next.cash;
        // The price is in hand again, so only the running delivery can be the reason for the
        // refusal.
        Assert.False(Game.UpgradeGun(Gun, Part, PriceType.PriceTypeGame));
        Game.SaveGameLocal();

        run.Dispose();
        run = new ProfileFixture(folder);
        // Stops 30 seconds short. The next 60 carry the clock 30 seconds past the arrival, so the
        // wait is seen from both sides.
        run.Pass(next.delivery_time - 30);
        Game.UpdateDeliveryTime();
        Assert.Equal(-1, Game.CheckUpgradesArrived());
        run.Pass(60f);
        Game.UpdateDeliveryTime();
        Assert.Equal(Pistol, Game.CheckUpgradesArrived());

        // Fitting costs nothing, as the cash for the order was paid long before. The second call
        // finds nothing that has arrived and must refuse, or one order would give two levels.
        Assert.True(Game.UpgradeGun(Gun, Part, PriceType.Unknown));
        Assert.False(Game.UpgradeGun(Gun, Part, PriceType.Unknown));
        Assert.Equal((3, next.cash, -1), (Level, Game.gameMoney, Game.CheckUpgradesArrived()));
    }

    [Fact]
    public void A_part_ordered_while_the_clock_was_ahead_takes_no_longer_than_any_other()
    {
        GunPart next = Order();
        // Arrival times are kept in ticks, and this one is now a day too late. The update that
        // follows must cut the wait back to the part's own delivery time, before the clock moves
        // on; one second more than that is then enough.
        Game.userData.upgradeDeliveryTime[Pistol][Part] += TimeSpan.TicksPerDay;
        Game.UpdateDeliveryTime();
        run.Pass(next.delivery_time + 1);
        Game.UpdateDeliveryTime();
        Assert.Equal(Pistol, Game.CheckUpgradesArrived());
    }

    [Fact]
    public void Gold_brings_a_part_now_and_less_of_it_the_longer_the_player_has_waited()
    {
        GunPart next = Order();
        // Nothing has been waited yet, so the full price is asked. After 310 of the 600 seconds it
        // is half of that, rounded.
        Assert.Equal(next.skip_cost, VSystem.GoldFor(next, Game.DeliveryOf(Pistol, Part)));
        run.Pass(310f);
        int half = VSystem.GoldFor(next, Game.DeliveryOf(Pistol, Part));
        Assert.Equal(MathF.Round(next.skip_cost * 0.5f), half);

        // One gold short is refused, and the exact sum is accepted.
        Game.payMoney = half - 1;
        Assert.False(Game.UpgradeGun(Gun, Part, PriceType.PriceTypePay));
        Game.payMoney = half;
        Assert.True(Game.UpgradeGun(Gun, Part, PriceType.PriceTypePay));
        Assert.Equal((3, 0), (Level, Game.payMoney));
        // The delivery is gone once gold has paid for it, so the same part cannot arrive and be
        // fitted a second time.
        Assert.Null(Game.DeliveryOf(Pistol, Part));
    }

    [Fact]
    public void Beyond_its_best_a_part_does_not_grow_and_costs_nothing()
    {
        Gun.FullUpgrade();
        // More than enough of both, so that a refusal cannot come from a lack of money.
        Game.gameMoney = 1_000_000;
        Game.payMoney = 1_000;
        Assert.False(Game.UpgradeGun(Gun, Part, PriceType.PriceTypeGame));
        // Total is no part that can be bought, and asking for it must not cost gold either.
        Assert.False(Game.UpgradeGun(Gun, GunPartType.Total, PriceType.PriceTypePay));

        // A profile from elsewhere may name levels that no table knows.
        Gun.part_levels = [9, 9, 9, 9, 9, 9];
        Assert.False(Game.UpgradeGun(Gun, Part, PriceType.PriceTypePay));
        // With levels beyond the tables the gun must still have a configuration with some damage.
        Assert.True(Game.GetOwnedGunConfigById(Pistol)!.damage > 0);
        Assert.Equal((1_000_000, 1_000), (Game.gameMoney, Game.payMoney));
    }

    /// <summary>Two levels fitted, the third paid in cash and on its way.</summary>
    private GunPart Order()
    {
        // Set directly, because the first two levels need no delivery and would only add
        // purchases. The part sits at index 1 of the array.
        Gun.part_levels = [0, 2, 0, 0, 0, 0];
        GunPart next = VSystem.NextPart(Gun, Part)!;
        // The exact price leaves zero cash after the order, which the delivery test checks.
        Game.gameMoney = next.cash;
        Assert.True(Game.UpgradeGun(Gun, Part, PriceType.PriceTypeGame));
        return next;
    }
}
