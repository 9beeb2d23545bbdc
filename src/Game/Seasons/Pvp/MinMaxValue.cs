using System.Text.Json.Serialization;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>A number for the measures from <see cref="min"/> up to, but not including, <see cref="max"/>.</summary>
internal sealed record MinMaxValue(
    [property: JsonPropertyName("rMin")] int min,
    [property: JsonPropertyName("rMax")] int max,
    [property: JsonPropertyName("numbot")] int value
);
