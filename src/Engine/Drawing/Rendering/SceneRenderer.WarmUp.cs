using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace SableFen.Engine;

internal sealed partial class SceneRenderer
{
    /// <summary>Milliseconds a frame, in play and under a cover where only a bar moves.</summary>
    private const double TimeInPlay = 6.0,
        TimeCovered = 24.0;
    private const int CommonParts = 6;

    private readonly Mesh placeholder = new(MakeFullScreenQuad());

    /// <summary>Those that the warm-up has drawn. While the scene shows at another quality, it draws each material once.</summary>
    private readonly ConditionalWeakTable<Material, SceneRenderer> tried = [];

    private bool isWarmingUp,
        isComplete;

    /// <summary>In play, a model in a picture of the interface must not hold the window up.</summary>
    private bool isFillingTexture;

    /// <summary>How many shared passes are warmed up: sky, sprites, shadows, post-processing.</summary>
    private int common;

    /// <summary>
    /// While the scene is covered, draws whatever is new into a one-pixel viewport, a little each frame.
    /// This uploads meshes and textures and compiles shaders, which would stall the first frame of a battle.
    /// </summary>
    /// <returns>Whether all that the scene holds by now is ready.</returns>
    public bool WarmUp(RenderScene scene)
    {
        Camera? camera = Camera.Main;
        if (camera == null)
        {
            CompileAhead(scene); // Between two scenes there is time for it.
            return true;
        }

        long start = Stopwatch.GetTimestamp();
        var view = new CameraView(camera);
        DrawList list = layers[0].List;
        list.Clear();
        isWarmingUp = isComplete = true;
        Collect(scene, view, list);
        list.Sort();
        BeginWarmUp(scene, view);
        isComplete &= !CompileExpected(view);
        WarmUpHidden(view, start);
        UploadExpected(start);
        for (int i = 0; i < list.Count && HasTime(start); i++)
        {
            DrawIfNew(ref list[i], view);
        }

        foreach (SpriteRenderer renderer in scene.Sprites)
        {
            IsPending(renderer.Texture);
        }

        if (isComplete && common < CommonParts)
        {
            WarmUpCommon(scene, view, common++);
            isComplete = false;
        }

        RenderTarget.End();
        RestoreRaylibState();
        isWarmingUp = false;
        return isComplete;
    }

    /// <summary>Compiles the next shader that is expected, then those that all scenes share. There need not be a scene yet.</summary>
    public void CompileAhead(RenderScene scene)
    {
        var stand = new SceneObject("Shader trial") { Active = false };
        var view = new CameraView(stand.Add<Camera>());
        isWarmingUp = true;
        BeginWarmUp(scene, view);
        if (!CompileExpected(view) && common < CommonParts)
        {
            WarmUpCommon(scene, view, common++);
        }

        RenderTarget.End();
        RestoreRaylibState();
        isWarmingUp = false;
        stand.DestroyNow();
    }

    private void BeginWarmUp(RenderScene scene, in CameraView view)
    {
        PrepareRenderTarget();
        light.Gather(scene, view);
        programs.InvalidateLighting();
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        SetBlending(isTransparent: false);
        CameraView.CullBackFaces(view.IsFlipped);
        renderTarget!.Begin();
        Rlgl.Viewport(0, 0, 1, 1);
        BindEnvironment(shadows);
    }

    /// <summary>What is hidden may show up at any distance, so it is drawn with each LOD that this quality has for it.</summary>
    private void WarmUpHidden(in CameraView view, long start)
    {
        List<DrawItem> hidden = Renderer.ExpectedHidden;
        for (int i = hidden.Count - 1; i >= 0 && HasTime(start); i--)
        {
            DrawItem item = hidden[i];
            if (IsPending(item.Mesh) || IsPending(item.Material))
            {
                continue;
            }

            hidden.RemoveAt(i);
            for (Mesh? lod = item.Mesh.LodFor(quality.Triangles); lod != null; lod = lod.NextLod)
            {
                item.Mesh = lod;
                DrawIfNew(ref item, view);
            }
        }
    }

