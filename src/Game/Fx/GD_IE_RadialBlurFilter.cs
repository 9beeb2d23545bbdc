using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Blurs the picture towards its edges for as long as it is on.</summary>
public sealed class GD_IE_RadialBlurFilter : Component
{
    /// <summary>The post-process takes one amount, which is 1 where distance times strength is this.</summary>
    private const float Full = 4f;

    public float SampleDist = 1f,
        SampleStrength = 2.2f;

    protected override void LateStep() => ImageEffects.Current.RadialBlur = SampleDist * SampleStrength / Full;

    protected override void Disabled() => ImageEffects.Current.RadialBlur = 0f;
}
