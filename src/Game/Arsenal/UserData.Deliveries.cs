using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>The wait for a part that was ordered; none for another, and for one that lies there already.</summary>
    /// <param name="seconds">What the part's row says.</param>
    public Countdown? WaitForPart(int gun, GunPartType part, int seconds) =>
        upgradeDeliveryTime.TryGetValue(gun, out Dictionary<GunPartType, long>? parts) && parts.GetValueOrDefault(part) > 0
            ? parts.Read(part, TimeSpan.FromSeconds(seconds), static (ref long arrival, TimeSpan length) =>
                Countdown.Until(ref arrival, length, TimeForm.UtcTicks)
            )
            : null;
}
