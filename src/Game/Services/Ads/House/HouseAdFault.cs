namespace SableFen.Game.Services;

/// <summary>What a developer can make go wrong with the house ads.</summary>
public enum HouseAdFault
{
    None,
    LoadFails,
    DisplayFails,
    ClosesEarly,
}
