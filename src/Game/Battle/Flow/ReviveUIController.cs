using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>Opens the offer to come back to life.</summary>
public sealed class ReviveUIController : GuiController<ReviveUI>
{
    public ReviveUIController() => autoDestroyOnLoad = true;

    public ReviveUI? reviveUI => Part;

    protected override void Show(params object[] parameters) => Part?.Show();
}
