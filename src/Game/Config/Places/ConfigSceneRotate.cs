namespace SableFen.Game.Config;

/// <summary>The limits of the look and the facing at a scene's first stand point, in degrees.</summary>
public sealed class ConfigSceneRotateRecord
{
    public ushort IDScene;
    public float minX,
        maxX,
        minY,
        maxY,
        PlayerY;
}

public sealed class ConfigSceneRotate() : GConfigDataTable<ConfigSceneRotateRecord>("ConfigSceneRotate")
{
    public ConfigSceneRotateRecord? GetConfigSceneRotateRecordByIDScene(ushort IDScene) =>
        FindRecordByIndex(nameof(ConfigSceneRotateRecord.IDScene), IDScene);

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigSceneRotateRecord.IDScene));
}
