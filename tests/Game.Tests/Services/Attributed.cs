using SableFen.Game.Core;
using SableFen.Game.Services;

namespace SableFen.Game.Tests.Services;

/// <summary>What the attribution service has heard in this run.</summary>
internal static class Attributed
{
    public static string[] Events(string prefix) =>
        [
            .. ((LocalAttribution)VSystem.instance.appsflyerManager.Service).Events.Where(line =>
                line.StartsWith(prefix, StringComparison.Ordinal)
            ),
        ];
}
