/*
 * Checks which object a touch or key reaches and what it does there. A scripted pointer is given
 * clicks, drags and keys; they take effect as frames are stepped, and Finish plays them to their
 * end. Handlers write what they get into one shared list, heard, so a test compares both what
 * arrived and in which order. Areas are given by their middle and size, so one at 50 that is 100
 * wide reaches from 0 to 100. The builders at the end make buttons and listeners that write down
 * their own name.
 */
using System.Numerics;
using SableFen.Art.Interface;

namespace SableFen.Engine.Tests.Widgets;

public sealed class TouchTests : IDisposable
{
    private readonly Run run = new();
    private readonly ScriptedPointer hand = ScriptedPointer.Take();
    private readonly SceneObject root = UiRoot.Create("Root").Object;
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so the list and the scene start
    /// empty.
    /// </summary>
    private readonly List<string> heard = [];

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_click_reaches_the_event_the_target_and_its_own_object()
    {
        Button button = AddButton("Play", new Area(-200f, 100f, 120f, 50f));
        SceneObject other = new("Other");
        other.Add<Listener>().Heard = heard;
        button.Object.Add<Listener>().Heard = heard;
        // The target's method is named by text and found on its components, so renaming Answer in
        // the listener means changing this as well.
        button.Target = other;
        button.TargetMethod = "Answer";

        hand.Click(button);
        hand.Finish();
        // The order is part of the rule: press and lift come first, then the button's own event,
        // then the target's method, and last the click message to the button's object.
        Assert.Equal(["press", "lift", "Play", "answer to Play", "own click"], heard);

        heard.Clear();
        button.IsInteractable = false;
        hand.Click(button);
        hand.Finish();
        Assert.DoesNotContain("Play", heard);
    }

    /// <summary>
    /// The click at (60, 60) lies inside the shared place, which reaches from 0 to 100 across and
    /// from 25 to 75 up. An empty result means that the cover took the touch, as it writes nothing
    /// down.
    /// </summary>
    [Theory]
    [InlineData("nothing", "Low")]
    [InlineData("another button in front", "High")]
    [InlineData("a cover over the screen", "")]
    [InlineData("a cover scaled to nothing", "Low")]
    [InlineData("a cover turned edgewise", "Low")]
    [InlineData("a cover in a panel that is off", "Low")]
    [InlineData("a button behind by depth", "Low")]
    [InlineData("a button raised out of an earlier panel", "Low")]
    public void The_topmost_takes_the_touch(string inFront, string clicked)
    {
        Area place = new(50f, 50f, 100f, 50f);
        SceneObject panel = root.AddPanel("Front", root.Room()).Object;
        AddButton("Low", place);
        switch (inFront)
        {
            case "another button in front":
                AddButton("High", place);
                break;
            case "a button behind by depth":
                // Made later, it would win like "High" in the case above; the lower depth puts it
                // behind.
                AddButton("High", place).Object.Get<Sprite>()!.Depth = -1;
                break;
            case "a button raised out of an earlier panel":
                // This button is made last, but its panel was made before "Low", and the panel's
                // place decides.
                AddButton("Earlier", place, panel);
                break;
            case "nothing":
                break;
            default:
                panel = root.AddPanel("Later", root.Room()).Object;
                panel.AddCover("Cover");
                // The plain "nothing" has its own case above, so here the ending fits only the
                // cover scaled to nothing.
                panel.LocalScale = inFront.EndsWith("nothing") ? new Vector3(0.001f) : Vector3.One;
                panel.LocalAngles = new Vector3(0f, inFront.EndsWith("edgewise") ? 90f : 0f, 0f);
                panel.Get<Panel>()!.On = !inFront.EndsWith("off");
                break;
        }

        hand.Click(new Vector2(60f, 60f));
        hand.Finish();
        Assert.Equal(clicked, string.Concat(heard));
    }

    [Fact]
    public void Hits_follow_rotation_size_and_clip()
    {
        SceneObject panel = root.AddPanel("Clip", new Area(0f, 0f, 200f, 200f), clips: true).Object;
        panel.LocalScale = new Vector3(0.5f);
        panel.LocalAngles = new Vector3(0f, 0f, 90f);
        // In the panel the button reaches from 50 to 150 across, and the clip ends at 100. Halved
        // and turned by 90 degrees, what is left lies between 25 and 50 up the screen and 10 to
        // either side.
        Button button = AddButton("B", new Area(100f, 0f, 100f, 40f), panel);

        // Half of it lies beyond the panel, which stands on its side at half its size.
        Assert.Equal(button.Object, Touches.At(new Vector2(0f, 40f)));
        Assert.Equal(button.Object, Touches.At(new Vector2(9f, 30f)));
        // The button itself would reach up to 75, but the clip ends at 50.
        Assert.Null(Touches.At(new Vector2(0f, 60f)));
        // Half of the button's height of 40, halved again by the scale, is 10, so 12 misses it.
        Assert.Null(Touches.At(new Vector2(12f, 40f)));
    }

