using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Emits particles along its object's forward axis: in bursts, over time, or one by one.
/// It has its own RNG, so that effects change neither the course of a battle nor each other.
/// </summary>
public sealed partial class ParticleSystem : SpriteRenderer
{
    /// <summary>A <see cref="Tolerance"/> where the collider is not quite what is seen: kerbs, sills and setts stand out of theirs.</summary>
    public const float Loose = 0.16f;

    private readonly Pcg32 rng = new(Rng.OfLooks.Range(0, int.MaxValue));
    private Particle[] particles = new Particle[16];
    private int count;
    private float played;
    private float due;

    public FloatRange StartLife { get; set; } = 1f;
    public FloatRange StartSpeed { get; set; } = 1f;
    public FloatRange StartSize { get; set; } = 0.1f;

    /// <summary>Degrees, as is the spin per second.</summary>
    public FloatRange StartRotation { get; set; } = (0f, 360f);
    public FloatRange Spin { get; set; }

    public Color StartColor { get; set; } = Color.White;

    /// <summary>When set, each particle gets a random colour between this and the start colour.</summary>
    public Color? OtherStartColor { get; set; }

    /// <summary>Multipliers of a particle's colour and size at the end of its life.</summary>
    public Color EndColor { get; set; } = new(1f, 1f, 1f, 0f);
    public float EndSize { get; set; } = 1f;

    /// <summary>Colour over lifetime, as evenly spaced gradient keys; replaces the end colour.</summary>
    public Color[]? Colors { get; set; }

    /// <summary>Exponent of size over lifetime: 1 is linear, less grows fast at first, as a blast does.</summary>
    public float Growth { get; set; } = 1f;

    /// <summary>Normalised age by which additive blending has become alpha blending. 0 leaves that to <see cref="SpriteRenderer.IsAdditive"/>.</summary>
    public float Cools { get; set; }

    /// <summary>Number of atlas cells; a particle shows a random one, or plays them as a flipbook.</summary>
    public int Cells { get; set; } = 1;
    public bool AnimatesCells { get; set; }

    /// <summary>Particles are decals facing the object's forward axis. When full, the oldest outside the picture is replaced, or else the oldest.</summary>
    public bool IsDecal { get; set; }

    /// <summary>Who looks at one must not see it go: after its life it stays until it is out of the picture.</summary>
    public bool EndsUnseen { get; set; }

    /// <summary>
    /// Decals show only on what is seen there, which may be narrower than the collider that was hit, and in its light: their colours say
    /// how the surface changes, from black to a little brighter. Lit ones cover it with their own. For opaque things.
    /// </summary>
    public bool IsOnSolids { get; set; }

    /// <summary>How far, in metres, what is seen may lie off the plane of decals on solids, and still show them.</summary>
    public float Tolerance { get; set; } = Loose;

    /// <summary>How far, in metres, what decals lie on may rise above the collider that was hit, and still show them.</summary>
    public float Relief { get; set; }

    /// <summary>The share of its size that a decal keeps free around its middle: a bullet into an old hole leaves no second one.</summary>
    public float Spacing { get; set; }

    /// <summary>Particles are solid lumps with these proportions, lit from outside, whose sides show the atlas cell.</summary>
    public Vector3? Lump { get; set; }

    /// <summary>The height of the ground on which lumps bounce and come to rest.</summary>
    public float? Ground { get; set; }

    /// <summary>Degrees by which they may stray from the forward direction; 180 for all directions.</summary>
    public float Cone { get; set; } = 25f;

    /// <summary>How much of their upward or downward speed they keep: less than 1 for what spreads along the ground.</summary>
    public float Flatness { get; set; } = 1f;

    /// <summary>Radius of the emission sphere, unless a box is set.</summary>
    public float Radius { get; set; }
    public Vector3 Box { get; set; }

    /// <summary>In metres per second squared.</summary>
    public Vector3 Acceleration { get; set; }
    public float Drag { get; set; }

    /// <summary>Above 0, stretches particles along their velocity by this many seconds of travel.</summary>
    public float Streak { get; set; }

    /// <summary>Stretch along the velocity, independent of speed.</summary>
    public float Length { get; set; } = 1f;

