using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>The wait for a part that was ordered; none for another, and for one that lies there already.</summary>
    /// <param name="seconds">What the part's row says.</param>
    public Countdown? WaitForPart(int gun, GunPartType part, int seconds)
    {
        if (!upgradeDeliveryTime.TryGetValue(gun, out Dictionary<GunPartType, long>? parts))
        {
            return null;
        }

        ref long arrival = ref CollectionsMarshal.GetValueRefOrNullRef(parts, part);
        return Unsafe.IsNullRef(ref arrival) || arrival <= 0
            ? null
            : Countdown.Until(ref arrival, TimeSpan.FromSeconds(seconds), TimeForm.UtcTicks);
    }
}
