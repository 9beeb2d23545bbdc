/*
 * Lists recipes for an empty trigger, an empty reload and a throw, each with two takes; the throw
 * lays a half-level click over a whoosh.
 */
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Guns;

/// <summary>Sounds of guns that no design carries.</summary>
public static class GunSounds
{
    public static readonly Recipe[] Recipes =
    [
        new("Sound/GunSounds/Empty", -31, 2, Handling.DryClick),
        new("Sound/GunSounds/EmptyReload", -30, 2, Handling.DryReload),
        new("Sound/GunSounds/GrenadeThrow", -29.5, 2, random => Powers.Whoosh(random, 0.38, 380, 2100).Add(Handling.DryClick(random), 0.03, 0.5)),
    ];
}
