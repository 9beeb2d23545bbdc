/*
 * Adds one case: the GuiWaveCompletedEvent screen, shown with the value 1.
 */
using SableFen.Game.Battle.Flow;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Waves => [Case<GuiWaveCompletedEvent>(line => line.Show(1))];
}
