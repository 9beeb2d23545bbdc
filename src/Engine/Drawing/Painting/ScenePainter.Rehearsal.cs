using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

internal sealed partial class ScenePainter
{
    private const double MillisecondsAFrame = 6.0;
    private const int CommonParts = 4;

    private bool rehearses, isComplete;

    /// <summary>How much of what every scene needs has been drawn: sky, soft spots, the finish.</summary>
    private int common;

    /// <summary>
    /// While something hides the scene: whatever no frame has shown yet is drawn in a corner of one pixel, a little at a time.
    /// It brings shapes, textures and programs to the card, which would halt the first frame of a battle.
    /// </summary>
    /// <returns>Whether all that the scene holds by now is ready.</returns>
    public bool Rehearse(Stage stage)
    {
        Camera? camera = Camera.Main;
        if (camera == null)
        {
            return true;
        }

        long start = Stopwatch.GetTimestamp();
        var view = new CameraView(camera);
        PrepareCanvas();
        light.Gather(stage, view);
        list.Clear();
        rehearses = isComplete = true;
        Collect(stage, view);
        rehearses = false;
        list.Sort();
        programs.ChangeLight();
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        CameraView.CullBackFaces(view.IsUpsideDown);
        canvas!.Begin();
        Rlgl.Viewport(0, 0, 1, 1);
        BindSurroundings(shadows);
        bool isSolid = true;
        for (int i = 0; i < list.Count && HasTime(start); i++)
        {
            ref DrawItem item = ref list[i];
            if (isSolid && item.Material.IsTransparent)
            {
                isSolid = false;
                Rlgl.EnableColorBlend();
                Rlgl.SetBlendMode(BlendMode.Alpha);
                Rlgl.DisableDepthMask();
            }

            bool isNew = !item.Mesh.IsOnCard || !(item.Material.Texture ?? Texture.White).IsOnCard || !programs.Has(item.Material, item.Bones != null);
            if (isNew && !IsAwaited(item.Material.Texture))
            {
                DrawItem(ref item, view, shadows);
                isComplete = false;
            }
        }

        foreach (SpriteDrawer drawer in stage.Sprites)
        {
            IsAwaited(drawer.Texture);
        }

        if (isComplete && common < CommonParts)
        {
            RehearseCommon(stage, view, common++);
            isComplete = false;
        }

        Canvas.End();
        RestoreLibrary();
        return isComplete;
    }

    /// <summary>Once something new was drawn, time may run out; looking through what is ready never ends early.</summary>
    private bool HasTime(long start) => isComplete || Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisecondsAFrame;

    /// <summary>A rehearsal shows what all cameras see, the gun in the hands too.</summary>
    private bool Shows(Camera camera, int layer) => rehearses || camera.Sees(layer);

    /// <summary>Shapes that nobody has made yet are made beside the game, and rehearsed when they come.</summary>
    private bool IsAwaited(Mesh mesh)
    {
        bool isAwaited = rehearses && !mesh.IsReady();
        isComplete &= !isAwaited;
        return isAwaited;
    }

    private bool IsAwaited(Texture? texture)
    {
        bool isAwaited = texture is { } shown && !shown.IsReady();
        isComplete &= !isAwaited;
        return isAwaited;
    }

    private void RehearseCommon(Stage stage, in CameraView view, int part)
    {
        switch (part)
        {
            case 0:
                DrawSky(view);
                break;
            case 1:
                Rlgl.DisableDepthMask();
                Rlgl.EnableColorBlend();
                DrawSprites(stage, view);
                Rlgl.EnableDepthMask();
                break;
            case 2:
                DrawShadows(stage, view.Camera);
                break;
            case 3:
                Canvas.End();
                Finish();
                break;
        }
    }
}
