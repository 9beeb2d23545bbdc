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

    private RenderTarget? halfSized;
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
        RenderTarget whole = renderTarget!;
        if (halfSized == null || halfSized.Width != whole.Width / 2 || halfSized.Height != whole.Height / 2)
        {
            halfSized = new RenderTarget(whole.Width / 2, whole.Height / 2);
        }

        halfSized.Begin();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        halfSized.TakeDepth(whole);
        DrawShown(view, inTheAir);
        whole.Begin();
        programs.Overlay.Use();
        BindTexture(0, halfSized.Texture.Id);
        Rlgl.DisableDepthTest();
        DrawCalls += fullScreenQuad.Draw();
        Rlgl.EnableDepthTest();
        programs.Sprites.Use();
    }
}
