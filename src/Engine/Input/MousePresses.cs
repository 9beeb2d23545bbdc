namespace SableFen.Engine;

/// <summary>
/// Mouse button presses as events. Raylib keeps only a button's last state and hides its window library's callbacks, so each
/// system's window is listened to beside it. Where that fails, the queues stay empty and pass the polled state through.
/// </summary>
internal static class MousePresses
{
    private static readonly ClickQueue[] queues = [new(), new(), new()];

    /// <summary>Positions are those of Raylib's pointer: from the window's upper left corner.</summary>
    public static ClickQueue Of(PointerButton button) => queues[(int)button];

    /// <summary>Once for each new window, while its OpenGL context is current.</summary>
    public static void Watch()
    {
        if (OperatingSystem.IsWindows())
        {
            WindowsPresses.Watch();
        }
        else if (OperatingSystem.IsMacOS())
        {
            MacPresses.Watch();
        }
        else
        {
            X11Presses.Watch();
        }
    }
}
