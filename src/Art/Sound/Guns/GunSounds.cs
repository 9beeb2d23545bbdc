using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Guns;

/// <summary>Sounds of guns that no design carries.</summary>
public static class GunSounds
{
    /// <summary>Guns that have no design yet. A row moves into its design when that comes.</summary>
    private static readonly Dictionary<string, GunSound[]> Unmodelled = new()
    {
        ["M249"] =
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.70,
                    Crack = 0.60,
                    BodyHertz = 74,
                    BodyDecay = 0.17,
                    RoarDecay = 0.25,
                    RoarEndHertz = 650,
                    Mechanism = [(0.022, 950, 0.30), (0.047, 3300, 0.14), (0.071, 1250, 0.34)],
                    Tail = 0.10,
                    Loudness = -22.5,
                }
            ),
            GunSound.Reload(
                4.6f,
                (0.08, 1, Handling.Lid),
                (0.22, 0.7, Handling.MagazineOut),
                (0.45, 0.8, Handling.MagazineIn),
                (0.56, 0.9, Handling.Belt),
                (0.74, 1, Handling.Lid),
                (0.86, 1, Handling.Bolt)
            ),
        ],
        ["Minigun"] =
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.50,
                    Crack = 0.80,
                    BodyHertz = 96,
                    BodyDecay = 0.07,
                    RoarDecay = 0.10,
                    RoarEndHertz = 950,
                    Mechanism = [(0.012, 620, 0.16), (0.034, 740, 0.14)],
                    Tail = 0.06,
                    Loudness = -25.5,
                }
            ),
            GunSound.Reload(
                5.2f,
                (0.08, 0.8, Handling.MagazineOut),
                (0.30, 0.9, Handling.Belt),
                (0.48, 0.9, Handling.Belt),
                (0.64, 1, Handling.Lid),
                (0.80, 0.7, Handling.Cell)
            ),
            new("ShootStart", -25, 1, SpecialGuns.MotorStart),
            new("ShootEnd", -26, 1, SpecialGuns.MotorEnd),
        ],
        ["AS50"] =
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.90,
                    Crack = 0.20,
                    BodyHertz = 76,
                    BodyDecay = 0.16,
                    RoarDecay = 0.22,
                    RoarEndHertz = 620,
                    Mechanism = [(0.020, 700, 0.26), (0.055, 1900, 0.20)],
                    Tail = 0.10,
                    Loudness = -19,
                },
                (bang, _) => SpecialGuns.SeekerChirps(bang)
            ),
            GunSound.Reload(3.3f, (0.18, 1, Handling.MagazineOut), (0.58, 1, Handling.MagazineIn), (0.72, 0.5, Handling.Cell), (0.86, 1, Handling.Bolt)),
        ],
        ["Sniper"] =
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 1.00,
                    Crack = 1.00,
                    BodyHertz = 56,
                    BodyDecay = 0.35,
                    RoarDecay = 0.46,
                    RoarEndHertz = 480,
                    Mechanism = [(0.090, 1700, 0.07)],
                    Tail = 0.24,
                    Loudness = -17.5,
                }
            ),
            GunSound.Reload(2.6f, (0.20, 0.9, Handling.MagazineOut), (0.55, 1, Handling.MagazineIn), (0.72, 1, Handling.TurnBolt)),
            new("Load", -28, 2, Handling.TurnBolt),
            new("BulletFlight", -24, 1, SpecialGuns.BulletFlight),
        ],
        ["MCMilanCS5"] =
        [
            GunSound.Shoot(-22, SpecialGuns.SilencedRifle),
            GunSound.Reload(2.7f, (0.20, 0.8, Handling.MagazineOut), (0.56, 0.9, Handling.MagazineIn), (0.74, 0.8, Handling.TurnBolt)),
        ],
        ["MGL"] =
        [
            GunSound.Shoot(-20, SpecialGuns.GrenadeLauncher),
            GunSound.Reload(
                4.2f,
                (0.06, 1, Handling.Cylinder),
                (0.20, 0.9, Handling.ShellIn),
                (0.31, 0.9, Handling.ShellIn),
                (0.42, 0.9, Handling.ShellIn),
                (0.53, 0.9, Handling.ShellIn),
                (0.64, 0.9, Handling.ShellIn),
                (0.82, 1, Handling.Lid)
            ),
        ],
        ["FlameThrower"] =
        [
            GunSound.Shoot(-22, SpecialGuns.Flame),
            GunSound.Reload(3.4f, (0.12, 0.8, Handling.Bottle), (0.54, 1, Handling.Bottle), (0.84, 0.8, Handling.DryClick)),
            new("ShootStart", -23, 2, SpecialGuns.FlameStart),
            new("ShootEnd", -26, 2, SpecialGuns.FlameEnd),
        ],
        ["M73A2"] =
        [
            GunSound.Shoot(-22, SpecialGuns.Lightning),
            GunSound.Reload(3.0f, (0.18, 0.8, Handling.MagazineOut), (0.60, 1, Handling.Cell)),
            new("ShootStart", -26, 1, SpecialGuns.LightningStart),
            new("ShootEnd", -27, 1, SpecialGuns.LightningEnd),
        ],
        ["SoundBreaker"] =
        [
            GunSound.Shoot(-17.5, SpecialGuns.FogHorn),
            GunSound.Reload(3.6f, (0.12, 0.9, Handling.Lid), (0.40, 0.7, Handling.Bottle), (0.74, 1, Handling.Cell)),
        ],
        ["Crossbow001"] =
        [
            GunSound.Shoot(-23, SpecialGuns.Crossbow),
            GunSound.Reload(0.9f, (0.10, 0.6, SpecialGuns.CrossbowString), (0.62, 0.8, Handling.DryClick)),
        ],
    };

    public static readonly Recipe[] Recipes =
    [
        .. Unmodelled.SelectMany(gun => gun.Value.Select(sound => sound.Of(gun.Key))),
        new("Sound/GunSounds/Empty", -31, 2, Handling.DryClick),
        new("Sound/GunSounds/EmptyReload", -30, 2, Handling.DryReload),
        new("Sound/GunSounds/GrenadeThrow", -29.5, 2, random => Powers.Whoosh(random, 0.38, 380, 2100).Add(Handling.DryClick(random), 0.03, 0.5)),
    ];
}
