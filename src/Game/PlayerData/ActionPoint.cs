using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;

namespace SableFen.Game.PlayerData;

public enum ActionPointType
{
    MAIN,
    FARM,
    WORLD_OPS = 100,
    PVP = 101,
}

/// <summary>
/// One energy counter. Points come back by whole periods; the checkpoint moves on by those periods, so the part of a
/// period already waited is never lost. The profile's counters run on the game's clock, those of the season modes on
/// their server's time.
/// </summary>
public sealed partial class ActionPoint
{
    public const long TIME_UNIT = 10_000_000;
    public const long TIME_REMOTE_UNIT = 1_000;

    public int typeAP = -1;
    public int curAP;
    public int maxAP;

    /// <summary>Seconds per point; a counter without a positive one never recharges.</summary>
    public int rechargeTime = -1;

    /// <summary>The moment from which the next point is counted: file-time ticks, or server milliseconds for a season mode.</summary>
    public long checkpointLastRecharge;

    public long lServerTimeInMilliseconds;
    public float lTimeFromStartup;

    public ActionPoint() { }

    public ActionPoint(int type, int cAP, int mAP, int rTime)
    {
        typeAP = type;
        curAP = cAP;
        maxAP = mAP;
        rechargeTime = rTime;
    }

    /// <summary>The time as file-time ticks.</summary>
    public long baseTimer => Countdown.Begin(TimeForm.UtcFileTicks);

    /// <summary>The server's time in milliseconds, as it has run on since it was last heard.</summary>
    public long baseRemoteTimer => lServerTimeInMilliseconds + (long)(Clock.RealTime - lTimeFromStartup) * TIME_REMOTE_UNIT;

    private bool recharges => curAP < maxAP && rechargeTime > 0;

    private long elapsedTicks =>
        Countdown
            .Since(ref checkpointLastRecharge, TimeSpan.FromSeconds(Math.Max(0, rechargeTime)), TimeForm.UtcFileTicks)
            .Passed.Ticks;

    private long elapsed => elapsedTicks / TIME_UNIT;

    private long elapsedRemote => (baseRemoteTimer - checkpointLastRecharge) / TIME_REMOTE_UNIT;

    public void Init() => curAP = maxAP = rechargeTime = 0;

    /// <summary>Adds the points of the whole periods that passed. True when there were any.</summary>
    public bool UpdateRecharge()
    {
        if (!AddPeriods(baseTimer, elapsedTicks, TIME_UNIT))
        {
            return false;
        }

        UpdateLocalNotification();
        return true;
    }

    public bool UpdateRechargeFromRemoteServer()
    {
        if (!AddPeriods(baseRemoteTimer, baseRemoteTimer - checkpointLastRecharge, TIME_REMOTE_UNIT))
        {
            return false;
        }

        UpdateLocalNotificationForRemoteAP();
        return true;
    }

    /// <summary>The same when the profile is loaded, with a checkpoint that is rebuilt from now.</summary>
    public void StartRecharge()
    {
        if (!recharges)
        {
            return;
        }

        long waited = elapsed;
        if (waited >= rechargeTime)
        {
            checkpointLastRecharge = baseTimer - waited % rechargeTime * TIME_UNIT;
            curAP = (int)Math.Min(curAP + waited / rechargeTime, maxAP);
        }

        UpdateLocalNotification();
    }

    /// <summary>Time to the next point as minutes and seconds; empty when none is due.</summary>
    public string GetWaitingRefillTime() => recharges ? VUtil.SecondToShortString((int)(rechargeTime - elapsed)) : "";

    public string GetWaitingRefillTimeRemoteServer() =>
        recharges ? VUtil.SecondToShortString((int)(rechargeTime - elapsedRemote)) : "";

    public bool IsFull() => curAP == maxAP;

    public bool IsStillEnough(int amount) => curAP >= amount;

    /// <summary>Spends points when there are enough. The first one spent from full starts the recharge clock.</summary>
    public bool DecreaseAP(int amount)
    {
        if (!IsStillEnough(amount))
        {
            return false;
        }

        if (IsFull())
        {
            checkpointLastRecharge = baseTimer;
        }

        curAP -= amount;
        UpdateLocalNotification();
        return true;
    }

    /// <summary>Adds points up to the maximum, and brings a counter above its maximum back to it.</summary>
    public void IncreaseAP(int amount, bool forRemoteServer = false)
    {
        curAP = (int)Math.Min((long)curAP + Math.Max(amount, 0), maxAP);
        if (forRemoteServer)
        {
            UpdateLocalNotificationForRemoteAP();
        }
        else
        {
            UpdateLocalNotification();
        }
    }

    public void IncreaseMaxAP(int amount) => maxAP += Math.Max(amount, 0);

    /// <summary>Adds points, even beyond the maximum.</summary>
    public void IncreaseAPForceMax(int amount) => curAP += Math.Max(amount, 0);

    public void IncreaseFull() => curAP = maxAP;

    public void SetLastCheckPointRefillAP(long checkpoint) => checkpointLastRecharge = checkpoint;

    public void SetRemoteTimer(long _serverTime, float startTime)
    {
        lServerTimeInMilliseconds = _serverTime;
        lTimeFromStartup = startTime;
        UpdateLocalNotificationForRemoteAP();
    }

    /// <summary>Schedules the notification for the moment at which the counter will be full.</summary>
    public void UpdateLocalNotification() =>
        ScheduleNotification(elapsed, Reminders.PushNotificationFullAP, Reminders.CancelFullAPNotifications);

    public void UpdateLocalNotificationForRemoteAP()
    {
        if (typeAP == (int)ActionPointType.PVP)
        {
            ScheduleNotification(elapsedRemote, Reminders.PushNotificationFullPVPAP, Reminders.CancelFullAPPVPNotifications);
        }
        else
        {
            ScheduleNotification(
                elapsedRemote,
                Reminders.PushNotificationFullWorldOpsAP,
                Reminders.CancelFullAPWorldOpsNotifications
            );
        }
    }

    private static LocalNotificationManager Reminders => VSystem.instance.notificationManager;

    private void ScheduleNotification(long waited, Action<long> push, Action cancel)
    {
        long seconds = (long)rechargeTime * (maxAP - curAP) - waited;
        if (curAP >= maxAP)
        {
            cancel();
        }
        else if (seconds > 0)
        {
            push(seconds);
        }
    }

    private bool AddPeriods(long now, long waited, long unit)
    {
        long period = rechargeTime * unit;
        if (!recharges || waited < period)
        {
            return false;
        }

        long periods = waited / period;
        checkpointLastRecharge = now - waited % period;
        curAP = (int)Math.Min(curAP + periods, maxAP);
        return true;
    }
}
