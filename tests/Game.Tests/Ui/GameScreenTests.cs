/*
 * Checks the behaviour that screens share: how they hold back queued popups, cover one another,
 * restore the map state and answer Escape and quick clicks. Further tests cover the rating box,
 * the energy box and the choice of loading tips. The tests call the game's managers directly to
 * set a scene, step the run so that queues and screens can react, and then read the state or the
 * texts shown.
 */
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Ui;

/// <summary>What the base of all screens does for them.</summary>
public sealed class GameScreenTests : MapFixture
{
    /// <summary>
    /// Each entry begins and ends one obstacle. HoldsAll tells whether it stops popups meant for
    /// anywhere as well, or just those meant for the region map.
    /// </summary>
    private static readonly Dictionary<string, (Action Begin, Action End, bool HoldsAll)> holds = new()
    {
        ["not enough"] = (
            () => Gui.DialogNotEnough.ShowMe(eTypeMoney.PayMoney, 999),
            () => Gui.DialogNotEnough.BtnCancel(),
            true
        ),
        ["warning"] = (() => Gui.Get<BattleRequireWarning>().Show(), () => Gui.Get<BattleRequireWarning>().Hide(), false),
        ["rank up"] = (() => Gui.unlockItemUI.ShowMe(), () => Gui.unlockItemUI.OnCloseClick(), true),
        ["highlight"] = (
            () => Gui.highlightNode.Show(Find.Named("BtnStart")!, new(100f, 100f, 0f), 0, ""),
            () => Gui.highlightNode.Hide(),
            true
        ),
        ["tutorial"] = (
            () => TutorialManager.instance.isTutorialActive = true,
            () => TutorialManager.instance.isTutorialActive = false,
            true
        ),
        ["click"] = (() => ControlMap2D.countFrameClick = int.MaxValue, () => ControlMap2D.countFrameClick = 0, true),
        ["data"] = (() => Gui.bigMap.waitForPopupLoadData = true, () => Gui.bigMap.waitForPopupLoadData = false, true),
        ["rating"] = (() => Gui.bigMap.isOpenningRateAppDialog = true, () => Gui.bigMap.isOpenningRateAppDialog = false, true),
    };

    /// <summary>
    /// Only the keys go to the theory, which looks the actions up again: strings give the cases
    /// readable names, delegates do not.
    /// </summary>
    public static TheoryData<string> Holds => [.. holds.Keys];

    private static PopupController Queue => PopupController.Instance;

    [Theory]
    [MemberData(nameof(Holds))]
    public void Popups_wait_for(string what)
    {
        // The first popup is meant for the region map, so the region must be open, or it would
        // wait for that reason instead.
        Gui.bigMap.EnterRegion();
        holds[what].Begin();
        // The popup takes itself off the queue as soon as it is run, so the queue's total counts
        // those still held back.
        Queue.Push(_ => Queue.Pop(), POPUP_NAME.DAILYPACK, POPUP_TYPE.FUNCTION, DISPLAY_TYPE.REGIONMAP);
        Run.StepFor(0.5f);
        Queue.Push(_ => Queue.Pop(), POPUP_NAME.UPLOADFAIL, POPUP_TYPE.FUNCTION, DISPLAY_TYPE.ANYWHERE);
        Run.StepFor(0.5f);
        // With a full hold both popups wait. The warning lets the one for anywhere through and
        // keeps the one for the region, which leaves 1.
        Assert.Equal(holds[what].HoldsAll ? 2 : 1, Queue.GetTotalPopup());
        holds[what].End();
        Run.StepFor(0.5f);
        // Once the obstacle has ended, the popups must run without another push.
        Assert.Equal(0, Queue.GetTotalPopup());
    }

    [Fact]
    public void The_screen_that_a_popup_opened_ends_its_turn_and_no_other_does()
    {
        Game.DecreaseAP(3);
        // A popup of the controller type keeps its turn while the screen it opened is up, so its
        // action does not call Pop as those above do.
        Queue.Push(_ => Gui.sellingAPBox.Show(), POPUP_NAME.DAILYPACK, POPUP_TYPE.CONTROLLER, DISPLAY_TYPE.WORLDMAP);
        Run.StepFor(1f); // Then it hears the keys.
        // A second screen, not opened by the popup, lies on top. The first Escape closes it and
        // must leave the turn alone; the second closes the energy box and ends the turn.
        Gui.DialogNotEnough.ShowMe(eTypeMoney.PayMoney, 999);
        Press(Key.Escape);
        Run.StepFor(0.5f);
        Assert.NotNull(Queue.CurPopup);
        Press(Key.Escape);
        Run.StepFor(0.5f);
        Assert.Null(Queue.CurPopup);
    }

    [Fact]
    public void Escape_sounds_like_the_button_that_it_replaces()
    {
        Gui.DialogNotEnough.ShowMe(eTypeMoney.PayMoney, 999);
        // A played sound shows up as a child of the sound manager. Checking that there is none yet
        // proves that the one found below came from Escape and not from showing the dialog.
        Assert.DoesNotContain(SoundManager.instance.Object.Children, sound => sound.Name == "Sound/Interface/Click");
        Press(Key.Escape);
        Assert.Contains(SoundManager.instance.Object.Children, sound => sound.Name == "Sound/Interface/Click");
    }

