namespace SableFen.Balance.Design;

/// <summary>
/// The battle passes. Who plays an hour on two days of three reaches the last tier of a pass of four weeks: that is about 350 tokens
/// a day from battles and quests, and 170 a week. The new player's pass ends with his first week.
/// </summary>
public static class Passes
{
    /// <summary>Reward ids, in the short form: kind, item, value.</summary>
    private const int Skin = 10_000,
        Glove = 30_000,
        Box = 80_000;

    public const int Cash = 0,
        Gold = 1;

    /// <summary>The pass's own two chests, by their ids.</summary>
    private const int WardenChest = Box + 8 * 100,
        MarshalChest = Box + 9 * 100;

    private const int Damage = 2,
        FireRate = 3,
        Critical = 4,
        Grenades = 5,
        AidKits = 6,
        Medals = 500;

    public static readonly Pass[] All =
    [
        new("DataEvents/Configs/EventForm4_BoardV2", Tiers: 100, FirstCost: 20, LastCost: 110)
        {
            Highlights = new()
            {
                [1] = GloveOf(1),
                [10] = WardenChest,
                [20] = SkinOf(gun: 1, skin: 1),
                [35] = SkinOf(gun: 2, skin: 1),
                [45] = WardenChest,
                [50] = SkinOf(gun: 9, skin: 1),
                [60] = SkinOf(gun: 10, skin: 4),
                [70] = MarshalChest,
                [80] = SkinOf(gun: 5, skin: 5),
                [90] = MarshalChest,
                [100] = SkinOf(gun: 41, skin: 0),
            },
        },
        new("DataEvents/Configs/EventForm4_BoardFrost", Tiers: 100, FirstCost: 20, LastCost: 110)
        {
            Highlights = new()
            {
                [1] = GloveOf(2),
                [10] = WardenChest,
                [20] = SkinOf(gun: 2, skin: 1),
                [35] = SkinOf(gun: 9, skin: 1),
                [45] = WardenChest,
                [50] = SkinOf(gun: 10, skin: 4),
                [60] = SkinOf(gun: 11, skin: 1),
                [70] = MarshalChest,
                [80] = SkinOf(gun: 15, skin: 1),
                [90] = MarshalChest,
                [100] = SkinOf(gun: 40, skin: 0),
            },
        },
        new("Config/Events/BPNU/EventForm4_Board_NU1", Tiers: 30, FirstCost: 15, LastCost: 60)
        {
            Highlights = new()
            {
                [1] = GloveOf(3),
                [10] = SkinOf(gun: 2, skin: 1),
                [15] = WardenChest,
                [20] = SkinOf(gun: 1, skin: 1),
                [30] = SkinOf(gun: 41, skin: 0),
            },
        },
    ];

    /// <summary>What everybody gets, in turn; amounts grow with the board.</summary>
    private static readonly (int Id, int First, int Last)[] Free =
    [
        (Cash, 400, 4000),
        (Grenades, 1, 4),
        (Damage, 1, 2),
        (Cash, 500, 5000),
        (Gold, 3, 12),
        (AidKits, 1, 4),
        (FireRate, 1, 2),
        (Cash, 600, 6000),
        (Critical, 1, 2),
        (Gold, 5, 20),
    ];

    /// <summary>What owners of the pass get on top.</summary>
    private static readonly (int Id, int First, int Last)[] Paid =
    [
        (Gold, 10, 25),
        (Cash, 1500, 15000),
        (Medals, 10, 40),
        (Grenades, 3, 8),
        (Gold, 12, 30),
        (Cash, 2000, 20000),
        (AidKits, 3, 8),
        (Damage, 2, 4),
        (Critical, 2, 4),
        (Gold, 20, 50),
    ];

    public static (int Id, int Amount) FreeOf(Pass pass, int tier) => Amount(Free[(tier - 1) % Free.Length], pass, tier);

    public static (int Id, int Amount) PaidOf(Pass pass, int tier) =>
        pass.Highlights.TryGetValue(tier, out int item) ? (item, 1) : Amount(Paid[(tier - 1) % Paid.Length], pass, tier);

    /// <summary>All of one money on the paid side.</summary>
    public static int PaidTotal(Pass pass, int id) =>
        Enumerable
            .Range(1, pass.Tiers)
            .Select(tier => PaidOf(pass, tier))
            .Where(reward => reward.Id == id)
            .Sum(reward => reward.Amount);

    private static int SkinOf(int gun, int skin) => Skin + gun * 100 + skin;

    private static int GloveOf(int glove) => Glove + glove * 100;

    private static (int, int) Amount((int Id, int First, int Last) reward, Pass pass, int tier)
    {
        double amount = reward.First + (reward.Last - reward.First) * pass.Share(tier);
        return (reward.Id, (int)(amount >= 100 ? Math.Round(amount / 100) * 100 : Math.Round(amount)));
    }
}

/// <summary>A board of tiers, which cost more and more tokens.</summary>
public sealed record Pass(string File, int Tiers, int FirstCost, int LastCost)
{
    /// <summary>Skins, guns and gloves on the paid side, by tier.</summary>
    public required Dictionary<int, int> Highlights { get; init; }

    /// <summary>How far along the board a tier lies.</summary>
    public double Share(int tier) => (tier - 1) / (Tiers - 1.0);

    public int Cost(int tier) => (int)Math.Round((FirstCost + (LastCost - FirstCost) * Share(tier)) / 5) * 5;
}
