using System.Text.Json.Serialization;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>A number that is drawn with a chance in percent.</summary>
internal sealed record PercentValue : IPercent
{
    public int percent { get; init; }

    [JsonPropertyName("number")]
    public int value { get; init; }

    /// <summary>What the gear rules call it.</summary>
    public int deltaMinuslevel
    {
        init => this.value = value;
    }
}
