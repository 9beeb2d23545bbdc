/*
 * Keeps the shader programs of one quality level: one property for each fixed pass, and a table of
 * variants for materials. Use finds a material's slot by shader kind and feature bits, has Compile
 * join the source on first need, binds the program and refreshes its light if that is out of date.
 * InvalidateLighting only raises a counter, which Use compares with the one noted for the slot.
 * High quality works out light in the fragment shader, low quality mostly in the vertex shader
 * through CompileQuick.
 */
using System.Numerics;
using SableFen.Engine.Shaders;

namespace SableFen.Engine;

/// <summary>All shader variants of one quality level, compiled on first use.</summary>
internal sealed class ShaderCache(bool detailed)
{
    /// <summary>
    /// Size of each kind's block in the tables. The feature bits together must stay below 512, or
    /// an index would run into the next kind's block.
    /// </summary>
    private const int Combinations = 512;
    /// <summary>
    /// Counts on Hard being the highest ShaderKind: a kind after it would index past the end of the
    /// tables.
    /// </summary>
    private const int Kinds = (int)ShaderKind.Hard + 1;

    /// <summary>
    /// Parameter names and values that Compile hands to the ShaderProgram with the source of
    /// ShaderKind.Painted, at either quality. A Vector4 made from one number has it in all four
    /// components.
    /// </summary>
    private static readonly (string, Vector4)[] painted =
    [
        ("tintOfAll", Vector4.One),
        ("detail", new Vector4(2.6f)),
        ("cloth", Vector4.One),
        ("frozen", Vector4.Zero),
        ("burnt", Vector4.Zero),
        ("flash", Vector4.Zero),
        ("gone", Vector4.Zero),
        ("backlight", Vector4.Zero),
        ("soaked0", Vector4.Zero),
        ("soaked1", Vector4.Zero),
        ("soaked2", Vector4.Zero),
        ("torn", Vector4.Zero),
        ("outline", Vector4.One),
        ("pores", Vector4.One),
        ("face", new Vector4(0f, 0f, 1f, 1e3f)), // Nothing lies so far in front.
        ("spilt", Vector4.Zero),
        ("splashed", Vector4.Zero),
        ("dyedTop", Vector4.Zero),
        ("dyedLegs", Vector4.Zero),
        ("dyedHair", Vector4.Zero),
        ("dyedSkin", Vector4.Zero),
        ("dyedCap", Vector4.Zero),
        ("waist", Vector4.Zero),
        ("neck", new Vector4(1e3f)), // Most wear nothing above it that has a colour of its own.
    ];

    /// <summary>
    /// For each kind that has no case of its own in Compile.
    /// </summary>
    private static readonly (string, Vector4)[] surface =
    [
        ("tintOfAll", Vector4.One),
        ("wetness", Vector4.Zero),
        ("emission", Vector4.Zero),
        ("gloss", new Vector4(0.08f)),
        ("baked", Vector4.Zero),
        ("grit", Vector4.Zero),
    ];

    private static readonly (string, Vector4)[] hard =
    [
        ("tintOfAll", Vector4.One),
        ("fill", Vector4.Zero),
        ("plating", Vector4.Zero),
    ];

    /// <summary>
    /// A slot is null until Use first needs that variant.
    /// </summary>
    private readonly ShaderProgram?[] lit = new ShaderProgram?[Combinations * Kinds];
    /// <summary>
    /// The lightVersion with which each slot last got its light. Both start at 0, so
    /// InvalidateLighting must run once before the first Use, or a new program would pass for up to
    /// date.
    /// </summary>
    private readonly int[] lightVersions = new int[Combinations * Kinds];
    private int lightVersion;

    /// <summary>
    /// DrawSky applies the light to it directly on each draw, so the light versions don't concern
    /// it.
    /// </summary>
    public ShaderProgram Sky { get; } =
        new(CommonShaders.ScreenVertex, CommonShaders.Header(detailed) + LightingShaders.Atmosphere + FullScreenShaders.Sky);
    public ShaderProgram Sprites { get; } = new(SpriteShaders.Vertex, SpriteShaders.Sprite);
    public ShaderProgram SoftSprites { get; } = new(SpriteShaders.Vertex, SpriteShaders.SoftSprite);
    public ShaderProgram Marks { get; } = new(SpriteShaders.Vertex, SpriteShaders.Mark);
    public ShaderProgram GroundShade { get; } =
        new(
            CommonShaders.Header(detailed, ShaderFeatures.Skinned) + LightingShaders.Atmosphere + SpriteShaders.GroundShadeVertex,
            SpriteShaders.GroundShade
        );
    public ShaderProgram Overlay { get; } = new(CommonShaders.ScreenVertex, FullScreenShaders.Overlay);
    public ShaderProgram RadialBlur { get; } = new(CommonShaders.ScreenVertex, FullScreenShaders.RadialBlur);
    /// <summary>
    /// At low quality SceneRenderer draws the picture through this into a second target, and from
    /// there through PostProcess into the window.
    /// </summary>
    public ShaderProgram EdgeBlur { get; } =
        new(FullScreenShaders.SmallPictureVertex, CommonShaders.Header(detailed) + FullScreenShaders.EdgeBlur);

    /// <summary>What puts the picture into the window.</summary>
    public ShaderProgram PostProcess { get; } =
        detailed
            ? new(CommonShaders.ScreenVertex, CommonShaders.Header(detailed) + FullScreenShaders.PostProcess)
            : new(FullScreenShaders.SmallPictureVertex, CommonShaders.Header(detailed) + FullScreenShaders.Upscale);
    public ShaderProgram Shadow { get; } = new(CommonShaders.ShadowVertex(false), CommonShaders.ShadowFragment);
    public ShaderProgram SkinnedShadow { get; } = new(CommonShaders.ShadowVertex(true), CommonShaders.ShadowFragment);

