namespace SableFen.Engine;

/// <summary>A switch. Those of one group are a choice: turning one on turns the others off.</summary>
public sealed class Toggle : Component
{
    private bool isChecked;

    public event Action<bool>? Changed;

    public string CheckedSprite { get; set; } = "toggle.on";

    public string UncheckedSprite { get; set; } = "toggle.off";

    /// <summary>Above 0: only one of the siblings with this number is on, and a click never turns it off.</summary>
    public int Group { get; set; }

    public bool IsInteractable { get; set; } = true;

    public bool IsChecked
    {
        get => isChecked;
        set
        {
            if (isChecked != value)
            {
                Set(value);
                Changed?.Invoke(value);
            }
        }
    }

    /// <summary>Sets the value without raising the event.</summary>
    public void Set(bool value)
    {
        isChecked = value;
        if (value && Group > 0 && Object.Parent is { } parent)
        {
            foreach (SceneObject sibling in parent.Children)
            {
                if (sibling != Object && sibling.Get<Toggle>() is { } other && other.Group == Group)
                {
                    other.IsChecked = false;
                }
            }
        }

        Show();
    }

    protected internal override void Created()
    {
        Object.GetOrAdd<TouchArea>();
        Show();
    }

    private void OnClick()
    {
        if (IsInteractable && (Group == 0 || !isChecked))
        {
            IsChecked = !isChecked;
        }

        // After the change: the switch that turns sounds on is heard.
        Clicks.Tell("Click", IsInteractable);
    }

    private void Show()
    {
        if (Object.Get<Sprite>() is { } sprite)
        {
            sprite.SpriteName = isChecked ? CheckedSprite : UncheckedSprite;
        }
    }
}
