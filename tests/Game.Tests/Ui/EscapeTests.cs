/*
 * Takes each catalogue screen that belongs after the map and does not ignore Escape, shows it, and
 * taps Escape until the exit question appears. One more tap must dismiss the question and leave
 * the bare map in reach.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Ui;

/// <summary>Escape leads from every screen back to the map, step by step, and there to the question whether to leave.</summary>
public sealed class EscapeTests : IDisposable
{
    /// <summary>
    /// Turns an endless loop into a failure: six taps are allowed, and the check before a seventh
    /// fails.
    /// </summary>
    private const int MostSteps = 6;

    private readonly Run run = new();

    public static TheoryData<string> Names => ScreenCatalogue.Names(one => !one.IsBeforeMap && !one.IgnoresEscape);

    public void Dispose() => run.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void Leads_back(string name)
    {
        ScreenCase screen = ScreenCatalogue.Named(name);
        screen.Arrive();
        screen.Show();

        int steps = 0;
        while (VMessageBox.instance.crtType != VMessageType.ExitGame)
        {
            Assert.True(steps++ < MostSteps, "There is no way out.");
            Escape();
        }

        // Answers the question with no: the game neither quits nor keeps the box open.
        Escape();
        Assert.False(run.QuitRequested || VMessageBox.instance.isMessageBoxShowing);
        Assert.Equal(SubMapState.MAP_STATE_NONE, VSystem.instance.subMapState);
        Assert.True(Touches.CanReach(Find.Named("BtnQuickPlay")!), $"Something hides the map: {Touches.At(default)?.Name}");
    }

    private static void Escape()
    {
        ScriptedPointer.Take().Tap(Key.Escape);
        // Lets the screen finish closing before the next tap.
        ScreenCase.Pass(1f);
    }
}
