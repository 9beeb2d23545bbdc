using System.Numerics;

namespace SableFen.Engine;

/// <summary>A button's background sprite in each state, and the colour of its content.</summary>
public sealed record ButtonStyle(
    string Normal,
    string Hover,
    string Pressed,
    string Disabled,
    Color ContentColor,
    Color DisabledContentColor
)
{
    /// <summary>How far the face goes down when pressed, in units.</summary>
    public float PressOffset { get; init; }

    /// <summary>It stands out as the way on: Enter and Space press it.</summary>
    public bool IsMain { get; init; }
}

/// <summary>
/// Something to press. Clicks arrive as an event, at a method of another object by name, and at any "OnClick" of its own object.
/// A click by code goes the same way: Object.Send("OnClick").
/// </summary>
public sealed class Button : Component
{
    private readonly List<Widget> tinted = [];
    private ButtonStyle? style;
    private bool interactable = true;
    private bool hovered;
    private bool pressed;
    private bool sunk;

    public event Action? Clicked;

    /// <summary>It was clicked, and cannot be used.</summary>
    public event Action? Refused;

    /// <summary>Called by name with this button's object, if set.</summary>
    public SceneObject? Target { get; set; }

    public string TargetMethod { get; set; } = "";

    /// <summary>The name of the sound it makes; none is silent.</summary>
    public string Sound { get; set; } = "Click";

    /// <summary>A button that cannot be used looks so, takes the touch and does nothing.</summary>
    public bool IsInteractable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    /// <summary>Its press pays, or asks the store to. That takes the pointer, unless a <see cref="ContinueKey"/> means it.</summary>
    public bool HasPrice { get; set; }

    /// <summary>Parent of the button's content, which moves down when pressed.</summary>
    public SceneObject? Face { get; set; }

    public ButtonStyle? Style
    {
        get => style;
        set
        {
            style = value;
            ShowState();
        }
    }

    /// <summary>Tints the widget with the style's content colour from now on.</summary>
    public void AddTinted(Widget widget)
    {
        tinted.Add(widget);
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
        if (!interactable || !IsActiveAndEnabled)
        {
            return;
        }

        pressed = down;
        ShowState();
    }

    private void OnClick()
    {
        if (!IsActiveAndEnabled)
        {
            return;
        }

        Clicks.Tell(Sound, interactable);
        if (!interactable)
        {
            Refused?.Invoke();
            return;
        }

        Clicked?.Invoke();
        if (TargetMethod.Length > 0)
        {
            Target.OrNone()?.Send(TargetMethod, Object);
        }
    }

    private void ShowState()
    {
        if (style == null)
        {
            return;
        }

        if (Object.Get<Sprite>() is { } background)
        {
            background.SpriteName =
                !interactable ? style.Disabled
                : pressed ? style.Pressed
                : hovered ? style.Hover
                : style.Normal;
        }

        foreach (Widget widget in tinted)
        {
            widget.Color = interactable ? style.ContentColor : style.DisabledContentColor;
        }

        if (Face.OrNone() is { } face && sunk != pressed)
        {
            sunk = pressed;
            face.LocalPosition += new Vector3(0f, sunk ? -style.PressOffset : style.PressOffset, 0f);
        }
    }
}
