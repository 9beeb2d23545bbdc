/*
 * Paints a frame from the stage's cameras. Draw takes them in their order: it gathers light, fills
 * the shadow map for the first window camera, then clears and draws each view into that camera's
 * own target or the shared canvas. DrawView goes from solid things to sky to transparent things
 * and sprites. Finish then puts the canvas into the window through the image effects, and
 * RestoreLibrary hands the graphics state back. The steps lean on state that earlier ones leave
 * set, such as depth writing, culling and bound textures, so their order matters.
 */
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Draws what the cameras see, with one quality, into the window's picture or into pictures of their own.</summary>
internal sealed partial class ScenePainter
{
    private readonly Quality quality;
    /// <summary>
    /// Remembered from construction; once Graphics.Generation moves on, IsValid turns false and
    /// Fits refuses this painter whatever the quality.
    /// </summary>
    private readonly int generation = Graphics.Generation;
    private readonly Programs programs;
    private readonly ShadowMap? shadows;
    private readonly MeshOnCard wholeScreen = new(MakeScreen());
    private readonly SpriteBatch sprites = new();
    private readonly Texture softSpot = new(64, 64, MakeSoftSpot()) { HasMipmaps = true };
    private readonly LightSetup light;
    private readonly DrawList list = new();
    private readonly List<Camera> cameras = [];
    private readonly PictureSize size;
    /// <summary>
    /// Null until the first PrepareCanvas, and replaced when the wanted size changes.
    /// </summary>
    private Canvas? canvas;

    public ScenePainter(Quality quality)
    {
        this.quality = quality;
        size = new PictureSize(quality.Scale);
        light = new LightSetup(quality.IsDetailed ? 6 : 4);
        programs = new Programs(quality.IsDetailed);
        shadows = quality.IsDetailed ? new ShadowMap() : null;
    }

    public int DrawCalls { get; private set; }

    public bool IsValid => generation == Graphics.Generation;

    public bool Fits(Quality wanted) => quality == wanted && IsValid;

    /// <summary>Draws all cameras and brings the picture into the window.</summary>
    public void Draw(Stage stage)
    {
        DrawCalls = 0;
        cameras.Clear();
        // A copy, so that sorting leaves the stage's own list alone. Sort is not stable: cameras
        // with equal Order may come in either order.
        cameras.AddRange(stage.Cameras);
        if (cameras.Count == 0)
        {
            return;
        }

        if (GameWindow.IsPlaying && GameWindow.IsDrawnInSoftware)
        {
            // Comes before PrepareCanvas, which reads size.Scale.
            size.Note(Clock.RealDelta);
        }

        cameras.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        PrepareCanvas();
        // Flushes what the library has batched so far, before the state it was meant for changes.
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        bool isShown = false, isFirst = true;
        foreach (Camera camera in cameras)
        {
            var view = new CameraView(camera);
            // Window cameras after the first gather nothing and draw with the light as it was last
            // gathered.
            if (isFirst || camera.Target != null)
            {
                light.Gather(stage, view);
            }

            if (isFirst && camera.Target == null)
            {
                // Needs the gathered light for its sun, and must precede the canvas's Begin,
                // because it draws into the shadow map. It happens once a frame, for the first
                // window camera.
                DrawShadows(stage, camera);
                isFirst = false;
            }

            (camera.Target?.Canvas ?? canvas!).Begin();
            // The canvas still holds the last frame, so its first camera clears it whatever its
            // own setting says.
            Clear(camera, isFirst: camera.Target == null && !isShown);
            DrawView(stage, view, camera.Target == null ? shadows : null);
            isShown |= camera.Target == null;
        }

        Canvas.End();
        // When all cameras had targets of their own, nothing was drawn on the canvas and the
        // window is left alone.
        if (isShown)
        {
            Finish();
        }

        RestoreLibrary();
    }

    private void PrepareCanvas()
    {
        // At least 16 pixels a side, even when the window reports 0. A width of 1920 at a scale of
        // 0.5 gives 960.
        int width = Math.Max(16, (int)(Screen.Width * size.Scale)), height = Math.Max(16, (int)(Screen.Height * size.Scale));
        if (canvas == null || canvas.Width != width || canvas.Height != height)
        {
            canvas = new Canvas(width, height);
        }
    }

    private static void Clear(Camera camera, bool isFirst)
    {
        if (camera.Clears == CameraClearing.Nothing && !isFirst)
        {
            return;
        }

        // A later camera that does not clear everything keeps the colours below it: the mask shuts
        // them off, and only depth is cleared.
        bool keepsColors = camera.Clears != CameraClearing.Everything && !isFirst;
        Color color = camera.Background ?? Color.Black;
        FourBytes bytes = color;
        Rlgl.ClearColor(bytes.X, bytes.Y, bytes.Z, bytes.W);
        Rlgl.ColorMask(!keepsColors, !keepsColors, !keepsColors, !keepsColors);
        Rlgl.ClearScreenBuffers();
        // Opened again, or the drawing that follows would leave no colour.
        Rlgl.ColorMask(true, true, true, true);
    }

