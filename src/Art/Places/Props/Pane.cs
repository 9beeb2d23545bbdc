using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A dirty window pane, set into the wall of a <see cref="Booth"/>, that shines and lets the dark behind it through.</summary>
public static class Pane
{
    public static readonly Vector2 Size = new(Booth.HalfOpening * 2f, Booth.Lintel - Booth.Sill);

    /// <summary>Metres that the glass reaches into the wall, and higher up into the torn sides of trams.</summary>
    private const float Aside = 0.1f,
        Upwards = 0.3f;

    /// <summary>Metres behind the wall's front. A tram leans back by nearly as much, and the wall of a <see cref="Booth"/> is a little thicker.</summary>
    private const float Recess = 0.085f;

    /// <summary>Metres from the ground to its middle.</summary>
    public const float Middle = (Booth.Sill + Booth.Lintel) / 2f;

    public static readonly Mesh Mesh = new(() =>
    {
        var glass = new QuadBatch(0.2f);
        Vector3 corner = new(Size.X / 2f + Aside, -Size.Y / 2f, -Recess);
        glass.AddFace(corner, new Vector3(-Size.X - 2f * Aside, 0f, 0f), new Vector3(0f, Size.Y + Upwards, 0f), new Vector3(0.30f, 0.36f, 0.42f));
        return glass.Mesh;
    });

    public static readonly Material Material = new Material(ShaderKind.Surface)
    {
        Texture = Masonry.Paint,
        Tint = new Color(1f, 1f, 1f, 0.55f),
        IsTransparent = true,
    }.With("gloss", 1.6f);
}
