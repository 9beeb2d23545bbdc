using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>Where the player stands and looks, in metres and degrees, and where zombies come at him from.</summary>
public readonly record struct Post(float X, float Z, float Yaw)
{
    /// <summary>How far behind the spot where they land zombies climb through a window, or out of a container.</summary>
    public const float Sill = 1.30f,
        Rim = 0.98f;

    public SpawnEntries Entries { get; init; } = SpawnEntries.Usual;

    /// <summary>What bosses who are fought from here need.</summary>
    public IReadOnlyList<PostFeature> Features { get; init; } = [];

    public Vector2 At(float distance, float bearing)
    {
        (double sin, double cos) = Math.SinCos((Yaw + bearing) * Math.PI / 180);
        return new Vector2((float)Math.Round(X + distance * sin, 1), (float)Math.Round(Z + distance * cos, 1));
    }

    public Vector2 At(SpawnEntry entry) => At(entry.Distance, entry.Bearing);

    /// <summary>Which way one looks who comes from there to the post.</summary>
    public float Facing(float bearing) => (Yaw + bearing + 180f) % 360f;

    public float Facing(SpawnEntry entry) => Facing(entry.Bearing);

    /// <summary>The middle of the window sill, below it on the ground.</summary>
    public Vector3 SillOf(SpawnEntry entry) => Behind(entry, Sill);

    public Vector3 RimOf(SpawnEntry entry) => Behind(entry, Rim);

    public Vector3 Behind(SpawnEntry entry, float distance)
    {
        Vector2 landing = At(entry);
        (float sin, float cos) = MathF.SinCos(Facing(entry) * MathF.PI / 180f);
        return new Vector3(landing.X - sin * distance, 0f, landing.Y - cos * distance);
    }
}
