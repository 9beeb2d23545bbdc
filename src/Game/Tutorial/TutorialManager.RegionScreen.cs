namespace SableFen.Game.Tutorial;

/// <summary>What the region screen tells the stories.</summary>
public sealed partial class TutorialManager
{
    /// <summary>The region screen has appeared, with its icons in place.</summary>
    public event Action? OnShowRegion;

    /// <summary>A start was refused, and the player owns no gun that would do.</summary>
    public event Action? OnShowWarningGroupRestrictGun;

    public void ReportRegionShown() => OnShowRegion?.Invoke();

    public void ReportGunRefused() => OnShowWarningGroupRestrictGun?.Invoke();
}
