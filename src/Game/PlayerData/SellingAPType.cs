namespace SableFen.Game.PlayerData;

/// <summary>The three energies: the campaign's, and one for each season mode.</summary>
public enum SellingAPType
{
    OFFLINE,
    WORLDOPS,
    PVP,
}
