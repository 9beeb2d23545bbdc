using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>A jolt of radial blur that dies away: the pressure of a shock wave.</summary>
public sealed class TestFishEye : Component
{
    /// <summary>Set to start a pulse; cleared when it has begun.</summary>
    public bool testNao;

    /// <summary>Seconds of one pulse.</summary>
    public float timing = 0.3f;

    private GD_IE_RadialBlurFilter? filter;
    private float countAnim;

    protected override void Step()
    {
        if (testNao)
        {
            testNao = false;
            countAnim = timing;
        }

        if (countAnim > 0f)
        {
            countAnim -= Clock.Delta;
            filter ??= Object.Add<GD_IE_RadialBlurFilter>();
            filter.SampleDist = MathF.Max(0f, countAnim / timing);
            filter.On = countAnim > 0f;
        }
    }

    protected override void Disabled()
    {
        countAnim = 0f;
        filter?.On = false;
    }
}
