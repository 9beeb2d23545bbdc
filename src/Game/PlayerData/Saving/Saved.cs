using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

/// <summary>The kinds of saved values.</summary>
internal static class Saved
{
    /// <summary>Leaves room for adding a period, and for reading the value as a file time, which counts from 1601.</summary>
    private static readonly long LatestTicks = new DateTime(8000, 1, 1).Ticks;

    public static SavedKey Int(string name, Place<int> at) =>
        new(name, (v, key) => Preferences.SetInt(key, at(v)), (v, key) => at(v) = Preferences.Require<int>(key), Keep(at));

    /// <summary>Progress that lies in a range; anything else fails the load.</summary>
    public static SavedKey Int(string name, Place<int> at, int min, int max) =>
        Int(name, at).Only(v => at(v) >= min && at(v) <= max);

    /// <summary>A moment in ticks; one that no calendar holds counts as absent.</summary>
    public static SavedKey Time(string name, Place<long> at) => Long(name, at).DefaultUnless(v => IsTime(at(v)));

    public static bool IsTime(long ticks) => ticks >= 0 && ticks <= LatestTicks;

    public static SavedKey Flag(string name, Place<bool> at) =>
        new(
            name,
            (v, key) => Preferences.SetInt(key, at(v) ? 1 : 0),
            (v, key) => at(v) = Preferences.Require<int>(key) == 1,
            Keep(at)
        );

    public static SavedKey Float(string name, Place<float> at) =>
        new SavedKey(
            name,
            (v, key) => Preferences.SetFloat(key, at(v)),
            (v, key) => at(v) = Preferences.Require<float>(key),
            Keep(at)
        ).DefaultUnless(v => float.IsFinite(at(v)));

    /// <summary>A text may be absent: then nothing is written.</summary>
    public static SavedKey Text(string name, Place<string> at) => Form(name, TextCodecs.Plain, at);

    public static SavedKey Long(string name, Place<long> at) => Form(name, TextCodecs.Long, at);

    /// <summary>A balance. Nobody starts with a debt.</summary>
    public static SavedKey Money(string name, Place<ProtectedInt> at) => Form(name, TextCodecs.Money, at);

    /// <summary>One value for each of a fixed number of slots; too few of them are not taken over.</summary>
    public static SavedKey Slots<T>(string name, TextCodec<T[]> form, Place<T[]> at) =>
        new(
            name,
            (v, key) => Preferences.SetText(key, form.Write(at(v))),
            (v, key) =>
                at(v) = form.Read(Preferences.Require<string>(key)) is var slots && slots.Length >= at(v).Length ? slots : at(v),
            Keep(at)
        );

    /// <summary>Whatever has a text form. An empty text may leave the stored one in place.</summary>
    public static SavedKey Form<T>(string name, TextCodec<T> form, Place<T> at, bool skipEmpty = false) =>
        new(
            name,
            (v, key) =>
            {
                if (at(v) is { } value && form.Write(value) is var text && (text.Length > 0 || !skipEmpty))
                {
                    Preferences.SetText(key, text);
                }
            },
            (v, key) => at(v) = form.Read(Preferences.Require<string>(key)),
            Keep(at)
        );

    /// <summary>A map whose stored entries replace those of a fresh default one, so it knows also what is newer than the save.</summary>
    public static SavedKey Over<K, V>(
        string name,
        TextCodec<Dictionary<K, V>> form,
        Place<Dictionary<K, V>> at,
        Func<Dictionary<K, V>> defaults
    )
        where K : notnull =>
        new(
            name,
            (v, key) => Preferences.SetText(key, form.Write(at(v))),
            (v, key) =>
            {
                Dictionary<K, V> map = defaults();
                foreach ((K item, V value) in form.Read(Preferences.Require<string>(key)))
                {
                    map[item] = value;
                }

                at(v) = map;
            },
            Keep(at)
        );

    /// <summary>Quests with the two flags of their screen in front.</summary>
    public static SavedKey Flagged<T>(
        string name,
        TextCodec<(bool, bool, List<T>)> form,
        Place<bool> first,
        Place<bool> second,
        Place<List<T>> quests
    ) =>
        new(
            name,
            (v, key) => Preferences.SetText(key, form.Write((first(v), second(v), quests(v)))),
            (v, key) => (first(v), second(v), quests(v)) = form.Read(Preferences.Require<string>(key)),
            v => Keep(first)(v) + Keep(second)(v) + Keep(quests)(v)
        );

    public static Func<VSystem, Action> Keep<T>(Place<T> at) =>
        v =>
        {
            T before = at(v);
            return () => at(v) = before;
        };
}
