using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Renders all cameras at one quality level, to the window or to their render textures.</summary>
internal sealed partial class SceneRenderer
{
    /// <summary>Of the depth range from -1 to 1, for a camera that draws over another.</summary>
    private const float DepthSlice = 0.1f;

    /// <summary>
    /// A software renderer compiles a shader once for textures whose sides are powers of two, and once more for others: this one is as the
    /// particles' sheet.
    /// </summary>
    private const int SpotWidth = 64,
        SpotHeight = 80;

    /// <summary>
    /// Before there is a place with a sky and reflections of its own. A software renderer compiles a shader for each way in which textures
    /// are filtered, so these are filtered alike.
    /// </summary>
    private static readonly Texture noClouds = new(2, 2, MakeWhite()) { HasMipmaps = true, Repeats = true },
        noReflection = new(2, 2, MakeWhite()) { HasMipmaps = true },
        noFace = new(3, 3, new byte[3 * 3 * 4]) { HasMipmaps = true };

    private readonly Quality quality;
    private readonly int generation = GpuResources.Generation;
    private readonly ShaderCache programs;
    private readonly ShadowMap? shadows;
    private readonly GpuMesh fullScreenQuad = new(MakeFullScreenQuad());
    private readonly SpriteBatch sprites = new();
    private readonly Texture softSpot = new(SpotWidth, SpotHeight, MakeSoftSpot()) { HasMipmaps = true };
    private readonly LightSetup light;
    private readonly List<DrawLayer> layers = [new DrawLayer()];
    private readonly List<Camera> cameras = [];
    private readonly DynamicResolution resolution;
    private RenderTarget? renderTarget,
        smoothed;

    public SceneRenderer(Quality quality)
    {
        this.quality = quality;
        resolution = new DynamicResolution(quality.Scale);
        light = new LightSetup(quality.IsDetailed ? 6 : 4);
        programs = new ShaderCache(quality.IsDetailed);
        shadows = quality.IsDetailed ? new ShadowMap() : null;
        if (GameWindow.IsSoftwareRendered)
        {
            NativeHeap.KeepFreedPages();
        }
    }

    public int DrawCalls { get; private set; }

    public bool IsValid => generation == GpuResources.Generation;

    public bool Fits(Quality wanted) => quality == wanted && IsValid;

    /// <summary>Renders all cameras and post-processes the result into the window.</summary>
    /// <param name="texturesOnly">Leaves out the cameras that draw to the window.</param>
    public void Draw(RenderScene scene, bool texturesOnly = false)
    {
        DrawCalls = 0;
        cameras.Clear();
        cameras.AddRange(scene.Cameras);
        if (texturesOnly)
        {
            cameras.RemoveAll(static camera => camera.Target == null);
        }

        if (cameras.Count == 0)
        {
            return;
        }

        if (!Renderer.IsSceneCovered && GameWindow.IsPlaying && GameWindow.IsSoftwareRendered)
        {
            resolution.AddFrameTime(Clock.RealDelta);
        }

        cameras.Sort(static (a, b) => (a.Target == null, a.Order).CompareTo((b.Target == null, b.Order)));
        PrepareRenderTarget();
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Span<Camera> all = CollectionsMarshal.AsSpan(cameras);
        int first = 0;
        isFillingTexture = GameWindow.IsPlaying;
        for (; first < all.Length && all[first].Target is { } target; first++)
        {
            light.Gather(scene, new CameraView(all[first]));
            target.RenderTarget.Begin();
            Clear(all[first], isFirst: false);
            DrawLayers(scene, all.Slice(first, 1), null);
        }

        isFillingTexture = false;
        if (first < all.Length)
        {
            light.Gather(scene, new CameraView(all[first]));
            DrawShadows(scene, all[first]);
            renderTarget!.Begin();
            for (int begin = first, end; begin < all.Length; begin = end)
            {
                end = begin + 1;
                while (end < all.Length && all[end].ClearMode == CameraClearMode.DepthOnly)
                {
                    end++;
                }

                Clear(all[begin], isFirst: begin == first);
                DrawLayers(scene, all[begin..end], shadows);
            }
        }

        RenderTarget.End();
        if (first < all.Length)
        {
            PostProcess();
        }

        RestoreRaylibState();
    }

