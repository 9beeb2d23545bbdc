using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

internal sealed partial class ScenePainter
{
    private const double MillisecondsAFrame = 6.0;

    private bool rehearses;

    /// <summary>How much of what every scene needs has been drawn: sky, soft spots, the finish.</summary>
    private int common;

    /// <summary>
    /// While something hides the scene: whatever no frame has shown yet is drawn in a corner of one pixel, a little at a time.
    /// It brings shapes, textures and programs to the card, which would halt the first frame of a battle.
    /// </summary>
    public void Rehearse(Stage stage)
    {
        Camera? camera = Camera.Main;
        if (camera == null)
        {
            return;
        }

        long start = Stopwatch.GetTimestamp();
        var view = new CameraView(camera);
        PrepareCanvas();
        light.Gather(stage, view);
        list.Clear();
        rehearses = true;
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
        bool isSolid = true;
        for (int i = 0; i < list.Count && Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisecondsAFrame; i++)
        {
            ref DrawItem item = ref list[i];
            if (isSolid && item.Material.IsTransparent)
            {
                isSolid = false;
                Rlgl.EnableColorBlend();
                Rlgl.SetBlendMode(BlendMode.Alpha);
                Rlgl.DisableDepthMask();
            }

            if (!item.Mesh.IsOnCard || !(item.Material.Texture ?? Texture.White).IsOnCard || !programs.Has(item.Material, item.Bones != null))
            {
                DrawItem(ref item, view, null);
            }
        }

        if (Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisecondsAFrame)
        {
            RehearseCommon(stage, view, common++);
        }

        Canvas.End();
        RestoreLibrary();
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
