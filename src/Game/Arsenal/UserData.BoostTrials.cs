using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>The profile keeps only the end of a timed trial. Nobody lends a boost for longer.</summary>
    private static readonly TimeSpan longestTrial = TimeSpan.FromDays(30);

    /// <summary>What is left of a boost's timed trial; none without one.</summary>
    public TimeSpan? TrialLeftOf(BoostItems boost)
    {
        ref long end = ref CollectionsMarshal.GetValueRefOrNullRef(inventoryBoostItemTrialTime, (int)boost);
        return Unsafe.IsNullRef(ref end) ? null : Countdown.Until(ref end, longestTrial).Left;
    }
}
