using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Motion.Authoring;

/// <summary>How a value travels to its key.</summary>
public enum Pace
{
    /// <summary>Runs smoothly through the key without stopping. For everything that swings.</summary>
    Flow,

    /// <summary>Starts and stops gently. For poses that are held.</summary>
    Glide,

    /// <summary>Starts slowly and arrives at full speed. For blows and for all that falls.</summary>
    Slam,

    /// <summary>Leaves at full speed and comes to rest. For what has been hit, and for settling.</summary>
    Settle,
}
