/*
 * Tests tutorial nodes, and the panels that explain them, without playing a campaign. The node
 * tests write a small Nodes table, set the SUPPLY_DEPOT step to 0, attach nodes to a host object
 * and then let TutorialManager create the story. The others open Lucy's panel or the dark overlay
 * directly and check the size and place of text and tip. Each test begins with ScreenCase.Arrive,
 * because the panels and managers are reached through singletons of the running game.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Config;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tests.Tutorial;

/// <summary>The kinds of node that no story uses today, in a story of their own.</summary>
public sealed class NodeTests : GameTables
{
    [Fact]
    public void Each_node_ends_its_step_when_its_own_condition_is_met()
    {
        ScreenCase.Arrive(isBeforeMap: false);
        string[] ids = ["DRAG", "SHOW", "ENTER", "SCENE", "LAST"];
        // Row i has the number i + 1 and leads to i + 2, so DRAG is 1 and leads to 2. LAST has a
        // row but gets no node, which lets the story come to rest at 5 where the test can read it.
        Write("Nodes", ["header", .. ids.Select((id, i) => $"{i + 1}\t{i + 2}\t{id}\t-1\t0\t\t\t1\t0\t")]);
        SetCurStepStories(STORIES.SUPPLY_DEPOT, 0);
        var host = new SceneObject("Nodes") { SurvivesScenes = true };
        var shown = new SceneObject("Shown") { Active = false };
        T Add<T>(string id)
            where T : INode, new() => host.Add<T>(node => (node.storyId, node.controlId) = (STORIES.SUPPLY_DEPOT, id));
        INodeUIInteractive drag = Add<INodeUIInteractive>("DRAG");
        (drag.interactive, drag.valueDrag) = (INodeUIInteractive.INTERACTIVE.ONDRAG, new Vector2(50f, 0f));
        Add<INodeShowHideObj>("SHOW").lsObjShow = [shown];
        INodeWaitEnterGame enter = Add<INodeWaitEnterGame>("ENTER");
        Add<INodeEnterScene>("SCENE").sceneID = SceneID.Bridge;
        TutorialManager.instance.Create(STORIES.SUPPLY_DEPOT, ["Nodes"]);

        // The trigger of a later node and a plain click must both leave the drag step at 1.
        Assert.Equal(1, StepAfter(enter.IsEnterGameTrigger));
        Assert.Equal(1, StepAfter(drag.OnClick));
        // The drag has to cover 50 along X: 49 falls short, and the 90 along Y does not make up
        // for it.
        Assert.Equal(1, StepAfter(() => drag.OnDrag(new Vector2(49f, 90f))));
        // The full drag ends step 1, and SHOW ends step 2 by itself as soon as it has shown its
        // object, so one action leads straight to 3.
        Assert.Equal((3, true), (StepAfter(() => drag.OnDrag(new Vector2(50f, 0f))), shown.Active));
        Assert.Equal(4, StepAfter(enter.IsEnterGameTrigger));

        // The end of another scene's loading must not use up the wait.
        foreach ((SceneID scene, int step) in new[] { (SceneID.Map, 4), (SceneID.Bridge, 5) })
        {
            VSystem.instance.curSceneID = scene;
            Assert.Equal(step, StepAfter(LoadingManager.instance.End));
        }
    }

    /// <summary>
    /// The row's side column decides the place: with T her content lies above the middle, and
    /// without it at or below.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("T", true)]
    public void Lucy_stands_above_when_her_line_speaks_of_something_below(string side, bool isAbove)
    {
        ScreenCase.Arrive(isBeforeMap: false);
        Write("Nodes", ["header", $"1\t-1\tNPCTALK\t318011\t0\t{side}\t\t1\t0\t"]);
        SetCurStepStories(STORIES.SUPPLY_DEPOT, 0);
        new SceneObject("Nodes") { SurvivesScenes = true }.Add<INodeNPCTalk>(node =>
            (node.storyId, node.controlId) = (STORIES.SUPPLY_DEPOT, "NPCTALK")
        );
        TutorialManager.instance.Create(STORIES.SUPPLY_DEPOT, ["Nodes"]);
        Run.Current.StepFor(0.5f);
        SceneObject talk = GuiManager.instance.Get<NPCGirl>().Object.Children.Single(part => part.Name == "Content");
        Assert.True(talk.ActiveInScene);
        Assert.Equal(isAbove, talk.LocalPosition.Y > 0f);
    }

    /// <summary>None has to get smaller.</summary>
    [Fact]
    public void What_Lucy_says_fits_her_panel_in_every_language()
    {
        ScreenCase.Arrive(isBeforeMap: false);
        foreach ((Country_Use_Lang language, string name, _) in Languages.Written)
        {
            VSystem.instance.ChangeLang(language);
            NPCGirl lucy = GuiManager.instance.Get<NPCGirl>();
            // The second argument of Range is a count, so this covers 318004 to 318015, and 15
            // lines in each language together with the three single ones.
            foreach (int line in (int[])[318001, 318002, .. Enumerable.Range(318004, 12), 318032])
            {
                lucy.Show(line);
                // Ends the text effect first, so that the label is measured in its final state.
                lucy.tweenTextMatrix.CompleteEff();
                Label text = lucy.tweenTextMatrix.Object.Get<Label>()!;
                float height = text.Height;
                // Measured with room to spare, because a label that shrinks its text to fit would
                // hide the overflow. The height is put back afterwards, since the next line is
                // shown in the same label.
                text.Height = 1000f;
                Assert.True(text.TextHeight <= height, $"{name}, {text.TextHeight} of {height}: {text.Text}");
                text.Height = height;
            }
        }
    }

    /// <summary>The fire and reload buttons lie in a corner, and a tip swells for a player who tries something else.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void A_tip_stays_in_the_window_while_it_swells(int width, int height)
    {
        ScreenCase.Arrive(isBeforeMap: false);
        Display.Resize(width, height);
        // 40 units in from the right and bottom edges, where a tip has the least room to grow.
        var corner = new Area(Display.Whole.Right - 40f, Display.Whole.Bottom + 40f, 60f, 60f);
        foreach ((Country_Use_Lang language, string name, _) in Languages.Written)
        {
            VSystem.instance.ChangeLang(language);
            TutorialDarkNode overlay = GuiManager.instance.Get<TutorialDarkNode>();
            TouchArea target = overlay.Object.AddFill("Corner", corner, Palette.Ink).Object.Add<TouchArea>();
            foreach (string id in (string[])["ONPRESS_FIRE", "ONCLICK_RELOAD"])
            {
                overlay.Show(target, ConfigManager.instance.configStoryLine.GetConfigByIdControl(id)!);
                overlay.Insist();
                // One very short step, so that the tip is measured near the start of its swelling
                // and not after it has shrunk again.
                Run.Current.Step(0.01f);
                Sprite tip = overlay.Object.Child("Tip")!.Get<Sprite>()!;
                // The tip grows around its position, so half its scaled width reaches to the
                // right: 200 wide at a scale of 1.2 reaches 120.
                float right = tip.Object.LocalPosition.X + tip.Width * tip.Object.LocalScale.X / 2f;
                // The scale is checked as well, because a tip at rest would fit and prove nothing.
                Assert.True(tip.Object.LocalScale.X > 1.2f && right < Display.Whole.Right, $"{name}, {id}: {right}");
            }
        }
    }

    [Fact]
    public void A_click_beside_the_target_makes_the_tip_swell()
    {
        ScreenCase.Arrive(isBeforeMap: false);
        TutorialDarkNode overlay = GuiManager.instance.Get<TutorialDarkNode>();
        TouchArea target = GuiManager.instance.bigMap.DoorButton("Guns")!.Object.Get<TouchArea>()!;
        overlay.Show(target, ConfigManager.instance.configStoryLine.GetConfigByIdControl("ONCLICK_SHOP")!);
        // Lets the overlay settle, so that the tip is at its normal size before the click.
        ScreenCase.Pass(0.5f);
        SceneObject tip = overlay.Object.Child("Tip")!;
        Assert.Equal(1f, tip.LocalScale.X);
        // The middle of the window lies beside the Guns button, so this is a miss.
        ScriptedPointer.Take().Click(Vector2.Zero);
        ScriptedPointer.Take().Finish();
        Assert.InRange(tip.LocalScale.X, 1.15f, 1.3f);
        ScreenCase.Pass(0.5f);
        Assert.Equal(1f, tip.LocalScale.X);
    }

    /// <summary>
    /// Runs the action and gives the manager 0.2 seconds to react. Nodes that end without input get
    /// their turn in that time as well, so the step returned may be more than one further on.
    /// </summary>
    private static int StepAfter(Action action)
    {
        action();
        Run.Current.StepFor(0.2f);
        return NewPlayer.StepOf(STORIES.SUPPLY_DEPOT);
    }
}
