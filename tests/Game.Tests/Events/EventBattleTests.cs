/*
 * Runs battles on a shooting range with live event settings and checks what they change: the items
 * and skins of zombies, the tokens they leave and the gifts that fly past. The zombie tests put an
 * event on with LiveEvents, adjust Game.EventStatics where needed, load the event's data with
 * BundleUtil and then take a zombie from the pool with Spawn. That order matters, as the load has
 * to see the adjusted settings and the zombie the loaded data. Battle time goes by through
 * range.Pass, so a result that takes time is read after such a call.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Gifts;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;
using SableFen.Screens;

namespace SableFen.Game.Tests.Events;

/// <summary>What a live event changes in battles.</summary>
public sealed class EventBattleTests : IDisposable
{
    private const ushort Pumpkin = (ushort)EquipmentType.EventHalloweenPumpkin,
        Fork = (ushort)EquipmentType.EventHandEquip1;

    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so each has a range of its own,
    /// and Dispose ends it afterwards.
    /// </summary>
    private readonly ShootingRange range = new(1);

    private VSystem Game => range.Game;

    public void Dispose() => range.Dispose();

    /// <summary>Hats leave room for tools only; who carries a shield gets nothing where shields stand in the way.</summary>
    [Theory]
    [InlineData(false, false, false, new[] { 0, (int)Pumpkin, Fork })]
    [InlineData(true, false, false, new[] { 0, (int)Fork })]
    [InlineData(false, true, false, new[] { 0 })]
    [InlineData(false, true, true, new[] { 0, (int)Pumpkin })]
    [InlineData(true, false, true, new[] { 0 })]
    public void Zombies_get_items_that_they_have_room_for(bool hasHat, bool hasShield, bool hatsStandInTheWay, int[] expected)
    {
        LiveEvents.PutOn("Crates");
        Game.EventStatics.eventHatEquip = hatsStandInTheWay;
        BundleUtil.LoadZombieEventEquipData();
        // The greater-than signs bind tighter than the equality: hatId > 0 is worked out first and
        // then held against hasHat. Both answers must fit, so false and false ask for a zombie
        // with neither hat nor shield.
        ZombieRecord row = Game.GetConfigZombie()
            .records.Find(row => row.zombieType is 1 or 14 or 17 && row.hatId > 0 == hasHat && row.shieldId > 0 == hasShield)!;
        // 0 is the id without an item. It is in the set from the start, so the result does not
        // hang on whether one of the zombies happened to go without.
        HashSet<int> items = [0];
        // One zombie wears one item at most, so it takes several to meet each one that is allowed.
        for (int i = 0; i < 14; i++)
        {
            ZombieBase zombie = Spawn(row);
            zombie.ShowHeadPumpkin(true, true);
            // A missing item gives null, which does not equal true and so counts as not shown.
            Assert.Equal(zombie.hasPumpkin, zombie.zombieEquipment!.EventEquiptObject?.ActiveInScene == true);
            items.Add(zombie.zombieEquipment.EventEquiptId);
        }

        // The ids are sorted here, so the expected ones must be listed in rising order.
        Assert.Equal(expected, items.Order());
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(100, 40, 40)]
    [InlineData(30, 3, 22)]
    public void So_many_in_a_hundred_show_their_item(int percent, int least, int most)
    {
        LiveEvents.PutOn("Crates");
        Game.EventStatics.PERCENT_PUMPKIN = percent;
        BundleUtil.LoadZombieEventEquipData();
        // With neither hat nor shield there is room for any item, so the percentage alone decides.
        ZombieBase zombie = Spawn(
            Game.GetConfigZombie().records.Find(row => row.zombieType == 1 && row.hatId + row.shieldId == 0)!
        );
        int shown = 0;
        for (int i = 0; i < 40; i++)
        {
            // The item is taken off first so that the next call draws anew; the same zombie serves
            // for all 40 draws.
            zombie.ShowHeadPumpkin(false, true);
            zombie.ShowHeadPumpkin(true, true);
            shown += zombie.hasPumpkin ? 1 : 0;
        }

        // 30 percent of 40 is 12 on average, with a standard deviation of about 2.9. The bounds 3
        // and 22 lie more than three deviations away, so chance rarely breaks them; 0 and 100
        // percent allow no spread.
        Assert.InRange(shown, least, most);
    }

    /// <summary>On a head, a collider would stop what falls, gifts too.</summary>
    [Fact]
    public void An_item_that_was_dropped_lies_there_and_the_next_life_wears_one_that_is_not_solid()
    {
        LiveEvents.PutOn("Crates");
        Game.EventStatics.PERCENT_PUMPKIN = 100;
        BundleUtil.LoadZombieEventEquipData();
        // A zombie scaled above 1 is chosen, so a fallen piece that lost its wearer's scale would
        // differ from the size taken below.
        ZombieBase zombie = Spawn(
            Game.GetConfigZombie()
                .records.Find(row => row.zombieType == 1 && row.hatId + row.shieldId == 0 && row.localScale.X > 1f)!
        );
        zombie.ShowHeadPumpkin(true, true);
        Equipment item = zombie.zombieEquipment!.EventEquip!;
        // Measured while the item is still worn, before the drop can change anything.
        Vector3 size = item.Object.GetBelow<MeshRenderer>()!.Object.Scale;
        item.DropAndDeactive(true);
        // Off and on again is the zombie's next life. The same item is back on the head with its
        // collider off, while the fallen piece is an object of its own.
        zombie.ShowHeadPumpkin(false, true);
        zombie.ShowHeadPumpkin(true, true);
        Assert.Equal((true, false), (item.Object.ActiveInScene, item.rigidCollider!.On));

        range.Pass(10f);
        SceneObject fallen = Find.One<FallenPiece>()!.Object;
        MeshRenderer look = fallen.GetBelow<MeshRenderer>()!;
        Assert.Same(item.Object.GetBelow<MeshRenderer>()!.Mesh, look.Mesh);
        Assert.InRange(Vector3.Distance(size, look.Object.Scale), 0f, 0.01f);
    }

    [Fact]
    public void An_event_paints_its_zombies_until_it_ends()
    {
        LiveEvents.PutOn("BattlePassFrost");
        BundleUtil.LoadZombieSkinData();
        ZombieRecord row = Game.GetConfigZombie().records.Find(row => row.zombieType == 1)!;
        Material frost = Assets.Load<Material>("DataEvents/Skins/Frostbite")!;
        // Same compares references: the zombie must wear the loaded material itself, not one that
        // looks like it.
        Assert.Same(frost, Spawn(row).Object.GetBelow<MeshDynamicCutting>(hidden: true)!.MatCharator);

        // Nothing is unloaded here. The end time alone must keep the skin from the next zombie.
        ServerConfigManager.instance.endSpecEvent = ServerConfigManager.instance.ServerNow;
        Assert.NotSame(frost, Spawn(row).Object.GetBelow<MeshDynamicCutting>(hidden: true)!.MatCharator);
    }

    /// <summary>An event whose download lacks its tables is reported, and its battles are as usual.</summary>
    [Fact]
    public void Without_the_events_tables_zombies_look_as_ever()
    {
        LiveEvents.PutOn("Crates");
        Game.EventStatics.currentFileNameDataEvent_ZombieEquip = "LostItems";
        Game.EventStatics.currentFileNameDataEvent_ZombieSkin = "LostSkins";
        // Drops what is loaded already, so that the two loads below have to go by the changed
        // names.
        Game.lazyEventController.UnLoad();
        BundleUtil.LoadZombieEventEquipData();
        BundleUtil.LoadZombieSkinData();
        ZombieBase zombie = Spawn(Game.GetConfigZombie().records.Find(row => row.zombieType == 1)!);
        // The failed loads do not throw: the zombie has no item set up, and the list of skins is
        // empty.
        Assert.Equal((false, 0), (zombie.isInitPumpkin, Game.zombieEventSkinTexture.Count));
        TestLog.ExpectError("LostItems");
        TestLog.ExpectError("LostSkins");
    }

    /// <summary>Of a hundred zombies, with no rates for the player's tier.</summary>
    [Theory]
    [InlineData(new[] { 100, 7 }, 7, 7)]
    [InlineData(new[] { 0, 7 }, 0, 0)]
    [InlineData(new[] { 50, 2, 50, 4 }, 2, 4)]
    public void An_event_may_say_how_many_tokens_a_zombie_leaves(int[] rates, int least, int most)
    {
        // The numbers are pairs of a chance and an amount: 50, 2, 50, 4 gives 2 or 4 tokens at
        // even odds, and 100, 7 gives 7 each time. With 0, 7 the pair is not drawn and the value
        // is 0.
        Game.EventStatics.KILL_ZOMBIE_TOKEN_DROP_RATE = rates;
        int[] drawn =
        [
            .. Enumerable
                .Range(0, 100)
                .Select(_ => (int)ConfigManager.instance.configGiftReward.GetEventRewardZombieClover().value),
        ];
        Assert.Equal((least, most), (drawn.Min(), drawn.Max()));
    }

    /// <summary>Two routes, one of them with gifts. Each that is shot pays or does what its balloon promises.</summary>
    [Fact]
    public void Gifts_fly_along_their_routes_until_they_are_shot()
    {
        ConfigManager.instance.configGiftRoute = new ConfigGiftRoute();
        ConfigManager.instance.configGiftRoute.LoadFromString(
            "index\tspeed\talphaSpeed\ttimeSpawn\talphaTimeSpawn\n0\t2\t0\t50\t0\n"
        );
        ConfigManager.instance.configGiftRouteReward = new ConfigGiftRouteReward();
        ConfigManager.instance.configGiftRouteReward.LoadFromString("ID\tType\tvalue\tpercent\n1\t1\t5\t100\n");
        GiftRouteManager manager = GiftRouteManager.instance;
        // The route runs 8 units, from x -4 to x 4, so a gift at speed 2 needs about 4 seconds. It
        // is hung below the manager before Init, so that Init can find it.
        var line = new SceneObject("Route", manager.Object);
        line.Add<Spline>(spline => spline.Points = [new Vector3(-4f, 1f, 9f), new Vector3(4f, 1f, 9f)]);
        line.Add<VRoute>();
        manager.Init();
        range.Pass(1f);
        LuckyGiftController first = Assert.Single(Find.All<LuckyGiftController>());
        Assert.InRange(first.Object.Position.X, -3.5f, -1f);

        int gold = Game.payMoney;
        // The reward table has one row at 100 percent, so the pay is certain: 5 gold.
        LuckyGiftController parcel = manager.CreateGift(0, 2f, eLuckyGift.Gift, default)!.Get<LuckyGiftController>()!;
        range.Pass(0.5f);
        parcel.BeHit(parcel.Object.Position, GunType.Normal);
        range.Pass(0.1f);
        Assert.Equal((gold + 5, false), (Game.payMoney, parcel.Object.Active));

        range.Player.aidKitCount = 0;
        range.Pass(0.1f);
        Button kits = range.Hud.Object.Below("BtnAidKit")!.Get<Button>()!;
        Assert.False(kits.IsInteractable);
        // The new table makes one aid kit the sole reward. The kit button, dead at 0 kits, proves
        // the arrival by coming back to life.
        ConfigManager.instance.configGiftRouteReward.LoadFromString("ID\tType\tvalue\tpercent\n1\t3\t1\t100\n");
        parcel = manager.CreateGift(0, 2f, eLuckyGift.Gift, default)!.Get<LuckyGiftController>()!;
        range.Pass(0.5f);
        parcel.BeHit(parcel.Object.Position, GunType.Normal);
        range.Pass(0.1f);
        Assert.True(kits.IsInteractable);

        LuckyGiftController brake = manager.CreateGift(0, 2f, eLuckyGift.SlowDownGift, default)!.Get<LuckyGiftController>()!;
        range.Pass(0.1f);
        brake.BeHit(brake.Object.Position, GunType.Normal);
        range.Pass(0.1f);
        // Read after the brake has had a moment to act. The first gift has flown for some 2.5 of
        // its 4 seconds, so it is still under way and its standing still means something.
        float stands = first.Object.Position.X,
            time = range.Hud.TimeGift;
        range.Pass(1f);
        Assert.Equal((stands, time), (first.Object.Position.X, range.Hud.TimeGift));
        // The halt wears off within these seconds; the gift then flies the rest of its route and
        // is switched off.
        range.Pass(6f);
        Assert.False(first.Object.Active);
    }

    /// <summary>
    /// The short pass after spawning gives the zombie time to set itself up before a test looks at
    /// it. If the pool gives none, the call fails here.
    /// </summary>
    private ZombieBase Spawn(ZombieRecord row)
    {
        ZombieBase zombie = Game
            .zombilePool.SpawnZombieType((ZombieModel)row.zombieType, row.zombieId, new Vector3(60f), true, 1f)!
            .Get<ZombieBase>()!;
        range.Pass(0.2f);
        return zombie;
    }
}
