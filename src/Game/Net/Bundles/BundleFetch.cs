using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>How a bundle is to be fetched.</summary>
/// <param name="Version">The version under which the cache answers and stores; none goes past the cache.</param>
/// <param name="Crc">The checksum that the file must have.</param>
public sealed record BundleFetch(int? Version = null, uint? Crc = null)
{
    /// <summary>It names things that code makes, which will take longer than its transfer.</summary>
    public bool ExpectsArt { get; init; }

    /// <summary>Throws when the contents are unusable, before they can replace a good copy in the cache.</summary>
    public Action<Bundle>? Check { get; init; }
}
