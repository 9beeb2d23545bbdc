/*
 * Covers how guns and gloves look: wearing skins and gloves, the time left on a glove, battle-pass
 * guns by region, and the star display. Pages are opened as the locker or the interface opens
 * them, paged with their buttons, and then compared with the profile in Game.userData. Several
 * tests put in an index or name that no table holds, to see the page fall back to a valid look.
 */
using SableFen.Art.Interface;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Arsenal;

public sealed partial class ShopTests
{
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void A_skin_is_worn_once_it_is_listed_and_whole(bool isListed, int worn)
    {
        if (isListed)
        {
            ListedSkins.SwitchOn();
        }

        SkinData looks = Game.userData.gunSkinData["M1911"];
        ControlItemSkin page = GuiManager.instance.Get<ControlItemSkin>();
        Locker.ShowShop(Pistol);
        Locker.ctrInfoItemShop.OnOpenSkinClick();
        Click(page, "BtnPrev");
        page.BtnUse_OnClick();
        // Going back from skin 0 wraps to skin 1 if it is listed, and stays at 0 otherwise. The
        // profile keeps 0 in both cases, because skin 1 has no part yet.
        Assert.Equal((worn, 0), (page.CurrentShopIndex, looks.CurrentIndex));

        // One part makes skin 1 whole, so the same button now wears it and closes the page,
        // provided that the skin is listed.
        looks.AddPart(1, 1);
        Locker.ctrInfoItemShop.OnOpenSkinClick();
        Click(page, "BtnNext");
        page.BtnUse_OnClick();
        Assert.Equal((worn, isListed, false), (looks.CurrentIndex, looks.IsEnable(1), page.IsOpen));
        Assert.Equal(isListed ? "Golden M1911" : "M1911", Text("gunName"));

        // A saved index beyond the skins must open the page at 0.
        looks.CurrentIndex = 99;
        Locker.ctrInfoItemShop.OnOpenSkinClick();
        Assert.Equal(0, page.CurrentShopIndex);
        // Hiding the shop has to take the open skin page with it, or a page would be left in front
        // of the map.
        Locker.HideShop();
        Assert.Null(GuiManager.instance.Screens.FrontPage);
    }

    [Fact]
    public void Gloves_are_paged_round_and_only_owned_ones_are_worn()
    {
        ControlGloveSkin page = GuiManager.instance.Get<ControlGloveSkin>();
        // Neither glove 99 nor the name HandUnknown exists, and neither may break the popup or the
        // page.
        Game.userData.curHandSkin = 99;
        Game.UnlockGlove("HandUnknown");
        GuiManager.instance.Get<GuiHandSkinInfo>().Show(99);
        page.InitToShow();
        Click(page, "BtnPrev");
        page.BtnUse_OnClick();
        // Back from the start wraps round to the last glove. It is not owned, so using it changes
        // nothing and leaves the page open.
        Assert.Equal(("HandGilded", -1, true), (page.curHandSkinRecord!.picName, Game.GetHandGlove(), page.IsOpen));

        Game.UnlockGlove("HandGilded");
        Game.UnlockGlove("HandGilded");
        page.BtnUse_OnClick();
        // Unlocking twice leaves a single entry, 6, which also shows that the unknown name was
        // never added.
        Assert.Equal((6, 6, false), (Assert.Single(Game.userData.listHandSkin), Game.userData.curHandSkin, page.IsOpen));
        Assert.False(GuiManager.instance.Get<GuiHandSkinInfo>().IsOpen);
    }

    [Fact]
    public void The_chosen_glove_stays_on_the_hands_without_a_battle_pass()
    {
        Game.UnlockGlove("HandGilded");
        Game.EquipGlove("HandGilded");
        Assert.Equal(0, Game.userData.ActiveHandSkin); // The region screen asks, and so does each shot.
        HandAnimEvent hands = new SceneObject("Hands").Add<HandAnimEvent>();
        Assert.Equal((6, GloveStyle.Named("Glove_Gilded")), (Game.userData.curHandSkin, hands.Gloves));

        // Ownership is asked for when hands are made: with the list empty, new hands wear the work
        // gloves although nobody has reset curHandSkin.
        Game.userData.listHandSkin.Clear();
        Assert.Equal(GloveStyle.Work, new SceneObject("Hands").Add<HandAnimEvent>().Gloves);
    }

