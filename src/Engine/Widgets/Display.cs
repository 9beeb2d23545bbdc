using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// The screen as the interface sees it: 600 units high, its origin in the middle, y up. One narrower than 16:9
/// keeps the width of 16:9 and has more height instead, so that nothing runs out of room.
/// </summary>
public static class Display
{
    public const float UnitsHigh = 600f;

    public const float UnitsWide = UnitsHigh * 16f / 9f;

    /// <summary>So many interface units are one unit of the scene.</summary>
    public const float UnitsPerMetre = 300f;

    private static readonly RunSlot<DisplayState> state = new(() => new DisplayState());

    /// <summary>Raised after the screen has changed and all widgets have their new places.</summary>
    public static event Action Resized
    {
        add => state.Value.Resized += value;
        remove => state.Value.Resized -= value;
    }

    /// <summary>Pixels for an interface unit.</summary>
    public static float Scale => state.Value.Scale;

    /// <summary>The whole screen in interface units.</summary>
    public static Vector2 Size => state.Value.Size;

    /// <summary>The whole screen, to cut a layout from.</summary>
    public static Area Whole => Area.Whole(Size.X, Size.Y);

    /// <summary>Chooses a screen where there is no window: all widgets have their new places when this returns.</summary>
    public static void Resize(int width, int height)
    {
        Screen.SetSize(width, height);
        state.Value.Follow();
    }

    /// <summary>Pixels count from the lower left corner, as everywhere.</summary>
    public static Vector2 ToUnits(Vector2 pixels) => (pixels - Screen.Size / 2f) / Scale;

    public static Vector2 ToPixels(Vector2 units) => units * Scale + Screen.Size / 2f;

    /// <summary>Where a pixel lies in the scene's own units on the interface's plane.</summary>
    public static Vector3 ToScene(Vector2 pixels) => new(ToUnits(pixels) / UnitsPerMetre, 0f);

    private sealed class DisplayState
    {
        private Vector2 pixels;

        public DisplayState()
        {
            Measure();
            Run.Current.Join(FramePhase.Input, Follow);
        }

        public event Action? Resized;

        public float Scale { get; private set; }
        public Vector2 Size { get; private set; }

        public void Follow()
        {
            if (pixels != Screen.Size)
            {
                Measure();
                foreach (UiRoot root in UiTree.Current.Roots)
                {
                    root.FollowDisplay();
                }

                Resized?.Invoke();
            }
        }

        private void Measure()
        {
            pixels = Screen.Size;
            Scale = MathF.Min(pixels.Y / UnitsHigh, pixels.X / UnitsWide);
            if (pixels.Y / UnitsHigh - Scale < 0.01f)
            {
                // Sizes such as 1366 x 768 are 16:9 but for a pixel.
                Scale = pixels.Y / UnitsHigh;
            }

            Size = pixels / Scale;
        }
    }
}
