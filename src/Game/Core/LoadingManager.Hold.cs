using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The end of a battle's loading: everything stands, and waits until the player has seen the zombies and is ready.</summary>
public sealed partial class LoadingManager
{
    /// <summary>A battle begins with a look at its zombies.</summary>
    public bool isReviewZombies = true;

    private bool isReady,
        isReady2;

    /// <summary>A battle is loaded and waits for the player. Time stands still meanwhile, whatever the window does.</summary>
    public bool IsHolding { get; private set; }

    /// <summary>The prompt to continue shows on the progress screen.</summary>
    public bool TouchPromptShown => IsHolding && !isReady;

    /// <summary>The zombie preview has taken the progress screen's place in this loading.</summary>
    public bool HasOpenedPreview { get; private set; }

    /// <summary>The player answered the prompt.</summary>
    public void OnTouchToPlay() => isReady = true;

    /// <summary>The player has seen the zombies, or there are none to see.</summary>
    public void IsReadyPlay2() => isReady2 = true;

    private bool HoldsForPlayer()
    {
        if (currentLoading is not BattleLoading or FastLoginLoading || step != currentLoading.numberLoadingSteps - 1)
        {
            return false;
        }

        GuiManager gui = GuiManager.instance;
        isReady = isReady || (isReviewZombies && gui.uiZombie3DController.CheckPreview());
        isReady2 |= !isReviewZombies;

        // Not in the first frame of the hold: the battle's own state is entered in the next, and closes whatever is open.
        if (IsHolding && isReady && !isReady2 && !HasOpenedPreview)
        {
            HasOpenedPreview = true;
            gui.lockAllControl = false;
            gui.Show(gui.uiZombie3DController);
        }

        return IsHolding = !isReady || !isReady2;
    }

    private void ResetReadiness() => isReady = isReady2 = IsHolding = HasOpenedPreview = false;
}
