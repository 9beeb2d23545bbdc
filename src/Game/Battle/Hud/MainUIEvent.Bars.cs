namespace SableFen.Game.Battle.Hud;

/// <summary>Bars that follow the battle: kills, boss, armour.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>The kills' bar, or else the boss's.</summary>
    public void SetProgressVisible(bool value)
    {
    }

    /// <summary>No battle to measure for a while: both bars go.</summary>
    public void RelaxGame()
    {
    }

    public void UpdateArmorBar()
    {
    }
}
