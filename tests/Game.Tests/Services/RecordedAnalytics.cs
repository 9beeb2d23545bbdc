using SableFen.Game.Services;

namespace SableFen.Game.Tests.Services;

/// <summary>Hands every analytics event to a test, with its details by name.</summary>
internal sealed class RecordedAnalytics(Action<string, Dictionary<string, object>> record) : IAnalytics
{
    public void Send(string eventName, params (string Name, object Value)[] details) =>
        record(eventName, details.ToDictionary(detail => detail.Name, detail => detail.Value));
}
