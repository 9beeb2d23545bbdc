/*
 * Drives the weapon shop and the glove page where they depend on a download or on a rewarded
 * video. Bundles are described with Define before Start, GoToMap brings the game to the map, and
 * the tests then press buttons and let time run with Pass or Until. Downloads are judged by
 * DownloadStatus, which is waiting, failed or neither. Videos are held back by HeldVideos, so a
 * test decides when one ends and whether it counts as watched.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Arsenal;

/// <summary>What the shop needs a network for: guns that come in bundles, and videos.</summary>
public sealed class ShopOnlineTests : DownloadingGame
{
    private const int Pistol = 2,
        Magnum = 3;

    private static ControlShop Locker => GuiManager.instance.controlShop;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_gun_in_a_bundle_is_sold_once_it_has_arrived(bool isReachable)
    {
        Define("Magnum", new { version = 1, art = (string[])["Guns/Magnum/Images/Magnum"] });
        Define("GunAnimData_Magnum", new { version = 1, templates = (string[])["Prefab/Guns/Magnum"] });
        Start();
        GoToMap();
        Game.isNetworkAvailable = isReachable;
        Locker.ShowShop(Magnum);
        DownloadStatus status = Locker.Object.Below("Download")!.Get<DownloadStatus>()!;
        SceneObject unlock = Locker.Object.Below("BtnUnlock")!;
        Locker.RefreshAllItem();
        // Reachable gives waiting, unreachable gives failed, and the unlock button stays hidden in
        // both cases, as a gun that has not arrived must not be sold.
        Assert.Equal((isReachable, !isReachable, false), (status.IsWaiting, status.HasFailed, unlock.ActiveInScene));

        // After a failure, this refresh with the network back is what has to bring the gun in.
        Game.isNetworkAvailable = true;
        Locker.RefreshAllItem();
        Until(() => unlock.ActiveInScene);
        Pass(0.2f);
        Assert.Equal((false, false), (status.IsWaiting, status.HasFailed));
        // Arriving is not buying: the card keeps its lock.
        Assert.True(Locker.ctrItmShopLastClick!.Object.Child("Lock")!.Active);
    }

    /// <summary>The bundle names the whole atlas, which withholds it.</summary>
    [Fact]
    public void The_loadout_leads_to_the_gloves_whose_pictures_may_have_to_come_first()
    {
        Define("HandHalloween", new { version = 1, art = (string[])["HandHalloween=Hands/HandDefault"] });
        Start();
        GoToMap();
        BundleUtil.LoadGloveDefault();
        GuiManager.instance.battleEquip.ShowMe();
        GuiManager.instance.battleEquip.Object.Below("BtnHand")!.Send("OnClick");
        ControlGloveSkin page = GuiManager.instance.Get<ControlGloveSkin>();
        DownloadStatus status = page.Object.Below("Download")!.Get<DownloadStatus>()!;
        Until(() => status.HasFailed);

        ScriptedPointer hand = ScriptedPointer.Take();
        Vector2 middle = Touches.CentreOf(page.Object.Below("Pic")!);
        hand.Drag(middle, middle - new Vector2(80f, 0f));
        hand.Finish();
        // The drag of 80 to the left pages on to hand 1, and the failure of the glove before must
        // not stick to it.
        Assert.Equal((1, false), (page.curHandSkinRecord!.handID, status.HasFailed));
        Until(() => page.Object.Below("Look")!.Active);
        Assert.False(status.IsWaiting);
    }

    [Theory]
    [InlineData(true, false, 5)]
    [InlineData(true, true, 5)]
    [InlineData(false, false, 4)]
    public void A_watched_video_brings_the_part_it_was_started_for(bool isWatched, bool leaves, int level)
    {
        Start();
        GoToMap();
        var videos = HeldVideos.Install();
        InfoGun gun = Game.userData.guns[Pistol];
        gun.part_levels = [0, 4, 0, 0, 0, 0];
        // Delivery is four minutes away and the test lets about two seconds pass, so a rise from 4
        // to 5 comes from the video and not from waiting.
        Game.userData.upgradeDeliveryTime[Pistol] = new() { [GunPartType.Ammo] = Clock.UtcNow.AddMinutes(4).Ticks };
        int gold = Game.payMoney;
        Locker.ShowShop(Pistol);
        Locker.ctrInfoItemShop.UpgradeThisItem();
        Locker.Object.Below("btnUpgradeByAds")!.Send("OnClick");
        // This second click comes while the first video is still held, and must not ask for
        // another one.
        Locker.Object.Below("btnUpgradeByAds")!.Send("OnClick");
        Assert.Equal(["SKIP_UPGRADE_GUN_TIME"], videos.Shown);

        // The choice moves to another part, and in one case the shop closes, before the video
        // ends. The reward still belongs to Ammo, at index 1, and not to the part chosen last.
        Locker.ctrItemUpgrade.Part_OnClick(GunPartType.Grip);
        if (leaves)
        {
            Locker.HideShop();
        }

        videos.End(isWatched);
        Pass(2f);
        Assert.Equal([0, level, 0, 0, 0, 0], gun.part_levels);
        // No gold is taken, and the controls have to be free again whether the video was watched
        // or not.
        Assert.Equal((gold, false), (Game.payMoney, GuiManager.instance.lockAllControl));
    }

    [Fact]
    public void A_video_that_was_closed_early_takes_its_button_along_until_the_next_may_be_watched()
    {
        Start();
        GoToMap();
        var videos = HeldVideos.Install();
        Game.userData.guns[Pistol].part_levels = [0, 4, 0, 0, 0, 0];
        // Nine minutes outlast the two that the test waits, so the part is still on its way when
        // the button has to return.
        Game.userData.upgradeDeliveryTime[Pistol] = new() { [GunPartType.Ammo] = Clock.UtcNow.AddMinutes(9).Ticks };
        Locker.ShowShop(Pistol);
        Locker.ctrInfoItemShop.UpgradeThisItem();
        SceneObject button = Locker.Object.Below("btnUpgradeByAds")!;
        button.Send("OnClick");
        Pass(2f);
        Assert.True(button.Active);
        videos.End(isWatched: false);
        Pass(1.1f);
        Assert.False(button.Active);
        Pass(120f);
        Assert.True(button.Active);
    }
}
