using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>Opens the offer to come back to life.</summary>
public sealed class ReviveUIController : GuiController
{
    public ReviveUI? reviveUI;

    public override SceneObject Init()
    {
        SceneObject screen = base.Init();
        reviveUI = screen.Get<ReviveUI>();
        return screen;
    }

    public override void Show(params object[] parameters) => reviveUI?.Show();

    public override void Hide(params object[] parameters) => reviveUI.OrNone()?.Hide();
}
