using System.Text.Json;
using System.Text.Json.Serialization;
using SableFen.Game.Events;

namespace SableFen.Game.Net;

/// <summary>Where bundles come from: the packed text "Urls".</summary>
public sealed record BMUrls
{
    private static readonly JsonSerializerOptions options = new() { Converters = { new JsonStringEnumConverter() } };

    public Dictionary<string, string> downloadUrls { get; init; } = EmptyPerPlatform();

    /// <summary>Local folders by platform, with path macros.</summary>
    public Dictionary<string, string> outputs { get; init; } = EmptyPerPlatform();

    public BuildPlatform bundleTarget { get; init; } = BuildPlatform.Standalones;
    public bool useEditorTarget { get; init; }

    /// <summary>Takes bundles from <see cref="outputs"/> in place of the content host.</summary>
    public bool downloadFromOutput { get; init; }

    /// <summary>Keeps the last bundle list, for starts without a network.</summary>
    public bool offlineCache { get; init; }

    /// <exception cref="JsonException">The text is malformed.</exception>
    public static BMUrls Parse(string json) => JsonSerializer.Deserialize<BMUrls>(json, options) ?? new BMUrls();

    public static string SerializeToString(BMUrls urls) => JsonSerializer.Serialize(urls, options);

    /// <summary>The content host serves every platform from one folder.</summary>
    public static string GetInterpretedDownloadUrl() =>
        $"http://{NetworkInfos.CdnServer}{EventStatics.instance.dynamicEventDataRootFolder}";

    public string GetInterpretedOutputPath(BuildPlatform platform) =>
        BMUtility.InterpretPath(outputs.GetValueOrDefault(platform.ToString(), ""), platform);

    private static Dictionary<string, string> EmptyPerPlatform() =>
        Enum.GetNames<BuildPlatform>().ToDictionary(name => name, _ => "");
}
