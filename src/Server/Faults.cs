using System.Globalization;

namespace SableFen.Server;

/// <summary>The server's fault switches. All are off until a test, or the option --fault, sets one.</summary>
public sealed partial class Faults
{
    /// <summary>As a target: every request that has no switch of its own.</summary>
    public const string Everything = "*";

    public const string Mail = "mail";

    private readonly Dictionary<string, (Fault Fault, int Times)> switches = [];
    private readonly Dictionary<string, int> requests = [];
    private readonly Lock gate = new();

    /// <summary>Longer than the command client waits.</summary>
    public TimeSpan Delay { get; set; } = TimeSpan.FromSeconds(16);

    public TimeSpan SlowTransfer { get; set; } = TimeSpan.FromSeconds(2);

    /// <summary>True opens the live event's window around now, false sends none; unset, the start-up file decides.</summary>
    public bool? EventWindowOpen { get; set; }

    /// <summary>The calendar's live events stay away.</summary>
    public bool CalendarClosed { get; set; }

    /// <summary>Likewise the calendar's special offers.</summary>
    public bool OffersClosed { get; set; }

    /// <summary>Genuine receipts are answered with "delivered before".</summary>
    public bool ReceiptsAreSpent { get; set; }

    /// <summary>The target is a file's name ("BM.data", "Harbour.vkobj"), <see cref="Mail"/> or <see cref="Everything"/>.</summary>
    public void Set(string target, Fault fault, int times = int.MaxValue)
    {
        lock (gate)
        {
            switches[target] = (fault, times);
        }
    }

    public void Set(int cmdId, Fault fault, int times = int.MaxValue) => Set(Target(cmdId), fault, times);

    public void Clear()
    {
        lock (gate)
        {
            switches.Clear();
        }
    }

    /// <summary>How often a target has been asked for.</summary>
    public int Requests(string target)
    {
        lock (gate)
        {
            return requests.GetValueOrDefault(target);
        }
    }

    public int Requests(int cmdId) => Requests(Target(cmdId));

    internal Fault? Take(int cmdId) => Take(Target(cmdId));

    internal Fault? Take(string target)
    {
        // Clients choose the names, so the tally must not grow without end.
        const int MostCounted = 1024;
        lock (gate)
        {
            if (requests.TryGetValue(target, out int count) || requests.Count < MostCounted)
            {
                requests[target] = count + 1;
            }

            return Spend(target) ?? Spend(Everything);
        }
    }

    private static string Target(int cmdId) => cmdId.ToString(CultureInfo.InvariantCulture);

    private Fault? Spend(string target)
    {
        if (!switches.TryGetValue(target, out var set) || set.Times < 1)
        {
            return null;
        }

        switches[target] = (set.Fault, set.Times - 1);
        return set.Fault;
    }
}
