namespace SableFen.Game.Zombies.Hits;

/// <summary>Kinds of things that zombies throw.</summary>
public enum ObjectThrowType
{
    Stone = 1,
    Poison = 2,
    Anchor = 3,
    Container = 4,
}
