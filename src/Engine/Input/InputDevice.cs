using System.Numerics;

namespace SableFen.Engine;

/// <summary>A source of input. This base class is the null device: nothing moves, nothing is pressed.</summary>
public class InputDevice
{
    /// <summary>What the run reads. Tests put their own in its place.</summary>
    public static InputDevice Current
    {
        get => InputState.Current.Device;
        set => InputState.Current.Device = value;
    }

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

    /// <summary>Leaves text for other programs to paste.</summary>
    public virtual void Copy(string text) { }

    public virtual bool IsDown(PointerButton button) => false;

    public virtual bool IsDown(Key key) => false;

    /// <summary>True in the frame in which it goes down.</summary>
    public virtual bool WasPressed(Key key) => false;

    /// <summary>True as well when a held key repeats, as when writing.</summary>
    public virtual bool WasTyped(Key key) => WasPressed(key);

    /// <summary>What stands on the key of a letter, which is named after its place on an American keyboard.</summary>
    public virtual char LetterOn(Key key) => (char)key;

    /// <summary>Captures and hides the cursor for mouse look.</summary>
    public virtual void SetCaptured(bool captured) { }

    public virtual void BeginFrame() { }
}
