using SableFen.Game.Zombies;

namespace SableFen.Balance.Design;

/// <summary>
/// One kind of zombie, at the Old Quay's strength. The player has 100 health, a common Drifter 105. All that this tool knows
/// of a kind stands here or in the game's record: no other code compares names or models.
/// <paramref name="Head"/> is the share of a bullet's damage that a head hit takes, in percent.
/// </summary>
public sealed record Kind(string Name, int Model, int Health, int Head, int AttackDamage, int AttackInterval, double Speed)
{
    /// <summary>The game's own record of this kind.</summary>
    public ZombieKind InGame { get; } =
        ZombieKinds.Of((ZombieModel)Model) ?? throw new ArgumentException($"The game has no {Name} with the number {Model}.");

    /// <summary>
    /// Health of one arm and one leg, as shares of the whole. A blast takes from all limbs and the third empty one kills, so the
    /// arm's share is the least blast that kills. Bosses have none: 0 is a pool that cannot be emptied.
    /// </summary>
    public double Arm => Boss ? 0 : 0.75;

    public double Leg => Boss ? 0 : 0.55;

    public double Scale { get; init; } = 1;

    /// <summary>The names of its <see cref="Zombies.Variants"/>.</summary>
    public string[] Variants { get; init; } = [""];

    /// <summary>What the variants with a hat wear.</summary>
    public Hat Hat { get; init; } = Hat.Souwester;

    /// <summary>Milliseconds that it waits longer between two blows in the campaign, where so many strike at once.</summary>
    public int Rest { get; init; }

    /// <summary>How long a burst it takes. The checks hold its health to that.</summary>
    public BurstHits Hits { get; init; } = BurstHits.Tough;

    /// <summary>Bosses: health of their armour and the seconds in which it grows back.</summary>
    public int Armour { get; init; }

    public int ArmourSeconds { get; init; } = 20;

    /// <summary>Health of what it throws; the Old Troll: damage to his arm that breaks his great blow.</summary>
    public int Thrown { get; init; }

    /// <summary>The entries by which a wave may bring it, of <see cref="Scenes.EntryCodes"/>.</summary>
    public string Entries { get; init; } = Scenes.CommonEntries;

    /// <summary>The only scenes that have what it needs; none for those who can come anywhere.</summary>
    public int[] OnlyScenes { get; init; } = [];

    public string Title { get; init; } = "";

    public string Text { get; init; } = "";

    /// <summary>The id of somebody who exists only once; 0 for all others.</summary>
    public int OwnId { get; init; }

    public bool Boss => OwnId > 0 || InGame.IsBoss;

    /// <summary>A common walker. Only these follow scripts and climb.</summary>
    public bool IsWalker => InGame.People is not null;
}
