using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

/// <summary>Where the game keeps a value that is saved.</summary>
internal delegate ref T Place<T>(VSystem game);

/// <summary>One named value of the player's saved profile: how it is written, read, and put back when the load fails.</summary>
internal sealed class SavedKey(
    string name,
    Action<VSystem, string> save,
    Action<VSystem, string> load,
    Func<VSystem, Action> keep
)
{
    private Action<VSystem>? begin;

    public void Save(VSystem game) => save(game, name);

    /// <summary>A value that is not stored stays as it is, unless it has one of its own for that case.</summary>
    public void Load(VSystem game)
    {
        begin?.Invoke(game);
        if (Preferences.HasKey(name))
        {
            try
            {
                load(game, name);
            }
            catch (Exception fault)
            {
                throw new InvalidDataException($"The saved value \"{name}\" is damaged: {fault.Message}", fault);
            }
        }
    }

    /// <summary>Snapshots the value; the returned action restores it.</summary>
    public Action Keep(VSystem game) => keep(game);

    /// <summary>What each load begins with.</summary>
    public SavedKey From(Action<VSystem> start)
    {
        begin = start;
        return this;
    }
}

/// <summary>The kinds of saved values.</summary>
internal static class Saved
{
    public static SavedKey Int(string name, Place<int> at) =>
        new(name, (v, key) => Preferences.SetInt(key, at(v)), (v, key) => at(v) = Preferences.GetInt(key), Keep(at));

    public static SavedKey Flag(string name, Place<bool> at) =>
        new(name, (v, key) => Preferences.SetInt(key, at(v) ? 1 : 0), (v, key) => at(v) = Preferences.GetInt(key) == 1, Keep(at));

    public static SavedKey Float(string name, Place<float> at) =>
        new(name, (v, key) => Preferences.SetFloat(key, at(v)), (v, key) => at(v) = Preferences.GetFloat(key), Keep(at));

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
            (v, key) => at(v) = form.Read(Preferences.GetText(key)) is var slots && slots.Length >= at(v).Length ? slots : at(v),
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
            (v, key) => at(v) = form.Read(Preferences.GetText(key)),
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
                foreach ((K item, V value) in form.Read(Preferences.GetText(key)))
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
            (v, key) => (first(v), second(v), quests(v)) = form.Read(Preferences.GetText(key)),
            v => Keep(first)(v) + Keep(second)(v) + Keep(quests)(v)
        );

    public static Func<VSystem, Action> Keep<T>(Place<T> at) =>
        v =>
        {
            T before = at(v);
            return () => at(v) = before;
        };
}
