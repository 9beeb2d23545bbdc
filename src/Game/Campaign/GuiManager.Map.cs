using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Briefing;

namespace SableFen.Game.Ui;

/// <summary>What the points of the world map open.</summary>
public sealed partial class GuiManager
{
    public NewFeaturePopupController newFeaturePopupController => Controller<NewFeaturePopupController>();

    /// <summary>A crossbow trial has ended: its event's screen opens on the map, in place of the region screen.</summary>
    public bool autoShowMonkeyEvent;

    public ControlMission controlMission => Get<ControlMission>();

    public EnterBattleWarning EnterBattleWarning => Get<EnterBattleWarning>();

    public NPCTextController goNpc_AR => Get<NPCTextController>();
}
