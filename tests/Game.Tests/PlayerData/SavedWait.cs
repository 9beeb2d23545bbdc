/*
 * Lists what a player waits for, each with three functions on a running game: LengthIn gives the
 * full wait, Begin starts it now, and Left tells what remains. A test begins a wait, moves the
 * clock or starts another run, and compares Left with LengthIn less the time passed. Begin writes
 * the saved state directly where that is enough, and otherwise goes through the game's own
 * purchase or manager. Left reads through the game's own code, so that its handling of clocks is
 * what gets tested. Several entries use fixed slots or ids, which Begin and Left must share.
 */
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>Something that a player waits for.</summary>
/// <param name="Key">Where it is saved.</param>
internal sealed record SavedWait(string Name, string Key)
{
    /// <summary>
    /// Ids that Begin and Left share within an entry. Pistol serves both the part and the
    /// overheating, which are saved in different places and so do not disturb each other.
    /// </summary>
    private const int Pistol = 2,
        Rifle = 3,
        Chest = 2,
        LimitedMod = 21,
        MonthlyPack = 40;
    private const GunPartType Part = GunPartType.Ammo;

    /// <summary>
    /// The gun's and the boost's sale both use this for LengthIn and Begin, so the expected length
    /// and the saved end cannot drift apart.
    /// </summary>
    private static readonly TimeSpan saleLength = TimeSpan.FromSeconds(DataPlayerDefault.Default_SaleInSeconds);

