using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The end of a battle's loading: everything stands, and waits until the player is ready.</summary>
public sealed partial class LoadingManager
{
    /// <summary>Offer a look at the zombies before the battle.</summary>
    public bool isReviewZombies = true;

    private bool isReady;
    private bool isReady2;

    /// <summary>A battle is loaded and waits for the player. Time stands still meanwhile, whatever the window does.</summary>
    public bool IsHolding { get; private set; }

    /// <summary>The player touched the prompt.</summary>
    public void OnTouchToPlay() => isReady = true;

    /// <summary>The player has seen the zombies, or there are none to see.</summary>
    public void IsReadyPlay2() => isReady2 = true;

    // Written by the zombies' preview screen.
    partial void AskForPreview(ref bool hasZombies);

    partial void OpenPreview(ref bool opened);

    private bool HoldsForPlayer()
    {
        if (currentLoading is not BattleLoading || step != currentLoading.numberLoadingSteps - 1)
        {
            return false;
        }

        if (!isReady)
        {
            bool hasZombies = false;
            AskForPreview(ref hasZombies);
            isReady = hasZombies;
            TouchPromptShown = !hasZombies;
        }

        if (isReady && !isReady2 && !PreviewShown)
        {
            TouchPromptShown = false;
            bool opened = false;
            if (isReviewZombies)
            {
                OpenPreview(ref opened);
            }

            PreviewShown = opened;
            isReady2 |= !opened;
        }

        IsHolding = !isReady || !isReady2;
        return IsHolding;
    }

    /// <summary>"Touch to continue" shows on the progress screen.</summary>
    public bool TouchPromptShown { get; private set; }

    /// <summary>The zombies are shown; the progress screen steps aside.</summary>
    public bool PreviewShown { get; private set; }

    private void ResetReadiness() => isReady = isReady2 = IsHolding = TouchPromptShown = PreviewShown = false;
}
