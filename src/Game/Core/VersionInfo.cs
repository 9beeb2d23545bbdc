/*
 * Answers which version is running. The properties share one Numbers record, which Read fills from
 * the packed manifest if there is a usable one, and otherwise from BuildInfo.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The version that the player sees, and that the server compares with the newest.</summary>
public static class VersionInfo
{
    /// <summary>A JSON text that a build service may pack with the game.</summary>
    private const string ManifestPath = "Utils/BuildManifest";

    private static readonly RunSlot<Numbers> numbers = new(Read);

    public static int MajorVersion => numbers.Value.Major;

    public static int MinorVersion => numbers.Value.Minor;

    public static int BuildNumber => numbers.Value.Build;

    public static string CommitId => numbers.Value.Commit;

    public static string VersionString => $"{MajorVersion}.{MinorVersion}.{BuildNumber}";

    private static Numbers Read()
    {
        if (ReadManifest() is { } manifest)
        {
            // With a manifest the version is 1.0 and its build number, so 42 shows as "1.0.42". A
            // missing or unreadable number counts as 0, a missing commit as an empty text.
            // Renaming the BuildNumber property would also change the key that is looked up.
            return new Numbers(
                1,
                0,
                int.TryParse($"{manifest[nameof(BuildNumber)]}", out int build) ? build : 0,
                $"{manifest["ScmCommitId"]}"
            );
        }

        var version = Version.Parse(BuildInfo.BuildVersion);
        return new Numbers(version.Major, version.Minor, BuildInfo.BuildNumber, "");
    }

    private static JsonObject? ReadManifest()
    {
        try
        {
            // A missing text is parsed as "null" and, like JSON that is no object, gives null, so
            // Read falls back to BuildInfo.
            return JsonNode.Parse(Resources.Text(ManifestPath) ?? "null") as JsonObject;
        }
        catch (JsonException fault)
        {
            Log.Error($"{ManifestPath}.txt is malformed: {fault.Message}");
            return null;
        }
    }

    private sealed record Numbers(int Major, int Minor, int Build, string Commit);
}
