using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// The screen, in pixels. Without a window it is a virtual screen whose size can be set.
/// Points on it count from the lower left corner, x to the right and y upwards.
/// </summary>
public static class Screen
{
    private static readonly RunSlot<ScreenState> state = new(() => new ScreenState(), SlotLife.Run);

    public static int Width => state.Value.Width;

    public static int Height => state.Value.Height;

    public static Vector2 Size => new(Width, Height);

    /// <summary>The window calls this each time it changes; tests may choose a screen.</summary>
    public static void SetSize(int width, int height)
    {
        state.Value.Width = Math.Max(1, width);
        state.Value.Height = Math.Max(1, height);
    }

    private sealed class ScreenState
    {
        public int Width { get; set; } = 1280;

        public int Height { get; set; } = 720;
    }
}