    private void PrepareRenderTarget()
    {
        int width = Math.Max(16, (int)(Screen.Width * resolution.Scale)),
            height = Math.Max(16, (int)(Screen.Height * resolution.Scale));
        renderTarget = Sized(renderTarget, width, height);
    }

    private static RenderTarget Sized(RenderTarget? target, int width, int height) =>
        target?.Width == width && target.Height == height ? target : new RenderTarget(width, height);

    private static void Clear(Camera camera, bool isFirst)
    {
        if (camera.ClearMode == CameraClearMode.Nothing && !isFirst)
        {
            return;
        }

        // The sky fills what nothing stands in front of.
        bool keepsColors = ShowsSky(camera) || (camera.ClearMode != CameraClearMode.Everything && !isFirst);
        Color color = camera.Background ?? Color.Black;
        Byte4 bytes = color;
        Rlgl.ClearColor(bytes.X, bytes.Y, bytes.Z, bytes.W);
        Rlgl.ColorMask(!keepsColors, !keepsColors, !keepsColors, !keepsColors);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>
    /// The first camera's picture, and over it those of cameras that clear only the depth. Each of them has a slice of its own
    /// at the front of the depth range, so its solid things can be drawn first: what they hide is never shaded.
    /// </summary>
    private void DrawLayers(RenderScene scene, ReadOnlySpan<Camera> group, ShadowMap? shadowMap)
    {
        while (layers.Count < group.Length)
        {
            layers.Add(new DrawLayer());
        }

        float nearest = -1f;
        for (int i = group.Length - 1; i >= 0; i--)
        {
            float furthest = i == 0 ? 1f : nearest + DepthSlice;
            layers[i].View = new CameraView(group[i], nearest, furthest);
            nearest = furthest;
            DrawSolid(scene, layers[i], shadowMap);
        }

        for (int i = 0; i < group.Length; i++)
        {
            if (group.Length > 1)
            {
                programs.InvalidateLighting();
            }

            DrawTransparent(scene, layers[i], shadowMap);
        }
    }

    private void DrawSolid(RenderScene scene, DrawLayer layer, ShadowMap? shadowMap)
    {
        CameraView view = layer.View;
        DrawList list = layer.List;
        list.Clear();
        Collect(scene, view, list);
        list.Sort();
        programs.InvalidateLighting();
        BindEnvironment(shadowMap);
        Rlgl.DisableColorBlend();
        CameraView.CullBackFaces(view.IsFlipped);
        int solid = 0;
        for (; solid < list.Count && !list[solid].Material.IsTransparent; solid++)
        {
            DrawItem(ref list[solid], view, shadowMap);
        }

        DrawContactShadows(scene, view);
        layer.SolidCount = solid;
        if (ShowsSky(view.Camera))
        {
            DrawSky(view);
        }
    }

    private static bool ShowsSky(Camera camera) => camera is { ClearMode: CameraClearMode.Everything, Background: null };

    private void DrawTransparent(RenderScene scene, DrawLayer layer, ShadowMap? shadowMap)
    {
        CameraView view = layer.View;
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableDepthMask();
        if (ShowsSky(view.Camera))
        {
            Rlgl.DisableBackfaceCulling(); // Panes are seen from both sides.
        }
        else
        {
            CameraView.CullBackFaces(view.IsFlipped);
        }

        for (int i = layer.SolidCount; i < layer.List.Count; i++)
        {
            DrawItem(ref layer.List[i], view, shadowMap);
        }

        DrawSprites(scene, view);
        Rlgl.EnableDepthMask();
    }

    private static void BindEnvironment(ShadowMap? shadowMap)
    {
        if (shadowMap != null)
        {
            BindTexture(1, shadowMap.Texture);
        }

        BindTexture(2, Atmosphere.Current.ReflectionMap ?? noReflection);
    }

    /// <summary>The sky comes last: where something stands in front of it, it costs nothing.</summary>
    private void DrawSky(in CameraView view)
    {
        Atmosphere atmosphere = Atmosphere.Current;
        light.Apply(programs.Sky, view, null);
        programs.Sky.Set("skyAhead", view.Forward);
        programs.Sky.Set("skyRight", view.ToRightEdge);
        programs.Sky.Set("skyUp", view.ToUpperEdge);
        programs.Sky.Set("haze", atmosphere.Haze);
        programs.Sky.Set("townHeight", atmosphere.Skyline);
        programs.Sky.Set("night", atmosphere.HasNightSky ? 1f : 0f);
        BindTexture(0, atmosphere.SkyPattern ?? noClouds);
        Rlgl.DisableBackfaceCulling();
        DrawCalls += fullScreenQuad.Draw();
    }

    private void PostProcess()
    {
        ImageEffects effects = ImageEffects.Current;
        if (effects.RadialBlur > 0f)
        {
            BlurRadially(effects.RadialBlur);
        }

        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        if (quality.IsDetailed)
        {
            renderTarget!.GenerateMipmaps();
            programs.PostProcess.Use();
            programs.PostProcess.Set("texel", new Vector2(1f / renderTarget.Width, 1f / renderTarget.Height));
            programs.PostProcess.Set("bloom", Atmosphere.Current.Bloom);
            programs.PostProcess.Set("grey", effects.Grey);
            programs.PostProcess.Set("darkEnds", effects.DarkEnds);
            DrawPicture(renderTarget);
        }
        else
        {
            smoothed = Sized(smoothed, renderTarget!.Width, renderTarget.Height);
            smoothed.Begin();
            programs.EdgeBlur.Use();
            programs.EdgeBlur.Set("grey", effects.Grey);
            programs.EdgeBlur.Set("darkEnds", effects.DarkEnds);
            DrawPicture(renderTarget);
            RenderTarget.End();
            programs.PostProcess.Use();
            DrawPicture(smoothed);
        }
    }

    private void DrawPicture(RenderTarget picture)
    {
        BindTexture(0, picture.Texture.Id);
        DrawCalls += fullScreenQuad.Draw();
    }

    /// <summary>The UI draws through Raylib, which expects its default GL state.</summary>
    private static void RestoreRaylibState()
    {
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        CameraView.RestoreCulling();
    }

    /// <summary>An upload leaves the active slot empty, so that must be the first one, which each draw call fills anew.</summary>
    private static void BindTexture(int slot, Texture texture)
    {
        if (!texture.IsUpToDate)
        {
            Rlgl.ActiveTextureSlot(0);
        }

        BindTexture(slot, texture.Gpu.Id);
    }

    private static void BindTexture(int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }

    private static byte[] MakeWhite() => [.. Enumerable.Repeat(byte.MaxValue, 2 * 2 * 4)];

    private static MeshData MakeFullScreenQuad()
    {
        var mesh = new MeshData();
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
        byte[] pixels = new byte[SpotWidth * SpotHeight * 4];
        for (int i = 0; i < SpotWidth * SpotHeight; i++)
        {
            var place = new Vector2((i % SpotWidth + 0.5f) / SpotWidth, (i / SpotWidth + 0.5f) / SpotHeight);
            float strength = Math.Clamp(1f - Vector2.Distance(place, new Vector2(0.5f)) * 2f, 0f, 1f);
            pixels.AsSpan(i * 4, 3).Fill(255);
            pixels[i * 4 + 3] = (byte)(strength * strength * (3f - 2f * strength) * 255f);
        }

        return pixels;
    }
}
