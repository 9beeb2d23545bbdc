using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

/// <summary>A daily pack pays its share once a day. The profile keeps when it was bought, how many days it owes, and the last one paid.</summary>
public sealed partial class UserData
{
    /// <summary>Days since a pack last paid; none for a pack that the player does not have.</summary>
    public int? DaysSinceShareOf(int product) => DaysSince(localTimeLastDailyPacks, product);

    /// <summary>Days since a pack was bought, as an older save keeps them.</summary>
    public int? DaysSinceFirstShareOf(int product) => DaysSince(localTimeStartDailyPacks, product);

    /// <summary>Marks today's share as paid.</summary>
    public void TakeShareOf(int product) => localTimeLastDailyPacks[product] = TimeForm.FileTicks.Of(GameDay.Today);

    /// <summary>Until a pack can be bought again; none for a pack that the player does not have.</summary>
    public Countdown? WaitForPack(int product, int days) =>
        serverTimeStartDailyPacks.Read(product, TimeSpan.FromDays(days), static (ref long start, TimeSpan length) =>
            Countdown.Since(ref start, length, TimeForm.FileTicks)
        );

    private static int? DaysSince(Dictionary<int, long> dates, int product) =>
        dates.Read(product, default, static (ref long date, TimeSpan _) => GameDay.Since(ref date, TimeForm.FileTicks));
}
