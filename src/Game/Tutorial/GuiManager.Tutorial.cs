/*
 * Gives the tutorial its access to the interface; the tutorial manager component is added on first
 * use.
 */
using SableFen.Game.Cutscenes;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public VTutorialManager vTutorialManager => Object.GetOrAdd<VTutorialManager>();

    /// <summary>The talk panel.</summary>
    public NPCGirl goNpc => Get<NPCGirl>();

    public CutSceneUIController cutsceneUIController => Controller<CutSceneUIController>();
}
