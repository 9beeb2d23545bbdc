using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Fighters;

/// <summary>
/// Tells fighters in the same gear apart: each has cloth and a cap of his own colours, which may be brighter than white.
/// Leather, brass and steel stay as they are, and show whose set it is.
/// </summary>
public static class FighterDyes
{
    private const float Waist = 0.98f,
        Neck = 1.56f;

    private static readonly Color navy = new(0.34f, 0.56f, 1.10f),
        green = new(0.58f, 0.98f, 0.50f),
        rust = new(1.50f, 0.66f, 0.36f),
        soot = new(0.42f, 0.42f, 0.46f),
        mustard = new(1.50f, 1.06f, 0.34f),
        teal = new(0.36f, 1.00f, 0.98f),
        wine = new(1.10f, 0.34f, 0.42f),
        chalk = new(1.62f, 1.58f, 1.48f);

    /// <summary>Caps are of dark wool.</summary>
    private const float Bright = 1.7f;

    private static readonly (Color Top, Color Legs, Color Cap)[] all =
    [
        (navy, soot, mustard),
        (green, rust, chalk),
        (wine, navy, soot),
        (chalk, navy, navy),
        (mustard, soot, green),
        (soot, soot, rust),
        (teal, rust, wine),
        (rust, green, teal),
        (navy, chalk, chalk),
        (green, soot, mustard),
    ];

    /// <summary>The same gear as this fighter wears it.</summary>
    /// <param name="number">Of the fighter, from 1; for 0 it stays as it was made.</param>
    public static Material Dye(Material gear, int number)
    {
        if (number == 0)
        {
            return gear;
        }

        (Color top, Color legs, Color cap) = all[(number - 1) % all.Length];
        return gear.Copy().WithDyes(top.WithAlpha(0.74f), legs.WithAlpha(0.55f), Color.Of(cap.Rgb * Bright).WithAlpha(0.86f), Waist, Neck);
    }
}
