using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>Darkens all but its own object, once the first game stands at its step and that step's hint is allowed.</summary>
public sealed class TutorialAssist : Component
{
    public int tutoStepShow;

    public SceneObject? goAssist { get; private set; }

    protected override void Step()
    {
        if (
            goAssist.Exists()
            || VSystem.instance.userData.tutorialStep != tutoStepShow
            || !VTutorialManager.tutoAssistCanShow.Contains(tutoStepShow)
        )
        {
            return;
        }

        goAssist = Templates.Create(TutorialNodeOB.AssistPath, GuiManager.instance._UIcamera);
        if (goAssist?.Get<TutorialNodeOB>() is { } overlay)
        {
            overlay.On = false;
            overlay.Dark.Cut(Object.Get<TouchArea>() is { } own ? Cutout.BoundsOf(own) : default);
        }
    }

    protected override void Disabled()
    {
        goAssist.OrNone()?.DestroyNow();
        goAssist = null;
    }
}
