/*
 * Lists the screen cases for the shop, the upgrade bench, skins, gloves and the questions asked
 * when buying or equipping. Each case holds an action that first writes the player's state through
 * Sys and then opens the screen, since the screen is to show that state. Some dialogs are not
 * opened by their own case: the action drives the shop until it asks, and the case then expects
 * the dialog among the open screens. OpenBench is the common way to the bench and is reused by
 * several helpers.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    /// <summary>
    /// A new array is made at each read, but the actions in it run only when a case is opened.
    /// </summary>
    private static ScreenCase[] Arsenal =>
        [
            Case<ControlShop>(shop => shop.ShowShop()),
            Case<ControlShop>("for sale", shop => shop.ShowShop(7)) with
            {
                ProperNames = ["MGL"],
            },
            Case<ControlShop>("bench", OpenBench),
            Case<ControlShop>("later part", shop =>
            {
                // Written before the bench opens. Each of the six parts is at level 2, so the
                // bench starts from an even gun.
                Sys.userData.guns[2].part_levels = [2, 2, 2, 2, 2, 2];
                OpenBench(shop);
            }),
            Case<ControlShop>("hot gun", ShowHotGun),
            Case<ControlShop>("best parts", shop =>
            {
                Sys.userData.guns.Values.ToList().ForEach(gun => gun.FullUpgrade());
                shop.ShowShop();
            }),
            Case<ControlShop>("sale", ShowSale) with
            {
                ProperNames = ["Mc Milan CS5"],
                IgnoresEscape = true, // It asks first.
            },
            Case<ControlShop>("pieces", ShowPieces),
            Case<ControlShop>("won", shop => shop.ShowShop(39)) with
            {
                ProperNames = ["Mc Milan CS5"],
            },
            Case<ControlShop>("won later", ShowWonLater) with
            {
                ProperNames = ["Mc Milan CS5"],
            },
            Case<ControlShop>("delivery", ShowDelivery),
            Case<ControlShop>("delivery and no video left", shop =>
            {
                // The views are used up before ShowDelivery opens the bench, which would otherwise
                // still have videos to offer.
                SpendVideos(SEGMENT_ID.SKIP_UPGRADE_GUN_TIME);
                ShowDelivery(shop);
            }),
            Case<EquipDialog>(_ => AskForSlot()),
            Case<ControlItemSkin>(ShowSkins),
            Case<ItemSkinDetail>(detail => detail.SetData(ConfigManager.instance.configItem.GetConfigByID(41)!, viewOnly: false)),
            Case<ControlGloveSkin>(ShowGloves),
            Case<GuiHandSkinInfo>(popup => popup.Show(isHandSkin: false)),
            Case<VMessageBox>("part", _ => AskForPart()),
            Case<VMessageBox>("gun", _ => AskForGun()) with
            {
                ProperNames = ["Mc Milan CS5"],
            },
            Case<VMessageBox>("gun of a pack", _ => AskForGunOfPack()) with
            {
                ProperNames = ["Mc Milan CS5"],
            },
            Case<DialogNotEnough>("in the locker", RefuseInLocker),
        ];

    private static void OpenBench(ControlShop shop)
    {
        // The shop comes first, because the bench is a view inside it.
        shop.ShowShop();
        shop.ShowUpgradePart(false);
    }

    private static void ShowHotGun(ControlShop shop)
    {
        // The time is kept as text, in seconds from the game's milestone: 70 seconds from now. It
        // is worked out at each opening, so the gun is still hot in a later language.
        Sys.userData.inventoryOverHeat[2] = $"{VUtil.GetNumberOfSecondsFromMilestone() + 70}";
        Sys.userData.guns[2].part_levels = [1, 2, 0, 3, 5, 1];
        Sys.userData.upgradeDeliveryTime[2] = new() { [GunPartType.Grip] = 0 };
        shop.ShowShop(2);
    }

    private static void ShowSale(ControlShop shop)
    {
        // The sale ends 5000 seconds from now, which is 1 hour, 23 minutes and 20 seconds. The end
        // and the gun on sale are both set before gun 10 is shown.
        Sys.userData.timeSaleEnd = VUtil.GetNumberOfSecondsFromMilestone() + 5000;
        Sys.idGunSale = 10;
        shop.ShowShop(10);
    }

    private static void ShowPieces(ControlShop shop)
    {
        Sys.userData.gunSkinData["Crossbow 001"].SetPart(0, 13);
        shop.ShowShop(18);
    }

    /// <summary>World Quests are not open yet.</summary>
    private static void ShowWonLater(ControlShop shop)
    {
        Sys.userData.curStepStories[(int)TutorialManager.STORIES.SPPECIAL_MISSION] = 0;
        shop.ShowShop(39);
    }

    private static void ShowDelivery(ControlShop shop)
    {
        HeldVideos.Install();
        Sys.userData.guns[2].part_levels = [1, 4, 0, 3, 5, 1];
        // Replaces all deliveries of gun 2, so none is left from an earlier case. Ammo arrives
        // four minutes from now, in UTC ticks, while Grip has 0 for its time.
        Sys.userData.upgradeDeliveryTime[2] = new()
        {
            [GunPartType.Ammo] = Clock.UtcNow.AddMinutes(4).Ticks,
            [GunPartType.Grip] = 0,
        };
        OpenBench(shop);
    }

    /// <summary>
    /// Gun 10 is unlocked but the shop stands on gun 2 when EquipItem is called; the slot dialog
    /// comes from that call, which is why the case ignores its own argument.
    /// </summary>
    private static void AskForSlot()
    {
        Sys.UnlockGunByEvent(10);
        Gui.controlShop.ShowShop(2);
        Gui.controlShop.EquipItem(10);
    }

    private static void ShowSkins(ControlItemSkin page)
    {
        // The skin table must be exchanged before the page asks it for the gun's rows. A repeated
        // call copies the present rows into a fresh table and does not double them.
        ListedSkins.SwitchOn();
        Sys.userData.gunSkinData["AK47"].SetPart(4, 1);
        page.Show(ConfigManager.instance.configItem.GetConfigByName("AK47")!, 1);
    }

    private static void ShowGloves(ControlGloveSkin page)
    {
        // Unlocked first, so that the glove is owned when it is put on and when the page reads it.
        Sys.UnlockGlove("HandGilded");
        Sys.EquipGlove("HandGilded");
        page.InitToShow();
    }

    private static void RefuseInLocker(DialogNotEnough dialog)
    {
        Gui.controlShop.ShowShop();
        dialog.ShowMe(eTypeMoney.GameMoney, 50_000);
    }

    private static void AskForPart()
    {
        OpenBench(Gui.controlShop);
        // The money is added after the bench has opened and before the upgrade is asked for, so
        // that the price question comes up and not the one about too little money.
        Sys.AddGameMoney(1500);
        Gui.controlShop.ctrItemUpgrade.UpgradePart(Game.Config.PriceType.PriceTypeGame);
    }

    private static void AskForGunOfPack()
    {
        (Sys.userData.curPromo, Sys.userData.lastTimeOpenPromoPack) = (0, Clock.Now.Ticks);
        // Assigned, not added, so the balance is 1000 at each opening, whatever earlier cases
        // spent or gave.
        Sys.payMoney = 1000;
        Gui.controlShop.ShowShop(4);
        Gui.controlShop.ctrInfoItemShop.UnlockClick();
    }

    private static void AskForGun()
    {
        Sys.AddGameMoney(1500);
        Gui.controlShop.ShowShop(1);
        Gui.controlShop.ctrInfoItemShop.BuyThisItem();
    }
}
