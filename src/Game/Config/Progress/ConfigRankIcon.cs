namespace SableFen.Game.Config;

/// <summary>The pictures that make up a rank's badge.</summary>
public sealed class RankIconConfig
{
    public byte ID;
    public string back1 = "",
        back2 = "",
        icon1 = "",
        icon2 = "",
        icon3 = "",
        icon4 = "",
        icon5 = "";

    [EmptyCell(0)]
    public byte obIndexNeo;

    [EmptyCell(0)]
    public float adjustY;
}

public sealed class ConfigRankIcon() : GConfigDataTable<RankIconConfig>("ConfigRankIcon")
{
    /// <summary>The badge of the rank, or of the last one.</summary>
    public RankIconConfig? GetConfigByLevel(int id) => Find(id) ?? Find(count);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(RankIconConfig.ID));

    private RankIconConfig? Find(int id) =>
        id is >= 0 and <= byte.MaxValue ? FindRecordByIndex(nameof(RankIconConfig.ID), (byte)id) : null;
}
