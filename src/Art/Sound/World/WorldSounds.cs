/*
 * Lists the recipes for impacts, bodies, doors, powers and quiet scenes, each tying a sound's path
 * to the method that makes it. The makers are stored as delegates, so building the table
 * synthesises nothing; a signal comes into being only when a recipe's maker is called with a
 * Random. The path does not follow the class: Firework and Crackers come from Powers but stand
 * under Sound/World.
 */
using SableFen.Art.Sound.Guns;

namespace SableFen.Art.Sound.World;

/// <summary>Everything that is struck, broken, burnt or walked on.</summary>
public static class WorldSounds
{
    /// <summary>
    /// Stray wraps a surface in a maker that also receives the take number and adds a ricochet when
    /// it divides by 3, so takes 0 and 3 sing while 1, 2, 4 and 5 are the bare surface.
    /// GiantPowerBlow is mixed here: both parts are normalised first, so that 0.8 is a true ratio
    /// between them.
    /// </summary>
    public static readonly Recipe[] Recipes =
    [
        new("Sound/Impacts/Wall", -33, 6, Impacts.Stray(Impacts.Brick)),
        new("Sound/Impacts/Ground", -34, 6, Impacts.Stray(Impacts.Ground)),
        new("Sound/Impacts/Iron", -32, 6, Impacts.Stray(Impacts.SheetMetal)),
        new("Sound/Impacts/Wood", -32, 4, Impacts.Wood),
        new("Sound/Impacts/Flesh", -29.9, 4, Impacts.Flesh) { IsInFront = true },
        new("Sound/Impacts/Protected", -31, 4, Impacts.Protected),
        new("Sound/Impacts/Burn", -33, 5, Impacts.Burn),
        new("Sound/Impacts/Wave", -31, 4, Impacts.Wave),
        new("Sound/Impacts/Shell", -41, 4, Handling.ShellOnAsphalt),
        new("Sound/World/Explosion", -15.7, 3, Bodies.Explosion) { IsInFront = true },
        new("Sound/World/BodyFall", -25, 3, Bodies.Fall),
        new("Sound/World/Splash", -26, 4, Liquids.Splash),
        new("Sound/World/Footstep", -30, 6, Bodies.Footstep),
        new("Sound/World/DraggingFoot", -30, 4, Bodies.DraggingFoot),
        new("Sound/World/GiantStep", -24, 4, Bodies.GiantStep),
        new("Sound/World/GiantBlow", -18, 2, Bodies.GiantBlow),
        new("Sound/World/GiantPowerBlow", -16, 1, random => Bodies.GiantBlow(random).Normalize().Add(Bodies.Explosion(random).Normalize(), 0.01, 0.8)),
        new("Sound/World/LimbBurst", -24, 4, Bodies.LimbBurst),
        new("Sound/World/BodyBurst", -22, 3, Bodies.BodyBurst),
        new("Sound/World/Knife", -24, 2, Powers.Knife),
        new("Sound/World/WindowBroken", -22, 2, Barriers.Window),
        new("Sound/World/DoorKick", -21, 2, Barriers.DoorKick),
        new("Sound/World/DoorCreak", -30, 1, Barriers.DoorCreak),
        new("Sound/World/SlowMotion", -25, 3, Stillness.SlowMotion),
        new("Sound/World/Buoy", -23, 3, Stillness.Buoy),
        new("Sound/World/Mooring", -23, 6, Stillness.Mooring),
        new("Sound/Powers/IceShot", -24, 1, Powers.IceShot),
        new("Sound/Powers/IceBurst", -21, 2, Powers.IceBurst),
        new("Sound/Powers/FireShot", -24, 1, Powers.FireShot),
        new("Sound/Powers/FireBurst", -21, 2, Powers.FireBurst),
        new("Sound/World/Firework", -24, 3, Powers.Firework),
        new("Sound/World/Crackers", -25, 1, Powers.Crackers),
    ];
}
