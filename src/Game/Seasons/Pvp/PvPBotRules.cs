using System.Text.Json;
using System.Text.Json.Serialization;
using SableFen.Engine;
using SableFen.Game.Net;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>How the opponents are made: the asset "pvpbots" of the first bundle.</summary>
internal sealed record PvPBotRules
{
    /// <summary>Texts of entries joined by ";", each a country code, a comma and a name.</summary>
    [JsonPropertyName("botalias")]
    public IReadOnlyList<string> botAlias { get; init; } = [];

    /// <summary>What a place in a battle changes the pain point by. The place is the index.</summary>
    [JsonPropertyName("painpoint")]
    public IReadOnlyList<int> painPointDefine { get; init; } = [];

    [JsonPropertyName("num_bot_per_battle")]
    public int numBotPerBattle { get; init; } = 10;

    /// <summary>The chance that a bot is made from the rules even where another player's record could be used.</summary>
    [JsonPropertyName("fakebot_percent")]
    public int fakeBot_Percent { get; init; } = 90;

    [JsonPropertyName("max_real_bot")]
    public int maxRealBot { get; init; } = 2;

    /// <summary>Pairs: the PvP level from which on, and the gear set that bots wear.</summary>
    [JsonPropertyName("gear_map")]
    public IReadOnlyList<int> gearMaps { get; init; } = [];

    /// <summary>By the player's pain point, with a chance.</summary>
    [JsonPropertyName("bot_stronger_counter")]
    public IReadOnlyList<MinMaxValue> botStrongerGenRules { get; init; } = [];

    [JsonPropertyName("bot_stronger")]
    public BotStrength? botStronger { get; init; }

    [JsonPropertyName("bot_weaker")]
    public BotStrength? botWeaker { get; init; }

    public TextRange accuracy { get; init; }

    [JsonPropertyName("target_time")]
    public TextRange targetTime { get; init; }

    [JsonPropertyName("delay_time")]
    public TextRange delayTime { get; init; }

    [JsonPropertyName("percent_avoid_continuous_run")]
    public int percent_avoid_continuous_run_state { get; init; } = 50;

    /// <summary>The defaults, which make no bots, when the bundle has no such asset or a damaged one.</summary>
    public static PvPBotRules Of(AssetBundle? bundle)
    {
        try
        {
            return bundle?.Text("pvpbots") is { } json ? JsonSerializer.Deserialize<PvPBotRules>(json) ?? new() : new();
        }
        catch (Exception damage) when (damage is JsonException or FormatException)
        {
            Log.Error($"pvpbots is malformed: {damage.Message}");
            return new();
        }
    }
}
