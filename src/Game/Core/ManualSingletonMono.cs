using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>A scene component that makes itself known when it is created. The first one wins; none is made on demand.</summary>
public abstract class ManualSingletonMono<T> : Component
    where T : ManualSingletonMono<T>
{
    private static readonly RunSlot<Place> place = new(() => new Place());

    public static T? instance
    {
        get => place.Value.Holder.OrNone();
        set => place.Value.Holder = value;
    }

    protected override void Created() => instance ??= (T)this;

    protected override void Destroyed()
    {
        if (place.Value.Holder == this)
        {
            instance = null;
        }
    }

    private sealed class Place
    {
        public T? Holder;
    }
}
