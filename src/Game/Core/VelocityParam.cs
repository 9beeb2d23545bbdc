using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>Three walking paces, and the share of zombies that each difficulty gives the first two. No table fills them.</summary>
public sealed class VelocityParam
{
    private static readonly RunSlot<VelocityParam> slot = new(() => new VelocityParam());

    public float FAST,
        NORMAL,
        SLOW;
    public float RATE_EASY_FAST,
        RATE_EASY_NORMAL,
        RATE_NORMAL_FAST,
        RATE_NORMAL_NORMAL;

    public static VelocityParam instance => slot.Value;
}
