namespace SableFen.Game.Battle.Player;

/// <summary>What hands and gun are doing together.</summary>
public enum TwoHandStatus
{
    None,
    BringGunUp,
    Idle,
    ShootStart,
    ShootIdle,
    ShootEnd,
    Reloading,
    TakeGunDownThrowGrenades,
    ThrowGrenadesStart,
    ThrowGrenadesIdle,
    ThrowGrenadesEnd,
    TakeGunDownChangeGun,
    SniperLoad,
    SniperZoomIn,
    SniperZoomOut,
}

/// <summary>The clips of hands, gun, grenade and camera. A clip bears the name of its number.</summary>
public enum GunAnimIdx
{
    HandIdle,
    HandShootStart,
    HandShootIdle,
    HandShootEnd,
    HandReload,
    HandThrowGrenadeStart,
    HandThrowGrenadeIdle,
    HandThrowGrenadeEnd,
    HandChangeGunUp,
    HandChangeGunDown,
    HandSniperLoad,
    HandSniperZoomIn,
    HandSniperZoomOut,
    GunIdle,
    GunShootStart,
    GunShootIdle,
    GunShootEnd,
    GunReload,
    GunChangeGunUp,
    GunChangeGunDown,
    GunSniperLoad,
    GunSniperZoomIn,
    GunSniperZoomOut,
    ThrowGrenadeStart,
    ThrowGrenadeIdle,
    ThrowGrenadeEnd,
    AnimCamShotStart = 27,
    AnimCamShot,
    AnimCamShotEnd,
}

/// <summary>A request for another status, at once or after a while.</summary>
public sealed record SetStatusEvent(TwoHandStatus stt, float delayTime = 0, Action? callback = null);
