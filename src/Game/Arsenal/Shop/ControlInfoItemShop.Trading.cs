using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// The gun panel's buttons. Nothing is locked while a confirmation is open, so its callback validates again whether the gun can be
/// paid, and whether the player has it already. The price that it names holds, also when a sale ends meanwhile.
/// </summary>
public sealed partial class ControlInfoItemShop
{
    private const int Rifle = 1,
        Shotgun = 2;
    private const int ConfirmTitle = 3005,
        BuyText = 3006,
        UnlockText = 3008,
        GoToEventText = 5606,
        NoEventText = 5607,
        NoEventOfflineText = 5608;

    private const string Bought = "Sound/Interface/Reward";

    /// <summary>Opens the upgrade screen, on a delivered part if there is one.</summary>
    public void UpgradeThisItem()
    {
        GunPartType arrived = GunPartType.Total;
        for (var part = GunPartType.Muzzle; part < GunPartType.Total; part++)
        {
            arrived = VSystem.instance.DeliveryOf(itemConfig!.idItem, part) == 0 ? part : arrived;
        }

        controlShop.ShowUpgradePart(false, null, arrived);
        if (
            !TutorialManager.instance.IsTutorialPlay(
                TutorialManager.STORIES.FIRSTSTORY,
                TutorialManager.SPECSTEP.UPGRADE_FIRST_GUN
            )
        )
        {
            VSystem.instance.adsController.ShowInterstitialAds(INTERSTITIAL_SEGMENT.UPGRADE_GUN);
        }
    }

    /// <summary>Buys for cash, where the region has been reached.</summary>
    public void BuyThisItem() => Ask(itemConfig!, BuyText, IsInReach(itemConfig!) ? itemConfig!.price : 0, itemConfig!.priceType);

    /// <summary>Buys for gold before its time, or makes the gun from its pieces.</summary>
    public void UnlockClick()
    {
        if (itemConfig!.levelUnlock < 0)
        {
            CraftClick();
        }
        else
        {
            Ask(itemConfig, UnlockText, UnlockPrice(itemConfig), itemConfig.priceTypeUnlock);
        }
    }

    /// <summary>Equips the gun. PvP has a slot for each of two kinds.</summary>
    public void EquipThisItem()
    {
        ItemConfig gun = itemConfig!;
        VSystem game = VSystem.instance;
        if (!game.CheckHaveGun(gun.idItem))
        {
            return;
        }

        game.EquipedItems(controlShop.EquipSlot, gun.idItem);
        if (gun.gunType is Shotgun or Rifle)
        {
            game.EquipedPVPItems(
                gun.gunType == Shotgun ? DataPlayerDefault.Default_SlotEqui1 : DataPlayerDefault.Default_SlotEqui2,
                gun.idItem
            );
        }

        SoundManager.instance.GunReload(ConfigManager.instance.configWeaponAnim.GetConfigByAnimName(gun.animName));
        turntable.Spin();
        controlShop.EquipItemRefresh();
    }

    /// <summary>Leads to where the gun is won.</summary>
    public void GoWorldOPS()
    {
        if (VSystem.instance.regionManager.IsWorldOpsUnlock())
        {
            controlShop.HideShop();
            GuiManager.instance.bigMap.EnterRegion();
            GuiManager.instance.guiRegionMapController.regionMap?.CallOnClickWO();
        }
        else
        {
            VSystem.Tell(VSystem.instance.worldOpsManager.Opening);
        }
    }

    public void CheatGetGunWorldOPS()
    {
        if (VSystem.instance.isUseCheat)
        {
            VSystem.instance.UnlockGunByEvent(itemConfig!.idItem);
            Celebrate();
        }
    }

    public void OnOpenSkinClick()
    {
        if (!VTutorialManager.isTutorialPlay && itemConfig != null)
        {
            GuiManager.instance.Get<ControlItemSkin>().Show(itemConfig);
        }
    }

    public void OnCloseSkinClick() => GuiManager.instance.Existing<ControlItemSkin>()?.Close();

