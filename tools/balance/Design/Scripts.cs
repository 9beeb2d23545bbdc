using SableFen.Game.Config;

namespace SableFen.Balance.Design;

/// <summary>A target position as seen from the post, in metres and degrees. Each zombie picks a point within the radius.</summary>
public sealed record Spot(float Distance, float Bearing, double Radius);

/// <summary>A condition that ends a step: seconds, hits, shots heard, or percent of health.</summary>
public sealed record Until(TriggerBehavior Condition, int Amount)
{
    public int Id => ((int)Condition * 1000) + Amount;
}

/// <summary>One behaviour. A move without spots goes to the player; with several it goes round them until a condition is met.</summary>
public sealed record Step(ZombieBehavior Behavior, params Spot[] Spots)
{
    public Until[] Until { get; init; } = [];

    /// <summary>Metres a second from here on; 0 keeps the speed.</summary>
    public double Speed { get; init; }

    /// <summary>What the last step of a script ends in, on arrival.</summary>
    public EndAction End { get; init; }
}

/// <summary>What a group of walkers does instead of coming straight at the player.</summary>
public sealed record Script(int Number, string Name, params Step[] Steps)
{
    /// <summary>They are there when the battle begins: for first waves only.</summary>
    public bool IsThereAtStart { get; init; }
}

public static class Scripts
{
    private static readonly Until Hit = new(TriggerBehavior.Behit, 1);
    private static readonly Step Attack = new(ZombieBehavior.Attack);

    public static readonly Script[] All =
    [
        // They stand about in the street until the noise wakes them.
        new(
            1,
            "sleep",
            new Step(ZombieBehavior.Teleport, new Spot(19, 2, 2.5)),
            new Step(ZombieBehavior.Stand) { Until = [Hit, new(TriggerBehavior.PlayerShot, 5), new(TriggerBehavior.Time, 7)] },
            Attack
        )
        {
            IsThereAtStart = true,
        },
        // From one fuel drum to the other.
        new(
            2,
            "mill",
            new Step(ZombieBehavior.Move, new Spot(14, -10, 1.2), new Spot(18, 7, 1.2))
            {
                Until = [Hit, new(TriggerBehavior.Time, 24)],
            },
            Attack
        ),
        // From the left lane across the street, and in from the other side.
        new(3, "flank", new Step(ZombieBehavior.Move, new Spot(12, 17, 1)), Attack),
        // Half dead, it begins to run.
        new(
            4,
            "rage",
            new Step(ZombieBehavior.Move) { Until = [new(TriggerBehavior.HPZombie, 50)] },
            new Step(ZombieBehavior.Move) { Speed = 2.4 }
        ),
        // Across the square and out by the right lane: its bounty is for the quick.
        new(5, "stray", new Step(ZombieBehavior.Move, new Spot(26, 46, 1)) { End = EndAction.Escape }),
        // From the left lane across the view, and out by the right one.
        new(6, "cross", new Step(ZombieBehavior.Move, new Spot(20, 38, 1)) { End = EndAction.Escape }),
    ];

    /// <summary>None for an empty name.</summary>
    public static Script? Find(string name) => name == "" ? null : All.First(script => script.Name == name);
}
