using SableFen.Art.HardSurface;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Weapons;

/// <summary>The bullet that the camera rides: three times life size, with the rifling's grooves, so that its spin shows.</summary>
public static class BulletShape
{
    public static Mesh Mesh { get; } = new("gun/bullet", () => MeshBaker.Bake(Make(), new Weathering(GunDesign.Millimetre))) { HasLods = false };

    private static Part Make() =>
        Group(
            Lathe(Copper, "-60,10 -42,14 8,14r160 68,1.5", sides: 24),
            Rod(Phosphate, 7, (-60.5f, -58), bevel: 0),
            Box(Brass, 2.4f, (-40, -2), (13, 14.3f), 0).Yaw(5, -20).Radial(6)
        );
}