    /// <summary>They stand on their place, or out of where they began, as flames do on the ground or out of a barrel. Others have their middle there.</summary>
    public bool IsRooted { get; set; }

    /// <summary>Its forward axis points out of the wall or ground that particles burst from. Soft ones thin out towards it at any angle.</summary>
    public SceneObject? Struck { get; set; }

    /// <summary>For small solid things: one that flies past the eye is drawn smaller, or it would be as large as a crate.</summary>
    public bool ShrinksNearEye { get; set; }

    /// <summary>For things that are to be seen whole however near they fly: their size at most, as a share of the distance.</summary>
    public float LargestNearEye { get; set; }

    /// <summary>Billboards turn about the vertical, and are seen foreshortened from above: for what stands or rises.</summary>
    public bool IsUpright { get; set; }

    /// <summary>Multiplies every emission count.</summary>
    public int CountMultiplier { get; set; } = 1;

    /// <summary>Emitted at each play; the rate is per second while playing.</summary>
    public int Burst { get; set; }
    public float Rate { get; set; }

    public float Duration { get; set; } = 1f;
    public bool Loops { get; set; }
    public bool PlaysOnEnable { get; set; }
    public int MaxCount { get; set; } = 500;

    /// <summary>Simulates in local space instead of world space.</summary>
    public bool IsLocalSpace { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>It still plays, or something of it is still to be seen.</summary>
    public bool IsAlive => IsPlaying || count > 0;

    internal override bool IsMark => IsOnSolids && count > 0;

    internal override bool IsSoftNow => IsSoft && count > 0 && !IsDecal && Lump == null && !IsDrawnOut;

    /// <summary>Its particles are ribbons along their way, no billboards.</summary>
    private bool IsDrawnOut => Streak > 0f || Length != 1f;

    /// <summary>All that live, to be read and changed in place. Valid until the next emission or frame.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, count);

    /// <summary>Restarts emission; live particles remain.</summary>
    public void Play()
    {
        IsPlaying = true;
        played = due = 0f;
        Emit(Burst);
    }

    /// <summary>Stops emission; live particles finish their lives.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => count = 0;

    /// <summary>For solid things: one that faded would be a flat patch that one sees through, so they stay as they are and shrink at the very end.</summary>
    public void ShrinkAway() => (EndColor, EndSize, Growth) = (Color.White, 0f, 10f);

    public void Emit(int number)
    {
        for (int i = 0; i < number * CountMultiplier; i++)
        {
            Emit(CreateParticle());
        }
    }

    /// <summary>Emits one particle with explicit values.</summary>
    public void Emit(Vector3 position, Vector3 velocity, float size, float life, Color color) =>
        Emit(
            new Particle
            {
                Position = position,
                Velocity = velocity,
                Size = size,
                Life = life,
                Color = color,
            }
        );

    public void Emit(in Particle particle)
    {
        if (Spacing > 0f && RenewsNear(particle))
        {
            return;
        }

        if (count >= MaxCount)
        {
            if (IsDecal)
            {
                LeastMissedDecal() = particle;
            }

            return;
        }

        if (count == particles.Length)
        {
            Array.Resize(ref particles, count * 2);
        }

        particles[count] = particle;
        particles[count++].BornIn = Clock.Frame;
    }

    protected internal override void Enabled()
    {
        base.Enabled();
        if (PlaysOnEnable)
        {
            Play();
        }
    }

    protected internal override void Step()
    {
        float seconds = Clock.Delta;
        if (IsPlaying)
        {
            played += seconds;
            due += Rate * seconds;
            Emit((int)due);
            due -= (int)due;
            IsPlaying = Loops || played < Duration;
        }

        for (int i = count - 1; i >= 0; i--)
        {
            ref Particle particle = ref particles[i];
            if (particle.Age + seconds >= particle.Life && particle.BornIn == Clock.Frame)
            {
                continue; // A slow frame lasts longer than a flash, which is seen all the same.
            }

            if (EndsUnseen && particle.Age + seconds >= particle.Life && IsInPicture(particle))
            {
                continue;
            }

            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                particle = particles[--count];
                continue;
            }

            particle.Velocity += Acceleration * seconds;
            particle.Velocity *= 1f / (1f + Drag * seconds);
            particle.Position += particle.Velocity * seconds;
            particle.Rotation += particle.Spin * seconds;
            if (Ground is { } ground && particle.Position.Y < ground && particle.Velocity.Y < 0f) // They may fly up out of it.
            {
                Land(ref particle, ground);
            }
        }
    }

