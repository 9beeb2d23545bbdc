using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// Blood that spreads from the worst wound of a body, or a limb, for as long as that lies there. It fades with a body that dissolves, and dries
/// under one that was taken away or slid on, which then bleeds where it has come to lie.
/// </summary>
public sealed class BloodPool : Component
{
    public const float SecondsToSpread = 3f;

    private const float Size = 1.9f,
        SecondsToDry = 1.5f;

    /// <summary>The share of its size that is red on each side of its middle.</summary>
    private const float Wet = 0.4f;

    /// <summary>Further than any ragdoll slides: the body was taken away.</summary>
    private const float Gone = 20f;

    /// <summary>Metres that a wound may shift on its blood.</summary>
    private const float Shifted = 0.3f;

    /// <summary>Metres above a wound, or a trunk's middle, at which the ground below it is looked for: the deck beside which a body lies is higher.</summary>
    private const float AboveWound = 0.15f;

    /// <summary>Of its size. A wound beside an edge has less, and the blood gathers nearer to the trunk.</summary>
    private const float EnoughRoom = 0.45f;
    private const int StepsToTrunk = 3;

    private static readonly Color blood = Color.FromBytes(100, 7, 8, 238),
        sheen = Color.FromBytes(190, 200, 214, 80);

    private ParticleSystem spot = null!;
    private SceneObject body = null!;
    private Vector3 bodyPlace,
        woundPlace;
    private int life;
    private float share,
        size,
        spread,
        secondsToSpread,
        faded,
        dried;

    private bool IsBodyThere =>
        body.Exists()
        && LifeOf(body) == life
        && body.ActiveInScene
        && Vector3.DistanceSquared(body.Position, bodyPlace) < Gone * Gone;

    /// <summary>One that sinks into the ground does not slide.</summary>
    private bool HasSlidOn =>
        IsBodyThere && GoneOf(body) <= 0f && Vector3.DistanceSquared(BodyTrunk.WoundOf(body), woundPlace) > Shifted * Shifted;

    /// <param name="share">Of what a whole body bleeds.</param>
    public static void SpreadUnder(SceneObject body, float share = 1f, float secondsToSpread = SecondsToSpread)
    {
        Vector3 wound = BodyTrunk.WoundOf(body),
            trunk = BodyTrunk.Of(body);
        int life = LifeOf(body),
            pick = life + (int)MathF.Abs(wound.X * 17f + wound.Z * 29f);
        float size = Size * share * body.Scale.X * (0.85f + 0.3f * (pick * 7 % 10) / 10f),
            room = 0f;
        RayHit ground = default;
        for (int step = 0; step <= StepsToTrunk && room < EnoughRoom; step++)
        {
            if (GroundUnder(Vector3.Lerp(wound, trunk, step / (float)StepsToTrunk)) is not { } below)
            {
                continue; // It hangs over the edge of a quay or a roof.
            }

            if (room <= 0f && OpenWater.At(below.Point) is { } water)
            {
                water.Cloud(below.Point, size, blood);
                return;
            }

            if (RoomAround(below, size * Wet) is var more && more > room)
            {
                (ground, room) = (below, more);
            }
        }

        if (room <= 0f)
        {
            return;
        }

        new SceneObject(nameof(BloodPool)) { Position = ground.Point }.Add<BloodPool>(pool =>
        {
            pool.body = body;
            pool.life = life;
            pool.bodyPlace = body.Position;
            pool.woundPlace = wound;
            pool.share = share;
            pool.secondsToSpread = secondsToSpread;
            pool.size = size * room;
            pool.spot = ParticlePresets.WetPool(pool.Object, ground.Normal, pick);
        });
    }

    private static RayHit? GroundUnder(Vector3 wound) =>
        Physics.RayCast(wound + Vector3.UnitY * AboveWound, -Vector3.UnitY, out RayHit ground, 2f, GlobalLayersMask.GroundMask)
            ? ground
            : null;

    private static float GoneOf(SceneObject body) =>
        body.Get<ZombieDissolve>()?.Gone ?? body.Get<FallenPiece>()?.Gone ?? body.Get<TornBody>()?.Gone ?? 0f;

    /// <summary>The bodies of zombies are used again.</summary>
    private static int LifeOf(SceneObject body) => body.Get<ZombieBase>()?.uuid ?? 0;

    /// <summary>
    /// The share of a pool that the ground carries: it is flat, and would hang in the air beside a wall's top or a kerb, over a hatch or
    /// beyond a bank.
    /// </summary>
    private static float RoomAround(RayHit ground, float radius)
    {
        foreach (float share in (ReadOnlySpan<float>)[1f, 0.7f, 0.45f, 0.25f])
        {
            if (IsCarried(ground, radius * share))
            {
                return share;
            }
        }

        return 0f;
    }

    private static bool IsCarried(RayHit ground, float radius)
    {
        const int Directions = 8;
        const float Uneven = 0.08f;
        if (OpenShaft.At(ground.Point, radius) != null)
        {
            return false;
        }

        for (int i = 0; i < Directions; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Directions);
            Vector3 aside = new Vector3(sin, 0f, cos) * radius;
            aside.Y = -Vector3.Dot(aside, ground.Normal) / MathF.Max(0.3f, ground.Normal.Y);
            Vector3 from = ground.Point + aside + Vector3.UnitY * Uneven;
            if (
                !Physics.RayCast(from, -Vector3.UnitY, out RayHit below, 2f * Uneven, GlobalLayersMask.GroundMask)
                || OpenWater.At(below.Point) != null
            )
            {
                return false;
            }
        }

        return true;
    }

    protected override void Step()
    {
        spread += Clock.Delta;
        if (IsBodyThere && dried <= 0f && !HasSlidOn)
        {
            faded = MathF.Max(faded, GoneOf(body));
        }
        else
        {
            dried += IsBodyThere || InPicture.Has(Object.Position) ? Clock.Delta : SecondsToDry;
        }

        if (dried >= SecondsToDry)
        {
            if (HasSlidOn)
            {
                SpreadUnder(body, share, secondsToSpread);
            }

            Object.Destroy();
            return;
        }

        float shown = MathF.Min(1f, spread * 2f) * (1f - dried / SecondsToDry) * (1f - faded);
        Span<Particle> layers = spot.Particles;
        for (int i = 0; i < layers.Length; i++)
        {
            Color color = i == 0 ? blood : sheen;
            layers[i].Color = color.WithAlpha(color.A * shown);
            layers[i].Size = size * (1f - 0.85f * MathF.Exp(-spread / secondsToSpread));
        }
    }
}
