using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>A test in front of a screen, which says so where there is none.</summary>
public sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute() => Skip = OperatingSystem.IsLinux() ? VirtualScreen.Obstacle! : "Only Linux has hands for its windows here.";
}
