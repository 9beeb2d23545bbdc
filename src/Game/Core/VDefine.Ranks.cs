/*
 * Each property returns a reference to a field of the RankLimits held in one slot, so assigning to
 * the property changes the limit itself, and later reads through the same instance see the new
 * number.
 */
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The limits that a test of the rank system may replace for one run.</summary>
public static partial class VDefine
{
    private static readonly RunSlot<RankLimits> ranks = new(() => new RankLimits(), SlotLife.Run);

    public static ref int MIN_LEVEL_UNLOCK_ENLESS_MISSION => ref ranks.Value.Endless;

    public static ref int LEVEL_UNLOCK_CHALLENGE_MODE => ref ranks.Value.Challenge;

    public static ref int MAX_DAILY_MISSION_SHOW => ref ranks.Value.DailyQuests;

    public static ref int MAX_GUN_LEVEL => ref ranks.Value.GunLevel;

    private sealed class RankLimits
    {
        public int Endless = 6;
        public int Challenge = 5;
        /// <summary>
        /// Starts at 0, having no initializer.
        /// </summary>
        public int DailyQuests;
        public int GunLevel = int.MaxValue;
    }
}
