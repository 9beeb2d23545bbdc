using System.Numerics;

namespace SableFen.Engine;

/// <summary>Where the player's hands are read from. This one is the absent device: nothing moves, nothing is pressed.</summary>
public class InputDevice
{
    /// <summary>Pixels from the lower left corner of the window.</summary>
    public virtual Vector2 Position => default;

    /// <summary>Pixels moved since the frame before, y up, also while the window holds the pointer.</summary>
    public virtual Vector2 Movement => default;

    /// <summary>Notches since the frame before, away from the player above 0.</summary>
    public virtual float Wheel => 0f;

    /// <summary>What was typed since the frame before.</summary>
    public virtual string Typed => "";

    /// <summary>Text that another program left for pasting.</summary>
    public virtual string Clipboard => "";

    public virtual bool IsDown(PointerButton button) => false;

    public virtual bool IsDown(Key key) => false;

    /// <summary>True in the frame in which it goes down.</summary>
    public virtual bool WasPressed(Key key) => false;

    /// <summary>True as well when a held key repeats, as when writing.</summary>
    public virtual bool WasTyped(Key key) => WasPressed(key);

    /// <summary>Keeps the pointer inside the window, unseen, so that it can turn a view without end.</summary>
    public virtual void Hold(bool held)
    {
    }

    public virtual void BeginFrame()
    {
    }
}
