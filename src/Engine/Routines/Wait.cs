/*
 * Describes a wait as a kind with the length or object which that kind needs. RoutineRunner stores
 * it at each yield and tests it to decide when to resume.
 */
namespace SableFen.Engine;

internal enum WaitKind
{
    /// <summary>
    /// Has to stay first: Wait.Frame is the default value, whose kind is 0.
    /// </summary>
    Frame,
    EndOfFrame,
    Seconds,
    RealSeconds,
    Routine,
    Until,
}

/// <summary>What a routine yields: when it wants to go on.</summary>
public readonly struct Wait
{
    internal readonly WaitKind Kind;
    internal readonly float Length;
    /// <summary>
    /// A Routine or null for WaitKind.Routine, a Func&lt;bool&gt; for Until; the runner casts it by
    /// kind.
    /// </summary>
    internal readonly object? What;

    private Wait(WaitKind kind, float length = 0f, object? what = null)
    {
        Kind = kind;
        Length = length;
        What = what;
    }

    public static Wait Frame => default;

    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    /// <summary>Game time: stands still while the game does.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, what: condition);

    public static Wait For(Routine? routine) => new(WaitKind.Routine, what: routine);

    /// <summary>
    /// Lets a routine yield another one directly to wait until it is over.
    /// </summary>
    public static implicit operator Wait(Routine? routine) => For(routine);
}
