using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Art.Sound.Voices;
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
    private readonly NewPlayer player = new(isFirstPlay: false);
    private readonly ScriptedPointer pointer = ScriptedPointer.Take();
    private readonly SceneObject control;

    public StepTutorialTests()
    {
        Run.Current.StepFor(3f);
        control = GuiManager.instance.bigMap.Object.AddCard("Control", new Area(40f, 20f, 100f, 50f)).Object;
    }

    private static UserData Player => VSystem.instance.userData;

    public void Dispose() => player.Dispose();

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
        Assert.Null(node.tutorialNodeUI);
        foreach ((float wait, int step) in new[] { (2.5f, 1), (4.5f, 2) })
        {
            Run.Current.StepFor(wait);
            node.UpdateByTutorial();
            Assert.Equal(step == 1, node.tutorialNodeUI!.goImange != null);
            pointer.Click(new Vector2(-400f, -200f));
            pointer.Finish();
            Assert.Equal(step, Player.tutorialStep3);
        }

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
        foreach (int step in new[] { 26, 27 })
        {
            Player.tutorialStep = step;
            pointer.Click(control);
            pointer.Finish();
            Assert.Equal(step == 27, hint.goAssist != null);
        }

        Assert.Equal([25], VTutorialManager.stepNPCCanShow);
        Assert.True(Touches.CanReach(control) && !Touches.CanReach(Find.Named("BtnQuickPlay")!));
        control.Active = false;
        Assert.True(Touches.CanReach(Find.Named("BtnQuickPlay")!));
    }

    private T Show<T>(int id, TutorialConfig row)
        where T : TutorialNode, new()
    {
        T node = control.Add<T>(made => (made.idControl, made.myconfig) = (id, row));
        node.ShowMe();
        return node;
    }
}
