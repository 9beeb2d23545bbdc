using System.Numerics;

namespace SableFen.Engine;

/// <summary>One speck. Whoever reads particles back may change all of it.</summary>
public struct Particle
{
    /// <summary>In the world, or in the system's own space where the system says so.</summary>
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>Lies like a sticker and faces this way: bullet holes and puddles. Zero turns it to the camera.</summary>
    public Vector3 Facing;

    public Color Color;

    /// <summary>Its width when it was born, in metres.</summary>
    public float Size;

    /// <summary>Degrees.</summary>
    public float Turn;
    public float Spin;

    /// <summary>Seconds it lives, and has lived.</summary>
    public float Life;
    public float Age;

    /// <summary>Which of its system's pictures it shows.</summary>
    public int Cell;

    public readonly float Share => Life <= 0f ? 1f : Math.Clamp(Age / Life, 0f, 1f);
}

/// <summary>A number drawn anew each time, from the one to the other.</summary>
public readonly record struct Spread(float From, float To)
{
    public static implicit operator Spread(float value) => new(value, value);

    public static implicit operator Spread((float From, float To) range) => new(range.From, range.To);

    internal float Roll(DiceState dice) => From == To ? From : dice.Range(From, To);
}
