using SableFen.Game.Events.BattlePass;

namespace SableFen.Game.Ui;

/// <summary>The battle pass and its shops.</summary>
public sealed partial class GuiManager
{
    public BattlePassEvent battlePassEvent => Get<BattlePassEvent>();

    public BattlePassBuyMoreTier battlePassBuyMoreTier => Get<BattlePassBuyMoreTier>();

    public BattlePassUpgrade battlePassUpgrade => Get<BattlePassUpgrade>();
}