    /// <summary>Lights or camera changed: each program's uniforms are refreshed on its next use.</summary>
    public void InvalidateLighting() => lightVersion++;

    /// <summary>
    /// Only looks and compiles nothing, so the warm-up can ask which materials still need a first
    /// draw.
    /// </summary>
    public bool Has(Material material, bool skinned) => lit[IndexOf(material, skinned)] != null;

    /// <summary>The program for a material, in use and with the light of this view.</summary>
    public ShaderProgram Use(Material material, bool skinned, LightSetup setup, in CameraView view, ShadowMap? shadows)
    {
        int index = IndexOf(material, skinned);
        // The kind's part of the index is a multiple of 512, so the remainder is the features:
        // kind 2 with features 5 is slot 1029, and 1029 % 512 = 5. They come from the index and
        // not the material, because IndexOf has added Skinned and may have dropped Shiny.
        ShaderProgram program = lit[index] ??= Compile(material.Shader, (ShaderFeatures)(index % Combinations));
        program.Use();
        // Further materials of the same variant skip this, and then setup, view and shadows go
        // unread. Whoever changes one of them must call InvalidateLighting first.
        if (lightVersions[index] != lightVersion)
        {
            lightVersions[index] = lightVersion;
            setup.Apply(program, view, shadows, skinned);
        }

        return program;
    }

    /// <summary>
    /// At high quality Shiny is masked out, so materials that differ only in it share one slot and
    /// one program.
    /// </summary>
    private int IndexOf(Material material, bool skinned)
    {
        ShaderFeatures features = material.Features | (skinned ? ShaderFeatures.Skinned : ShaderFeatures.None);
        return (int)material.Shader * Combinations + (int)(detailed ? features & ~ShaderFeatures.Shiny : features);
    }

    /// <summary>
    /// The head carries the features and goes before both stages, so that they agree on them. Unlit
    /// and Shade return early because they take none of the lamps' source.
    /// </summary>
    private ShaderProgram Compile(ShaderKind kind, ShaderFeatures features)
    {
        string head = CommonShaders.Header(detailed, features);
        bool isSkinned = features.HasFlag(ShaderFeatures.Skinned);
        if (kind == ShaderKind.Unlit)
        {
            return new ShaderProgram(
                head + CommonShaders.Vertex(isSkinned),
                head + SurfaceShaders.Unlit,
                ("tintOfAll", Vector4.One)
            );
        }

        if (kind == ShaderKind.Shade)
        {
            // The atmosphere is joined to the vertex stage alone here, so the fragments get only
            // what the vertices hand on.
            return new ShaderProgram(
                head + LightingShaders.Atmosphere + CommonShaders.Vertex(isSkinned, SurfaceShaders.ShadeVertex),
                head + SurfaceShaders.Shade
            );
        }

        (string quickVertex, string fragment, (string, Vector4)[] parameters) = kind switch
        {
            ShaderKind.Painted => (SurfaceShaders.QuickPaintedVertex, SurfaceShaders.Painted, painted),
            ShaderKind.Hard => (HardSurfaceShader.QuickVertex, HardSurfaceShader.Fragment, hard),
            _ => (SurfaceShaders.QuickSurfaceVertex, detailed ? SurfaceShaders.Surface : SurfaceShaders.QuickSurface, surface),
        };
        // GLSL wants a function declared before its use, so the kind's own fragment comes last.
        // The quickVertex is for the low quality alone.
        return detailed
            ? new ShaderProgram(
                head + CommonShaders.Vertex(isSkinned),
                head
                    + CommonShaders.PlaceInputs
                    + LightingShaders.Atmosphere
                    + LightingShaders.Lamps
                    + LightingShaders.PixelLight
                    + fragment,
                parameters
            )
            : CompileQuick(features, head, quickVertex, fragment, parameters);
    }

    /// <summary>For the low quality: what changes slowly is worked out for the vertices.</summary>
    private static ShaderProgram CompileQuick(
        ShaderFeatures features,
        string head,
        string finish,
        string fragment,
        (string, Vector4)[] parameters
    )
    {
        // True only for wet or glass materials under a software renderer: glass on a graphics card
        // gets the plain variant. It decides three things that belong together: the declarations
        // in the vertex stage, the define in the head, and the changed fragment.
        bool isSkinned = features.HasFlag(ShaderFeatures.Skinned),
            handsOn = GameWindow.IsSoftwareRendered && (features & (ShaderFeatures.Wet | ShaderFeatures.Glass)) != 0;
        string vertexLight = LightingShaders.Torch + (handsOn ? FlatUniforms.Declarations : "") + LightingShaders.VertexLight;
        if (handsOn)
        {
            // Before the head is used below, so both stages see the define.
            head += "#define HANDED_ON\n";
        }

        // Joined before Receive gets it, so that the light functions are converted along with the
        // material's own code.
        fragment = LightingShaders.Atmosphere + LightingShaders.Torch + LightingShaders.InterpolatedLight + fragment;
        // The lamps' source goes to the vertex stage only. The fragment stage works with
        // interpolated light, and has the torch's source besides.
        return new ShaderProgram(
            head + LightingShaders.Atmosphere + LightingShaders.Lamps + CommonShaders.Vertex(isSkinned, vertexLight + finish),
            head + CommonShaders.PlaceInputs + (handsOn ? FlatUniforms.Receive(fragment) : fragment),
            parameters
        );
    }
}
