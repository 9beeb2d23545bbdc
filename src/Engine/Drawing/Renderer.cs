using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Renders the frame: cameras in order, post-processing, then the overlays.</summary>
public static partial class Renderer
{
    private static readonly RunSlot<List<(int Order, Action Draw)>> overlays = new(() => []);
    private static readonly RunSlot<DrawingState> state = new(() => new DrawingState());
    private static readonly List<SceneRenderer> sceneRenderers = [];
    private static bool isWarmedUp;

    /// <summary>What the scene is drawn at.</summary>
    public static Quality Quality { get; set; } = Quality.High;

    /// <summary>Whether the scene is still drawn at the old quality while another one is made ready.</summary>
    public static bool IsQualityChanging => state.Value.NextQuality != null;

    /// <summary>When off, the game runs without rendering.</summary>
    public static bool IsOn
    {
        get => state.Value.IsOn;
        set => state.Value.IsOn = value;
    }

    /// <summary>The scene is fully covered: it is warmed up a little each frame instead of rendered. Render textures go on.</summary>
    public static bool IsSceneCovered
    {
        get => state.Value.IsSceneCovered;
        set => state.Value.IsSceneCovered = value;
    }

    /// <summary>Warm-up is complete, or nothing is being rendered.</summary>
    public static bool IsSceneReady => !IsSceneCovered || !IsOn || !GameWindow.IsOpen || GameWindow.IsMinimised || isWarmedUp;

    /// <summary>How many draw calls the last frame's scene took, overlays not counted.</summary>
    public static int DrawCalls { get; private set; }

    /// <summary>Draws over the finished scene in each frame of this run, the lowest order first. Never called without a window.</summary>
    public static void AddOverlay(int order, Action draw)
    {
        List<(int Order, Action Draw)> all = overlays.Value;
        int index = all.FindIndex(other => other.Order > order);
        all.Insert(index < 0 ? all.Count : index, (order, draw));
    }

