using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>A plain object made on first use and kept until the game ends or begins anew.</summary>
public abstract class Singleton<T>
    where T : Singleton<T>, new()
{
    private static readonly RunSlot<T> slot = new(() => new T());

    public static T instance => slot.Value;
}
