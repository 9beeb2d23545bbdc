/*
 * Plays through the locker's main paths: buying, equipping, upgrading, turning the model and
 * finding room for its texts. The constructor brings a new profile into the game with both purses
 * empty, and each test then gives just the money it needs. Press finds a button in the locker and
 * clicks it as a player could, while purchases wait for an answer in VMessageBox. The fields and
 * helpers here also serve the other parts of the class.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.PlayerData;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Arsenal;

/// <summary>The weapon locker as a player uses it: everything goes through its buttons.</summary>
public sealed partial class ShopTests : IDisposable
{
    private const int Pistol = 2,
        Mp5 = 1,
        Magnum = 3,
        P90 = 4;

    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each gets its own profile,
    /// which Dispose ends.
    /// </summary>
    private readonly ProfileFixture run = new();

    public ShopTests()
    {
        // Reading the instance makes sure the interface is there before time passes and the game
        // is entered.
        _ = GuiManager.instance;
        run.Pass(1f);
        Game.EnterGameTrigger();
        Game.CallEnterGameTrigger();
        Game.gameMoney = 0;
        Game.payMoney = 0;
    }

    private VSystem Game => run.Game;

    private static ControlShop Locker => GuiManager.instance.controlShop;

    private static ItemConfig Row(int gun) => ConfigManager.instance.configItem.GetConfigByID(gun)!;

    private static bool IsAsked => VMessageBox.instance.isMessageBoxShowing;

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_gun_is_bought_once_and_taken_in_hand()
    {
        Locker.ShowShop(Mp5);
        // One coin short, so the dialog about missing money has to come instead of the question.
        Game.gameMoney = Row(Mp5).price - 1;
        Press("A_ButtonBuyWithCash");
        Assert.False(IsAsked);
        Assert.Equal((true, 1), (GuiManager.instance.DialogNotEnough.isOpen, GuiManager.instance.DialogNotEnough.currentMoney));
        GuiManager.instance.DialogNotEnough.BtnCancel();

        Game.gameMoney = Row(Mp5).price * 3;
        Press("A_ButtonBuyWithCash");
        // The answer is kept and called twice, like a double tap. From three times the price, two
        // must be left and not one.
        Action yes = VMessageBox.instance.YesAction!;
        yes();
        yes();
        Assert.Equal(Row(Mp5).price * 2, Game.gameMoney);
        Assert.True(Game.CheckHaveGun(Mp5));

        Press("C_ButtonEquip");
        Assert.Equal(Mp5, Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1)!.idItem);
    }

    /// <summary>By its own: a quarter turn for a short pull, and more by what is left of it.</summary>
    [Fact]
    public void Dragging_rotates_the_gun()
    {
        Locker.ShowShop(Mp5);
        run.Pass(1f);
        SceneObject bench = Find.One<GunTurntable>()!.Object.Get<ModelStage>()!.Floor.Child("Turn")!,
            well = Find.One<GunTurntable>()!.Object;
        Quaternion before = bench.LocalRotation;
        ScriptedPointer hand = ScriptedPointer.Take();
        Vector2 middle = Touches.CentreOf(well);
        hand.Drag(middle, middle + new Vector2(120f, 0f));
        hand.Finish();
        // A pull of 120 has to give at least 40 degrees. The angle is measured the short way
        // round, so it cannot exceed 180.
        Assert.InRange(Turned(), 40f, 180f);

        // It calms down, and never stops.
        run.Pass(30f);
        before = bench.LocalRotation;
        run.Pass(1f);
        // Once calm, the gun turns by about 20 degrees in a second.
        Assert.Equal(20f, Turned(), 1f);

        // The angle between two rotations is twice the arc cosine of their dot product: 0.7071
        // gives 90 degrees. The absolute value is needed because a quaternion and its negative are
        // the same rotation, and the limit of 1 keeps rounding from giving NaN. It reads the
        // variable before as it stands at the call, so setting that anew starts a new measurement.
        float Turned() => 2f * MathF.Acos(Math.Min(1f, MathF.Abs(Quaternion.Dot(before, bench.LocalRotation)))) * 180f / MathF.PI;
    }

    /// <summary>A picture that stands still would show the gun before, or nothing, as long as the tutorial points at the next.</summary>
    [Fact]
    public void The_gun_goes_on_turning_behind_the_tutorial_and_stops_behind_a_question()
    {
        Locker.ShowShop(Mp5);
        run.Pass(0.5f);
        SceneObject eye = Find.One<GunTurntable>()!.Object.Get<ModelStage>()!.Eye.Object;
        GuiManager.instance.Get<TutorialDarkNode>().Show(null, new StoryLineConfig { stringTipId = -1 });
        // The eye is what draws the model, so it must stay on behind the tutorial and go off
        // behind a message box.
        Assert.True(eye.Active);
        GuiManager.instance.Get<TutorialDarkNode>().Close();
        VMessageBox.instance.Show(VMessageType.Information, "", "");
        Assert.False(eye.Active);
    }

    [Fact]
    public void A_region_that_is_not_reached_sells_for_gold_only()
    {
        Locker.ShowShop(Magnum);
        // Cash in plenty must not help, neither by the button nor by calling the purchase
        // directly.
        Game.gameMoney = 1_000_000;
        run.Pass(1f);
        Press("A_ButtonBuyWithCash");
        Locker.ctrInfoItemShop.BuyThisItem();
        Assert.False(IsAsked);
        Game.payMoney = Row(Magnum).priceUnlock;
        Press("BtnUnlock");
        VMessageBox.instance.OnBtnYes();
        Assert.Equal((0, true), (Game.payMoney, Game.CheckHaveGun(Magnum)));
    }

    /// <summary>That offer ends with the purchase.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void Who_buys_a_gun_is_told_of_the_pack_that_holds_it(int promo, bool isTold)
    {
        (Game.userData.curPromo, Game.userData.lastTimeOpenPromoPack) = (promo, Clock.Now.Ticks);
        Game.payMoney = Row(P90).priceUnlock;
        Locker.ShowShop(P90);
        Press("BtnUnlock");
        // Nobody has said yes at this point, so the hint has to come with the question and not
        // after the purchase.
        Assert.Equal(isTold, Find.All<Label>().Any(label => label.Text.Contains("a pack with more", StringComparison.Ordinal)));
    }

    /// <summary>
    /// The sale lasts 60 seconds: 30 of thinking stay within it and 90 go past its end, but the
    /// price that was asked holds in both cases.
    /// </summary>
    [Theory]
    [InlineData(30f)]
    [InlineData(90f)]
    public void A_sale_holds_for_the_player_who_is_asked(float thinking)
    {
        Game.userData.timeSaleEnd = VUtil.GetNumberOfSecondsFromMilestone() + 60;
        Game.idGunSale = Magnum;
        // The purse holds the sale price and no more, so a fall back to the full price would make
        // the purchase fail.
        Game.payMoney = Row(Magnum).priceSale;
        Locker.ShowShop(Magnum);
        Press("BtnUnlock");
        run.Pass(thinking);
        VMessageBox.instance.OnBtnYes();
        Assert.Equal((0, true, 0), (Game.payMoney, Game.CheckHaveGun(Magnum), Game.idGunSale));
    }

    [Fact]
    public void A_part_is_fitted_after_its_price_is_agreed_and_nobody_leaves_meanwhile()
    {
        InfoGun gun = Game.userData.guns[Pistol];
        Game.gameMoney = VSystem.NextPart(gun, GunPartType.Grip)!.cash;
        Locker.ShowShop();
        Locker.ShowUpgradePart(closeShopWhenGoBack: true, partType: GunPartType.Grip);
        Press("upgradeCashBtn");
        VMessageBox.instance.OnBtnNo();
        Assert.Equal(0, gun.part_levels[(int)GunPartType.Grip]);
        Press("upgradeCashBtn");
        // The extra 9000 arrive while the question is open, so a second yes could find money to
        // spend. Level 1 and an untouched 9000 show that it does not.
        Game.gameMoney += 9000;
        VMessageBox.instance.OnBtnYes();
        VMessageBox.instance.OnBtnYes();
        Assert.Equal((1, 9000), (gun.part_levels[(int)GunPartType.Grip], Game.gameMoney));

        // Right after the fitting the way out is blocked. Two seconds later the same call works,
        // and it closes the whole shop because the page was opened with closeShopWhenGoBack.
        Locker.CloseUpgradePart();
        Assert.True(Locker.Object.Active);
        Run.Current.StepFor(2f);
        Locker.CloseUpgradePart();
        Assert.False(Locker.Object.Active);
    }

    [Fact]
    public void What_a_part_adds_reads_the_same_beside_the_stat_and_below_the_part()
    {
        // This is the gun's own array, so the loops below change the levels that the page reads.
        int[] levels = Game.userData.guns[Pistol].part_levels;
        Locker.ShowShop();
        for (GunPartType part = GunPartType.Ammo; part < GunPartType.Total; part++)
        {
            // The level itself is the counter and stops at 5, so the parts that come later are
            // shown with the earlier ones at 5.
            for (levels[(int)part] = 0; levels[(int)part] < 5; levels[(int)part]++)
            {
                Locker.ctrItemUpgrade.Show(null, part);
                // Parts that do not name accuracy split into one piece and are passed over.
                // Otherwise the first word of the gain has to stand beside the stat too, just
                // before a bracket.
                if (Text("Gain").Split("Accuracy ") is [_, var gain])
                {
                    SceneObject stat = Locker.ctrItemUpgrade.Object.Below("StatAccuracy")!;
                    Assert.Contains($" {gain.Split(' ')[0]}[", stat.Child("Number")!.Get<Label>()!.Text);
                }
            }
        }
    }

    /// <summary>Slots and recommendations can name what no table knows.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(999)]
    [InlineData(25)]
    public void A_gun_that_is_not_on_the_shelves_leaves_the_choice_as_it_was(int gun)
    {
        // The unknown gun is both in the slot and asked for directly, so opening the shop either
        // way has to cope with it.
        Game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1] = gun;
        Locker.ShowShop(gun, true, true);
        run.Pass(1f);
        Locker.ShowShop();
        Locker.SetGunTab(2);
        // The tabs still work afterwards, and the choice lands on a gun of the type asked for.
        Assert.Equal(2, Locker.ctrItmShopLastClick!.itemConfig.gunType);
        Locker.HideShop();
        Assert.False(Locker.Object.Active);
    }

    [Fact]
    public void Why_the_player_was_sent_here_stands_between_the_title_and_what_he_owns()
    {
        // Text widths differ by language, so the gap is measured in all that are written.
        foreach ((Country_Use_Lang language, string name, _) in Languages.Written)
        {
            Game.ChangeLang(language);
            Locker.ShowShop(Mp5, true, true);
            SceneObject bar = Locker.Object.Child("TopBar")!;
            Area note = Locker.Object.Child("goRequirementInfo")!.Get<Widget>()!.Rect;
            // The end of the drawn text counts, not that of its box, and the longer of the two
            // lines decides.
            float title = new[] { "Title", "Note" }
                .Select(text => bar.Child(text)!.Get<Label>()!)
                .Max(label => label.Rect.Left + label.TextWidth);
            Assert.True(
                title < note.Left && note.Right < bar.Child("energy")!.Get<Widget>()!.Rect.Left,
                $"{name}: {title} {note}"
            );
        }
    }

    /// <summary>
    /// Waits a second so that the screen can settle, and fails with the button's name if a player
    /// could not see it. Handlers are called directly only where a test means to go past this
    /// check.
    /// </summary>
    private void Press(string button)
    {
        run.Pass(1f);
        Assert.True(Locker.Object.Below(button)!.ActiveInScene, button);
        Locker.Object.Below(button)!.Send("OnClick");
    }
}