    private static void Land(ref Particle particle, float ground)
    {
        const float Bounces = 0.3f,
            Slides = 0.55f,
            Rests = 0.5f; // Below this speed, in metres per second.
        particle.Position.Y = ground;
        particle.Velocity *= new Vector3(Slides, -Bounces, Slides);
        particle.Spin *= Slides;
        if (particle.Velocity.Y < Rests)
        {
            particle.Velocity.Y = 0f;
            particle.Spin = 0f;
        }
    }

    private bool RenewsNear(in Particle particle)
    {
        foreach (ref Particle old in Particles)
        {
            if (
                Vector3.Distance(old.Position, particle.Position) < old.Size * Spacing
                && Vector3.Dot(old.Facing, particle.Facing) > 0.9f
            )
            {
                old.Age = 0f;
                return true;
            }
        }

        return false;
    }

    private ref Particle LeastMissedDecal()
    {
        int least = 0;
        bool isLeastSeen = true;
        for (int i = 0; i < count; i++)
        {
            bool isSeen = IsInPicture(particles[i]);
            bool isOlder = particles[i].Life - particles[i].Age < particles[least].Life - particles[least].Age;
            if (isSeen == isLeastSeen ? isOlder : !isSeen)
            {
                (least, isLeastSeen) = (i, isSeen);
            }
        }

        return ref particles[least];
    }

    /// <summary>Any part of it, however it is turned.</summary>
    private static bool IsInPicture(in Particle particle) => Camera.Main?.Sees(particle.Position, particle.Size / 2f) == true;

    private Particle CreateParticle()
    {
        var straying = Vector3.Normalize(
            new Vector3(rng.Range(-1f, 1f), rng.Range(-1f, 1f), rng.Range(-1f, 1f)) + new Vector3(1e-5f)
        );
        float angle = Cone * MathF.PI / 180f * MathF.Sqrt(rng.Value());
        Vector3 across = straying with { Z = 0f };
        across = across.LengthSquared() < 1e-6f ? Vector3.UnitX : Vector3.Normalize(across);
        Vector3 direction = Cone >= 180f ? straying : across * MathF.Sin(angle) + Vector3.UnitZ * MathF.Cos(angle);
        Vector3 place =
            Box == Vector3.Zero
                ? straying * (Radius * MathF.Cbrt(rng.Value()))
                : Box * new Vector3(rng.Value() - 0.5f, rng.Value() - 0.5f, rng.Value() - 0.5f);
        float scale = 1f;
        if (!IsLocalSpace)
        {
            scale = Object.Scale.X;
            place = Object.ToWorldPoint(place);
            direction = Vector3.Transform(direction, Object.Rotation);
        }

        direction.Y *= Flatness;

        return new Particle
        {
            Position = place,
            Velocity = direction * (StartSpeed.Sample(rng) * scale),
            Size = StartSize.Sample(rng) * scale,
            Life = StartLife.Sample(rng),
            Rotation = StartRotation.Sample(rng),
            Spin = Spin.Sample(rng),
            Cell =
                Lump != null ? rng.Range(0, Lumps.Shapes)
                : Cells > 1 && !AnimatesCells ? rng.Range(0, Cells)
                : 0,
            Facing =
                IsDecal ? Object.Forward
                : Lump != null ? straying
                : Vector3.Zero,
            Tolerance = Tolerance,
            Color = OtherStartColor is { } other ? Color.Lerp(StartColor, other, rng.Value()) : StartColor,
            IsMirrored = rng.Value() < 0.5f,
            Struck = Struck is { } struck ? new Plane(struck.Forward, -Vector3.Dot(struck.Forward, struck.Position)) : null,
        };
    }
}
