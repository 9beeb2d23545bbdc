using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// Makes another person of a <see cref="Look"/>: bodies share their mesh, and its vertices are dyed while they are drawn. A dye colours
/// the brightness that is there, so patterns and dirt stay; its alpha is how much of the own colour it covers.
/// </summary>
public sealed record Guise(Color Top, Color Legs, Color Hair, Color Skin, float Height)
{
    /// <summary>Bodies of each look: enough that one of them stands out in any crowd.</summary>
    public const int Count = 7;

    private const float Covering = 0.9f,
        Faded = 0.25f;

    /// <summary>Between two colours of the same brightness that nobody takes for one.</summary>
    private const float Apart = 0.32f;

    private static readonly Vector3[] tops =
    [
        new(0.58f, 0.84f, 0.80f),
        new(1.16f, 0.70f, 0.60f),
        new(0.62f, 0.72f, 0.98f),
        new(1.12f, 0.98f, 0.62f),
        new(0.66f, 0.63f, 0.62f),
        new(1.02f, 0.80f, 0.98f),
        new(0.78f, 0.92f, 0.68f),
    ];

    private static readonly Vector3[] legs = [new(1.15f, 0.94f, 0.70f), new(0.55f, 0.62f, 0.80f), new(1.02f, 1.00f, 0.95f), new(0.55f, 0.52f, 0.51f)];

    /// <summary>These and complexions are the colours themselves.</summary>
    private static readonly Vector3[] hairs =
    [
        new(0.12f, 0.11f, 0.12f),
        new(0.50f, 0.39f, 0.22f),
        new(0.46f, 0.45f, 0.43f),
        new(0.40f, 0.19f, 0.09f),
        new(0.24f, 0.16f, 0.10f),
    ];

    private static readonly Vector3[] skins = [new(0.62f, 0.54f, 0.41f), new(0.47f, 0.53f, 0.58f), new(0.40f, 0.31f, 0.24f)];

    private static readonly float[] heights = [1, 1.05f, 0.95f, 0.98f];

    /// <summary>As whom a look comes first, second and so on.</summary>
    /// <param name="place">Of the look among its kind: neighbours wear other colours.</param>
    public static Guise Of(Look look, int place, int number, bool isUniformed)
    {
        Vector3 own = OwnTop(look);
        Vector3[] others = isUniformed ? tops : Array.FindAll(tops, top => Vector3.Distance(top / Brightness(top), own / Brightness(own)) > Apart);
        Color Pick(Vector3[] table, int step, float share) => Color.Of(table[(place * step + number - 1) % table.Length]).WithAlpha(share);
        return number == 0
            ? new Guise(default, default, default, default, 1)
            : new Guise(
                Pick(others, 3, isUniformed ? Faded : Covering),
                Pick(legs, 1, isUniformed ? Faded : Covering),
                Over(Pick(hairs, 2, 1), look.HairColor),
                Over(Pick(skins, 1, 0.6f), look.Skin == Complexion.Brown ? new(0.31f) : new(0.54f)),
                heights[number % heights.Length]
            );
    }

    /// <param name="waist">Metres in the bind pose: cloth above it belongs to the top.</param>
    public Material Dye(Material cloth, float waist) =>
        cloth.With("dyedTop", Top).With("dyedLegs", Legs).With("dyedHair", Hair).With("dyedSkin", Skin).With("waist", waist);

    /// <summary>The colour that one sees above the waist.</summary>
    internal Vector3 TopOn(Look look)
    {
        Vector3 own = OwnTop(look);
        return Vector3.Lerp(own, Brightness(own) * new Vector3(Top.R, Top.G, Top.B), Top.A);
    }

    /// <summary>Hue counts by itself, however dark the cloth is.</summary>
    internal static float Contrast(Vector3 one, Vector3 other) =>
        Vector3.Distance(one / Brightness(one), other / Brightness(other)) + MathF.Abs(Brightness(one) - Brightness(other));

    private static Vector3 OwnTop(Look look) =>
        look.Dyes.TryGetValue(MaterialId.Coat, out Dye coat) ? coat.Clean : look.Dyes.GetValueOrDefault(MaterialId.Shirt).Clean;

    private static float Brightness(Vector3 color) => MathF.Max(Vector3.Dot(color, new(0.3f, 0.6f, 0.1f)), 0.01f);

    /// <summary>The dye that gives this colour to what is painted in another.</summary>
    private static Color Over(Color wanted, Vector3 painted)
    {
        float bright = Brightness(painted);
        return new Color(wanted.R / bright, wanted.G / bright, wanted.B / bright, wanted.A);
    }
}