    /// <summary>
    /// Reads back the framebuffer as drawn so far. Call from an overlay. Raylib's own screenshot reaches beyond the window
    /// where the monitor is scaled.
    /// </summary>
    public static unsafe TextureData ReadPixels()
    {
        Rlgl.DrawRenderBatchActive();
        (int width, int height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        byte* pixels = Rlgl.ReadScreenPixels(width, height);
        var copy = new TextureData(width, height, new ReadOnlySpan<byte>(pixels, width * height * 4).ToArray());
        Raylib.MemFree(pixels);
        return copy;
    }

    /// <summary>The next frame as the player sees it. Without a window it never completes.</summary>
    public static Task<TextureData> CaptureFrame()
    {
        var frame = new TaskCompletionSource<TextureData>();
        AddOverlay(int.MaxValue, Read);
        return frame.Task;

        void Read()
        {
            frame.SetResult(ReadPixels());
            RemoveOverlay(Read);
        }
    }

    /// <summary>For an overlay that has more to prepare, in each frame until it has not.</summary>
    internal static void KeepWarmingUp() => isWarmedUp = false;

    internal static IReadOnlyList<(Material Material, bool IsSkinned)> ExpectedMaterials => state.Value.ExpectedMaterials;

    /// <summary>What comes into sight later: its shaders are compiled while the scene is covered, or by <see cref="CompileNext"/>.</summary>
    public static void Expect(params ReadOnlySpan<(Material Material, bool IsSkinned)> materials)
    {
        state.Value.ExpectedMaterials.Clear();
        state.Value.ExpectedMaterials.AddRange(materials);
    }

    /// <summary>
    /// Compiles one of the shaders that are expected, with this frame. A software renderer takes up to 0.3 s for it, so ask for it
    /// while nothing on the screen moves.
    /// </summary>
    public static void CompileNext() => state.Value.IsCompileDue = true;

    internal static List<DrawItem> ExpectedHidden => state.Value.ExpectedHidden;

    internal static List<AssetSweep.ISwept> ExpectedAssets => state.Value.ExpectedAssets;

    /// <summary>
    /// For a scene that must not stall: while it is covered, what it and the pools hide by now is warmed up as well (bodies, bullets,
    /// the other gun), as is all art that was prepared for it (the looks that figures choose from), and whole frames are drawn under
    /// the cover. Drivers compile some of their code only for these.
    /// </summary>
    public static void Rehearse()
    {
        state.Value.IsRehearsing = state.Value.IsFrameDue = true;
        ExpectHidden();
    }

    private static void ExpectHidden()
    {
        ForgetExpected();
        state.Value.ExpectedAssets.AddRange(AssetSweep.Used);
        List<DrawItem> all = state.Value.ExpectedHidden;
        foreach (SceneObject root in Find.Roots.Where(root => !root.SurvivesScenes).Concat(ObjectPool.Homes))
        {
            foreach (MeshRenderer shown in root.GetAllBelow<MeshRenderer>(hidden: true))
            {
                foreach (Material? material in shown.PartMaterials ?? (Material?[])[shown.Material])
                {
                    Expect(shown, shown.Mesh, material, null);
                }
            }

            foreach (SkinnedRenderer shown in root.GetAllBelow<SkinnedRenderer>(hidden: true))
            {
                Expect(shown, shown.Mesh, shown.Material, shown.Bones);
            }
        }

        void Expect(Component renderer, Mesh? mesh, Material? material, Matrix4x4[]? bones)
        {
            if (mesh != null && material != null && !renderer.Object.ActiveInScene)
            {
                all.Add(
                    new DrawItem
                    {
                        Mesh = mesh,
                        Material = material,
                        Transform = Matrix4x4.Identity,
                        Bones = bones,
                        OnlyPart = -1,
                    }
                );
                state.Value.Expected++;
            }
        }
    }

    private static void ForgetExpected()
    {
        DrawingState own = state.Value;
        own.Expected = 0;
        own.ExpectedHidden.Clear();
        own.ExpectedAssets.Clear();
    }

    /// <summary>How much of what is hidden has been warmed up, 0 to 1.</summary>
    public static float RehearsedPart => 1f - state.Value.ExpectedHidden.Count / (float)Math.Max(1, state.Value.Expected);

    /// <summary>
    /// In play, the other quality's shaders are compiled one by one: the picture stays as it is until they are ready, and never halts.
    /// </summary>
    public static void ChangeQuality(Quality quality)
    {
        DrawingState own = state.Value;
        ForgetExpected();
        if (IsSceneCovered || !sceneRenderers.Exists(static renderer => renderer.Fits(Quality)))
        {
            Quality = quality;
        }

        own.NextQuality = quality == Quality ? null : quality;
        if (IsQualityChanging)
        {
            ExpectHidden();
        }
    }

    internal static void Join() => Run.Current.Join(FramePhase.Drawing, DrawFrame);

    public static void RemoveOverlay(Action draw) => overlays.Value.RemoveAll(overlay => overlay.Draw == draw);

    /// <summary>The scene's picture covers all that was there before. A software renderer takes 2 % of a frame to clear the window.</summary>
    private static bool IsWindowFilled =>
        !GameWindow.IsMinimised && !IsSceneCovered && RenderScene.Current.Cameras.Exists(static camera => camera.Target == null);

    /// <summary>Both qualities stay ready once used, so that changing them in play does not stutter.</summary>
    private static SceneRenderer RendererFor(Quality quality)
    {
        foreach (SceneRenderer renderer in sceneRenderers)
        {
            if (renderer.Fits(quality))
            {
                return renderer;
            }
        }

        sceneRenderers.RemoveAll(static old => !old.IsValid);
        sceneRenderers.Add(new SceneRenderer(quality));
        return sceneRenderers[^1];
    }

    private static void DrawFrame()
    {
        if (!IsOn)
        {
            return;
        }

        GpuResources.FreeUnused();
        Raylib.BeginDrawing();
        if (!IsWindowFilled)
        {
            Raylib.ClearBackground(Raylib_cs.Color.Black);
        }

        if (!GameWindow.IsMinimised)
        {
            if (state.Value.NextQuality is { } next)
            {
                StepQualityChange(next);
            }

            SceneRenderer renderer = RendererFor(Quality);
            if (state.Value.IsCompileDue)
            {
                state.Value.IsCompileDue = false;
                renderer.CompileAhead(RenderScene.Current);
            }

            if (IsSceneCovered)
            {
                isWarmedUp = renderer.WarmUp(RenderScene.Current);
                bool isRehearsal = IsRehearsalDue();
                renderer.Draw(RenderScene.Current, texturesOnly: !isRehearsal);
                if (isRehearsal)
                {
                    Raylib.ClearBackground(Raylib_cs.Color.Black); // Not every cover fills the window.
                    NativeHeap.TouchSpare();
                }
            }
            else
            {
                state.Value.IsRehearsing = false;
                renderer.Draw(RenderScene.Current);
                DrawCalls = renderer.DrawCalls;
            }

            List<(int Order, Action Draw)> all = overlays.Value;
            for (int i = 0; i < all.Count; i++)
            {
                all[i].Draw();
            }
        }

        Raylib.EndDrawing();
    }

    private static void StepQualityChange(Quality next)
    {
        // Making a renderer takes a frame's time by itself.
        bool isMade = sceneRenderers.Exists(renderer => renderer.Fits(next));
        SceneRenderer renderer = RendererFor(next);
        if (IsSceneCovered || (isMade && renderer.WarmUp(RenderScene.Current)))
        {
            Quality = next;
            state.Value.NextQuality = null;
            RenderScene.Current.Outlook = RenderScene.Current.Outlook?.Renew();
            ForgetExpected();
        }
    }

    /// <summary>A whole frame is due as soon as all that is new has been warmed up.</summary>
    private static bool IsRehearsalDue()
    {
        DrawingState own = state.Value;
        bool isDue = own.IsRehearsing && own.IsFrameDue && isWarmedUp;
        own.IsFrameDue = !isWarmedUp;
        isWarmedUp &= !isDue;
        return isDue;
    }

    private sealed class DrawingState
    {
        public readonly List<(Material Material, bool IsSkinned)> ExpectedMaterials = [];
        public readonly List<DrawItem> ExpectedHidden = [];
        public readonly List<AssetSweep.ISwept> ExpectedAssets = [];

        public int Expected;

        public Quality? NextQuality;

        public bool IsOn = true,
            IsSceneCovered,
            IsRehearsing,
            IsCompileDue,
            IsFrameDue;
    }
}