    public static readonly SavedWait[] All =
    [
        new("A new player's battle pass", "battlePassNewUserEndTime")
        {
            LengthIn = _ => TimeSpan.FromDays(7),
            Begin = game =>
            {
                // The id is set to 0 before the setup, so that the entry starts from the same
                // state whatever pass the profile held.
                game.userData.battlePassId = 0;
                game.userData.SetupForBattlePassNewUser1(Countdown.Begin(TimeForm.FileTicks));
            },
            Left = game => game.userData.PassWait.Left,
        },
        new("A gun's sale", "timeSaleEnd")
        {
            LengthIn = _ => saleLength,
            Begin = game =>
            {
                // The gun must be named as well as the end of the sale: Left first asks whether
                // this gun is on sale, and gives zero if it is not.
                game.idGunSale = Rifle;
                game.userData.timeSaleEnd = Countdown.EndAfter(saleLength, TimeForm.MilestoneSeconds);
            },
            Left = game => game.IsGunSale(Rifle) ? game.GunSaleWait.Left : TimeSpan.Zero,
        },
        new("A boost's sale", "timeSaleBoostEnd")
        {
            LengthIn = _ => saleLength,
            Begin = game => game.userData.timeSaleBoostEnd = Countdown.EndAfter(saleLength, TimeForm.MilestoneSeconds),
            Left = game => TimeSpan.FromTicks(game.BoostSaleTicksLeft),
        },
        new("The starter offer", "lastTimeOpenPromoPack")
        {
            LengthIn = _ => TimeSpan.FromSeconds(ConfigManager.instance.configRecommend_Starter.GetConfigById(0)!.lifeTime),
            Begin = game =>
                (game.userData.isShowingPromoPack, game.userData.curPromo, game.userData.lastTimeOpenPromoPack) = (
                    true,
                    0,
                    Countdown.Begin()
                ),
            Left = game =>
                game.recommendPackManager.GetStarterPackFromUserData() is [{ packID: 0 }]
                    ? TimeSpan.FromTicks(game.recommendPackManager.StarterTicksLeft(0))
                    : TimeSpan.Zero,
        },
        new("The offer of cash", "lastTimeOpenSpecialPack")
        {
            LengthIn = _ => TimeSpan.FromSeconds(ConfigManager.instance.specialCashPackTimelife),
            Begin = game => game.userData.lastTimeOpenSpecialCashPack = Countdown.Begin(),
            Left = game =>
                Countdown
                    .Since(
                        ref game.userData.lastTimeOpenSpecialCashPack,
                        TimeSpan.FromSeconds(ConfigManager.instance.specialCashPackTimelife)
                    )
                    .Left,
        },
        new("A chest", "lootBoxData")
        {
            LengthIn = _ => TimeSpan.FromSeconds(ConfigManager.instance.configGLootBox.GetLootBox(Chest)!.WaitSeconds),
            Begin = _ =>
            {
                // The chest has to land in slot 0, since that slot is opened here and read by
                // Left. Begin therefore needs a profile whose first slot is free.
                LootBoxManager.instance.AddLootBox(ConfigManager.instance.configGLootBox.GetLootBox(Chest)!, false);
                LootBoxManager.instance.ActiveBox(0);
            },
            Left = game => TimeSpan.FromSeconds(game.userData.LootBoxSlots[0]!.SecondsLeft()),
        },
        new("A mod of limited time", "modEquip")
        {
            LengthIn = _ => TimeSpan.FromHours(ModManager.LimitedHours),
            Begin = _ =>
            {
                // The received mod is taken from the end of the inventory, so nothing may be added
                // between the two calls. Equipping returns 0 when it succeeds, and Left then reads
                // the first mod slot.
                ModManager.Instance.ReceiveMod(LimitedMod, 1);
                Assert.Equal(0, ModManager.Instance.EquipMod(ModManager.Instance.modInventoryData[^1]));
            },
            Left = _ => TimeSpan.FromTicks(ModManager.Instance.modSlots[0].TicksLeft),
        },
        new("A part of a gun", "upgradeDeliveryTime")
        {
            LengthIn = game => TimeSpan.FromSeconds(NextPart(game).delivery_time),
            Begin = game =>
            {
                // The levels are set first because the price and the delivery time are asked for
                // this very gun.
                game.userData.guns[Pistol].part_levels = [0, 2, 0, 0, 0, 0];
                // Exactly the price of the part, so that the purchase below can be paid.
                game.gameMoney = NextPart(game).cash;
                // The wait begins only with a purchase that succeeds. Left looks the part up
                // again, so it must still be the next one while it is on its way; with no delivery
                // running, Left is zero.
                Assert.True(game.UpgradeGun(game.userData.guns[Pistol], Part, PriceType.PriceTypeGame));
            },
            Left = game => game.userData.WaitForPart(Pistol, Part, NextPart(game).delivery_time)?.Left ?? TimeSpan.Zero,
        },
        new("Energy", "lastTimeRechargeAP_0")
        {
            LengthIn = game => TimeSpan.FromSeconds(game.userData.AP[0].rechargeTime),
            Begin = game => Assert.True(game.userData.AP[0].DecreaseAP(1)),
            Left = game =>
            {
                ActionPoint energy = game.userData.AP[0];
                // The recharge is brought up to date before anything is read; otherwise fullness
                // and the timer would be those of the last update.
                energy.UpdateRecharge();
                // Full energy has nothing to wait for. Otherwise the ticks since the last recharge
                // are turned into seconds, ten million to one: with a recharge time of 600 and
                // 1,200,000,000 ticks gone, 120 seconds have passed and 480 are left.
                return energy.IsFull()
                    ? TimeSpan.Zero
                    : TimeSpan.FromSeconds(energy.rechargeTime - (energy.baseTimer - energy.checkpointLastRecharge) / 1e7);
            },
        },
        new("An overheated gun", "inventoryOverHeat")
        {
            LengthIn = _ =>
                TimeSpan.FromSeconds(ConfigManager.instance.configUpgradeItem.GetConfigById(Pistol)!.ThoiGianNguoiOH100),
            Begin = game =>
            {
                int seconds = ConfigManager.instance.configUpgradeItem.GetConfigById(Pistol)!.ThoiGianNguoiOH100;
                // The end of the wait is saved here, not its beginning, and as text, so the number
                // is formatted before it is stored.
                game.userData.inventoryOverHeat[Pistol] =
                    $"{Countdown.EndAfter(TimeSpan.FromSeconds(seconds), TimeForm.MilestoneSeconds)}";
            },
            Left = _ => TimeSpan.FromSeconds(VSystem.SecondsHot(Pistol)),
        },
        new("A daily pack can be bought again", "serverTimeStartDailyPacks")
        {
            LengthIn = _ => TimeSpan.FromDays(30),
            Begin = game => game.userData.serverTimeStartDailyPacks[MonthlyPack] = Countdown.Begin(TimeForm.FileTicks),
            Left = game => game.userData.WaitForPack(MonthlyPack, 30)!.Value.Left,
        },
        new("The next video", "adIntervalTimes")
        {
            LengthIn = _ => TimeSpan.FromSeconds(240),
            Begin = game => game.adsController.IncreaseClaimRewardAdsCounter(SEGMENT_ID.WIN_GAME),
            Left = game => TimeSpan.FromSeconds(Math.Max(0, game.adsController.GetWaitingInterval(SEGMENT_ID.WIN_GAME))),
        },
        new("Gift codes after wrong ones", "realTimeLockGiftCode")
        {
            LengthIn = _ => TimeSpan.FromMinutes(30),
            Begin = game => game.realTimeLockGiftCode = Countdown.Begin(TimeForm.MilestoneMinutes),
            Left = game => game.GiftCodeWait.Left,
        },
    ];

    /// <summary>
    /// Takes the game because some lengths depend on the profile, such as the next part's delivery
    /// time. It may be asked after Begin, and must then still give the full length.
    /// </summary>
    public required Func<VSystem, TimeSpan> LengthIn { get; init; }

    /// <summary>
    /// Starts the wait at the present moment of the game's clock. Some entries assert that the game
    /// accepted it, so a refusal fails here and not later as a wrong remainder.
    /// </summary>
    public required Action<VSystem> Begin { get; init; }

    /// <summary>
    /// Zero when the wait is over. Some entries, such as the chest and the daily pack, fail on a
    /// missing value if nothing was begun.
    /// </summary>
    public required Func<VSystem, TimeSpan> Left { get; init; }

    /// <summary>
    /// There must be a next part: at the highest level the result would be null, and its callers
    /// read it without a check.
    /// </summary>
    private static GunPart NextPart(VSystem game) => VSystem.NextPart(game.userData.guns[Pistol], Part)!;
}
