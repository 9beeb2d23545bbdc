using Raylib_cs;

namespace SableFen.Engine;

/// <summary>What is soft anyway is drawn at half the resolution, and then put over the picture.</summary>
internal sealed partial class SceneRenderer
{
    /// <summary>How far the blur reaches towards the middle, as a share of the way there, and the samples of each pass.</summary>
    private const float BlurReach = 0.21f;
    private const int BlurSamples = 5;

    private RenderTarget? halfSized,
        otherHalfSized;

    private RenderTarget BeginHalfSized() => BeginHalfSized(ref halfSized);

    private RenderTarget BeginHalfSized(ref RenderTarget? target)
    {
        target = Sized(target, renderTarget!.Width / 2, renderTarget.Height / 2);
        target.Begin();
        return target;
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
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableColorBlend();
        float step = amount * BlurReach / (BlurSamples * BlurSamples);
        RenderTarget once = BeginHalfSized(ref otherHalfSized);
        BlurRadially(renderTarget!, step, isLast: false);
        RenderTarget twice = BeginHalfSized();
        BlurRadially(once, step * BlurSamples, isLast: true);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        PutOverPicture(twice);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        RenderTarget.End();
    }

    private void BlurRadially(RenderTarget source, float pace, bool isLast)
    {
        programs.RadialBlur.Use();
        programs.RadialBlur.Set("pace", pace);
        programs.RadialBlur.Set("isLast", isLast ? 1f : 0f);
        BindTexture(0, source.Texture.Id);
        DrawCalls += fullScreenQuad.Draw();
    }
}
