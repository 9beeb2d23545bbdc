namespace SableFen.Game.Tutorial;

/// <summary>What the rest of the game tells the stories.</summary>
public sealed partial class TutorialManager
{
    /// <summary>The clip is nearly empty. Raised in every frame in which it is.</summary>
    public event Action? OnReloadGun;

    /// <summary>The world map has been on show for a second.</summary>
    public event Action? OnShowBigMap;

    /// <summary>The region screen has appeared, with its icons in place.</summary>
    public event Action? OnShowRegion;

    /// <summary>A start was refused, and the player owns no gun that would do.</summary>
    public event Action? OnShowWarningGroupRestrictGun;

    public event Action? OnWinGame;

    public void ReportClipLow() => OnReloadGun?.Invoke();

    public void ReportBigMapShown() => OnShowBigMap?.Invoke();

    public void ReportRegionShown() => OnShowRegion?.Invoke();

    public void ReportGunRefused() => OnShowWarningGroupRestrictGun?.Invoke();

    public void ReportWin() => OnWinGame?.Invoke();
}
