using System.Diagnostics.CodeAnalysis;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>
/// A scene component of which the game wants exactly one: found when first asked for, or made.
/// <see cref="VSystem"/> is the exception; it exists only where a scene places it.
/// </summary>
[SuppressMessage("Design", "CA1000", Justification = "Each kind has its own instance.")]
public abstract class SingletonMono<T> : Component
    where T : SingletonMono<T>, new()
{
    private static readonly RunSlot<Place> place = new(() => new Place());

    /// <summary>The one instance. Nothing only for the system object, while no scene has placed it.</summary>
    public static T instance
    {
        get
        {
            Place slot = place.Value;
            if (!slot.Holder.Exists())
            {
                slot.Holder = Find.One<T>() ?? Make();
            }

            return slot.Holder!;
        }
    }

    /// <summary>Whether one is known now. Asking makes none.</summary>
    public static bool IsInstanceValid() => place.Existing?.Holder.Exists() == true;

    private static T? Make() => typeof(T) == typeof(VSystem) ? null : new SceneObject($"[@{typeof(T).Name}]").Add<T>();

    private sealed class Place
    {
        public T? Holder;
    }
}
