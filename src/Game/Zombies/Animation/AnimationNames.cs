/*
 * Builds the sets of full state names by joining a prefix to each word of a list, so "BeHit." and
 * "Head" give "BeHit.Head". The static fields are filled from top to bottom, and each may read
 * only those above it: a word list moved below its set would still be null when With walks it. The
 * first sets stand alone, while each PlainStates bundles idle, move, attacks, hits and deaths, in
 * that order.
 */
namespace SableFen.Game.Zombies.Animation;

/// <summary>The names of states on which tables and managers agree.</summary>
internal static class AnimationNames
{
    /// <summary>What a reaction to a hit, or a death, can be about: the parts first, as <see cref="ZombieStateManager.GetPartNum"/> numbers them.</summary>
    public static readonly string[] Hits =
    [
        "Head",
        "BodyUpper",
        "BodyBelow",
        "LeftArmUpper",
        "LeftArmBelow",
        "RightArmUpper",
        "RightArmBelow",
        "LeftLegUpper",
        "LeftLegBelow",
        "RightLegUpper",
        "RightLegBelow",
        "Fire",
        "Ice",
        "Lightning",
        "OnFire1",
        "OnFire2",
        "OnFire3",
    ];

    /// <summary>Beasts do not beat at flames.</summary>
    private static readonly string[] unburnt = [.. Hits.Where(about => !about.StartsWith("OnFire", StringComparison.Ordinal))];

    /// <summary>
    /// Deaths by Head and BodyUpper come in three numbered variants each, so Except drops their
    /// plain words and keeps the rest of Hits. That makes 6 + 15 + 1 = 22 names, and "Dead.Head" is
    /// not among them.
    /// </summary>
    private static readonly string[] walkDeaths =
    [
        "Head1",
        "Head2",
        "Head3",
        "BodyUpper1",
        "BodyUpper2",
        "BodyUpper3",
        .. Hits.Except(["Head", "BodyUpper"]),
        "SpecState",
    ];

    private static readonly string[] appearances =
    [
        "CreepOut",
        "ClimbUp",
        "FallDown",
        "JumpLeft",
        "JumpRight",
        "JumpWindow1",
        "JumpWindow2",
        "JumpWindow3",
        "JumpWindow4",
        "JumpTube",
        "JumpContainer",
        "JumpLancan",
    ];

    private static readonly string[] gaits = ["MoveWalk", "MoveWalkFast", "MoveRun"];

    public static readonly HashSet<string> WalkHits = With("BeHit.", Hits);
    public static readonly HashSet<string> WalkDeaths = With("Dead.", walkDeaths);
    public static readonly HashSet<string> Appearances = With("Appear.", appearances);
    public static readonly HashSet<string> Attacks = With(
        "Attack.",
        ["LeftHandDown", "LeftHandUp", "RightHandDown", "RightHandUp", "Head", "RightHandStick"]
    );

    /// <summary>
    /// Three gaits times three numbers give nine names, from "Move.MoveWalk1" to "Move.MoveRun3".
    /// </summary>
    public static readonly HashSet<string> Moves = With(
        "Move.",
        gaits.SelectMany(gait => new[] { gait + "1", gait + "2", gait + "3" })
    );
    /// <summary>
    /// These share the prefix of the gaits but stay in a set of their own, so a lookup in Moves
    /// does not find a leap.
    /// </summary>
    public static readonly HashSet<string> Leaps = With("Move.", ["StepUpFenceAndJump", "JumpNow", "StepUp"]);

    public static readonly HashSet<string> ShieldHits = With("BeHitBS.", [.. Hits, "Shield"]);
    public static readonly HashSet<string> ShieldDeaths = With("DeadBS.", Hits);

    public static readonly PlainStates Crawl = new(
        "Crawl.Idle",
        "Crawl.Move",
        With("CrawlAttack.", ["LeftHand", "RightHand"]),
        With("BeHitCrawl.", Hits),
        With("DeadCrawl.", Hits)
    );

    public static readonly PlainStates CrawlCeiling = new(
        "CrawlCeiling.Idle",
        "CrawlCeiling.Move",
        ["CrawlCeiling.Attack"],
        With("BeHitCC.", Hits),
        With("DeadCC.", Hits)
    );

    public static readonly PlainStates Toad = new(
        "Toad.Idle",
        "Toad.Move",
        ["Toad.Attack"],
        With("BeHitToad.", unburnt),
        With("DeadToad.", unburnt)
    );

    /// <summary>
    /// Hits and deaths use the prefixes of CrawlCeiling, so "BeHitCC.Head" is in the sets of both
    /// and such a name alone does not tell which of the two it belongs to.
    /// </summary>
    public static readonly PlainStates Desmodus = new(
        "Desmodus.Idle",
        "Desmodus.Move",
        ["Desmodus.Attack"],
        With("BeHitCC.", unburnt),
        With("DeadCC.", unburnt)
    );

    public static readonly PlainStates Dog = new(
        "Dog.Idle",
        "Dog.Move",
        ["Dog.Attack"],
        With("BeHitDog.", unburnt),
        With("DeadDog.", unburnt)
    );

    public static readonly PlainStates Boomer = new(
        "Boomer.Idle",
        "Boomer.Move",
        ["Boomer.Attack"],
        With("BeHitBoomer.", unburnt),
        With("DeadBoomer.", unburnt)
    );

    public static readonly PlainStates Boss = new(
        "Boss.Idle",
        "Boss.Move",
        ["Boss.AttackLeftHand", "Boss.AttackRightHand", "Boss.Throw"],
        With("BeHitBoss.", unburnt),
        With("DeadBoss.", unburnt)
    );

    /// <summary>
    /// Names are compared exactly, upper and lower case included, and a word given twice is kept
    /// once.
    /// </summary>
    private static HashSet<string> With(string prefix, IEnumerable<string> names) => [.. names.Select(name => prefix + name)];
}
