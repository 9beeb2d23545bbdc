using SableFen.Protocol;

namespace SableFen.Game.Core;

/// <summary>How a saved moment is counted: from when, and in what unit. None of the forms depends on the device's zone.</summary>
public sealed class TimeForm
{
    public static readonly TimeForm Ticks = new(DateTime.MinValue, 1),
        FileTicks = new(new DateTime(1601, 1, 1), 1),
        FileSeconds = new(new DateTime(1601, 1, 1), TimeSpan.TicksPerSecond),
        MilestoneSeconds = new(VUtil.Milestone, TimeSpan.TicksPerSecond),
        MilestoneMinutes = new(VUtil.Milestone, TimeSpan.TicksPerMinute),
        UtcTicks = new(DateTime.MinValue + ServerTime.Zone, 1),
        UtcFileTicks = new(new DateTime(1601, 1, 1) + ServerTime.Zone, 1);

    private readonly DateTime epoch;

    private TimeForm(DateTime epoch, long unit) => (this.epoch, Unit) = (epoch, unit);

    /// <summary>In ticks.</summary>
    public long Unit { get; }

    public long Now => Of(GameClock.Now);

    public long Of(DateTime moment) => (moment - epoch).Ticks / Unit;

    /// <summary>Whatever no calendar holds becomes its first or last day.</summary>
    public DateTime Read(long moment) =>
        epoch.AddTicks((long)Int128.Clamp((Int128)moment * Unit, 0, (DateTime.MaxValue - epoch).Ticks));
}
