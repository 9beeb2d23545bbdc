using System.Numerics;

namespace SableFen.Engine;

/// <summary>Turns as people say them: degrees, yaw growing to the right, pitch growing downwards.</summary>
public static class Angles
{
    private const float ToRadians = MathF.PI / 180f;

    /// <summary>Applies z first, then x, then y.</summary>
    public static Quaternion ToRotation(Vector3 degrees) => ToRotation(degrees.X, degrees.Y, degrees.Z);

    public static Quaternion ToRotation(float pitch, float yaw, float roll = 0f) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * ToRadians)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, pitch * ToRadians)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll * ToRadians);

    /// <summary>Degrees from 0 to 360.</summary>
    public static Vector3 From(Quaternion turn)
    {
        turn = Quaternion.Normalize(turn);
        float sinPitch = 2f * (turn.W * turn.X - turn.Y * turn.Z);
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            float yaw = 2f * MathF.Atan2(turn.Y, turn.W);
            return new Vector3(Positive(MathF.CopySign(90f, sinPitch)), Positive(yaw / ToRadians), 0f);
        }

        return new Vector3(
            Positive(MathF.Asin(sinPitch) / ToRadians),
            Positive(MathF.Atan2(2f * (turn.W * turn.Y + turn.X * turn.Z), 1f - 2f * (turn.X * turn.X + turn.Y * turn.Y)) / ToRadians),
            Positive(MathF.Atan2(2f * (turn.W * turn.Z + turn.X * turn.Y), 1f - 2f * (turn.X * turn.X + turn.Z * turn.Z)) / ToRadians));
    }

    /// <summary>The upright turn whose forward direction is this.</summary>
    public static Quaternion Looking(Vector3 direction)
    {
        float flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return ToRotation(MathF.Atan2(-direction.Y, flat) / ToRadians, flat < 1e-6f ? 0f : MathF.Atan2(direction.X, direction.Z) / ToRadians);
    }

    /// <summary>The short way from one angle to another, -180 to 180.</summary>
    public static float Difference(float from, float to)
    {
        float turn = (to - from) % 360f;
        return turn > 180f ? turn - 360f : turn < -180f ? turn + 360f : turn;
    }

    public static float Positive(float degrees)
    {
        float turn = degrees % 360f;
        return turn < -1e-4f ? turn + 360f : Math.Max(0f, turn);
    }
}
