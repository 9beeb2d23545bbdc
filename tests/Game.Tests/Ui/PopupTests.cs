/*
 * Checks the queue of PopupController: in which order popups open, where, when, and what holds
 * them back. The constructor brings a game to the map with an empty queue, and each test then
 * pushes popups whose callbacks write to the list opened. Opened lets some frames pass and returns
 * all that has opened so far, so the expected texts grow within a test. A popup pushed as a
 * function holds its turn until Pop is called.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.DISPLAY_TYPE;

namespace SableFen.Game.Tests.Ui;

/// <summary>What opens by itself comes one at a time, where it belongs, and never into the middle of something.</summary>
public sealed class PopupTests : IDisposable
{
    private readonly Run run = new();
    private readonly List<string> opened = [];

    public PopupTests()
    {
        Scenes.Load((int)SceneID.Map);
        // The save check comes before the start menu's play button may be pressed; only then does
        // the game go on to the map.
        Assert.True(run.StepUntil(() => VSystem.instance?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 8f));
        VSystem.instance.SuperMenuPlay();
        Assert.True(
            run.StepUntil(
                () => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle,
                30f
            )
        );
        // Popups that the arrival itself brings must be gone and the controls free, or they would
        // mix with those a test pushes.
        Assert.True(
            run.StepUntil(() => PopupController.Instance.GetTotalPopup() == 0 && !GuiManager.instance.lockAllControl, 5f)
        );
        VMessageBox.instance.Hide();
        run.StepFor(0.5f);
    }

    private static PopupController Queue => PopupController.Instance;

    public void Dispose() => run.Dispose();

    [Fact]
    public void They_open_by_rank_one_after_the_other()
    {
        Push(POPUP_NAME.DAILYREWARD);
        Push(POPUP_NAME.UNKNOWN);
        Push(POPUP_NAME.ASKTOSYNCDATA);
        Push(POPUP_NAME.WATCHVIDEOADS, ANYWHERE);
        Push(POPUP_NAME.LEVELUP, ANYWHERE);
        Assert.Equal("WATCHVIDEOADS", Opened());
        Queue.Pop();
        run.StepFor(0.1f);
        // A tenth of a second after Pop the next one has not opened yet: there is a gap between
        // two popups, which the longer wait in Opened covers.
        Assert.Single(opened);
        Assert.Equal("WATCHVIDEOADS LEVELUP", Opened());
        Queue.Pop();
        Assert.Equal("WATCHVIDEOADS LEVELUP ASKTOSYNCDATA", Opened());
        Queue.Pop();
        Assert.Equal("WATCHVIDEOADS LEVELUP ASKTOSYNCDATA DAILYREWARD", Opened());
        Queue.Pop();
        Assert.Equal("WATCHVIDEOADS LEVELUP ASKTOSYNCDATA DAILYREWARD", Opened());
        // The one left over is UNKNOWN, which did not open although its turn was free.
        Assert.Equal(1, Queue.GetTotalPopup());
    }

    [Fact]
    public void Nothing_of_the_map_is_open_when_a_battle_begins()
    {
        GuiManager gui = GuiManager.instance;
        gui.DialogNotEnough.ShowMe(eTypeMoney.PayMoney, 999);
        // Both a dialog and a message box are open when the battle is entered, and another popup
        // is pushed while the loading holds. None of the three may be seen once the battle has
        // started.
        VMessageBox.instance.Show(VMessageType.OKBtnOnly, "", "", VMessageBox.instance.Hide);
        VSystem.instance.EnterRegionBattle(1101);
        Assert.True(run.StepUntil(() => LoadingManager.instance.IsHolding, 60f));
        Push(POPUP_NAME.LEVELUP, ANYWHERE);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(run.StepUntil(() => VSystem.instance.isGameStarted, 20f));
        Assert.Equal("", Opened());
        Assert.DoesNotContain(gui.Screens.Open, screen => screen.Layer is > ScreenLayer.Base and < ScreenLayer.Tutorial);
    }

    [Fact]
    public void Each_waits_for_its_place_and_until_the_player_is_free()
    {
        Push(POPUP_NAME.LEVELUP, REGIONMAP);
        Assert.Equal("", Opened());
        // Now the place is right, but the message box keeps the player busy, so the popup has to
        // go on waiting until the box is hidden.
        VSystem.instance.subMapState = SubMapState.MAP_STATE_REGION;
        VMessageBox.instance.Show(VMessageType.Information, "", "");
        Assert.Equal("", Opened());
        VMessageBox.instance.Hide();
        Assert.Equal("LEVELUP", Opened());
    }

    /// <summary>One that asks for another of higher rank must not open again in its stead.</summary>
    [Fact]
    public void One_that_calls_for_another_is_done_itself()
    {
        Queue.Push(
            _ =>
            {
                opened.Add("first");
                // Pushed while the first is still open. The first Pop must remove the one that is
                // open, not the newcomer of higher rank, or "first" would be written twice.
                Push(POPUP_NAME.ASKTOSYNCDATA);
            },
            POPUP_NAME.DAILYREWARD,
            POPUP_TYPE.FUNCTION,
            WORLDMAP
        );
        Assert.Equal("first", Opened());
        Queue.Pop();
        Assert.Equal("first ASKTOSYNCDATA", Opened());
        Queue.Pop();
        Assert.Equal("first ASKTOSYNCDATA", Opened());
    }

    [Fact]
    public void A_higher_rank_overtakes_one_that_still_waits()
    {
        Push(POPUP_NAME.DAILYREWARD, delay: 1f);
        run.StepFor(0.5f);
        Push(POPUP_NAME.ASKTOSYNCDATA);
        // At 1.5 seconds the delay of DAILYREWARD has run out too, but ASKTOSYNCDATA has opened
        // meanwhile and is not popped, so the other stays unseen.
        run.StepFor(1f);
        Assert.Equal("ASKTOSYNCDATA", Opened());
    }

    /// <summary>A popup that is no offer passes those that wait.</summary>
    [Fact]
    public void Offers_spare_the_beginner_and_come_once_after_a_battle()
    {
        // A reference into the player's data, so that each battles++ below counts as a battle
        // fought.
        ref int battles = ref VSystem.instance.userData.playBatleTime;
        battles = PopupController.BattlesWithoutOffers;
        // This offer opens a real screen and writes nothing to opened. It uses up the one offer
        // after the first counted battle, so SALEOFFBOOST has to wait for the second, even though
        // the box has been closed.
        Queue.Push(_ => GuiManager.instance.sellingAPBox.Open(), POPUP_NAME.RECOMMENDGUN, POPUP_TYPE.CONTROLLER, WORLDMAP);
        Push(POPUP_NAME.SALEOFFBOOST);
        Push(POPUP_NAME.SALEOFFGUN);
        Push(POPUP_NAME.REMINDFB);
        Assert.Equal("REMINDFB", Opened());
        Queue.Pop();
        battles++;
        run.StepFor(0.4f);
        GuiManager.instance.sellingAPBox.Close();
        Assert.Equal("REMINDFB", Opened());
        battles++;
        Assert.Equal("REMINDFB SALEOFFBOOST", Opened());
    }

    [Fact]
    public void What_belongs_over_one_screen_waits_for_it_and_lets_the_others_pass()
    {
        GuiQuestEvent place = GuiManager.instance.guiQuest;
        // Tied to the quest screen's type by over. While that screen is closed, MESSAGEBOX passes
        // it, and even an empty turn after Pop does not open it.
        Queue.Push(_ => opened.Add("offer"), POPUP_NAME.LEVELUP, POPUP_TYPE.FUNCTION, ANYWHERE, over: place.GetType());
        Push(POPUP_NAME.MESSAGEBOX, ANYWHERE);
        Assert.Equal("MESSAGEBOX", Opened());
        Queue.Pop();
        Assert.Equal("MESSAGEBOX", Opened());
        place.Show(QuestSubTab.Main);
        Assert.Equal("MESSAGEBOX offer", Opened());
    }

    /// <summary>However few battles he has fought, and whatever has interrupted him since the last.</summary>
    [Fact]
    public void Who_has_bought_a_pack_hears_at_once_what_was_in_it()
    {
        VSystem.instance.userData.playBatleTime = 1;
        // Both this and the low battle count would hold back an offer; the message about the pack
        // must ignore them.
        Queue.CountInterruption();
        Queue.Push(_ => opened.Add("yours"), POPUP_NAME.PROMOTIONPACK, POPUP_TYPE.MESSAGEBOX, ANYWHERE);
        Assert.Equal("yours", Opened());
    }

    [Theory]
    [InlineData(POPUP_NAME.EVENTBANNER1, "EVENTBANNER2 EVENTBANNER2 BANNEROTHER DAILYPACK")]
    [InlineData(POPUP_NAME.EVENTBANNER2, "EVENTBANNER2 BANNEROTHER DAILYPACK")]
    [InlineData(POPUP_NAME.LEVELUP, "DAILYPACK")]
    public void A_later_pool_makes_up_for_an_empty_one(POPUP_NAME first, string chosen)
    {
        // Popup only builds an object and does not queue it. The first one serves to name the pool
        // where the search starts. From EVENTBANNER1, whose pool gets nothing here, the next pool
        // gives two instead of one; from EVENTBANNER2 each pool gives one, although three lie
        // ready.
        static PopupObject Popup(POPUP_NAME name) => new(_ => { }, name, POPUP_TYPE.FUNCTION, WORLDMAP, [], 0f);
        Queue.sortDict[PopupObject.POOL.BANNER_EVENT_2].AddRange(Enumerable.Repeat(Popup(POPUP_NAME.EVENTBANNER2), 3));
        Queue.sortDict[PopupObject.POOL.BANNER_OTHER].AddRange(Enumerable.Repeat(Popup(POPUP_NAME.BANNEROTHER), 3));
        Queue.sortDict[PopupObject.POOL.OTHER].Add(Popup(POPUP_NAME.DAILYPACK));
        Assert.Equal(chosen, string.Join(' ', Queue.GetPopups(Popup(first).GetPoolType()).Select(popup => popup.PopupName)));

        Queue.PopupList.Add(Popup(first));
        Queue.TryReplace();
        // The replacement is expected at index 1 and must be the first of those chosen, for
        // example EVENTBANNER2 for EVENTBANNER1.
        Assert.Equal(chosen.Split(' ')[0], $"{Queue.PopupList[1].PopupName}");
    }

    private string Opened()
    {
        run.StepFor(0.4f);
        return string.Join(' ', opened);
    }

    private void Push(POPUP_NAME name, DISPLAY_TYPE where = WORLDMAP, float delay = 0f) =>
        Queue.Push(_ => opened.Add($"{name}"), name, POPUP_TYPE.FUNCTION, where, delay: delay);
}
