using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Enter and Space press the way on from what lies in front: its one main button (<see cref="ButtonStyle.IsMain"/>) that can be
/// clicked, or else the cover that goes on wherever it is clicked. A <see cref="ContinueKey"/> marks such a cover, and the
/// button that is meant where several are main, or none. Without a mark they press no price (<see cref="Button.HasPrice"/>),
/// only the answer to the question that follows a click on one.
/// </summary>
public sealed class ContinueKeys
{
    private static readonly RunSlot<ContinueKeys> slot = new(() => new ContinueKeys());

    private readonly List<SceneObject> buttons = [];
    private readonly List<ContinueKey> marks = [];
    private bool waits;

    private ContinueKeys() { }

    /// <summary>What they would press now.</summary>
    public static SceneObject? Target => slot.Value.FindTarget();

    internal static void Step() => slot.Value.Hear();

    /// <summary>Enter in a field: what was written is complete.</summary>
    internal static void Submit() => slot.Value.Press();

    /// <summary>A click takes two frames. What is pressed meanwhile waits for it, or on a slow machine the later key would come first.</summary>
    private void Hear()
    {
        waits |= !TextInput.IsAnyFocused && (Keyboard.WasPressed(Key.Enter) || Keyboard.WasPressed(Key.Space));
        if (waits && !Pointer.IsCaptured && (Pointer.IsDown() || Pointer.WasReleased()))
        {
            Keyboard.ConsumeContinue();
        }
        else if (waits)
        {
            waits = false;
            Press();
        }
    }

    private void Press()
    {
        if (!Pointer.IsCaptured && FindTarget() is { } target)
        {
            Keyboard.ConsumeContinue();
            if (!Touches.Current.IsChanged)
            {
                target.Send("OnClick");
            }
        }
    }

    private SceneObject? FindTarget()
    {
        SceneObject? cover = null;
        (ContinueKey? ofCover, List<UiEntry> shown) = (null, UiTree.Current.List());
        buttons.Clear();
        marks.Clear();
        for (int i = shown.Count - 1; i >= 0 && cover == null; i--)
        {
            if (shown[i].Component is ContinueKey mark)
            {
                marks.Add(mark);
            }
            else if (shown[i].Component is TouchArea area)
            {
                if (area.Object.Get<Button>() is { Style.IsMain: true, HasPrice: false })
                {
                    buttons.Add(area.Object);
                }

                cover = CoversAll(area, shown[i]) ? area.Object : null;
            }
        }

        if (marks is [.., var last] && last.Object == cover)
        {
            ofCover = last;
            marks.RemoveAt(marks.Count - 1);
        }

        buttons.RemoveAll(button => !CanPress(button));
        return marks.ConvertAll(mark => mark.Target().OrNone()).FindLast(CanPress)
            ?? (buttons is [var main] ? main : null)
            ?? (ofCover?.Target().OrNone() is { } other && (other == cover ? IsUsable(other) : CanPress(other)) ? other : null);
    }

    private static bool CanPress(SceneObject? thing) => thing != null && IsUsable(thing) && Touches.CanReach(thing);

    private static bool IsUsable(SceneObject thing) => thing.Get<Button>() is not { IsInteractable: false };

    /// <summary>Nothing behind it can be touched.</summary>
    private static bool CoversAll(TouchArea area, in UiEntry entry)
    {
        Vector2 corner = Display.Size / 2f - Vector2.One;
        return entry.Clip.Contains(corner)
            && entry.Clip.Contains(-corner)
            && area.IsHit(corner, entry.Transform)
            && area.IsHit(-corner, entry.Transform);
    }
}
