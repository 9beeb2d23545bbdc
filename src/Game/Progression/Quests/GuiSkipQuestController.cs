using SableFen.Game.Ui;

namespace SableFen.Game.Progression.Quests;

/// <summary>Shown with a quest's id, or with an achievement's id and true.</summary>
public sealed class GuiSkipQuestController : GuiController<GuiSkipQuestEvent>
{
    /// <summary>With the id of the quest last shown; -1 when a new rank closed the dialog.</summary>
    public event Action<int>? OnClosed;

    protected override void Show(params object[] parameters) => Part!.Show((int)parameters[0], parameters is [_, true]);

    public override void Hide(params object[] parameters)
    {
        Part?.Close();
        OnClosed?.Invoke(parameters is [int id, ..] ? id : 0);
    }
}
