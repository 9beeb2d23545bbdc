using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

public sealed class RadaController : GuiController
{
    public Rada? rada;

    public override SceneObject Init()
    {
        SceneObject screen = base.Init();
        rada = screen.Get<Rada>();
        return screen;
    }
}

public sealed class ComboController : GuiController
{
    public Combo? combo;

    public override SceneObject Init()
    {
        SceneObject screen = base.Init();
        combo = screen.Get<Combo>();
        return screen;
    }
}

public sealed class ShotPopupController : GuiController
{
    public ShotPopup? shotPopup;

    public override SceneObject Init()
    {
        SceneObject screen = base.Init();
        shotPopup = screen.Get<ShotPopup>();
        return screen;
    }

    public override void Show(params object[] parameters) => shotPopup?.ShowMe();
}

public sealed class PlayerBehitController : GuiController
{
    public PlayerBehit? playerBehit;

    public override SceneObject Init()
    {
        SceneObject screen = base.Init();
        playerBehit = screen.Get<PlayerBehit>();
        return screen;
    }

    public override void Show(params object[] parameters) => playerBehit?.ShowMe();
}
