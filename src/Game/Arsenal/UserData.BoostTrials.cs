using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>The profile keeps only the end of a timed trial. Nobody lends a boost for longer.</summary>
    private static readonly TimeSpan longestTrial = TimeSpan.FromDays(30);

    /// <summary>What is left of a boost's timed trial; none without one.</summary>
    public TimeSpan? TrialLeftOf(BoostItems boost) =>
        inventoryBoostItemTrialTime
            .Read((int)boost, longestTrial, static (ref long end, TimeSpan length) => Countdown.Until(ref end, length))
            ?.Left;
}
