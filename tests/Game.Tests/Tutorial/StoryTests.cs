/*
 * Plays the tutorial stories through NewPlayer, who does only what the tutorial points at, and
 * checks saving, interruptions, input and what a story leaves behind. A test typically sets a
 * starting step in curStepStories through the prepare callback, calls Follow or Finish to reach a
 * certain point, disturbs the game there and lets the story go on. A step of -1 means that the
 * story is over. AssertFree then checks that no tutorial lock is left, and AssertTold adds what
 * the story should have given. Games that share a profile must run one after the other on the same
 * folder.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression.Login;
using SableFen.Game.Services;
using SableFen.Game.Settings;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.Tutorial.TutorialManager;
using static SableFen.Game.Tutorial.UnlockManager;

namespace SableFen.Game.Tests.Tutorial;

[Takes(20)]
public sealed class StoryTests : IDisposable
{
    /// <summary>
    /// xUnit makes an instance for each case, so no two cases share saved files.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    /// <summary>Steps of the first story.</summary>
    private const int LeavesShop = 25,
        LeavesRegion = 35;

    /// <summary>The farm story's step during the first supply run.</summary>
    private const int InTheRun = 222;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    /// <summary>
    /// The players are disposed inside the tests, before this runs, so the games have ended when
    /// their folder is deleted.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>Nobody can look at it in that half second, and a new player waits for his first battle, or for the rest of it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(14)]
    public void The_first_battle_loads_without_a_flash_of_the_map(int leftAt)
    {
        using var player = new NewPlayer(prepare: () => Game.userData.curStepStories[0] = leftAt);
        // Keeps the thinnest cover of any frame on the way to the battle, so a single frame below
        // 0.5 fails the test.
        float cover = 1f;
        player.Follow(
            () => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE,
            () => cover = Math.Min(cover, TransitionManager.instance!.Cover)
        );
        Assert.InRange(cover, 0.5f, 1f);
    }

    /// <summary>Whenever the saved step has changed, the files are copied as a kill would leave them. Each copy is then played to the end.</summary>
    [Theory]
    [InlineData(STORIES.FIRSTSTORY, 42)]
    [InlineData(STORIES.FARM_MISSION, 225)]
    [InlineData(STORIES.SPPECIAL_MISSION, 104)]
    [InlineData(STORIES.DAILY_MISSION, 306)]
    [InlineData(STORIES.SUPPLY_DEPOT, 2)]
    public void A_story_is_told_to_its_end_and_resumes_from_every_saved_step(STORIES story, int lastStep)
    {
        string home = Path.Combine(folder, "home");
        List<string> kills = [];
        HashSet<int> seen = [];
        using (NewPlayer player = Enter(story, home, () => NewPlayer.Reach(story)))
        {
            string saved = "";
            player.Follow(
                () => NewPlayer.StepOf(story) == -1,
                () =>
                {
                    // Runs on each frame, so that short steps are noted as well.
                    seen.Add(NewPlayer.StepOf(story));
                    // Compares the stored text and not the list in memory, because only what was
                    // stored would survive a kill.
                    if (Preferences.GetText("curStepStories") != saved)
                    {
                        saved = Preferences.GetText("curStepStories");
                        Preferences.SaveNow(); // Waits for the writing thread.
                        // The count is read before the new entry is added, so the folders are
                        // named kill0, kill1 and so on. The copying below then finds the new one
                        // at the end of the list.
                        kills.Add(Directory.CreateDirectory(Path.Combine(folder, $"kill{kills.Count}")).FullName);
                        Array.ForEach(Directory.GetFiles(home), file =>
                            File.Copy(file, Path.Combine(kills[^1], Path.GetFileName(file)))
                        );
                    }
                }
            );
            AssertTold(story);
            if (story == STORIES.FIRSTSTORY)
            {
                Assert.NotEmpty(Services.Attributed.Events("af_tutorial "));
                Assert.NotEmpty(Services.Attributed.Events("af_first_tutorial_completed"));
            }
        }

        // Reaching -1 is not enough, because a story can also end early, as it does when the money
        // is gone. Its last step must have been seen.
        Assert.Contains(lastStep, seen);
        // With fewer than two copies the loop below would hardly test resuming.
        Assert.True(kills.Count >= 2);
        // No prepare callback here: it would overwrite the steps that the copy is meant to resume
        // from.
        foreach (string kill in kills)
        {
            using NewPlayer player = Enter(story, kill);
            if (NewPlayer.StepOf(story) == InTheRun)
            {
                Game.regionManager.StartMission(4, RegionMissionType.Main); // Nothing sends him back to the run.
            }

            player.Finish(story);
            AssertTold(story);
        }
    }

    [Theory]
    [InlineData(STORIES.FIRSTSTORY)]
    [InlineData(STORIES.FARM_MISSION)]
    [InlineData(STORIES.SPPECIAL_MISSION)]
    [InlineData(STORIES.DAILY_MISSION)]
    [InlineData(STORIES.SUPPLY_DEPOT)]
    public void Enter_and_Space_press_what_the_hand_points_at(STORIES story)
    {
        using NewPlayer player = Enter(story, Path.Combine(folder, "home"), () => NewPlayer.Reach(story));
        // A node that ignores the keys shows up as a failure in Follow, which gives up after 600
        // seconds.
        player.UsesKeys = true;
        player.Finish(story);
        AssertTold(story);
    }

    [Fact]
    public void Stray_clicks_Escape_and_a_new_window_or_language_do_not_lead_the_first_story_astray()
    {
        using var player = new NewPlayer();
        HashSet<int> disturbed = [];
        player.BeforeActing = () =>
        {
            int step = NewPlayer.StepOf(STORIES.FIRSTSTORY);
            // Add returns false for a step that is already in the set. Each step is disturbed
            // once, at the first thing he does in it, and his later actions go through untouched.
            if (!disturbed.Add(step))
            {
                return;
            }

            ScriptedPointer pointer = ScriptedPointer.Take();
            Game.OnApplicationFocus(false);
            Run.Current.StepFor(0.1f);
            Run.Current.StepUntil(() => !Touches.IsUnread, 5f); // In a battle this opens the menu, and Escape closes it.
            // Even steps get a width of 1280 and odd ones 1024, so the window changes its shape
            // again and again as the story goes on.
            Display.Resize(step % 2 == 0 ? 1280 : 1024, 768);
            // At these two steps Escape is the answer the tutorial waits for. It would lead on and
            // break the assertion below.
            if (step is not (LeavesShop or LeavesRegion))
            {
                pointer.Tap(Key.Escape);
                pointer.Finish();
            }

            if (step > 14 && Gui.Existing<TutorialDarkNode>() is { IsOpen: true } overlay)
            {
                // Lays a grid of 4 by 6 cells over the window and clicks on each one outside the
                // hole in the overlay. A click in the hole would be the right one and end the
                // step.
                foreach (
                    Area beside in Display
                        .Whole.Rows(4, 0f)
                        .SelectMany(row => row.Columns(6, 0f))
                        .Where(cell => !overlay.Hole.Contains(cell.X, cell.Y))
                )
                {
                    pointer.Click(new Vector2(beside.X, beside.Y));
                }

                pointer.Finish();
            }

            // None of the disturbances may move the story, neither forward nor back.
            Assert.Equal(step, NewPlayer.StepOf(STORIES.FIRSTSTORY));
            // Building the screens anew replaces what the overlay points at, so the tutorial has
            // to find its target again before he can act.
            if (step is 17 or 24 or 26 or 28 or 39)
            {
                Gui.RebuildScreens();
            }
        };
        player.Finish(STORIES.FIRSTSTORY);
        // Shows that the disturbances went on up to the last step.
        Assert.Contains(42, disturbed);
        AssertTold(STORIES.FIRSTSTORY);
    }

    [Theory]
    [InlineData(LeavesShop)]
    [InlineData(LeavesRegion)]
    public void Who_is_told_to_go_back_can_press_Escape(int step)
    {
        // Starts at an earlier step, 16 for the shop and 26 for the region, and lets the player
        // walk from there into the screen that he is to leave.
        using var player = new NewPlayer(prepare: () => Game.userData.curStepStories[0] = step == LeavesShop ? 16 : 26);
        // The step alone is not enough: Escape counts as the answer only with the overlay open, so
        // both are waited for.
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, step) && Gui.Existing<TutorialDarkNode>() is { IsOpen: true });
        ScriptedPointer hand = ScriptedPointer.Take();
        hand.Tap(Key.Escape);
        hand.Finish();
        Run.Current.StepFor(1f);
        // One step further and still on the map: Escape closed the page and did not lead out of
        // the game.
        Assert.Equal(step + 1, NewPlayer.StepOf(STORIES.FIRSTSTORY));
        Assert.NotNull(StoryStage.Map);
    }

    /// <summary>While the view is on Lucy, during a talk, and over a pointer.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(7)]
    [InlineData(11)]
    public void The_first_battle_can_be_paused_at_any_step_but_not_left(int step)
    {
        using var player = new NewPlayer();
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, step));
        ScriptedPointer hand = ScriptedPointer.Take();
        hand.Tap(Key.Escape);
        hand.Finish();
        Run.Current.StepFor(0.5f);
        OptionController menu = Gui.Get<OptionController>();
        // A clock scale of 0 is what stops the battle behind the menu.
        Assert.Equal((true, GameState.GAME_STATE_IGM, 0f), (menu.IsOpen, Game.gameCurState, Clock.Scale));
        Assert.DoesNotContain(Gui.Screens.Open, screen => screen.Layer == ScreenLayer.Tutorial);

        // Leaving only brings up a message. After that is hidden, Escape closes the menu, and the
        // story must be able to go on from the same step.
        menu.OnExitClick();
        Assert.True(VMessageBox.instance.IsOpen);
        VMessageBox.instance.Hide();
        hand.Tap(Key.Escape);
        hand.Finish();
        player.Follow(() => NewPlayer.StepOf(STORIES.FIRSTSTORY) > step);
        Assert.False(menu.IsOpen);
    }

    [Fact]
    public void Zombies_wait_for_the_first_reload()
    {
        using var player = new NewPlayer();
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, 13));
        float health = Game.player!.curHP;
        Assert.NotEmpty(Game.zombilePool!.zombiesSpawned);
        Game.zombilePool.zombiesSpawned.ForEach(zombie => zombie.AttackDone()); // They were in the middle of a blow.
        // Long enough for the zombies beside him to strike, so unchanged health means that they
        // are held back.
        Run.Current.StepFor(15f);
        Assert.Equal((health, true), (Game.player.curHP, VTutorialManager.isSlowMotion));
        player.Follow(() => NewPlayer.StepOf(STORIES.FIRSTSTORY) > 13);
        // The flags are cleared shortly after the step has changed, not necessarily in the same
        // frame.
        Run.Current.StepFor(0.1f);
        Assert.False(VTutorialManager.isSlowMotion || TutorialManager.instance.isStopShooting);
    }

    [Fact]
    public void Who_reloads_after_his_first_shots_is_not_told_how()
    {
        using var player = new NewPlayer();
        player.Follow(() => NewPlayer.StepOf(STORIES.FIRSTSTORY) == 12);
        // From here on only the test handles the gun. Otherwise the automatic player could fire or
        // reload in between.
        Game.autoPlay.isAutoPlayBattle = false;
        GunController gun = Game.player!.gun;
        // A full clip cannot be reloaded and busy hands would not take the key, so this waits for
        // a first shot and for idle hands.
        Assert.True(Run.Current.StepUntil(() => gun.curBullet < gun.clipSize && gun.handStatus == TwoHandStatus.Idle, 10f));
        ScriptedPointer hand = ScriptedPointer.Take();
        hand.Tap(Key.R);
        hand.Finish();
        Assert.True(Run.Current.StepUntil(() => gun.curBullet == gun.clipSize, 10f));
        // The step goes from 12 to 14 and passes over 13, which would have taught him to reload.
        Assert.Equal((14, false), (NewPlayer.StepOf(STORIES.FIRSTSTORY), TutorialManager.instance.isStopShooting));
        Assert.DoesNotContain(Gui.Screens.Open, screen => screen.Layer == ScreenLayer.Tutorial);
        player.Follow(() => NewPlayer.StepOf(STORIES.FIRSTSTORY) > 15);
    }

    [Fact]
    public void A_win_before_the_reload_leaves_the_gun_ready()
    {
        using var player = new NewPlayer();
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, 13));
        Assert.True(TutorialManager.instance.isStopShooting);
        // Step 13 holds his fire until he reloads. A win takes away the chance to do so, and the
        // hold must still be lifted.
        Gameplay.instance.Win("");
        player.Follow(() => NewPlayer.StepOf(STORIES.FIRSTSTORY) > 13);
        Assert.False(TutorialManager.instance.isStopShooting);
    }

    /// <summary>
    /// A loss sends the story back to the start of its battle: from 13 to 1, and from 30 to 26.
    /// </summary>
    [Theory]
    [InlineData(13, 1)]
    [InlineData(30, 26)]
    public void A_lost_battle_is_fought_again(int lostAt, int checkpoint)
    {
        using var player = new NewPlayer(prepare: () => Game.userData.curStepStories[0] = checkpoint);
        // The battle is asked for as well as the step, because Lose acts on the running Gameplay.
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, lostAt) && StoryStage.Battle != null);
        Gameplay.instance.Lose(Gameplay.VictimDead);
        player.Follow(() => NewPlayer.StepOf(STORIES.FIRSTSTORY) == checkpoint);
        Assert.False(TutorialManager.instance.isStopShooting);
        // Going past the step after the lost one shows that the second attempt does not get stuck
        // where the first ended.
        player.Follow(() => NewPlayer.StepOf(STORIES.FIRSTSTORY) > lostAt + 1);
        Assert.Equal(PreviousBattleStatus.WIN, Game.previousBattleStatus);
    }

    [Theory]
    [InlineData(STORIES.FIRSTSTORY, 16)]
    [InlineData(STORIES.FIRSTSTORY, 33)]
    [InlineData(STORIES.FARM_MISSION, 203)]
    public void Without_money_a_story_ends_and_opens_what_it_would_have(STORIES story, int from)
    {
        using NewPlayer player = Enter(story, null, () =>
        {
            // Reach writes the whole list of steps, so the starting step has to be set after it.
            NewPlayer.Reach(story);
            Game.userData.curStepStories[(int)story] = from;
        });
        // Takes the money away on each frame, so that rewards earned on the way cannot pay for
        // anything either.
        player.Follow(() => NewPlayer.StepOf(story) == -1, () => Game.AddGameMoney(-Game.gameMoney, TradeFeature.Store));
        // AssertTold would ask for guns that he could not buy, so only the freedom is checked.
        AssertFree(story);
        Assert.All(Gui.controlShop.CardsOf(1), card => Assert.True(card.Object.Get<Button>()!.On));
    }

    [Fact]
    public void The_farm_story_waits_for_the_third_win_and_its_shotgun_can_be_paid()
    {
        using var player = new NewPlayer();
        player.Finish(STORIES.FIRSTSTORY);
        Run.Current.StepFor(5f);
        Gui.Screens.ClosePages();
        Gui.bigMap.QuickPlay();
        Run.Current.StepFor(3f);
        // The first story leaves him with mission 3 still to win. The farm story has begun to
        // count, but it must hold at 201 until that win.
        Assert.Equal(201, NewPlayer.StepOf(STORIES.FARM_MISSION));
        Game.regionManager.StartMission(3, RegionMissionType.Main);
        player.Finish(STORIES.FARM_MISSION);
        AssertTold(STORIES.FARM_MISSION);
        // The protection given during the story must not last beyond it.
        Assert.False(TutorialManager.instance.IsImmortal(isPlayer: true));
    }

    [Fact]
    public void Who_leaves_the_first_supply_run_is_free_and_is_told_the_rest_after_the_next_win()
    {
        using NewPlayer player = Enter(STORIES.FARM_MISSION, null, () => NewPlayer.Reach(STORIES.FARM_MISSION));
        player.Follow(() => NewPlayer.StepOf(STORIES.FARM_MISSION) == InTheRun && StoryStage.Battle != null);
        Run.Current.StepFor(5f);
        Gameplay.instance.Lose(Gameplay.VictimDead);
        player.GoesToRegion = true;
        player.Follow(() => StoryStage.Of<RegionMap>() != null);
        Run.Current.StepFor(5f);
        // The loss leaves the step where it was, and nothing on the screen may hold him to it. A
        // later win then takes the story on from here.
        Assert.Equal(InTheRun, NewPlayer.StepOf(STORIES.FARM_MISSION));
        Assert.False(TutorialManager.instance.isTutorialStepActive || Gui.Existing<TutorialDarkNode>() is { IsOpen: true });

        Game.regionManager.StartMission(4, RegionMissionType.Main);
        player.Finish(STORIES.FARM_MISSION);
        AssertTold(STORIES.FARM_MISSION);
    }

    /// <summary>He comes back on another day: the calendar has a gift, and every place's interstitial is due.</summary>
    [Theory]
    [InlineData(STORIES.FIRSTSTORY, "af_first_tutorial_completed")]
    [InlineData(STORIES.FARM_MISSION, "af_farm_tutorial_completed")]
    [InlineData(STORIES.SPPECIAL_MISSION, "af_specops_tutorial_completed")]
    public void Neither_gift_nor_ad_breaks_into_a_story_and_its_end_is_reported(STORIES story, string report)
    {
        using var server = new TestServer { OffersDailyGift = true };
        using var player = new NewPlayer(prepare: () => NewPlayer.Reach(story), server: server)
        {
            GoesToRegion = story != STORIES.FIRSTSTORY,
        };
        // The later stories begin with the gift marked as shown, so that it cannot cover the way
        // to them. The mark is taken off once the tutorial is on the screen, which makes the gift
        // due in the middle of the story.
        Gui.bigMap.showedDailyRewards = story != STORIES.FIRSTSTORY;
        player.Follow(() => Gui.Screens.Open.Any(screen => screen.Layer == ScreenLayer.Tutorial));
        Gui.bigMap.showedDailyRewards = false;
        HeldVideos ads = HeldVideos.Install();
        // With no delay and no interval, an ad is due at every place at once, so only the story
        // can be holding them back. In these strings double braces insert a value and single ones
        // belong to the JSON.
        IEnumerable<string> rules = Enum.GetNames<INTERSTITIAL_SEGMENT>()
            .Select(place =>
                $$"""{ "type": "{{place}}", "usertype": "all", "delay": 0, "interval": 0, "intervalMission": 0, "maxperday": 9 }"""
            );
        Game.adsController.LoadRemoteConfig($$"""{ "root": [{{string.Join(',', rules)}}] }""", "");

        // Checked on each frame, because a popup that opened and closed again would not be seen at
        // the end.
        player.Follow(
            () => NewPlayer.StepOf(story) == -1,
            () =>
                Assert.False(
                    ads.Shown.Count > 0 || Gui.Existing<DailyBonusGui>() is { IsOpen: true },
                    $"{ads.Shown.Count} ads, and {string.Join(", ", Gui.Screens.Open)} at step {NewPlayer.StepOf(story)}."
                )
        );

        // Exactly one completion may be reported, and the next check makes sure that it is this
        // story's own.
        Assert.Single(((LocalAttribution)Game.appsflyerManager.Service).Events, sent =>
            sent.Contains("_tutorial_completed", StringComparison.Ordinal)
        );
        Assert.Contains(((LocalAttribution)Game.appsflyerManager.Service).Events, sent =>
            sent.Contains(report, StringComparison.Ordinal)
        );
        // Ads are allowed again after the end. This also shows that the rules were loaded, without
        // which their absence would prove nothing.
        Assert.True(Game.adsController.CanShowInterstitialAds(INTERSTITIAL_SEGMENT.END_MISSION));
        if (story == STORIES.FARM_MISSION) // The first gift was due in its middle, and comes with the next return instead.
        {
            Run.Current.StepFor(3f);
            Gui.Screens.ClosePages();
            Gui.bigMap.ReturnFromBattle();
            Assert.True(Run.Current.StepUntil(() => Gui.Existing<DailyBonusGui>() is { IsOpen: true }, 5f), "The gift is lost.");
        }
    }

    [Fact]
    public void The_first_battle_shows_its_HUD_and_its_title_after_the_scene_with_Lucy()
    {
        using var player = new NewPlayer();
        bool wasSeen = false;
        // Remembers whether the HUD was visible on any frame before step 9. Frames under a full
        // cover do not count, since nobody can see them.
        player.Follow(
            () => NewPlayer.IsShown(STORIES.FIRSTSTORY, 11),
            () =>
                wasSeen |=
                    TransitionManager.instance!.Cover < 1f
                    && NewPlayer.StepOf(STORIES.FIRSTSTORY) < 9
                    && MainUIEvent.Instance is { IsVisible: true }
        );
        Run.Current.StepFor(0.6f);
        Assert.False(wasSeen);
        Assert.True(MainUIEvent.Instance!.IsVisible);
        Assert.Equal("Protect Lucy", Find.Named("Opening")?.Child("Goal")!.Get<Label>()!.Text);
    }

    [Fact]
    public void The_first_shot_is_not_asked_for_with_Lucy_in_the_sights()
    {
        using var player = new NewPlayer();
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, 11));
        Run.Current.StepFor(0.5f);

        SceneObject eye = Game.player!.mainCamera.Object;
        // Aims one unit above Lucy's position, so that the direction is to her body and not to the
        // ground she stands on.
        Vector3 toLucy = Vector3.Normalize(Gameplay.instance.victims!.Object.Position + Vector3.UnitY - eye.Position);
        // The dot product of two unit vectors is the cosine of the angle between them. Below 0.99
        // means that she is more than about 8 degrees away from the middle of the view.
        Assert.True(Vector3.Dot(eye.Forward, toLucy) < 0.99f);
    }

    [Fact]
    public void A_story_whose_gate_has_closed_again_holds_no_popups()
    {
        using var player = new NewPlayer(prepare: () => NewPlayer.Reach(STORIES.SPPECIAL_MISSION));
        player.Follow(() => NewPlayer.IsShown(STORIES.SPPECIAL_MISSION, 101));
        var mission = Game.regionManager.curRegion.Find(1, RegionMissionType.Special)!;
        // Kept so that the gate can be opened again below, after which the same story has to run
        // to its end.
        string damage = mission.DamageRequired;

        mission.DamageRequired = "900|999"; // As if he had taken a weaker gun.
        Gui.bigMap.QuickPlay();
        Run.Current.StepFor(3f);
        // With its gate closed the story must neither count as a popup nor stay active, or it
        // would hold back other popups without showing anything itself.
        Assert.False(TutorialManager.instance.IsShowPopup() || TutorialManager.instance.isTutorialStepActive);

        mission.DamageRequired = damage;
        player.Finish(STORIES.SPPECIAL_MISSION);
    }

    [Theory]
    [InlineData(17)]
    [InlineData(19)]
    public void A_question_that_comes_in_between_can_be_answered(int step)
    {
        using var player = new NewPlayer(prepare: () => Game.userData.curStepStories[0] = 16);
        // Waits for the step only, not for its node, so the question may come before the overlay
        // has opened.
        player.Follow(() => NewPlayer.StepOf(STORIES.FIRSTSTORY) == step);
        Game.AskToExitGame();
        Run.Current.StepFor(5f);
        // The overlay blocks what it does not point at, but an open question has to stay within
        // reach.
        Assert.True(Touches.CanReach(Find.Named("BtnNo")!));
        VMessageBox.instance.Hide();
        Run.Current.StepFor(0.2f);
        Assert.True(NewPlayer.IsShown(STORIES.FIRSTSTORY, step));
    }

    [Fact]
    public void A_developer_skips_from_the_first_talk_to_free_play_with_two_guns()
    {
        // Cheating is allowed before Play is pressed, so it already holds when the first talk
        // opens.
        using var player = new NewPlayer(prepare: () => Game.isUseCheat = true);
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, 6));
        Gui.goNpc.Object.Child("BtnSkip")!.Send("OnClick");
        // Any story but the first makes AssertFree expect the farm missions to be unlocked too, as
        // they are after a skip over everything.
        AssertFree(STORIES.DAILY_MISSION);
        Assert.True(INode.CheckHaveRiffleGun() && INode.CheckHaveShotGun() && Game.player!.mainCamera.FieldOfView > 40f);
    }

    [Fact]
    public void A_purchase_in_the_middle_of_a_step_ends_all_stories_and_is_saved()
    {
        // The block ends the first game before the second one opens the same folder.
        using (var player = new NewPlayer(folder))
        {
            player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, 7));
            // The narrow view of 11 degrees shows that the camera is still on Lucy, so the
            // purchase really comes in the middle of a step and has a view to restore.
            Assert.Equal(11f, Game.player!.mainCamera.FieldOfView, 0.01f);
            TutorialManager.instance.PurchaseForEndTutorial();
            Run.Current.StepFor(0.5f);
            Assert.True(Pointer.IsCaptured && Game.player.mainCamera.FieldOfView > 40f && !VTutorialManager.isSlowMotion);
        }

        using var again = new NewPlayer(folder);
        Assert.True(TutorialManager.instance.IsTutorialEnd());
    }

    [Fact]
    public void A_profile_from_before_the_stories_has_them_told_and_is_saved_on_closing()
    {
        // Prepares the old profile: a game that is not a first play, with a count only in
        // tutorialStep, saved and closed.
        using (new NewPlayer(folder, isFirstPlay: false))
        {
            Game.userData.tutorialStep = 1;
            Game.SaveGameLocal();
        }

        using (new NewPlayer(folder))
        {
            Run.Current.StepFor(3f);
            AssertFree(STORIES.DAILY_MISSION);
            Assert.True(Touches.CanReach(Find.Named("BtnQuickPlay")!));
            // Only a mark to look for. It is set without SaveGameLocal, so finding it in the next
            // game shows that quitting has saved it.
            Game.userData.countClickAR = 7;
            Game.DoPreApplicationQuit();
        }

        using var again = new NewPlayer(folder);
        Assert.Equal(7, Game.userData.countClickAR);
    }

    [Fact]
    public void A_new_player_sees_only_what_the_story_has_reached()
    {
        using var player = new NewPlayer(prepare: () => Game.userData.curStepStories[0] = 16);
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, 17));
        Assert.False(Game.regionManager.IsWorldOpsUnlock());
        // Compares the complete list in order, so any further door on the map fails the test.
        Assert.Equal(
            ["BtnSettings", "BtnQuit"],
            Find.All<Button>()
                .Select(door => door.Object)
                .Where(door => door.IsWithin(Find.Named("Doors")!))
                .Select(door => door.Name)
        );
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, 20));
        Assert.False(Gui.controlShop.TabOf(NewGunType.ShotGun).Active);
        player.Follow(() => NewPlayer.IsShown(STORIES.FIRSTSTORY, 28));
        // The chain yields the first of the three that exists, so it is null only if all of them
        // are missing.
        Assert.Null(Find.Named("IconFarm") ?? Find.Named("IconSpecial") ?? Find.Named("BtnNextRegion"));
    }

    /// <summary>
    /// The first story and the supply depot are followed from where they begin. For the others he
    /// opens the region screen by himself when there is nothing to follow on the map.
    /// </summary>
    private static NewPlayer Enter(STORIES story, string? home, Action? prepare = null)
    {
        return new NewPlayer(home, prepare) { GoesToRegion = story is not (STORIES.FIRSTSTORY or STORIES.SUPPLY_DEPOT) };
    }

    /// <summary>
    /// Expects a story that was played through and not cut short. The first one must leave the MP5
    /// in his hand, mission 3 as the next and exactly one upgrade among the gun's parts, and the
    /// farm story a shotgun. The others are only checked for freedom.
    /// </summary>
    private static void AssertTold(STORIES story)
    {
        AssertFree(story);
        if (story == STORIES.FIRSTSTORY)
        {
            Assert.Equal(
                (GUNID.MP5, 3, 1),
                (
                    INode.GunInHand,
                    RegionManager.GetCurProgress(1, RegionMissionType.Main),
                    Game.userData.guns[GUNID.MP5].part_levels.Sum()
                )
            );
        }
        else if (story == STORIES.FARM_MISSION)
        {
            Assert.True(INode.CheckHaveShotGun());
        }
    }

    /// <summary>
    /// Checks that the story has ended and that saving, the back key and popups work as usual
    /// again. The farm missions must still be locked after the first story and open after any
    /// other, so the story passed in also says how far the player should be.
    /// </summary>
    private static void AssertFree(STORIES story)
    {
        TutorialManager stories = TutorialManager.instance;
        Assert.True(
            stories.IsTutorialEndByStory(story)
                && stories.isTutorialCanSave
                && !stories.IsBreakBackKey()
                && !stories.IsShowPopup()
        );
        Assert.DoesNotContain(Gui.Screens.Open, screen => screen.Layer == ScreenLayer.Tutorial);
        Assert.True(UnlockManager.IsUnlocked(UNLOCKINDEX.BIGMAP_STORE));
        Assert.Equal(story != STORIES.FIRSTSTORY, UnlockManager.IsUnlocked(UNLOCKINDEX.RG_FARM_MISSION));
    }
}
