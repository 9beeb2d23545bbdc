using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tutorial;

/// <summary>
/// The stories that teach the game, and what they forbid meanwhile. While the game has no first story, every story counts as
/// finished from the moment the player enters the game.
/// </summary>
public sealed partial class TutorialManager
{
    private static readonly RunSlot<TutorialManager> slot = new(() => new TutorialManager());

    /// <summary>Firing is disabled; all battle controls are.</summary>
    public bool isStopShooting,
        isLockAllControlGamePlay;

    /// <summary>A step is running that holds back popups and the back key.</summary>
    public bool isTutorialActive;

    /// <summary>A story is in progress.</summary>
    public bool isTutorialStepActive;

    /// <summary>The running step can be taken up again after a restart.</summary>
    public bool isTutorialCanSave = true;

    /// <summary>The next question for the equipped gun is answered with the first story's.</summary>
    public bool isSkipTutorial;

    public static TutorialManager instance => slot.Value;

    /// <summary>The player enters the game.</summary>
    public void Init()
    {
        if (!VSystem.instance.isShowFirstPlay)
        {
            SkipTutorial();
        }
    }

    /// <summary>Marks every story as finished, and releases whatever they blocked.</summary>
    public void SkipTutorial()
    {
        isTutorialActive = isTutorialStepActive = isStopShooting = isLockAllControlGamePlay = false;
        isTutorialCanSave = true;
        List<int> steps = VSystem.instance.userData.curStepStories;
        for (int story = 0; story < steps.Count; story++)
        {
            steps[story] = Finished;
        }

        CheckUnlockUI();
        VSystem.instance.isGameResourceChanged = true;
        VSystem.instance.SaveGame();
    }

    /// <summary>Paying players skip the tutorials.</summary>
    public void PurchaseForEndTutorial()
    {
        if (!IsTutorialEnd())
        {
            SkipTutorial();
        }
    }

    /// <summary>Shows what the finished stories have unlocked.</summary>
    private void CheckUnlockUI()
    {
        if (!IsEndTutorialFirstStory())
        {
            return;
        }

        if (!IsEndTutorialFarm())
        {
            UnlockManager.instance.UnlockFirstTutorial();
        }
        else if (!IsEndTutorialSpecOps())
        {
            UnlockManager.instance.UnlockFirstAndFarmTutorial();
        }
        else
        {
            UnlockManager.instance.UnlockAll();
        }
    }
}
