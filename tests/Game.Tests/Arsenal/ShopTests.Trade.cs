/*
 * Tests what the locker takes and gives: slots, clips, parts, sales, crafting, cooling and guns
 * that are not sold. A typical test sets the purse and the profile, opens the shop on a gun,
 * presses a button and answers VMessageBox, then compares money and ownership. The shared rule is
 * that nothing is paid before the answer, and that a second yes does not pay again. The clock is
 * moved with run.Pass, since sales, heat and deliveries run out by time.
 */
using System.Globalization;
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Arsenal;

public sealed partial class ShopTests
{
    private const int Shotgun = 9,
        Crossbow = 18,
        Sexton = 39;

    /// <summary>
    /// The guns in both slots, where -1 is an empty one.
    /// </summary>
    private (int, int) Slots => (Game.userData.equipedItems[0], Game.userData.equipedItems[1]);

    [Fact]
    public void The_equip_dialog_fills_and_swaps_the_slots_when_it_is_confirmed()
    {
        EquipDialog dialog = GuiManager.instance.Get<EquipDialog>();
        Locker.ShowShop();
        // The gun is not owned yet, so the dialog must not open.
        Locker.EquipItem(Mp5);
        Assert.False(dialog.IsOpen);

        Game.UnlockGunByEvent(Mp5);
        Game.UnlockGunByEvent(Shotgun);
        Locker.EquipItem(Mp5);
        // A click trades the gun in hand for the one in the slot. Slot2 takes the Mp5 and leaves
        // the hand empty, so the click on Slot1 has nothing to place. The profile is not touched
        // until the dialog is left by its button.
        Click(dialog, "Slot2", "Slot1");
        Assert.Equal((Pistol, -1), Slots);
        Click(dialog, "btnExitDialog");
        Assert.Equal((Pistol, Mp5), Slots);

        Locker.EquipItem(Shotgun);
        // The Shotgun goes into Slot1 and puts the Pistol in hand; the Pistol goes into Slot2 and
        // puts the Mp5 in hand, which is left over.
        Click(dialog, "Slot1", "Slot2");
        Assert.Equal(Mp5, dialog.curIDNeedEquip);
        Click(dialog, "btnExitDialog");
        Assert.Equal((Shotgun, Pistol), Slots);

        Locker.EquipItem(Mp5);
        Click(dialog, "Slot1");
        // Hiding the shop drops a change that has not been confirmed.
        Locker.HideShop();
        Assert.Equal((false, (Shotgun, Pistol)), (dialog.IsOpen, Slots));
    }

    [Fact]
    public void A_clip_costs_its_price_and_nothing_is_bought_on_credit()
    {
        UpgradeWeaponRecord row = ConfigManager.instance.configUpgradeItem.GetConfigById(Pistol)!;
        int stock = Game.userData.ammoInventory.GetValueOrDefault(Pistol);
        // The money is enough for exactly one clip, so the second purchase must neither add
        // bullets nor push the purse below zero.
        Game.gameMoney = row.ammoPrice;
        Game.BuySomeBullet(Pistol);
        Game.BuySomeBullet(Pistol);
        Assert.Equal((0, stock + row.clipSize), (Game.gameMoney, Game.userData.ammoInventory[Pistol]));
    }

    [Theory]
    [InlineData("upgradeCashBtn")]
    [InlineData("upgradeGoldBtn")]
    public void A_part_that_cannot_be_paid_says_what_is_missing(string button)
    {
        Game.userData.guns[Pistol].part_levels = [2, 2, 2, 2, 2, 2];
        Locker.ShowShop(Pistol);
        Locker.ctrInfoItemShop.UpgradeThisItem();
        // The purse is empty since the constructor, so the dialog about missing money takes the
        // place of the question.
        Press(button);
        Assert.Equal((false, true), (IsAsked, GuiManager.instance.DialogNotEnough.isOpen));
        Assert.Equal([2, 2, 2, 2, 2, 2], Game.userData.guns[Pistol].part_levels);
    }

    [Fact]
    public void A_sale_shows_the_old_price_until_its_time_is_over()
    {
        Game.userData.timeSaleEnd = VUtil.GetNumberOfSecondsFromMilestone() + 5;
        Game.idGunSale = Magnum;
        Locker.ShowShop(Magnum);
        Assert.Equal(("-30%", "42"), (Text("saleText"), Text("priceOld")));
        // Eight seconds in all outlast the five of the sale, after which the sale is cleared and
        // the old price goes.
        run.Pass(7f);
        run.Pass(1f);
        Assert.Equal((0, false), (Game.idGunSale, Locker.Object.Below("priceOld")!.ActiveInScene));
    }

