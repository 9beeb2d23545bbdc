using System.Globalization;
using System.Text;
using Microsoft.AspNetCore.Http;
using SableFen.Protocol;

namespace SableFen.Server.Content;

/// <summary>Answers GET requests by their last segment: every flavour, platform and version is served the same content.</summary>
internal sealed class ContentHost(ContentFolder content, TimeProvider clock, Faults faults, ServerLog log)
{
    private readonly BundleBuilder bundles = new(content, clock, faults, log);

    public byte[] Get(string file) =>
        file switch
        {
            "vkstatus.vkobj" => "alive"u8.ToArray(),
            "get-time-zone" => TimeService(),
            BundleList.FileName => bundles.List().ToBytes(),
            _ when Path.GetExtension(file).Equals(Bundle.Extension, StringComparison.OrdinalIgnoreCase)
                    && Path.GetFileNameWithoutExtension(file) is var name
                    && bundles.Has(name) => bundles.Build(name),
            _ when content.Has($"Server/Pictures/{file}") => content.Bytes($"Server/Pictures/{file}"),
            _ => throw new RefusedException("there is no such file", StatusCodes.Status404NotFound),
        };

    /// <summary>The game takes this text for the server's own clock, so it is in the server's zone whichever zone is asked for.</summary>
    private byte[] TimeService()
    {
        string now = ServerTime.WallClock(clock.GetUtcNow()).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        return Encoding.UTF8.GetBytes($$"""{"status":"OK","formatted":"{{now}}"}""");
    }
}