    [Fact]
    public void A_dragged_list_moves_and_the_cards_on_it_are_not_clicked()
    {
        ScrollView view = root.AddScroll("List", new Area(0f, 0f, 200f, 200f));
        for (int i = 0; i < 10; i++)
        {
            AddButton($"Card{i}", view.Content.Room().TopPart(60f).Move(0f, -60f * i), view.Content);
        }

        view.Reset();
        // Ten cards of 60 make 600, of which the view shows 200, so 400 are left to scroll.
        Assert.Equal(400f, view.MaxOffset, 1);

        hand.Drag(new Vector2(0f, -50f), new Vector2(0f, 40f));
        hand.Finish();
        Assert.Empty(heard);
        // The finger goes up by 90. The range leaves room for a part of the way lost before the
        // drag begins and for movement after the release.
        Assert.InRange(view.Offset, 60f, 400f);

        // The end of the list, where the last card comes into view and can be clicked.
        view.Value = 1f;
        hand.Click(view.Content.Child("Card9")!);
        hand.Finish();
        Assert.Equal(["Card9"], heard);

        hand.Scroll(20f);
        hand.Finish();
        // The wheel's movement takes some frames to run out, so the offset is read a second later;
        // it stops at 0 however far the wheel was turned.
        run.StepFor(1f);
        Assert.Equal(0f, view.Offset, 1);
    }

    [Fact]
    public void A_drag_arrives_in_the_frame_of_the_release()
    {
        Button button = AddButton("Page", new Area(0f, 0f, 300f, 300f));
        button.Object.Get<TouchArea>()!.Dragged += moved => heard.Add(Pointer.WasReleased() ? "last" : $"{moved.X:0}");
        hand.Drag(new Vector2(0f, 0f), new Vector2(100f, 0f), frames: 2);
        hand.Finish();
        // The 100 units come in two steps of 50. One more call comes in the frame of the release,
        // before the click, so a handler can settle the page there. Unlike a card in a scroll
        // view, this button is still clicked after the drag.
        Assert.Equal(["50", "50", "last", "Page"], heard);
    }

    [Fact]
    public void Escape_goes_to_the_topmost_listener_only()
    {
        SceneObject low = AddListener("low"),
            high = AddListener("high");
        // Made last and so in front, but scaled to almost nothing, which must keep it from taking
        // the key.
        AddListener("hidden").LocalScale = new Vector3(0.001f);
        // The first key goes to "high", which is then switched off; the second goes to "low"; the
        // third finds no one, so only two names are heard.
        for (int i = 0; i < 3; i++)
        {
            hand.Tap(Key.Escape);
            hand.Finish();
            (i == 0 ? high : low).Active = false;
        }

        Assert.Equal(["high", "low"], heard);
    }

    /// <summary>The cover takes what no main button does; a mark decides where several could be meant.</summary>
    [Theory]
    [InlineData("", "Cover")]
    [InlineData("A", "A")]
    [InlineData("A off", "Cover")]
    [InlineData("A hidden", "Cover")]
    [InlineData("A B", "Cover")]
    [InlineData("A B marked", "B")]
    [InlineData("A field", "")] // Space is a letter there.
    [InlineData("A aiming", "")]
    public void Space_presses_the_way_on_from_what_lies_in_front(string shown, string pressed)
    {
        // Made before the cover and therefore behind it: although it is a main button, it must not
        // be pressed in any of the cases.
        AddMain("Behind", 0f);
        Fill cover = root.AddCover("Cover");
        cover.Object.Get<TouchArea>()!.Clicked += () => heard.Add("Cover");
        cover.Object.Add<ContinueKey>();
        root.AddButton("Plain", "", new Area(0f, -100f, 100f, 40f), () => heard.Add("Plain"));
        // Only the words A and B make buttons; the others are looked for below. With two main
        // buttons and no mark the choice is open, so the cover gets the key.
        foreach (string name in shown.Split(' ').Where(word => word is "A" or "B"))
        {
            Button button = AddMain(name, name == "A" ? 0f : 100f);
            button.IsInteractable = !shown.Contains("off");
            if (name == "B" && shown.Contains("marked"))
            {
                button.Object.Add<ContinueKey>();
            }
        }

        if (shown.Contains("hidden"))
        {
            // The lid's touch area covers A, which then no longer counts as lying in front.
            root.AddFill("Lid", new Area(0f, 0f, 200f, 60f), Color.Black).Object.Add<TouchArea>();
        }

        if (shown.Contains("field"))
        {
            root.AddInput("Name", new Area(0f, 200f, 200f, 40f)).Focus();
        }

        // Set in each case, to false as well, because it belongs to the pointer and not to the
        // scene.
        Pointer.IsCaptured = shown.Contains("aiming");
        run.Step();
        hand.Tap(Key.Space);
        hand.Finish();
        Assert.Equal(pressed == "" ? [] : [pressed], heard);

        Button AddMain(string name, float height) =>
            root.AddButton(name, "", new Area(0f, height, 100f, 40f), () => heard.Add(name), ButtonKind.Primary);
    }

