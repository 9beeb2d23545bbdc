/*
 * Steps the current Run until a condition holds or the time limit is reached, handing the scripted
 * pointer a new tap or click in each step that finds it idle.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Tests.Ui;

/// <summary>An impatient player: presses one key, or clicks all over the window, as fast as frames come.</summary>
internal static class Hammer
{
    private const int Across = 7,
        Down = 5;

    /// <param name="key">None clicks.</param>
    public static bool UntilTrue(Key? key, Func<bool> condition, float atMost = 120f)
    {
        ScriptedPointer pointer = ScriptedPointer.Take();
        int clicks = 0;
        return Run.Current.StepUntil(
            () =>
            {
                if (!pointer.IsBusy && key is { } pressed)
                {
                    pointer.Tap(pressed);
                }
                else if (!pointer.IsBusy)
                {
                    // Takes the centres of a grid of 7 by 5 cells, row by row: click 0 lands at
                    // (0.07, 0.1) of the window, click 7 starts the second row, and click 35 is
                    // back at the first.
                    var share = new Vector2((clicks % Across + 0.5f) / Across, (clicks / Across % Down + 0.5f) / Down);
                    clicks++;
                    pointer.Move((share - new Vector2(0.5f)) * Display.Size);
                    pointer.Press();
                    pointer.Release();
                }

                return condition();
            },
            atMost
        );
    }
}
