using SableFen.Game.Ui;

namespace SableFen.Game.Settings;

/// <summary>Opens the settings; in a battle they are its menu.</summary>
public sealed class OptionControllerController : GuiController<OptionController>
{
    public OptionControllerController() => autoDeactiveOnLoadMap = false;

    public bool isShowing => Part is { IsOpen: true };
}
