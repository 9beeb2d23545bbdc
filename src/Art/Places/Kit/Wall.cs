using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>The plane of a house front. Points are given as metres along it, up, and out into the street.</summary>
/// <param name="Right">As one sees it who stands in front of the house.</param>
public readonly record struct Wall(Vector3 Origin, Vector3 Right)
{
    public Vector3 Out => Vector3.Cross(Vector3.UnitY, Right);

    /// <summary>Turns a thing whose width lies along x so that it lies along the wall.</summary>
    public Quaternion Facing => Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(-Right.Z, Right.X));

    public Vector3 At(float along, float up, float outwards = 0f) => Origin + Right * along + Vector3.UnitY * up + Out * outwards;
}

public readonly record struct Opening(float Left, float Right, float Low, float High)
{
    public float Width => Right - Left;

    public float Height => High - Low;

    public float Middle => (Left + Right) / 2f;
}
