using SableFen.Game.Config;
using SableFen.Game.Net;

namespace SableFen.Game.Campaign.Regions;

/// <summary>
/// What a region downloads: its scene bundle and its zombie pack. Further places and kinds come with them, or with their
/// parents in the bundle list.
/// </summary>
public static class RegionBundles
{
    public static string SceneName(int region) => ConfigManager.instance.configCDNRegion.GetSceneNameFromRegionID(region);

    public static string getRegionBossPackName(string regionSceneName) =>
        regionSceneName is "EVR_Prison_001" or "EVR_Hospital_001" ? "Zombie_boss_troll" : regionSceneName + "_zombies";

    /// <summary>None for the first region, which comes with the game.</summary>
    public static string[] Files(int region) =>
        region == 1 ? [] : [BundleUtil.FileOf(SceneName(region)), BundleUtil.FileOf(getRegionBossPackName(SceneName(region)))];

    /// <summary>They have arrived in this run.</summary>
    public static bool AreLoaded(int region) =>
        Array.TrueForAll(Files(region), file => DownloadManager.Existing?.GetWWW(file) != null);
}
