using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Strikes again and again around its place, or between two ends.</summary>
internal sealed class CracklingBolt : Component
{
    public LighttingEffect Bolt = null!;

    /// <summary>From its place to the end; the beginning lies as far the other way.</summary>
    public Vector3? HalfExtent;

    private readonly Pcg32 rng = new(9);
    private float until;

    protected override void Step()
    {
        until -= Clock.Delta;
        if (until > 0f)
        {
            return;
        }

        until = rng.Range(0.05f, 0.14f);
        Vector3 direction = HalfExtent ?? new Vector3(rng.Range(-1f, 1f), rng.Range(-0.4f, 0.4f), rng.Range(-1f, 1f));
        Bolt.StartAction(Object.Position - direction, Object.Position + direction);
    }
}
