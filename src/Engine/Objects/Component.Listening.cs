using System.Reflection;

namespace SableFen.Engine;

/// <summary>Event subscriptions that end by themselves. An event cannot be passed as a value, so it is named with nameof.</summary>
public abstract partial class Component
{
    private List<Subscription>? subscriptions;

    /// <summary>Subscribes until this component is disabled; call it each time it is enabled.</summary>
    protected void Listen(object source, string eventName, Delegate handler) => Subscribe(source, eventName, handler, false);

    /// <summary>Subscribes until this component is destroyed.</summary>
    protected void ListenForLife(object source, string eventName, Delegate handler) =>
        Subscribe(source, eventName, handler, true);

    private void Subscribe(object source, string eventName, Delegate handler, bool isForLife)
    {
        EventInfo info = source.GetType().GetEvent(eventName)
            ?? throw new ArgumentException($"{source.GetType().Name} has no event {eventName}.", nameof(eventName));
        var subscription = new Subscription(source, info, handler, isForLife);
        subscriptions ??= [];
        if (!subscriptions.Contains(subscription))
        {
            info.AddEventHandler(source, handler);
            subscriptions.Add(subscription);
        }
    }

    private void Unsubscribe(bool all)
    {
        for (int i = (subscriptions?.Count ?? 0) - 1; i >= 0; i--)
        {
            Subscription subscription = subscriptions![i];
            if (all || !subscription.IsForLife)
            {
                subscription.Event.RemoveEventHandler(subscription.Source, subscription.Handler);
                subscriptions.RemoveAt(i);
            }
        }
    }

    private readonly record struct Subscription(object Source, EventInfo Event, Delegate Handler, bool IsForLife);
}
