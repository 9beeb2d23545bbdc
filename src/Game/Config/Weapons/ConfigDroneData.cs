/*
 * Finds a drone's prefab paths by its mod id, through an index built when the table loads.
 */
namespace SableFen.Game.Config;

/// <summary>The templates of one drone.</summary>
public sealed class DroneDataRecord
{
    /// <summary>The id of its mod.</summary>
    public int droneId;
    public string uiPrefabPath = "",
        battlePrefabPath = "";
}

public sealed class ConfigDroneData() : GConfigDataTable<DroneDataRecord>("ConfigDroneData")
{
    public DroneDataRecord? GetDroneDataConfigById(int id) => FindRecordByIndex(nameof(DroneDataRecord.droneId), id);

    /// <summary>
    /// GetDroneDataConfigById looks up this same field, so change both together.
    /// </summary>
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(DroneDataRecord.droneId));
}
