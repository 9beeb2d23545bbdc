using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A place as its builder describes it: light and air, and what stands where.</summary>
public abstract class PlacePlan
{
    /// <summary>Its art is kept under this name.</summary>
    public abstract string Name { get; }

    /// <summary>The three spots that are held, in the order of the fight.</summary>
    public abstract Post[] Posts { get; }

    /// <summary>How high the roof over a post is.</summary>
    public virtual float CeilingHeight => 3.3f;

    /// <summary>The way the moonlight goes.</summary>
    public abstract Vector3 Moonlight { get; }

    public abstract Color MoonColor { get; }

    /// <summary>Where puddles are right about what they mirror.</summary>
    public virtual Vector3 MirrorPlace => new(0f, 1.2f, 6f);

    public virtual float MirrorReach => 11f;

    public abstract Air MakeAir();

    /// <summary>The way of those who come head down: along whatever hangs overhead, to the roof over the post.</summary>
    public virtual Vector3[] CrawlWay(Post post, float bearing)
    {
        Vector3 At(float distance, float height) => post.At(distance, bearing) is var place ? new Vector3(place.X, height, place.Y) : default;
        return [At(24f, 5.4f), At(13f, 4.9f), At(4f, CeilingHeight + 0.3f), At(2.5f, CeilingHeight)];
    }

    /// <summary>The way of those who fly: over the roofs, then down to the warden's eyes.</summary>
    public virtual Vector3[] FlightWay(Post post, float bearing)
    {
        Vector3 At(float distance, float height) => post.At(distance, bearing) is var place ? new Vector3(place.X, height, place.Y) : default;
        return [At(24f, 7.5f), At(16f, 5.2f), At(8f, 3.4f), At(2.5f, 2f)];
    }

    /// <summary>Puts everything into the kit. It runs more than once and must do the same each time.</summary>
    public abstract void Lay(PlaceKit kit);
}
