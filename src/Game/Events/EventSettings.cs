/*
 * Parses a JSON object into a dictionary once, then converts each value to the asked type at each
 * call. Single values pass through Text, which also runs EventStatics.StringReplace on them, while
 * list entries come raw through Elements. Most readers turn missing or unreadable values into 0 or
 * an empty text; Required, Date and a key that holds no list throw InvalidDataException instead.
 */
using System.Globalization;
using System.Text.Json;

namespace SableFen.Game.Events;

/// <summary>Downloaded settings, read key by key. Numbers may also be written as texts.</summary>
internal sealed class EventSettings
{
    private const string DateForm = "dd/MM/yyyy hh:mm:ss";

    private readonly Dictionary<string, JsonElement> values;

    /// <summary>
    /// The JSON text "null" gives empty settings; malformed JSON or another kind of value throws
    /// JsonException.
    /// </summary>
    public EventSettings(string text) => values = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) ?? [];

    private EventSettings(JsonElement element) => values = element.Deserialize<Dictionary<string, JsonElement>>() ?? [];

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>0 when it is absent or no whole number.</summary>
    public int Int(string key) => TryInt(Text(key)) ?? 0;

    /// <exception cref="InvalidDataException">It is absent or no whole number.</exception>
    public int Required(string key) =>
        TryInt(Text(key)) ?? throw new InvalidDataException($"{key} \"{Text(key)}\" is not a whole number.");

    /// <summary>
    /// Commas pass as thousands separators, so "1,234.5" reads as 1234.5.
    /// </summary>
    public float Float(string key) => float.TryParse(Text(key), CultureInfo.InvariantCulture, out float number) ? number : 0f;

    public string Text(string key) => TextOr(key, "");

    /// <summary>
    /// The fallback serves only a missing key; a key set to null counts as present.
    /// </summary>
    public string TextOr(string key, string absent) =>
        values.TryGetValue(key, out JsonElement value) ? EventStatics.StringReplace(value.ToString()) : absent;

    /// <summary>Nothing but blanks counts as nothing.</summary>
    public string Optional(string key) => string.IsNullOrWhiteSpace(Text(key)) ? "" : Text(key);

    public DateTime Date(string key) =>
        DateTime.TryParseExact(Text(key), DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime date)
            ? date
            : throw new InvalidDataException($"{key} \"{Text(key)}\" is not a date of the form {DateForm}.");

    /// <summary>The objects of a list; none when it is absent.</summary>
    public IEnumerable<EventSettings> Items(string key) => Elements(key).Select(item => new EventSettings(item));

    /// <summary>
    /// An unreadable entry becomes 0 and keeps its place: ["3", "x", 5] gives 3, 0, 5.
    /// </summary>
    public int[] Ints(string key) => [.. Texts(key).Select(text => TryInt(text) ?? 0)];

    public IEnumerable<string> Texts(string key) => Elements(key).Select(item => item.ToString());

    private JsonElement[] Elements(string key) =>
        !values.TryGetValue(key, out JsonElement value) ? []
        : value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray()]
        : throw new InvalidDataException($"{key} is not a list.");

    /// <summary>
    /// Blanks, decimals, separators and numbers beyond int give null, so "-5" is read but "1.0" is
    /// not.
    /// </summary>
    private static int? TryInt(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : null;
}
