/*
 * Reads a pair such as "3-7" from JSON text, writes it back, and draws random numbers between its
 * ends.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>Two numbers that the bot rules join by "-".</summary>
[JsonConverter(typeof(Reader))]
internal readonly record struct TextRange(float From, float To)
{
    public float Draw() => Rng.Range(From, To);

    /// <summary>A whole number, both bounds included.</summary>
    public int DrawWhole() => Rng.Range((int)From, (int)To + 1);

    private sealed class Reader : JsonConverter<TextRange>
    {
        /// <summary>
        /// The split must give exactly two parts: "2-5" becomes 2 and 5, while "5" and "1-2-3"
        /// throw.
        /// </summary>
        public override TextRange Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            reader.GetString()!.Replace("\"", "", StringComparison.Ordinal).Split('-') is [var from, var to]
                ? new(VUtil.FloatParse(from), VUtil.FloatParse(to))
                : throw new JsonException("It takes two numbers joined by a hyphen.");

        /// <summary>
        /// The invariant culture keeps "." as the decimal sign whatever the device's language, as
        /// in "0.5-1.5".
        /// </summary>
        public override void Write(Utf8JsonWriter writer, TextRange value, JsonSerializerOptions options) =>
            writer.WriteStringValue(FormattableString.Invariant($"{value.From}-{value.To}"));
    }
}
