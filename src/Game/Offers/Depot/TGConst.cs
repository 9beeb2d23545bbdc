using SableFen.Game.Core;

namespace SableFen.Game.Offers;

/// <summary>What a spin costs, how fast the reels turn and how soon a free spin comes back.</summary>
public static class TGConst
{
    /// <summary>Gold for a spin, by reel.</summary>
    public static readonly IReadOnlyList<int> cost = [1, 1, 1];

    /// <summary>Free spins that a reel can hold.</summary>
    public static readonly IReadOnlyList<int> maxFreeSpin = [1, 1, 1];

    /// <summary>Interface units a second.</summary>
    public const float maxSpeed = 2000f;

    /// <summary>Cells that a spin passes: from the first up to, but not including, the second.</summary>
    public const int scrollMin = 22,
        scrollMax = 30;

    /// <summary>A reel slows down over its last cells. The slowest speed is this part of the highest.</summary>
    public const int scrollLimit = 18;

    private static readonly int[] timeToReSpin_normal = [120, 120, 300, 300, 600, 600, 1200],
        timeToReSpin_cheat = [30, 30, 30, 30, 30, 30, 30];

    /// <summary>Seconds until a used free spin is back. The list is walked as the player uses more of them.</summary>
    public static IReadOnlyList<int> TimeToReSpin => VSystem.instance.isUseCheat ? timeToReSpin_cheat : timeToReSpin_normal;
}
