/*
 * Converts between Euler angles in degrees and quaternions, and offers helpers for directions and
 * for angles that wrap around. ToRotation and From share one turning order, so a rotation survives
 * the way through angles and back, though the angles themselves may come out differently. Radians
 * stay inside the methods, except in the result of Twist.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>Euler angles in degrees, yaw growing to the right, pitch growing downwards.</summary>
public static class Angles
{
    private const float ToRadians = MathF.PI / 180f;

    /// <summary>Applies z first, then x, then y.</summary>
    public static Quaternion ToRotation(Vector3 degrees) => ToRotation(degrees.X, degrees.Y, degrees.Z);

    /// <summary>
    /// The rightmost factor acts first, so roll is applied before pitch and pitch before yaw. From
    /// is derived from this order and must change with it.
    /// </summary>
    public static Quaternion ToRotation(float pitch, float yaw, float roll = 0f) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * ToRadians)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, pitch * ToRadians)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll * ToRadians);

    /// <summary>Degrees from 0 to 360.</summary>
    public static Vector3 From(Quaternion rotation)
    {
        rotation = Quaternion.Normalize(rotation);
        float sinPitch = 2f * (rotation.W * rotation.X - rotation.Y * rotation.Z);
        // Beyond about 89.7 degrees of pitch, yaw and roll turn about nearly the same axis and
        // can't be told apart, so yaw takes the whole turn and roll is 0. This also keeps rounding
        // from handing Asin a value above 1.
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            float yaw = 2f * MathF.Atan2(rotation.Y, rotation.W);
            return new Vector3(Positive(MathF.CopySign(90f, sinPitch)), Positive(yaw / ToRadians), 0f);
        }

        return new Vector3(
            Positive(MathF.Asin(sinPitch) / ToRadians),
            Positive(
                MathF.Atan2(
                    2f * (rotation.W * rotation.Y + rotation.X * rotation.Z),
                    1f - 2f * (rotation.X * rotation.X + rotation.Y * rotation.Y)
                ) / ToRadians
            ),
            Positive(
                MathF.Atan2(
                    2f * (rotation.W * rotation.Z + rotation.X * rotation.Y),
                    1f - 2f * (rotation.X * rotation.X + rotation.Z * rotation.Z)
                ) / ToRadians
            )
        );
    }

    /// <summary>The upright turn whose forward direction is this.</summary>
    public static Quaternion LookRotation(Vector3 direction)
    {
        // The direction needs no unit length, as only ratios count: (0, -1, 1) gives pitch 45 and
        // yaw 0. Straight up or down has no heading, so yaw is then 0.
        float flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return ToRotation(
            MathF.Atan2(-direction.Y, flat) / ToRadians,
            flat < 1e-6f ? 0f : MathF.Atan2(direction.X, direction.Z) / ToRadians
        );
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        float along = Vector3.Dot(from, to);
        // For opposite directions the cross product and 1 + along both shrink to zero and leave
        // nothing to normalize. A half turn about an axis square to from is used instead, built
        // from x when from is itself close to y.
        return along < -0.9999f
            ? Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(Vector3.Cross(from, MathF.Abs(from.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX)),
                MathF.PI
            )
            : Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1f + along));
    }

    /// <summary>Swing-twist decomposition: the part of a rotation about an axis, in radians from -pi to pi.</summary>
    public static float Twist(Quaternion rotation, Vector3 axis) =>
        MathF.IEEERemainder(
            2f * MathF.Atan2(Vector3.Dot(new Vector3(rotation.X, rotation.Y, rotation.Z), axis), rotation.W),
            MathF.Tau
        );

    /// <summary>The short way from one angle to another, -180 to 180.</summary>
    public static float Difference(float from, float to)
    {
        // The remainder keeps its sign: from 350 to 10 it is -340, which becomes 20.
        float rotation = (to - from) % 360f;
        return rotation > 180f ? rotation - 360f
            : rotation < -180f ? rotation + 360f
            : rotation;
    }

    public static float Positive(float degrees)
    {
        // -90 becomes 270, but a negative within 0.0001 of zero becomes 0, so that rounding noise
        // does not read as almost 360.
        float rotation = degrees % 360f;
        return rotation < -1e-4f ? rotation + 360f : Math.Max(0f, rotation);
    }
}
