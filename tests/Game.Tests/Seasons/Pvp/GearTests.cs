/*
 * Checks the rules of GearManager on a profile in a temporary folder: what a new fighter owns and
 * wears, what buying, improving and wearing change, and how levels beyond the table are treated.
 * Each test gets a folder and profile of its own, and Dispose ends the profile before it deletes
 * the folder.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Tests.PlayerData;

namespace SableFen.Game.Tests.Seasons;

public sealed class GearTests : IDisposable
{
    private const int WatchHelmet = 8;

    private readonly string folder = Directory.CreateTempSubdirectory("gear").FullName;
    private readonly ProfileFixture run;

    public GearTests() => run = new ProfileFixture(folder);

    private static GearManager Gears => GearManager.Instance;

    private static UserData Player => VSystem.instance.userData;

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_new_fighter_wears_one_piece_a_slot_and_keeps_what_he_buys()
    {
        Assert.Equal(0, Gears.GetTotalGearPoint());
        Gears.InitFirstGearForUser();
        Assert.Equal([1, 2, 3, 4, 5, 6], Player.gearEquiped.Keys.Order());
        Assert.All(Player.gearInventory.Values, level => Assert.Equal(1, level));
        int first = Gears.GetTotalGearPoint();

        // Improving a piece that is not owned must not add it. Buying it gives level 1 and
        // improving level 2; a second purchase and a second first outfit must leave that 2 alone.
        Gears.UpgradeGear(WatchHelmet);
        Assert.False(Player.gearInventory.ContainsKey(WatchHelmet));
        Gears.UserBuyGear(WatchHelmet);
        Gears.UpgradeGear(WatchHelmet);
        Gears.UserBuyGear(WatchHelmet);
        Gears.InitFirstGearForUser();
        Assert.Equal(2, Player.gearInventory[WatchHelmet]);
        // Owned but unworn gear adds no points.
        Assert.Equal(first, Gears.GetTotalGearPoint());

        int worn = Player.gearEquiped[(int)GearType.Head];
        Gears.EquipGear(GearType.Head, WatchHelmet);
        // Wearing the helmet swaps one piece's points for another's: the old one at level 1 goes,
        // the new one at level 2 comes.
        Assert.Equal(first - Gears.GetGearPoint(worn, 1) + Gears.GetGearPoint(WatchHelmet, 2), Gears.GetTotalGearPoint());
    }

    [Fact]
    public void A_level_above_the_last_counts_as_the_last()
    {
        int last = ConfigManager.instance.configGearUpgrade.GetMaxLevel(WatchHelmet);
        Assert.Equal(Gears.GetGearPoint(WatchHelmet, last), Gears.GetGearPoint(WatchHelmet, last + 5));
        // At the last level there is nothing left to buy, so the price is 0.
        Assert.Equal(0, Gears.GetPriceUpgrade(WatchHelmet, last));
    }
}
