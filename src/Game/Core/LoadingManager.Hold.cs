namespace SableFen.Game.Core;

/// <summary>The end of a battle's loading: everything stands, and waits until the player is ready.</summary>
public sealed partial class LoadingManager
{
    private bool isReady;

    /// <summary>A battle is loaded and waits for the player. Time stands still meanwhile, whatever the window does.</summary>
    public bool IsHolding { get; private set; }

    /// <summary>The prompt to continue shows on the progress screen.</summary>
    public bool TouchPromptShown => IsHolding;

    /// <summary>The player answered the prompt.</summary>
    public void OnTouchToPlay() => isReady = true;

    /// <summary>The player has seen the zombies, or there are none to see.</summary>
    public void IsReadyPlay2() => isReady = true;

    private bool HoldsForPlayer()
    {
        IsHolding = currentLoading is BattleLoading && step == currentLoading.numberLoadingSteps - 1 && !isReady;
        return IsHolding;
    }

    private void ResetReadiness() => isReady = IsHolding = false;
}