    /// <summary>Written and sent within one slow frame: the button finds the whole text.</summary>
    [Fact]
    public void Enter_in_a_field_presses_the_main_button_with_what_was_written()
    {
        TextInput name = root.AddInput("Name", new Area(0f, 100f, 200f, 40f));
        root.AddButton("OK", "", new Area(0f, 0f, 100f, 40f), () => heard.Add(name.Text), ButtonKind.Primary);
        name.Focus();
        hand.TypeText("Ann");
        hand.Tap(Key.Enter);
        hand.Finish();
        Assert.Equal(["Ann"], heard);
    }

    [Fact]
    public void Typing_goes_to_the_focused_field()
    {
        TextInput name = root.AddInput("Name", new Area(0f, 100f, 200f, 40f), "Your name", heard.Add);
        TextInput other = root.AddInput("Other", new Area(0f, -100f, 200f, 40f));
        name.MaxLength = 6;
        hand.TypeText("lost");
        hand.Click(name);
        hand.TypeText("Ann[-]a and more");
        hand.Tap(Key.Backspace);
        hand.Tap(Key.Home);
        hand.TypeText("J");
        hand.Tap(Key.Enter);
        hand.Finish();
        // "lost" comes before any field has the focus and goes nowhere. Of the next text six
        // characters fit, "Ann[-]"; Backspace takes the bracket, and J goes in at the start. The
        // characters of a colour mark are kept as plain letters, also in the label.
        Assert.Equal(["JAnn[-"], heard);
        Assert.Equal("", other.Text);
        Assert.Equal("JAnn[-", name.Label!.Text);
    }

    [Fact]
    public void Sliders_toggles_and_tabs_answer_the_pointer()
    {
        Slider slider = root.AddSlider("Volume", new Area(0f, 200f, 200f, 40f), 0.2f, value => heard.Add($"{value:0.0}"));
        Toggle toggle = root.AddToggle("Sound", new Area(0f, 100f, 100f, 44f), true, on => heard.Add($"{on}"));
        SceneObject[] pages = [root.AddGroup("A", root.Room()).Object, root.AddGroup("B", root.Room()).Object];
        Tabs tabs = root.AddTabs("Tabs", new Area(0f, 0f, 200f, 44f), ["A", "B"], index => heard.Add($"tab {index}"), pages);
        run.Step();
        hand.Drag(new Vector2(-40f, 200f), new Vector2(300f, 200f), frames: 1);
        hand.Click(toggle);
        hand.Click(tabs.ButtonOf(1));
        hand.Finish();
        // The slider reports its starting value first. Its track runs from -100 to 100, so the
        // press at -40 gives 60 / 200 = 0.3, and the release at 300 is held at 1.0. Toggle and
        // tabs report only the change.
        Assert.Equal(["0.2", "0.3", "1.0", "False", "tab 1"], heard);
        Assert.Equal((1f, false, false, true), (slider.Value, toggle.IsChecked, pages[0].Active, pages[1].Active));
    }

    /// <summary>By Escape, say. The finger may come back to the same screen, opened anew.</summary>
    [Fact]
    public void A_slider_whose_screen_closes_under_the_finger_keeps_its_value()
    {
        SceneObject screen = root.AddPanel("Settings", root.Room()).Object;
        Slider slider = screen.AddSlider("Volume", new Area(0f, 0f, 200f, 40f), 0.5f, _ => { });
        hand.Drag(new Vector2(0f, 0f), new Vector2(90f, 0f), frames: 9);
        run.Step();
        // The value passes 0.6 about 20 units from the middle, long before the drag ends at 90, so
        // the screen closes with the finger still down.
        Assert.True(run.StepUntil(() => slider.Value > 0.6f, 1f));
        float last = slider.Value;
        screen.Active = false;
        run.Step();
        screen.Active = true;
        // The rest of the drag is played over the screen that is open again, and none of it may
        // move the slider.
        hand.Finish();
        Assert.Equal(last, slider.Value);
    }

    private Button AddButton(string name, Area place, SceneObject? parent = null) =>
        (parent ?? root).AddButton(name, name, place, () => heard.Add(name));

    private SceneObject AddListener(string name)
    {
        SceneObject screen = root.AddPanel(name, root.Room()).Object;
        screen.Add<BackKey>().Pressed += () => heard.Add(name);
        return screen;
    }

    /// <summary>
    /// Its private methods are called by their names: OnPress and OnClick as messages to the
    /// button's object, Answer as the button's target method. Nothing in the code refers to them
    /// directly.
    /// </summary>
    private sealed class Listener : Component
    {
        public List<string> Heard { get; set; } = [];

        private void Answer(SceneObject asker) => Heard.Add($"answer to {asker.Name}");

        private void OnClick() => Heard.Add("own click");

        private void OnPress(bool down) => Heard.Add(down ? "press" : "lift");
    }
}
