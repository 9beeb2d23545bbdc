namespace SableFen.Game.Config;

/// <summary>What the game says and gives when the player comes back after some days.</summary>
public sealed class NotificationRecord
{
    public int index;

    /// <summary>Text id.</summary>
    public string title = "";

    /// <summary>Days away.</summary>
    public int time;
    public int rewardGold,
        rewardCash;
}

public sealed class ConfigNotification() : GConfigDataTable<NotificationRecord>("ConfigNotification")
{
    public NotificationRecord? GetRecordByOffTime(int day) => records.Find(row => row.time == day);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(NotificationRecord.index));
}
