/*
 * Builds the bolt from a shaft, a turned steel head with three blades, three red vanes and a white
 * band, then bakes it from millimetres.
 */
using SableFen.Art.HardSurface;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Weapons;

/// <summary>The crossbow's bolt around its middle, its point ahead.</summary>
public static class ArrowShape
{
    /// <summary>Millimetres.</summary>
    public const float Length = 400;

    public static Mesh Mesh { get; } = new("gun/arrow", () => MeshBaker.Bake(Make(), new Weathering(GunDesign.Millimetre))) { HasLods = false };

    /// <summary>
    /// Runs from -200 to 200, which must agree with Length. The shaft ends at 160, inside the head
    /// that begins at 146, so no gap shows.
    /// </summary>
    public static Part Make() =>
        Group(
            Rod(Laminate with { Color = new(0.52f, 0.40f, 0.25f) }, 4.5f, (-200, 160)),
            Lathe(Steel, "146,5.2 166,5.2 200,0.6"),
            Slab(Steel, 1.2f, "160,3 156,13 198,1", 0).Radial(3),
            Slab(RedPaint, 1, "-188,3 -190,17r4 -160,16r30 -118,3", 0).Radial(3),
            Rod(WhitePaint, 4.9f, (-114, -104), bevel: 0)
        );
}
