using SableFen.Game.Battle.Pvp;

namespace SableFen.Game.Ui;

/// <summary>What lies over a match between players.</summary>
public sealed partial class GuiManager
{
    public PVPKillerLog pvpKillerLog => Get<PVPKillerLog>();

    public PVPRespawnUI pvpRespawnUI => Get<PVPRespawnUI>();

    public PVPResultUI pvpResultUI => Get<PVPResultUI>();
}