    /// <summary>
    /// Three days are 72 hours: 73 is still calm, 72 is already red, and an hour past the end the
    /// text changes as well while the red stays.
    /// </summary>
    [Theory]
    [InlineData(73, false, false)]
    [InlineData(72, true, false)]
    [InlineData(-1, true, true)]
    public void A_gloves_time_turns_red_in_its_last_three_days(int hours, bool isRed, bool hasEnded)
    {
        ServerConfigManager server = ServerConfigManager.instance;
        (server.isSpecEventValid, server.endSpecEvent) = (true, server.ServerNow.AddHours(hours));
        Game.EventStatics.IsRead = true;
        GuiHandSkinInfo popup = GuiManager.instance.Get<GuiHandSkinInfo>();
        popup.Show(1);
        Label time = popup.Object.Below("txtTime")!.Get<Label>()!;
        Assert.Equal((isRed, hasEnded), (time.Color == (Color)Palette.Danger, time.Text == "Ended"));
    }

    [Fact]
    public void A_glove_that_cannot_be_had_shows_no_button()
    {
        ControlGloveSkin page = GuiManager.instance.Get<ControlGloveSkin>();
        page.InitToShow();
        LookPager pager = page.Object.GetBelow<LookPager>()!;
        // A glove that is neither owned nor the default one gets the locked sign in place of both
        // buttons.
        pager.ShowButtons(isOwned: false, isWorn: false, isDefault: false);
        Assert.Equal(
            (false, false, true),
            (pager.Btn_Use.Object.Active, pager.Btn_Get.Object.Active, pager.Object.Below("Locked")!.Active)
        );
    }

    [Fact]
    public void A_battle_pass_gun_is_shown_for_each_region_without_changing_the_players()
    {
        const int Rime = 41;
        Game.UnlockGunByEvent(Rime);
        // Taken before the paging and compared with the shared configuration at the end, so a view
        // that wrote its preview into that row would be caught.
        int own = Game.GetOwnedGunConfigById(Rime)!.damage;
        ItemSkinDetail view = GuiManager.instance.Get<ItemSkinDetail>();
        view.SetData(Row(Rime), viewOnly: true);
        Label damage = view.Object.Below("Number")!.Get<Label>()!;
        string first = damage.Text;
        // Region 1 is the lowest, so going back from it changes neither the region nor the number.
        view.PrevRegionDmg();
        Assert.Equal((1, first), (view.CurRegion, damage.Text));
        view.NextRegionDmg();
        Assert.NotEqual(first, damage.Text);
        Assert.Equal(own, ConfigManager.instance.configUpgradeItem.GetConfigById(Rime)!.damage);
    }

    /// <summary>
    /// Up to three, stars are lit one by one: 2 gives two lit and one dark. Above that, one lit
    /// star stands before the count, as in X5.
    /// </summary>
    [Theory]
    [InlineData(0, "---")]
    [InlineData(2, "**-")]
    [InlineData(3, "***")]
    [InlineData(5, "*X5")]
    public void Levels_above_three_stars_are_counted(int level, string shown)
    {
        var stars = ControlWeaponStarLevel.Add(Locker.Object, "Stars", new Area(0f, 0f, 160f, 100f));
        // Skin 99 does not exist, so the picture has to fall back to the plain M1911.
        stars.SetWeapon(Pistol, level, skinindex: 99);
        // Turns the visible children into a string: a label gives its text, a lit star an asterisk
        // and a dark one a dash.
        IEnumerable<string> marks = stars
            .Object.Children.Where(child => child.Active && child.Name.Contains("Star", StringComparison.Ordinal))
            .Select(child => child.Get<Label>()?.Text ?? (child.Get<Sprite>()!.SpriteName == LockerSprites.StarOn ? "*" : "-"));
        Assert.Equal((shown, "M1911"), (string.Concat(marks), stars.Part<Sprite>("Image").SpriteName));
    }
}
