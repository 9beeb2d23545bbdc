using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Blood that spreads once, where a body or a limb has come to rest, and goes with it.</summary>
public sealed class BloodPool : Component
{
    public const float SecondsToSpread = 3f;

    /// <summary>Metres across, and the share of them that is red on each side of its middle.</summary>
    private const float Size = 1.9f,
        Wet = 0.4f;

    private static readonly Color blood = Color.FromBytes(100, 7, 8, 238),
        sheen = Color.FromBytes(190, 200, 214, 80);

    private ParticleSystem spot = null!;
    private SceneObject body = null!;
    private int life;
    private float size,
        spread,
        secondsToSpread;

    /// <param name="share">Of what a whole body bleeds.</param>
    public static void SpreadUnder(SceneObject body, float share = 1f, float secondsToSpread = SecondsToSpread)
    {
        Vector3 trunk = BodyTrunk.Of(body);
        float size = Size * share * body.Scale.X;
        if (
            !Physics.RayCast(trunk, -Vector3.UnitY, out RayHit ground, 2f, GlobalLayersMask.GroundMask)
            || OpenWater.At(ground.Point) != null
            || OpenShaft.At(ground.Point, size * Wet) != null
        )
        {
            return; // It would lie on water, or on air.
        }

        int life = LifeOf(body),
            pick = life + (int)MathF.Abs(trunk.X * 17f + trunk.Z * 29f);
        new SceneObject(nameof(BloodPool)) { Position = ground.Point }.Add<BloodPool>(pool =>
        {
            (pool.body, pool.life, pool.secondsToSpread) = (body, life, secondsToSpread);
            pool.size = size * (0.85f + 0.3f * (pick * 7 % 10) / 10f);
            pool.spot = ParticlePresets.WetPool(pool.Object, ground.Normal, pick);
        });
    }

    /// <summary>The bodies of zombies are used again.</summary>
    private static int LifeOf(SceneObject body) => body.Get<ZombieBase>()?.uuid ?? 0;

    protected override void Step()
    {
        if (!body.Exists() || !body.ActiveInScene || LifeOf(body) != life)
        {
            Object.Destroy();
            return;
        }

        spread += Clock.Delta;
        float gone = body.Get<ZombieDissolve>()?.Gone ?? body.Get<FallenPiece>()?.Gone ?? 0f,
            shown = MathF.Min(1f, spread * 2f) * (1f - gone);
        Span<Particle> layers = spot.Particles;
        for (int i = 0; i < layers.Length; i++)
        {
            Color color = i == 0 ? blood : sheen;
            layers[i].Color = color.WithAlpha(color.A * shown);
            layers[i].Size = size * (1f - 0.85f * MathF.Exp(-spread / secondsToSpread));
        }
    }
}