    [Fact]
    public void A_gun_of_a_later_region_shows_the_gold_that_it_costs_now()
    {
        Locker.ShowShop(Magnum);
        SceneObject card = Locker.ctrItmShopLastClick!.Object;
        Assert.Equal((true, "42"), (card.Below("Lock")!.Active, card.Below("Note")!.Get<Label>()!.Text));
    }

    [Fact]
    public void The_crossbow_is_made_once_from_enough_pieces()
    {
        SkinData pieces = Game.userData.gunSkinData["Crossbow 001"];
        // One piece short of 20: a box opens, but no gun is made.
        pieces.SetPart(0, 19);
        Locker.ShowShop(Crossbow);
        Press("BtnCraft");
        Assert.Equal(("19/20", true, false), (Text("priceUnlocklb"), IsAsked, Game.CheckHaveGun(Crossbow)));
        VMessageBox.instance.OnBtnOK();

        pieces.SetPart(0, 45);
        Press("BtnCraft");
        // A second attempt must not take pieces again: 45 less 20 leaves 25, not 5.
        Locker.ctrInfoItemShop.UnlockClick();
        Assert.Equal((25, true, 10), (pieces.GetPart(0), Game.CheckHaveGun(Crossbow), Game.userData.ammoInventory[Crossbow]));
    }

    /// <summary>
    /// Heat counts up to 100 seconds, so 5000 costs 100 and takes 75% of the damage. At 60 seconds
    /// the price is 70 with a loss of 25%, and at 30 it is 40 with no loss shown.
    /// </summary>
    [Theory]
    [InlineData(60, 70, "-25% DMG")]
    [InlineData(30, 40, "")]
    [InlineData(5000, 100, "-75% DMG")]
    public void A_hot_gun_is_cooled_once_at_a_price_that_falls_in_steps(int seconds, int price, string loss)
    {
        // Heat is kept as text that names the second at which it ends, not as a duration.
        Game.userData.inventoryOverHeat[Pistol] = $"{VUtil.GetNumberOfSecondsFromMilestone() + seconds}";
        // One coin short, so the first attempt has to fail and leave the heat as it is.
        Game.gameMoney = price - 1;
        Locker.ShowShop(Pistol);
        Assert.Equal((loss, loss != ""), (Text("lbPercentDecr"), Locker.Object.Below("ButtonCoolDown")!.ActiveInScene));
        Locker.ctrInfoItemShop.overHeatUIControl.OnCoolDownGunClick();
        Assert.Equal((Math.Min(100, seconds), true), (VSystem.SecondsHot(Pistol), GuiManager.instance.DialogNotEnough.isOpen));

        Game.gameMoney = 500;
        GuiManager.instance.DialogNotEnough.BtnCancel();
        Locker.ctrInfoItemShop.overHeatUIControl.OnCoolDownGunClick();
        VMessageBox.instance.OnBtnYes();
        // The second yes must not charge again: at a price of 70, 430 are left and not 360.
        VMessageBox.instance.OnBtnYes();
        Assert.Equal((0, 500 - price), (VSystem.SecondsHot(Pistol), Game.gameMoney));
    }

    /// <summary>A sale ends, a part comes nearer and a gun cools while the player thinks.</summary>
    [Theory]
    [InlineData("sale")]
    [InlineData("delivery")]
    [InlineData("heat")]
    public void A_question_takes_the_price_that_it_shows(string offer)
    {
        const int Rich = 100_000;
        (Game.payMoney, Game.gameMoney) = (Rich, Rich);
        Game.userData.guns[Pistol].part_levels = [0, 2, 0, 0, 0, 0];
        Locker.ShowShop(offer == "sale" ? Magnum : Pistol);
        switch (offer)
        {
            case "sale":
                (Game.userData.timeSaleEnd, Game.idGunSale) = (VUtil.GetNumberOfSecondsFromMilestone() + 60, Magnum);
                Press("BtnUnlock");
                break;
            case "delivery":
                // Orders the part first, so that the question is about hastening a delivery under
                // way.
                Assert.True(Game.UpgradeGun(Game.userData.guns[Pistol], GunPartType.Ammo, PriceType.PriceTypeGame));
                Locker.ShowUpgradePart(false, null, GunPartType.Ammo);
                Press("upgradeGoldBtn");
                break;
            case "heat":
                Game.userData.inventoryOverHeat[Pistol] = $"{VUtil.GetNumberOfSecondsFromMilestone() + 500}";
                Locker.RefreshAllItem();
                Press("ButtonCoolDown");
                break;
        }

        // Both purses are added up, so one check serves whichever of them the offer is paid from.
        // The price is read from the open question, before time moves on.
        int before = Game.payMoney + Game.gameMoney,
            shown = int.Parse(VMessageBox.instance.Object.Below("Price")!.Get<Label>()!.Text, CultureInfo.InvariantCulture);
        // 310 seconds outlast the 60 of the sale and bring the delivery nearer, while 50 leave the
        // gun some of its 500 seconds of heat.
        run.Pass(offer == "heat" ? 50f : 310f);
        VMessageBox.instance.OnBtnYes();
        Assert.Equal(before - shown, Game.payMoney + Game.gameMoney);
        // With a price of 0 and nothing paid, the check above would pass without proving anything.
        Assert.True(shown > 0);
    }

