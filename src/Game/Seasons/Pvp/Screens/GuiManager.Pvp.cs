using SableFen.Game.Seasons.Pvp;

namespace SableFen.Game.Ui;

/// <summary>Screens between the battles against other players.</summary>
public sealed partial class GuiManager
{
    public PvPUI pvpUI => Get<PvPUI>();

    public PvPRankInfo pvpRankInfo => Get<PvPRankInfo>();

    public GearUI gearUI => Get<GearUI>();
}
