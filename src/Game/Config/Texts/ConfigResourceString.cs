namespace SableFen.Game.Config;

/// <summary>The numbered texts.</summary>
public sealed class ConfigResourceString() : TextTable("ConfigResourceString")
{
    /// <summary>Nothing also when the table could not be read: a missing text must not stop a screen.</summary>
    public ResourceStringConfig? GetConfigByID(int id) => isEmpty ? null : FindRecordByIndex(nameof(ResourceStringConfig.id), id);

    protected override void OnDataLoaded()
    {
        base.OnDataLoaded();
        RebuildIndexField<int>(nameof(ResourceStringConfig.id));
    }
}