    [Fact]
    public void A_gun_of_the_seasons_is_not_for_sale()
    {
        Game.payMoney = Game.gameMoney = 1000;
        Locker.ShowShop(Sexton);
        // These calls go past the buttons, so the methods themselves have to refuse, even with
        // enough money.
        Locker.ctrInfoItemShop.BuyThisItem();
        Locker.ctrInfoItemShop.UnlockClick();
        Locker.ctrInfoItemShop.CheatGetGunWorldOPS();
        Assert.Equal((false, false), (IsAsked, Game.CheckHaveGun(Sexton)));
        Game.isUseCheat = true;
        // The cheat button depends on isUseCheat and appears with the refresh; Press fails if it
        // is not visible.
        Locker.RefreshAllItem();
        Press("ButtonCheatGun");
        Assert.True(Game.CheckHaveGun(Sexton));
    }

    [Fact]
    public void Swipes_add_up_and_the_tutorial_can_hold_the_first_card()
    {
        Locker.ShowShop(Mp5);
        ControlItemShop first = Locker.ctrItmShopLastClick!;
        SceneObject wall = Locker.ctrInfoItemShop.Object.Child("Pic")!;
        // A pull of 60 is too short to change the card. The next ones add to it, yet all three
        // together, 260, move on by a single card.
        wall.Send("OnDrag", new Vector2(-60f, 0f));
        Assert.Same(first, Locker.ctrItmShopLastClick);
        wall.Send("OnDrag", new Vector2(-50f, 0f));
        wall.Send("OnDrag", new Vector2(-150f, 0f));
        Assert.Same(Locker.CardsOf(1)[1], Locker.ctrItmShopLastClick);

        Locker.BackShopItem(1);
        // False holds the card and true frees it. While held, neither the step to the next gun nor
        // a click on another card may change the choice.
        Locker.LockItemShopOnTutorial(false);
        Locker.NextShopItem(1);
        Press("P90");
        Assert.Same(first, Locker.ctrItmShopLastClick);
        Locker.LockItemShopOnTutorial(true);
        // A running tutorial holds the card too, even though the lock is off. The flag is static,
        // so it has to be cleared again for the last press and for later tests.
        VTutorialManager.isTutorialPlay = true;
        Press("P90");
        Assert.Same(first, Locker.ctrItmShopLastClick);
        VTutorialManager.isTutorialPlay = false;
        Press("P90");
        Assert.NotSame(first, Locker.ctrItmShopLastClick);
    }

    [Fact]
    public void A_tab_opens_on_the_special_gun_among_equals_that_are_owned()
    {
        Game.UnlockGunByEvent(10);
        Game.UnlockGunByEvent(17);
        Locker.ShowShop(Pistol);
        Locker.SetGunTab(1);
        // Guns 10 and 17 are both owned and on the same tab, so ownership alone does not decide
        // and 17 has to win.
        Assert.Equal(17, Locker.ctrItmShopLastClick!.itemConfig.idItem);
    }

    private static string Text(string label) => Locker.Object.Below(label)!.Get<Label>()!.Text;

    /// <summary>
    /// Clicks in the order given, without letting time pass or asking whether the button is
    /// visible, unlike Press.
    /// </summary>
    private static void Click(Component screen, params string[] buttons) =>
        Array.ForEach(buttons, button => screen.Object.Below(button)!.Send("OnClick"));
}
