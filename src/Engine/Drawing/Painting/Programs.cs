/*
 * Builds and keeps the shader programs for one level of detail. Those for sky, sprites and shadows
 * are made with the object, while those for materials and the finish wait in arrays until they are
 * asked for. PlaceOf turns a material's kind and traits into an index, and Use fills that slot if
 * it is empty. ChangeLight only raises a counter, which Use compares with lightOf, so that a
 * program is given its light once for each change and not at each draw.
 */
using System.Numerics;
using SableFen.Engine.Shaders;

namespace SableFen.Engine;

/// <summary>All shaders of one quality, each made when it is first wanted.</summary>
internal sealed class Programs(bool detailed)
{
    /// <summary>
    /// PlaceOf adds the traits to a multiple of this. Their bits must stay below 64, or the index
    /// would run into the next kind.
    /// </summary>
    private const int Combinations = 64;

    private static readonly (string, Vector4)[] painted =
    [
        ("tintOfAll", Vector4.One), ("detail", new Vector4(2.6f)), ("cloth", Vector4.One),
        ("frozen", Vector4.Zero), ("burnt", Vector4.Zero), ("flash", Vector4.Zero), ("gone", Vector4.Zero), ("outline", Vector4.One),
    ];

    private static readonly (string, Vector4)[] surface =
    [
        ("tintOfAll", Vector4.One), ("wetness", Vector4.Zero), ("emission", Vector4.Zero),
        ("gloss", new Vector4(0.08f)), ("baked", Vector4.Zero), ("grit", Vector4.Zero),
    ];

    private readonly ShaderProgram?[] lit = new ShaderProgram?[Combinations * 3];
    private readonly ShaderProgram?[] finishes = new ShaderProgram?[2];
    /// <summary>
    /// The value of light that each program was last set up for. Both start at 0, so ChangeLight
    /// must come before the first Use, or a new program would pass for up to date.
    /// </summary>
    private readonly int[] lightOf = new int[Combinations * 3];
    private int light;

    public ShaderProgram Sky { get; } = new(Common.ScreenVertex, Common.Head(detailed) + Lighting.Air + WholePicture.Sky);
    public ShaderProgram Sprites { get; } = new(Surfaces.SpriteVertex, Surfaces.Sprite);
    public ShaderProgram Shadow { get; } = new(Common.ShadowVertex(false), Common.ShadowFragment);
    public ShaderProgram BendingShadow { get; } = new(Common.ShadowVertex(true), Common.ShadowFragment);

    /// <summary>Another light, or another camera: every program is told when it is next used.</summary>
    public void ChangeLight() => light++;

    /// <summary>
    /// Asks without making anything, so a rehearsal can tell which programs are still to come.
    /// </summary>
    public bool Has(Material material, bool bends) => lit[PlaceOf(material, bends)] != null;

    /// <summary>The program for a material, in use and with the light of this view.</summary>
    public ShaderProgram Use(Material material, bool bends, LightSetup setup, in CameraView view, ShadowMap? shadows)
    {
        int place = PlaceOf(material, bends);
        // Kind 1 with trait bits 5 has place 69, and 69 % 64 gives the 5 back. The traits come
        // from the place and not from the material, because PlaceOf may have dropped one.
        ShaderProgram program = lit[place] ??= Make(material.Shader, (Traits)(place % Combinations));
        program.Use();
        if (lightOf[place] != light)
        {
            lightOf[place] = light;
            setup.Apply(program, view, shadows);
        }

        return program;
    }

    public ShaderProgram Finish(bool changed) => finishes[changed ? 1 : 0] ??= new ShaderProgram(
        Common.ScreenVertex, Common.Head(detailed, changed ? Traits.Changed : Traits.None) + WholePicture.Finish);

    private int PlaceOf(Material material, bool bends)
    {
        Traits traits = material.Traits | (bends ? Traits.Bends : Traits.None);
        // The detailed quality ignores Shiny, so materials that differ in nothing else share one
        // program.
        return (int)material.Shader * Combinations + (int)(detailed ? traits & ~Traits.Shiny : traits);
    }

    private ShaderProgram Make(ShaderKind kind, Traits traits)
    {
        string vertex = Common.Vertex(traits.HasFlag(Traits.Bends)), head = Common.Head(detailed, traits);
        return kind switch
        {
            ShaderKind.Painted => new ShaderProgram(vertex, head + Lighting.Air + Lighting.Light + Surfaces.Painted, painted),
            ShaderKind.Surface => new ShaderProgram(vertex, head + Lighting.Air + Lighting.Light + Surfaces.Surface, surface),
            _ => new ShaderProgram(vertex, head + Surfaces.Plain, ("tintOfAll", Vector4.One)),
        };
    }
}
