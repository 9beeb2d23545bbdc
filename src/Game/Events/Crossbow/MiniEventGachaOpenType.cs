namespace SableFen.Game.Events;

/// <summary>The ways to open a box of a crossbow mini event, the first that is free before the others.</summary>
public enum MiniEventGachaOpenType
{
    FreeByTime,
    FreeByKillZombie,
    PriceGold,
    PriceTicket,
    None = 100,
}
