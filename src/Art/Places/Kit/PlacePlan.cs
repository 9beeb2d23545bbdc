using System.Numerics;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A place as its builder describes it: light and atmosphere, and what stands where.</summary>
public abstract class PlacePlan
{
    /// <summary>Its art is cached under this name.</summary>
    public abstract string Name { get; }

    /// <summary>The spots that are held, in the order of the fight, each with its spawn entries. The only place where these are written.</summary>
    public abstract Post[] Posts { get; }

    /// <summary>How high the roof over a post is.</summary>
    public virtual float CeilingHeight => 3.3f;

    /// <summary>The direction in which the moonlight travels.</summary>
    public abstract Vector3 Moonlight { get; }

    internal Vector3 ToMoon => -Vector3.Normalize(Moonlight);

    public abstract Color MoonColor { get; }

    /// <summary>Where the reflection map is captured; reflections are exact only there.</summary>
    public virtual Vector3 ReflectionPosition => new(0f, 1.2f, 6f);

    public virtual float ReflectionRadius => 11f;

    /// <summary>Metres between the cells of a three by three stand grid around the battle's first post; 0 for no grid.</summary>
    public virtual float StandGridStep => 0f;

    /// <summary>Two fuel drums and a bottle of nitrogen, in metres and degrees from the post where a battle begins.</summary>
    public virtual (float Distance, float Bearing)[] TankSpots => [(15f, -14f), (18f, 12f), (21f, 2f)];

    /// <summary>By a mission's light map number. None leaves the place's own light.</summary>
    public virtual LightMap?[] LightMaps => [null, LightMap.FailingLamps, LightMap.FirstLight];

    public abstract Atmosphere MakeAtmosphere();

    /// <summary>What is always heard here, of <see cref="PlaceSounds"/>.</summary>
    public virtual string Ambience => PlaceSounds.Wind;

    /// <summary>How it answers to shots, voices and steps, of <see cref="Rooms"/>.</summary>
    public virtual SoundRoom Room => Rooms.Street;

    /// <summary>How the battle's music is played here.</summary>
    public virtual BattleTheme Theme => BattleTheme.Quay;

    /// <summary>The path of ceiling crawlers: along whatever hangs overhead, to the roof over the post.</summary>
    public virtual Vector3[] CrawlPath(Post post, float bearing)
    {
        Vector3 At(float distance, float height) => post.At(distance, bearing) is var place ? new Vector3(place.X, post.Height + height, place.Y) : default;
        return [At(post.Entries.RouteLength, 5.4f), At(13f, 4.9f), At(4f, CeilingHeight + 0.3f), At(2.5f, CeilingHeight)];
    }

    /// <summary>The path of fliers: over the roofs, then down to the player's eyes.</summary>
    public virtual Vector3[] FlightPath(Post post, float bearing)
    {
        Vector3 At(float distance, float height, float share) =>
            post.At(distance, bearing * share) is var place ? new Vector3(place.X, post.Height + height, place.Y) : default;

        // It swings across the street and back, so that the aim has to follow, and ends within biting distance.
        return [At(post.Entries.RouteLength, 7.5f, 1f), At(16f, 5.2f, 0.3f), At(10f, 3f, -0.3f), At(6f, 2.8f, 0.4f), At(2.75f, 2f, 0.7f)];
    }

    /// <summary>Puts everything into the kit. It runs more than once and must do the same each time.</summary>
    public abstract void Populate(PlaceKit kit);
}
