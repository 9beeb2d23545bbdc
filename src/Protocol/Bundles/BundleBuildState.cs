namespace SableFen.Protocol;

/// <summary>The file that a listed bundle was last built to.</summary>
public sealed record BundleBuildState
{
    public string bundleName { get; init; } = "";

    /// <summary>The version under which the cache keeps it.</summary>
    public int version { get; init; } = -1;

    public uint crc { get; init; }

    /// <summary>In bytes; the progress bars count them.</summary>
    public long size { get; init; } = -1;

    public long changeTime { get; init; } = -1;
    public IReadOnlyList<string>? lastBuildDependencies { get; init; }
}
