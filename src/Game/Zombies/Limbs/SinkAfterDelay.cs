using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What has come off a zombie lies for a while, then sinks into the ground.</summary>
public sealed class SinkAfterDelay : Component
{
    private const float Seconds = 1.5f,
        Depth = 0.35f;

    /// <summary>Metres from the middle of a limb to what it lies on.</summary>
    private const float Thickness = 0.1f;

    /// <summary>Seconds until it begins to sink. Water takes it at once.</summary>
    public float Lies = 7f;

    private bool IsInWater =>
        Object.Get<Body>() is { } body && Splash.At(body.CentreOfMass - Thickness * Vector3.UnitY, Splash.Limb);

    protected override void Started() => StartRoutine(Vanish());

    private IEnumerator<Wait> Vanish()
    {
        for (float lain = 0f; lain < Lies && !IsInWater; lain += Clock.Delta)
        {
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
}
