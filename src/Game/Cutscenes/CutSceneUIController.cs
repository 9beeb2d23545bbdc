/*
 * Ties the "CutSceneUI" overlay to its component, which may be null.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Cutscenes;

public sealed class CutSceneUIController() : OverlayController<CutSceneUIEvent>("CutSceneUI")
{
    public CutSceneUIEvent? cutsceneUIEvent => Part;
}
