namespace SableFen.Engine;

/// <summary>
/// A page that comes up by itself hears nothing until the player can have seen it and his hand has rested: whoever fires on, or
/// hurries on with mouse or key, means what was there before.
/// </summary>
public sealed class PressGuard
{
    /// <summary>Seconds from the first picture of a page over a battle until its buttons can have been read.</summary>
    private const float Unread = 1.2f;

    /// <summary>The same in the menus, where a hand does not fire, and whoever knows the page closes it quickly.</summary>
    private const float Glance = 0.7f;

    /// <summary>Seconds without a press that end a burst.</summary>
    private const float Rest = 0.4f;

    /// <summary>Whoever still presses after so many seconds means the page.</summary>
    private const float Longest = 3f,
        LongestInMenus = 1.5f;

    private static readonly RunSlot<PressGuard> slot = new(() => new PressGuard());

    private static readonly Key[] keys = [Key.Space, Key.Enter, Key.Escape];

    private bool wasAiming;
    private bool isFirstPage;
    private bool isAskedFor;
    private float least;
    private float longest;
    private SeenTime seen;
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
            guard.isFirstPage = false;
            guard.Begin(Unread, Longest);
        }
    }

    /// <summary>What has just opened in the menus was not asked for: it waited its turn, or for a loading to end.</summary>
    public static void PageCameByItself() => slot.Value.Begin(Glance, LongestInMenus);

    /// <summary>Escape brought what has just come up: the player knows it, and may press the key again at once.</summary>
    internal static void PageWasAskedFor() =>
        (slot.Value.least, slot.Value.isAskedFor) = (Math.Min(slot.Value.least, Rest), true);

    internal static void Step() => slot.Value.Watch();

    private void Begin(float unread, float atMost)
    {
        (least, longest, isAskedFor) = (unread, atMost, false);
        seen.Begin();
    }

    private void Watch()
    {
        bool aims = Pointer.IsCaptured;
        if (aims && !wasAiming)
        {
            (isFirstPage, least) = (true, 0f);
        }

        wasAiming = aims;
        seen.Step();
        if (seen.Seconds >= least && (rested >= Rest || seen.Seconds >= longest))
        {
            least = 0f;
        }

        // Only after it was asked: a press of this frame may end the rest, but was not part of a burst before it.
        rested = Pointer.IsDown() || Array.Exists(keys, IsUsed) ? 0f : rested + Clock.RealDelta;

        foreach (Key key in IsUp ? keys : [])
        {
            if (key != Key.Escape || !isAskedFor)
            {
                InputState.Current.Consume(key);
            }
        }
    }

    /// <summary>A key can be up again by the end of a slow frame.</summary>
    private static bool IsUsed(Key key) => Keyboard.IsDown(key) || Keyboard.WasPressed(key);
}
