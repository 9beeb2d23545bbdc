/*
 * Spends the career's money and gets the player past the warning that can stand before a mission.
 * Shop runs before a mission is chosen and puts guns ahead of parts. StartMission then alternates
 * between pressing start and FollowAdvice, which may equip, buy or upgrade. Both change the one
 * running game through its own shop and screens, so each later step sees what the earlier ones
 * spent.
 */
using SableFen.Balance.Design;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>Between the battles: the weapon locker, and what it takes to be let into a mission.</summary>
internal sealed partial class Career
{
    private const int Shotgun = 9,
        MaxAdvice = 12;

    private static ControlShop Locker => GuiManager.instance.controlShop;

    private static int GunInHand => Game.userData.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1);

    /// <summary>Puts a gun with these parts into the hand.</summary>
    public static void Arm(int gun, int[] parts)
    {
        // Unlocking comes first, because the next line looks the gun up among those the player
        // has.
        Game.UnlockGunByEvent(gun);
        Game.userData.guns[gun].part_levels = parts;
        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, gun);
    }

    /// <summary>Spends what the last battles brought: first on the region's rifle and a shotgun, then always on the rifle's cheapest part.</summary>
    private static void Shop()
    {
        int rifle = Districts.Get(Game.regionManager.curActiveRegion).Rifle;
        bool wantsShotgun = RegionManager.GetCurProgress(1, RegionMissionType.Main) >= OpensFarms - 1;
        // As long as a wanted gun can't be bought, nothing is spent on parts, so the cash adds up
        // for it. The shotgun is wanted from a main progress of OpensFarms - 1 = 3.
        if ((!Game.CheckHaveGun(rifle) && !Buy(rifle)) || (wantsShotgun && !Game.CheckHaveGun(Shotgun) && !Buy(Shotgun)))
        {
            return;
        }

        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, rifle);
        InfoGun gun = Game.userData.guns[rifle];
        // DeliveryOf sorts the parts: those at 0 are handled here without game money, those at
        // null are for sale below, and others are left alone. ToArray fixes the list before
        // UpgradeGun changes what the filter reads.
        foreach (GunPartType part in Parts(gun).Where(part => Game.DeliveryOf(gun.gun_id, part) == 0).ToArray())
        {
            Game.UpgradeGun(gun, part, PriceType.Unknown);
        }

        // The condition does the buying. Prices are sorted anew each round, since an upgrade
        // changes what the next level of that part costs; the loop ends when no part is left or an
        // upgrade fails.
        while (
            Parts(gun)
                .Where(part => Game.DeliveryOf(gun.gun_id, part) == null)
                .OrderBy(part => VSystem.NextPart(gun, part)!.cash)
                .ToArray()
                is [var next, ..]
            && Game.UpgradeGun(gun, next, PriceType.PriceTypeGame)
        ) { }
    }

    /// <summary>Presses the start button, and does what the warning advises until the battle begins.</summary>
    private static bool StartMission()
    {
        for (int step = 0; step < MaxAdvice; step++)
        {
            Region.StartMission();
            (GuiManager.instance.Screens.FrontPage as DailyMissionIntro)?.OnPlayClick();
            (GuiManager.instance.Screens.FrontPage as SpecOpsIntro)?.StartSpecOps();

            // A next state other than the map means that the start was accepted.
            if (Game.gameNextState != GameState.GAME_STATE_MAP)
            {
                return true;
            }

            if (!FollowAdvice(Region.battleRequireWarning))
            {
                return false;
            }
        }

        return false;
    }

    private static bool FollowAdvice(BattleRequireWarning warning)
    {
        // True means that pressing start again is worthwhile; false makes StartMission give up,
        // and the caller picks another kind of mission.
        switch (warning.Advice)
        {
            case Advice.RestrictGun_HaveBetterGun or Advice.WarningPower_HaveBetterGun:
                warning.OnEquipClick();
                return true;
            case Advice.RestrictGun:
                warning.Hide();
                return warning.gunType != NewGunType.Unknown
                    && warning.GetRecommendGunId() is > 0 and var gun
                    && !Game.CheckHaveGun(gun)
                    && Buy(gun);
            case Advice.RestrictPower:
                warning.Hide();
                InfoGun weak = Game.userData.guns[GunInHand];
                return Game.UpgradeGun(weak, warning.GetBestPartToUpgrade(weak.gun_id), PriceType.PriceTypeGame);
            default:
                warning.OnStartClick();
                return true;
        }
    }

    private static bool Buy(int gun)
    {
        // Checked before the shop opens; a price equal to the cash is still affordable.
        if (ConfigManager.instance.configItem.GetConfigByID(gun)!.price > Game.gameMoney)
        {
            return false;
        }

        Locker.ShowShop(gun);
        Locker.ctrInfoItemShop.BuyThisItem();
        VMessageBox.instance.OnBtnYes();
        Locker.HideShop();
        // Ownership decides, not the clicks, so a purchase that did not go through counts as a
        // failure.
        return Game.CheckHaveGun(gun);
    }

    /// <summary>The parts that can still grow.</summary>
    private static IEnumerable<GunPartType> Parts(InfoGun gun) =>
        Enumerable
            .Range(0, (int)GunPartType.Total)
            .Select(part => (GunPartType)part)
            .Where(part => VSystem.NextPart(gun, part) != null);

    public static string NameOf(int gun) => ConfigManager.instance.configItem.GetConfigByID(gun)?.picName ?? "";

    /// <summary>
    /// Adds up the levels of all parts: levels 2, 0 and 3 give 5. A gun without an entry gives 0.
    /// </summary>
    private static int PartsOf(int gun) => Game.userData.GetInfoGunById(gun)?.part_levels.Sum() ?? 0;
}
