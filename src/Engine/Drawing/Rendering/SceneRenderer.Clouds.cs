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
        int flat = 0;
        while (flat < all.Length && all[flat].DrawOrder <= OnSurfaces)
        {
            flat++;
        }

        DrawShown(view, all[..flat]);
        ReadOnlySpan<SpriteRenderer> inTheAir = all[flat..];
        bool mayHalve = MayHalve(view.Camera),
            isSoft = view.EndlessDepth != null && (isWarmingUp || IsAnySoft(inTheAir));
        sprites.Layers = 0f;
        if (mayHalve && (isHalving || isWarmingUp))
        {
            DrawHalfSized(view, inTheAir, isSoft);
        }
        else if (isSoft)
        {
            DrawSoft(view, inTheAir, view.Camera.Target?.RenderTarget ?? renderTarget!, scale: 1);
        }
        else
        {
            DrawShown(view, inTheAir);
        }

        if (mayHalve)
        {
            isHalving = sprites.Layers > (isHalving ? FewLayers : ManyLayers);
        }
    }

    private static bool IsAnySoft(ReadOnlySpan<SpriteRenderer> renderers)
    {
        foreach (SpriteRenderer renderer in renderers)
        {
            if (renderer.IsSoftNow)
            {
                return true;
            }
        }

        return false;
    }

    private void DrawHalfSized(in CameraView view, ReadOnlySpan<SpriteRenderer> inTheAir, bool isSoft)
    {
        RenderTarget half = BeginHalfSized();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        if (isSoft)
        {
            half.BeginWithoutDepth();
            DrawSoft(view, inTheAir, renderTarget!, scale: 2);
        }
        else
        {
            half.TakeDepth(renderTarget!);
            DrawShown(view, inTheAir);
        }

        Rlgl.DisableDepthTest();
        PutOverPicture(half);
        Rlgl.EnableDepthTest();
        programs.Sprites.Use();
    }

    /// <summary>The shader compares with the depth that was drawn, so that buffer can't be attached as well.</summary>
    /// <param name="scale">Of its pixels for one of the target's.</param>
    private void DrawSoft(in CameraView view, ReadOnlySpan<SpriteRenderer> inTheAir, RenderTarget seen, int scale)
    {
        if (scale == 1)
        {
            seen.BeginWithoutDepth();
        }

        UseWithDepth(programs.SoftSprites, view, seen);
        programs.SoftSprites.Set("depthScale", scale);
        if (isWarmingUp)
        {
            sprites.Add(view.Eye + view.Forward, view.Right, view.Up, default);
        }

        DrawShown(view, inTheAir);
        if (scale == 1)
        {
            seen.Begin();
            programs.Sprites.Use();
        }
    }
}
