using Raylib_cs;

namespace SableFen.Engine;

/// <summary>What is soft anyway is drawn at half the resolution, and then put over the picture.</summary>
internal sealed partial class SceneRenderer
{
    private RenderTarget? halfSized;

    private RenderTarget BeginHalfSized()
    {
        (int width, int height) = (renderTarget!.Width / 2, renderTarget.Height / 2);
        if (halfSized == null || halfSized.Width != width || halfSized.Height != height)
        {
            halfSized = new RenderTarget(width, height);
        }

        halfSized.Begin();
        return halfSized;
    }

    /// <summary>With premultiplied alpha, which the caller has set as the blend mode.</summary>
    private void PutOverPicture(RenderTarget half)
    {
        renderTarget!.Begin();
        programs.Overlay.Use();
        BindTexture(0, half.Texture.Id);
        DrawCalls += fullScreenQuad.Draw();
    }

    private void BlurRadially(float amount)
    {
        RenderTarget half = BeginHalfSized();
        programs.RadialBlur.Use();
        programs.RadialBlur.Set("radialBlur", amount);
        BindTexture(0, renderTarget!.Texture.Id);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableColorBlend();
        DrawCalls += fullScreenQuad.Draw();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        PutOverPicture(half);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        RenderTarget.End();
    }
}
