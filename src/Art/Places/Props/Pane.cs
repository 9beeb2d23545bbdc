using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A dirty window pane, 1.8 by 1.4 metres, that shines and lets the dark behind it through.</summary>
public static class Pane
{
    public static readonly Mesh Mesh = new(() =>
    {
        var glass = new QuadBatch(0.2f);
        glass.AddFace(new Vector3(0.9f, -0.7f, 0f), new Vector3(-1.8f, 0f, 0f), new Vector3(0f, 1.4f, 0f), new Vector3(0.30f, 0.36f, 0.42f));
        return glass.Mesh;
    });

    public static readonly Material Material = new Material(ShaderKind.Surface)
    {
        Texture = Masonry.Paint,
        Tint = new Color(1f, 1f, 1f, 0.55f),
        IsTransparent = true,
    }.With("gloss", 1.6f);
}
