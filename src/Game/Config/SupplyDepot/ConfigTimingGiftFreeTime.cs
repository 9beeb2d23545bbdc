namespace SableFen.Game.Config;

/// <summary>The wait for a free spin.</summary>
public sealed class ConfigTGFreeTimeData
{
    public int id;

    /// <summary>Seconds.</summary>
    public int timeToSpin;
}

public sealed class ConfigTimingGiftFreeTime() : GConfigDataTable<ConfigTGFreeTimeData>("ConfigTimingGiftFreeTime")
{
    /// <summary>The last row holds for all later spins.</summary>
    public int GetTimeToSpin(int index) => records[Math.Min(index, count - 1)].timeToSpin;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigTGFreeTimeData.id));
}
