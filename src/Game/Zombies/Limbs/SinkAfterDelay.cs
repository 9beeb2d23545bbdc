using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What has come off a zombie lies for a while, then sinks into the ground.</summary>
public sealed class SinkAfterDelay : Component
{
    private const float Seconds = 1.5f,
        Depth = 0.35f;

    /// <summary>Seconds until it begins to sink.</summary>
    public float Lies = 7f;

    protected override void Started() => StartRoutine(Vanish());

    private IEnumerator<Wait> Vanish()
    {
        yield return Wait.Seconds(Lies);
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
