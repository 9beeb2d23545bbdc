/*
 * Collects the faces of one place in a batch per surface, which callers fill through the indexer
 * or its shortcuts. Batches belong to one kit, while the materials are static and shared by all
 * kits; both come from the same table, so a batch's texture scale fits its material.
 */
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The values index the table of surfaces: a new one needs its row at the same position, or those
/// after it get the wrong look.
/// </summary>
public enum Surface
{
    Road,
    Brick,
    Plaster,
    Concrete,
    Painted,
    Glass,
    LitGlass,
}

/// <summary>All flat surfaces of a place, one batch for each material.</summary>
public sealed class PlaceKit
{
    private static readonly (float Repeats, Material Material)[] surfaces =
    [
        (0.24f, Of(Masonry.Asphalt).With("wetness", 1f).With("canyon", Street.HouseLine)),
        (0.40f, Of(Masonry.Brick)),
        (0.28f, Of(Masonry.Plaster)),
        (0.42f, Of(Masonry.Concrete).With("gloss", 0.25f)),
        (0.70f, Of(Masonry.Paint).With("gloss", 0.20f)),
        (0.20f, Of(Masonry.Paint).With("gloss", 1.6f)),
        (0.35f, Of(Masonry.Plaster).With("emission", 1.5f)),
    ];

    private readonly QuadBatch[] batches = Array.ConvertAll(surfaces, surface => new QuadBatch(surface.Repeats));

    public QuadBatch this[Surface surface] => batches[(int)surface];

    public QuadBatch Brick => this[Surface.Brick];
    public QuadBatch Plaster => this[Surface.Plaster];
    public QuadBatch Concrete => this[Surface.Concrete];
    public QuadBatch Painted => this[Surface.Painted];

    public static Material MaterialOf(Surface surface) => surfaces[(int)surface].Material;

    private static Material Of(Texture texture) => new(ShaderKind.Surface) { Texture = texture };
}
