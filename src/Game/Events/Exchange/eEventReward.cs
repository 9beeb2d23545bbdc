namespace SableFen.Game.Events.Exchange;

/// <summary>What the item exchange pays, by the codes of its description.</summary>
public enum eEventReward
{
    PayMoney,
    AidKit,
    Grenades,
    InfiniteBullets,
    BuffDamage,
    DoubleMoney,
    NoReload,
    FireRate,
    DoubleCritical,
    NeverRepair,
}
