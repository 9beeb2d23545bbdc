using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>Makes, shows and hides the battle's HUD.</summary>
public sealed class MainUIController : GuiController<MainUIEvent>, IHidesByRotation
{
    public MainUIEvent? mainUIEvent => Part;

    public override SceneObject Init()
    {
        Log.Info("MainUIController");
        SceneObject screen = base.Init();
        Part?.Init();
        return screen;
    }

    public override void Show(params object[] parameters) => Part?.Show();

    public override void Hide(params object[] parameters) => Part?.Hide();
}
