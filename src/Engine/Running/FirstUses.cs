using System.Diagnostics.Tracing;

namespace SableFen.Engine;

/// <summary>What is made or uploaded when it is first drawn, and may hold a frame up. Any tracing tool can listen.</summary>
[EventSource(Name = SourceName)]
public sealed class FirstUses : EventSource
{
    public const string SourceName = "SableFen-FirstUses";

    private FirstUses() { }

    internal static FirstUses Events { get; } = new();

    [Event(1)]
    internal void Made(string what)
    {
        if (IsEnabled())
        {
            WriteEvent(1, what);
        }
    }
}
