using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Emits specks along the forward direction of its object: all at once, over time, or one by one as its caller says.
/// Its chances are its own, so that effects never change how a battle goes.
/// </summary>
public sealed partial class ParticleSystem : SpriteDrawer
{
    private static int seeds;

    private readonly DiceState dice = new(Interlocked.Increment(ref seeds));
    private Particle[] particles = new Particle[16];
    private int count;
    private float played;
    private float due;

    public Spread StartLife { get; set; } = 1f;
    public Spread StartSpeed { get; set; } = 1f;
    public Spread StartSize { get; set; } = 0.1f;

    /// <summary>Degrees, as is the spin per second.</summary>
    public Spread StartTurn { get; set; } = (0f, 360f);
    public Spread Spin { get; set; }

    public Color StartColor { get; set; } = Color.White;

    /// <summary>When set, each speck gets a colour between this and the start colour.</summary>
    public Color? OtherStartColor { get; set; }

    /// <summary>What a speck's colour and size are multiplied with by the end of its life.</summary>
    public Color EndColor { get; set; } = new(1f, 1f, 1f, 0f);
    public float EndSize { get; set; } = 1f;

    /// <summary>The colours and opacities that it goes through, evenly over its life, instead of only the end colour.</summary>
    public Color[]? Colors { get; set; }

    /// <summary>How its size changes over its life: 1 evenly, less hastily at first, as a blast does.</summary>
    public float Growth { get; set; } = 1f;

    /// <summary>It glows at first and covers like smoke from this share of its life on. 0 leaves that to <see cref="SpriteDrawer.Glows"/>.</summary>
    public float Cools { get; set; }

    /// <summary>Each speck shows one of so many pictures of the texture, or all of them one after the other.</summary>
    public int Cells { get; set; } = 1;
    public bool PlaysCells { get; set; }

    /// <summary>They lie like stickers, facing the way the object does: bullet holes. When there are too many, the oldest gives way.</summary>
    public bool LiesFlat { get; set; }

    /// <summary>Degrees by which they may stray from the forward direction; 180 for all directions.</summary>
    public float Cone { get; set; } = 25f;

    /// <summary>How much of their upward or downward speed they keep: less than 1 for what spreads along the ground.</summary>
    public float Flatness { get; set; } = 1f;

    /// <summary>They begin within a ball of this size, or within a flat box where one is set.</summary>
    public float Radius { get; set; }
    public Vector3 Box { get; set; }

    /// <summary>Metres per second by which they speed up; how soon air stops them.</summary>
    public Vector3 Pull { get; set; }
    public float Drag { get; set; }

    /// <summary>Above 0 they are drawn along their way, this many seconds of it long.</summary>
    public float Streak { get; set; }

    /// <summary>Stretches them along their way, whatever their speed.</summary>
    public float Length { get; set; } = 1f;

    /// <summary>So many are born wherever one is asked for.</summary>
    public int Each { get; set; } = 1;

    /// <summary>Born at each play, and per second while playing.</summary>
    public int Burst { get; set; }
    public float Rate { get; set; }

    public float Duration { get; set; } = 1f;
    public bool Loops { get; set; }
    public bool PlaysAtOnce { get; set; }
    public int MaxCount { get; set; } = 500;

    /// <summary>They move along with the object instead of staying behind.</summary>
    public bool MovesAlong { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>It still plays, or something of it is still to be seen.</summary>
    public bool IsAlive => IsPlaying || count > 0;

    /// <summary>All that live, to be read and changed in place. Valid until the next emission or frame.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, count);

    /// <summary>Begins anew; what is in the air stays there.</summary>
    public void Play()
    {
        IsPlaying = true;
        played = due = 0f;
        Emit(Burst);
    }

    /// <summary>No more are born; those in the air end by themselves.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => count = 0;

    public void Emit(int number)
    {
        for (int i = 0; i < number * Each; i++)
        {
            Emit(Roll());
        }
    }

    /// <summary>One speck as its caller wants it.</summary>
    public void Emit(Vector3 position, Vector3 velocity, float size, float life, Color color) =>
        Emit(new Particle { Position = position, Velocity = velocity, Size = size, Life = life, Color = color });

    public void Emit(in Particle particle)
    {
        if (count >= MaxCount)
        {
            if (LiesFlat)
            {
                OldestMark() = particle;
            }

            return;
        }

        if (count == particles.Length)
        {
            Array.Resize(ref particles, count * 2);
        }

        particles[count++] = particle;
    }

    protected internal override void Enabled()
    {
        base.Enabled();
        if (PlaysAtOnce)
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
            ref Particle speck = ref particles[i];
            speck.Age += seconds;
            if (speck.Age >= speck.Life)
            {
                speck = particles[--count];
                continue;
            }

            speck.Velocity += Pull * seconds;
            speck.Velocity *= 1f / (1f + Drag * seconds);
            speck.Position += speck.Velocity * seconds;
            speck.Turn += speck.Spin * seconds;
        }
    }

    private ref Particle OldestMark()
    {
        int oldest = 0;
        for (int i = 1; i < count; i++)
        {
            oldest = particles[i].Life - particles[i].Age < particles[oldest].Life - particles[oldest].Age ? i : oldest;
        }

        return ref particles[oldest];
    }

    private Particle Roll()
    {
        var straying = Vector3.Normalize(new Vector3(dice.Range(-1f, 1f), dice.Range(-1f, 1f), dice.Range(-1f, 1f)) + new Vector3(1e-5f));
        float angle = Cone * MathF.PI / 180f * MathF.Sqrt(dice.Value());
        Vector3 across = straying with { Z = 0f };
        across = across.LengthSquared() < 1e-6f ? Vector3.UnitX : Vector3.Normalize(across);
        Vector3 direction = Cone >= 180f ? straying : across * MathF.Sin(angle) + Vector3.UnitZ * MathF.Cos(angle);
        Vector3 place = Box == Vector3.Zero
            ? straying * (Radius * MathF.Cbrt(dice.Value()))
            : Box * new Vector3(dice.Value() - 0.5f, dice.Value() - 0.5f, dice.Value() - 0.5f);
        float scale = 1f;
        if (!MovesAlong)
        {
            scale = Object.Scale.X;
            place = Object.ToWorldPoint(place);
            direction = Vector3.Transform(direction, Object.Rotation);
        }

        direction.Y *= Flatness;

        return new Particle
        {
            Position = place,
            Velocity = direction * (StartSpeed.Roll(dice) * scale),
            Size = StartSize.Roll(dice) * scale,
            Life = StartLife.Roll(dice),
            Turn = StartTurn.Roll(dice),
            Spin = Spin.Roll(dice),
            Cell = Cells > 1 && !PlaysCells ? dice.Range(0, Cells) : 0,
            Facing = LiesFlat ? Object.Forward : Vector3.Zero,
            Color = OtherStartColor is { } other ? Color.Lerp(StartColor, other, dice.Value()) : StartColor,
        };
    }
}
