using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Ui;

/// <summary>A new player's game on the world map, or on the start menu, and a pointer.</summary>
public abstract class MapFixture : IDisposable
{
    protected MapFixture(bool isBeforeMap = false) => ScreenCase.Arrive(isBeforeMap);

    protected Run Run { get; } = new();

    protected static VSystem Game => VSystem.instance;

    protected static GuiManager Gui => GuiManager.instance;

    public void Dispose()
    {
        Run.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>After a pause, so that it is no double click.</summary>
    protected void Click(string name)
    {
        Run.StepFor(0.5f);
        SceneObject button = Find.Named(name) ?? throw new InvalidOperationException($"There is no {name}.");
        Assert.True(Touches.CanReach(button), $"{name} cannot be reached.");
        ScriptedPointer.Take().Click(button);
        ScriptedPointer.Take().Finish();
    }

    protected static void Press(Key key)
    {
        ScriptedPointer.Take().Tap(key);
        ScriptedPointer.Take().Finish();
    }

    protected static string[] Texts() =>
        [.. Find.All<Label>().Where(label => label.Object.ActiveInScene).Select(label => label.Text)];
}
