namespace SableFen.Art.Characters;

public enum Beard
{
    None,
    Moustache,
    Full,
}
