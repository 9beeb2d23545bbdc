using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace SableFen.Game.Core;

/// <summary>Waits and days of which the profile keeps several, each under what it belongs to.</summary>
internal static class SavedMoments
{
    /// <summary>Reading may mend the moment in its place.</summary>
    public delegate T Reader<out T>(ref long moment, TimeSpan length);

    /// <summary>None for a key without a moment.</summary>
    public static T? Read<TKey, T>(this Dictionary<TKey, long> moments, TKey key, TimeSpan length, Reader<T> read)
        where TKey : notnull
        where T : struct
    {
        ref long moment = ref CollectionsMarshal.GetValueRefOrNullRef(moments, key);
        return Unsafe.IsNullRef(ref moment) ? null : read(ref moment, length);
    }
}
