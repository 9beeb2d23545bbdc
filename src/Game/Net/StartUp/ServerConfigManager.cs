using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>
/// What the game server said at the start of the run, with the values that hold while it has said nothing, and its clock.
/// The server's times are wall-clock times of its own zone. They are taken as they stand everywhere, whatever the device's zone, so
/// that the clock, the ends of events and saved waits compare directly.
/// </summary>
public sealed partial class ServerConfigManager : SingletonMono<ServerConfigManager>
{
    /// <summary>The time as the server last wrote it.</summary>
    public string servertime = "";

    public bool HaveServerTime;

    /// <summary>File-time ticks when the server's time was heard, and the real time of the run at that moment.</summary>
    public long lServerTimeFromStartUp;
    public double fTimeFromGetServerTime;

    /// <summary>The days of everybody's events. A new player's own battle pass has others: <see cref="Events.LiveEvent"/>.</summary>
    public DateTime startSpecEvent,
        endSpecEvent,
        startBattlePassEvent,
        endBattlePassEvent;
    public bool isSpecEventValid;
    public string lazyEventForCountries = "";
    public List<string>? lazyEventSegmentInfos;
    public int eventLoopId;

    /// <summary>Store prices in cents become rewards in cash and gold through these.</summary>
    public int divCash = 10,
        divGold = 10;

    public bool AllowShowRating;

    /// <summary>The server's clock as file-time ticks. Until it is heard, the device's clock stands in.</summary>
    public long lServerTime => lServerTimeFromStartUp + (long)(Clock.RealTime - fTimeFromGetServerTime) * TimeSpan.TicksPerSecond;

    /// <summary>The server's wall clock.</summary>
    public DateTime ServerNow =>
        TimeForm.FileTicks.Read(
            lServerTimeFromStartUp + (long)((Clock.RealTime - fTimeFromGetServerTime) * TimeSpan.TicksPerSecond)
        );

    /// <summary>The time at the start as it has run on since, whatever the server says.</summary>
    internal DateTime SteadyNow => start.AddSeconds(Clock.RealTime);

    private DateTime start;

    protected override void Created()
    {
        Object.SurvivesScenes = true;
        DateTime now = GameClock.AtStart();
        start = now.AddSeconds(-Clock.RealTime);
        SetClock(now);
    }

    /// <summary>Sets the clock by a time text in the given form, or in any form when none is given. False when it cannot be read.</summary>
    public bool GetServerTimeOnly(string? data, string? format = null)
    {
        string text = data?.Trim('"') ?? "";
        DateTime time;
        if (
            format == null
                ? !DateTime.TryParse(text, CultureInfo.InvariantCulture, out time)
                : !DateTime.TryParseExact(text, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out time)
        )
        {
            return false;
        }

        time = GameClock.IsLost(time) ? ServerNow : time; // The server mostly runs on the same computer.
        if (!GameClock.IsPossible(time))
        {
            return false;
        }

        servertime = ServerTime.ToText(time);
        SetClock(time);
        HaveServerTime = true;
        return true;
    }

    /// <summary>A player in his own first battle pass hears nothing of everybody's event: what was announced so far is dropped.</summary>
    public void BattlePassNewUserRecheck()
    {
        if (Game.userData.IsNewUserBP())
        {
            specEventSkinPackSaleOffRemainTimeInMilliseconds = 0;
            lazyEventSegmentInfos = [];
            eventEquipmentPackId = -1;
            specialPopups.Clear();
        }
    }

    private void SetClock(DateTime time)
    {
        lServerTimeFromStartUp = TimeForm.FileTicks.Of(time);
        fTimeFromGetServerTime = Clock.RealTime;
    }
}
