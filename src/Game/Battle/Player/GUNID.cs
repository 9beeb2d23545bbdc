namespace SableFen.Game.Battle.Player;

/// <summary>Guns that the battle treats by name.</summary>
public static class GUNID
{
    public const int MP5 = 1,
        M1911 = 2,
        WatchMP5 = 25,
        P90 = 4,
        FlameThrower = 5,
        GrenadeLauncher = 13,
        SmokingRifle = 15,
        SoundBreaker = 16,
        Sniper_AWM = 17,
        Crossbow_001 = 18;

    /// <summary>One with two muzzles, and one held in the left mount.</summary>
    public const int TwoMuzzles = 39,
        LeftHanded = 40;
}
