/*
 * Chooses a graphics level for the device and remembers the player's own choice. The constructor
 * makes a guess from the hardware, which a saved preference overrides; the setter saves a new
 * level and then tells the listeners. Battle loading compares the level with Low to drop detail.
 */
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Game.Core;

public enum PerformanceLevel
{
    Low,
    Medium,
    High,
}

/// <summary>What this device can carry. The player may decide otherwise in the settings.</summary>
public sealed class DeviceInfo
{
    private const string QualityKey = "graphicsQuality";

    private static readonly RunSlot<DeviceInfo> slot = new(() => new DeviceInfo());

    private PerformanceLevel level;

    private DeviceInfo()
    {
        // Four or more logical processors without software rendering give High, anything else Low;
        // Medium is never measured.
        PerformanceLevel measured =
            Environment.ProcessorCount > 3 && !GameWindow.IsSoftwareRendered ? PerformanceLevel.High : PerformanceLevel.Low;
        level = (PerformanceLevel)Preferences.GetInt(QualityKey, (int)measured);
    }

    public static DeviceInfo instance => slot.Value;

    public static string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    public static string OperatingSystem => RuntimeInformation.OSDescription;

    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Raised when the player chooses another quality.</summary>
    public event Action? QualityChanged;

    /// <summary>Low spares detail everywhere.</summary>
    public PerformanceLevel performanceLevel
    {
        get => level;
        set
        {
            // Stored before the event is raised, so that handlers already read the new level.
            level = value;
            Preferences.SetInt(QualityKey, (int)value);
            QualityChanged?.Invoke();
        }
    }
}
