namespace SableFen.Engine;

/// <summary>
/// A page that comes up while the player aims hears nothing until he can have seen it and his hand has rested: whoever fires on,
/// by mouse or key, means what was there before.
/// </summary>
public sealed class PressGuard
{
    /// <summary>Seconds from the first picture of a page until its buttons can have been read.</summary>
    private const float Unread = 1.2f;

    /// <summary>Seconds without a press that end a burst.</summary>
    private const float Rest = 0.4f;

    /// <summary>Whoever still presses after so many seconds means the page.</summary>
    private const float Longest = 3f;

    /// <summary>Nobody sees a page while it is being made: a slow frame counts as this long.</summary>
    private const float SlowFrame = 0.1f;

    private static readonly RunSlot<PressGuard> slot = new(() => new PressGuard());

    private static readonly Key[] keys = [Key.Space, Key.Enter, Key.Escape];

    private bool wasAiming;
    private bool isFirstPage;
    private bool isAskedFor;
    private float least;
    private float age;
    private float rested;

    private PressGuard() { }

    /// <summary>Presses reach nothing now.</summary>
    public static bool IsUp => slot.Value.least > 0f && !Pointer.IsCaptured;

    /// <summary>Call it for each page. Only the first one since the player aimed can surprise him.</summary>
    public static void PageOpened()
    {
        PressGuard guard = slot.Value;
        if (guard.isFirstPage)
        {
            guard.isFirstPage = guard.isAskedFor = false;
            (guard.least, guard.age) = (Unread, 0f);
        }
    }

    /// <summary>Escape brought what has just come up: the player knows it, and may press the key again at once.</summary>
    internal static void PageWasAskedFor() =>
        (slot.Value.least, slot.Value.isAskedFor) = (Math.Min(slot.Value.least, Rest), true);

    internal static void Step() => slot.Value.Watch();

    private void Watch()
    {
        float passed = Math.Min(Clock.RealDelta, SlowFrame);
        rested = Pointer.IsDown() || Array.Exists(keys, Keyboard.IsDown) ? 0f : rested + passed;
        bool aims = Pointer.IsCaptured;
        if (aims && !wasAiming)
        {
            (isFirstPage, least) = (true, 0f);
        }

        wasAiming = aims;
        age += passed;
        if (age >= least && (rested >= Rest || age >= Longest))
        {
            least = 0f;
        }

        foreach (Key key in IsUp ? keys : [])
        {
            if (key != Key.Escape || !isAskedFor)
            {
                InputState.Current.Consume(key);
            }
        }
    }
}
