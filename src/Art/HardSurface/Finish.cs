using System.Numerics;

namespace SableFen.Art.HardSurface;

/// <summary>What a part is made of. Vary one with <c>with</c>: <c>Finish.Polymer with { Color = ... }</c>.</summary>
/// <param name="Color">As seen in white light, not linear.</param>
/// <param name="Metal">1 mirrors its surroundings in its own colour, 0 scatters light.</param>
/// <param name="Wear">How readily its sharp edges lose their coat.</param>
/// <param name="GrainSize">Model units after which the grain repeats.</param>
public sealed record Finish(Vector3 Color, float Metal, float Gloss, float Wear, Grain Grain = Grain.Mottle, float GrainSize = 110)
{
    public static readonly Finish Blued = new(new(0.232f, 0.243f, 0.252f), 0.85f, 0.62f, 1);
    public static readonly Finish Phosphate = new(new(0.215f, 0.217f, 0.215f), 0.6f, 0.42f, 0.9f);
    public static readonly Finish Steel = new(new(0.520f, 0.520f, 0.520f), 1, 0.66f, 0.7f);
    public static readonly Finish Brass = new(new(0.620f, 0.490f, 0.250f), 1, 0.68f, 0);
    public static readonly Finish Copper = new(new(0.660f, 0.360f, 0.220f), 1, 0.6f, 0);
    public static readonly Finish Polymer = new(new(0.155f, 0.158f, 0.162f), 0, 0.36f, 0.55f);
    public static readonly Finish Olive = Polymer with { Color = new(0.235f, 0.245f, 0.185f) };
    public static readonly Finish Stippled = Polymer with { Gloss = 0.25f, Grain = Grain.Mesh, GrainSize = 150 };
    public static readonly Finish Rubber = new(new(0.115f, 0.112f, 0.110f), 0, 0.12f, 0);
    public static readonly Finish Walnut = new(new(0.300f, 0.195f, 0.130f), 0, 0.45f, 0.7f, Grain.Wood, 130);
    public static readonly Finish Laminate = Walnut with { Color = new(0.365f, 0.200f, 0.120f), Gloss = 0.52f };
    public static readonly Finish Chequered = Walnut with { Gloss = 0.3f, Grain = Grain.Mesh, GrainSize = 150 };
    public static readonly Finish RedPaint = new(new(0.500f, 0.120f, 0.095f), 0, 0.42f, 0);
    public static readonly Finish WhitePaint = new(new(0.820f, 0.800f, 0.720f), 0, 0.3f, 0);
    public static readonly Finish Glass = new(new(0.150f, 0.190f, 0.215f), 0.9f, 1, 0);

    /// <summary>For bores, slots and seams: what no light comes back from.</summary>
    public static readonly Finish Soot = new(new(0.045f), 0, 0.05f, 0);

    /// <summary>Emissive: screens, tubes, signal lamps. The shader knows them by a gloss of exactly 0.</summary>
    public static Finish Lamp(float red, float green, float blue) => new(new(red, green, blue), 0, 0, 0);
}
