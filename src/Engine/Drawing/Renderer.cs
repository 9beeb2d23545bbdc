using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Draws the frame: cameras in their order, the effects on the whole picture, then the overlays.</summary>
public static partial class Renderer
{
    private static readonly RunSlot<List<(int Order, Action Draw)>> overlays = new(() => []);
    private static readonly RunSlot<DrawingState> state = new(() => new DrawingState());
    private static readonly List<ScenePainter> painters = [];
    private static bool isRehearsed;

    public static Quality Quality { get; set; } = Quality.High;

    /// <summary>Off, time passes without pictures.</summary>
    public static bool IsOn { get => state.Value.IsOn; set => state.Value.IsOn = value; }

    /// <summary>Something lies over the whole scene: what will be seen is only made ready, a little in each frame.</summary>
    public static bool IsSceneCovered { get => state.Value.IsSceneCovered; set => state.Value.IsSceneCovered = value; }

    /// <summary>All that the covered scene holds can be shown without halting. Where nobody looks, nothing needs to be ready.</summary>
    public static bool IsSceneReady => !IsSceneCovered || !IsOn || !GameWindow.IsOpen || GameWindow.IsMinimised || isRehearsed;

    /// <summary>How many draw calls the last frame's scene took, overlays not counted.</summary>
    public static int DrawCalls { get; private set; }

    /// <summary>Draws over the finished scene in each frame of this run, the lowest order first. Never called without a window.</summary>
    public static void AddOverlay(int order, Action draw)
    {
        List<(int Order, Action Draw)> all = overlays.Value;
        int place = all.FindIndex(other => other.Order > order);
        all.Insert(place < 0 ? all.Count : place, (order, draw));
    }

    /// <summary>The picture as drawn so far. Called from an overlay.</summary>
    public static unsafe TextureData ReadPicture()
    {
        Rlgl.DrawRenderBatchActive();
        Image picture = Raylib.LoadImageFromScreen();
        var pixels = new ReadOnlySpan<byte>(picture.Data, picture.Width * picture.Height * 4);
        var copy = new TextureData(picture.Width, picture.Height, pixels.ToArray());
        Raylib.UnloadImage(picture);
        return copy;
    }

    internal static void Join() => Run.Current.Join(FramePhase.Drawing, DrawFrame);

    public static void RemoveOverlay(Action draw) => overlays.Value.RemoveAll(overlay => overlay.Draw == draw);

    /// <summary>Both qualities stay ready once used, so that changing them in play does not stutter.</summary>
    private static ScenePainter PainterFor(Quality quality)
    {
        foreach (ScenePainter painter in painters)
        {
            if (painter.Fits(quality))
            {
                return painter;
            }
        }

        painters.RemoveAll(static old => !old.IsValid);
        painters.Add(new ScenePainter(quality));
        return painters[^1];
    }

    private static void DrawFrame()
    {
        if (!IsOn)
        {
            return;
        }

        Graphics.FreeUnused();
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        if (!GameWindow.IsMinimised)
        {
            ScenePainter painter = PainterFor(Quality);
            if (IsSceneCovered)
            {
                isRehearsed = painter.Rehearse(Stage.Current);
            }
            else
            {
                painter.Draw(Stage.Current);
                DrawCalls = painter.DrawCalls;
            }

            List<(int Order, Action Draw)> all = overlays.Value;
            for (int i = 0; i < all.Count; i++)
            {
                all[i].Draw();
            }
        }

        Raylib.EndDrawing();
    }

    private sealed class DrawingState
    {
        public bool IsOn = true, IsSceneCovered;
    }
}
