using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>The desktop's attribution service. It keeps the latest events in memory and sends nothing.</summary>
public sealed class LocalAttribution : IAttribution
{
    public const int Capacity = 200;

    private const string IdKey = "standin_attributionId";

    private readonly Queue<string> events = [];
    private readonly List<IAttributionListener> started = [];

    /// <summary>Oldest first, each as "name key=value key=value".</summary>
    public IReadOnlyCollection<string> Events => events;

    public string DeviceId
    {
        get
        {
            if (!Preferences.HasKey(IdKey))
            {
                Preferences.SetText(IdKey, $"{Guid.NewGuid():N}");
            }

            return Preferences.GetText(IdKey);
        }
    }

    public void Start(params IAttributionListener[] listeners) => started.AddRange(listeners);

    public void Send(string eventName, (string Name, string Value)[] values)
    {
        if (events.Count == Capacity)
        {
            events.Dequeue();
        }

        events.Enqueue(eventName + string.Concat(values.Select(value => $" {value.Name}={value.Value}")));
    }

    public void RequestAdvertisingId(Action<string, bool, string> answer) =>
        Run.Current.Post(() => answer("", false, "A desktop has none."));

    public void Clear() => events.Clear();

    /// <summary>As if the game had been opened by a link with this data.</summary>
    public void OpenLink(string data) => Run.Current.Post(() => started.ForEach(listener => listener.onAppOpenAttribution(data)));
}
