using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Opens the settings; in a battle they are its menu.</summary>
public sealed class OptionControllerController : GuiController
{
    private OptionController optionController = null!;

    public bool isShowing => guiObject.Exists() && guiObject.Active;

    public override SceneObject Init()
    {
        SceneObject screen = base.Init();
        optionController = screen.Get<OptionController>()!;
        return screen;
    }

    public override void Show(params object[] parameters) => optionController.ShowMe();

    public override void Hide(params object[] parameters) => optionController.HideMe();
}
