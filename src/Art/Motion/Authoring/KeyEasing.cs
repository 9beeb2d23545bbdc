namespace SableFen.Art.Motion.Authoring;

/// <summary>How a value is interpolated towards its key.</summary>
public enum KeyEasing
{
    /// <summary>Runs smoothly through the key without stopping. For everything that swings.</summary>
    Spline,

    /// <summary>Starts and stops gently. For poses that are held.</summary>
    InOut,

    /// <summary>Starts slowly and arrives at full speed. For blows and for all that falls.</summary>
    In,

    /// <summary>Leaves at full speed and comes to rest. For what has been hit, and for settling.</summary>
    Out,
}
