using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>A run of the game that has come as far as its system object.</summary>
internal sealed class ProfileFixture : IDisposable
{
    private readonly Run run;

    public ProfileFixture(string? folder = null, Action? before = null)
    {
        run = new Run(new RunSettings { DataFolder = folder });
        before?.Invoke();
        Game = new SceneObject("System").Add<VSystem>();
    }

    public VSystem Game { get; }

    public void Pass(float seconds) => run.StepFor(seconds, 1f);

    public void Dispose() => run.Dispose();
}
