namespace SableFen.Game.Config;

/// <summary>A position of the world map and the scene in which its battles are fought.</summary>
public sealed class PositionConfig
{
    public byte idPosition,
        Pos;
    public string type = "";
    public ushort idScene;

    /// <summary>Text id of the place's name.</summary>
    public ushort nameIDAtPos;
    public string picAtPos = "",
        highlight = "";

    [EmptyCell(0)]
    public float highlightPosX,
        highlightPosY;
}

public sealed class ConfigPosition() : GConfigDataTable<PositionConfig>("ConfigPosition")
{
    public PositionConfig? GetConfigByID(byte idPosition) => FindRecordByIndex(nameof(PositionConfig.idPosition), idPosition);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(PositionConfig.idPosition));
}
