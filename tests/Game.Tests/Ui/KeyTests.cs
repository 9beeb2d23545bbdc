using System.Text.RegularExpressions;
using SableFen.Balance;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Ui;

/// <summary>
/// What Enter and Space, and then Escape, press on every screen, as screen-keys.txt says. Where one of them does nothing (-) or
/// what no button does (*), the reason stands behind.
/// </summary>
[Takes(80)]
public sealed partial class KeyTests
{
    private const string None = "-",
        LikeNoButton = "*";

    private static readonly Dictionary<string, string[]> answers = File.ReadLines(
            Path.Combine(RepoPaths.Root, "tests/Game.Tests/screen-keys.txt")
        )
        .Select(line => line.Split('|', StringSplitOptions.TrimEntries))
        .ToDictionary(line => line[0], line => line[1..]);

    public static TheoryData<string> Names => ScreenCatalogue.Names();

    [Theory]
    [MemberData(nameof(Names))]
    public void Each_screen_has_its_answer(string name)
    {
        Assert.True(answers.TryGetValue(name, out string[]? answer), $"screen-keys.txt lacks a line for {name}.");
        (string enter, string escape) = (answer[0], answer[1]);
        Assert.True(answer.Length > 2 || (enter != None && escape is not (None or LikeNoButton)), "There is no reason.");

        if (name == "ControlMission-sniper")
        {
            TestLog.ExpectError("cannot be fought"); // Its place was not really downloaded.
        }

        string afterEnter = After(name, () => PressWayOn(Key.Enter, enter));
        After(name, () => PressWayOn(Key.Space, enter));
        string afterEscape = After(name, () => ScriptedPointer.Take().Tap(Key.Escape));
        if (escape == LikeNoButton)
        {
            Assert.NotEqual(After(name, () => { }), afterEscape);
        }
        else
        {
            Assert.Equal(escape == enter ? afterEnter : After(name, () => ClickOn(escape)), afterEscape);
        }
    }

    /// <summary>On the way from a battle to the next one key leads on, also past what the player cannot pay.</summary>
    [Theory]
    [InlineData("DialogNotEnough-cash")]
    [InlineData("RecommendGunPopup")]
    [InlineData("GuiWatchVideo2-crates")]
    [InlineData("DialogPromoPack")]
    public void What_came_by_itself_goes_with_the_key_that_leads_on(string name)
    {
        using var run = new Run();
        ScreenCase offer = ScreenCatalogue.Named(name);
        offer.Arrive();
        VSystem.instance.userData.SpentStamps = -100; // Nobody is offered what he cannot pay.
        PopupController.Instance.Push(_ => offer.Open(), POPUP_NAME.DAILYREWARD, POPUP_TYPE.CONTROLLER, DISPLAY_TYPE.ANYWHERE);
        Assert.True(run.StepUntil(IsOpen, 10f), "It did not open.");
        ScriptedPointer.Take().TapWithinFrame(Key.Space); // Meant for what was there before.
        ScreenCase.Pass(1f);
        Assert.True(IsOpen(), "It closed before anybody could read it.");
        ScriptedPointer.Take().Tap(Key.Space);
        ScreenCase.Pass(1f);
        Assert.False(IsOpen());

        bool IsOpen() => GuiManager.instance.Screens.Open.Any(open => open.GetType() == offer.Screen);
    }

    [Fact]
    public void Who_hurries_a_result_on_does_not_start_the_video_that_is_offered_beside_it()
    {
        using var run = new Run();
        ScreenCase offer = ScreenCatalogue.Named("ExtraRewardUI");
        offer.Arrive();
        offer.Show();
        Assert.Equal("BtnContinue", ContinueKeys.Target?.Name);
        Find.Named("BtnContinue")!.Active = false; // It comes last.
        Assert.Equal("goBtnQuit", ContinueKeys.Target?.Name);
    }

    /// <summary>Exactly one press arrives, at the thing that is named. Where a field waits for a name, Space is a letter.</summary>
    private static void PressWayOn(Key key, string expected)
    {
        SceneObject? target = ContinueKeys.Target;
        Assert.Equal(expected, target?.Name ?? None);
        Assert.True(
            target?.GetAbove<ScrollView>() == null || Find.All<ContinueKey>().Any(mark => mark.On && mark.Target() == target),
            "A row's button needs a mark: beside a second one like it, it is no longer the one main button."
        );
        bool isLetter = key == Key.Space && Find.All<TextInput>().Any(field => field.IsFocused);
        int presses = 0;
        target?.Get<TouchArea>()!.Clicked += () => presses++;
        ScriptedPointer.Take().Tap(key);
        ScriptedPointer.Take().Finish();
        Assert.Equal(target == null || isLetter ? 0 : 1, presses);
    }

    private static void ClickOn(string name)
    {
        if (name != None)
        {
            ScriptedPointer.Take().Click(Find.All<TouchArea>().First(area => area.Object.Name == name && CanReach(area)));
        }
    }

    /// <summary>Opens the screen in a game of its own, acts, and says what shows then.</summary>
    private static string After(string name, Action act)
    {
        using var run = new Run();
        ScreenCase screen = ScreenCatalogue.Named(name);
        screen.Arrive();
        screen.Show();
        ScreenCase.Pass(1.5f);
        act();
        ScreenCase.Pass(1.5f);
        VSystem game = VSystem.instance;
        return string.Join(
            '\n',
            [
                $"{game.gameNextState} {game.subMapState} {game.payMoney} {game.gameMoney} {run.QuitRequested}",
                .. GuiManager
                    .instance.Screens.Open.Where(open => open.Layer != ScreenLayer.Notice)
                    .Select(open => open.GetType().Name),
                .. Find.All<Button>().Where(button => CanReach(button)).Select(Describe),
            ]
        );
    }

    private static string Describe(Button button) =>
        button.Object.Name
        + string.Concat(button.Object.GetAllBelow<Label>().Select(label => $" {Digits().Replace(label.Text, "")}"));

    private static bool CanReach(Component thing) => thing.Object.ActiveInScene && Touches.CanReach(thing.Object);

    /// <summary>Clocks go on, and prizes differ.</summary>
    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits();
}
