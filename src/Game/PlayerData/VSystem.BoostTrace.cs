using SableFen.Engine;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>
/// A bought boost must not vanish. Each of the four kept ones leaves a trace of what happened to it, which is reported when the
/// boost is gone.
/// </summary>
public sealed partial class VSystem
{
    private const string ReceiveKey = "BoostMonitorRC_",
        RemoveKey = "BoostMonitorRM_",
        ProblemKey = "BoostProblem_";

    private static readonly BoostItems[] tracedBoosts =
    [
        BoostItems.NeverReload,
        BoostItems.NeverRepair,
        BoostItems.NoLimitBullet,
        BoostItems.DoubleGold,
    ];

    private readonly Dictionary<BoostItems, string> inventoryLoggers = [];

    /// <summary>Begins a trace for each kept boost that the player has.</summary>
    public void LoadBoostItemToTracker(string from)
    {
        foreach (BoostItems boost in tracedBoosts)
        {
            if (userData.inventoryBoostItem.GetValueOrDefault((int)boost) > 0)
            {
                bool trial = userData.inventoryBoostItemTrialTime.ContainsKey((int)boost);
                inventoryLoggers.TryAdd(boost, $"S:{boost};{from};IS:{trial};");
            }
        }
    }

    /// <summary>Adds to a trace that exists where a change came from.</summary>
    public void SetValueBoostItemToTracker(string from, BoostItems boost, int value) => Trace(boost, $"S:{from}:{value};");

    /// <summary>Adds to a trace that exists who read the count, and left it as it was.</summary>
    public void GetValueBoostItemToTracker(string from, BoostItems boost, int value) => Trace(boost, $"G:{from}:{value};");

    /// <summary>The whole trace with its end; it stays open. "na" without one.</summary>
    public string GetBoostItemLogFromTracker(BoostItems boost, int endValue)
    {
        Trace(boost, $"E:{endValue}");
        return inventoryLoggers.GetValueOrDefault(boost, "na");
    }

    /// <summary>After each save: reports the boosts that have a trace and are gone.</summary>
    public void CheckProblemBoostItemWhenLocalSave()
    {
        foreach (BoostItems boost in tracedBoosts)
        {
            if (inventoryLoggers.ContainsKey(boost) && GetRemainBoostItemValue(boost) == 0)
            {
                ActionWithBoostProblem(boost);
            }
        }
    }

    /// <summary>Closes the trace and reports it, or keeps it until there is a network.</summary>
    public void ActionWithBoostProblem(BoostItems boost)
    {
        string trace = GetBoostItemLogFromTracker(boost, 0);
        if (isNetworkAvailable)
        {
            TrackingManager.LogBoostItemProblem(trace, LogDashboard.FACEBOOK);
        }
        else
        {
            Preferences.SetText(ProblemKey + boost, trace);
        }

        inventoryLoggers.Remove(boost);
    }

    public void BoostMonitor_Receive(BoostItems boostname, string reason) => Monitor("Receive", ReceiveKey, boostname, reason);

    public void BoostMonitor_Remove(BoostItems boostname, string reason) => Monitor("Remove", RemoveKey, boostname, reason);

    /// <summary>Sends the traces that were closed offline.</summary>
    public void CheckBackupDataBoostProblem()
    {
        foreach (BoostItems boost in tracedBoosts)
        {
            if (TakeStored(ProblemKey + boost) is { } trace)
            {
                TrackingManager.LogBoostItemProblem(trace, LogDashboard.FACEBOOK);
            }
        }
    }

    /// <summary>Sends the last receipt and the last removal that were stored offline.</summary>
    public void HandlePushLogToServer_BoostItemMonitor()
    {
        foreach ((string action, string key) in new[] { ("Receive", ReceiveKey), ("Remove", RemoveKey) })
        {
            if (TakeStored(key) is { } report)
            {
                (string name, string reason) = report.Split(';') is [var boost, var why] ? (boost, why) : ("ParseError", report);
                TrackingManager.LogBoostItem(action, name, reason, LogDashboard.FACEBOOK);
            }
        }
    }

    private static string? TakeStored(string key)
    {
        string text = Preferences.GetText(key, "");
        if (text.Length == 0)
        {
            return null;
        }

        Preferences.Delete(key);
        return text;
    }

    private void Monitor(string action, string key, BoostItems boost, string reason)
    {
        if (!IsPermanent(boost))
        {
            return;
        }

        if (isNetworkAvailable)
        {
            TrackingManager.LogBoostItem(action, boost.ToString(), reason, LogDashboard.FACEBOOK);
        }
        else
        {
            Preferences.SetText(key, $"{boost};{reason}");
        }
    }

    private void Trace(BoostItems boost, string entry)
    {
        if (inventoryLoggers.TryGetValue(boost, out string? trace))
        {
            inventoryLoggers[boost] = trace + entry;
        }
    }
}
