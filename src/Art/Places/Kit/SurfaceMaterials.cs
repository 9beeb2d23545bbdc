using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>What the flat faces of places are made of.</summary>
public enum Surface
{
    Road,
    Cobble,
    Mud,
    Snow,
    Ballast,

    /// <summary>Large dressed blocks.</summary>
    Stone,

    /// <summary>Riveted steel panels.</summary>
    Plate,
    Concrete,
    Brick,
    Plaster,
    Painted,

    /// <summary>Stalks, made of <see cref="QuadBatch.AddSpike"/>.</summary>
    Reed,
    Timber,
    Slate,
    Iron,

    /// <summary>Iron underfoot, worn bright and wet. It mirrors the sky, also where a shadow takes the moon's highlight from it.</summary>
    Rail,
    Tiles,

    /// <summary>Tiles underfoot, mopped long ago and wet again.</summary>
    WardFloor,
    Water,

    /// <summary>What fills a tank, lit from inside.</summary>
    Liquid,
    Glass,
    LitGlass,
    Glow,
}

/// <summary>The look of each surface.</summary>
public static class SurfaceMaterials
{
    /// <summary>The brightest baked light that a vertex can store.</summary>
    internal const float MaxLight = 9f;

    private static readonly (float Repeats, Material Material)[] all =
    [
        (0.24f, Of(Masonry.Asphalt).With("wetness", 1f).With("grit", 1f)),
        (0.42f, Of(Paving.Cobble).With("wetness", 0.9f)),
        (0.24f, Of(Soil.Mud).With("wetness", 0.8f)),
        (0.20f, Of(Soil.Snow).With("gloss", 0.1f)),
        (1f, Of(TrackBed.Texture).With("gloss", 0.1f)), // mapped by the track
        (0.26f, Of(Cladding.Ashlar)),
        (0.40f, Of(Cladding.Plate).With("gloss", 0.40f)),
        (0.42f, Of(Masonry.Concrete).With("gloss", 0.25f)),
        (0.40f, Of(Masonry.Brick)),
        (0.28f, Of(Masonry.Plaster)),
        (0.70f, Of(Masonry.Paint).With("gloss", 0.20f)),
        (0.70f, Of(Masonry.Paint).With("slender", 0.03f)),
        (0.55f, Of(Paving.Timber).With("gloss", 0.12f)),
        (0.45f, Of(Paving.Slate).With("gloss", 0.35f)),
        (0.50f, Of(Paving.Iron).With("gloss", 0.45f)),
        (1.40f, Of(Paving.RailHead).With("wetness", 1.35f)),
        (0.60f, Of(Paving.Tiles).With("gloss", 0.55f)),
        (0.42f, Of(Paving.Tiles).With("wetness", 0.8f)),
        (0.09f, Of(Fluids.Water).With("wetness", 2f)),
        (0.12f, Of(Fluids.Murk).With("emission", 3f)),
        (0.20f, Of(Masonry.Paint).With("gloss", 1.6f)),
        (0.35f, Of(Fluids.Murk).With("emission", 1.5f)),
        (0.35f, Of(Masonry.Paint).With("emission", 9f)),
    ];

    public static int Count => all.Length;

    /// <summary>Metres across a board of the timber's texture.</summary>
    public static float Board => 1f / (RepeatsOf(Surface.Timber) * Paving.Boards);

    public static float RepeatsOf(Surface surface) => all[(int)surface].Repeats;

    public static Material MaterialOf(Surface surface) => all[(int)surface].Material;

    /// <summary>How much a surface shines by itself.</summary>
    internal static float EmissionOf(Surface surface) => MaterialOf(surface).GetFloat("emission");

    private static Material Of(Texture texture) => new Material(ShaderKind.Surface) { Texture = texture }.With("baked", new Color(1f, MaxLight, 0f, 0f));
}
