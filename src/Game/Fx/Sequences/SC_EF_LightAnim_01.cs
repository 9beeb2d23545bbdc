using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Lets a light flicker along a curve, twenty times a second.</summary>
public sealed class SC_EF_LightAnim_01 : Component
{
    private const float StepInterval = 0.05f;

    /// <summary>Its strength over the seconds since it was made.</summary>
    public Curve? LightAnimCurve;

    /// <summary>Until then it keeps the strength it has.</summary>
    public float DelayLight;

    private float currTime,
        next;

    public float getCurrTime() => currTime;

    protected override void Created() => next = DelayLight + StepInterval;

    protected override void Step()
    {
        currTime += Clock.Delta;
        if (currTime >= next && Object.Get<PointLight>() is { } lamp && LightAnimCurve != null)
        {
            next = currTime + StepInterval;
            lamp.Strength = LightAnimCurve.At(currTime);
        }
    }
}
