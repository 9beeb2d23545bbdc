namespace SableFen.Engine;

/// <summary>Listens for the Escape key. One press goes to one listener only: the topmost that is shown.</summary>
public sealed class BackKey : Component
{
    public event Action? Pressed;

    protected internal override void Enabled() => Touches.Current.Listeners.Add(this);

    protected internal override void Disabled() => Touches.Current.Listeners.Remove(this);

    internal void Press() => Pressed?.Invoke();
}
