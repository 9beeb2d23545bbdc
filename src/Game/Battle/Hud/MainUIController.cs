using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>Makes, shows and hides the battle's display.</summary>
public sealed class MainUIController : GuiController, ITurnsAway
{
    public MainUIEvent mainUIEvent { get; private set; } = null!;

    public override SceneObject Init()
    {
        Log.Info("MainUIController");
        SceneObject screen = base.Init();
        mainUIEvent = screen.Get<MainUIEvent>()!;
        mainUIEvent.Init();
        return screen;
    }

    public override void Show(params object[] parameters) => mainUIEvent.Show();

    public override void Hide(params object[] parameters) => mainUIEvent.Hide();
}
