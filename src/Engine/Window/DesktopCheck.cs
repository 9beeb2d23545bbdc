using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>Raylib crashes the process where there is no display, so this checks first.</summary>
internal static partial class DesktopCheck
{
    /// <summary>Only on Linux can a program run without one.</summary>
    public static bool HasDesktop()
    {
        if (!OperatingSystem.IsLinux())
        {
            return true;
        }

        try
        {
            nint desktop = OpenDisplay(0);
            if (desktop != 0)
            {
                _ = CloseDisplay(desktop);
            }

            return desktop != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint desktop);
}
