/*
 * Listens to the engine's event source for first uses and keeps the reported names until Take
 * hands them over and empties the list.
 */
using System.Diagnostics.Tracing;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Collects what is made for the first time.</summary>
internal sealed class FirstUseListener : EventListener
{
    /// <summary>
    /// Also the lock, since events can arrive on any thread. The initializer runs before the base
    /// constructor, which may already call back.
    /// </summary>
    private readonly List<string> made = [];

    /// <summary>What has been made since the last call.</summary>
    public string[] Take()
    {
        lock (made)
        {
            string[] all = [.. made];
            made.Clear();
            return all;
        }
    }

    protected override void OnEventSourceCreated(EventSource eventSource)
    {
        if (eventSource.Name == FirstUses.SourceName)
        {
            EnableEvents(eventSource, EventLevel.Verbose);
        }
    }

    protected override void OnEventWritten(EventWrittenEventArgs eventData)
    {
        // Only events that carry exactly one string count.
        if (eventData.Payload is [string what])
        {
            lock (made)
            {
                made.Add(what);
            }
        }
    }
}
