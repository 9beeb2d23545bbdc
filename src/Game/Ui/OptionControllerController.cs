using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Opens the settings; in a battle they are its menu.</summary>
public sealed class OptionControllerController : GuiController<OptionController>
{
    public bool isShowing => guiObject.Exists() && guiObject.Active;

    public override void Show(params object[] parameters) => Part?.ShowMe();

    public override void Hide(params object[] parameters) => Part?.HideMe();
}
