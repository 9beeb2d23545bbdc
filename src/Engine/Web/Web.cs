using System.Net.NetworkInformation;

namespace SableFen.Engine;

/// <summary>The network as the run under way sees it. A run has none until it is given one.</summary>
public static class Web
{
    private static readonly RunSlot<WebState> state = new(() => new WebState(), SlotLife.Run);

    public static Reachability Reachability
    {
        get => state.Value.Reachability;
        set => state.Value.Reachability = value;
    }

    public static bool IsReachable =>
        Reachability == Reachability.Always || (Reachability == Reachability.AskDevice && state.Value.IsDeviceOnline);

    /// <summary>Requests whose transfer has not ended at this very moment. A headless caller can hold its clock for them.</summary>
    public static int InFlight => state.Value.Pending.Count(request => request.IsInFlight);

    /// <summary>How many requests were given up before their end in this run.</summary>
    public static int Abandoned
    {
        get => state.Value.Abandoned;
        internal set => state.Value.Abandoned = value;
    }

    internal static void Watch(WebRequest request) => state.Value.Pending.Add(request);

    private sealed class WebState : IDisposable
    {
        /// <summary>Real seconds between two looks at the device's adapters, each of which takes milliseconds.</summary>
        private const double AskEvery = 1.0;

        private double askedAt = double.NegativeInfinity;
        private bool online;

        public WebState() => Run.Current.Join(FramePhase.Input, () => Pending.RemoveAll(request => request.Poll()));

        public Reachability Reachability { get; set; }

        public int Abandoned { get; set; }

        public List<WebRequest> Pending { get; } = [];

        public bool IsDeviceOnline
        {
            get
            {
                if (Clock.RealTime - askedAt >= AskEvery)
                {
                    askedAt = Clock.RealTime;
                    online = NetworkInterface.GetIsNetworkAvailable();
                }

                return online;
            }
        }

        public void Dispose() => Pending.ForEach(request => request.Dispose());
    }
}
