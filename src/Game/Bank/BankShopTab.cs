namespace SableFen.Game.Bank;

public enum BankShopTab
{
    Pack,
    PayMoney,
    GameMoney,
    PvPMedal,

    /// <summary>Grenades and aid kits.</summary>
    Item,

    /// <summary>Boosts.</summary>
    Extra,
}
