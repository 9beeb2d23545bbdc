namespace SableFen.Game.Config;

/// <summary>A region whose scene is fetched, with the texts that ask for it and accompany it.</summary>
public sealed class RegionCDNConfigItem
{
    public int Id,
        sceneID;
    public string sceneName = "";
    public int downloadingDesID,
        requestDownloadDesID;
}

public sealed class ConfigCDNRegion() : GConfigDataTable<RegionCDNConfigItem>("ConfigCDNRegion")
{
    public RegionCDNConfigItem? GetConfigById(int id) => FindRecordByIndex(nameof(RegionCDNConfigItem.Id), id);

    public RegionCDNConfigItem? GetConfigBySceneID(int id) => FindRecordByIndex(nameof(RegionCDNConfigItem.sceneID), id);

    /// <summary>Empty when the region's scene comes with the game.</summary>
    public string GetSceneNameFromRegionID(int regionID) => GetConfigById(regionID)?.sceneName ?? "";

    /// <summary>Nothing when the scene comes with the game.</summary>
    public string? GetSceneNameFromSceneID(int sceneID) => GetConfigBySceneID(sceneID)?.sceneName;

    public int GetDownloadingDesIdFromRegionID(int regionID) => GetConfigById(regionID)?.downloadingDesID ?? -1;

    public int GetRequestDownloadDesIdFromRegionID(int regionID) => GetConfigById(regionID)?.requestDownloadDesID ?? -1;

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(RegionCDNConfigItem.Id));
        RebuildIndexField<int>(nameof(RegionCDNConfigItem.sceneID));
    }
}