    private void DrawView(Stage stage, in CameraView view, ShadowMap? shadowMap)
    {
        list.Clear();
        Collect(stage, view);
        list.Sort();
        programs.ChangeLight();
        BindSurroundings(shadowMap);
        Rlgl.DisableColorBlend();
        CameraView.CullBackFaces(view.IsUpsideDown);
        int solid = 0;
        // Relies on Sort putting solid items before transparent ones; the index carries on into
        // the second loop.
        for (; solid < list.Count && !list[solid].Material.IsTransparent; solid++)
        {
            DrawItem(ref list[solid], view, shadowMap);
        }

        // Drawn between the two loops, so that solid things hide the sky and transparent ones
        // blend over it.
        if (view.Camera is { Clears: CameraClearing.Everything, Background: null })
        {
            DrawSky(view);
        }

        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        // Transparent things are still hidden by solid ones, but do not hide each other.
        Rlgl.DisableDepthMask();
        for (; solid < list.Count; solid++)
        {
            DrawItem(ref list[solid], view, shadowMap);
        }

        DrawSprites(stage, view);
        // Needed by the next camera too: with depth writing off, its Clear would leave the old
        // depth in place.
        Rlgl.EnableDepthMask();
    }

    private static void BindSurroundings(ShadowMap? shadowMap)
    {
        // Slots 1 and 2 are bound once for a view, while DrawItem changes slot 0. Without a shadow
        // map slot 1 stays as it was.
        if (shadowMap != null)
        {
            BindTexture(1, shadowMap.Texture);
        }

        BindTexture(2, (Air.Current.Mirror ?? Texture.White).OnCard.Id);
    }

    /// <summary>The sky comes last: where something stands in front of it, it costs nothing.</summary>
    private void DrawSky(in CameraView view)
    {
        Air air = Air.Current;
        light.Apply(programs.Sky, view, null);
        programs.Sky.Set("skyAhead", view.Ahead);
        programs.Sky.Set("skyRight", view.ToRightEdge);
        programs.Sky.Set("skyUp", view.ToUpperEdge);
        programs.Sky.Set("haze", air.Haze);
        programs.Sky.Set("night", air.HasNightSky ? 1f : 0f);
        BindTexture(0, (air.SkyPattern ?? Texture.White).OnCard.Id);
        Rlgl.DisableBackfaceCulling();
        DrawCalls += wholeScreen.Draw();
    }

    private void Finish()
    {
        ImageEffects effects = ImageEffects.Current;
        bool isSoft = quality.IsDetailed || effects.Blur > 0f;
        if (isSoft)
        {
            canvas!.Shrink();
        }

        ShaderProgram finish = programs.Finish(effects.Blur > 0f || effects.RadialBlur > 0f);
        finish.Use();
        finish.Set("texel", new Vector2(1f / canvas!.Width, 1f / canvas.Height));
        finish.Set("bloom", Air.Current.Bloom);
        finish.Set("grey", effects.Grey);
        finish.Set("blur", effects.Blur);
        finish.Set("radialBlur", effects.RadialBlur);
        finish.Set("vignette", effects.Vignette);
        finish.Set("hurt", effects.Hurt);
        BindTexture(0, canvas.Texture.Id);
        // The quad has to replace the whole window, so neither old depth, blending nor its winding
        // may hold it back.
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        DrawCalls += wholeScreen.Draw();
    }

    /// <summary>The interface draws with the library, which expects its own settings.</summary>
    private static void RestoreLibrary()
    {
        Rlgl.DisableShader();
        // DisableTexture acts on the active slot, so slot 0 is chosen first.
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        CameraView.RestoreCulling();
    }

    private static void BindTexture(int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }

    private static MeshData MakeScreen()
    {
        var mesh = new MeshData();
        // Corners from -1 to 1 span the whole screen in clip coordinates, with no camera needed.
        foreach ((float x, float y) in ((float, float)[])[(-1f, -1f), (1f, -1f), (1f, 1f), (-1f, 1f)])
        {
            mesh.Vertices.Add(new Vertex { Position = new Vector3(x, y, 0f) });
        }

        mesh.AddQuad(0, 1, 2, 3);
        return mesh;
    }

    /// <summary>White, and fading from the middle: halo, smoke, contact shadow and drop, depending on its colour.</summary>
    private static byte[] MakeSoftSpot()
    {
        byte[] pixels = new byte[64 * 64 * 4];
        for (int i = 0; i < 64 * 64; i++)
        {
            // Half a pixel is added to measure from pixel centres, which makes the spot
            // symmetrical about (32, 32).
            var place = new Vector2(i % 64 + 0.5f, i / 64 + 0.5f);
            float strength = Math.Clamp(1f - Vector2.Distance(place, new Vector2(32f)) / 32f, 0f, 1f);
            // White even where alpha is 0, so that filtering and mipmaps bring no dark rim into
            // the edge.
            pixels.AsSpan(i * 4, 3).Fill(255);
            // A smooth step that is level at both ends: 16 pixels from the middle strength is 0.5,
            // and 0.25 * 2 * 255 is cut to 127. Corners beyond 32 pixels get 0.
            pixels[i * 4 + 3] = (byte)(strength * strength * (3f - 2f * strength) * 255f);
        }

        return pixels;
    }
}
