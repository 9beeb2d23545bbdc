namespace SableFen.Balance.Design;

/// <summary>A hat of the first district. Each district adds its number to the id.</summary>
public sealed record Hat(int Id, string Template)
{
    /// <summary>One shot of any district's usual gun takes it off, whatever it is made of.</summary>
    public const double Health = 10;

    public static readonly Hat Souwester = new(100, "Hat_Souwester_001");
    public static readonly Hat Cap = new(110, "Hat_Stoker_001");
    public static readonly Hat Helmet = new(120, "Hat_Constable_001");
}

/// <summary>What the zombies wear. Its health does not grow with a battle, only from district to district.</summary>
public sealed record Gear(int Id, bool Shield, string Template, double Health);

public static class Wardrobe
{
    /// <summary>Shields that sound like wood carry one of these ids; every other id sounds like iron.</summary>
    private static readonly int[] Wooden = [401, 1020, 1140, 1260];

    public static Gear HatOf(Kind kind, int district) => new(kind.Hat.Id + district, false, kind.Hat.Template, Hat.Health);

    /// <summary>Hatch covers at first; riot shields once the zombies come from the guard rooms.</summary>
    public static Gear Shield(int district) =>
        district <= Wooden.Length
            ? new(Wooden[district - 1], true, "Shield_HatchCover_001", 55)
            : new(500 + district, true, "Shield_Riot_001", 58);
}
