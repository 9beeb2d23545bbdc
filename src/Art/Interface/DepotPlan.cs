using SableFen.Engine;

namespace SableFen.Art.Interface;

/// <summary>
/// Where things stand on the supply depot's machine, in interface units around its middle: the painting and the screen's
/// widgets share these places.
/// </summary>
public static class DepotPlan
{
    public const int Reels = 3;

    public const float Width = 796f,
        Height = 452f;

    /// <summary>From the middle of the page to the middle of the machine.</summary>
    public const float ShiftX = -112f,
        ShiftY = 22f;

    public const float WindowWidth = 230f,
        WindowHeight = 200f;

    private const float Pitch = 256f;

    /// <summary>The dark band above the reels.</summary>
    public static Area Header { get; } = new(0f, 196f, 500f, 36f);

    /// <summary>The round gauges beside the header.</summary>
    public static Area[] Dials { get; } = [new(-322f, 193f, 54f, 54f), new(322f, 193f, 54f, 54f)];

    public static Area Footer { get; } = new(0f, -188f, 500f, 50f);

    public static Area NamePlate(int reel) => new(XOf(reel), 150f, 160f, 22f);

    public static Area Window(int reel) => new(XOf(reel), 26f, WindowWidth, WindowHeight);

    public static Area Buttons(int reel) => new(XOf(reel), -122f, WindowWidth, 52f);

    private static float XOf(int reel) => (reel - 1) * Pitch;
}
