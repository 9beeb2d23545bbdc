using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// Makes another person of a <see cref="Look"/>: bodies share their mesh, and its vertices are dyed and may be mirrored while they are
/// drawn. A dye colours the brightness that is there, so patterns and dirt stay; its alpha is how much of the own colour it covers.
/// </summary>
public sealed record Guise(Color Top, Color Legs, Color Hair, Color Skin, float Height, bool IsMirrored, bool HasOtherMarks)
{
    /// <summary>Bodies of each look: enough that one of them stands out in any crowd.</summary>
    public const int Count = 7;

    private const float Covering = 0.9f;

    /// <summary>Metres in the bind pose. Collars end below it.</summary>
    private const float Neck = 1.61f;

    /// <summary>Cloth above this would glow in a flashlight.</summary>
    private const float Brightest = 0.80f;

    /// <summary>These, hair and complexions are the colours themselves. Each has another name.</summary>
    private static readonly Vector3[] clothes =
    [
        new(0.43f, 0.20f, 0.17f),
        new(0.59f, 0.49f, 0.27f),
        new(0.29f, 0.39f, 0.30f),
        new(0.27f, 0.34f, 0.47f),
        new(0.38f, 0.26f, 0.35f),
        new(0.62f, 0.62f, 0.57f),
        new(0.17f, 0.17f, 0.18f),
        new(0.63f, 0.44f, 0.45f),
    ];

    private static readonly Vector3[] uniforms =
    [
        new(0.62f, 0.37f, 0.20f),
        new(0.62f, 0.64f, 0.30f),
        new(0.27f, 0.35f, 0.47f),
        new(0.62f, 0.62f, 0.58f),
        new(0.16f, 0.16f, 0.18f),
        new(0.42f, 0.36f, 0.25f),
        new(0.26f, 0.38f, 0.30f),
    ];

    private static readonly Vector3[] legs = [new(1.15f, 0.94f, 0.70f), new(0.55f, 0.62f, 0.80f), new(1.02f, 1.00f, 0.95f), new(0.55f, 0.52f, 0.51f)];

    private static readonly Vector3[] hairs =
    [
        new(0.13f, 0.12f, 0.13f),
        new(0.40f, 0.32f, 0.21f),
        new(0.46f, 0.45f, 0.43f),
        new(0.36f, 0.23f, 0.16f),
        new(0.25f, 0.19f, 0.14f),
    ];

    private static readonly Vector3[] skins = [new(0.62f, 0.54f, 0.41f), new(0.47f, 0.53f, 0.58f), new(0.40f, 0.31f, 0.24f)];

    private static readonly float[] heights = [1, 1.05f, 0.95f, 0.98f];

    /// <summary>Coprime to the number of spills, so that neither neighbours nor those in the same clothes share one.</summary>
    private const int SpillStep = 3;

    /// <summary>Whose own clothes these are.</summary>
    private static readonly Guise none = new(default, default, default, default, 1, IsMirrored: false, HasOtherMarks: false);

    public Spill Spill { get; private init; }

    /// <summary>Everybody that a look comes as.</summary>
    /// <param name="place">Of the look among its kind: neighbours differ in what lies below the waist, hair and skin, too.</param>
    public static IReadOnlyList<Guise> AllOf(Look look, int place, bool isUniformed)
    {
        Color Pick(Vector3[] table, int step, int number, float share) => Color.Of(table[(place * step + number) % table.Length]).WithAlpha(share);
        return
        [
            none with
            {
                Spill = Spill.Of(place * SpillStep),
            },
            .. Tops(look, isUniformed ? uniforms : clothes)
                .Select(
                    (top, number) =>
                        new Guise(
                            top,
                            Pick(legs, 1, number, Covering),
                            Over(Pick(hairs, 2, number, 1), FleshPainter.Sooty(look.HairColor, look.Soot)),
                            Over(Pick(skins, 1, number, 0.6f), look.Skin == Complexion.Brown ? new(0.31f) : new(0.54f)),
                            heights[(number + 1) % heights.Length],
                            IsMirrored: number % 2 == 0 && !look.IsLettered,
                            HasOtherMarks: number % 3 != 2
                        )
                        {
                            Spill = Spill.Of(place * SpillStep + number + 1),
                        }
                ),
        ];
    }

