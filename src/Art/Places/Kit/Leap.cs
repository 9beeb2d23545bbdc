namespace SableFen.Art.Places;

/// <summary>What a walker does at a way point, towards the post. The sizes are those of his clips.</summary>
public enum Leap
{
    /// <summary>He only passes it.</summary>
    None,

    /// <summary>Over a rail 0.95 m high and 0.45 m ahead: <see cref="Hurdle"/> builds one.</summary>
    Fence,

    /// <summary>Up a step 0.6 m high whose edge is 0.45 m ahead.</summary>
    Step,

    /// <summary>Off a ledge, 1.2 m down and 1.6 m ahead.</summary>
    Ledge,
}
