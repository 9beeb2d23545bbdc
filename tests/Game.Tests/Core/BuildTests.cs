/*
 * Checks where the version and commit of a build come from, and how gun names sent by the server
 * are matched with the weapon table. The first test starts a run on a temporary content folder
 * that holds nothing but a manifest; the second uses the game's own content.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Core;

/// <summary>What a build says of itself, and the gun names that it shares with the server.</summary>
public sealed class BuildTests
{
    /// <summary>
    /// Reported when the manifest cannot be parsed.
    /// </summary>
    private const string OwnVersion = "5.35.535039463";

    /// <summary>
    /// A build number that is no number counts as 0 and a missing commit as empty text, but the
    /// manifest still applies. Only broken JSON leaves the build's own version in place.
    /// </summary>
    [Theory]
    [InlineData("""{"BuildNumber":"77","ScmCommitId":"abc"}""", "1.0.77", "abc")]
    [InlineData("""{"BuildNumber":"nightly"}""", "1.0.0", "")]
    [InlineData("{", OwnVersion, "")]
    public void A_readable_manifest_replaces_the_builds_own_numbers(string manifest, string version, string commit)
    {
        DirectoryInfo content = Directory.CreateTempSubdirectory("content");
        try
        {
            File.WriteAllText(Path.Combine(content.CreateSubdirectory("Utils").FullName, "BuildManifest.txt"), manifest);
            // The manifest must be in the folder before the run starts. The run is disposed at the
            // end of the try block, before the folder is deleted.
            using var run = new Run(new RunSettings { ContentFolder = content.FullName });
            if (version == OwnVersion)
            {
                TestLog.ExpectError("BuildManifest.txt is malformed");
            }

            Assert.Equal((version, commit), (VersionInfo.VersionString, VersionInfo.CommitId));
        }
        finally
        {
            content.Delete(recursive: true);
        }
    }

    /// <summary>
    /// A name that is already right stays as it is, and so does one that cannot be matched: magnum
    /// comes back unchanged but is no valid gun.
    /// </summary>
    [Theory]
    [InlineData("McMilanCS5", "Mc Milan CS5", true)]
    [InlineData("Mc Milan CS5", "Mc Milan CS5", true)]
    [InlineData("SoundBreaker", "Sound Breaker", true)]
    [InlineData("magnum", "magnum", false)]
    public void A_servers_gun_name_is_corrected_and_then_found_in_the_weapon_table(string sent, string name, bool isGun)
    {
        using var run = new Run();
        Assert.Equal((name, isGun), (GunInfos.GetCorrectGunName(sent), GunInfos.IsValidGunName(name)));
        if (isGun)
        {
            // A valid name must also have a row in the weapon table, and that row's number must be
            // known to GunInfos.
            Assert.Contains(ConfigManager.instance.configItem.GetConfigByName(name)!.idItem, GunInfos.mapGunIds);
        }
    }
}
