using System.Numerics;

namespace SableFen.Engine;

/// <summary>What a button looks like in each state: pictures of the interface's atlas and the colour of what lies on them.</summary>
public sealed record ButtonLook(string Normal, string Hover, string Pressed, string Disabled, Color Ink, Color DisabledInk)
{
    /// <summary>How far the face goes down when pressed, in units.</summary>
    public float Sink { get; init; }
}

/// <summary>
/// Something to press. Clicks arrive as an event, at a method of another object by name, and at any "OnClick" of its own object.
/// A click by code goes the same way: Object.Send("OnClick").
/// </summary>
public sealed class Button : Component
{
    private readonly List<Widget> inked = [];
    private ButtonLook? look;
    private bool usable = true;
    private bool hovered;
    private bool pressed;
    private bool sunk;

    /// <summary>Every click of any button in this run, for whoever gives it a sound.</summary>
    public static event Action<Button>? AnyClicked
    {
        add => anyClicked.Value.Heard += value;
        remove => anyClicked.Value.Heard -= value;
    }

    private static readonly RunSlot<ClickEar> anyClicked = new(() => new ClickEar());

    public event Action? Clicked;

    /// <summary>True when it goes down, false when it comes up again.</summary>
    public event Action<bool>? Pressed;

    /// <summary>Called by name with this button's object, if set.</summary>
    public SceneObject? Target { get; set; }

    public string TargetMethod { get; set; } = "";

    /// <summary>The name of the sound it makes; none is silent.</summary>
    public string Sound { get; set; } = "Click";

    /// <summary>A button that cannot be used looks so, takes the touch and does nothing.</summary>
    public bool IsUsable
    {
        get => usable;
        set
        {
            usable = value;
            ShowState();
        }
    }

    /// <summary>What lies on the plate belongs below this: it sinks with the plate when pressed.</summary>
    public SceneObject? Face { get; set; }

    public ButtonLook? Look
    {
        get => look;
        set
        {
            look = value;
            ShowState();
        }
    }

    /// <summary>The widget takes the ink of the button's look from now on.</summary>
    public void Ink(Widget widget)
    {
        inked.Add(widget);
        ShowState();
    }

    protected internal override void Created()
    {
        Object.GetOrAdd<TouchArea>();
        ShowState();
    }

    protected internal override void Disabled()
    {
        hovered = pressed = false;
        ShowState();
    }

    private void OnHover(bool over)
    {
        hovered = over;
        ShowState();
    }

    private void OnPress(bool down)
    {
        if (!usable || !IsWorking)
        {
            return;
        }

        pressed = down;
        ShowState();
        Pressed?.Invoke(down);
    }

    private void OnClick()
    {
        if (!usable || !IsWorking)
        {
            return;
        }

        anyClicked.Value.Hear(this);
        Clicked?.Invoke();
        if (TargetMethod.Length > 0)
        {
            Target.OrNone()?.Send(TargetMethod, Object);
        }
    }

    private void ShowState()
    {
        if (look == null)
        {
            return;
        }

        if (Object.Get<Sprite>() is { } plate)
        {
            plate.Picture = !usable ? look.Disabled : pressed ? look.Pressed : hovered ? look.Hover : look.Normal;
        }

        foreach (Widget widget in inked)
        {
            widget.Color = usable ? look.Ink : look.DisabledInk;
        }

        if (Face.OrNone() is { } face && sunk != pressed)
        {
            sunk = pressed;
            face.LocalPosition += new Vector3(0f, sunk ? -look.Sink : look.Sink, 0f);
        }
    }

    private sealed class ClickEar
    {
        public event Action<Button>? Heard;

        public void Hear(Button button) => Heard?.Invoke(button);
    }
}
