using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Result;

/// <summary>Opens the result of a battle. It stays until the map has loaded behind it.</summary>
public sealed class UIResultControl : GuiController<ControlResult>
{
    public UIResultControl()
    {
        autoDeactiveOnLoadMap = false;
        autoDeactiveOnLoadMapEnd = true;
    }

    public ControlResult? GetControlResult() => Part;

    protected override void Show(params object[] parameters) => Part?.ShowMe();
}
