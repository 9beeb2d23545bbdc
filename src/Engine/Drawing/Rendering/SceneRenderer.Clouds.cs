using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// A burst before the player's eyes covers the picture dozens of times over, more than a software renderer fills in time. While it
/// lasts, all that is in the air is drawn at half the resolution and put over the picture.
/// </summary>
internal sealed partial class SceneRenderer
{
    /// <summary>In pictures covered. Half the resolution costs about one of them.</summary>
    private const float ManyLayers = 4f,
        FewLayers = 2f;

    /// <summary>Holes, blood and pools have this draw order or a lower one.</summary>
    private const int OnSurfaces = -5;

    private bool isHalving;

    private bool MayHalve(Camera camera) =>
        GameWindow.IsSoftwareRendered && !quality.IsDetailed && camera is { Target: null, ClearMode: CameraClearMode.Everything };

    /// <summary>Draws the sorted sprites; how much they cover decides about the next frame.</summary>
    private void DrawAir(in CameraView view)
    {
        ReadOnlySpan<SpriteRenderer> all = CollectionsMarshal.AsSpan(shown);
        if (!MayHalve(view.Camera))
        {
            DrawShown(view, all);
            return;
        }

        int flat = 0;
        while (flat < all.Length && all[flat].DrawOrder <= OnSurfaces)
        {
            flat++;
        }

        DrawShown(view, all[..flat]);
        sprites.Layers = 0f;
        if (isHalving || isWarmingUp)
        {
            DrawHalfSized(view, all[flat..]);
        }
        else
        {
            DrawShown(view, all[flat..]);
        }

        isHalving = sprites.Layers > (isHalving ? FewLayers : ManyLayers);
    }

    private void DrawHalfSized(in CameraView view, ReadOnlySpan<SpriteRenderer> inTheAir)
    {
        RenderTarget half = BeginHalfSized();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        half.TakeDepth(renderTarget!);
        DrawShown(view, inTheAir);
        Rlgl.DisableDepthTest();
        PutOverPicture(half);
        Rlgl.EnableDepthTest();
        programs.Sprites.Use();
    }
}
