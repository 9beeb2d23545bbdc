using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Blood that spreads under a body for as long as the body lies there. It fades with a body that dissolves, and dries under one that was taken away.</summary>
public sealed class BloodPool : Component
{
    private const float Size = 1.5f,
        SecondsToSpread = 3f,
        SecondsToDry = 1.5f;

    /// <summary>The share of its size that is red on each side of its middle.</summary>
    private const float Wet = 0.4f;

    /// <summary>Further than any ragdoll slides: the body was taken away.</summary>
    private const float Gone = 20f;

    private static readonly Color blood = Color.FromBytes(58, 4, 5, 232);

    private ParticleSystem spot = null!;
    private ZombieBase body = null!;
    private Vector3 bodyPlace;
    private int life;
    private float size,
        spread,
        faded,
        dried;

    private bool IsBodyThere =>
        body.Exists()
        && body.uuid == life
        && body.Object.ActiveInScene
        && Vector3.DistanceSquared(body.Object.Position, bodyPlace) < Gone * Gone;

    /// <param name="trunk">Where most of the body lies.</param>
    public static void SpreadUnder(ZombieBase body, Vector3 trunk)
    {
        if (!Physics.RayCast(trunk + Vector3.UnitY * 0.5f, -Vector3.UnitY, out RayHit ground, 2f, GlobalLayersMask.GroundMask))
        {
            return;
        }

        if (OpenShaft.At(ground.Point, Size * body.Object.Scale.X * Wet) != null)
        {
            return;
        }

        if (OpenWater.At(ground.Point) is { } water)
        {
            water.Cloud(ground.Point, Size * body.Object.Scale.X, blood);
            return;
        }

        new SceneObject(nameof(BloodPool)) { Position = ground.Point }.Add<BloodPool>(pool =>
        {
            pool.body = body;
            pool.life = body.uuid;
            pool.bodyPlace = body.Object.Position;
            pool.size = Size * body.Object.Scale.X * (0.85f + 0.3f * (body.uuid * 7 % 10) / 10f);
            pool.spot = ParticlePresets.Stain(pool.Object, ground.Normal, body.uuid, blood);
        });
    }

    protected override void Step()
    {
        spread += Clock.Delta;
        if (IsBodyThere)
        {
            faded = MathF.Max(faded, body.Object.Get<ZombieDissolve>()?.Gone ?? 0f);
        }
        else
        {
            dried += Clock.Delta;
        }

        if (dried >= SecondsToDry)
        {
            Object.Destroy();
            return;
        }

        foreach (ref Particle stain in spot.Particles)
        {
            stain.Size = size * (1f - 0.85f * MathF.Exp(-spread / SecondsToSpread));
            stain.Color = blood.WithAlpha(blood.A * MathF.Min(1f, spread * 2f) * (1f - dried / SecondsToDry) * (1f - faded));
        }
    }
}
