using System.Numerics;
using SableFen.Engine.Shaders;

namespace SableFen.Engine;

/// <summary>All shaders of one quality.</summary>
internal sealed class Programs
{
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

    private readonly ShaderProgram[] still;
    private readonly ShaderProgram[] bending;

    public Programs(bool detailed)
    {
        string head = Common.Head(detailed), lit = head + Lighting.Air + Lighting.Light;
        ShaderProgram[] Make(bool bends) =>
        [
            new(Common.Vertex(bends), lit + Surfaces.Painted, painted),
            new(Common.Vertex(bends), lit + Surfaces.Surface, surface),
            new(Common.Vertex(bends), head + Surfaces.Plain, ("tintOfAll", Vector4.One)),
        ];

        still = Make(false);
        bending = Make(true);
        Sky = new ShaderProgram(Common.ScreenVertex, head + Lighting.Air + WholePicture.Sky);
        Finish = new ShaderProgram(Common.ScreenVertex, head + WholePicture.Finish);
        Sprites = new ShaderProgram(Surfaces.SpriteVertex, Surfaces.Sprite);
        Shadow = new ShaderProgram(Common.ShadowVertex(false), Common.ShadowFragment);
        BendingShadow = new ShaderProgram(Common.ShadowVertex(true), Common.ShadowFragment);
    }

    public ShaderProgram Sky { get; }
    public ShaderProgram Finish { get; }
    public ShaderProgram Sprites { get; }
    public ShaderProgram Shadow { get; }
    public ShaderProgram BendingShadow { get; }

    public ShaderProgram Of(ShaderKind kind, bool bends) => (bends ? bending : still)[(int)kind];

    public void ApplyLight(LightSetup light, in CameraView view, ShadowMap? shadows)
    {
        foreach (ShaderProgram program in still)
        {
            light.Apply(program, view, shadows);
        }

        foreach (ShaderProgram program in bending)
        {
            light.Apply(program, view, shadows);
        }

        light.Apply(Sky, view, shadows);
    }
}
