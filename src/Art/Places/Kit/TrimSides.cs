namespace SableFen.Art.Places;

/// <summary>The sides of a piece of trim that anybody can see, besides its front.</summary>
[Flags]
public enum TrimSides
{
    None = 0,
    Left = 1,
    Right = 2,
    Under = 4,
    Over = 8,
    AllButOver = Left | Right | Under,
    All = AllButOver | Over,
}
