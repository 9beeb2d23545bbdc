namespace SableFen.Protocol;

/// <summary>How the content host wants its bundles to be downloaded.</summary>
public sealed record BMConfiger
{
    public bool compress { get; init; } = true;
    public bool deterministicBundle { get; init; }

    /// <summary>The bundles' extension, without its dot.</summary>
    public string bundleSuffix { get; init; } = "assetBundle";

    public string buildOutputPath { get; init; } = "";
    public bool useCache { get; init; } = true;
    public bool useCRC { get; init; }
    public int downloadThreadsCount { get; init; } = 1;

    /// <summary>Further attempts after a failed one.</summary>
    public int downloadRetryTime { get; init; } = 2;

    public int bmVersion { get; init; }
}
