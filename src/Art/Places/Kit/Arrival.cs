namespace SableFen.Art.Places;

/// <summary>How a zombie comes into view at a spawn entry. The plan builds what it comes out of.</summary>
public enum Arrival
{
    Walk,
    Hatch,
    Window,
    Container,
    Drop,
    Jump,
    Creep,
    Pipe,
    Railing,
}
