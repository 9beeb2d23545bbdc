/*
 * Mixes the sound of one gun's reload from single handling noises. A row of the table holds a
 * length in seconds and steps of share, level and maker; Make turns each share into a start time,
 * runs the maker and adds what it returns to one signal. Because shares scale with the length, a
 * changed length moves the steps along with it.
 */
using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Guns;

/// <summary>
/// The sound of a whole reload, as long as the hands need for it. Steps stand at shares of that time: the magazine leaves at
/// a fifth, the new one is home at 0.62, and the rest belongs to the bolt.
/// </summary>
public sealed record Reload(string Gun, double Seconds, params (double Share, double Level, Func<Random, Signal> Step)[] Steps)
{
    /// <summary>
    /// Shares rise within each row and stay below 1, though Make checks neither. Makers are only
    /// named here and run later in Make, so one listed several times, like the shells of M3S90,
    /// draws new random values at each step.
    /// </summary>
    public static readonly Reload[] All =
    [
        new("M1911", 1.5, (0.20, 0.8, Handling.MagazineOut), (0.55, 1, Handling.MagazineIn), (0.74, 0.9, Handling.Bolt)),
        new("MP5", 2.1, (0.20, 0.8, Handling.MagazineOut), (0.57, 1, Handling.MagazineIn), (0.78, 1, Handling.Bolt)),
        new("P90", 2.4, (0.18, 0.7, Handling.MagazineOut), (0.52, 0.8, Handling.Lid), (0.60, 0.7, Handling.MagazineIn), (0.80, 0.8, Handling.Bolt)),
        new("AK47", 2.3, (0.20, 1, Handling.MagazineOut), (0.57, 1, Handling.MagazineIn), (0.78, 1, Handling.Bolt)),
        new(
            "M249",
            4.6,
            (0.08, 1, Handling.Lid),
            (0.22, 0.7, Handling.MagazineOut),
            (0.45, 0.8, Handling.MagazineIn),
            (0.56, 0.9, Handling.Belt),
            (0.74, 1, Handling.Lid),
            (0.86, 1, Handling.Bolt)
        ),
        new(
            "Minigun",
            5.2,
            (0.08, 0.8, Handling.MagazineOut),
            (0.30, 0.9, Handling.Belt),
            (0.48, 0.9, Handling.Belt),
            (0.64, 1, Handling.Lid),
            (0.80, 0.7, Handling.Cell)
        ),
        new(
            "M3S90",
            2.8,
            (0.10, 0.8, Handling.ShellIn),
            (0.27, 0.8, Handling.ShellIn),
            (0.44, 0.8, Handling.ShellIn),
            (0.61, 0.8, Handling.ShellIn),
            (0.82, 1, Handling.Pump)
        ),
        new(
            "XM1014",
            3.1,
            (0.10, 0.8, Handling.ShellIn),
            (0.25, 0.8, Handling.ShellIn),
            (0.40, 0.8, Handling.ShellIn),
            (0.55, 0.8, Handling.ShellIn),
            (0.70, 0.8, Handling.ShellIn),
            (0.84, 1, Handling.Bolt)
        ),
        new("AS50", 3.3, (0.18, 1, Handling.MagazineOut), (0.58, 1, Handling.MagazineIn), (0.72, 0.5, Handling.Cell), (0.86, 1, Handling.Bolt)),
        new("Magnum", 2.5, (0.08, 0.9, Handling.Cylinder), (0.24, 0.6, Handling.Casings), (0.56, 1, Handling.MagazineIn), (0.80, 0.9, Handling.Cylinder)),
        new("Sniper", 2.6, (0.20, 0.9, Handling.MagazineOut), (0.55, 1, Handling.MagazineIn), (0.72, 1, Handling.TurnBolt)),
        new("MCMilanCS5", 2.7, (0.20, 0.8, Handling.MagazineOut), (0.56, 0.9, Handling.MagazineIn), (0.74, 0.8, Handling.TurnBolt)),
        new(
            "MGL",
            4.2,
            (0.06, 1, Handling.Cylinder),
            (0.20, 0.9, Handling.ShellIn),
            (0.31, 0.9, Handling.ShellIn),
            (0.42, 0.9, Handling.ShellIn),
            (0.53, 0.9, Handling.ShellIn),
            (0.64, 0.9, Handling.ShellIn),
            (0.82, 1, Handling.Lid)
        ),
        new("FlameThrower", 3.4, (0.12, 0.8, Handling.Bottle), (0.54, 1, Handling.Bottle), (0.84, 0.8, Handling.DryClick)),
        new("M73A2", 3.0, (0.18, 0.8, Handling.MagazineOut), (0.60, 1, Handling.Cell)),
        new("SoundBreaker", 3.6, (0.12, 0.9, Handling.Lid), (0.40, 0.7, Handling.Bottle), (0.74, 1, Handling.Cell)),
        new("Crossbow001", 0.9, (0.10, 0.6, SpecialGuns.CrossbowString), (0.62, 0.8, Handling.DryClick)),
    ];

    /// <summary>
    /// Each step is normalised before it is added, so its level sets how strong it is in the mix.
    /// Draws from random come in the order cloth, step, level; another order changes what a given
    /// seed yields.
    /// </summary>
    public Signal Make(Random random)
    {
        var result = new Signal(Seconds);
        foreach (var (share, level, step) in Steps)
        {
            // Cloth starts 0.16 s ahead of its step: M249's first step falls at 0.08 * 4.6 = 0.368
            // s, its cloth at 0.208 s. Crossbow001's first step falls at 0.09 s, so its cloth
            // would start at -0.07 s and is held at 0.
            result.Add(Handling.Cloth(random, 0.22), Math.Max(0, (share * Seconds) - 0.16), 0.06);
            result.Add(step(random).Normalize(), share * Seconds, random.Vary(level, 0.1));
        }
        // No Normalize follows the sum, so steps that overlap add up as they fall.
        return result;
    }
}