    [Fact]
    public void A_page_covers_another_and_the_map_state_survives_any_order_of_closing()
    {
        RegionMap region = Gui.Get<RegionMap>();
        Gui.controlShop.ShowShop();
        Gui.bigMap.EnterRegion();
        // The shop is switched off but not closed: hiding the region brings it back, along with
        // its map state.
        Assert.Equal((false, SubMapState.MAP_STATE_REGION), (Gui.controlShop.Object.Active, Game.subMapState));
        region.Hide();
        Assert.Equal((true, SubMapState.MAP_STATE_SHOP), (Gui.controlShop.Object.Active, Game.subMapState));

        Gui.bigMap.EnterRegion();
        // Closes the covered shop together with the region. The shop must not come back as it did
        // after Hide.
        Gui.HideAll();
        Assert.Equal((null, false, SubMapState.MAP_STATE_NONE), (Gui.curDialogShow, region.Object.Active, Game.subMapState));
    }

    [Fact]
    public void The_map_that_a_change_of_language_destroyed_listens_no_more()
    {
        Game.ChangeLang(Country_Use_Lang.DE);
        // Exactly the experience that levels 1 to 3 cost. Counted once, it gives level 4 with
        // nothing left over; any other pair means that the gain was handled wrongly.
        Game.XP += Enumerable.Range(1, 3).Sum(level => ConfigManager.instance.configLevelUp.GetConfigByLevel(level)!.exp);
        Assert.Equal((4, 0), (Game.level, Game.XP));
    }

    [Fact]
    public void A_double_click_does_not_reach_the_button_that_its_first_half_brings_up()
    {
        // Enough money that the price cannot be what stops the second click.
        Game.gameMoney = 100_000;
        Gui.controlShop.ShowShop();
        Click("D_ButtonUpgrade");
        // Clicks the same spot again without a pause, as the second half of a double click would.
        ScriptedPointer.Take().Click(Pointer.Position);
        ScriptedPointer.Take().Finish();
        // The new button already lies under the pointer, yet no message box has opened, so the
        // second click had no effect on it.
        Assert.Equal(("upgradeCashBtn", false), (Touches.At(Pointer.Position)!.Name, VMessageBox.instance.IsOpen));

        // A separate click on the same button must work, which shows that it is blocked for a
        // short time only.
        Click("upgradeCashBtn");
        Assert.Contains("Ammo · Level 1", Texts());
    }

    [Fact]
    public void The_rating_box_takes_no_yes_before_a_star()
    {
        int rated = 0;
        // The added 10 tells a yes without stars, which would give 10, from a yes that was never
        // accepted, which leaves 0.
        VMessageBox.instance.Show(VMessageType.CustomRateApp, "", "", () => rated = 10 + VMessageBox.instance.CountHilightStar());
        Click("BtnYes");
        Assert.Equal(0, rated);
        // Stars are numbered from zero, so Star2 lights three of them and the result is 10 + 3 =
        // 13.
        Click("Star2");
        Click("BtnYes");
        Assert.Equal(13, rated);
    }

    [Theory]
    [InlineData(1, "More energy in")]
    [InlineData(18, "Get some rest")]
    public void Only_the_spent_are_told_to_rest(int spent, string told)
    {
        // The two cases lie on either side of the limit: after 1 point the box tells when more
        // energy comes, after 18 it advises rest.
        Game.DecreaseAP(spent);
        Gui.sellingAPBox.Show();
        Assert.StartsWith(told, Find.Named("Waiting")!.Get<Label>()!.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void Every_loading_tip_has_a_text_of_its_own()
    {
        string[] tips = [.. ConfigManager.instance.configLoadingTip.records.Select(row => LoadingTips.Of(row.ID))];
        // Distinct keeps the order of first appearance, so the two lists are equal only if no text
        // occurs twice.
        Assert.Equal(tips, tips.Distinct());
    }

    /// <summary>Once all have been seen. Tips about guns that the player does not carry leave no gap for the first to fill.</summary>
    [Fact]
    public void No_loading_tip_comes_far_more_often_than_others()
    {
        ConfigLoadingTip tips = ConfigManager.instance.configLoadingTip;
        int[] shown = [.. Enumerable.Range(0, 1000).Select(_ => (int)tips.GetRecord().ID)];
        // Of 1000 draws, the most frequent tip may take between 50 and 150, that is 5 to 15
        // percent.
        Assert.InRange(shown.CountBy(tip => tip).Max(tip => tip.Value), 50, 150);
    }

    [Theory]
    [InlineData(MissionType.RegionMission, false)]
    [InlineData(MissionType.Endless, true)]
    public void Tips_speak_of_boosts_only_where_these_work_and_never_of_quests_that_nobody_can_open(
        MissionType battle,
        bool takesBoosts
    )
    {
        Game.missiontype = battle;
        // Tips are drawn, not listed, so 60 draws are taken to give a boost tip ample chance to
        // appear in the endless mission. In the region mission a single one fails the test.
        string[] tips = [.. Enumerable.Range(0, 60).Select(_ => LoadingTips.Next())];
        Assert.Equal(takesBoosts, tips.Any(tip => tip.Contains("boost", StringComparison.OrdinalIgnoreCase)));
        // Looks for the letters anywhere, so a tip with a word such as "request" would fail too.
        Assert.DoesNotContain(tips, tip => tip.Contains("quest", StringComparison.OrdinalIgnoreCase));
        // The player has neither the level nor the armour yet, so no tip may mention them.
        Assert.DoesNotContain(tips, tip =>
            tip.Contains("armour", StringComparison.OrdinalIgnoreCase) || tip.Contains("skins", StringComparison.Ordinal)
        );

        // With the level reached and a piece of armour owned, the same draw must now bring up
        // armour. This shows that the tips were held back before and not simply missing.
        Game.level = VDefine.MIN_LEVEL_UNLOCK_AR_MISSION;
        Game.userData.armor[1] = new InfoArmor { level = 1 };
        Assert.Contains(Enumerable.Range(0, 60).Select(_ => LoadingTips.Next()), tip =>
            tip.Contains("armour", StringComparison.OrdinalIgnoreCase)
        );
    }
}
