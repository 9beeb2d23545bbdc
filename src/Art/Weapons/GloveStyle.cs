/*
 * Holds the table of glove looks, each a name with one finish for leather, pad, thread and cloth.
 * The private helpers Hide, Yarn and Weave turn a colour into a finish, so entries mostly differ
 * in colour alone, and Named looks an entry up by its name.
 */
using SableFen.Art.HardSurface;

namespace SableFen.Art.Weapons;

/// <summary>What a pair of gloves and its sleeves are made of.</summary>
/// <param name="Name">As the glove table's column for materials has it.</param>
/// <param name="Pad">Knuckle guards and the strap.</param>
public sealed record GloveStyle(string Name, Finish Leather, Finish Pad, Finish Thread, Finish Cloth)
{
    /// <summary>
    /// Has to stay above All: static fields are initialised in the order of the text, and All reads
    /// Work and Work.Pad while it is being built.
    /// </summary>
    public static readonly GloveStyle Work = new(
        "Glove_Work",
        Hide(0.345f, 0.280f, 0.210f),
        new(new(0.165f, 0.150f, 0.135f), 0, 0.3f, 0.4f, Grain.Mottle, 50),
        Yarn(0.60f, 0.53f, 0.40f),
        Weave(0.225f, 0.250f, 0.235f)
    );

    public static readonly GloveStyle[] All =
    [
        Work,
        new("Glove_Watch", Hide(0.200f, 0.235f, 0.300f), Finish.Steel, Yarn(0.75f, 0.62f, 0.20f), Weave(0.130f, 0.170f, 0.260f)),
        new("Glove_Harvest", Hide(0.500f, 0.290f, 0.130f), Work.Pad, Yarn(0.12f, 0.10f, 0.09f), Weave(0.220f, 0.150f, 0.240f)),
        new("Glove_Frost", Hide(0.520f, 0.550f, 0.570f), Hide(0.220f, 0.420f, 0.580f), Finish.Lamp(0.5f, 0.85f, 1), Weave(0.300f, 0.335f, 0.370f)),
        new("Glove_Ember", Hide(0.125f, 0.110f, 0.105f), Finish.Copper, Finish.Lamp(1, 0.42f, 0.10f), Weave(0.300f, 0.120f, 0.095f)),
        new(
            "Glove_Surgeon",
            Hide(0.270f, 0.380f, 0.335f) with
            {
                Gloss = 0.7f,
                Wear = 0,
            },
            Hide(0.330f, 0.085f, 0.075f),
            Yarn(0.8f, 0.8f, 0.74f),
            Weave(0.600f, 0.600f, 0.550f)
        ),
        new(
            "Glove_Gilded",
            Hide(0.260f, 0.085f, 0.085f),
            Finish.Brass with
            {
                Color = new(0.64f, 0.49f, 0.21f),
            },
            Yarn(0.85f, 0.68f, 0.28f),
            Weave(0.125f, 0.120f, 0.125f)
        ),
    ];

    /// <summary>
    /// Derived anew from the leather at each call, so it follows any style: a red of 0.345 becomes
    /// 0.200.
    /// </summary>
    public Finish Seam => Leather with { Color = Leather.Color * 0.58f, Wear = 0 };

    /// <summary>
    /// The match is exact, including case, and an unknown name gives null, which the caller has to
    /// handle.
    /// </summary>
    public static GloveStyle? Named(string name) => Array.Find(All, style => style.Name == name);

    private static Finish Hide(float red, float green, float blue) => new(new(red, green, blue), 0, 0.26f, 0.3f, Grain.Mottle, 60);

    /// <summary>
    /// Keeps the mottled grain and the other values of Hide; only the wear is taken away.
    /// </summary>
    private static Finish Yarn(float red, float green, float blue) => Hide(red, green, blue) with { Wear = 0 };

    private static Finish Weave(float red, float green, float blue) => new(new(red, green, blue), 0, 0.05f, 0, Grain.Mesh, 85);
}
