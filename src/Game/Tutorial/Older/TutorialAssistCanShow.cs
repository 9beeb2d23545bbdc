using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tutorial;

/// <summary>A click on its object, at the right step, allows that step's hint.</summary>
public sealed class TutorialAssistCanShow : Component
{
    public int id;

    public void OnClick()
    {
        if (VSystem.instance.userData.tutorialStep == id)
        {
            VTutorialManager.AddTutoAssistShow(id);
        }
    }
}
