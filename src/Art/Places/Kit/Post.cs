using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>
/// Where the player stands and looks, in metres and degrees. Zombies come from the same eight directions everywhere, so a
/// place is built around its posts.
/// </summary>
public readonly record struct Post(float X, float Z, float Yaw)
{
    /// <summary>How far behind the spot where they land zombies climb through a window, or out of a container.</summary>
    public const float Sill = 1.30f,
        Rim = 0.98f;

    public Vector2 Street => At(26f, 0f);
    public Vector2 LeftLane => At(21f, -38f);
    public Vector2 RightLane => At(21f, 38f);
    public Vector2 Hatch => At(15f, 8f);
    public Vector2 Window => At(15f, -30f);
    public Vector2 Stack => At(16f, 28f);
    public Vector2 Thrower => At(24f, -12f);
    public Vector2 Gate => At(32f, 0f);

    public Vector2 At(float distance, float bearing)
    {
        (double sin, double cos) = Math.SinCos((Yaw + bearing) * Math.PI / 180);
        return new Vector2((float)Math.Round(X + distance * sin, 1), (float)Math.Round(Z + distance * cos, 1));
    }

    /// <summary>Which way one looks who comes from there to the post.</summary>
    public float Facing(float bearing) => (Yaw + bearing + 180f) % 360f;

    /// <summary>The middle of the window sill, below it on the ground.</summary>
    public Vector3 SillOf(Vector2 landing, float bearing) => Behind(landing, bearing, Sill);

    public Vector3 RimOf(Vector2 landing, float bearing) => Behind(landing, bearing, Rim);

    public Vector3 Behind(Vector2 landing, float bearing, float distance)
    {
        (float sin, float cos) = MathF.SinCos(Facing(bearing) * MathF.PI / 180f);
        return new Vector3(landing.X - sin * distance, 0f, landing.Y - cos * distance);
    }
}
