namespace SableFen.Game.Config;

/// <summary>The player's move to another stand point when a wave begins. Moves of one battle share an id.</summary>
public sealed class PlayerMovingRecord
{
    public ushort Id,
        Wave,
        SceneId,
        PlayerPos;
    public float Speed;
}

public sealed class ConfigPlayerMoving() : GConfigDataTable<PlayerMovingRecord>("ConfigPlayerMoving")
{
    public List<PlayerMovingRecord> GetConfigsById(ushort id) => records.FindAll(row => row.Id == id);

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(PlayerMovingRecord.Id));
}
