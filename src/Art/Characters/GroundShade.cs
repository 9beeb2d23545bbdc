using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>Where bodies darken the ground.</summary>
internal static class GroundShade
{
    /// <summary>Who has fallen or crawls lies on his trunk. While he stands, it is too high to leave any shade.</summary>
    /// <param name="size">Compared with a man's.</param>
    public static Foot[] Of(Skeleton skeleton, float size, IEnumerable<Foot> soles) =>
        [.. soles, .. new[] { Bip.Pelvis, Bip.Spine2, Bip.Head }.Select(bone => new Foot(skeleton.Index(bone), skeleton[bone].Position, size))];
}
