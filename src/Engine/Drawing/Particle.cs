using System.Numerics;

namespace SableFen.Engine;

/// <summary>One particle. Callers may modify it in place.</summary>
public struct Particle
{
    /// <summary>In the world, or in the system's own space where the system says so.</summary>
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>A decal's normal, or the axis about which a lump turns; zero for a camera-facing billboard.</summary>
    public Vector3 Facing;

    public Color Color;

    /// <summary>Its width when it was born, in metres.</summary>
    public float Size;

    /// <summary>Degrees.</summary>
    public float Rotation;
    public float Spin;

    /// <summary>A billboard shows its picture the other way round: twice as many outlines.</summary>
    public bool IsMirrored;

    /// <summary>The surface that it came out of, towards which a soft billboard thins out.</summary>
    public Plane? Struck;

    /// <summary>See <see cref="ParticleSystem.Tolerance"/>.</summary>
    public float Tolerance;

    /// <summary>Seconds it lives, and has lived.</summary>
    public float Life;
    public float Age;

    /// <summary>The frame that it was emitted in.</summary>
    internal int BornIn;

    /// <summary>Its cell in the system's texture atlas, or a lump's shape.</summary>
    public int Cell;

    public readonly float NormalizedAge => Life <= 0f ? 1f : Math.Clamp(Age / Life, 0f, 1f);
}

/// <summary>A range that is sampled uniformly.</summary>
public readonly record struct FloatRange(float From, float To)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float From, float To) range) => new(range.From, range.To);

    internal float Sample(Pcg32 rng) => From == To ? From : rng.Range(From, To);
}
