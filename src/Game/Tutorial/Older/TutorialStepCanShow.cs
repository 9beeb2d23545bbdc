using SableFen.Engine;

namespace SableFen.Game.Tutorial;

/// <summary>A click on its object allows a talk step.</summary>
public sealed class TutorialStepCanShow : Component
{
    public int idControlNPCNext;

    public void OnClick() => VTutorialManager.AddIDNpcNext(idControlNPCNext);
}
