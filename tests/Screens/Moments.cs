using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Screens;

/// <summary>Plays on until something has happened.</summary>
internal static class Moments
{
    private const float Longest = 900f;

    /// <summary>Until a battle has begun, its place and its figures are made on other threads, which get some time in each frame.</summary>
    public static void Until(Func<bool> condition) =>
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    Thread.Sleep(VSystem.instance?.isGameStarted == true ? 0 : 2);
                    return condition();
                },
                Longest
            )
        );
}
