using System.Numerics;

namespace SableFen.Engine;

/// <summary>Dispatches pointer events to controls: hover, press, click, drag and scroll.</summary>
public sealed class Touches
{
    /// <summary>A finger that moved farther than this drags, and does not click what a scroll view carries along.</summary>
    private const float DragStart = 9f;

    /// <summary>A press this soon after a click, in seconds or (on a slow machine) in frames, makes a double click.</summary>
    private const double DoubleClickSeconds = 0.4;
    private const int DoubleClickFrames = 2;

    /// <summary>Seconds from its first picture on in which nobody can have read what has come up.</summary>
    private const float Unread = 0.3f;

    private static readonly RunSlot<Touches> slot = new(() => new Touches());

    private Vector2 last;
    private Vector2 start;
    private bool dragging;
    private bool stolen;
    private ScrollView? scrolled;
    private (SceneObject Target, Vector2 Place, double Time, int Frame)? lastClick;
    private SeenTime seen;
    private bool hasOpened;

    private Touches()
    {
        _ = InputState.Current;
        Run.Current.Join(FramePhase.Input, Step);
    }

    /// <summary>A screen has opened in this moment. Clicks and keys were meant for what was there before, and do nothing.</summary>
    public static bool IsUnread => slot.Value is { IsChanged: true, hasOpened: true } && !Pointer.IsCaptured;

    internal static Touches Current => slot.Value;

    /// <summary>
    /// A screen has opened or closed in this moment. What a closing one uncovers was there to be read, so only Enter and Space wait for
    /// that: the second half of a double press must not pay for anything.
    /// </summary>
    internal bool IsChanged { get; private set; }

    internal SceneObject? Pressed { get; private set; }

    internal SceneObject? Hovered { get; private set; }

    internal List<BackKey> Listeners { get; } = [];

    /// <summary>A screen has opened, or closed.</summary>
    public static void AwaitReader(bool hasOpened)
    {
        Touches touches = slot.Value;
        touches.hasOpened = hasOpened || (touches.IsChanged && touches.hasOpened);
        touches.IsChanged = true;
        touches.seen.Begin();
    }

    /// <summary>The topmost object that can be touched at a place, in interface units.</summary>
    public static SceneObject? At(Vector2 place)
    {
        List<UiEntry> shown = UiTree.Current.List();
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            if (shown[i].Component is TouchArea area && shown[i].Clip.Contains(place) && area.IsHit(place, shown[i].Transform))
            {
                return area.Object;
            }
        }

        return null;
    }

    /// <summary>Whether a click on its middle reaches it, rather than something in front of it.</summary>
    public static bool CanReach(SceneObject node) => At(CentreOf(node)) == node;

    /// <summary>The middle of what can be touched of it, in interface units.</summary>
    public static Vector2 CentreOf(SceneObject node)
    {
        Area bounds = node.Get<TouchArea>()?.Bounds ?? node.Get<Widget>()?.LocalRect ?? default;
        return Vector2.Transform(new Vector2(bounds.X, bounds.Y), UiTree.TransformOf(node));
    }

    private void Step()
    {
        seen.Step();
        IsChanged &= seen.Seconds < Unread;
        StepBackKey();
        ContinueKeys.Step();
        if (InputState.Current.Device.GetType() == typeof(InputDevice))
        {
            return;
        }

        Vector2 place = Pointer.Position;
        SceneObject? under = Pointer.IsCaptured ? null : At(place);
        Hover(under);
        if (Pointer.WasPressed())
        {
            Press(IsUnread || FallsThrough(under, place) ? null : under, place);
        }
        else if (Pointer.IsDown())
        {
            Drag(place);
        }
        else if (Pointer.WasReleased())
        {
            Drag(place);
            Release(under);
        }
        else
        {
            Pressed = null;
        }

        if (Pointer.Wheel != 0f && under.OrNone()?.GetAbove<ScrollView>() is { } view)
        {
            view.Scroll(Pointer.Wheel);
            InputState.Current.Wheel = 0f;
        }

        last = place;
    }

    private void Hover(SceneObject? under)
    {
        if (under != Hovered)
        {
            Hovered.OrNone()?.Send("OnHover", false);
            Hovered = under;
            under?.Send("OnHover", true);
        }
    }

    private void Press(SceneObject? under, Vector2 place)
    {
        Pressed = under;
        start = last = place;
        dragging = stolen = false;
        scrolled = null;
        TextInput.Blur(under);
        under?.Send("OnPress", true);
    }

    private void Drag(Vector2 place)
    {
        if (Pressed.OrNone() is not { } pressed)
        {
            return;
        }

        if (!IsShown(pressed))
        {
            Cancel(pressed);
            return;
        }

        if (!dragging && Vector2.Distance(place, start) > DragStart)
        {
            dragging = true;
            scrolled =
                TakesDrags(pressed) ? null
                : pressed.GetAbove<ScrollView>() is { CanDrag: true } view ? view
                : null;
            if (scrolled != null)
            {
                stolen = true;
                last = start;
                pressed.Send("OnPress", false);
            }
        }

        // The last move arrives together with the lifting of the finger: pages are turned by it.
        if (place != last || Pointer.WasReleased())
        {
            pressed.Send("OnDrag", place - last);
            scrolled.OrNone()?.Drag(place - last);
        }
    }

    /// <summary>Its screen has closed under the finger.</summary>
    private void Cancel(SceneObject pressed)
    {
        Pressed = null;
        scrolled.OrNone()?.EndDrag();
        scrolled = null;
        if (!stolen)
        {
            pressed.Send("OnPress", false);
        }
    }

    private void Release(SceneObject? under)
    {
        SceneObject? pressed = Pressed.OrNone();
        scrolled.OrNone()?.EndDrag();
        if (!stolen)
        {
            pressed?.Send("OnPress", false);
            if (pressed.Exists() && pressed == under)
            {
                lastClick = (pressed, Pointer.Position, Clock.RealTime, Clock.Frame);
                pressed.Send("OnClick");
            }
        }
    }

    /// <summary>The second half of a double click, on a button that the first half has put under the pointer.</summary>
    private bool FallsThrough(SceneObject? under, Vector2 place) =>
        lastClick is { } first
        && under != first.Target
        && under?.Get<Button>() != null
        && Vector2.Distance(place, first.Place) <= DragStart
        && (Clock.RealTime - first.Time < DoubleClickSeconds || Clock.Frame - first.Frame <= DoubleClickFrames);

    private static bool IsShown(SceneObject node) => UiTree.Current.List().Exists(entry => entry.Component.Object == node);

    private static bool TakesDrags(SceneObject node) => node.Get<TouchArea>() is { TakesDrags: true };

    private void StepBackKey()
    {
        if (!Keyboard.WasPressed(Key.Escape))
        {
            return;
        }

        bool wasWriting = TextInput.IsWriting;
        if (TextInput.Blur(null) && wasWriting)
        {
            InputState.Current.Consume(Key.Escape);
            return;
        }

        if (IsUnread)
        {
            InputState.Current.Consume(Key.Escape);
            return;
        }

        BackKey? topmost = null;
        List<UiEntry> shown = UiTree.Current.List();
        for (int i = shown.Count - 1; i >= 0 && topmost == null; i--)
        {
            topmost = shown[i].Component as BackKey;
        }

        for (int i = Listeners.Count - 1; i >= 0 && topmost == null; i--)
        {
            if (Listeners[i].Object.GetAbove<UiRoot>() == null)
            {
                topmost = Listeners[i];
            }
        }

        if (topmost != null)
        {
            InputState.Current.Consume(Key.Escape);
            topmost.Press();
        }
    }
}
