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

    /// <summary>The way the moonlight goes.</summary>
    public abstract Vector3 Moonlight { get; }

    public abstract Color MoonColor { get; }

    /// <summary>Where puddles are right about what they mirror.</summary>
    public virtual Vector3 MirrorPlace => new(0f, 1.2f, 6f);

    public virtual float MirrorReach => 11f;

    public abstract Air MakeAir();

    /// <summary>Puts everything into the kit. It runs more than once and must do the same each time.</summary>
    public abstract void Lay(PlaceKit kit);
}
