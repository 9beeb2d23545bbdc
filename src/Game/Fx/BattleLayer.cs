namespace SableFen.Game.Fx;

/// <summary>What joins the battle's music for as long as it is so.</summary>
public enum BattleLayer
{
    Place,
    Boss,
    LastWave,
    Rage,
}
