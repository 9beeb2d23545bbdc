using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Draws the frame: cameras in their order, the effects on the whole picture, then the overlays.</summary>
public static partial class Renderer
{
    private static readonly RunSlot<List<(int Order, Action Draw)>> overlays = new(() => []);

    public static Quality Quality { get; set; } = Quality.High;

    /// <summary>How many draw calls the last frame's scene took, overlays not counted.</summary>
    public static int DrawCalls { get; private set; }

    /// <summary>Draws over the finished scene in each frame of this run, the lowest order first. Never called without a window.</summary>
    public static void AddOverlay(int order, Action draw)
    {
        List<(int Order, Action Draw)> all = overlays.Value;
        int place = all.FindIndex(other => other.Order > order);
        all.Insert(place < 0 ? all.Count : place, (order, draw));
    }

    internal static void Join() => Run.Current.Join(FramePhase.Drawing, DrawFrame);

    public static void RemoveOverlay(Action draw) => overlays.Value.RemoveAll(overlay => overlay.Draw == draw);

    private static void DrawFrame()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        foreach ((int Order, Action Draw) overlay in overlays.Value)
        {
            overlay.Draw();
        }

        Raylib.EndDrawing();
    }
}