    public void OnCloseSkinDetailClick() => GuiManager.instance.Existing<ItemSkinDetail>()?.Close();

    private void Ask(ItemConfig gun, int text, int price, byte kind)
    {
        if (price <= 0 || Purse.IsShortOf(price, (PriceType)kind, TradeFeature.Store))
        {
            return;
        }

        bool isOnSale = text == UnlockText && VSystem.instance.IsGunSale(gun.idItem);
        VMessageBox box = VMessageBox.instance;
        box.Show(
            VMessageType.QuestionBuyWithPrice,
            VUtil.GetString(ConfirmTitle),
            $"{VUtil.GetString(text)}{NoteOnCarrying()}{NoteOnPack(gun)}",
            () =>
            {
                box.Hide();
                Buy(gun, price, (PriceType)kind, isOnSale);
            },
            box.Hide,
            priceQuestion: price,
            priceTypeQuestion: kind,
            idGun: gun.idItem
        );
    }

    /// <summary>Who comes from the PvP screen buys one of the two that he fights with there.</summary>
    private static string NoteOnCarrying() =>
        GuiManager.instance.Existing<PvPUI>() is { IsOpen: true } ? "" : $"\n{UiScreen.Say("You carry one gun at a time.")}";

    /// <summary>A pack is withdrawn once its gun is owned: who saves for it must know that before he buys the gun alone.</summary>
    private static string NoteOnPack(ItemConfig gun) =>
        VSystem.instance.recommendPackManager.StarterHolds(gun.idItem)
            ? $"\n{UiScreen.Say("The bank has it in a pack with more. That offer ends when you own the gun.")}"
            : "";

    private void Buy(ItemConfig gun, int price, PriceType kind, bool isOnSale)
    {
        VSystem game = VSystem.instance;
        if (game.CheckHaveGun(gun.idItem) || Purse.IsShortOf(price, kind, TradeFeature.Store))
        {
            controlShop.RefreshAllItem();
            return;
        }

        if (kind == PriceType.PriceTypeGame)
        {
            game.AddGameMoney(-price, TradeFeature.Store);
        }
        else
        {
            game.AddPayMoney(-price, TradeFeature.Store);
        }

        // A gun that is owned is on sale no longer.
        game.UnlockGunByEvent(gun.idItem);
        controlShop.CheckRecommendInfo(gun);
        game.questManager.Counter(QuestType.GunAcquired, gun.idItem);
        TrackingManager.LogBuyGun(
            gun.picName,
            price,
            kind,
            "WeaponShop",
            "None",
            isOnSale,
            LogDashboard.FACEBOOK | LogDashboard.APPSFLYER
        );
        game.SaveGame();
        Celebrate();
    }

    private void CraftClick()
    {
        ItemConfig gun = itemConfig!;
        (int had, int wanted) = Pieces(gun);
        if (wanted <= 0 || IsPlayerHaveThis(gun.idItem))
        {
            return;
        }

        if (had < wanted && VSystem.instance.lazyEventController.isValidMonkeyEventTimeAndDownloadDone())
        {
            VMessageBox.instance.Show(
                VMessageType.Question,
                UiScreen.Say("NOTICE"),
                VUtil.GetString(GoToEventText),
                () =>
                {
                    VMessageBox.instance.Hide();
                    controlShop.HideShop();
                    GuiManager.instance.eventGunTrial.ShowEvent();
                },
                VMessageBox.instance.Hide
            );
            return;
        }

        if (had < wanted)
        {
            VSystem.Tell(VUtil.GetString(VSystem.instance.isNetworkAvailable ? NoEventText : NoEventOfflineText));
            return;
        }

        VSystem.instance.userData.gunSkinData[gun.picName].SetPart(0, had - wanted);
        VSystem.instance.UnlockGunByEvent(gun.idItem);
        VSystem.instance.SaveGameLocal();
        Celebrate();
    }

    private void Celebrate()
    {
        SoundManager.instance.PlayAudio2D(Bought);
        turntable.Spin();
        controlShop.RefreshAllItem();
    }
}
