namespace SableFen.Game.Config;

/// <summary>A thing that may be strewn about a place.</summary>
[TableFile(Comments = true)]
public sealed class OBRandomSceneConfig
{
    public int tt;
    public string name = "";
}

public sealed class ConfigOBRandomScene() : GConfigDataTable<OBRandomSceneConfig>("ConfigOBRandomScene")
{
    private readonly Random ran = new();

    /// <summary>Empty for a table without rows.</summary>
    public string GetRandomName() => isEmpty ? "" : records[ran.Next(count)].name;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(OBRandomSceneConfig.tt));
}
