using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Guns;

/// <summary>The sounds of all guns, under their names.</summary>
public static class GunSounds
{
    private const int ShotTakes = 4;

    public static readonly Recipe[] Recipes =
    [
        .. Shot.All.Where(shot => shot.Gun is not ("M3S90" or "AS50")).Select(shot => Fire(shot.Gun, shot.Loudness, random => Gunshot.Fire(shot, random))),
        Fire("M3S90", Shot.Of("M3S90").Loudness, SpecialGuns.PumpGun),
        Fire("AS50", Shot.Of("AS50").Loudness, SpecialGuns.SeekingShotgun),
        Fire("MCMilanCS5", -22, SpecialGuns.SilencedRifle),
        Fire("MGL", -20, SpecialGuns.GrenadeLauncher),
        Fire("FlameThrower", -22, SpecialGuns.Flame),
        Fire("M73A2", -22, SpecialGuns.Lightning),
        Fire("SoundBreaker", -17.5, SpecialGuns.FogHorn),
        Fire("Crossbow001", -23, SpecialGuns.Crossbow),
        new(Path("Minigun", "ShootStart"), -25, 1, SpecialGuns.MotorStart),
        new(Path("Minigun", "ShootEnd"), -26, 1, SpecialGuns.MotorEnd),
        new(Path("FlameThrower", "ShootStart"), -23, 2, SpecialGuns.FlameStart),
        new(Path("FlameThrower", "ShootEnd"), -26, 2, SpecialGuns.FlameEnd),
        new(Path("M73A2", "ShootStart"), -26, 1, SpecialGuns.LightningStart),
        new(Path("M73A2", "ShootEnd"), -27, 1, SpecialGuns.LightningEnd),
        new(Path("Sniper", "Load"), -28, 2, Handling.TurnBolt),
        new(Path("Sniper", "BulletFlight"), -24, 1, SpecialGuns.BulletFlight),
        .. Reload.All.Select(reload => new Recipe(Path(reload.Gun, "Reload"), -28, 1, reload.Make)),
        new("Sound/GunSounds/Empty", -31, 2, Handling.DryClick),
        new("Sound/GunSounds/EmptyReload", -30, 2, Handling.DryReload),
        new("Sound/GunSounds/GrenadeThrow", -29.5, 2, random => Powers.Whoosh(random, 0.38, 380, 2100).Add(Handling.DryClick(random), 0.03, 0.5)),
    ];

    public static string Path(string gun, string what) => $"Sound/GunSounds/Guns_{gun}_{what}_0001";

    private static Recipe Fire(string gun, double loudness, Func<Random, Signal> make) => new(Path(gun, "Shoot"), loudness, ShotTakes, make);
}
