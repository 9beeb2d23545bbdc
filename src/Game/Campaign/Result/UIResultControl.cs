using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Result;

/// <summary>Opens the result of a battle. It stays until the map has loaded behind it.</summary>
public sealed class UIResultControl : GuiController
{
    public ControlResult? controlResult;

    public ControlResult? GetControlResult() => controlResult.OrNone();

    public override SceneObject Init()
    {
        SceneObject screen = base.Init();
        controlResult = screen.Get<ControlResult>();
        return screen;
    }

    public override void Show(params object[] parameters) => GetControlResult()?.ShowMe();
}
