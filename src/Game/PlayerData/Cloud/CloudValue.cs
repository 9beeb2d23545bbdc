/*
 * Pairs, for each type the cloud record can hold, the encoder call that writes it with the decoder
 * call that reads it back. CloudKeys builds its entries from these pairs, so a single definition
 * serves both directions. A reader either falls back when a key is missing or throws
 * InvalidDataException on a value that the game could not use. UserData.FaultIn catches that
 * exception during a trial read, and the copy is refused before the profile changes.
 */
using SableFen.Protocol;

namespace SableFen.Game.PlayerData;

/// <summary>How one type stands in a record. The getter is given what to answer when the key is absent or of another type.</summary>
internal sealed record CloudValue<T>(Action<FBEncode, int, T> Add, Func<FBDecode, int, T, T> Get, T Absent)
{
    /// <summary>
    /// Serves lists and map elements, which have no fallback of their own; single values call Get
    /// with the one their key names.
    /// </summary>
    public T From(FBDecode de, int key) => Get(de, key, Absent);
}

/// <summary>The types of the cloud record's values.</summary>
internal static class CloudValue
{
    public static readonly CloudValue<int> Number = new(
        (en, key, value) => en.addInt(key, value),
        (de, key, absent) => de.getInt(key, absent),
        -1
    );
    public static readonly CloudValue<bool> Truth = new(
        (en, key, value) => en.addBoolean(key, value),
        (de, key, absent) => de.getBoolean(key, absent),
        false
    );
    public static readonly CloudValue<string> Name = new(
        (en, key, value) => en.addString(key, value),
        (de, key, absent) => de.getString(key, absent)!,
        ""
    );
    public static readonly CloudValue<float> Real = new(
        (en, key, value) => en.addFloat(key, value),
        (de, key, absent) => Finite(de.getFloat(key, absent)),
        -1f
    );
    /// <summary>
    /// The fallback passed in is ignored here: the decoder's own answer for a missing key stands.
    /// </summary>
    public static readonly CloudValue<long> Wide = new(
        (en, key, value) => en.addLong(key, value),
        (de, key, _) => de.getLong(key),
        -1
    );
    /// <summary>
    /// Written just as Wide; only reading differs, by the date check.
    /// </summary>
    public static readonly CloudValue<long> Ticks = Wide with { Get = (de, key, _) => Moment(de.getLong(key)) };

    /// <summary>An int that travels as a long.</summary>
    public static readonly CloudValue<int> WideNumber = new(
        (en, key, value) => en.addLong(key, value),
        (de, key, _) => (int)de.getLong(key),
        -1
    );

    public static readonly CloudValue<int[]> Ints = new(
        (en, key, value) => en.addArrayInt(key, value),
        (de, key, absent) => de.getArrayInt(key) ?? absent,
        []
    );
    public static readonly CloudValue<long[]> Longs = new(
        (en, key, value) => en.addArrayLong(key, value),
        (de, key, absent) => de.getArrayLong(key) ?? absent,
        []
    );
    /// <summary>
    /// One element that is not finite fails the whole array.
    /// </summary>
    public static readonly CloudValue<float[]> Floats = new(
        (en, key, value) => en.addArrayFloat(key, value),
        (de, key, absent) => Array.ConvertAll(de.getArrayFloat(key) ?? absent, Finite),
        []
    );
    public static readonly CloudValue<string[]> Texts = new(
        (en, key, value) => en.addArrayString(key, value),
        (de, key, absent) => de.getArrayString(key) ?? absent,
        []
    );

    /// <summary>
    /// Enum.ToObject accepts undeclared numbers, so a missing key reads as the enum's -1 and not as
    /// its default.
    /// </summary>
    public static CloudValue<T> Code<T>()
        where T : struct, Enum =>
        new(
            (en, key, value) => en.addInt(key, Convert.ToInt32(value, null)),
            (de, key, _) => (T)Enum.ToObject(typeof(T), de.getInt(key, -1)),
            default
        );

    private static float Finite(float value) => float.IsFinite(value) ? value : throw new InvalidDataException("it is no number");

    /// <summary>
    /// Negative ticks pass unchecked because -1 stands for a time that is not set.
    /// </summary>
    private static long Moment(long ticks) =>
        ticks < 0 || Saved.IsTime(ticks) ? ticks : throw new InvalidDataException("it is no date");
}
