using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>Makes, shows and hides the battle's HUD.</summary>
public sealed class MainUIController() : OverlayController<MainUIEvent>("MainUI"), IHidesByRotation
{
    public MainUIEvent? mainUIEvent => Part;

    public override SceneObject Init()
    {
        Log.Info("MainUIController");
        SceneObject screen = base.Init();
        Part?.Init();
        return screen;
    }

    protected override void Show(params object[] parameters) => Part?.Show();

    public override void Hide(params object[] parameters) => Part?.Hide();

    /// <summary>Turned edge-on instead of shrunk: its animations go on meanwhile.</summary>
    protected internal override void Present(bool shown)
    {
        if (guiObject.Exists())
        {
            guiObject.LocalAngles = new Vector3(0f, shown ? 0f : 90f, 0f);
        }
    }
}
