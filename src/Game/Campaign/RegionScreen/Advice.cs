namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>What can be said about a gun that is not all a battle asks for.</summary>
public enum Advice
{
    Passed,
    Passed_CanUpgrade,
    RestrictGun,
    RestrictGun_HaveBetterGun,
    RestrictPower,
    WarningPower,
    WarningPower_HaveBetterGun,
    WarningPower_CanUpgrade,
}
