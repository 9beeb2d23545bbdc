using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Protocol;

namespace SableFen.Game.PlayerData;

/// <summary>
/// Older saves and copies hold some times in the device's zone. They are moved once, by the zone that the device is in now, so that
/// every wait goes on as it was.
/// </summary>
public sealed partial class UserData
{
    /// <summary>What was read holds its times in the server's zone. Whatever is written does.</summary>
    internal bool hasServerZone;

    internal void ConvertOlderTimes()
    {
        if (hasServerZone)
        {
            return;
        }

        hasServerZone = true;
        long fromServerFile = Clock.Zone.Ticks,
            fromDevice = FromDevice;
        Move(ref battlePassNewUserEndTime, fromServerFile);
        Move(ref TimeDetectUserViewAds, fromServerFile);
        MoveAll(serverTimeStartDailyPacks, fromServerFile);
        modEquip = ModManager.MoveTimes(modEquip, fromServerFile);
        foreach (LootBoxData chest in LootBoxSlots.OfType<LootBoxData>())
        {
            Move(ref chest.time, fromServerFile / TimeSpan.TicksPerSecond);
        }

        Move(ref firstStartTime, fromDevice);
        Move(ref lastLocalTimePlaying, fromDevice);
        Move(ref lastTimeOpenPromoPack, fromDevice);
        Move(ref lastTimeWaitPromoPack, fromDevice);
        Move(ref lastTimeOpenSpecialCashPack, fromDevice);
        Move(ref challengeMode_timeRechargeMarker, fromDevice);
        MoveAll(inventoryBoostItemTrialTime, fromDevice);
        Move(ref timeSaleEnd, fromDevice / TimeSpan.TicksPerSecond);
        Move(ref timeSaleBoostEnd, fromDevice / TimeSpan.TicksPerSecond);
        foreach ((int gun, string end) in inventoryOverHeat)
        {
            inventoryOverHeat[gun] = long.TryParse(end, out long second)
                ? $"{second + fromDevice / TimeSpan.TicksPerSecond}"
                : end;
        }

        DateTriggerMission = SameDay(new DateTime(Math.Max(0, DateTriggerMission)), TimeForm.Ticks);
        foreach ((int product, long midnight) in localTimeLastDailyPacks)
        {
            localTimeLastDailyPacks[product] = SameDay(TimeForm.FileTicks.Read(midnight + fromServerFile), TimeForm.FileTicks);
        }

        foreach ((int product, long owed) in localTimeStartDailyPacks)
        {
            localTimeStartDailyPacks[product] = owed < Offers.DialogDailyPack.FirstStartDate ? owed : owed + fromServerFile;
        }
    }

    /// <summary>What moves a time of the device's clock to the server's zone.</summary>
    internal static long FromDevice => (ServerTime.Zone - Clock.Zone).Ticks;

    /// <summary>They were another profile's.</summary>
    internal void ForgetFormerDays() =>
        (FormerDay, ReturnedDay, DayOfWonTrial, DayOfSkippedPopup, PassedPromo) = (0, 0, 0, 0, -1);

    /// <summary>What was done today by the device's date was done today.</summary>
    private static long SameDay(DateTime date, TimeForm form) => form.Of(date.Date == Clock.Now.Date ? GameDay.Today : date);

    private static void MoveAll(Dictionary<int, long> times, long by)
    {
        foreach (int key in times.Keys)
        {
            times[key] += by;
        }
    }

    /// <summary>0 is no time.</summary>
    private static void Move(ref long time, long by) => time = time > 0 ? time + by : time;
}
