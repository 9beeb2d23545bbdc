namespace SableFen.Engine;

/// <summary>A field to write in. A click gives it the keyboard; Enter, Escape or a click elsewhere takes it away.</summary>
public sealed class TextInput : Component
{
    private static readonly RunSlot<Holder> focused = new(() => new Holder());

    private string text = "";
    private int caret;

    /// <summary>Enter was pressed. Where nobody listens it presses the screen's main button.</summary>
    public event Action<string>? Submitted;

    /// <summary>Shows the text; its own text beforehand is the hint for an empty field.</summary>
    public Label? Label { get; set; }

    public string Hint { get; set; } = "";

    public Color TextColor { get; set; } = Color.White;

    public Color HintColor { get; set; } = new(1f, 1f, 1f, 0.5f);

    public int MaxLength { get; set; } = 64;

    /// <summary>Which characters may be written; all printable ones unless set.</summary>
    public Func<char, bool>? Allows { get; set; }

    public bool IsFocused => focused.Value.Input == this;

    public string Text
    {
        get => text;
        set
        {
            text = value.Length > MaxLength ? value[..MaxLength] : value;
            caret = text.Length;
            Show();
        }
    }

    public void Focus()
    {
        TextInput? before = focused.Value.Input;
        focused.Value.Input = this;
        before.OrNone()?.Show();
        caret = text.Length;
        Show();
    }

    internal static bool IsAnyFocused => focused.Value.Input.Exists();

    /// <summary>Something is being written, which Escape ends before it closes the dialog.</summary>
    internal static bool IsWriting => focused.Value.Input.OrNone() is { Text.Length: > 0 };

    /// <summary>Takes the keyboard from the field that has it, unless that is the one here. False when none had it.</summary>
    internal static bool Blur(SceneObject? here)
    {
        if (focused.Value.Input.OrNone() is not { } input || (here != null && input.Object == here))
        {
            return false;
        }

        focused.Value.Input = null;
        input.Show();
        return true;
    }

    protected internal override void Created()
    {
        Object.GetOrAdd<TouchArea>();
        Show();
    }

    protected internal override void Disabled()
    {
        if (IsFocused)
        {
            focused.Value.Input = null;
        }
    }

    protected internal override void Step()
    {
        if (!IsFocused)
        {
            return;
        }

        Write(Keyboard.Typed);
        if (Keyboard.IsDown(Key.Control) && Keyboard.WasPressed(Key.V))
        {
            Write(InputState.Current.Device.Clipboard);
        }

        if (Keyboard.WasTyped(Key.Backspace) && caret > 0)
        {
            int from = caret - (caret > 1 && char.IsLowSurrogate(text[caret - 1]) ? 2 : 1);
            text = text.Remove(from, caret - from);
            caret = from;
        }

        if (Keyboard.WasTyped(Key.Delete) && caret < text.Length)
        {
            text = text.Remove(caret, char.IsHighSurrogate(text[caret]) && caret + 1 < text.Length ? 2 : 1);
        }

        caret =
            Keyboard.WasPressed(Key.Home) ? 0
            : Keyboard.WasPressed(Key.End) ? text.Length
            : caret;
        caret = Math.Clamp(
            caret + (Keyboard.WasTyped(Key.Right) ? 1 : 0) - (Keyboard.WasTyped(Key.Left) ? 1 : 0),
            0,
            text.Length
        );
        Show();
        if (Keyboard.WasPressed(Key.Enter))
        {
            Blur(null);
            if (Submitted != null)
            {
                Submitted(text);
            }
            else
            {
                ContinueKeys.Submit();
            }
        }
    }

    private void OnClick() => Focus();

    private void Write(string typed)
    {
        foreach (char letter in typed)
        {
            if (text.Length < MaxLength && !char.IsControl(letter) && Allows?.Invoke(letter) != false)
            {
                text = text.Insert(caret++, letter.ToString());
            }
        }
    }

    private void Show()
    {
        if (Label.OrNone() is not { } label)
        {
            return;
        }

        // What the player writes is shown letter by letter: colour marks in it mean nothing.
        label.HasMarkup = false;
        bool caretLit = IsFocused && (int)(Clock.RealTime * 2) % 2 == 0;
        bool hinting = text.Length == 0 && !IsFocused;
        label.Color = hinting ? HintColor : TextColor;
        label.Text =
            hinting ? Hint
            : caretLit ? text.Insert(caret, "|")
            : IsFocused ? text.Insert(caret, "\u200a")
            : text;
    }

    private sealed class Holder
    {
        public TextInput? Input { get; set; }
    }
}
