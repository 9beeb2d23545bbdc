namespace SableFen.Game.Tutorial;

public sealed partial class TutorialManager
{
    /// <summary>The world map has been on show for a second.</summary>
    public event Action? OnShowBigMap;

    public void ReportBigMapShown() => OnShowBigMap?.Invoke();
}
