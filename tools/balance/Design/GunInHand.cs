namespace SableFen.Balance.Design;

/// <summary>A gun with its part levels, summed as the game sums them.</summary>
public sealed record GunInHand(Gun Gun, int[] Levels)
{
    public int Id => Gun.Id;

    public int Damage => Sum(Gun.Damage, part => part.Damage);

    public int Clip => Sum(Gun.Clip, part => part.Clip);

    /// <summary>The gun after so many steps: people always buy the cheapest one that is left.</summary>
    public static GunInHand After(Gun gun, double steps)
    {
        var levels = new int[Parts.All.Length];
        var order =
            from part in Parts.All
            from level in Enumerable.Range(1, Parts.Levels)
            orderby Parts.Price(gun, part, level), part.Kind
            select (part.Kind, level);
        foreach (var (part, level) in order.Take((int)Math.Round(steps)))
        {
            levels[(int)part] = level;
        }

        return new GunInHand(gun, levels);
    }

    private int Sum(int value, Func<Part, double> share) =>
        value + Parts.All.Sum(part => (int)Parts.Until(value * share(part), Levels[(int)part.Kind], 1));
}
