namespace SableFen.Balance.Design;

/// <summary>Hits to the body and to the head that a kind takes from the gun that players have by then.</summary>
public readonly record struct BurstHits(int Least, int Most, int MostInHead)
{
    public static readonly BurstHits Quick = new(1, 5, 3),
        Common = new(3, 6, 2),
        Tough = new(1, 9, 5),
        Any = new(1, int.MaxValue, int.MaxValue);
}