    /// <summary>A cap has the colour of the trousers, which are less bright than shirts.</summary>
    /// <param name="waist">Metres in the bind pose: cloth above it belongs to the top.</param>
    public Material Dye(Material cloth, float waist) => Spill.On(cloth.WithDyes(Top, Legs, Legs, waist, Neck).With("dyedHair", Hair).With("dyedSkin", Skin));

    /// <summary>Painted anew, the same face has other wounds.</summary>
    public Face Marked(Face face) => HasOtherMarks ? face.WithOtherMarks() : face;

    /// <summary>What the top looks like on somebody, in OKLab.</summary>
    public Vector3 TopOn(Look look) => ToOklab(On(Painted(look), Top));

    /// <summary>Light counts half: the same shirt is darker in the next man's shadow.</summary>
    public static float ColorDistance(Vector3 one, Vector3 other) => ((one - other) * new Vector3(0.5f, 1, 1)).Length();

    private static Vector3 Painted(Look look) => FleshPainter.Sooty(FleshPainter.Dusty(look.MainCloth.Clean), look.Soot);

    /// <summary>Of all colours those that look least like each other on this look, and like what it wore itself.</summary>
    private static IEnumerable<Color> Tops(Look look, Vector3[] table)
    {
        Vector3 own = Painted(look);
        float most = Brightest / look.Woven.Max(dye => MathF.Max(Brightness(dye.Clean), Brightness(dye.Second)));
        List<Color> left = [.. table.Select(wanted => Over(Color.Of(wanted), own)).Select(dye => Dimmed(dye, most).WithAlpha(Covering))];
        List<Vector3> worn = [ToOklab(own)];
        while (worn.Count < Count)
        {
            Vector3 Seen(Color dye) => ToOklab(On(own, dye));
            Color next = left.MaxBy(dye => worn.Min(other => ColorDistance(Seen(dye), other)));
            left.Remove(next);
            worn.Add(Seen(next));
            yield return next;
        }
    }

    /// <param name="color">In OKLab, where distances are as large as they look; as painted, with a gamma of 2.2.</param>
    private static Vector3 ToOklab(Vector3 color)
    {
        Vector3 light = new(MathF.Pow(color.X, 2.2f), MathF.Pow(color.Y, 2.2f), MathF.Pow(color.Z, 2.2f));
        float l = MathF.Cbrt(Vector3.Dot(light, new(0.4122f, 0.5363f, 0.0514f))),
            m = MathF.Cbrt(Vector3.Dot(light, new(0.2119f, 0.6807f, 0.1074f))),
            s = MathF.Cbrt(Vector3.Dot(light, new(0.0883f, 0.2817f, 0.6300f)));
        return new(0.2105f * l + 0.7936f * m - 0.0041f * s, 1.9780f * l - 2.4286f * m + 0.4506f * s, 0.0259f * l + 0.7828f * m - 0.8087f * s);
    }

    private static Vector3 On(Vector3 painted, Color dye) => Vector3.Lerp(painted, Brightness(painted) * dye.Rgb, dye.A);

    private static Color Dimmed(Color dye, float most) => Color.Of(dye.Rgb * MathF.Min(1, most / Brightness(dye.Rgb)));

    private static float Brightness(Vector3 color) => MathF.Max(Vector3.Dot(color, new(0.3f, 0.6f, 0.1f)), 0.01f);

    /// <summary>The dye that gives this colour to what is painted in another.</summary>
    private static Color Over(Color wanted, Vector3 painted) => Color.Of(wanted.Rgb / Brightness(painted)).WithAlpha(wanted.A);
}
