using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>A test that needs a display, and is skipped where there is none.</summary>
public sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute() =>
        Skip = OperatingSystem.IsLinux() ? VirtualScreen.SkipReason! : "Input injection needs X11 on Linux.";
}
