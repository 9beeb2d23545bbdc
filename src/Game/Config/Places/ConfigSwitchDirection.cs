namespace SableFen.Game.Config;

/// <summary>The left, middle and right heading of a scene, in degrees.</summary>
public sealed class SwitchDirectionConfig
{
    public int IDMap;
    public float L,
        M,
        R;
}

public sealed class ConfigSwitchDirection() : GConfigDataTable<SwitchDirectionConfig>("ConfigSwitchDirection")
{
    public SwitchDirectionConfig? GetConfigByMapID(int IDMap) => FindRecordByIndex(nameof(SwitchDirectionConfig.IDMap), IDMap);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(SwitchDirectionConfig.IDMap));
}
