using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What has come off a zombie lies for a while, then sinks into the ground. Over a hatch it falls in.</summary>
public sealed class SinkAfterDelay : Component
{
    private const float Seconds = 1.5f,
        Depth = 0.35f;

    private const float Gravity = 9.81f,
        BelowShaft = 2.5f;

    /// <summary>Metres from the middle of a limb to what it lies on.</summary>
    private const float Thickness = 0.1f;

    /// <summary>With more, the oldest go early: a crowd that is torn apart is a hundred limbs.</summary>
    private const int Most = 40;

    /// <summary>Seconds until even those have fallen.</summary>
    private const float Falls = 1f;

    private static readonly RunSlot<List<SinkAfterDelay>> all = new(() => []);

    /// <summary>Seconds until it begins to sink. Water takes it at once.</summary>
    public float Lies = 7f;

    private bool IsInWater =>
        Object.Get<Body>() is { } body && Splash.At(body.CentreOfMass - Thickness * Vector3.UnitY, Splash.Limb);

    protected override void Started()
    {
        Object.GetOrAdd<FallenShade>();
        StartRoutine(Vanish());
        all.Value.Add(this);
        if (all.Value.Count > Most)
        {
            all.Value[0].Lies = MathF.Min(all.Value[0].Lies, Falls);
            all.Value.RemoveAt(0);
        }
    }

    protected override void Destroyed() => all.Value.Remove(this);

    private IEnumerator<Wait> Vanish()
    {
        for (float lain = 0f; lain < Lies && !IsInWater; lain += Clock.Delta)
        {
            if (Object.Get<Body>()?.CentreOfMass is { } middle && OpenShaft.At(middle) is { } hole)
            {
                StartRoutine(FallInto(hole.Object.Position - middle));
                yield break;
            }

            yield return Wait.Frame;
        }

        Object.Get<Body>()?.Remove();
        float depth = 0f;
        while (depth < Depth)
        {
            float sunk = Clock.Delta * Depth / Seconds;
            depth += sunk;
            Object.Position -= new Vector3(0f, sunk, 0f);
            yield return Wait.Frame;
        }

        Object.Destroy();
    }

    /// <param name="way">To the middle of the hole: half a limb may still lie on its edge.</param>
    private IEnumerator<Wait> FallInto(Vector3 way)
    {
        Object.Get<Body>()?.Remove();
        float seconds = MathF.Sqrt(2f * BelowShaft / Gravity);
        for (float fallen = 0f; fallen < seconds; fallen += Clock.Delta)
        {
            Object.Position += (way with { Y = 0f } / seconds - Gravity * fallen * Vector3.UnitY) * Clock.Delta;
            yield return Wait.Frame;
        }

        Object.Destroy();
    }
}
