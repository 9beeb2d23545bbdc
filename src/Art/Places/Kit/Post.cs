using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>Where the player stands and looks, in metres and degrees, and where zombies come at him from.</summary>
public readonly record struct Post(float X, float Z, float Yaw)
{
    /// <summary>How far behind the spot where they land zombies climb through a window, or out of a container.</summary>
    public const float Sill = 1.30f,
        Rim = 0.98f;

    public const float EyeHeight = 1.7f;

    /// <summary>As a <see cref="Turn"/>: the look has no limit to either side.</summary>
    public const float AllRound = 360f;

    /// <summary>Degrees to the right of a second view that the turn button leads to, at most 180 either way; 0 for no button.</summary>
    public float Turn { get; init; }

    /// <summary>Of the ground that the player stands on. Ground colliders must lead up to it. Bosses' features count from y = 0.</summary>
    public float Height { get; init; }

    public Vector3 Position => new(X, Height, Z);

    /// <summary>Of the player who stands there.</summary>
    public Vector3 Eye => Position + Vector3.UnitY * EyeHeight;

    public SpawnEntries Entries { get; init; } = SpawnEntries.Usual;

    /// <summary>What bosses who are fought from here need.</summary>
    public IReadOnlyList<PostFeature> Features { get; init; } = [];

    public Vector2 At(float distance, float bearing)
    {
        (double sin, double cos) = Math.SinCos((Yaw + bearing) * Math.PI / 180);
        return new Vector2((float)Math.Round(X + distance * sin, 1), (float)Math.Round(Z + distance * cos, 1));
    }

    public Vector2 At(SpawnEntry entry) => At(entry.Distance, entry.Bearing);

    public Vector3 PositionOf(SpawnEntry entry) => Behind(entry, 0f);

    /// <summary>An entry at a spot of the plan, for what is easier to say by x and z.</summary>
    public SpawnEntry EntryAt(float x, float z, Arrival arrival = Arrival.Walk, float size = 0.1f)
    {
        float bearing = MathF.IEEERemainder(float.RadiansToDegrees(MathF.Atan2(x - X, z - Z)) - Yaw, 360f);
        return new SpawnEntry(new Vector2(x - X, z - Z).Length(), bearing, new Vector2(size), arrival) { Throws = arrival == Arrival.Hatch };
    }

    /// <summary>
    /// The post with entries on open ground and at another post's hatch, so that nothing need be built for it. Who would come
    /// through its window or over its stack walks in by the lane on that side.
    /// </summary>
    public Post Borrowing(Vector2 street, Vector2 left, Vector2 right, Post hatchOf)
    {
        Vector2 hatch = hatchOf.At(hatchOf.Entries.Hatch);
        Post post = this;
        SpawnEntry Lane(Vector2 at) => post.EntryAt(at.X, at.Y, size: 1.6f);
        return this with
        {
            Entries = new()
            {
                Street = Lane(street) with { Size = SpawnEntries.Usual.Street.Size },
                LeftLane = Lane(left),
                RightLane = Lane(right),
                Hatch = EntryAt(hatch.X, hatch.Y, Arrival.Hatch),
                Window = Lane(left),
                Stack = Lane(right),
                Thrower = Lane(street) with { Throws = true },
                Gate = Lane(street),
            },
        };
    }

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
        return new Vector3(landing.X - sin * distance, entry.Height, landing.Y - cos * distance);
    }
}
