using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>Shows that a wave is over. Its parameter is the wave's number; without one it shows nothing.</summary>
public sealed class GuiWaveCompletedController : GuiController<GuiWaveCompletedEvent>
{
    public GuiWaveCompletedController() => autoDestroyOnLoad = true;

    public GuiWaveCompletedEvent? guiEvent => Part;

    protected override void Show(params object[] parameters)
    {
        if (parameters is [int waveNumber, ..])
        {
            Part?.Show(waveNumber);
        }
    }
}
