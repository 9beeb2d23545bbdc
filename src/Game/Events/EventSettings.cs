using System.Globalization;
using System.Text.Json;

namespace SableFen.Game.Events;

/// <summary>Downloaded settings, read key by key. Numbers may also be written as texts.</summary>
internal sealed class EventSettings
{
    private const string DateForm = "dd/MM/yyyy hh:mm:ss";

    private readonly Dictionary<string, JsonElement> values;

    public EventSettings(string text) => values = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) ?? [];

    /// <summary>0 when it is absent or no whole number.</summary>
    public int Int(string key) =>
        int.TryParse(TextOr(key, ""), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : 0;

    public string TextOr(string key, string absent) =>
        values.TryGetValue(key, out JsonElement value) ? value.ToString().Replace("\"", "", StringComparison.Ordinal) : absent;

    public DateTime Date(string key) =>
        DateTime.TryParseExact(TextOr(key, ""), DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime date)
            ? date
            : throw new InvalidDataException($"{key} \"{TextOr(key, "")}\" is not a date of the form {DateForm}.");
}