    private void UploadExpected(long start)
    {
        List<AssetSweep.ISwept> assets = Renderer.ExpectedAssets;
        for (int i = assets.Count - 1; i >= 0 && HasTime(start); i--)
        {
            isComplete &= !assets[i].Upload(quality);
            assets.RemoveAt(i);
        }
    }

    private void DrawIfNew(ref DrawItem item, in CameraView view)
    {
        bool isNew =
            !item.Mesh.IsUploaded
            || !(item.Material.Texture ?? Texture.White).IsUploaded
            || item.Material.FaceTexture is { IsUploaded: false }
            || !programs.Has(item.Material, item.Bones != null)
            || (!Renderer.IsSceneCovered && !tried.TryGetValue(item.Material, out _));
        if (!IsPending(item.Material) && isNew)
        {
            SetBlending(item.Material.IsTransparent);
            DrawItem(ref item, view, shadows);
            tried.TryAdd(item.Material, this);
            isComplete = false;
        }
    }

    /// <summary>As in play: a software renderer compiles a shader anew for other blending.</summary>
    private static void SetBlending(bool isTransparent)
    {
        if (isTransparent)
        {
            Rlgl.EnableColorBlend();
            Rlgl.SetBlendMode(BlendMode.Alpha);
            Rlgl.DisableDepthMask();
        }
        else
        {
            Rlgl.DisableColorBlend();
            Rlgl.EnableDepthMask();
        }
    }

    /// <summary>One shader a frame of those for what is not there yet. False when all are ready.</summary>
    private bool CompileExpected(in CameraView view)
    {
        foreach ((Material material, bool isSkinned) in Renderer.ExpectedMaterials)
        {
            if (!programs.Has(material, isSkinned) && !IsPending(material))
            {
                SetBlending(material.IsTransparent);
                var item = new DrawItem
                {
                    Mesh = placeholder,
                    Material = material,
                    Transform = Matrix4x4.Identity,
                    Bones = isSkinned ? [] : null,
                    OnlyPart = -1,
                };
                DrawItem(ref item, view, shadows);
                return true;
            }
        }

        return false;
    }

    /// <summary>Once something new was drawn, time may run out; looking through what is ready never ends early.</summary>
    private bool HasTime(long start) =>
        isComplete || Stopwatch.GetElapsedTime(start).TotalMilliseconds < (Renderer.IsSceneCovered ? TimeCovered : TimeInPlay);

    /// <summary>Warm-up covers all layers, including the first-person weapon's.</summary>
    private bool Shows(Camera camera, int layer) => isWarmingUp || camera.Sees(layer);

    /// <summary>Missing meshes are generated in the background, and warmed up or shown once ready.</summary>
    private bool IsPending(Mesh mesh)
    {
        bool isPending = (isWarmingUp || isFillingTexture) && !mesh.IsReady();
        isComplete &= !isPending;
        return isPending;
    }

    private bool IsPending(Material material) => IsPending(material.Texture) | IsPending(material.FaceTexture);

    private bool IsPending(Texture? texture)
    {
        bool isPending = texture is { } shown && !shown.IsReady();
        isComplete &= !isPending;
        return isPending;
    }

    private void WarmUpCommon(RenderScene scene, in CameraView view, int part)
    {
        switch (part)
        {
            case 0:
                DrawContactShadows(scene, view);
                break;
            case 1:
                Rlgl.DisableDepthMask();
                Rlgl.EnableColorBlend();
                DrawSprites(scene, view);
                Rlgl.EnableDepthMask();
                break;
            case 2:
                DrawShadows(scene, view.Camera);
                break;
            case 3:
                SetBlending(isTransparent: false);
                DrawSky(view);
                break;
            case 4:
                RenderTarget.End();
                PostProcess();
                break;
            case 5:
                BlurRadially(0f);
                break;
        }
    }
}
