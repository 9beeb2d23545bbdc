/*
 * Runs the shared step logic on tutorialStep3, with the zoom slider as the dragged control and a
 * wider opening.
 */
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Tutorial;

/// <summary>A step of the sniper's tutorial.</summary>
public sealed class TutorialNodeSniper : TutorialNode
{
    private const int ZoomSlider = 211;

    protected override int SavedStep => Player.tutorialStep3;

    protected override int DraggedControl => ZoomSlider;

    public override void OnPress(bool pressed)
    {
        // These presses count at once, even before the step is shown; others go to the base, which
        // counts the release.
        if (pressed && IsReached && (!isShowing || idControl == ZoomSlider))
        {
            useCount++;
        }
        else
        {
            base.OnPress(pressed);
        }
    }

    protected override void SetIsTutorialPlay(bool isTutorialPlay) => VTutorialManager.isTutorialPlay3 = isTutorialPlay;

    protected override void Advance() => Player.tutorialStep3++;

    /// <summary>The opening leaves room for the scope, and the slider's frame is slim and tall.</summary>
    protected override void Frame(TutorialNodeOB overlay, Area control)
    {
        Area frame = control.Inset(-Metrics.Gap);
        // A control from 0 to 100 across is opened from -80 to 500. A slider frame of 90 by 100
        // becomes 20 by 260, raised by 130.
        overlay.Frame(
            Area.Edges(control.Left - 80f, control.Top + 100f, control.Right + 400f, control.Bottom),
            idControl == ZoomSlider ? frame.Centre(frame.Width / 4.5f, frame.Height * 2.6f).Move(0f, 130f) : frame
        );
    }
}
