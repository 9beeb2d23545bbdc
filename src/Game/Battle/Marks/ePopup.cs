/*
 * Names the kinds of popup, whose values index the queues and timers in ShotPopup; each must stay
 * below Count, which sizes those arrays.
 */
namespace SableFen.Game.Battle.Marks;

/// <summary>What a popup celebrates.</summary>
public enum ePopup
{
    HeadShort10 = 0,
    HeadShort20 = 1,

    /// <summary>A critical hit.</summary>
    Fatal = 2,
    MultiKill = 3,
    MegaKill = 4,
    SubMoney = 5,
    ShotOffHat = 6,
    ShotOffShield = 7,
    ArmShot = 8,
    LegShot = 9,
    BodyShot = 10,

    /// <summary>Killed at once.</summary>
    ForcedDead = 11,
    SubGold = 12,
    HeadKill = 13,
    HeadKillWorldOps = 14,
    MultiKillWorldOps = 15,
    AddMoney = 16,
    AddGold = 17,
    /// <summary>
    /// From here up, ShotPopup treats badges as score, not cash.
    /// </summary>
    ShotPVP = 18,
    HeadShotPVP = 19,
    KillPVP = 20,
    HeadKillPVP = 21,
    Count = 22,
}
