/*
 * Tests the tutorial that counts its steps in tutorialStep, tutorialStep2 and tutorialStep3 of the
 * user data, together with its hints and the launcher of the first battle. The constructor starts
 * a game that is not a first play and puts one card on the big map as the control to be explained.
 * Show attaches a node to that card with a row of settings and opens it. The tests then send
 * pointer input and call UpdateByTutorial themselves where a node needs it. The flags they check
 * are static in VTutorialManager.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Tutorial;

/// <summary>The older tutorial's nodes and hints, driven as their driver would.</summary>
public sealed class StepTutorialTests : IDisposable
{
    /// <summary>
    /// Field initializers run in the order of declaration, so the game is already running when the
    /// pointer is taken.
    /// </summary>
    private readonly NewPlayer player = new(isFirstPlay: false);
    private readonly ScriptedPointer pointer = ScriptedPointer.Take();
    private readonly SceneObject control;

    public StepTutorialTests()
    {
        Run.Current.StepFor(3f);
        control = GuiManager.instance.bigMap.Object.AddCard("Control", new Area(40f, 20f, 100f, 50f)).Object;
    }

    private static UserData Player => VSystem.instance.userData;

    /// <summary>
    /// xUnit builds a new instance for each case, so each case starts a game of its own and has to
    /// end it here.
    /// </summary>
    public void Dispose() => player.Dispose();

    /// <summary>
    /// Control 1 is the aiming one: a drag takes it from step 3 to 4 and a click leaves it at 3.
    /// Control 2 does the reverse.
    /// </summary>
    [Theory]
    [InlineData(2, 3, false, 4)]
    [InlineData(2, 3, true, 3)]
    [InlineData(1, 3, false, 3)]
    [InlineData(1, 3, true, 4)]
    [InlineData(2, 8, false, 11)] // The first phase's last step ends the tutorial.
    public void Clicks_end_a_step_but_on_the_aiming_control_where_drags_do(int id, int step, bool drags, int after)
    {
        Player.tutorialStep = step;
        TutorialNode node = Show<TutorialNode>(
            id,
            new TutorialConfig
            {
                step = (byte)step,
                useCount = 2,
                isPause = 1,
            }
        );
        // Showing a row with isPause set starts the slow motion, which must last until the step
        // ends.
        Assert.True(VTutorialManager.isTutorialPlay && VTutorialManager.isSlowMotion);
        if (drags)
        {
            pointer.Drag(new Vector2(40f, 20f), new Vector2(200f, 20f));
        }
        else
        {
            pointer.Click(control);
        }

        pointer.Finish();
        node.UpdateByTutorial();
        // Slow motion goes on only if the step did not end, and the tutorial only if it has not
        // reached 11. The row that goes from 8 to 11 therefore expects both flags to be off.
        Assert.Equal(
            (after, after == step, after != 11),
            (Player.tutorialStep, VTutorialManager.isSlowMotion, VTutorialManager.isTutorialPlay)
        );
    }

    [Fact]
    public void A_delayed_step_offers_to_go_on_three_seconds_after_it_shows()
    {
        TutorialNode node = Show<TutorialNodeSniper>(
            5,
            new TutorialConfig
            {
                delay = 2,
                isShowNext = 1,
                image = TutorialSprites.Finger,
            }
        );
        // The row has a delay of 2 seconds, so nothing is on screen right after ShowMe.
        Assert.Null(node.tutorialNodeUI);
        // The waits add up. After 2.5 seconds the step has shown for half a second, the finger is
        // there and the click does nothing. After 7 it has shown for five, more than the three it
        // needs, so the finger is gone and the click leads on to step 2.
        foreach ((float wait, int step) in new[] { (2.5f, 1), (4.5f, 2) })
        {
            Run.Current.StepFor(wait);
            node.UpdateByTutorial();
            Assert.Equal(step == 1, node.tutorialNodeUI!.goImange != null);
            pointer.Click(new Vector2(-400f, -200f));
            pointer.Finish();
            Assert.Equal(step, Player.tutorialStep3);
        }

        // The last click ends the step but not the lock on the controls, which stays until the
        // whole tutorial is completed.
        Assert.True(GuiManager.instance.lockAllControl);
        VTutorialManager.CompleteTutorialSniper();
        Assert.False(GuiManager.instance.lockAllControl || VTutorialManager.isTutorialPlay3);
    }

    [Fact]
    public void A_hint_shows_at_its_step_once_a_click_has_allowed_it()
    {
        TutorialAssist hint = control.Add<TutorialAssist>(made => made.tutoStepShow = 27);
        control.Add<TutorialAssistCanShow>(made => made.id = 27);
        control.Add<TutorialStepCanShow>(made => made.idControlNPCNext = 25);
        // The hint belongs to step 27, so the same click must bring up nothing at step 26.
        foreach (int step in new[] { 26, 27 })
        {
            Player.tutorialStep = step;
            pointer.Click(control);
            pointer.Finish();
            Assert.Equal(step == 27, hint.goAssist != null);
        }

        // Two clicks were made, yet 25 is listed just once.
        Assert.Equal([25], VTutorialManager.stepNPCCanShow);
        // While the hint shows, only its own control can be reached. Hiding that control must
        // release the others, or the map would stay blocked.
        Assert.True(Touches.CanReach(control) && !Touches.CanReach(Find.Named("BtnQuickPlay")!));
        control.Active = false;
        Assert.True(Touches.CanReach(Find.Named("BtnQuickPlay")!));
    }

    [Fact]
    public void A_step_on_inviting_friends_ends_only_while_that_tutorial_is_active()
    {
        TutorialNode node = Show<TutorialNode2>(2, new TutorialConfig { step = 1, useCount = 1 });
        // The tutorials count their steps separately, so this one must not move while the second
        // goes on.
        int firstGame = Player.tutorialStep;
        pointer.Click(control);
        pointer.Finish();
        // The click comes before the loop and is not used up by the update while the tutorial is
        // inactive. The next update, with the flag set, ends the step without another click.
        foreach ((bool isActive, int step) in new[] { (false, 1), (true, 2) })
        {
            VTutorialManager.isActiveTutorial2 = isActive;
            node.UpdateByTutorial();
            Assert.Equal((step, firstGame, true), (Player.tutorialStep2, Player.tutorialStep, VTutorialManager.isTutorialPlay2));
        }

        VTutorialManager.CompleteTutorial2();
        Assert.False(
            GuiManager.instance.lockAllControl || VTutorialManager.isTutorialPlay2 || VTutorialManager.isActiveTutorial2
        );
    }

    [Fact]
    public void The_first_games_end_gives_every_reel_one_free_spin()
    {
        (Player.numOfFreeSpin, Player.remainFreeSpinTime) = ([0, 2, 0], [60f, 0f, 900f]);

        VTutorialManager.CompleteTutorial();

        // The count is set and not added to: the reel that had 2 spins ends with 1 like the
        // others, and the waiting times are cleared.
        Assert.Equal([1, 1, 1], Player.numOfFreeSpin);
        Assert.Equal([0f, 0f, 0f], Player.remainFreeSpinTime);
    }

    /// <summary>
    /// Only step 1, rank 1 and the map together start the battle. Another scene leaves the step at
    /// 1 for a later arrival, while a player of rank 2 has the tutorial ended by a jump to 11.
    /// </summary>
    [Theory]
    [InlineData(1, 1, SceneID.Map, true, 1)]
    [InlineData(1, 1, SceneID.Bridge, false, 1)]
    [InlineData(2, 1, SceneID.Map, false, 2)]
    [InlineData(1, 2, SceneID.Map, false, 11)]
    public void Only_a_beginner_who_comes_to_the_map_is_sent_into_the_first_battle(
        int step,
        int rank,
        SceneID loaded,
        bool isSent,
        int stepAfter
    )
    {
        VSystem game = VSystem.instance;
        Player.tutorialStep = step;
        VCutsceneManager launcher = new SceneObject("Launcher").Add<VCutsceneManager>();
        // Gives the new launcher a frame to start before the end of loading is announced.
        Run.Current.Step();
        (game.isShowFirstPlay, game.level, game.curSceneID) = (true, rank, loaded);

        LoadingManager.instance.End();

        // The launcher removes itself when it has sent the player off, and stays otherwise.
        Assert.Equal(
            (isSent, isSent, stepAfter),
            (game.gameNextState == GameState.GAME_STATE_LOADING_SENCE, !launcher.Exists(), Player.tutorialStep)
        );
    }

    /// <summary>
    /// Sets the id and the row while the node is being added, so that both are there before ShowMe
    /// uses them.
    /// </summary>
    private T Show<T>(int id, TutorialConfig row)
        where T : TutorialNode, new()
    {
        T node = control.Add<T>(made => (made.idControl, made.myconfig) = (id, row));
        node.ShowMe();
        return node;
    }
}
