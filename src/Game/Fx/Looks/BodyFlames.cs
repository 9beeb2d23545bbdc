using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Fx.Looks;

/// <summary>
/// Spreads a limb's fire over the whole body, from the soles to the crown. Flames begin on its hit capsules: these go with
/// every pose and every kind, and say which limbs are lost.
/// </summary>
internal sealed class BodyFlames : Component
{
    /// <summary>Flames a second.</summary>
    private const float Rate = 90f;

    /// <summary>A flame's share of a fire's size on a man grows with the capsule's radius in metres, up to a giant's belly.</summary>
    private const float SizeOfRadius = 6f,
        Smallest = 0.5f,
        Largest = 2.4f;

    /// <summary>How much thicker cloth and flesh are than the capsule. They would hide what burns in them.</summary>
    private const float Thickness = 2f;

    /// <summary>Metres.</summary>
    private const float NearestToSkin = 0.03f,
        FurthestFromSkin = 0.12f;

    /// <summary>The share of flames that rise behind the body. They are larger, and join into one fire around it.</summary>
    private const float Behind = 0.55f,
        LargerBehind = 1.7f;

    /// <summary>Metres. A fire that has gone out is kept far away.</summary>
    private const float OutOfSight = 1000f;

    /// <summary>The share of the body's way that its flames go with it; the rest trails behind.</summary>
    private const float Clinging = 0.85f;

    /// <summary>Metres a frame. Whoever goes further has been put elsewhere.</summary>
    private const float LongestStep = 2f;

    private readonly List<FastColliderNode> places = [];
    private Pcg32 rng = new(5);
    private ZombieBase? body;
    private Vector3 trunk;
    private float usualScale,
        surface,
        due;

    public ParticleSystem Fire = null!;

    /// <summary>The fire no longer burns at one place alone.</summary>
    public void Engulf(ZombieBase burning)
    {
        body = burning;
        trunk = Object.Parent!.Position;
        rng = new Pcg32(burning.uuid); // One blast lights many, and they must not flicker alike.
        FindPlaces(burning);
        if (places.Count > 0)
        {
            Fire.Rate = 0f;
        }
    }

    protected override void Created() => usualScale = Fire.Object.LocalScale.X;

    protected override void Step()
    {
        if (!body.Exists())
        {
            return;
        }

        GoWithBody();
        if (Vector3.Distance(Object.Position, body.Object.Position) > OutOfSight)
        {
            return;
        }

        due += Rate * Clock.Delta;
        if (due < 1f)
        {
            return;
        }

        FindPlaces(body);
        for (; due >= 1f; due--)
        {
            if (places.Count > 0)
            {
                Light(PickPlace(), body.Object.Scale.X);
            }
        }
    }

    /// <summary>Whoever runs or leaps would leave his flames in the air.</summary>
    private void GoWithBody()
    {
        Vector3 way = Object.Parent!.Position - trunk;
        trunk += way;
        if (way.LengthSquared() > LongestStep * LongestStep)
        {
            return;
        }

        foreach (ref Particle flame in Fire.Particles)
        {
            flame.Position += way * Clinging;
        }
    }

    private void Light(FastColliderNode place, float scale)
    {
        float radius = place.GetWorldRadius();
        Vector3 at = Vector3.Lerp(place.GetWorldFirstPt(), place.GetWorldLastPt(), rng.Value()),
            toEye = ((Camera.Main?.Object.Position ?? Vector3.Zero) - at) with { Y = 0f };
        toEye = toEye.LengthSquared() > 1e-6f ? Vector3.Normalize(toEye) : Vector3.UnitZ;

        bool isBehind = rng.Value() < Behind;
        Fire.Object.Position =
            at
            + (isBehind ? -toEye : toEye) * (radius * Thickness + scale * rng.Range(NearestToSkin, FurthestFromSkin))
            + Vector3.Cross(Vector3.UnitY, toEye) * (radius * rng.Range(-1f, 1f));
        float share =
            Math.Clamp(radius / scale * SizeOfRadius, Smallest, Largest)
            * rng.Range(0.7f, 1.25f)
            * (isBehind ? LargerBehind : 1f);
        Fire.Object.LocalScale = new Vector3(usualScale * share);
        Fire.Emit(1);
    }

    /// <summary>Long capsules get more flames.</summary>
    private FastColliderNode PickPlace()
    {
        float left = rng.Value() * surface;
        foreach (FastColliderNode place in places)
        {
            left -= SizeOf(place);
            if (left <= 0f)
            {
                return place;
            }
        }

        return places[^1];
    }

    private static float SizeOf(FastColliderNode place) => Vector3.Distance(place.firstPt, place.lastPt) + place.radius;

    private void FindPlaces(ZombieBase burning)
    {
        places.Clear();
        surface = 0f;

        // Every frame asks: no enumerators of interfaces, which would be garbage.
        for (int i = 0; i < burning.fastColliders.Count; i++)
        {
            FastCollider limb = burning.fastColliders[i];
            if (
                limb.Exists()
                && limb.Object.Get<ZombiePartDetectOnHit>() is { part: < ZombiePart.Shield } part
                && part.NeedDetectWithMissPart(burning.misspart)
            )
            {
                foreach (FastColliderNode place in limb.colliderNodes)
                {
                    places.Add(place);
                    surface += SizeOf(place);
                }
            }
        }
    }
}
