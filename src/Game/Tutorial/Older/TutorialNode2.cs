/*
 * Runs the shared step logic of TutorialNode on tutorialStep2 and this tutorial's own flags.
 */
namespace SableFen.Game.Tutorial;

/// <summary>A step of the tutorial on inviting friends.</summary>
public sealed class TutorialNode2 : TutorialNode
{
    protected override int SavedStep => Player.tutorialStep2;

    public override void UpdateByTutorial()
    {
        // While the flag is unset, neither the touch count nor the timer is checked.
        if (VTutorialManager.isActiveTutorial2)
        {
            base.UpdateByTutorial();
        }
    }

    protected override void SetIsTutorialPlay(bool isTutorialPlay) => VTutorialManager.isTutorialPlay2 = isTutorialPlay;

    protected override void Advance() => Player.tutorialStep2++;
}
